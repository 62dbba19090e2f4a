import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { ignoreRelease } from '../native/touch/ignoreRelease';

export interface TouchableProps extends Omit<TouchableOpacityProps, 'onPress' | 'onLongPress'> {
  /** What a control without a text is called. */
  label?: string;
  /** Hears nothing of the touch: `pop` would take that for the number of screens to close. */
  onPress?: () => void;
  onLongPress?: () => void;
}

/** Whatever can be tapped: it fades a little under the finger. */
export function Touchable({ label, accessibilityState, onPress, onLongPress, ...rest }: TouchableProps) {
  const { selected, checked, disabled } = accessibilityState ?? {};
  return (
    <TouchableOpacity
      activeOpacity={0.7}
      accessibilityRole="button"
      accessibilityLabel={label}
      // Browsers know the state by these names only.
      aria-selected={selected}
      aria-checked={checked}
      aria-disabled={disabled}
      onPress={onPress && (() => onPress())}
      onLongPress={
        onLongPress &&
        (() => {
          ignoreRelease();
          onLongPress();
        })
      }
      {...rest}
    />
  );
}
