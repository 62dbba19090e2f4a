import Svg, { Path } from 'react-native-svg';
import type { IconName } from '../../images/iconName';
import { symbols } from '../../images/symbols';

export type { IconName };

interface Props {
  name: IconName;
  /** '100%' fills the parent. */
  size?: number | '100%';
  color: string;
  filled?: boolean;
  /** Thinner lines, for a large symbol on a disc. */
  thin?: boolean;
}

/** Without this, a long text beside the symbol would shrink it in browsers. */
const whole = { flexShrink: 0 };

/** A symbol in one color. `filled` and `thin` apply only to symbols that are stored in that form. */
export function Icon({ name, size = 24, color, filled, thin }: Props) {
  const forms = symbols as Partial<Record<string, string>>;
  const [line, fill] = [(thin && forms[`${name}-thin`]) || forms[name], forms[`${name}-fill`]];
  return (
    <Svg width={size} height={size} viewBox="0 -960 960 960" style={whole}>
      <Path d={(filled && fill) || line || fill} fill={color} />
    </Svg>
  );
}
