/*
 * Lets a person choose a lamp's fade and stores it. The choice goes to the cloud first and into
 * the panel's state after success, so a refused change never shows. The fields are exported for
 * panels to spread into their own specs, which gives the button its values.
 */
import { ChoiceButton } from '../../../components/panel/ChoiceButton';
import { whole, type Fields } from '../../../components/panel/fields';
import type { Panel } from '../../../components/panel/usePanel';
import { callCloud } from '../../../network/callCloud';
import { CustomPicker, Toast } from '../../../utils/overlays';

export interface Fade {
  /** Seconds that the light takes to change; 0 is at once. */
  lightTime: number;
  lightTimePercent: number;
}

export const fadeFields: Fields<Fade> = {
  lightTime: whole('lightTime', { min: 0, max: 10 }),
  lightTimePercent: whole('lightTimePercent', { initial: 100, min: 10, max: 100 }),
};

const timeText = (seconds: number) => (seconds ? `${seconds}s` : '立即');
/**
 * Eleven entries, 0 to 10 seconds, matching the range of the field above.
 */
const times = Array.from({ length: 11 }, (_, value) => ({ text: timeText(value), value }));
/**
 * Ten entries, 10% to 100%; the smallest is 10 because the field starts there.
 */
const percents = Array.from({ length: 10 }, (_, step) => (step + 1) * 10).map((value) => ({
  text: `${value}%`,
  value,
}));

/** Sets how slowly the lamp's light changes. The cloud stores that with the lamp; it is no command to it. */
export function FadeButton({
  panel: { state, set, device, isLoaded, seek },
}: {
  /**
   * Names just the parts in use, so panels with further fields can pass theirs.
   */
  panel: Pick<Panel<Fade>, 'state' | 'set' | 'device' | 'isLoaded' | 'seek'>;
}) {
  const choose = async () => {
    const choice = await CustomPicker.open({
      title: '灯光渐变时间',
      columns: [times, percents],
      selected: [state.lightTime, state.lightTimePercent],
    });
    // Closing the picker gives no choice, and nothing is saved.
    if (!choice || !device) return;
    const [lightTime, lightTimePercent] = choice.values;
    const answer = await callCloud(
      'saveDevice',
      { id: device.deviceId, lightTime, lightTimePercent: String(lightTimePercent) },
      { spinner: true },
    );
    if (!answer.ok) return;
    // Uses `set`, not a command: the cloud already has the values, and the button's text must
    // follow.
    set({ lightTime, lightTimePercent });
    Toast.show('设置成功');
  };
  return (
    <ChoiceButton
      text={`${timeText(state.lightTime)}  ${state.lightTimePercent}%`}
      onPress={isLoaded ? choose : seek}
    />
  );
}
