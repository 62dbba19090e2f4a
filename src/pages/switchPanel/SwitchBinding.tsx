/*
 * Starts the binding of a switch, asks for its outcome while a countdown runs, and then gives way
 * to the result page. The first request returns a serial, with which outcomeOf asks again until
 * there is an outcome or the window closes. The status decides what the result page receives, and
 * a success is also announced on the event bus.
 */
import { StyleSheet, View } from 'react-native';
import { CountdownButton } from '../../components/CountdownButton';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { usePollWindow } from '../../components/usePollWindow';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { Colors } from '../../config/palettes';
import { airy } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { SwitchPicture } from './SwitchPicture';
import { targetOf } from './switchTarget';

/**
 * The statuses that end the waiting: 1 is success, 3 a key that is bound already, and 0 a failure.
 * Another status, or none, means that there is no outcome yet.
 */
const isOutcome = (status: number | undefined): status is 0 | 1 | 3 =>
  status !== undefined && [0, 1, 3].includes(status);

/** Codes of questions that got no answer. They don't mean that binding has failed, so the next question may tell. */
const silences = [undefined, NetParams.networkTimeout, NetParams.networkBreak].map(String);

/**
 * Undefined stands for "no outcome yet". An answer with any other error code than the silent ones
 * is final: its message is shown and it counts as a failure.
 */
async function outcomeOf(serial: string, signal: AbortSignal) {
  const answer = await callCloud('bindingResult', { result: serial }, { signal, quiet: true });
  if (answer.ok) {
    const statusCode = numberOf(answer.result?.status);
    return isOutcome(statusCode) ? { statusCode, info: answer.result?.info } : undefined;
  }
  // Codes are compared as text, so a number matches the same digits in a string, and a missing
  // code matches as "undefined".
  if (silences.includes(String(answer.code))) return undefined;
  Toast.show(answer.msg);
  return { statusCode: 0 as const, info: undefined };
}

/** Waits until somebody presses the switch that is to be bound. */
export default function SwitchBinding() {
  const target = useParams<'SwitchBinding'>();
  const { replace, isOpen } = useNavigation();
  const { tones } = useTheme();
  const { left, open } = usePollWindow(20);

  const start = async () => {
    // While the result page slides in, a new attempt would make the one that it shows void.
    const wanted = isOpen() && targetOf(target);
    // Also ends here if targetOf finds nothing to bind in the parameters.
    if (!wanted) return;
    // Filled by the polling callback below, because the outcome itself doesn't carry the serial
    // that the result page needs to replace a binding.
    let bindSeriaNO = '';
    const outcome = await open(
      (signal) =>
        callCloud('switchBiding', { must: 1, ...wanted }, { spinner: true, whenLeft: 'end', signal }),
      (serial = '', signal) => outcomeOf((bindSeriaNO = serial), signal),
    );
    if (!outcome) return;
    // A window that closed without an outcome counts as a failure. An empty outcome has returned
    // above and leaves this page as it is.
    const { statusCode, info } = outcome === 'over' ? { statusCode: 0 as const, info: undefined } : outcome;
    if (statusCode === 1) eventBus.emit(NotificationKeys.kSwitchSuccessBidingNotification);
    // Success passes the status alone. Status 0 adds the target for another try, and status 3 also
    // adds the text of the question and the serial.
    replace('SwitchBindingResult', {
      statusCode,
      ...(statusCode !== 1 && target),
      ...(statusCode === 3 && { suspendingText: info, bindSeriaNO }),
    });
  };
  return (
    <Page title="开关绑定" scroll>
      <View style={styles.content}>
        <SwitchPicture size={airy(120)} isPressed />
        <Text role="heading" kind="title" bold center style={styles.title}>
          请执行需要绑定的开关
        </Text>
        <Text center color={tones.second} style={styles.words}>
          点击下方开始按钮后，在倒计时内单击需绑定的面板开关。
        </Text>
        <Text kind="extra" center color={tones.alarm} style={styles.words}>
          注：无源无线开关与主机距离不可过远，否则会绑定失败！
        </Text>
      </View>
      <CountdownButton
        left={left}
        onStart={() => void start()}
        rippleColor={Colors.switchBindBg}
        style={styles.ripple}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: airy(64), paddingHorizontal: 40 },
  title: { marginTop: airy(40), marginBottom: 4 },
  words: { marginTop: 8, lineHeight: 24 },
  ripple: { height: airy(200), marginTop: airy(48) },
});
