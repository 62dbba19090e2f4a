/*
 * Lists the timers of one device or one scene, and lets a person switch, add and edit them.
 * `owner` decides whose timers are asked for, and the answer is held by `useAnswer`, whose
 * `change` alters it in place on screen and whose `reload` asks again. Adding and editing open
 * `Setting_AddTiming` with a `callBack` that reloads this list, while switching is done here and
 * touches the list only after the cloud agrees.
 */
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { GoAddButton, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { SwitchButton } from '../../components/SwitchButton';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { TimerRecord } from '../../contract/smart/timer';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { readActions } from '../../utils/actions';
import { repeatText } from '../../utils/repeat';

/** The timers of a device or of a scene. */
export default function TimingList() {
  const { deviceData, sceneId, callBack } = useParams<'Setting_TimingList'>();
  const { push } = useNavigation();
  // A junior user can neither add nor open a timer, but can still switch one on and off.
  const isJunior = useIsJuniorUser();
  // A device takes precedence: `sceneId` is used only when no `deviceData` is given.
  const owner = deviceData
    ? ({ businessType: 1, businessId: deviceData.id ?? '' } as const)
    : ({ businessType: 2, businessId: sceneId ?? '' } as const);
  const { status, reason, result: timers = [], change, reload } = useAnswer('getTimer', owner);

  // Handed to the form for new and existing timers alike. Its `callBack` refreshes this list first
  // and then tells the page that opened it, so both learn of a change.
  const edited = {
    sceneId,
    deviceId: deviceData?.id,
    callBack: () => {
      reload();
      callBack?.();
    },
  };
  const add = () => push('Setting_AddTiming', { title: '添加定时', ...edited });
  // The form wants a date, so 8 and 5 become today at 08:05. If the hour or minute is missing, NaN
  // makes the date invalid, and the form then starts from the present time. The stored
  // `deviceStatus` is parsed only here, when a timer is opened.
  const edit = ({ id, uuid, hour = NaN, minute = NaN, type, cyclic, status, deviceStatus }: TimerRecord) =>
    push('Setting_AddTiming', {
      title: '设置定时',
      timerId: id,
      uuid,
      status,
      type,
      selects: cyclic,
      currentDate: new Date(new Date().setHours(hour, minute)),
      deviceStatus: readActions(deviceStatus),
      ...edited,
    });
  const toggle = async ({ uuid, status: before, date }: TimerRecord) => {
    // The status may come as text or as a number, so '1' and 1 both count as on. Anything else,
    // even a missing status, is switched on.
    const status = Number(before) === 1 ? 0 : 1;
    // On failure the list is left alone, so the switch keeps showing the state the cloud last
    // reported.
    if (!(await callCloud('changeTimerStatus', { uuid, status })).ok) return;
    // Works on the list as it is when the call returns, not as it was at the tap, so changes made
    // in between are kept.
    change((now = []) => now.map((timer) => (timer.uuid === uuid ? { ...timer, status } : timer)));
    // A timer that has already run on its only day gets a new day from the cloud.
    if (date) reload();
  };

  return (
    <Page
      backTitle="定时"
      hiddenBorder
      scroll={timers.length > 0}
      buttonArrays={[!isJunior && { text: '添加定时', onPress: add }]}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        {timers.map((timer) => (
          <TimerCard
            key={timer.uuid}
            timer={timer}
            ofScene={!deviceData}
            onPress={isJunior ? undefined : () => edit(timer)}
            onSwitch={() => void toggle(timer)}
          />
        ))}
        {timers.length === 0 && (
          <ListNoContent picture="noLog" text="暂无设置定时">
            {!isJunior && <GoAddButton text="添加定时" onPress={add} />}
          </ListNoContent>
        )}
      </AnswerArea>
    </Page>
  );
}

interface CardProps {
  timer: TimerRecord;
  ofScene: boolean;
  /**
   * Left out for a junior user, which disables the text area but not the switch.
   */
  onPress?: () => void;
  onSwitch: () => void;
}

function TimerCard({ timer, ofScene, onPress, onSwitch }: CardProps) {
  const { tones } = useTheme();
  // Minutes are padded and hours are not: 8 and 5 give "8:05". Without either, the card shows
  // "-:--".
  const { hour = '-', minute = '--', date } = timer;
  const time = `${hour}:${String(minute).padStart(2, '0')}`;
  const isOn = Number(timer.status) === 1;
  return (
    <Card style={styles.card}>
      <Touchable onPress={onPress} disabled={!onPress} style={styles.texts}>
        <View style={styles.time}>
          <Figure size={32} color={isOn ? undefined : tones.second}>
            {time}
          </Figure>
          {ofScene && <Text color={isOn ? tones.link : tones.second}>执行</Text>}
        </View>
        <Text kind="extra" color={tones.second}>
          {[repeatText(timer), date && `于${date}执行`].filter(Boolean).join('   ')}
        </Text>
      </Touchable>
      <SwitchButton label={time} value={isOn} onPress={onSwitch} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 96,
    flexDirection: 'row',
    padding: 0,
    marginHorizontal: space.page,
    marginTop: space.group,
  },
  texts: { flex: 1, justifyContent: 'center', paddingLeft: 16, paddingVertical: 12 },
  time: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
});
