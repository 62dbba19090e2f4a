import { useEffect, useEffectEvent, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';

export interface DragOptions {
  value: number;
  min: number;
  max: number;
  step?: number;
  /** Rounds to the nearest step, as for a slider with marks, so that a short drag can reach it. */
  snaps?: boolean;
  /** Points that the thumb can travel. */
  travel: number;
  /** For a drag downwards instead of to the right. */
  vertical?: boolean;
  /** Returns to `value` after the release, unless that has changed. */
  springs?: boolean;
  /** Runs with every movement. */
  onValueChange?: (value: number) => void;
  /** Runs once when the finger is lifted, or shortly after the last key press. */
  onSlidingComplete?: (value: number) => void;
  /** Runs instead if nobody has chosen a value: the page scrolls after all, or the phone took the finger away. */
  onCancel?: () => void;
}

/** Milliseconds after a key press until the value counts as final. */
export const KEY_PAUSE = 400;

/** Milliseconds. Values that change faster than this aren't animated. */
const REST = 500;

/** The value after a drag, in whole steps from the start and within the range. */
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
 * Measures how far a finger has moved. The gesture's own distance lacks the points before the drag was recognized, and
 * in browsers also the last ones of a quick finger.
 */
class Finger {
  private from = 0;
  private at = 0;
  /** The value at the start of the drag; undefined before, and for a drag that a slider refuses. */
  start?: number;
  /** The points that the thumb could travel then: the value mustn't jump when a notice makes a drawing smaller. */
  travel = 0;
  /** The value shown last, and whether the drag has changed it at all. */
  shown = 0;
  hasMoved = false;

  constructor(private readonly vertical = false) {}

  press(place: Place) {
    this.move(place);
    this.from = this.at;
    this.start = undefined;
    this.hasMoved = false;
  }

  move({ absoluteX, absoluteY }: Place) {
    this.at = this.vertical ? absoluteY : absoluteX;
  }

  get distance() {
    return this.at - this.from;
  }
}

/**
 * The value that a slider shows: during a drag the finger's, otherwise `value`. A released slider stays where it is
 * until `value` changes. A change during a drag applies after its end.
 */
export function useDrag({
  value,
  vertical,
  springs,
  onValueChange,
  onSlidingComplete,
  onCancel,
  ...range
}: DragOptions) {
  const [shown, setShown] = useState(value);
  const [known, setKnown] = useState(value);
  /** The value at rest. Only a change from there is animated; animating those that follow quickly is too slow. */
  const [settled, setSettled] = useState(value);
  const [isCalm, setCalm] = useState(true);
  useEffect(() => {
    if (known === settled) return;
    const timer = setTimeout(() => setSettled(known), REST);
    return () => clearTimeout(timer);
  }, [known, settled]);
  const [dragging, setDragging] = useState(false);
  /** A value set by keys that `onSlidingComplete` hasn't got yet. */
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
    // The thumb is there already after a drag, so it counts as at rest: if the change is refused, it glides back.
    if (value === shown) setSettled(value);
    // The value was changed in another way, so that of the keys is outdated.
    if (value !== typed) setTyped(undefined);
  }

  const show = (next: number) => {
    setShown(next);
    onValueChange?.(next);
  };
  const [finger] = useState(() => new Finger(vertical));
  const follow = () => {
    if (finger.start === undefined) return;
    const next = draggedValue(finger.start, finger.distance, { ...range, travel: finger.travel });
    if (next === finger.shown) return;
    Object.assign(finger, { shown: next, hasMoved: true });
    show(next);
  };

  const pan = Gesture.Pan().runOnJS(true).maxPointers(1);
  const gesture = (vertical ? pan.activeOffsetY([-4, 4]) : pan.activeOffsetX([-4, 4]).failOffsetY([-12, 12]))
    .onBegin((event) => finger.press(event))
    .onStart(() => {
      Object.assign(finger, { start: shown, shown, travel: range.travel });
      setDragging(true);
      setTyped(undefined);
    })
    .onUpdate((event) => {
      finger.move(event);
      follow();
    })
    .onTouchesUp(({ changedTouches }) => finger.move(changedTouches[0]))
    .onEnd((_, isLifted) => {
      follow();
      // A drag of less than one step changes nothing.
      if (finger.start === undefined || !finger.hasMoved) return;
      if (isLifted) return onSlidingComplete?.(finger.shown);
      show(finger.start);
      onCancel?.();
    })
    .onFinalize(() => {
      setDragging(false);
      if (springs) setShown(value);
    });

  /** Sets a value by keys or a screen reader. */
  const set = (next: number) => {
    const within = Math.min(Math.max(next, range.min), range.max);
    // The value is at the end of the range already.
    if (within === shown) return;
    show(within);
    if (onSlidingComplete) setTyped(within);
  };

  return { shown, dragging, glides: isCalm && !dragging, gesture, set };
}
