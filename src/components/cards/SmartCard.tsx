import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NotificationKeys } from '../../config/constants';
import { radius, space, type } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { SmartRecord } from '../../contract/smart/smart';
import { deviceWidth, isNarrow } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { placeText } from '../../utils/placeText';
import { houseDay } from '../../utils/timeLabels';
import { heightWith, textWidth } from '../../utils/textWidth';
import { Icon } from '../art/Icon';
import type { RowStore } from '../list/rowStore';
import { SwitchButton } from '../SwitchButton';
import { Text } from '../Text';
import { Tick } from '../Tick';
import { Touchable } from '../Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { ItemPicture } from '../art/ItemPicture';
import { useRowActions } from './SwipeRow';

/** The height of the card's lower half, with the pictures of conditions and actions. */
const lowerHeight = 72;

/** Width of the switch and its distance from the texts. */
const switchRoom = 60;

/** The height of `SmartFace`. It grows with a long name, and with a period that has no room beside the name. */
export function smartFaceHeight({ intelligentName = '' }: Partial<SmartRecord>, right = 0, period = '') {
  const width = deviceWidth - 4 * space.page - right;
  const height = heightWith(130, intelligentName, 'row', width);
  const line = textWidth(intelligentName, 'row') + 8 + textWidth(period, 'caption');
  return period && line > width ? height + type.caption.lineHeight : height;
}

export const smartCardHeight = (smart: Partial<SmartRecord>) =>
  smartFaceHeight(smart, switchRoom, periodText(smart));

/** The card's height with a tick in place of the switch. */
export const smartChoiceHeight = (smart: Partial<SmartRecord>) =>
  smartFaceHeight(smart, 24, periodText(smart));

/** The gap between pictures of actions, smaller on a narrow phone so that all fit. */
export const iconGap = isNarrow ? 6 : 12;

/** The dates between which an automation is active. Either may be missing. */
export function periodText({ startDate, endDate }: Pick<SmartRecord, 'startDate' | 'endDate'>): string {
  if (startDate && endDate) return `${houseDay(startDate)} 至 ${houseDay(endDate)}`;
  if (startDate) return `${houseDay(startDate)} 开始 `;
  return endDate ? `${houseDay(endDate)} 结束 ` : '';
}

function isOutOfPeriod({ startDate, endDate }: SmartRecord): boolean {
  const today = houseDay();
  return Boolean((startDate && today < houseDay(startDate)) || (endDate && today > houseDay(endDate)));
}

/** Pictures of an automation's actions, from addresses joined by ",": the first four, then "…" if there are more. */
export function ActionIcons({ icons = '', grey }: { icons?: string; grey?: boolean }) {
  const { tones } = useTheme();
  return icons.split(',').map((address, position) => {
    if (position > 4) return null;
    return position === 4 ? (
      <Icon key="more" name="more_horiz" size={22} color={tones.second} />
    ) : (
      <View key={position} style={styles.icon}>
        {address ? <ItemPicture uri={address} size={35} grey={grey} /> : null}
      </View>
    );
  });
}

interface FaceProps {
  smart: SmartRecord;
  /** When the automation is active, shown after its name. */
  period?: string;
  /** The automation isn't active today. */
  waits?: boolean;
  grey?: boolean;
  /** Shown at the right of the upper half. */
  right?: ReactNode;
}

/** An automation's name and place, and below them pictures of its conditions and actions. */
export function SmartFace({ smart, period, waits, grey, right }: FaceProps) {
  const { tones, isDark } = useTheme();
  const { intelligentName = '', floorText, roomName } = smart;
  const second = waits ? tones.offline : tones.second;
  return (
    <>
      <View style={[styles.upper, { borderColor: waits && !isDark ? 'rgba(0,0,0,.1)' : tones.line }]}>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text kind="row" bold numberOfLines={2} style={styles.name}>
              {intelligentName}
            </Text>
            {period ? (
              <Text kind="caption" numberOfLines={1} color={second}>
                {period}
              </Text>
            ) : null}
          </View>
          {floorText && roomName ? (
            <Text kind="caption" numberOfLines={1} color={second}>
              {placeText(floorText, roomName)}
            </Text>
          ) : null}
        </View>
        {right}
      </View>
      <View style={styles.lower}>
        <ItemPicture uri={[smart.conditionIcon, smart.nightConditionIcon]} size={35} grey={grey} />
        <Icon name="arrow_forward" size={22} color={second} />
        <ActionIcons icons={isDark ? smart.nightExecuteIcons : smart.executeIcons} grey={grey} />
      </View>
    </>
  );
}

