import { StyleSheet, View as PlainView, type ViewProps, type ViewStyle } from 'react-native';

/**
 * Stands for `react-native-reanimated` in browsers, which have transitions and animations of their own: without that
 * library the app starts with a quarter less code. It has what screens use, and no more.
 */
type Style = Record<string, unknown>;

const changed = (style: Style, change: (name: string, value: unknown) => unknown): Style =>
  Object.fromEntries(Object.entries(style).map(([name, value]) => [name, change(name, value)]));

function inCss(name: string, value: unknown): unknown {
  // A plain number would count as pixels.
  if (/^(transition|animation)(Duration|Delay)$/.test(name)) return `${value}ms`;
  if (name === 'transitionProperty')
    return String(value).replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
  return value;
}

/** Within keyframes the toolkit leaves this to us. */
const transformText = (parts: Record<string, string | number>[]) =>
  parts
    .flatMap(Object.entries)
    .map(
      ([name, value]) =>
        `${name}(${value}${typeof value === 'number' && name.startsWith('translate') ? 'px' : ''})`,
    )
    .join(' ');

function keyframes(frames: Record<string, Style>): ViewStyle {
  const animationKeyframes = changed(frames, (_, frame) =>
    changed(frame as Style, (name, value) => (name === 'transform' ? transformText(value as []) : value)),
  );
  return StyleSheet.create({ frames: { animationKeyframes } as ViewStyle }).frames;
}

function View({ style, ...rest }: ViewProps) {
  const { animationName, ...own } = (StyleSheet.flatten(style) ?? {}) as Style;
  return (
    <PlainView
      style={[
        animationName !== undefined && keyframes(animationName as Record<string, Style>),
        changed(own, inCss),
      ]}
      {...rest}
    />
  );
}

export default { View };

export const cubicBezier = (...points: number[]) => `cubic-bezier(${points.join()})`;

export const useReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
