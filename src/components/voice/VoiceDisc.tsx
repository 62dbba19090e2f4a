/*
 * Draws a disc with a diagonal gradient, a shadow and a white symbol in the middle, all scaled
 * from one size and colored the same in the light and the dark look.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';
import { ColorsLight } from '../../config/palettes';
import { Icon, type IconName } from '../art/Icon';

interface Props {
  size?: number;
  icon?: IconName;
}

/** The round picture of the voice button, and of the microphone on the voice page. */
export function VoiceDisc({ size = 52, icon = 'graphic_eq' }: Props) {
  // In a browser, SVG ids count for the whole document, so each disc needs its own for `url(#…)`
  // to find its own gradient.
  const id = useId();
  const glow = {
    width: size,
    height: size,
    borderRadius: size / 2,
    boxShadow: '0 6px 18px rgba(38,80,215,.35)',
  };
  // The viewBox stays at 52 whatever the size, so the circle's numbers needn't change. Only the
  // icon is computed: at 52 it gets round(28.08) = 28 points.
  return (
    <View style={glow}>
      <Svg width={size} height={size} viewBox="0 0 52 52">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={ColorsLight.newTheme} />
            <Stop offset="0.78" stopColor={ColorsLight.blue} />
          </LinearGradient>
        </Defs>
        <Circle cx={26} cy={26} r={26} fill={`url(#${id})`} />
      </Svg>
      <View style={styles.symbol}>
        <Icon name={icon} size={Math.round(size * 0.54)} color="#FFFFFF" filled />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  symbol: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
