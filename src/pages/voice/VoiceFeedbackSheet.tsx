/*
 * Collects a remark about one answer and sends it with the recognised input and the spoken reply,
 * so the service knows what it refers to. The button works only once there is a remark. Sending
 * needs the account's id first, and the sheet stays open where the remark can still be sent again.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { TextInput } from '../../components/Text';
import { NetParams } from '../../config/environment';
import { radius, space } from '../../config/look';
import type { SpeechReply } from '../../contract/voice/speech';
import { deviceWidth, NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import { UserTokenStore } from '../../network/userTokenStore';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

interface Props {
  /** The answer that the remark is about. */
  selectVal: SpeechReply;
  /** Closes the sheet. */
  callBack: () => void;
}

export function VoiceFeedbackSheet({ selectVal: { input, say }, callBack }: Props) {
  const { colors, tones } = useTheme();
  const [remark, setRemark] = useState('');
  // Trimmed before both the check and the sending, so a remark of nothing but spaces leaves the
  // button disabled.
  const feedbackContent = remark.trim();

  const send = async () => {
    Keyboard.dismiss();
    const accountId = (await UserTokenStore.get())?.id;
    // Returns before callBack, so the sheet and the remark stay.
    if (accountId === undefined) return Toast.show('获取用户id失败');
    const body = { accountId, text: input, reply: say, feedbackContent };
    const answer = await callCloud('speechFeedback', body, { spinner: true });
    // This failure keeps the sheet open as well. Number makes the comparison work whether the code
    // comes as a text or as a number.
    if (!answer.ok && Number(answer.code) === NetParams.noTokenErrorCode) return Toast.show('网络状态不佳。');
    if (answer.ok) Toast.show('提交成功。');
    callBack();
  };
  // The Pressable fills the sheet beneath the box, so a tap beside the box closes it.
  return (
    <View role="dialog" aria-label="问题反馈" style={styles.sheet}>
      <Pressable accessible={false} onPress={callBack} style={StyleSheet.absoluteFill} />
      <View style={[styles.box, { backgroundColor: colors.themeBg }, tones.hairline]}>
        <TextInput
          autoFocus
          multiline
          accessibilityLabel="遇到的问题"
          value={remark}
          onChangeText={setRemark}
          placeholder="请输入您遇到的问题"
          maxLength={300}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          style={styles.input}
        />
      </View>
      <Button large text="确定" disabled={!feedbackContent} onPress={() => void send()} />
    </View>
  );
}

/**
 * Without textAlignVertical, Android would centre the first line in the tall field.
 */
const styles = StyleSheet.create({
  sheet: {
    width: deviceWidth,
    height: '100%',
    gap: 16,
    paddingTop: StatusBarHeight + NavigationBarHeight + 80,
    paddingHorizontal: space.page,
  },
  box: { borderRadius: radius.alert, padding: 16 },
  input: { minHeight: 140, maxHeight: 220, textAlignVertical: 'top' },
});
