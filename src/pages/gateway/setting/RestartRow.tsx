/*
 * Shows a gateway's restart timer in one row and opens the timing page to set, change or delete
 * it. Saving happens here, whereas deletion is only reported back; after either, `onChanged` lets
 * the parent load the timer again.
 */
import { Row } from '../../../components/form/Rows';
import { useNavigation } from '../../../navigation/useNavigation';
import type { TimePoint } from '../../../navigation/routes';
import { callCloud } from '../../../network/callCloud';
import type { Id } from '../../../contract/call';
import type { TimerRecord } from '../../../contract/smart/timer';
import { Toast } from '../../../utils/overlays';
import { repeatText } from '../../../utils/repeat';

interface Props {
  /** Of the gateway. */
  id: Id;
  /**
   * Absent as long as no timer is set; the row then has no value.
   */
  timer?: TimerRecord;
  onChanged: () => void;
}

/** When a gateway restarts by itself. */
export function RestartRow({ id, timer, onChanged }: Props) {
  const { push, closeAbove } = useNavigation();
  const { hour, minute, uuid } = timer ?? {};
  // Compared with undefined because 0 is a valid hour and minute: a timer at midnight counts as
  // set.
  const isTimed = hour !== undefined && minute !== undefined;

  const save = async ({ hour, minute, type, cyclic }: TimePoint) => {
    // The timing page closes before the request is sent. If the cloud refuses, people are back at
    // the settings, with the old timer still shown.
    closeAbove();
    const body = { businessId: id, businessType: 4, hour, minute, type, cyclic, uuid } as const;
    if (!(await callCloud('createTimer', body, { spinner: true })).ok) return;
    onChanged();
    Toast.show('定时设置成功');
  };
  // The picker starts at the timer's time today, or at the present time if there is none. A timer
  // for 3:30 gives today at 3:30. The `uuid` goes along here and in `save`, so both refer to the
  // same timer.
  const edit = () =>
    push('SmartTiming', {
      title: '定时重启',
      timingData: { cyclic: String(timer?.cyclic ?? ''), type: timer?.type },
      timerId: timer?.id,
      uuid,
      currentDate: isTimed ? new Date(new Date().setHours(hour, minute)) : new Date(),
      callBack: (time) => void save(time),
      // No request is made here for a deletion; the row just closes the page and has the details
      // loaded again.
      deleteCallback: () => {
        closeAbove();
        onChanged();
      },
    });
  return (
    <Row
      label="定时重启"
      value={isTimed ? `${repeatText(timer!) ?? ''}  ${hour}:${minute}` : undefined}
      onPress={edit}
    />
  );
}
