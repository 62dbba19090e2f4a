import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';
import { useHues } from '../store/hues';

/** The mark of a selected thing. The control around it must tell its state to screen readers. */
export function Tick({ on = false, size = 24 }: { on?: boolean; size?: number }) {
  const { tones } = useTheme();
  const { blue } = useHues();
  return (
    <Icon
      name={on ? 'check_circle' : 'radio_button_unchecked'}
      filled={on}
      size={size}
      color={on ? blue : tones.quiet}
    />
  );
}
