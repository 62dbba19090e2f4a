/*
 * Opens a bottom sheet that runs one learning request at a time and shows its progress. Starting
 * creates an AbortController, whose signal goes to the caller's learn function, and tells the
 * opener to redraw the sheet so that it can't be dismissed meanwhile. Success closes the sheet,
 * while failure leaves it open for another try. Cancelling or unmounting aborts the request, and
 * its late answer is then ignored. KeyNameRow is a separate input row that shares only the styles.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { airy, BottomSafeMargin, deviceHeight, deviceWidth, isLow } from '../../native/screen/screen';
import type { CallOptions, CloudAnswer } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { Alert, Toast, type ViewOptions } from '../../utils/overlays';
import { Button } from '../Button';
import { useOwnView } from '../overlays/useView';
import { RippleButton, type RippleHandle } from '../RippleButton';
import { SheetFrame } from '../SheetFrame';
import { Text, TextInput } from '../Text';

type LearnState = 'idle' | 'learning' | 'learned' | 'failed';

interface Learning {
  /** The key has a code already. */
  isLearned: boolean;
  /** Makes the gateway listen until somebody presses the real remote's key. The signal aborts the request. */
  learn: (options: CallOptions) => Promise<CloudAnswer<unknown>>;
  /** Seconds that `learn` may take. 15 by default. */
  timeout?: number;
  /** Deletes the key's code and returns whether that worked. Without it, a code can only be replaced. */
  forget?: () => Promise<boolean>;
  /** Further settings of the key. */
  children?: ReactNode;
}

interface Props extends Learning {
  /**
   * Lets the opener, which owns the sheet's options, lock the sheet during a request and unlock it
   * afterwards.
   */
  onLearning: (isLearning: boolean) => void;
  onClose: () => void;
}

/**
 * The idle line appears only for a key without a code. A key that has one shows "点击进行重新绑定"
 * instead.
 */
const lines: Record<LearnState, string> = {
  idle: '点击开始绑定',
  learning: '正在绑定...',
  learned: '绑定成功!点击可重新绑定',
  failed: '绑定失败!点击可重新绑定',
};

function LearnSheet({ learn, timeout, forget, children, onLearning, onClose, ...key }: Props) {
  const { tones } = useTheme();
  // Takes the prop only as its first value. Afterwards clear() changes it; a successful start()
  // needn't, since it closes the sheet.
  const [isLearned, setLearned] = useState(key.isLearned);
  const [state, setState] = useState<LearnState>('idle');
  const ripple = useRef<RippleHandle>(null);
  // The controller of the running request, and also the lock against a second one: undefined means
  // that start() may run.
  const question = useRef<AbortController>(undefined);
  useEffect(() => () => question.current?.abort(), []);
  const isLearning = state === 'learning';

  const start = async () => {
    // Checks the ref and not the state, because a second tap can come before the redraw that shows
    // "learning".
    if (question.current) return;
    const { signal } = (question.current = new AbortController());
    setState('learning');
    onLearning(true);
    ripple.current?.startAnimation();
    const { ok } = await learn({ signal, timeout });
    // cancel() or the unmount has ended this request, so there must be no toast, state change or
    // second onClose for it.
    if (signal.aborted) return;
    // After a timeout the request would otherwise stay open.
    question.current.abort();
    // Without this, the check at the top of start() would block the next try after a failure.
    question.current = undefined;
    ripple.current?.stopAnimation();
    onLearning(false);
    setState(ok ? 'learned' : 'failed');
    // The sheet stays open with the failure line, and a tap on the ripple button starts again.
    if (!ok) return;
    Toast.show('配置成功。');
    onClose();
  };
  // Works in every state. When nothing is being learned, the ref is empty, so the sheet just
  // closes without a toast.
  const cancel = () => {
    if (isLearning) Toast.show('取消绑定');
    question.current?.abort();
    onClose();
  };
  const clear = async () => {
    // Stops if the person declines, if there is no forget function, or if it returns false. The
    // key then still counts as learned.
    if (!(await Alert.confirm('确定解绑该按钮?', '解绑')) || !(await forget?.())) return;
    // Removes the line of an earlier failed try, so that the text invites a first binding again.
    setState('idle');
    setLearned(false);
    Toast.show('按钮解绑成功');
  };

  return (
    <SheetFrame style={styles.sheet}>
      <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={styles.content}>
        {children}
        <RippleButton
          ref={ripple}
          rippleColor="#008CFF"
          centerLabel={isLearning ? '正在绑定...' : '开始绑定'}
          onClick={() => void start()}
          initialPosition={{ top: airy(112), left: deviceWidth / 2 - edge }}
          style={styles.ripple}
        />
        <Text kind="dialog" bold center>
          {isLearned ? '该按键已绑定' : '该按键未绑定'}
        </Text>
        <Text kind="extra" center color={tones.second}>
          {state === 'idle' && isLearned ? '点击进行重新绑定' : lines[state]}
        </Text>
      </ScrollView>
      {forget && isLearned && !isLearning && (
        <Text kind="row" bold center color={tones.alarm} onPress={() => void clear()} style={styles.forget}>
          解绑
        </Text>
      )}
      <Button text="取消" quiet large onPress={cancel} />
    </SheetFrame>
  );
}

