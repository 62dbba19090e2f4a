/*
 * Sends setup commands to a curtain's motor and, for pairing, waits for the motor's answer.
 * `commands` builds the rows of buttons for the curtain type, and `send` passes the pressed type
 * to the cloud. An accepted pairing command opens `Pairing` with the prefix from the answer; that
 * view polls until there is a result, then closes through `onEnd`, and `send` shows the outcome.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CountdownButton } from '../../../components/CountdownButton';
import { Page } from '../../../components/page/Page';
import { MotionButtons, type MotionSymbol } from '../../../components/panel/MotionButtons';
import { motions } from '../../../components/panel/motions';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { Colors } from '../../../config/palettes';
import { deviceHeight, deviceWidth } from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';
import type { Id } from '../../../contract/call';
import { useTheme } from '../../../store/hooks';
import { numberOf } from '../../../utils/json';
import { openView, Toast } from '../../../utils/overlays';
import { waitFor } from '../../../utils/waitFor';

const PAIR = 2;
/** Seconds that a motor has to answer. */
const PAIRING_TIME = 15;

type Command = [type: number, text: string, icon: MotionSymbol];

/**
 * Type 1 gets the roller's words, icons and end points. An unknown type still gets the first and
 * last rows, but no buttons to move the curtain.
 */
function commands(curtainType?: number): Command[][] {
  const isRoller = curtainType === 1;
  // The icons are taken by place, so `motions` must list open, pause and close in this order.
  const [open, pause, close] = motions[isRoller ? 1 : 2].map(({ icon }) => icon);
  const moves: Record<string, Command[]> = {
    1: [
      [4, '上升', open],
      [5, '暂停', pause],
      [6, '下降', close],
    ],
    2: [
      [4, '打开', open],
      [5, '暂停', pause],
      [6, '关闭', close],
    ],
  };
  // Returns a list so that it can be spread into a row: one button for a roller, none for other
  // types.
  const point = (text: string, icon: MotionSymbol): Command[] => (isRoller ? [[10, text, icon]] : []);
  return [
    [[PAIR, '对码', 'link'], ...point('设为最高点', 'vertical_align_top'), [11, '重设行程', 'restart_alt']],
    moves[String(curtainType)] ?? [],
    [
      [8, '电机反向', 'rotate_left'],
      ...point('设为最低点', 'vertical_align_bottom'),
      [7, '电机正向', 'rotate_right'],
    ],
  ];
}

/** Sets up a curtain's motor: its remote, its direction and its end positions. */
export default function ScrollCurtainsDebug() {
  const { deviceId = '', curtainType } = useParams<'ScrollCurtainsDebug'>();
  const { isOpen } = useNavigation();
  const { colors } = useTheme();

  const send = async (type: number) => {
    const options = { spinner: true, whenLeft: 'goOn' } as const;
    const answer = await callCloud('shutterAddress', { deviceId, type }, options);
    if (!answer.ok) return;
    if (type !== PAIR) return Toast.show('发送成功');
    // The call goes on after the page is left, so the page is checked again before a view is
    // opened over the screen.
    if (!isOpen()) return;
    const isPaired = await openView<boolean>({
      mustAnswer: true,
      render: (close) => <Pairing deviceId={deviceId} prefix={answer.result ?? ''} onEnd={close} />,
    });
    // False means that pairing failed and shows so; undefined means that no answer came back, and
    // nothing is shown.
    if (isPaired !== undefined) Toast.show(isPaired ? '成功!' : '失败');
  };

  return (
    <Page backTitle="设置行程" hiddenBorder>
      <View style={styles.rows}>
        {commands(curtainType).map((row, index) => (
          <MotionButtons
            key={index}
            disc={colors.themeBg}
            buttons={row.map(([type, text, icon]) => ({ text, icon, onPress: () => void send(type) }))}
          />
        ))}
      </View>
    </Page>
  );
}

interface PairingProps {
  deviceId: Id;
  /** Tells this pairing from others in the cloud. */
  prefix: string;
  onEnd: (isPaired: boolean) => void;
}

/** Asks every other second whether the motor has answered. */
function Pairing({ deviceId, prefix, onEnd }: PairingProps) {
  // Starts from the same constant that limits the wait, so the countdown and the polling cover the
  // same time.
  const [seconds, setSeconds] = useState(PAIRING_TIME);

  const ask = useEffectEvent(async (signal: AbortSignal) => {
    const answer = await callCloud('bindingRIStudyResult', { prefix, deviceId }, { signal, quiet: true });
    const status = numberOf(answer.ok ? answer.result?.status : undefined);
    // Both 0 and 1 are final answers, 1 being success. A failed call or another status gives
    // undefined, so a 0 must not be mistaken for a missing answer.
    return status === 0 || status === 1 ? status : undefined;
  });
  // An effect event calls the latest `onEnd` without making it a dependency, which would restart
  // the polling on a new callback.
  const end = useEffectEvent(onEnd);
  // Runs once per mount. A result other than 1 ends the pairing as failed, and after an abort
  // `end` is not called, since the view is gone by then.
  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    void waitFor((question) => ask(question), {
      every: 2,
      timeout: 1.8,
      seconds: PAIRING_TIME,
      signal,
      onTick: setSeconds,
    }).then((status) => !signal.aborted && end(status === 1));
    return () => controller.abort();
  }, []);

  return (
    <View style={styles.pairing}>
      <Text kind="title" center color="#FFFFFF">
        对码中...
      </Text>
      <CountdownButton left={seconds} style={styles.ripple} />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { paddingTop: 32, gap: 32 },
  pairing: {
    width: deviceWidth,
    height: deviceHeight,
    paddingTop: deviceHeight * 0.3,
    backgroundColor: Colors.translucent2,
  },
  ripple: { marginTop: 40 },
});
