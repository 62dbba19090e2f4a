/*
 * Edits a range of days in local state and hands it back through the route's callback, with no
 * request of its own. One parameter adds a switch, and the date rows then show only while it is
 * on.
 */
import { useState } from 'react';
import { DateRows, type DateRange } from '../../components/form/DateRows';
import { Page } from '../../components/page/Page';
import { Rows, SwitchRow } from '../../components/form/Rows';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { Toast } from '../../utils/overlays';
import { houseDay } from '../../utils/timeLabels';

/**
 * Milliseconds in a day. A bare date parses to its first moment, so adding this lets the last day
 * count in full.
 */
const DAY = 86_400_000;

/** The first and last day on which an automation runs, or a member may enter. The screen before this one saves them. */
export default function EffectTime() {
  useWithoutVoiceButton();
  const { pop } = useNavigation();
  const { beginDate, endDate, callBack, isShowEffectSwitch, ...params } = useParams<'EffectTime'>();
  // The function runs for the first render only. An empty first day is replaced by `houseDay()`, a
  // missing last day stays open.
  const [{ begin = '', end }, setRange] = useState<DateRange>(() => ({
    begin: beginDate || houseDay(),
    end: endDate,
  }));
  const [isEnabled, setEnabled] = useState(params.isEnabled);

  const save = () => {
    // The cloud's days end at midnight UTC.
    if (isShowEffectSwitch && end && Date.now() > Date.parse(end) + DAY)
      return Toast.show('结束时间不能小于当前时间');
    // The callback runs after the pop and gets `isEnabled` even when no switch was shown, then
    // just as it came in.
    pop();
    callBack?.(begin, end, isEnabled);
  };
  return (
    <Page backTitle="生效日期" scroll buttonArrays={[{ text: '保存', onPress: save }]}>
      <Rows>
        {isShowEffectSwitch && (
          <SwitchRow label="是否生效" value={isEnabled} onPress={() => setEnabled(!isEnabled)} />
        )}
        {(!isShowEffectSwitch || isEnabled) && (
          <DateRows begin={begin} end={end} clearable onChange={setRange} />
        )}
      </Rows>
    </Page>
  );
}
