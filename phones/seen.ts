import type { Drawn } from './drawing';
import { contentOf, isField, type Placed } from './layout';
import type { Model } from './models';
import type { places } from './places';

/** A text as somebody sees it. Lengths are in points. */
export interface Seen {
  text: string;
  x: number;
  /** The middle of the first line. */
  y: number;
  lines: number;
  isCut: boolean;
}
interface SeenOnPhone extends Seen {
  width: number;
  /** The list or page that scrolls it. */
  area?: number;
  /** Whether it's scrolled from side to side. */
  isAside: boolean;
}

const isHidden = ({ node, parent }: Placed): boolean =>
  node.props.display === 'none' || Boolean(parent && isHidden(parent));

const wordsIn = (node: Drawn): string =>
  node.name === 'RCTRawText' ? String(node.props.text ?? '') : node.children.map(wordsIn).join('');

const areaOf = ({ parent }: Placed): Placed | undefined =>
  parent && (parent.node.name.includes('ScrollView') ? parent : areaOf(parent));

/** The texts among placed views, in the order in which they are drawn. */
export function textsOf(
  all: Map<number, Placed>,
  { onScreen }: ReturnType<typeof places>,
  isOwn: (node: Drawn) => boolean,
) {
  return [...all.values()].flatMap((place): SeenOnPhone[] => {
    const { node, text, inner, width, height } = place;
    if (!text || !isOwn(node) || isHidden(place)) return [];
    const [line] = text.lines;
    const around = areaOf(place);
    const content = all.get(around?.node.children.at(-1)?.tag ?? 0);
    const area = { area: around?.node.tag, isAside: Boolean(content && content.width > around!.width + 1) };
    if (isField(node)) {
      const middle = node.props.multiline ? inner.top + line.middle : (inner.top + height - inner.bottom) / 2;
      const [{ text }] = contentOf(node);
      return [{ text, ...onScreen(place, inner.left, middle), width: 0, lines: 1, isCut: false, ...area }];
    }
    const longest = Math.max(...text.lines.map(({ width }) => width));
    const room = width - inner.left - inner.right;
    const shares: Record<string, number> = { center: 0.5, right: 1 };
    const left = inner.left + (room - longest) * (shares[String(node.props.textAlign)] ?? 0);
    // Lines without any letters aren't seen.
    const lines = text.lines.filter(({ runs }) => runs.some(({ text }) => text.trim()));
    return [
      {
        text: wordsIn(node),
        ...onScreen(place, left, inner.top + (lines[0] ?? line).middle),
        width: longest,
        lines: lines.length,
        isCut: text.isCut || height < text.height - 3,
        ...area,
      },
    ];
  });
}

/** Readings go on between two looks. */
const isSame = (one: Seen, other: Seen) => one.text.replace(/\d+/g, '0') === other.text.replace(/\d+/g, '0');

/** Whether two texts lie over each other. Buttons may lie over what scrolls below them, and a text over itself. */
const cover = (one: SeenOnPhone, other: SeenOnPhone) =>
  !isSame(one, other) &&
  one.area === other.area &&
  Math.abs(one.y - other.y) < 8 &&
  Math.min(one.x + one.width, other.x + other.width) - Math.max(one.x, other.x) > 2;

/** How far a text may stand from where browsers have it: some margins and lines of fields are higher on phones. */
const near = 6;

function compare(phone: SeenOnPhone[], browser: Seen[], { isIOS, width, height }: Model): string[] {
  const found: string[] = [];
  const others = browser.filter(({ text }) => text.trim());
  /** False after rows of a list that only one of them has drawn yet, far below the screen. */
  let isWhole = true;
  const texts = phone.filter(({ text }) => text.trim());
  for (const [index, own] of texts.entries()) {
    const at = others.findIndex((other) => isSame(own, other));
    const told: string[] = [];
    if (at < 0) {
      if (own.y < height) told.push('only on the phone');
      else isWhole = false;
    } else {
      for (const { text, y } of others.splice(0, at)) {
        if (y < height) found.push(`${text}: only in the browser`);
        else isWhole = false;
      }
      const [other] = others.splice(0, 1);
      if (!isWhole && own.y > height && other.y > height) continue;
      // On iPhones a text of several lines is only as wide as the longest.
      const far = isIOS && own.lines > 1 ? 16 : near;
      if (Math.abs(own.x - other.x) > far) told.push(`at x ${own.x.toFixed()}, not ${other.x.toFixed()}`);
      if (Math.abs(own.y - other.y) > near) told.push(`at y ${own.y.toFixed()}, not ${other.y.toFixed()}`);
      if (own.lines !== other.lines) told.push(`in ${own.lines} lines, not ${other.lines}`);
      if (own.isCut && !other.isCut) told.push('cut');
    }
    if (!own.isAside && (own.x < -1 || own.x + own.width > width + 1)) told.push('outside the screen');
    const above = texts.slice(index + 1).find((other) => cover(own, other));
    if (above) told.push(`under ${above.text}`);
    if (told.length) found.push(`${own.text}: ${told.join(', ')}`);
  }
  for (const { text, y } of others) if (y < height) found.push(`${text}: only in the browser`);
  return found;
}

/**
 * Says which texts of a phone's screen stand elsewhere than in the browser, or can't be read. Where a point decides
 * whether a text fits, browsers may decide otherwise: `phone` tells the texts as if they had more room, or less.
 */
export function differences(phone: (slack: number) => SeenOnPhone[], browser: Seen[], model: Model) {
  const found = compare(phone(0), browser, model);
  return [1, -1].some((slack) => found.length && !compare(phone(slack), browser, model).length) ? [] : found;
}
