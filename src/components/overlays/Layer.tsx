import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, type View, type ViewStyle } from 'react-native';
import { motion } from '../../config/look';
import { focusOn } from '../../native/touch/focusOn';
import { Animated, cubicBezier, useReducedMotion } from '../../native/screen/motion';
import { deviceHeight, deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { useArrival } from './useArrival';

interface Props {
  open: boolean;
  /** The side from which the content slides in. */
  from: 'bottom' | 'center' | 'right';
  /** False for menus, which don't darken the page. */
  dim?: boolean;
  onBackdrop?: () => void;
  children: ReactNode;
}

export const arriving = cubicBezier(0.2, 0, 0, 1);
export const leaving = cubicBezier(0.4, 0, 1, 1);

const away: Record<Props['from'], ViewStyle['transform']> = {
  bottom: [{ translateY: deviceHeight / 2 }],
  center: [{ scale: 0.94 }],
  right: [{ translateX: deviceWidth }],
};
const home: typeof away = {
  bottom: [{ translateY: 0 }],
  center: [{ scale: 1 }],
  right: [{ translateX: 0 }],
};

/** One overlay above the screens: a dark backdrop, and content that slides or fades in and out. */
export function Layer({ open, from, dim = true, onBackdrop, children }: Props) {
  const { colors } = useTheme();
  const reduced = useReducedMotion();
  const arrived = useArrival();
  const [settled, setSettled] = useState(false);
  const content = useRef<View>(null);
  useEffect(() => {
    // Ignores touches at first, since the second half of a double tap must not press anything in a new overlay.
    const timer = setTimeout(() => setSettled(true), motion.enter);
    focusOn(content.current);
    return () => clearTimeout(timer);
  }, []);

  const shown = open && arrived;
  /** While the overlay closes, it still catches touches, so that a double tap doesn't reach the page below. */
  const isUsable = open && settled;
  // Drops the event, which would count as an answer.
  const leave = onBackdrop && (() => onBackdrop());
  const pace = {
    transitionDuration: open ? motion.enter : motion.leave,
    transitionTimingFunction: open ? arriving : leaving,
  };
  return (
    <Animated.View
      aria-hidden={!open}
      style={[
        StyleSheet.absoluteFill,
        { opacity: shown ? 1 : 0, transitionProperty: 'opacity', ...pace, transitionDuration: motion.fade },
      ]}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={isUsable ? leave : undefined}
        style={[StyleSheet.absoluteFill, dim && { backgroundColor: colors.translucent }]}
      />
      <Animated.View
        ref={content}
        pointerEvents={isUsable ? 'box-none' : 'none'}
        accessibilityViewIsModal
        onAccessibilityEscape={leave}
        style={[
          StyleSheet.absoluteFill,
          from === 'bottom' && styles.bottom,
          from === 'center' && styles.center,
          { transform: (shown || reduced ? home : away)[from], transitionProperty: 'transform', ...pace },
        ]}
      >
        {children}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  center: { alignItems: 'center', justifyContent: 'center' },
});
