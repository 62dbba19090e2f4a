/*
 * Draws one row with a cross on the left, the notice's text beside it and optional buttons on the
 * right. It keeps no state: tapping the cross only calls `onClose`, and the parent must then stop
 * rendering the bar.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  onClose: () => void;
  /** Buttons for what can be done about the notice. */
  children?: ReactNode;
}

/** A notice above a list, shown until the person closes it. */
export function NoticeBar({ text, onClose, children }: Props) {
  const { tones } = useTheme();
  return (
    <View style={[styles.bar, { backgroundColor: tones.notice }]}>
      <Touchable label="关闭提示" onPress={onClose} style={styles.close}>
        <Icon name="close" size={18} color={tones.second} />
      </Touchable>
      <Text kind="extra" style={styles.text}>
        {text}
      </Text>
      {children}
    </View>
  );
}

/**
 * The bar has a minimum height, not a fixed one. The text takes the width that the cross and the
 * buttons leave, so a long notice wraps and the bar grows with it.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  close: { width: 42, height: 44, alignItems: 'flex-end', justifyContent: 'center', paddingRight: 8 },
  text: { flex: 1, marginVertical: 12 },
});
