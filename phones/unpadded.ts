import { componentsAround, type Drawn } from './drawing';

const isPart = ({ props: { position, width, height } }: Drawn) =>
  position === 'absolute' && [width, height].some((size) => String(size).endsWith('%'));

/**
 * Finds views that browsers draw larger than phones do: `100%` of a view leaves out its padding there. Unlike a text,
 * such a view may begin in the right place all the same.
 */
export function unpadded({ props, children }: Drawn): string[] {
  const hasPadding = Object.entries(props).some(([name, value]) => name.startsWith('padding') && value);
  return children
    .filter((child) => hasPadding && isPart(child))
    .map((child) => `needs inset in place of percents: ${componentsAround(child).slice(0, 5).join(' in ')}`);
}
