/*
 * Draws a volume slider between a button for less and one for more. Both show the same value from
 * `levelOf`, but they change it in different ways: the slider through its handlers for sliding,
 * release and cancelling, the buttons through `panel.turn`.
 */
import { StyleSheet } from 'react-native';
import { levelOf } from '../../../components/panel/LevelControl';
import { StepButtons } from '../../../components/panel/StepButtons';
import type { Panel } from '../../../components/panel/usePanel';
import { Slider } from '../../../components/Slider';
import { space } from '../../../config/look';

/**
 * Accepts the panel of any device whose state has a numeric `volume`.
 */
interface Props<State extends { volume: number }> {
  panel: Panel<State>;
  /**
   * The upper end for the buttons and the slider alike; the buttons start at 0.
   */
  max: number;
  step?: number;
  /** Colors of the line, as in `Slider`. */
  lines: readonly [full: string, empty: string];
}

/** The volume, on a coloured page. */
export function VolumeRow<State extends { volume: number }>({ panel, max, step, lines }: Props<State>) {
  // Sliding and releasing are separate events, so `levelOf` can tell a passing value from the
  // final one.
  const { value, onSlide, onRelease, onCancel } = levelOf(panel, 'volume');
  return (
    <StepButtons
      label="音量"
      icons={['volume_down', 'volume_up']}
      size={44}
      value={value}
      range={[0, max]}
      step={step}
      onChange={(next) => panel.turn('volume', () => next)}
      style={styles.row}
    >
      <Slider
        label="音量"
        textOf={String}
        value={value}
        maximumValue={max}
        step={step}
        lines={lines}
        style={styles.slider}
        onValueChange={onSlide}
        onSlidingComplete={onRelease}
        onCancel={onCancel}
      />
    </StepButtons>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: space.page },
  slider: { flex: 1 },
});
