import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { ListNoContent } from '../../components/loading/listStates';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { inkOf, space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { OrderTexts, type Line } from './OrderTexts';

export interface RecordTexts {
  title?: string;
  /** Of the title and its bar, where the title is a status. */
  color?: string;
  /** At the right of the title. */
  badge?: string;
  lines: Line[];
  /** How many lines of a long value show; without it, all of them. */
  rows?: number;
}

/** One record of a list: its title, and a few labels with their values. */
export function RecordCard({
  title,
  color,
  badge,
  lines,
  rows,
  onPress,
}: RecordTexts & { onPress?: () => void }) {
  const { colors, tones, isDark } = useTheme();
  return (
    <Touchable disabled={!onPress} onPress={onPress}>
      <Card style={styles.card}>
        <View style={[styles.head, { borderColor: tones.line }]}>
          <View style={[styles.bar, { backgroundColor: color ?? colors.newBtnBlueBg }]} />
          <Text kind="row" bold numberOfLines={1} color={color && inkOf(color, isDark)} style={styles.title}>
            {title}
          </Text>
          {badge && (
            <Text kind="extra" color={tones.second}>
              {badge}
            </Text>
          )}
          {onPress && <Icon name="chevron_right" size={20} color={tones.quiet} />}
        </View>
        <OrderTexts rows={rows} lines={lines} />
      </Card>
    </Touchable>
  );
}

interface ListProps<Row> extends Pick<ComponentProps<typeof ListView<Row>>, 'list' | 'row'> {
  /** Of a card's skeleton while the list loads. */
  height?: number;
  /** Text of the empty list. */
  none: string;
}

export function RecordList<Row>({ height = 150, none, ...list }: ListProps<Row>) {
  return (
    <ListView
      {...list}
      gap={space.group}
      skeleton={<ItemSkeleton columns={1} height={height} picture={0} />}
      skeletons={4}
      empty={<ListNoContent picture="noRecord" text={none} />}
    />
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 0, paddingBottom: 12 },
  head: {
    height: 47,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    marginBottom: 10,
  },
  bar: { width: 4, height: 16, borderRadius: 1 },
  title: { flex: 1 },
});
