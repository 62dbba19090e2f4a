/*
 * Draws log entries as a list with a sticky heading for each day, and offers `LogRow` as a plain
 * row for it. The caller brings the list and the row, and may pass a `rowHeight` built on
 * `logHeight`, which works out a height from the text before the row is drawn. Heights and styles
 * therefore depend on each other: a change to the margins or the text of a row has to be made in
 * both.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import type { LogEntry } from '../../contract/message/logs';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { heightWith } from '../../utils/textWidth';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { ListNoContent } from '../../components/loading/listStates';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useLogDetail, type LogTexts } from './useLog';

type Props = Pick<ComponentProps<typeof ListView<LogEntry>>, 'list' | 'row' | 'rowHeight' | 'joined'>;

/** Width that an entry's text can't use: the margins of the page and its card, and the time. */
const besideWords = 4 * space.page + 12 + 60;
/**
 * Only the content is measured, in the text kind that `LogRow` gives it; source and operator are
 * cut to one line and can't add height. `logRowHeight` may be declared further down because it is
 * read only when this runs.
 */
export const logHeight = ({ content }: LogTexts) =>
  heightWith(logRowHeight, content, 'row', deviceWidth - besideWords);

const logRowHeight = 70;
/**
 * Serves as the height told to the list and as that of the `Day` style, which must agree for rows
 * to lie where the list expects them.
 */
const dayHeight = 40;

/** A log from `useLog`, day by day. With `rowHeight` it scrolls fast even over years of entries. */
export function LogList({ joined = space.page, ...list }: Props) {
  // A heading comes where the date differs from that of the entry before, and the first entry has
  // none before it. Entries of one day must therefore lie next to each other, or the day gets a
  // second heading.
  return (
    <ListView
      {...list}
      joined={joined}
      headingHeight={dayHeight}
      stickyHeadings
      heading={({ date, week }, before) => date !== before?.date && <Day date={date} week={week} />}
      skeleton={<ItemSkeleton columns={1} height={logRowHeight} picture={0} />}
      empty={<ListNoContent picture="noLog" text="暂无日志" />}
    />
  );
}

function Day({ date, week }: Pick<LogEntry, 'date' | 'week'>) {
  const { colors, tones } = useTheme();
  return (
    <View style={[styles.day, { backgroundColor: colors.themeBaseBg }]}>
      <Text role="heading" kind="row" bold>
        {date}
      </Text>
      <Text kind="extra" color={tones.second}>
        {week}
      </Text>
    </View>
  );
}

/** One entry, which a tap shows in full. */
export function LogRow({ entry, texts }: { entry: LogEntry; texts: LogTexts }) {
  const { tones } = useTheme();
  // The detail page gets the same texts that the row draws, there without the limit of two lines.
  const openDetail = useLogDetail();
  return (
    <Touchable onPress={() => openDetail(entry, texts)} style={styles.entry}>
      <View style={styles.line}>
        <Text kind="row" numberOfLines={2} style={styles.first}>
          {texts.content}
        </Text>
        <Text color={tones.second}>{entry.time}</Text>
      </View>
      <View style={styles.line}>
        <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.first}>
          {texts.source}
        </Text>
        <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.operator}>
          {texts.operator}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * In a line, `first` may shrink and `operator` may not, so a long source gives way to the
 * operator, which takes 60% at most.
 */
const styles = StyleSheet.create({
  day: { height: dayHeight, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  entry: { flexGrow: 1, justifyContent: 'center', gap: 2, paddingHorizontal: space.page },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  first: { flexShrink: 1 },
  operator: { flexShrink: 0, maxWidth: '60%' },
});
