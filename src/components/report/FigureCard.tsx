/*
 * Shows one figure with its caption and a tinted icon, either as a raised card or as a flat tile.
 * The hue and the theme together pick one colour, which the icon, its disc and the mark share. The
 * length of the figure decides its type size.
 */
import { StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { Figure, Text } from '../Text';

/** Light and night value. */
const hues = {
  orange: ['#E07B00', '#FFB340'],
  blue: ['#2650D7', '#6C93FF'],
  teal: ['#0B97A0', '#25CAD2'],
} as const;

interface Props {
  icon: IconName;
  hue: keyof typeof hues;
  caption: string;
  /** As received; nothing while it was never answered. */
  value: number | undefined;
  unit?: string;
  /**
   * Stands directly before the figure, also before the dashes of a missing one. It doesn't count
   * towards the length that shrinks the type.
   */
  prefix?: string;
  /** A card of its own on the page, not a tile inside one. */
  raised?: boolean;
  /** In the upper right corner. */
  mark?: IconName;
}

export function FigureCard({ icon, hue, caption, value, unit, prefix = '', raised, mark }: Props) {
  const { colors, tones, isDark } = useTheme();
  // Has to be a hex colour of six digits, because the disc appends two more for its opacity.
  const color = hues[hue][isDark ? 1 : 0];
  // Zero is a real figure and shows as 0; only undefined becomes dashes. The length of this text
  // sets the size below: 12345.67 has 8 characters, 3 more than 5, which takes off 4.5, so a
  // raised card goes from 20 to 15.5. From 9 characters on, the full 6 are taken off.
  const text = value === undefined ? '--' : String(value);
  // Long figures keep room for their unit.
  const size = (raised ? 20 : 18) - Math.min(Math.max(text.length - 5, 0) * 1.5, 6);
  return (
    <View
      style={[
        styles.card,
        raised
          ? [styles.raised, { backgroundColor: colors.themeBg }, tones.card]
          : { backgroundColor: tones.well },
      ]}
    >
      <View style={[styles.disc, { backgroundColor: `${color}1F` }]}>
        <Icon name={icon} size={20} color={color} />
      </View>
      <View style={styles.texts}>
        <Text kind="caption" numberOfLines={1} color={tones.second}>
          {caption}
        </Text>
        <Figure size={size} unit={unit} numberOfLines={1}>
          {prefix + text}
        </Figure>
      </View>
      {mark && (
        <View style={styles.mark}>
          <Icon name={mark} size={16} color={color} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: radius.card,
    paddingHorizontal: 12,
  },
  raised: { minHeight: 76 },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, minWidth: 0 },
  mark: { position: 'absolute', top: 8, right: 8 },
});
