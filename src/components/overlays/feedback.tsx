/*
 * Draws two overlays in the middle of the screen: a short text that lets touches through, and a
 * spinner that holds them back. Both fade with `useFade`, which joins `open` with a timer of its
 * own. The spinner takes touches as soon as it is mounted, though it becomes visible only after
 * `PATIENCE`, so a second tap can't reach the page in between.
 */
import { useEffect, useState } from 'react';
import { AccessibilityInfo, ActivityIndicator, StyleSheet, View } from 'react-native';
import { motion } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { isBrowser, isIOS } from '../../native/platform';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { backButton } from '../../native/touch/backButton';
import { useTheme } from '../../store/hooks';
import type { Overlay } from '../../utils/overlays';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/** Milliseconds before the spinner appears, since short waits don't need one. */
const PATIENCE = 250;

/**
 * The first render is transparent even with a delay of 0, so that the transition has a start to
 * come from. For a wait of 100 ms with a delay of 250, `open` turns false before the timer fires
 * and the opacity never leaves 0. After a longer wait, closing fades out at once, because
 * `arrived` stays true.
 */
function useFade(open: boolean, delay = 0) {
  const [arrived, setArrived] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setArrived(true), delay);
    // Without this, the timer could still fire after the overlay has been removed.
    return () => clearTimeout(timer);
  }, [delay]);
  return {
    opacity: open && arrived ? 1 : 0,
    transitionProperty: 'opacity',
    transitionDuration: motion.fade,
  } as const;
}

export function ToastView({ open, options }: Overlay<'toast'>) {
  const { tones } = useTheme();
  useEffect(() => {
    // iPhones don't read out live regions.
    if (isIOS && !isBrowser) AccessibilityInfo.announceForAccessibility(options.text);
  }, [options.text]);
  return (
    <Animated.View pointerEvents="none" style={[styles.center, useFade(open)]}>
      <View
        accessibilityLiveRegion="polite"
        style={[styles.toast, { backgroundColor: tones.toast }, tones.floating, tones.hairline]}
      >
        <Text center color="#FFFFFF">
          {options.text}
        </Text>
      </View>
    </Animated.View>
  );
}

export function SpinnerView({ open, options }: Pick<Overlay<'spinner'>, 'open' | 'options'>) {
  const { tones } = useTheme();
  // `onLeave` only decides here whether the arrow exists; its press goes to `backButton`, not
  // straight to the callback.
  return (
    <Animated.View pointerEvents={open ? 'auto' : 'none'} style={[styles.center, useFade(open, PATIENCE)]}>
      <View
        accessibilityLabel={options.text ?? '请稍候'}
        style={[styles.spinner, { backgroundColor: tones.toast }, tones.hairline]}
      >
        <ActivityIndicator color="#FFFFFF" />
        {options.text ? (
          <Text kind="extra" center color="#FFFFFF">
            {options.text}
          </Text>
        ) : null}
      </View>
      {open && options.onLeave && <Touchable label="返回" onPress={backButton.press} style={styles.arrow} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  center: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  toast: { maxWidth: 300, borderRadius: 22, paddingHorizontal: 20, paddingVertical: 12 },
  /** Lies over the back arrow of the screen. */
  arrow: { position: 'absolute', top: StatusBarHeight, left: 0, width: 56, height: NavigationBarHeight },
  spinner: {
    minWidth: 80,
    minHeight: 80,
    borderRadius: 16,
    padding: 16,
    gap: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
