import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { whole } from '../../components/panel/fields';
import { lanValue } from '../../components/panel/lanText';
import { LevelControl } from '../../components/panel/LevelControl';
import { Panel, PanelSheet, PanelStage } from '../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../components/panel/usePanel';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { deviceWidth } from '../../native/screen';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { CustomPicker, Toast } from '../../utils/overlays';

const lamp: PanelSpec<{ light: number; lightTime: number; lightTimePercent: number }> = {
  fields: {
    light: whole('light', { min: 0, max: 100 }),
    /** Seconds that the light takes to change; 0 is at once. */
    lightTime: whole('lightTime', { beside: true }),
    lightTimePercent: whole('lightTimePercent', { initial: 100, beside: true }),
  },
  lan: { codes: { light: 0 }, read: lanValue('light') },
};

const times = ['立即', ...Array.from({ length: 10 }, (_, second) => `${second + 1}s`)];
const percents = Array.from({ length: 10 }, (_, step) => `${(step + 1) * 10}%`);

/** A dimmable lamp. */
export default function LightPanel() {
  const panel = usePanel(lamp);
  const { state, send, preview, set, device, isTCP } = panel;
  const { colors, tones } = useTheme();

  const chooseFade = async () => {
    const choice = await CustomPicker.open({
      title: '灯光渐变时间',
      columns: [times, percents],
      selected: [times[state.lightTime], `${state.lightTimePercent}%`],
    });
    if (!choice || !device) return;
    const lightTime = choice.positions[0];
    const lightTimePercent = choice.texts[1].replace('%', '');
    const answer = await callCloud('saveDevice', { id: device.deviceId, lightTime, lightTimePercent }, { spinner: true });
    if (!answer.ok) return;
    set({ lightTime, lightTimePercent: Number(lightTimePercent) });
    Toast.show('设置成功');
  };

  return (
    <Panel panel={panel}>
      <View style={styles.reading}>
        <Text kind="row" color={tones.second} style={styles.label}>
          亮度
        </Text>
        <Figure size={56} unit="%">
          {state.light}
        </Figure>
      </View>
      {!isTCP && (
        <Touchable label="灯光渐变时间" onPress={chooseFade} style={[styles.fade, { backgroundColor: colors.themeBg }]}>
          <Text>{`${times[state.lightTime] ?? times[0]}  ${state.lightTimePercent}%`}</Text>
          <Icon name="keyboard_arrow_down" size={20} color={tones.quiet} />
        </Touchable>
      )}
      <PanelStage>
        {[0.6, 0.45, 0.3].map((part, index) => (
          <View
            key={part}
            style={[
              styles.disc,
              { width: deviceWidth * part, height: deviceWidth * part, opacity: [0.2, 0.4, 1][index] },
            ]}
          />
        ))}
        <Icon name="lightbulb" size={56} color={colors.white} />
      </PanelStage>
      <PanelSheet>
        <LevelControl
          label="亮度"
          value={state.light}
          quick={[0, 25, 50, 75, 100]}
          onSlide={(light) => preview({ light })}
          onRelease={(light) => send({ light }, { stays: true })}
          onQuick={(light) => send({ light })}
        />
      </PanelSheet>
    </Panel>
  );
}

const styles = StyleSheet.create({
  reading: { flexDirection: 'row', justifyContent: 'center', alignItems: 'baseline', gap: 12, marginTop: 16 },
  label: { marginRight: 2 },
  fade: {
    alignSelf: 'center',
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 18,
    paddingLeft: 16,
    paddingRight: 12,
    marginTop: 8,
  },
  disc: { position: 'absolute', borderRadius: 999, backgroundColor: '#254FD7' },
});
