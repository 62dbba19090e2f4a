import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { ignoreRelease } from '../native/touch/ignoreRelease';

export interface TouchableProps extends TouchableOpacityProps {
  /** What a control without a text is called. */
  label?: string;
}

/** Whatever can be tapped: it fades a little under the finger. */
export function Touchable({ label, accessibilityState, onLongPress, ...rest }: TouchableProps) {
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
      onLongPress={
        onLongPress &&
        ((event) => {
          ignoreRelease();
          onLongPress(event);
        })
      }
      {...rest}
    />
  );
}
