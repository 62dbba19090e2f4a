/*
 * Edits the text of a message and the channels that carry it. If the parameters bring channels,
 * the form opens with them at once; otherwise `StoredMessage` loads them first and shows the form
 * when they are there. The form keeps the channels as the cloud sent them and draws a read
 * version, so both lists must have the same places. Saving checks the input, hands the action to
 * `callBack` and then closes the screen.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { Field } from '../../../components/form/Field';
import { Page } from '../../../components/page/Page';
import { Rows, TickRow } from '../../../components/form/Rows';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { readResult } from '../../../network/answers';
import { useWithoutVoiceButton } from '../../../components/voice/voiceButton';
import type { Places } from '../../../contract/call';
import type { NotificationChannel } from '../../../contract/smart/smart';
import { Toast } from '../../../utils/overlays';

const header = { backTitle: '消息通知设置', hiddenBorder: true };

/** The message that an automation sends, and the ways by which it goes out. */
export default function ExecuteNotification() {
  useWithoutVoiceButton();
  const { notify, notificationList } = useParams<'ExecuteNotification'>();
  return notificationList ? <MessageForm text={notify} channels={notificationList} /> : <StoredMessage />;
}

function StoredMessage() {
  const { intelligentExecuteId: id, notify } = useParams<'ExecuteNotification'>();
  // `raw` leaves the answer as the cloud sent it, so that the channels can be saved back in that
  // form. The text is read from it separately below.
  const { status, reason, result, reload } = useAnswer(
    'getMessageNotification',
    { id },
    { isEdited: true, raw: true },
  );
  if (status === 'ready') {
    const { context } = readResult('getMessageNotification', result) ?? {};
    return <MessageForm text={context || notify} channels={result?.list} />;
  }
  // The button is there before the form is, so it explains the wait and, after a failure, also
  // tries again.
  const save = () => {
    if (status === 'failed') reload();
    Toast.show('数据加载中，请稍后');
  };
  return (
    <Page {...header} buttonArrays={[{ text: '保存', onPress: save }]}>
      <AnswerArea status={status} reason={reason} onRetry={reload} />
    </Page>
  );
}

/**
 * Accepts 1 as a number or a string. A missing channel gives `NaN` and so counts as not chosen.
 */
const isChosen = (channel?: NotificationChannel) => Number(channel?.ischecked) === 1;

/**
 * `text` and `channels` only set the initial state. A later change of them would have no effect,
 * which is why the form is mounted only once the answer is ready.
 */
function MessageForm({
  text = '',
  channels = [],
}: {
  text?: string;
  channels?: Places<NotificationChannel>;
}) {
  const { isOpen, pop } = useNavigation();
  const { type = 1, isEdited, callBack } = useParams<'ExecuteNotification'>();
  const [notify, setNotify] = useState(text);
  /** As the cloud sent it, since it is saved with the automation. */
  const [notificationList, setList] = useState(channels);
  const shown = readResult('getMessageNotification', { list: notificationList })?.list ?? [];

  // Goes by place, not by id. Empty entries stay where they are, since each digit of `executeJson`
  // belongs to a place.
  const toggle = (place: number) =>
    setList(
      notificationList.map((channel, index) =>
        channel && index === place ? { ...channel, ischecked: isChosen(channel) ? 0 : 1 } : channel,
      ),
    );
  const save = () => {
    Keyboard.dismiss();
    // After the first save has closed the screen, a second quick tap ends here and can't add the
    // message twice.
    if (!isOpen()) return;
    const chosen = shown.filter(isChosen);
    // The first problem found is the one told; with none, this is `false`. A text of spaces counts
    // as empty.
    const problem =
      (!notify.trim() && '通知内容不能为空') ||
      (!shown.length && '数据加载中，请稍后') ||
      (!chosen.length && '至少选择一种通知方式');
    if (problem) return Toast.show(problem);
    // `executeJson` has one digit for each place: with the second and third of three channels
    // chosen it is `011`, and the title joins their names, as in 短信、电话.
    callBack?.({
      executeType: type,
      name: '消息通知',
      notify,
      notificationList,
      executeJson: shown.map((channel) => Number(isChosen(channel))).join(''),
      conditionTitle: chosen.map((channel) => channel?.messageTitle).join('、'),
    });
    // A new message was reached through a menu, which closes, too.
    pop(isEdited ? 1 : 2);
  };
  return (
    <Page {...header} scroll buttonArrays={[{ text: '保存', onPress: save }]}>
      <Rows title="请在此处填写通知内容">
        <Field
          accessibilityLabel="通知内容"
          value={notify}
          onChangeText={setNotify}
          maxLength={100}
          multiline
          onSurface
          autoCorrect={false}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          style={styles.field}
          inputStyle={styles.input}
        />
      </Rows>
      {shown.length > 0 && (
        <Rows title="请在此处选择通知方式">
          {shown.map(
            (channel, index) =>
              channel && (
                <TickRow
                  key={index}
                  // No picture, but `null` keeps the row as high and as bold as one with a picture.
                  picture={null}
                  label={channel.messageTitle}
                  second={channel.messagecontext}
                  on={isChosen(channel)}
                  onPress={() => toggle(index)}
                />
              ),
          )}
        </Rows>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  field: { height: 132, paddingHorizontal: 16 },
  input: { paddingVertical: 14, fontSize: 16, lineHeight: 24, textAlignVertical: 'top' },
});
