/*
 * Works out where the views of a phone are and reports it to the app. The layout is made from the
 * nodes of `screen` and kept until they change, while scroll offsets are kept apart by tag and
 * subtracted when a position is asked for. After a drawing, `changed` schedules `tell`, which
 * sends events to views with a new frame. Scroll commands also run later, and record the new
 * offset before they send theirs.
 */
import { DOMMatrix } from '@napi-rs/canvas';
import { soon, type drawing, type Drawn } from './drawing';
import { layout, type Placed } from './layout';
import type { Model } from './models';

interface Point {
  x: number;
  y: number;
}
type Answer = (...numbers: number[]) => void;
const start: Point = { x: 0, y: 0 };

/** Knows where all views are, and tells the app, as a phone does. */
export function places(build: string, model: Model, screen: ReturnType<typeof drawing>) {
  const place = layout(build, model);
  let drawn: Drawn[] | undefined;
  let now = new Map<number, Placed>();
  /** The views that know their frame, with it. */
  let told = new Map<number, string>();
  let isTelling = false;
  /** How far lists and pages are scrolled. */
  const scrolled = new Map<number, Point>();

  // Compares the list of nodes by identity, so repeated calls between drawings cost no new layout.
  // A new layout replaces the map, so a map or place obtained earlier keeps its old values.
  const all = () => {
    if (drawn !== screen.nodes()) now = place((drawn = screen.nodes()));
    return now;
  };
  // Once a view has been scrolled by a command, its `contentOffset` prop no longer counts.
  const scrollOf = ({ tag, props }: Drawn) =>
    scrolled.get(tag) ?? (props.contentOffset as Point | null) ?? start;

  /** How a view is moved, scaled and turned on the screen. */
  function matrixOf({ node, parent, x, y, width, height }: Placed): DOMMatrix {
    // The recursion starts from a fresh matrix at the root, so changing it in place affects no
    // other call.
    const matrix = parent ? matrixOf(parent) : new DOMMatrix();
    const scroll = parent ? scrollOf(parent.node) : start;
    matrix.translateSelf(x - scroll.x, y - scroll.y);
    const steps = ((node.props.transform ?? []) as Record<string, unknown>[]).flatMap(Object.entries);
    if (!steps.length) return matrix;
    // Steps work about the center, so the origin moves there and back at the end. At a scale of
    // 0.5, the corner of a view of 100 by 40 lands at 25, 10.
    matrix.translateSelf(width / 2, height / 2);
    for (const [name, value] of steps) {
      // Drops the unit: '45deg' gives 45, and `rotateSelf` takes degrees.
      const number = parseFloat(String(value));
      const partOf = (whole: number) => (String(value).endsWith('%') ? (number * whole) / 100 : number);
      if (name === 'translateX') matrix.translateSelf(partOf(width), 0);
      if (name === 'translateY') matrix.translateSelf(0, partOf(height));
      if (name === 'scale') matrix.scaleSelf(number);
      if (name === 'scaleX') matrix.scaleSelf(number, 1);
      if (name === 'rotate') matrix.rotateSelf(number);
    }
    return matrix.translateSelf(-width / 2, -height / 2);
  }
  /** Where a point of a view is on the screen. */
  function onScreen(view: Placed, x = 0, y = 0): Point {
    const place = matrixOf(view).transformPoint({ x, y });
    return { x: place.x, y: place.y };
  }
  // The position includes transforms and scrolling, but the size is that of the layout. A view
  // that isn't laid out gets zeros.
  const frameOf = ({ tag }: Drawn) => {
    const view = all().get(tag);
    return view
      ? { ...onScreen(view), width: view.width, height: view.height }
      : { ...start, width: 0, height: 0 };
  };

  /** Tells the views that have moved or grown, and the bars' heights at the start. */
  function tell() {
    // Cleared first, so that a drawing caused by the events below schedules another round.
    isTelling = false;
    const before = told;
    // Starting from an empty map forgets views that are gone or no longer listen.
    told = new Map();
    for (const [tag, { node, x, y, width, height }] of all()) {
      const frame = { x, y, width, height };
      if (!node.props.onLayout && node.name !== 'RNCSafeAreaProvider') continue;
      told.set(tag, JSON.stringify(frame));
      // Frames are relative to the parent, so children hear nothing when only their parent moves.
      if (before.get(tag) === told.get(tag)) continue;
      if (node.props.onLayout) screen.tell(node, 'topLayout', { layout: frame, target: tag });
      else screen.tell(node, 'topInsetsChange', { insets: { left: 0, right: 0, ...model.insets }, frame });
    }
  }

  function scrollTo(node: Drawn, x: number, y: number) {
    const view = all().get(node.tag);
    // An iPhone's list has the sign that it loads anew before its content.
    const content = all().get(node.children.at(-1)?.tag ?? 0);
    // The view may have gone by the time the command runs, and an empty list has nothing to
    // scroll.
    if (!view || !content) return;
    // In a view of 600 with content of 1000, an offset of 900 or Infinity becomes 400. Content
    // shorter than the view stays at 0.
    const within = (offset: number, whole: number, part: number) =>
      Math.min(Math.max(offset, 0), Math.max(whole - part, 0));
    const before = scrollOf(node);
    const contentOffset = {
      x: within(x, content.width, view.width),
      y: within(y, content.height, view.height),
    };
    scrolled.set(node.tag, contentOffset);
    // No event follows if nothing moved, as when a list is sent to the end where it already is.
    if (before.x === contentOffset.x && before.y === contentOffset.y) return;
    const event = {
      contentOffset,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width: view.width, height: view.height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
    };
    for (const name of ['topScroll', 'topMomentumScrollEnd']) screen.tell(node, name, event);
  }

  return {
    all,
    place,
    onScreen,
    scrollOf,
    /** Answers the app's own questions. */
    questions: {
      measure(node: Drawn, answer: Answer) {
        const view = all().get(node.tag);
        const { x, y, width, height } = frameOf(node);
        // The app expects the position within the parent first, then the size, then the position
        // on the screen.
        answer(view?.x ?? 0, view?.y ?? 0, width, height, x, y);
      },
      measureInWindow(node: Drawn, answer: Answer) {
        const { x, y, width, height } = frameOf(node);
        answer(x, y, width, height);
      },
    },
    dispatchCommand(node: Drawn, command: string, [x, y]: [number, number]) {
      if (command === 'scrollTo') soon(() => scrollTo(node, x, y));
      if (command === 'scrollToEnd') soon(() => scrollTo(node, Infinity, Infinity));
    },
    /** Call this after each drawing. */
    changed() {
      // Several drawings before `tell` runs share one round, which reads the latest layout.
      if (!isTelling) soon(tell);
      isTelling = true;
    },
  };
}
