/*
 * Draws a log as a time line, where timers still to come are blue and carry a button that stops
 * them. `useLog` brings both kinds of entries in one list. `Logs` compares each entry with its
 * neighbours to find where a day begins and ends, and `Moment` draws its pieces of the line
 * accordingly. Which timers were stopped is remembered on this page by id, without loading the
 * list again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHues } from '../../store/hues';
import { LogList } from './LogList';
import { logTexts, useLog, useLogDetail } from './useLog';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { LogEntry, LogType } from '../../contract/message/logs';
import { useTheme } from '../../store/hooks';
import { hasId } from '../../utils/ids';

/** The log of devices, scenes or automations on a time line, below the coming timers, which can be stopped. */
export default function Logs() {
  const { title, type = 1 } = useParams<'Logs'>();
  const list = useLog({ type, isShowTimer: true });
  // The entries themselves stay unchanged after a stop; this list is what turns a button into 已停用.
  const [stopped, setStopped] = useState<Id[]>([]);
  const stop = async (timerId: Id) => {
    const answer = await callCloud('updateTimerStatus', { status: 2, timerId }, { spinner: true });
    // The id is added only once the cloud has agreed, so a failed call leaves the button in place.
    // The updater form keeps both ids when two stops overlap.
    if (answer.ok) setStopped((before) => [...before, timerId]);
  };
  const { store, ids = [] } = list;
  // A place outside the list has no id and so no date, which makes the first entry begin a day and
  // the last one end it. With the days A, A, B, place 1 is the last of A, and place 2 is both
  // first and last of B.
  const dayAt = (place: number) => store.get(ids[place] ?? '')?.date;
  return (
    <Page backTitle={title}>
      <LogList
        list={list}
        joined="plain"
        row={(entry, place) => (
          <Moment
            entry={entry}
            type={type}
            isFirst={dayAt(place - 1) !== entry.date}
            isLast={dayAt(place + 1) !== entry.date}
            isStopped={hasId(stopped, entry.timerId)}
            onStop={stop}
          />
        )}
      />
    </Page>
  );
}

interface MomentProps {
  entry: LogEntry;
  type: LogType;
  /** First entry of its day. */
  isFirst: boolean;
  isLast: boolean;
  isStopped: boolean;
  onStop: (timerId: Id) => void;
}

function Moment({ entry, type, isFirst, isLast, isStopped, onStop }: MomentProps) {
  const { colors, tones } = useTheme();
  const hues = useHues();
  const openDetail = useLogDetail();
  const { name = '', memo, time = '', timerId } = entry;
  // An entry without `perform` counts as past, since `Number(undefined)` is NaN and NaN > 0 is
  // false.
  const isAhead = Number(entry.perform) > 0;
  const texts = logTexts(entry, type);
  // The first text becomes the bold line, the others the small lines below it, where empty ones
  // are filtered out.
  const [content, ...others] = isAhead ? [name, memo] : [texts.content, texts.source, texts.operator];
  // Undefined for a past entry, so that each part falls back to its own tone through `??`.
  const color = isAhead ? hues.blue : undefined;
  const line = { backgroundColor: colors.themeInactive };
  // Content and operator are taken from `logTexts` without the type here, so the detail page may
  // word them differently from the row.
  const open = () =>
    openDetail(entry, {
      content: logTexts(entry).content,
      source: isAhead ? '定时' : texts.source,
      operator: logTexts(entry).operator,
    });
  // The line is drawn in two pieces that leave the mark free, and the outer piece is missing at
  // either end of a day. A time with seconds, such as 21:36:05, is longer than five characters and
  // gets a smaller font to fit its column.
  return (
    <View style={styles.moment}>
      {!isFirst && <View style={[styles.line, styles.above, line]} />}
      {!isLast && <View style={[styles.line, styles.below, line]} />}
      <Touchable onPress={open} style={styles.entry}>
        <Text
          numberOfLines={1}
          color={color ?? tones.second}
          style={[styles.time, time.length > 5 && styles.toTheSecond]}
        >
          {time}
        </Text>
        <View
          style={[styles.mark, { borderColor: color ?? tones.quiet }, isAhead && { backgroundColor: color }]}
        />
        <View style={styles.texts}>
          <Text kind="row" bold color={color} numberOfLines={2}>
            {content}
          </Text>
          {others.filter(Boolean).map((text, place) => (
            <Text key={place} kind="extra" color={color ?? tones.second} numberOfLines={1}>
              {text}
            </Text>
          ))}
        </View>
      </Touchable>
      {isStopped ? (
        <View style={[styles.button, styles.stopped, { borderColor: colors.split }]}>
          <Text color={tones.second}>已停用</Text>
        </View>
      ) : (
        isAhead &&
        timerId !== undefined && (
          <Touchable
            label={`停用 ${time} ${name}`}
            onPress={() => onStop(timerId)}
            hitSlop={6}
            style={[styles.button, { backgroundColor: colors.themeButton }]}
          >
            <Text bold color={colors.white}>
              停用
            </Text>
          </Touchable>
        )
      )}
    </View>
  );
}

/** Distance of the time line from the left edge. */
const axis = 65;
/** Distance of a mark's middle from the top of its entry. */
const middle = 25;
/**
 * Width and height of the mark, which the styles center on `axis` and `middle`. Across, the time
 * takes 65 - 5 = 60, so the mark spans 60 to 70. Down, it starts at 14 + 6 = 20 and ends at 30,
 * while the line stops at 18 and goes on at 32.
 */
const mark = 10;

/**
 * The button's top margin of 25 - 16 = 9 puts the middle of its height of 32 level with the mark,
 * so a change of that height needs another margin.
 */
const styles = StyleSheet.create({
  moment: { minHeight: 70, flexDirection: 'row', alignItems: 'flex-start', paddingRight: 16, gap: 12 },
  line: { position: 'absolute', left: axis - 0.5, width: 1 },
  above: { top: 0, height: middle - mark / 2 - 2 },
  below: { top: middle + mark / 2 + 2, bottom: 0 },
  entry: { flex: 1, minWidth: 0, flexDirection: 'row', paddingTop: middle - 11, paddingBottom: 12 },
  time: { width: axis - mark / 2, paddingLeft: 12, lineHeight: 22 },
  toTheSecond: { fontSize: 12, paddingLeft: 8 },
  mark: { width: mark, height: mark, borderRadius: mark / 2, borderWidth: 2, marginTop: 11 - mark / 2 },
  texts: { flex: 1, minWidth: 0, gap: 2, paddingLeft: 12 },
  button: {
    height: 32,
    justifyContent: 'center',
    borderRadius: 16,
    paddingHorizontal: 16,
    marginTop: middle - 16,
  },
  stopped: { borderWidth: 1, paddingHorizontal: 12 },
});
