/*
 * Edits a period made of a whole-day switch, two times and the days it repeats on. The fields
 * start from the stored period, if there is one, and stay local until saving checks them and hands
 * one condition to the callback. Leaving without saving therefore changes nothing for the caller.
 */
import { useState } from 'react';
import { Page } from '../../../components/page/Page';
import { RepeatField } from '../../../components/form/RepeatField';
import { Row, Rows, SwitchRow } from '../../../components/form/Rows';
import { Figure } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../../components/voice/voiceButton';
import { chooseTime } from '../../../utils/choose';
import { Toast } from '../../../utils/overlays';
import { readRepeat } from '../../../utils/repeat';
import formatTime from '../../../utils/timeLabels';

/** From when to when an automation may run, and on which days. An end that is not after the start is on the next day. */
export default function SmartDuring() {
  useWithoutVoiceButton();
  const { isOpen, pop } = useNavigation();
  const { duringData, callBack } = useParams<'SmartDuring'>();
  // `Number` accepts both 1 and '1'; a missing value becomes NaN, which is not above 0, so a new
  // period starts with the switch off.
  const [isWholeDay, setWholeDay] = useState(Number(duringData?.wholeDay) > 0);
  const [startTime, setStart] = useState(duringData?.startTime);
  const [endTime, setEnd] = useState(duringData?.endTime);
  const [repeat, setRepeat] = useState(() => readRepeat(duringData ?? {}, 2));

  const save = () => {
    if (!isOpen()) return;
    // The first failing check gives the message. A whole day needs no times, but repeat type 5
    // needs its days either way. The times are not compared: 22:00 to 06:00 is accepted.
    const problem =
      (!isWholeDay && !startTime && '请选择开始时间') ||
      (!isWholeDay && !endTime && '请选择结束时间') ||
      (repeat.type === 5 && !repeat.cyclic && '请选择重复周期');
    if (problem) return Toast.show(problem);
    // The stored period is spread first, so its other fields survive and the edited ones replace
    // theirs. Times are sent even for a whole day, so they are there again when the switch is
    // turned off.
    callBack?.({
      ...duringData,
      conditionType: 1,
      wholeDay: isWholeDay ? 1 : 0,
      startTime,
      endTime,
      ...repeat,
    });
    // A new period was reached through a menu, which closes, too.
    pop(duringData ? 1 : 2);
  };

  // Draws one time row for either end; `take` is the setter of that end.
  const timeRow = (label: string, time: string | undefined, take: (time: string) => void) => {
    const choose = async () => {
      // The chooser starts at the stored time, or at the current one if none is set. An empty
      // result leaves the time as it was.
      const chosen = await chooseTime(label, time || formatTime(Date.now(), 'hh:mm'));
      if (chosen) take(chosen);
    };
    return (
      <Row label={label} onPress={() => void choose()}>
        {time && <Figure size={18}>{time}</Figure>}
      </Row>
    );
  };
  return (
    <Page backTitle="添加时间段作为条件" hiddenBorder scroll buttonArrays={[{ text: '保存', onPress: save }]}>
      <Rows>
        <SwitchRow isWide label="全天" value={isWholeDay} onPress={() => setWholeDay(!isWholeDay)} />
        {!isWholeDay && timeRow('开始时间', startTime, setStart)}
        {!isWholeDay && timeRow('结束时间', endTime, setEnd)}
      </Rows>
      <RepeatField isPeriod value={repeat} onChange={setRepeat} />
    </Page>
  );
}
