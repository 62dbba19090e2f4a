import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { ignoreRelease } from '../native/touch/ignoreRelease';

export interface TouchableProps extends Omit<TouchableOpacityProps, 'onPress' | 'onLongPress'> {
  /** The name of a control without a text, for screen readers. */
  label?: string;
  /** Called without the event, which `pop` would take for the number of screens to close. */
  onPress?: () => void;
  onLongPress?: () => void;
}

/** Anything that can be tapped. It fades a little while it is pressed. */
export function Touchable({ label, accessibilityState, onPress, onLongPress, ...rest }: TouchableProps) {
  const { selected, checked, disabled } = accessibilityState ?? {};
  return (
    <TouchableOpacity
      activeOpacity={0.7}
      accessibilityRole="button"
      accessibilityLabel={label}
      // Browsers get these states only by their ARIA names.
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
