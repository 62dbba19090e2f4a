import Svg, { Path } from 'react-native-svg';
import { symbols } from '../../images/symbols';

type Stored = keyof typeof symbols;
type FilledName = Stored extends infer Name ? (Name extends `${infer Base}-fill` ? Base : never) : never;

/**
 * To add one, write its name into tools/pictures/symbols.txt (with `-fill` for its filled form, with `-thin` for finer
 * lines) and run `npm run icons`.
 */
export type IconName = Exclude<Stored, `${string}-${'fill' | 'thin'}`> | FilledName;

interface Props {
  name: IconName;
  /** '100%' fills what it stands in. */
  size?: number | '100%';
  color: string;
  filled?: boolean;
  /** Finer lines, for a symbol that stands large on a disc. */
  thin?: boolean;
}

/** Beside a long text, a browser would make it smaller. */
const whole = { flexShrink: 0 };

/** A symbol in one colour, drawn in a form that is stored. */
export function Icon({ name, size = 24, color, filled, thin }: Props) {
  const forms = symbols as Partial<Record<string, string>>;
  const [line, fill] = [(thin && forms[`${name}-thin`]) || forms[name], forms[`${name}-fill`]];
  return (
    <Svg width={size} height={size} viewBox="0 -960 960 960" style={whole}>
      <Path d={(filled && fill) || line || fill} fill={color} />
    </Svg>
  );
}
