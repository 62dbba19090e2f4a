import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { Icon, type IconName } from '../art/Icon';
import { Touchable } from '../Touchable';

const signs = ['remove', 'add'] as const;

interface Props {
  /** What the buttons change. */
  label: string;
  value: number;
  range: readonly [min: number, max: number];
  step?: number;
  /** Toasts for the ends of the range. Without them, a tap at an end sends it again, as the device may differ. */
  ends?: readonly [lowest: string, highest: string];
  onChange: (value: number) => void;
  /** The buttons' diameter. */
  size: number;
  /** Icons in place of − and +, for a colored page. */
  icons?: readonly [IconName, IconName];
  style: StyleProp<ViewStyle>;
  /** Shown between the buttons. */
  children?: ReactNode;
}

/** The buttons − and +. A value outside the range first moves to the range's nearer end. */
export function StepButtons({
  label,
  value,
  range: [min, max],
  step = 1,
  ends,
  onChange,
  size,
  icons,
  style,
  children,
}: Props) {
  const { colors, tones } = useTheme();
  const button = (by: -1 | 1) => (
    <Touchable
      label={(by < 0 ? '降低' : '升高') + label}
      onPress={() => {
        const next = Math.min(Math.max(value + by * step, min), max);
        if (!ends || (next - value) * by > 0) onChange(next);
        else Toast.show(ends[by < 0 ? 0 : 1]);
      }}
      style={[
        styles.button,
        { width: size, height: size, borderRadius: size / 2 },
        icons ? styles.glass : [{ backgroundColor: colors.themeBg }, tones.card],
      ]}
    >
      <Icon
        name={(icons ?? signs)[by < 0 ? 0 : 1]}
        size={size / 2}
        color={icons ? colors.white : colors.themeText}
      />
    </Touchable>
  );
  return (
    <View style={style}>
      {button(-1)}
      {children}
      {button(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  glass: { backgroundColor: 'rgba(255,255,255,0.16)' },
});
