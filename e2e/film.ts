/*
 * Renders the PNG centred on a grey picture and packs it as a raw YUV4MPEG2 video in memory.
 */
import { Resvg } from '@resvg/resvg-js';
import { picture, rect } from '../tools/pictures/draw';

const [width, height] = [640, 480];
const side = 280;

/** A video for the browser's fake camera that shows this PNG. Its single frame is repeated. */
export function filmOf(png: Buffer): Buffer {
  const place = `x="${(width - side) / 2}" y="${(height - side) / 2}" width="${side}" height="${side}"`;
  const code = `<image ${place} href="data:image/png;base64,${png.toString('base64')}"/>`;
  const table = rect(0, 0, width, height, 0, '#888');
  const { pixels } = new Resvg(picture(width, height, table + code)).render();
  // Pixels come as four bytes, so this keeps their red ones. In a grey picture red equals
  // brightness, which gives 307,200 bytes of luma.
  const light = Buffer.from(pixels.filter((_, index) => index % 4 === 0));
  // Two quarter-size colour planes make 153,600 bytes, and 128 is neutral.
  const noColour = Buffer.alloc((width * height) / 2, 128);
  const head = `YUV4MPEG2 W${width} H${height} F20:1 Ip A1:1 C420jpeg\nFRAME\n`;
  return Buffer.concat([Buffer.from(head), light, noColour]);
}
