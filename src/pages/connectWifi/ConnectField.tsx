/*
 * Draws a caption over a Field and hands the caller's props on to it. The typing defaults come
 * before the spread, so a caller can override them, while the style comes after it and is fixed.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Field } from '../../components/form/Field';
import { Text } from '../../components/Text';

/**
 * A `style` from a caller would be overwritten by the one set after the spread, so the type
 * refuses it.
 */
interface Props extends Omit<ComponentProps<typeof Field>, 'style'> {
  /** Stands above the field. */
  label: string;
}

/** The labeled text field of the steps that add a device. */
export function ConnectField({ label, ...field }: Props) {
  const { colors, tones } = useTheme();
  return (
    <>
      <Text kind="extra" color={tones.second} style={styles.label}>
        {label}
      </Text>
      <Field
        accessibilityLabel={label}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        {...field}
        style={[styles.field, { backgroundColor: colors.themeBg, borderColor: colors.borderLight }]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: 24 },
  field: { paddingHorizontal: 0, borderRadius: 0, borderBottomWidth: 1 },
});
