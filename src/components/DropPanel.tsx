import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { motion } from '../config/look';
import { Animated, useReducedMotion, type MovingStyle } from '../native/screen/motion';
import { useBackButton } from '../navigation/useBackButton';
import { useTheme } from '../store/hooks';
import { arriving, leaving } from './overlays/Layer';
import { useArrival } from './overlays/useArrival';
import { Touchable } from './Touchable';

/** What a panel shows: the last value stays until the panel has folded up. */
export function useFolding<Value>(open: Value | undefined): Value | undefined {
  const [last, setLast] = useState(open);
  if (open !== undefined && open !== last) setLast(open);
  const isOpen = open !== undefined;
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => setLast(undefined), motion.leave);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return open ?? last;
}

interface Props {
  label: string;
  /** False while it folds up. */
  isOpen: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Choices that unfold over a list. They cover only the list, so the bars above it stay usable. */
export function DropPanel({ label, isOpen, onClose, children }: Props) {
  const { colors } = useTheme();
  const reduced = useReducedMotion();
  const shown = useArrival() && isOpen;
  const fading: MovingStyle = {
    opacity: shown ? 1 : 0,
    transitionProperty: 'opacity',
    transitionDuration: motion.fade,
  };
  useBackButton(isOpen ? onClose : undefined);
  return (
    <View
      role="dialog"
      aria-label={label}
      aria-modal
      aria-hidden={!isOpen}
      // While it closes, it still catches touches, so that a double tap doesn't reach the list below.
      pointerEvents={isOpen ? 'auto' : 'box-only'}
      style={styles.area}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: colors.lightTransparent }, fading]}
      />
      <Animated.View
        style={[
          styles.panel,
          { backgroundColor: colors.themeBg },
          reduced
            ? fading
            : {
                transform: [{ translateY: shown ? '0%' : '-100%' }],
                transitionProperty: 'transform',
                transitionDuration: isOpen ? motion.enter : motion.leave,
                transitionTimingFunction: isOpen ? arriving : leaving,
              },
        ]}
      >
        {children}
      </Animated.View>
      <Touchable label={`关闭${label}`} activeOpacity={1} onPress={onClose} style={styles.rest} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  panel: { flexShrink: 1, borderBottomLeftRadius: 16, borderBottomRightRadius: 16, paddingTop: 12 },
  rest: { flex: 1, minHeight: 44 },
});
