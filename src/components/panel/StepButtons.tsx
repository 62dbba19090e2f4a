import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { Icon, type IconName } from '../art/Icon';
import { Touchable } from '../Touchable';

const signs = ['remove', 'add'] as const;

interface Props {
  /** What they change. */
  label: string;
  value: number;
  range: readonly [min: number, max: number];
  step?: number;
  /** What is said at either end. Without it the end is asked for once more: the device may not be there. */
  ends?: readonly [lowest: string, highest: string];
  onChange: (value: number) => void;
  /** Diameter. */
  size: number;
  /** In place of − and +, on a coloured page. */
  icons?: readonly [IconName, IconName];
  style: StyleProp<ViewStyle>;
  /** Stands between them. */
  children?: ReactNode;
}

/** − and +. From outside the range the step towards it leads to its end. */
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
