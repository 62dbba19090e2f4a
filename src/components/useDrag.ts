import { useEffect, useEffectEvent, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';

export interface DragOptions {
  value: number;
  min: number;
  max: number;
  step?: number;
  /** The nearest step that there is, as on a scale with marks: also a short way may reach it. */
  snaps?: boolean;
  /** How far the thumb travels, in points. */
  travel: number;
  /** Follows the finger downwards instead of to the right. */
  vertical?: boolean;
  /** Once it is let go, only a new value keeps it from going back. */
  springs?: boolean;
  /** With every movement. */
  onValueChange?: (value: number) => void;
  /** Once, when the finger is lifted, or shortly after the last key. */
  onSlidingComplete?: (value: number) => void;
}

/** After it, a key is taken for the last one. */
export const KEY_PAUSE = 400;

/** What changes again within it changes all the time. */
const REST = 500;

/** Whole steps from the start value, cut toward zero, within the range. */
export function draggedValue(
  start: number,
  distance: number,
  { min, max, step = 1, snaps, travel }: Omit<DragOptions, 'value'>,
) {
  const steps = (distance * (max - min)) / travel / step;
  const to = snaps ? Math.round(start / step + steps) * step : start + Math.trunc(steps) * step;
  return Math.min(Math.max(to, min), max);
}

interface Place {
  absoluteX: number;
  absoluteY: number;
}

/**
 * How far a finger has come. The gesture's own distance lacks the points before it was recognised, and in a browser
 * also the last ones of a finger that left quickly.
 */
class Finger {
  private from = 0;
  private at = 0;
  /** What was shown for it last, and whether that was ever something new. */
  shown = 0;
  hasMoved = false;

  constructor(private readonly vertical = false) {}

  press(place: Place) {
    this.move(place);
    this.from = this.at;
  }

  move({ absoluteX, absoluteY }: Place) {
    this.at = this.vertical ? absoluteY : absoluteX;
  }

  get distance() {
    return this.at - this.from;
  }
}

/**
 * What a slider shows: the finger's value at once, then the one that was set. A released slider stays until a
 * different value comes from outside; one that comes during a drag waits for its end.
 */
export function useDrag({
  value,
  vertical,
  springs,
  onValueChange,
  onSlidingComplete,
  ...range
}: DragOptions) {
  const [shown, setShown] = useState(value);
  const [known, setKnown] = useState(value);
  /** Where it came to rest. A change from there glides, those that follow jump: a glide costs as much as a change. */
  const [settled, setSettled] = useState(value);
  const [isCalm, setCalm] = useState(true);
  useEffect(() => {
    if (known === settled) return;
    const timer = setTimeout(() => setSettled(known), REST);
    return () => clearTimeout(timer);
  }, [known, settled]);
  /** The value under the finger when the drag began. */
  const [start, setStart] = useState<number>();
  const dragging = start !== undefined;
  /** Set by keys, and not told yet. */
  const [typed, setTyped] = useState<number>();

  const complete = useEffectEvent((final: number) => {
    setTyped(undefined);
    onSlidingComplete?.(final);
  });
  useEffect(() => {
    if (typed === undefined) return;
    const timer = setTimeout(() => complete(typed), KEY_PAUSE);
    return () => clearTimeout(timer);
  }, [typed]);

  if (value !== known && !dragging) {
    setKnown(value);
    setShown(value);
    setCalm(known === settled);
    // A finger has brought it there; when that is refused it glides back.
    if (value === shown) setSettled(value);
    // It was set in another way since.
    if (value !== typed) setTyped(undefined);
  }

  const show = (next: number) => {
    setShown(next);
    onValueChange?.(next);
  };
  const [finger] = useState(() => new Finger(vertical));
  const follow = () => {
    const next = draggedValue(start ?? shown, finger.distance, range);
    if (next === finger.shown) return next;
    Object.assign(finger, { shown: next, hasMoved: true });
    show(next);
    return next;
  };

  const pan = Gesture.Pan().runOnJS(true).maxPointers(1);
  const gesture = (vertical ? pan.activeOffsetY([-4, 4]) : pan.activeOffsetX([-4, 4]).failOffsetY([-12, 12]))
    .onBegin((event) => finger.press(event))
    .onStart(() => {
      Object.assign(finger, { shown, hasMoved: false });
      setStart(shown);
      setTyped(undefined);
    })
    .onUpdate((event) => {
      finger.move(event);
      follow();
    })
    .onTouchesUp(({ changedTouches }) => finger.move(changedTouches[0]))
    .onEnd(() => {
      const final = follow();
      // Without a step there is nothing to set.
      if (finger.hasMoved) onSlidingComplete?.(final);
    })
    .onFinalize(() => {
      setStart(undefined);
      if (springs) setShown(value);
    });

  /** For keys and screen readers. */
  const set = (next: number) => {
    const within = Math.min(Math.max(next, range.min), range.max);
    // The last value that there is, once more.
    if (within === shown) return;
    show(within);
    if (onSlidingComplete) setTyped(within);
  };

  return { shown, dragging, glides: isCalm && !dragging, gesture, set };
}
