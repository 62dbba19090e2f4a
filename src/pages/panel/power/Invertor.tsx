/*
 * Shows the mode of an inverter, a card each for mains, battery and output, and a row of buttons
 * that choose the mode. Two tables turn numbers into words: `modes` serves both the heading and
 * the buttons, `runs` gives the badges of two cards. Choosing a mode sends it and, if that
 * succeeds, reloads the panel. The badges depend on the mains voltage too: state 2 at "0" volts
 * shows none, while state 3 shows its output badge at any voltage.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import type { IconName } from '../../../components/art/Icon';
import { text, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { SignButton } from '../../../components/panel/SignButton';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { space } from '../../../config/look';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { parseJson } from '../../../utils/json';
import { ReadingCard, SignDisc } from './ReadingCard';

/**
 * Texts without units; the cards add V, Hz or % when they build their lines.
 */
const readings = {
  mainsVoltage: text('inacAvol'),
  mainsFrequency: text('inacAfre'),
  capacity: text('batteryAcap'),
  chargingVoltage: text('CharAVol'),
  batteryVoltage: text('batteryAvol'),
  outputVoltage: text('outacAvol'),
  outputFrequency: text('outacAfre'),
};

/**
 * `mode` and `run` are numbers and stay out of `readings`, so that `value` below accepts only the
 * names of texts.
 */
const inverter: PanelSpec<Record<keyof typeof readings, string> & { mode: number; run: number }> = {
  fields: { ...readings, mode: whole('mode'), run: whole('statusArun') },
  // The fields are read out of the JSON text in `deviceStatus`.
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
  send: sendCommand('deviceId', { spinner: true }),
  tells: true,
};

/**
 * The first entry is also what the page falls back on, so its place matters. `text` is the wording
 * on a button where it differs from the heading; without it the button shows `name`. The numbers
 * are what is sent, and they have a gap at 3, so the index in this list cannot replace them.
 */
const modes: { mode: number; name: string; text?: string; icon: IconName }[] = [
  { mode: 0, name: '市电模式', icon: 'electrical_services' },
  { mode: 1, name: '电池模式', icon: 'battery_charging_50' },
  { mode: 2, name: '节能模式', icon: 'eco' },
  { mode: 4, name: '无人模式', text: '无人值守', icon: 'shield_lock' },
];

/** Badges for the mains and the output, by the state `run` of the inverter. */
const runs: Record<number, { mains?: string; output: string }> = {
  1: { mains: '市电正常', output: '市电输出' },
  2: { mains: '充电运行', output: '市电输出' },
  3: { output: '逆变运行' },
  9: { output: '输出开启' },
};

/** Takes power from the mains or from a battery. */
export default function Invertor() {
  // `send` and `reload` both come from this one panel, so a reload after a command refreshes the
  // same state that the cards draw.
  const panel = usePanel(inverter);
  const { state, send, reload } = panel;
  const { colors, tones } = useTheme();
  // A mode that is not in the table, such as 3, is shown as the first entry instead of leaving the
  // heading without a name.
  const now = modes.find(({ mode }) => mode === state.mode) ?? modes[0];
  // In states 1 and 2 the inverter runs on the mains, which cannot be true without a voltage.
  const run = state.run > 2 || parseFloat(state.mainsVoltage) > 0 ? runs[state.run] : undefined;
  // Only an empty text becomes "-"; the text "0" is truthy and stays. The units are added outside,
  // so an unknown voltage reads "-V".
  const value = (name: keyof typeof readings) => state[name] || '-';
  // The buttons don't wait for this promise, hence the `void` where it is called.
  const choose = async (mode: number) => {
    // The reload has to wait for the answer: run side by side, it could fetch the mode from before
    // the command. After a failed command nothing is fetched.
    if (await send({ mode })) void reload();
  };
  return (
    <Panel panel={panel} surface="page">
      <ScrollArea background={colors.themeBg} contentContainerStyle={styles.page}>
        <Reported style={styles.mode}>
          <View>
            <Text kind="extra" color={tones.second}>
              当前模式
            </Text>
            <Text kind="page" bold style={styles.name}>
              {now.name}
            </Text>
          </View>
          <SignDisc icon={now.icon} size={92} />
        </Reported>
        <ReadingCard
          name="市电"
          icon="electrical_services"
          badge={run?.mains}
          lines={[`市电电压 ${value('mainsVoltage')}V`, `市电频率 ${value('mainsFrequency')}Hz`]}
        />
        <ReadingCard
          name="电池"
          icon="battery_charging_50"
          badge={`${value('batteryVoltage')}V`}
          lines={[`电池容量 ${value('capacity')}%`, `充电电压 ${value('chargingVoltage')}V`]}
        />
        <ReadingCard
          name="输出"
          icon="outlet"
          badge={run?.output}
          lines={[`输出电压 ${value('outputVoltage')}V`, `输出频率 ${value('outputFrequency')}Hz`]}
        />
        <View style={styles.buttons}>
          {modes.map(({ mode, name, text = name, icon }) => (
            <SignButton key={mode} label="模式" sign={{ text, icon }} onPress={() => void choose(mode)} />
          ))}
        </View>
      </ScrollArea>
    </Panel>
  );
}

/**
 * The `gap` of the page spaces the heading, the cards and the buttons, so the cards need no
 * margins of their own.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 24, gap: space.tile },
  mode: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 12,
    paddingHorizontal: 8,
  },
  name: { fontSize: 28, lineHeight: 40 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 16 },
});
