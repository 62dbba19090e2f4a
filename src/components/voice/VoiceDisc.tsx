import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { ColorsLight } from '../../config/palettes';
import { symbols } from '../../images/symbols';

/** The face of the voice button. */
export function VoiceDisc({ size = 52 }: { size?: number }) {
  const id = useId();
  const glow = {
    width: size,
    height: size,
    borderRadius: size / 2,
    boxShadow: '0 6px 18px rgba(38,80,215,.35)',
  };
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
        <Path d={symbols.graphic_eq} fill="#FFFFFF" transform="translate(12 40) scale(0.029167)" />
      </Svg>
    </View>
  );
}
