/*
 * Draws the rows of a message overview: categories as rows of a card, devices as cards of their
 * own, both with a dot while their count is above zero. The rows hold no state and mark nothing as
 * read themselves; a press just calls the handler that the caller gave. `locationOf` is exported
 * so that the place of a device can read the same elsewhere.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { useHues } from '../../store/hues';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import type { Id } from '../../contract/call';
import type { DeviceMessageSummary } from '../../contract/message/message';
import { useTheme } from '../../store/hooks';
import { GetTimeLabel } from '../../utils/timeLabels';

/**
 * Counts may come as text: '2' and 3 show the dot. 0, '0' and undefined do not, since undefined
 * becomes NaN, which is not above 0; React draws nothing for the resulting false.
 */
function UnreadDot({ count }: { count?: Id }) {
  const { red } = useTheme().colors;
  return Number(count) > 0 && <View aria-label="未读" style={[styles.dot, { backgroundColor: red }]} />;
}

interface CategoryProps {
  icon: IconName;
  /**
   * A key of what useHues returns, so the colour itself is looked up while drawing.
   */
  hue: keyof ReturnType<typeof useHues>;
  title: string;
  count?: Id;
  remark?: string;
  onPress: () => void;
}

/** A category of messages, as a row of a card. */
export function CategoryRow({ icon, hue, title, count, remark, onPress }: CategoryProps) {
  const { tones } = useTheme();
  // Two hex digits of opacity are appended to this colour below, so it has to be written as # and
  // six digits. 1F is 31 of 255, about 12 %, for the disc; 3D is 61 of 255, about 24 %, for the
  // filled icon.
  const color = useHues()[hue];
  return (
    <Touchable onPress={onPress} style={styles.category}>
      <View style={[styles.disc, { backgroundColor: `${color}1F` }]}>
        <View style={styles.fill}>
          <Icon name={icon} filled size={26} color={`${color}3D`} />
        </View>
        <Icon name={icon} size={26} color={color} />
      </View>
      <View style={styles.texts}>
        <Text kind="row" bold numberOfLines={1}>
          {title}
        </Text>
        {remark ? (
          <Text kind="extra" numberOfLines={1} color={tones.second}>
            {remark}
          </Text>
        ) : null}
      </View>
      <UnreadDot count={count} />
    </Touchable>
  );
}

/** "云栖花园 | 1F | 厨房"; empty without the house. */
export const locationOf = ({ houseName, floorText, roomName }: DeviceMessageSummary) =>
  houseName ? [houseName, floorText, roomName].filter(Boolean).join(' | ') : '';

/**
 * Of the whole record, which is a new one with each day: the label of a time alone would be kept, and "today" stay when
 * it is yesterday.
 */
const timeOf = ({ latestTime }: DeviceMessageSummary) =>
  latestTime === undefined ? '' : GetTimeLabel(Number(latestTime));

/** A device with its latest message. */
export function DeviceRow({ device, onPress }: { device: DeviceMessageSummary; onPress: () => void }) {
  const { tones } = useTheme();
  // Missing parts are skipped without a stray separator: a device without a room reads '家 | 1F'.
  // An empty text leaves out the whole line below, so that no blank one takes up height.
  const location = locationOf(device);
  return (
    <Touchable onPress={onPress}>
      <Card style={styles.device}>
        <ItemPicture uri={[device.dayIcon, device.nightIcon]} size={44} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text kind="row" bold numberOfLines={1} style={styles.texts}>
              {device.deviceName}
            </Text>
            <Text kind="caption" color={tones.second}>
              {timeOf(device)}
            </Text>
          </View>
          {location ? (
            <Text kind="caption" numberOfLines={1} color={tones.second}>
              {location}
            </Text>
          ) : null}
          <View style={[styles.line, styles.remark]}>
            <Text kind="extra" numberOfLines={1} style={styles.texts}>
              {device.remark}
            </Text>
            <UnreadDot count={device.msgCount} />
          </View>
        </View>
      </Card>
    </Touchable>
  );
}

/**
 * `fill` takes the filled icon out of the layout, so that it shares the centre of the disc with
 * the outlined one instead of standing beside it. `texts` takes the width that is left, so a long
 * text is cut off before it pushes the time or the dot out of the row.
 */
const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4 },
  category: { height: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  disc: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  fill: { position: 'absolute' },
  texts: { flex: 1 },
  device: { flexDirection: 'row', gap: 12, padding: 12, paddingRight: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  remark: { marginTop: 4 },
});
