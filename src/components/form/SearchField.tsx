/*
 * Wraps `Field` in a lower, rounded look with a search icon and a limit of 16 characters.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Field } from './Field';

/** The field for searching by name. */
export function SearchField({ style, ...field }: ComponentProps<typeof Field>) {
  const { colors, tones, isDark } = useTheme();
  // The caller's props come after the defaults and so can replace them, while `style` is merged
  // last to keep the rounded shape unless the caller overrides it.
  return (
    <Field
      icon="search"
      placeholder="请输入关键字"
      placeholderTextColor={tones.second}
      returnKeyType="search"
      maxLength={16}
      {...field}
      style={[styles.field, { backgroundColor: isDark ? tones.well : colors.searchBg }, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: { height: 40, borderRadius: 20, gap: 8, paddingHorizontal: 14 },
});
