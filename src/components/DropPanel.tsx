import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { backButton } from '../native/touch/backButton';
import { useTheme } from '../store/hooks';
import { Touchable } from './Touchable';

interface Props {
  label: string;
  onClose: () => void;
  children: ReactNode;
}

/** Choices that unfold over a list. They cover only the list, so the bars above it stay usable. */
export function DropPanel({ label, onClose, children }: Props) {
  const { colors } = useTheme();
  const leave = useEffectEvent(onClose);
  useEffect(
    () =>
      backButton.on(() => {
        leave();
        return true;
      }),
    [],
  );
  return (
    <View
      role="dialog"
      aria-label={label}
      aria-modal
      style={[StyleSheet.absoluteFill, { backgroundColor: colors.lightTransparent }]}
    >
      <View style={[styles.panel, { backgroundColor: colors.themeBg }]}>{children}</View>
      <Touchable label={`关闭${label}`} activeOpacity={1} onPress={onClose} style={styles.rest} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, borderBottomLeftRadius: 16, borderBottomRightRadius: 16, paddingTop: 12 },
  rest: { flex: 1, minHeight: 44 },
});
