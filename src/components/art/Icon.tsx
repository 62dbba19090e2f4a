import Svg, { Path } from 'react-native-svg';
import { symbols } from '../../images/symbols';

type Stored = keyof typeof symbols;
type FilledName = Stored extends infer Name ? (Name extends `${infer Base}-fill` ? Base : never) : never;

/** To add one, write its name into tools/pictures/symbols.txt (with `-fill` for its filled form) and run `npm run icons`. */
export type IconName = Exclude<Stored, `${string}-fill`> | FilledName;

interface Props {
  name: IconName;
  size?: number;
  color: string;
  filled?: boolean;
}

/** A symbol in one colour. Where only one of its two forms is stored, that one is drawn. */
export function Icon({ name, size = 24, color, filled }: Props) {
  const forms = symbols as Partial<Record<string, string>>;
  const [line, fill] = [forms[name], forms[`${name}-fill`]];
  return (
    <Svg width={size} height={size} viewBox="0 -960 960 960">
      <Path d={(filled && fill) || line || fill} fill={color} />
    </Svg>
  );
}
