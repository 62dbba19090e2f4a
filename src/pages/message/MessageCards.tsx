/*
 * Draws the headings and cards from which a list of messages is built, day by day. Whatever can be
 * pressed here goes through one wrapper: a plain view without a handler, a touchable with one, and
 * a checkbox once a chosen state is given as well. The parts keep no state of their own. The
 * caller says whether a message is chosen, and undefined there means that no choosing is going on,
 * which also changes what the cards draw.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '../../components/Card';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable, type TouchableProps } from '../../components/Touchable';
import type { MessageDay, MessageRecord } from '../../contract/message/message';
import { useTheme } from '../../store/hooks';
import formatTime from '../../utils/timeLabels';

/**
 * A message without `createTime` gets an empty label, so that formatTime is called with a defined
 * time only.
 */
const timeOf = ({ createTime }: MessageRecord, pattern: string) =>
  createTime === undefined ? '' : formatTime(createTime, pattern);

interface TitleProps {
  date: string;
  isCentred: boolean;
  /** Chooses the whole day. */
  tick?: { on: boolean; onPress: () => void };
}

export function DayTitle({ date, isCentred, tick }: TitleProps) {
  const title = (
    <Text role="heading" kind="row" bold>
      {date}
    </Text>
  );
  // `isCentred` counts only here: a heading with a tick stays at the left, where the ticks of its
  // messages are.
  if (!tick) return <View style={[styles.day, isCentred && styles.centred]}>{title}</View>;
  return (
    <Choice label={`选择${date}`} isChosen={tick.on} onPress={tick.onPress} style={styles.day}>
      <Tick on={tick.on} />
      {title}
    </Choice>
  );
}

interface ChoiceProps extends TouchableProps {
  /** Undefined while no messages are being chosen. */
  isChosen?: boolean;
}

/** Touchable only with `onPress`. */
function Choice({ isChosen, onPress, style, children, ...rest }: ChoiceProps) {
  // A plain view takes only the style and the children, so a label or a chosen state given without
  // `onPress` has no effect.
  if (!onPress) return <View style={style}>{children}</View>;
  // False still makes a checkbox, an unticked one. Undefined leaves `role` undefined, and
  // spreading that adds no props.
  const role = isChosen === undefined ? undefined : 'checkbox';
  return (
    <Touchable
      {...(role && { accessibilityRole: role, accessibilityState: { checked: isChosen } })}
      onPress={onPress}
      style={style}
      {...rest}
    >
      {children}
    </Touchable>
  );
}

/**
 * Both cards take the same props, so that a list can use either; `day` is read by the time line
 * only.
 */
interface Props extends ChoiceProps {
  message: MessageRecord;
  day: MessageDay;
}

/** A message of a device, on a time line of its day. */
export function TimeLineCard({ message, day: { data = [] }, isChosen, onPress }: Props) {
  const { colors, tones } = useTheme();
  // Half of the line, above or below the time. It keeps its space when not drawn, so the time
  // stays in the middle. With the messages 1, 2 and 3 in a day, 1 draws the lower piece, 2 both
  // and 3 the upper one; a single message draws neither.
  const piece = (isDrawn: boolean) => (
    <View style={[styles.piece, isDrawn && { backgroundColor: colors.themeInactive }]} />
  );
  return (
    <Choice isChosen={isChosen} onPress={onPress} style={styles.row}>
      {isChosen === undefined ? (
        <View style={styles.time}>
          {piece(message.id !== data[0]?.id)}
          <Text kind="extra" color={tones.second}>
            {timeOf(message, 'hh:mm')}
          </Text>
          {piece(message.id !== data.at(-1)?.id)}
        </View>
      ) : (
        <Tick on={isChosen} />
      )}
      <Card style={styles.card}>
        <Text numberOfLines={3}>{message.content}</Text>
      </Card>
    </Choice>
  );
}

/** A message of the system, or about the management of the house. */
export function MessageCard({ message, isChosen, onPress }: Props) {
  const { tones } = useTheme();
  return (
    <Choice isChosen={isChosen} onPress={onPress} style={styles.row}>
      {isChosen !== undefined && <Tick on={isChosen} />}
      <Card style={styles.card}>
        <View style={styles.line}>
          <Text kind="row" bold numberOfLines={1} style={styles.title}>
            {message.title}
          </Text>
          <Text kind="caption" color={tones.second}>
            {timeOf(message, 'MM-dd hh:mm')}
          </Text>
        </View>
        <Text kind="extra" numberOfLines={3} color={tones.second}>
          {message.content}
        </Text>
      </Card>
    </Choice>
  );
}

/**
 * `time` stretches to the full height of the row, against the centring of `row`, so that both
 * pieces can fill what the label leaves. The space between cards is the margin of `card`, inside
 * the row, so it does not interrupt the line.
 */
const styles = StyleSheet.create({
  day: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  centred: { justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  time: { alignSelf: 'stretch', width: 40, alignItems: 'center', gap: 4 },
  piece: { flex: 1, width: 1 },
  card: { flex: 1, marginVertical: 4, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