interface Props {
  smart: SmartRecord;
  store: RowStore<SmartRecord>;
  /** Shows a check mark in place of the switch. A tap calls `callBack` with the automation's id. */
  isSmartChoose?: boolean;
  isSelected?: boolean;
  /** The switch shows `status`, and a tap only calls `callBack` with the new value. */
  isStartAndStop?: boolean;
  callBack?: (value: Id) => void;
}

/** An automation with its switch. A tap opens the editor, unless the list is for choosing or linking automations. */
export function SmartCard({ smart, store, isSmartChoose, isSelected, isStartAndStop, callBack }: Props) {
  const { colors, tones } = useTheme();
  const { push } = useNavigation();
  const rowActions = useRowActions();
  const { intelligentId, intelligentName = '', isCollect, roomId } = smart;
  const isOn = Boolean(Number(isStartAndStop ? smart.status : smart.activited));
  const waits = !isSmartChoose && isOutOfPeriod(smart);

  const enable = async () => {
    const activited = isOn ? 0 : 1;
    const answer = await callCloud('smartActive', { intelligentId, activited }, { spinner: true });
    if (!answer.ok) return;
    store.update(intelligentId, (row) => ({ ...row, activited }));
    callBack?.(activited);
    eventBus.emit(NotificationKeys.kSmartListChangeNotification);
  };
  const open = () => push('AddSmart', { title: '设置智能', isCollect, id: intelligentId, roomId });
  const choose = () => callBack?.(intelligentId);

  return (
    <View
      style={[
        styles.card,
        { height: isSmartChoose ? smartChoiceHeight(smart) : smartCardHeight(smart) },
        waits ? { backgroundColor: colors.offlineBg } : [{ backgroundColor: colors.themeBg }, tones.card],
      ]}
    >
      <Touchable
        aria-pressed={isSmartChoose && isSelected}
        disabled={isStartAndStop && !isSmartChoose}
        onPress={isSmartChoose ? choose : open}
        {...rowActions}
        style={styles.body}
      >
        <SmartFace
          smart={smart}
          period={periodText(smart)}
          waits={waits}
          grey={waits || (!isSmartChoose && !isOn)}
          right={isSmartChoose ? <Tick on={isSelected} /> : <View style={styles.switchRoom} />}
        />
      </Touchable>
      {!isSmartChoose && (
        <SwitchButton
          value={isOn}
          label={intelligentName}
          onPress={isStartAndStop ? () => callBack?.(isOn ? 0 : 1) : () => void enable()}
          style={styles.switch}
        />
      )}
    </View>
  );
}

export function SmartCardSkeleton() {
  const { colors, tones } = useTheme();
  const bone = { backgroundColor: colors.sktBg };
  return (
    <View style={[styles.card, { height: smartCardHeight({}), backgroundColor: colors.themeBg }]}>
      <View style={[styles.upper, { borderColor: tones.line }]}>
        <View style={styles.texts}>
          <View style={[bone, { width: 140, height: 14, borderRadius: 4 }]} />
          <View style={[bone, { width: 72, height: 10, borderRadius: 4, marginTop: 6 }]} />
        </View>
      </View>
      <View style={styles.lower}>
        {[0, 1, 2].map((each) => (
          <View key={each} style={[styles.icon, bone]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card },
  body: { flex: 1 },
  upper: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: space.page,
    borderBottomWidth: 1,
  },
  texts: { flex: 1 },
  // On a narrow phone the period wraps below the name.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  name: { flexShrink: 1 },
  switchRoom: { width: switchRoom },
  switch: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: lowerHeight,
    paddingHorizontal: space.page,
    justifyContent: 'center',
  },
  lower: {
    height: lowerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: iconGap,
    paddingHorizontal: space.page,
  },
  icon: { width: 35, height: 35, borderRadius: 18 },
});