/** Opens a sheet in which a key learns its code. Leaving the screen ends the learning. */
export function useLearnSheet(): (learning: Learning) => void {
  const open = useOwnView();
  return (learning) => {
    // While the gateway listens, only "取消" closes the sheet.
    const options = (mustAnswer: boolean): ViewOptions => ({
      from: 'bottom',
      mustAnswer,
      // `sheet` is assigned only below, but onLearning first runs after a tap, when open() has
      // returned. Learning redraws with mustAnswer true, and the end of it with false.
      render: (close) => (
        <LearnSheet {...learning} onLearning={(isOn) => sheet.redraw(options(isOn))} onClose={close} />
      ),
    });
    const sheet = open(options(false));
  };
}

interface NameProps {
  name?: string;
  maxLength?: number;
  onSave: (name: string) => void;
}

/** The row of the sheet in which people name their key. */
export function KeyNameRow({ name = '', maxLength, onSave }: NameProps) {
  const { colors, tones, isDark } = useTheme();
  // Starts from the saved name and then belongs to the input. A later change of the name prop
  // doesn't replace what was typed.
  const [text, setText] = useState(name);
  // Closes the keyboard in both cases, then passes the text on or, if it is empty, shows a toast
  // and leaves the saved name alone.
  const save = () => {
    Keyboard.dismiss();
    if (text) onSave(text);
    else Toast.show('名称不能为空');
  };
  return (
    <View style={[styles.name, { backgroundColor: tones.well }]}>
      <TextInput
        value={text}
        onChangeText={setText}
        maxLength={maxLength}
        placeholder="修改名称"
        returnKeyType="done"
        style={styles.field}
      />
      <Button
        text="保存"
        quiet
        onPress={save}
        style={[styles.save, { backgroundColor: isDark ? '#3A3A3A' : colors.white }]}
      />
    </View>
  );
}

/**
 * The sheet's side padding. The ripple's left position counts from inside it, so the screen's
 * middle must be reduced by it: at a width of 390, 195 - 16 = 179.
 */
const edge = 16;

/**
 * The sheet's height is a share of the screen, larger on low ones: a height of 800 gives 640, or
 * 688 if isLow is true.
 */
const styles = StyleSheet.create({
  sheet: {
    height: deviceHeight * (isLow ? 0.86 : 0.8),
    // With the keyboard open there may be less room.
    flexShrink: 1,
    paddingHorizontal: edge,
    paddingBottom: BottomSafeMargin + 16,
  },
  content: { flexGrow: 1, paddingTop: 20, paddingBottom: 16, gap: 4 },
  ripple: { height: airy(232) },
  forget: { paddingVertical: 12 },
  name: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.card,
    paddingRight: 6,
  },
  field: { flex: 1, height: '100%', minWidth: 0, paddingHorizontal: 16 },
  save: { height: 40 },
});
