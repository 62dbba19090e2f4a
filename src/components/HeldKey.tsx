import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { AppState, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { Touchable } from './Touchable';

interface Props {
  label: string;
  onPress: () => void;
  /**
   * For keys that work for as long as a finger holds them. Follows each `onPress` exactly once, also when the finger
   * slides off, or the screen or the app is left.
   */
  onRelease?: () => void;
  /** Tells whether a finger is on the key, to change its look. */
  onHeld: (isHeld: boolean) => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A key that shows when it is pressed. With `onRelease`, it works while it is held. */
export function HeldKey({ onPress, onRelease, onHeld, ...key }: Props) {
  if (!onRelease)
    return (
      <Touchable {...key} onPress={onPress} onPressIn={() => onHeld(true)} onPressOut={() => onHeld(false)} />
    );
  return (
    <LastingKey
      {...key}
      onHold={() => {
        onHeld(true);
        onPress();
      }}
      onRelease={() => {
        onHeld(false);
        onRelease();
      }}
    />
  );
}

/** Milliseconds for which a tap by a screen reader, which can't hold a key, presses it. */
const TAP = 400;

interface LastingProps extends Pick<Props, 'label' | 'style' | 'children'> {
  onHold: () => void;
  onRelease: () => void;
}

/** Several events can report the same press, so this starts and ends it only once. */
class Grip {
  private isHeld = false;

  begin(run: () => void) {
    if (this.isHeld) return;
    this.isHeld = true;
    run();
  }

  end(run: () => void) {
    if (!this.isHeld) return;
    this.isHeld = false;
    run();
  }
}

function LastingKey({ label, onHold, onRelease, style, children }: LastingProps) {
  const [grip] = useState(() => new Grip());
  const hold = () => grip.begin(onHold);
  const release = () => grip.end(onRelease);

  const leave = useEffectEvent(release);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => state !== 'active' && leave());
    return () => {
      subscription.remove();
      leave();
    };
  }, []);

  const gesture = Gesture.LongPress()
    .runOnJS(true)
    .minDuration(0)
    .maxDistance(1000)
    .shouldCancelWhenOutside(true)
    .onStart(hold)
    .onFinalize(release);
  const onKey =
    (run: () => void) =>
    ({ key }: { key: string }) =>
      void ((key === 'Enter' || key === ' ') && run());
  return (
    <GestureDetector gesture={gesture} touchAction="none">
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={() => {
          hold();
          setTimeout(release, TAP);
        }}
        tabIndex={0}
        {...{ onKeyDown: onKey(hold), onKeyUp: onKey(release), onBlur: release }}
        style={style}
      >
        {children}
      </View>
    </GestureDetector>
  );
}
