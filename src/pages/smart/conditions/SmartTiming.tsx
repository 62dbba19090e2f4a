/*
 * Edits a time of day with its repeat days, for conditions as well as for timers. Both values live
 * in local state, and saving passes them to the callback as hour, minute and repeat fields. For a
 * stored timer there is also a button that deletes it.
 */
import { useState } from 'react';
import { Page } from '../../../components/page/Page';
import { removeTimer } from '../../../components/ask/removeTimer';
import { RepeatField } from '../../../components/form/RepeatField';
import { CardButton } from '../../../components/form/Rows';
import { TimeField } from '../../../components/form/TimeField';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../../components/voice/voiceButton';
import { Toast } from '../../../utils/overlays';
import { readRepeat } from '../../../utils/repeat';
import formatTime from '../../../utils/timeLabels';

/** A time of day, and the days on which it repeats. The screen before this one saves them and closes this one. */
export default function SmartTiming() {
  useWithoutVoiceButton();
  const { isOpen } = useNavigation();
  const { title, timingData = {}, currentDate, callBack, ...stored } = useParams<'SmartTiming'>();
  const { timerId, uuid, deleteCallback } = stored;
  // Without a `currentDate` the field starts at the present time. The function form keeps this
  // from being worked out again on each render.
  const [time, setTime] = useState(() => formatTime(currentDate?.getTime() || Date.now(), 'hh:mm'));
  const [repeat, setRepeat] = useState(() => readRepeat(timingData, 1));

  const save = () => {
    if (!isOpen()) return;
    // Repeat type 5 stands on its chosen days, so it cannot be saved without them.
    if (repeat.type === 5 && !repeat.cyclic) return Toast.show('请选择重复周期');
    // '09:05' becomes 9 and 5, numbers without leading zeros.
    const [hour, minute] = time.split(':').map(Number);
    // The stored fields come first, so the new time and days replace the old ones. `timeruuId` is
    // sent as null if there was none.
    callBack?.({
      // A condition keeps its other fields; a timer only brings its days.
      ...(timingData.conditionType && timingData),
      conditionType: 3,
      status: 1,
      hour,
      minute,
      ...repeat,
      timeruuId: timingData.timeruuId ?? null,
    });
  };
  // A removal that does not go through ends here, so the caller's `deleteCallback` and the message
  // follow only a successful one.
  const remove = async (timer: string) => {
    if (!(await removeTimer(timer))) return;
    deleteCallback?.();
    Toast.show('该定时器已删除');
  };
  // Deleting needs both `timerId` and `uuid`, so the button is absent if either is undefined, as
  // when a new time is added from the conditions menu.
  return (
    <Page backTitle={title} hiddenBorder scroll buttonArrays={[{ text: '保存', onPress: save }]}>
      <TimeField value={time} onChange={setTime} />
      <RepeatField value={repeat} onChange={setRepeat} />
      {timerId !== undefined && uuid !== undefined && (
        <CardButton label="删除" danger onPress={() => void remove(uuid)} />
      )}
    </Page>
  );
}
