/*
 * Provides the bottom area of a page and the secondary buttons in it. The caller decides what runs
 * and passes it down as flags; nothing here keeps state.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

/** Holds the buttons that act on everything above them. */
export const Foot = ({ children }: { children: ReactNode }) => <View style={styles.foot}>{children}</View>;

interface PillProps {
  text: string;
  /**
   * Colours the text only; the background stays that of the other pills.
   */
  danger?: boolean;
  /** While another operation runs. */
  disabled?: boolean;
  /** While its own operation runs. */
  isRunning?: boolean;
  onPress: () => void;
}

/** A secondary button above the main one of the page. */
export function Pill({ text, danger, disabled, isRunning, onPress }: PillProps) {
  // Both flags block presses, but look different: a pill that waits for another operation fades to
  // 0.4, while the running one stays opaque and shows a spinner. With both set, running wins.
  const { colors, tones } = useTheme();
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled || isRunning}
      accessibilityState={{ disabled: disabled || isRunning, busy: isRunning }}
      style={[styles.pill, { backgroundColor: colors.themeBg }, disabled && !isRunning && styles.waiting]}
    >
      {isRunning && <ActivityIndicator size="small" color={tones.second} />}
      <Text kind="row" bold color={danger ? tones.alarm : undefined}>
        {text}
      </Text>
    </Touchable>
  );
}

/**
 * The safe margin is added to the usual 12, so a margin of 34 gives 46 below the buttons.
 */
const styles = StyleSheet.create({
  foot: { gap: 12, paddingTop: 12, paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
  pill: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 22,
  },
  waiting: { opacity: 0.4 },
});
