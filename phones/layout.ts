import { createRequire } from 'node:module';
import type { Drawn } from './drawing';
import type { Model } from './models';
import { runsOf, typeset, type Paragraph, type Run } from './text';

/** A view with its place in the view around it. */
export interface Placed {
  node: Drawn;
  parent?: Placed;
  x: number;
  y: number;
  width: number;
  height: number;
  /** From its edges to its content. */
  inner: { left: number; top: number; right: number; bottom: number };
  text?: Paragraph;
}

interface Engine {
  setters: string[];
  place: (
    steps: Float64Array,
    width: number,
    height: number,
    scale: number,
    measure: (
      text: number,
      width: number,
      wide: number,
      height: number,
      high: number,
    ) => [width: number, height: number, baseline: number],
  ) => Float64Array;
}
/** How the engine asks for the size of a text. */
enum Limit {
  None,
  Exactly,
  AtMost,
}

export const isText = ({ name }: Drawn) => /^(RCTText|Paragraph|RCTSelectableText)$/.test(name);
export const isField = ({ name }: Drawn) => name.includes('TextInput');
/** Drawn by a package of its own; what is inside has no place of the engine's. */
const isDrawing = ({ name }: Drawn) => name.includes('SVGSvgView');

/** The engine's numbers for edges, by the ends of the names of properties. */
const sides = { Left: 0, Top: 1, Right: 2, Bottom: 3, Start: 4, End: 5 };
const groups = { Horizontal: 6, Vertical: 7, '': 8, Inline: 6, Block: 7 };
const otherNames = { InlineStart: 4, InlineEnd: 5, BlockStart: 1, BlockEnd: 3 };

/** The engine's setter and edge for each property. */
function settersOf(names: string[]) {
  const known = new Map<string, [setter: string, edge: number]>();
  for (const name of names.map((name) => name.split(/%|: /)[0])) known.set(name, [name, 0]);
  for (const [end, edge] of Object.entries({ ...sides, ...groups, ...otherNames })) {
    known.set(`margin${end}`, ['margin', edge]).set(`padding${end}`, ['padding', edge]);
    known.set(`border${end}Width`, ['border', edge]);
    known.set(end in sides ? end.toLowerCase() : `inset${end}`, ['inset', edge]);
  }
  for (const [edge, name] of ['columnGap', 'rowGap', 'gap'].entries()) known.set(name, ['gap', edge]);
  return known;
}

/** Places all views as the phone does. @param build The folder with the engine. */
export function layout(build: string, model: Model) {
  const engine: Engine = createRequire(__filename)(`${build}/yoga.node`);
  const setters = new Map(engine.setters.map((name, index) => [name, index]));
  setters.set('flexWrap: nowrap', setters.get('flexWrap: no-wrap')!);
  const known = settersOf(engine.setters);

  /** The steps that give a view its style. */
  function* style(props: Drawn['props']) {
    for (const [prop, value] of Object.entries(props)) {
      const [name, edge] = known.get(prop) ?? [];
      if (!name || value === null || value === undefined) continue;
      const number = parseFloat(String(value));
      const isPlain = !Number.isNaN(number);
      const setter = !isPlain ? `${name}: ${value}` : String(value).endsWith('%') ? `${name}%` : name;
      const index = setters.get(setter);
      if (index === undefined) throw new Error(`No phone knows ${prop}: ${value}`);
      yield* [index, edge!, isPlain ? number : 0];
    }
  }

  /** @param slack The points by which each text may be wider than its room. */
  return function place(roots: Drawn[], slack = 0): Map<number, Placed> {
    const steps: number[] = [];
    const found: Placed[] = [];
    const texts: { place: Placed; runs: Run[]; most: number }[] = [];
    const add = (node: Drawn, parent?: Placed) => {
      // The engine tells the rest below.
      const place = { node, parent } as Placed;
      found.push(place);
      steps.push(-1, 0, 0, ...style({ ...sizeOf(node, model), ...node.props }));
      if (isText(node) || isField(node)) {
        steps.push(-3, 0, texts.length);
        const most = isText(node) ? Number(node.props.numberOfLines ?? 0) : node.props.multiline ? 0 : 1;
        texts.push({ place, runs: isText(node) ? runsOf(node) : contentOf(node), most });
      } else if (!isDrawing(node)) for (const child of node.children) add(child, place);
      steps.push(-2, 0, 0);
    };
    for (const root of roots) add(root);

    const frames = engine.place(
      Float64Array.from(steps),
      model.width,
      model.height,
      model.scale,
      (index, width, wide, height, high) => {
        const { runs, most } = texts[index];
        const text = typeset(runs, wide === Limit.None ? Infinity : width + slack, most, model);
        return [
          wide === Limit.Exactly ? width : text.width - slack,
          high === Limit.Exactly
            ? height
            : high === Limit.AtMost
              ? Math.min(height, text.height)
              : text.height,
          text.lines[0].baseline,
        ];
      },
    );
    for (const [index, place] of found.entries()) {
      const [x, y, width, height, left, top, right, bottom] = frames.subarray(8 * index);
      Object.assign(place, { x, y, width, height, inner: { left, top, right, bottom } });
    }
    for (const { place, runs, most } of texts) {
      const room = place.width - place.inner.left - place.inner.right + slack;
      place.text = typeset(runs, room + 0.5 / model.scale, most, model);
    }
    return new Map(found.map((place) => [place.node.tag, place]));
  };
}

/** The sizes that some views bring along. */
function sizeOf({ name }: Drawn, { width, height }: Model): Drawn['props'] {
  if (name === 'RCTModalHostView') return { position: 'absolute', width, height };
  return /^AndroidProgressBar|^RCTActivityIndicatorView/.test(name) ? { width: 20, height: 20 } : {};
}

/** What a field shows. */
export function contentOf({ props, children }: Drawn): Run[] {
  const text =
    String(props.text ?? props.value ?? '') || children.map((child) => child.props.text ?? '').join('');
  const shown =
    text && props.secureTextEntry ? '•'.repeat(text.length) : text || String(props.placeholder ?? '');
  return [{ text: shown || ' ', style: text ? props : { ...props, color: props.placeholderTextColor } }];
}
