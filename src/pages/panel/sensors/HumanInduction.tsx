/*
 * Shows whether a presence sensor notices somebody, together with its light level and a line of
 * text. The `sensor` spec says how to load and read the status, `usePanel` turns it into
 * `panel.known`, and the picture, bars and text are drawn from that. The header button opens the
 * settings and hands them a callback that reloads this panel.
 */
import { StyleSheet, View } from 'react-native';
import { flag, text, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { StatusPicture } from '../../../components/panel/StatusPicture';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';
import { Toast } from '../../../utils/overlays';

const sensor: PanelSpec<{ human: boolean; textValue: string; luxLevel: number }> = {
  fields: { human: flag('human'), textValue: text('textValue'), luxLevel: whole('luxLevel') },
  // An answer that succeeds but carries no result is turned into a failure, so that it isn't taken
  // for a status. Failed answers are passed on unchanged.
  load: async (deviceId, options) => {
    const answer = await callCloud('inductionQuery', { deviceId }, options);
    if (!answer.ok || answer.result) return answer;
    // Quiet requests fail without a message on the screen.
    if (!options.quiet) Toast.show('网络错误');
    return { ok: false, msg: '网络错误' };
  },
  // What the sensor doesn't notice now, it may leave out.
  without: { human: 0, textValue: '', luxLevel: 0 },
};

/** Notices whoever is in a room, also when they sit still. */
export default function HumanInduction() {
  const panel = usePanel(sensor);
  // The defaults stand in only for undefined: an empty `textValue` stays empty instead of becoming
  // a dash. A `luxLevel` of 2 colours the bars of height 5 and 10 blue and leaves the one of 15
  // grey.
  const { human, textValue = '-', luxLevel = 0 } = panel.known;
  const { tones } = useTheme();
  const { blue } = useHues();
  const { navigate } = useNavigation();
  const deviceId = panel.device?.deviceId ?? '';
  // The settings page calls `_onRefresh` after a successful save, so the panel is up to date on
  // return.
  const goToSetting = () =>
    navigate('HumanInductionSetting', { deviceId, _onRefresh: () => void panel.reload() });
  return (
    <Panel
      panel={panel}
      surface="header"
      buttons={[{ icon: 'tune', label: '人体感应设置', onPress: goToSetting }]}
    >
      <StatusPicture icon="sensor_occupied" presence={human}>
        <Reported accessible aria-label={`感光度 ${luxLevel}`} style={styles.light}>
          <Text kind="row">感光度</Text>
          <View style={styles.bars}>
            {[1, 2, 3].map((level) => (
              <View
                key={level}
                style={[
                  styles.bar,
                  { height: 5 * level, backgroundColor: level <= luxLevel ? blue : tones.switchOff },
                ]}
              />
            ))}
          </View>
        </Reported>
        <Reported style={styles.text}>
          <Text color={tones.second} center>
            {textValue}
          </Text>
        </Reported>
      </StatusPicture>
    </Panel>
  );
}

const styles = StyleSheet.create({
  light: { height: 24, flexDirection: 'row', alignItems: 'center', marginTop: 20, gap: 12 },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 3 },
  bar: { width: 3, borderRadius: 1 },
  text: { marginTop: 10, marginHorizontal: 32 },
});
