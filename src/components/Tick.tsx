import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';
import { useHues } from '../store/hues';

/** Whether something is chosen. What is tapped for it says so to screen readers. */
export function Tick({ on = false, size = 24 }: { on?: boolean; size?: number }) {
  const { tones } = useTheme();
  const { other: blue } = useHues();
  return (
    <Icon
      name={on ? 'check_circle' : 'radio_button_unchecked'}
      filled={on}
      size={size}
      color={on ? blue : tones.quiet}
    />
  );
}
