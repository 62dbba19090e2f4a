/*
 * Teaches one key what a real remote sends, and shows the countdown, the failure or the way out.
 * The normal way starts a listening period and asks for its result until there is a verdict; the
 * quick way closes the window and makes a single request. Success on either way ends in
 * `onLearned`, after `onClose`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { SymbolDisc } from '../../../components/art/SymbolDisc';
import { Button } from '../../../components/Button';
import { CountdownButton } from '../../../components/CountdownButton';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { usePollWindow } from '../../../components/usePollWindow';
import { space } from '../../../config/look';
import type { BodyOf } from '../../../contract';
import {
  airy,
  BottomSafeMargin,
  deviceHeight,
  deviceWidth,
  StatusBarHeight,
} from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';
import { numberOf } from '../../../utils/json';

interface Props {
  /** The name of the key that learns. */
  name: string;
  /**
   * Names the device and the key. Both ways of learning send it whole, and asking for the result
   * takes only its `deviceId`.
   */
  question: BodyOf<'bindingRIStudy'>;
  /**
   * Called only after success, with the words to show.
   */
  onLearned: (words: string) => void;
  onClose: () => void;
}

/**
 * Fixed instead of themed, because the backdrop is dark in both themes.
 */
const white = '#FFFFFF';

/** The remote listens for fifteen seconds until somebody presses the key of a real one. */
export function LearningWindow({ name, question, onLearned, onClose }: Props) {
  // `left` is undefined while no listening period runs. The close button and the quick way are
  // offered only then.
  const { left, open } = usePollWindow(15);
  const [hasFailed, setFailed] = useState(false);
  const isStarted = left !== undefined;

  const start = async () => {
    // The first function starts the listening, the second asks how it went.
    const outcome = await open(
      async (signal) => {
        const answer = await callCloud('bindingRIStudy', question, {
          spinner: true,
          whenLeft: 'end',
          signal,
        });
        // The failure view gives way to the countdown only once the cloud has agreed to listen
        // again; a refused retry leaves it standing.
        if (answer.ok) setFailed(false);
        return answer;
      },
      async (prefix = '', signal) => {
        const { deviceId } = question;
        const answer = await callCloud('bindingRIStudyResult', { prefix, deviceId }, { signal, quiet: true });
        // Only 0 and 1 are verdicts. Any other status, and a question that failed, gives
        // undefined, so one lost answer is not taken for a failed binding.
        const status = answer.ok ? numberOf(answer.result?.status) : undefined;
        return status === 0 || status === 1 ? status : undefined;
      },
    );
    // Without an outcome there is neither a success nor a failure to show, so the view stays as it
    // is.
    if (outcome === undefined) return;
    // Only 1 is success; a 0 leads to the failure view with its retry.
    if (outcome !== 1) return setFailed(true);
    onClose();
    onLearned(`${name}绑定成功`);
  };
  const learnQuickly = async () => {
    // Closes before asking, so the window is already gone when a refusal comes, and `onLearned` is
    // then not called.
    onClose();
    const { ok } = await callCloud('checkmark', question, { spinner: true });
    if (ok) onLearned('绑定成功');
  };

  return (
    <View role="dialog" aria-label={`绑定按钮${name}`} style={styles.window}>
      <Text role="heading" kind="title" bold center color={white}>
        {`绑定按钮:   ${name}`}
      </Text>
      {!isStarted && (
        <Touchable label="关闭" onPress={onClose} hitSlop={12} style={styles.close}>
          <Icon name="close" size={26} color={white} />
        </Touchable>
      )}
      <View style={styles.middle}>
        {hasFailed ? (
          <>
            <SymbolDisc icon="close" size={120} color="#FF6B7A" />
            <Text kind="title" bold color={white} style={styles.failed}>
              绑定失败!
            </Text>
            <View style={styles.buttons}>
              <Button quiet text="取消" onPress={onClose} style={styles.button} />
              <Button text="再试一次" onPress={() => void start()} style={styles.button} />
            </View>
          </>
        ) : (
          <CountdownButton left={left} onStart={() => void start()} style={styles.ripple} />
        )}
      </View>
      <View style={styles.foot}>
        {!isStarted && <Button quiet large text="快速学习" onPress={() => void learnQuickly()} />}
      </View>
    </View>
  );
}

/**
 * `foot` has a fixed height, so the middle does not jump when the quick button disappears during
 * the countdown.
 */
const styles = StyleSheet.create({
  window: {
    width: deviceWidth,
    height: deviceHeight,
    paddingTop: StatusBarHeight + 64,
    paddingHorizontal: space.page,
    paddingBottom: BottomSafeMargin + 24,
    backgroundColor: 'rgba(12,16,28,0.94)',
  },
  close: { position: 'absolute', top: StatusBarHeight + 12, right: space.page },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ripple: { width: deviceWidth, height: airy(200) },
  failed: { marginTop: 32 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 12, marginTop: 40 },
  button: { flex: 1 },
  foot: { height: 52 },
});
