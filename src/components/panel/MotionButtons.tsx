/*
 * Draws a row of labeled round buttons from the caller's list and keeps no state: a tap runs that
 * entry's own `onPress`. `MotionIcon` fills each disc with one symbol or an overlapping pair.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/** One icon, or two side by side. */
export type MotionSymbol = IconName | readonly [IconName, IconName];

interface Props {
  /**
   * `text` is also the React key, so it must be unique within a row.
   */
  buttons: { icon: MotionSymbol; text: string; onPress: () => void }[];
  /** Colors of the discs and of their icons, if not those of a sheet. */
  disc?: string;
  color?: string;
}

/**
 * Negative margins pull a pair together: at size 28 each icon is drawn at 26.32 with -4.2 on both
 * sides, closing the middle by 8.4. Names are keys, so the two must differ.
 */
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

/** Round buttons with a text below, such as open, pause and close. */
export function MotionButtons({ buttons, disc, color }: Props) {
  // `disc` and `color` fall back separately, so passing only one mixes it with a theme color.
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

/**
 * The disc's radius is half its side; change them together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 24 },
  button: { width: 80, flexShrink: 1, alignItems: 'center', gap: 8 },
  disc: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  pair: { flexDirection: 'row' },
});
