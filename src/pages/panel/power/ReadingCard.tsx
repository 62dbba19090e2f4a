/*
 * Provides two building blocks for pages of readings: a tinted disc with an icon, and a card that
 * puts such a disc beside a name, lines of text and an optional badge. Both take finished texts
 * and sizes and keep no state; colours come from the theme hooks.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Reported } from '../../../components/panel/Reported';
import { Text } from '../../../components/Text';
import { radius } from '../../../config/look';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';

/** A disc with the icon of a reading or a mode. */
export function SignDisc({ icon, size }: { icon: IconName; size: number }) {
  // The icon scales with the disc: 44 gives about 24, and 92 about 50.
  const { teal } = useHues();
  return (
    <View style={[styles.sign, { width: size, height: size, borderRadius: size / 2 }]}>
      <Icon name={icon} size={size * 0.54} color={teal} />
    </View>
  );
}

interface Props {
  name: string;
  icon: IconName;
  /**
   * Without it the card has no badge, and the lines take up the free width.
   */
  badge?: string;
  /**
   * Each text is also the key of its element, so no two lines of a card may be equal.
   */
  lines: string[];
}

/** The readings of one part of a device, with its state as a badge. */
export function ReadingCard({ name, icon, badge, lines }: Props) {
  // The badge's background is this colour with `1F` appended as its opacity, about 12 percent.
  // That works only for a hue written as # and six hex digits.
  const { blue } = useHues();
  const { tones } = useTheme();
  return (
    <Reported style={[styles.card, { backgroundColor: tones.well }]}>
      <SignDisc icon={icon} size={44} />
      <View style={styles.lines}>
        <Text kind="row" bold>
          {name}
        </Text>
        {lines.map((line) => (
          <Text key={line} kind="extra" color={tones.second}>
            {line}
          </Text>
        ))}
      </View>
      {badge && (
        <Text kind="caption" bold color={blue} style={[styles.badge, { backgroundColor: `${blue}1F` }]}>
          {badge}
        </Text>
      )}
    </Reported>
  );
}

const styles = StyleSheet.create({
  sign: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(37,202,210,0.14)' },
  card: { flexDirection: 'row', padding: 16, gap: 12, borderRadius: radius.card },
  lines: { flex: 1, gap: 2 },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radius.round,
  },
});
