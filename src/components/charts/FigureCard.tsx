import { StyleSheet, View } from 'react-native';
import { isNarrow } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { Card } from '../Card';
import { useHues } from '../../store/hues';
import { Figure, Text } from '../Text';

interface Props {
  icon: IconName;
  hue: keyof ReturnType<typeof useHues>;
  caption: string;
  /** Undefined until the first answer. */
  value: number | undefined;
  unit?: string;
  prefix?: string;
  /** A separate card on the page, instead of a tile inside a card. */
  raised?: boolean;
  /** Shown in the upper right corner. */
  mark?: IconName;
}

/** Smaller on a narrow phone, so that the unit fits beside the figure. */
const disc = isNarrow ? 28 : 36;
const edge = isNarrow ? 8 : 12;

export function FigureCard({ icon, hue, caption, value, unit, prefix = '', raised, mark }: Props) {
  const { tones } = useTheme();
  const color = useHues()[hue];
  const figure = prefix + (value ?? '--');
  return (
    <Card style={[styles.card, raised ? styles.raised : { backgroundColor: tones.well, boxShadow: 'none' }]}>
      <View style={[styles.disc, { backgroundColor: `${color}1F` }]}>
        <Icon name={icon} size={isNarrow ? 18 : 20} color={color} />
      </View>
      <View style={styles.texts}>
        <Text kind="caption" color={tones.second}>
          {caption}
        </Text>
        {/* Long figures are smaller, and their unit wraps below them. */}
        <Figure size={Math.min(raised ? 20 : 18, 128 / figure.length)} unit={unit}>
          {figure}
        </Figure>
      </View>
      {mark && (
        <View style={styles.mark}>
          <Icon name={mark} size={16} color={color} />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: edge - 2,
    paddingHorizontal: edge,
    paddingVertical: 4,
  },
  raised: { minHeight: 76 },
  disc: { width: disc, height: disc, borderRadius: disc / 2, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, minWidth: 0 },
  mark: { position: 'absolute', top: 8, right: 8 },
});
