import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/** One symbol, or two that stand side by side. */
export type MotionSymbol = IconName | readonly [IconName, IconName];

interface Props {
  buttons: { icon: MotionSymbol; text: string; onPress: () => void }[];
  /** Colours of the discs and of what stands on them, where those of a sheet don't suit. */
  disc?: string;
  color?: string;
}

export function MotionIcon({ icon, size = 28, color }: { icon: MotionSymbol; size?: number; color: string }) {
  if (typeof icon === 'string') return <Icon name={icon} size={size} color={color} />;
  return (
    <View style={styles.pair}>
      {icon.map((name) => (
        <View key={name} style={{ marginHorizontal: size * -0.15 }}>
          <Icon name={name} size={size * 0.94} color={color} />
        </View>
      ))}
    </View>
  );
}

/** Round buttons with a word under them: open, pause, close. */
export function MotionButtons({ buttons, disc, color }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View style={styles.row}>
      {buttons.map(({ icon, text, onPress }) => (
        <Touchable key={text} label={text} onPress={onPress} style={styles.button}>
          <View style={[styles.disc, { backgroundColor: disc ?? tones.well }]}>
            <MotionIcon icon={icon} color={color ?? colors.themeText} />
          </View>
          <Text kind="extra">{text}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 24 },
  button: { width: 80, flexShrink: 1, alignItems: 'center', gap: 8 },
  disc: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  pair: { flexDirection: 'row' },
});
