import type { Drawn } from './drawing';

/** The properties of a native view, whose types only native code knows. */
export type Props = Record<string, any>;

/** Leaves out those that were taken back. */
export const propsOf = ({ props }: Drawn): Props =>
  Object.fromEntries(Object.entries(props).filter(([, value]) => value !== null));

/** Phones have colors as numbers, which begin with how opaque they are. */
export function colorOf(value: number) {
  const digits = (value >>> 0).toString(16).padStart(8, '0');
  return `#${digits.slice(2)}${digits.slice(0, 2)}`;
}

export const stopsOf = (places: number[], colors: number[]) =>
  colors.map((color, index) => <stop key={index} offset={places[index]} stopColor={colorOf(color)} />);

const brushOf = (brush?: Props) =>
  !brush ? 'none' : brush.brushRef ? `url(#${brush.brushRef})` : colorOf(brush.payload);

const sizes = ['x', 'y', 'x1', 'y1', 'x2', 'y2', 'cx', 'cy', 'r', 'rx', 'ry', 'd', 'width', 'height'];

function Shape({ node }: { node: Drawn }) {
  const { propList = [], font, matrix, clipPath, gradient = [], ...own } = propsOf(node);
  // A shape has whatever isn't listed from the group around it.
  const given = Object.fromEntries([...sizes, ...propList].map((key) => [key, own[key]]));
  if ('fill' in given) given.fill = brushOf(own.fill);
  if ('stroke' in given) given.stroke = brushOf(own.stroke);
  if ('strokeLinecap' in given) given.strokeLinecap = ['butt', 'round', 'square'][own.strokeLinecap];
  if ('strokeLinejoin' in given) given.strokeLinejoin = ['miter', 'round', 'bevel'][own.strokeLinejoin];
  const Tag = node.name
    .replace('RNSVG', '')
    .replace('Group', 'g')
    .replace(/^[A-Z]+/, (start) => start.toLowerCase()) as 'g';
  return (
    <Tag
      {...given}
      id={own.name}
      opacity={own.opacity}
      transform={matrix && `matrix(${matrix})`}
      clipPath={clipPath && `url(#${clipPath})`}
      fontSize={font?.fontSize}
      textAnchor={font?.textAnchor}
      dominantBaseline={own.alignmentBaseline}
    >
      {own.content}
      {stopsOf(
        gradient.filter((_: number, index: number) => index % 2 === 0),
        gradient.filter((_: number, index: number) => index % 2),
      )}
      {node.children.map((child) => (
        <Shape key={child.tag} node={child} />
      ))}
    </Tag>
  );
}

/** A drawing with the shapes of phones, which are those of browsers under other names. */
export function Drawing({ node }: { node: Drawn }) {
  const { minX, minY, vbWidth, vbHeight, align, meetOrSlice } = propsOf(node);
  return (
    <svg
      viewBox={vbWidth && `${minX} ${minY} ${vbWidth} ${vbHeight}`}
      preserveAspectRatio={`${align} ${meetOrSlice ? 'slice' : 'meet'}`}
    >
      {node.children.map((child) => (
        <Shape key={child.tag} node={child} />
      ))}
    </svg>
  );
}
