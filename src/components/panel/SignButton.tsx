import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';
import { Icon, type IconName } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

export interface Sign {
  text: string;
  icon: IconName;
  /** The current speed, and the number of speeds. */
  level?: readonly [speed: number, of: number];
  /** Turns the symbol by so many degrees. */
  angle?: number;
}

interface Props {
  /** What the button changes. */
  label: string;
  sign: Sign;
  /** Gray, for a device that is off. */
  off?: boolean;
  onPress: () => void;
}

/** Shows a device's mode or speed. A tap switches to the next one. */
export function SignButton({ label, sign: { text, icon, level, angle = 0 }, off, onPress }: Props) {
  const { tones } = useTheme();
  const { teal } = useHues();
  const color = off ? tones.quiet : teal;
  return (
    <Touchable label={`${label} ${text}`} onPress={onPress} style={styles.button}>
      <View style={[styles.disc, off && { backgroundColor: tones.well }]}>
        <View style={{ transform: [{ rotate: `${angle}deg` }] }}>
          <Icon name={icon} size={27} color={color} thin />
        </View>
        {level && (
          <View style={styles.levels}>
            {Array.from({ length: level[1] }, (_, i) => (
              <View
                key={i}
                style={[styles.level, { backgroundColor: color }, i >= level[0] && styles.faint]}
              />
            ))}
          </View>
        )}
      </View>
      <Text kind="extra">{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 80, flexShrink: 1, alignItems: 'center', gap: 7 },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(37,202,210,0.14)',
  },
  levels: { position: 'absolute', bottom: 9, flexDirection: 'row', gap: 2 },
  level: { width: 3, height: 3, borderRadius: 1.5 },
  faint: { opacity: 0.25 },
});
