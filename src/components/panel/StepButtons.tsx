import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { Touchable } from '../Touchable';

interface Props {
  /** What they change. */
  label: string;
  value: number;
  range: readonly [min: number, max: number];
  /** What is said at either end. */
  ends: readonly [lowest: string, highest: string];
  onChange: (value: number) => void;
  /** Diameter. */
  size: number;
  style: StyleProp<ViewStyle>;
  /** Stands between them. */
  children?: ReactNode;
}

/** − and +. From outside the range the step towards it leads to its end. */
export function StepButtons({
  label,
  value,
  range: [min, max],
  ends,
  onChange,
  size,
  style,
  children,
}: Props) {
  const { colors, tones } = useTheme();
  const button = (by: -1 | 1) => (
    <Touchable
      label={(by < 0 ? '降低' : '升高') + label}
      onPress={() => {
        const next = Math.min(Math.max(value + by, min), max);
        if ((next - value) * by > 0) onChange(next);
        else Toast.show(ends[by < 0 ? 0 : 1]);
      }}
      style={[
        styles.button,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.themeBg },
        tones.card,
      ]}
    >
      <Icon name={by < 0 ? 'remove' : 'add'} size={size / 2} color={colors.themeText} />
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

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
