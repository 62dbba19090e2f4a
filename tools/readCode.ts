import { Resvg } from '@resvg/resvg-js';
import jsQR from 'jsqr';
import { picture } from './pictures/draw';

/** Reads the QR code in a PNG, as a camera would. */
export function readCode(png: Buffer): string | undefined {
  const [width, height] = [png.readUInt32BE(16), png.readUInt32BE(20)];
  const image = `<image width="${width}" height="${height}" href="data:image/png;base64,${png.toString('base64')}"/>`;
  const { pixels } = new Resvg(picture(width, height, image)).render();
  return jsQR(new Uint8ClampedArray(pixels), width, height)?.data;
}
