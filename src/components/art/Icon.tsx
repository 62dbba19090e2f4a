import Svg, { Path } from 'react-native-svg';
import type { IconName } from '../../images/iconName';
import { symbols } from '../../images/symbols';

export type { IconName };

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
