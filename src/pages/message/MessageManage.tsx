/*
 * Shows one switch per kind of message, all read from a single text of digits. Pressing a switch
 * sends the whole text with one digit turned, and the shown answer changes only once the cloud
 * agrees, so a refusal leaves the switch as it was.
 */
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { Rows, SwitchRow } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { callCloud } from '../../network/callCloud';

/**
 * The place of a label picks its digit, so moving a label makes it switch another kind.
 */
const kinds = ['接收成员关系变动消息', '接收设备定时消息', '接收场景定时消息'];

/** Which kinds of messages also come as notifications. */
export default function MessageManage() {
  const { status, reason, result, change, reload } = useAnswer('getJpushStatus', {});
  // The cloud may send a number, without the leading zeros.
  const digits = [...String(result?.jpushStatus ?? '').padStart(kinds.length, '0')];

  const toggle = async (place: number) => {
    // A status of 1 is read as 001, and turning place 0 sends 101. `with` copies, so `digits`
    // itself stays unchanged.
    const next = digits.with(place, digits[place] === '1' ? '0' : '1').join('');
    const answer = await callCloud('jpushStatus', { status: next }, { spinner: true });
    if (answer.ok) change(() => ({ jpushStatus: next }));
  };
  return (
    <Page backTitle="消息推送" scroll={status === 'ready'}>
      <AnswerArea
        status={status}
        reason={reason}
        isEmpty={result?.jpushStatus === undefined}
        onRetry={reload}
      >
        <Rows>
          {kinds.map((label, place) => (
            <SwitchRow
              key={label}
              label={label}
              value={Number(digits[place])}
              onPress={() => void toggle(place)}
            />
          ))}
        </Rows>
      </AnswerArea>
    </Page>
  );
}
