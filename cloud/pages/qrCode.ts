import { create } from 'qrcode';
import { moved, path, picture, rect, render } from '../../tools/pictures/draw';
import { drawnMark } from '../../tools/pictures/mark';

const dark = '#1E1E1E';
const white = '#FFFFFF';
/** The white margin that scanners need, in modules. */
const edge = 4;
const corner = 7;
/** The size of the logo in the middle; the code's error correction makes up for what it covers. */
const centre = 9;

const finder = (x: number, y: number) =>
  rect(x, y, corner, corner, 2.2, dark) +
  rect(x + 1, y + 1, 5, 5, 1.4, white) +
  rect(x + 2, y + 2, 3, 3, 0.8, dark);

/** The text as a QR code, a PNG. */
export function qrCode(text: string): Buffer {
  const { size, data } = create(text, { errorCorrectionLevel: 'M' }).modules;
  const far = size - corner;
  const start = (size - centre) / 2;
  const isDrawnApart = (x: number, y: number) =>
    (y < corner && (x < corner || x >= far)) ||
    (y >= far && x < corner) ||
    [x, y].every((at) => at >= start && at < start + centre);
  const modules = [...data].flatMap((isDark, index) => {
    const [x, y] = [index % size, Math.floor(index / size)];
    return isDark && !isDrawnApart(x, y) ? `M${x} ${y}h1v1h-1Z` : [];
  });
  const whole = size + 2 * edge;
  const content =
    path(modules.join(''), dark, 'shape-rendering="crispEdges"') +
    finder(0, 0) +
    finder(far, 0) +
    finder(0, far) +
    moved(`translate(${start + 1} ${start + 1.3}) scale(${(centre - 2) / 80})`, drawnMark);
  const svg = rect(0, 0, whole, whole, 0, white) + moved(`translate(${edge} ${edge})`, content);
  return render(picture(whole, whole, svg), whole * 16);
}
