/*
 * Shows the timers of the whole house along a vertical line, grouped by day, with a switch on
 * those still ahead. The answer maps day names to entries; `sectionsOf` turns it into titled
 * sections, and `moment`, taken anew with each answer, decides which of today's entries are over.
 * `toggle` asks the cloud first and then updates the timer under all of its days. `AxisEntry`
 * draws one row with its dot, its pieces of the line and its card.
 */
import { useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { useHues } from '../../store/hues';
import { FooterEnd, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { SwitchButton } from '../../components/SwitchButton';
import { Figure, Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { TimerAxis, TimerAxisEntry } from '../../contract/smart/timer';
import { useTheme } from '../../store/hooks';
import { sameId } from '../../utils/ids';
import { formatHouseTime } from '../../utils/timeLabels';

/**
 * A day name that is not listed here gets the title 以后.
 */
const titles: Record<string, string | undefined> = { one: '今天', two: '明天', three: '后天' };

/** The time in the house as one number: 905 for five past nine. */
const momentNow = () => Number(formatHouseTime(Date.now(), 'hhmm'));

/**
 * Compares times as numbers: "09:04" becomes 904 and is before 905, while "09:05" is not, so a
 * timer due this very minute still has its switch. A missing time, or one without exactly two
 * parts, is never before.
 */
function isBefore(moment: number, time = '') {
  const parts = time.split(':');
  return parts.length === 2 && Number(parts.join('')) < moment;
}

/**
 * Keeps the order of the answer. A day without a list is dropped, but one with an empty list stays
 * and shows a heading with no rows.
 */
const sectionsOf = (axis: TimerAxis) =>
  Object.entries(axis).flatMap(([key, data]) => (data ? { key, title: titles[key] ?? '以后', data } : []));

/** The timers of the house, for today and the days after. */
export default function TimingManager() {
  const { colors } = useTheme();
  /** When the last answer came: timers of today before that moment have no switch. */
  const [moment, setMoment] = useState(momentNow);
  // The moment moves only when an answer comes. A timer whose time passes while the page stays
  // open therefore keeps its switch until the next answer.
  const {
    status,
    reason,
    result = {},
    change,
    reload,
  } = useAnswer('getTimerTimeAxis', {}, { onAnswer: () => setMoment(momentNow()) });
  // `today` below is taken from these same sections, and rows are looked up in it by identity.
  // Tomorrow's entry with the same id and time is thus not mistaken for today's.
  const sections = sectionsOf(result);
  /** Only timers of today can be over, and only if today comes first. */
  const today = sections[0]?.title === '今天' ? sections[0].data : [];

  const toggle = async ({ timerId, status: before }: TimerAxisEntry) => {
    const status = Number(before) === 1 ? 0 : 1;
    // Nothing on screen changes if the cloud refuses.
    if (!(await callCloud('setTimerEnable2', { id: timerId, status }, { spinner: true })).ok) return;
    // A timer that runs on several days has an entry under each.
    const switched = (entry: TimerAxisEntry): TimerAxisEntry =>
      sameId(entry.timerId, timerId) ? { ...entry, status } : entry;
    // Goes through every day of the newest answer and keeps the names in order, since the order
    // decides whether today comes first. A day without a list stays that way.
    change((now = {}) =>
      Object.fromEntries(Object.entries(now).map(([name, entries]) => [name, entries?.map(switched)])),
    );
  };

  return (
    <Page title="定时管理" hiddenBorder>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        {sections.length === 0 ? (
          <ListNoContent picture="noLog" text="暂无定时" />
        ) : (
          <SectionList
            sections={sections}
            keyExtractor={({ timerId, time }) => `${timerId} ${time}`}
            stickySectionHeadersEnabled
            renderSectionHeader={({ section }) => (
              <View style={[styles.day, { backgroundColor: colors.themeBaseBg }]}>
                <Text role="heading" kind="row" bold>
                  {section.title}
                </Text>
              </View>
            )}
            renderItem={({ item, index, section }) => (
              <AxisEntry
                entry={item}
                isPast={today.includes(item) && isBefore(moment, item.time)}
                isFirst={index === 0}
                isLast={index === section.data.length - 1}
                onSwitch={() => void toggle(item)}
              />
            )}
            ListFooterComponent={FooterEnd}
            contentContainerStyle={{ paddingBottom: BottomSafeMargin }}
          />
        )}
      </AnswerArea>
    </Page>
  );
}

interface EntryProps {
  entry: TimerAxisEntry;
  /**
   * True only for an entry of today whose time has passed. Its card is drawn flat and has no
   * switch.
   */
  isPast: boolean;
  /**
   * The first row draws no line above its dot and the last none below, so the line ends at the
   * outer dots.
   */
  isFirst: boolean;
  isLast: boolean;
  onSwitch: () => void;
}

function AxisEntry({ entry, isPast, isFirst, isLast, onSwitch }: EntryProps) {
  const { isDark, tones } = useTheme();
  const hues = useHues();
  const { time = '', floor = '', room, name = '' } = entry;
  const isOn = Number(entry.status) === 1;
  // A timer that is on but already over looks like one that is off: a ring in grey instead of a
  // filled dot with a halo.
  const isLit = isOn && !isPast;
  const color = isLit ? hues.blue : isDark ? tones.second : '#7C7C7D';
  const line = { backgroundColor: isDark ? '#3C3C3C' : '#DCDCDC' };
  const flat = { backgroundColor: isDark ? '#191919' : '#FBFBFB', boxShadow: 'none' };
  return (
    <View style={styles.entry}>
      {!isFirst && <View style={[styles.line, styles.above, line]} />}
      {!isLast && <View style={[styles.line, styles.below, line]} />}
      {isLit && <View style={[styles.halo, { backgroundColor: color }]} />}
      <View
        style={[styles.dot, isLit ? { backgroundColor: color } : [styles.ring, { borderColor: color }]]}
      />
      <Figure size={18} color={color} style={styles.time}>
        {time}
      </Figure>
      <Card style={[styles.card, isPast && flat]}>
        <View style={styles.texts}>
          <Text bold color={color} numberOfLines={1}>
            {room ? `${floor}${room}` : '整屋'}
          </Text>
          <Text kind="extra" color={tones.second} numberOfLines={1}>
            {name}
          </Text>
        </View>
        {!isPast && <SwitchButton label={`${time} ${name}`} value={isOn} onPress={onSwitch} />}
      </Card>
    </View>
  );
}

/**
 * Each row draws its own two pieces of the line, so this height has to be fixed. With 80 the dot's
 * middle is at 40; the upper piece covers 0 to 30 and the lower 50 to 80, meeting those of the
 * neighbouring rows.
 */
const height = 80;
/** Distance of the line from the left. */
const axis = 24;
/** Distance from the middle of a dot to the line. */
const clear = 10;

/**
 * The offsets centre everything on `axis`: at 24 the line starts at 23 and is 2 wide, the dot
 * starts at 18 with a radius of 6, and the halo at 14 with a radius of 10. The halo has no `top`;
 * the row's `alignItems` centres it.
 */
const styles = StyleSheet.create({
  day: { height: 48, justifyContent: 'center', paddingTop: 8, paddingHorizontal: space.page },
  entry: { height, flexDirection: 'row', alignItems: 'center', paddingVertical: space.row / 2 },
  line: { position: 'absolute', left: axis - 1, width: 2 },
  above: { top: 0, bottom: height / 2 + clear },
  below: { top: height / 2 + clear, bottom: 0 },
  halo: { position: 'absolute', left: axis - 10, width: 20, height: 20, borderRadius: 10, opacity: 0.16 },
  dot: { width: 12, height: 12, borderRadius: 6, marginLeft: axis - 6 },
  ring: { borderWidth: 2, opacity: 0.5 },
  time: { width: 54, marginLeft: 16 },
  card: { flex: 1, height: '100%', flexDirection: 'row', padding: 0, marginRight: space.page },
  texts: { flex: 1, justifyContent: 'center', gap: 2, paddingLeft: 14 },
});
