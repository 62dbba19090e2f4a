import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { deviceHeight } from '../../native/screen/screen';
import { ridge } from './shapes';

interface Props {
  /** `pale` and `deep`: lighter or darker than the page; `night`: for what is off; `voice`: for the voice page. */
  tone?: 'pale' | 'deep' | 'night' | 'voice';
  /** The hills rise behind a dial in the upper half, not from the bottom of the page. */
  high?: boolean;
}

/** Colour and opacity of the far and the near ridge. */
const tones = {
  pale: { far: ['#FFFFFF', 0.1], near: ['#FFFFFF', 0.12] },
  deep: { far: ['#003C40', 0.15], near: ['#003C40', 0.2] },
  night: { far: ['#2C5CE0', 0.16], near: ['#25CAD2', 0.1] },
  voice: { far: ['#8FAEFF', 0.12], near: ['#39E1E7', 0.2] },
} as const;

const places = {
  foot: {
    edge: { bottom: 0 },
    height: 270,
    far: '0 86, 70 14 30, 112 50 14, 148 26 18, 250 118 44, 322 54 26, 375 98',
    near: '0 148, 104 108 46, 206 162 50, 300 106 40, 375 150',
  },
  high: {
    edge: { top: 0 },
    height: deviceHeight,
    far: '0 262, 64 206 30, 210 314 60, 330 186 28, 375 226',
    near: '0 372, 98 321 46, 198 367 40, 300 318 44, 375 356',
  },
};

/** Far hills on a colored panel, behind the other content of their parent. */
export function PanelHills({ tone = 'pale', high }: Props) {
  const { edge, height, ...ridges } = places[high ? 'high' : 'foot'];
  return (
    <View aria-hidden style={[styles.hills, edge, { height }]}>
      <Svg width="100%" height="100%" viewBox={`0 0 375 ${height}`} preserveAspectRatio="none">
        {(['far', 'near'] as const).map((each) => {
          const [color, opacity] = tones[tone][each];
          return (
            <Path
              key={each}
              d={`${ridge(ridges[each])}V${height}H0Z`}
              fill={color}
              fillOpacity={high ? opacity * 0.7 : opacity}
            />
          );
        })}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  hills: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
