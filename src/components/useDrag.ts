import { useRef, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';

export interface DragOptions {
  value: number;
  min: number;
  max: number;
  step?: number;
  /** How far the thumb travels, in points. */
  travel: number;
  /** With every movement. */
  onValueChange?: (value: number) => void;
  /** Once, when the finger is lifted. */
  onSlidingComplete?: (value: number) => void;
}

/** Whole steps from the start value, cut toward zero, within the range. */
export function draggedValue(start: number, distance: number, { min, max, step = 1, travel }: Omit<DragOptions, 'value'>) {
  const steps = Math.trunc((distance * (max - min)) / travel / step);
  return Math.min(Math.max(start + steps * step, min), max);
}

/**
 * What a slider shows: the finger's value at once, then the one that was set. A released slider stays until a
 * different value comes from outside; one that comes during a drag waits for its end.
 */
export function useDrag({ value, onValueChange, onSlidingComplete, ...range }: DragOptions) {
  const [shown, setShown] = useState(value);
  const [known, setKnown] = useState(value);
  const [dragging, setDragging] = useState(false);
  const start = useRef(value);
  const latest = useRef(value);

  if (value !== known && !dragging) {
    setKnown(value);
    setShown(value);
  }

  const show = (next: number) => {
    latest.current = next;
    setShown(next);
    onValueChange?.(next);
  };

  const gesture = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onStart(() => {
      start.current = latest.current = shown;
      setDragging(true);
    })
    .onUpdate(({ translationX }) => show(draggedValue(start.current, translationX, range)))
    .onEnd(() => onSlidingComplete?.(latest.current))
    .onFinalize(() => setDragging(false));

  /** For keys, screen readers and quick buttons. */
  const set = (next: number) => {
    show(Math.min(Math.max(next, range.min), range.max));
    onSlidingComplete?.(latest.current);
  };

  return { shown, dragging, gesture, set };
}
