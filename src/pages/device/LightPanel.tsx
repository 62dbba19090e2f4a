/*
 * Shows the brightness of a lamp with a control to change it, and lets the fade be chosen in a
 * picker. The `lamp` spec gives `usePanel` the fields with their ranges, and the panel it returns
 * holds the state that the figure, the button and the level control read. Brightness goes through
 * `levelOf(panel, 'light')`, while the fade takes its own path: it is saved with `saveDevice` and
 * then put into the panel by `set`.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceButton } from '../../components/panel/ChoiceButton';
import { whole } from '../../components/panel/fields';
import { LampPicture } from '../../components/panel/LampPicture';
import { lanValue } from '../../components/panel/lanText';
import { LevelControl, levelOf } from '../../components/panel/LevelControl';
import { Panel, PanelSheet } from '../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../components/panel/usePanel';
import { Figure, Text } from '../../components/Text';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { CustomPicker, Toast } from '../../utils/overlays';

/**
 * The ranges here and the picker columns below must be changed together: `lightTime` from 0 to 10
 * has 11 entries there, `lightTimePercent` from 10 to 100 has 10.
 */
const lamp: PanelSpec<{ light: number; lightTime: number; lightTimePercent: number }> = {
  fields: {
    light: whole('light', { min: 0, max: 100 }),
    /** Seconds that the light takes to change; 0 is at once. */
    lightTime: whole('lightTime', { min: 0, max: 10 }),
    lightTimePercent: whole('lightTimePercent', { initial: 100, min: 10, max: 100 }),
  },
  // The seed carries the brightness as `value`, so it is renamed to the `light` that the field
  // reads.
  seed: ({ value }) => ({ light: value }),
  lan: { codes: { light: 0 }, read: lanValue('light') },
};

/**
 * Zero is falsy and so becomes the word for at once; 3 becomes `3s`.
 */
const timeText = (seconds: number) => (seconds ? `${seconds}s` : '立即');
const times = Array.from({ length: 11 }, (_, value) => ({ text: timeText(value), value }));
/**
 * Steps 0 to 9 become 10 to 100, so 0% cannot be picked.
 */
const percents = Array.from({ length: 10 }, (_, step) => (step + 1) * 10).map((value) => ({
  text: `${value}%`,
  value,
}));

/** A dimmable lamp. */
export default function LightPanel() {
  const panel = usePanel(lamp);
  const { state, set, device, isTCP } = panel;
  const { tones } = useTheme();

  const chooseFade = async () => {
    const choice = await CustomPicker.open({
      title: '灯光渐变时间',
      columns: [times, percents],
      selected: [state.lightTime, state.lightTimePercent],
    });
    // Without a choice there is nothing to save, and without a device there is no id to save it
    // under.
    if (!choice || !device) return;
    const [lightTime, lightTimePercent] = choice.values;
    const answer = await callCloud(
      'saveDevice',
      { id: device.deviceId, lightTime, lightTimePercent: String(lightTimePercent) },
      { spinner: true },
    );
    // The state is set after the answer, so a failed save leaves the button showing the former
    // fade.
    if (!answer.ok) return;
    set({ lightTime, lightTimePercent });
    Toast.show('设置成功');
  };

  return (
    <Panel panel={panel}>
      <View style={styles.reading}>
        <Text kind="row" color={tones.second}>
          亮度
        </Text>
        <Figure size={56} unit="%">
          {state.light}
        </Figure>
      </View>
      {!isTCP && (
        <ChoiceButton
          text={`${timeText(state.lightTime)}  ${state.lightTimePercent}%`}
          onPress={chooseFade}
        />
      )}
      <LampPicture />
      <PanelSheet>
        <View style={styles.level}>
          <LevelControl label="亮度" quick={[0, 25, 50, 75, 100]} {...levelOf(panel, 'light')} />
        </View>
      </PanelSheet>
    </Panel>
  );
}

const styles = StyleSheet.create({
  reading: { flexDirection: 'row', justifyContent: 'center', alignItems: 'baseline', gap: 12, marginTop: 13 },
  level: { marginTop: 2, marginBottom: -8 },
});
