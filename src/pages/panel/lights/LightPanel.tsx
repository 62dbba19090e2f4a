/*
 * Controls the brightness of a lamp with one slider. The spec also covers the local network, where
 * the lamp is read through `lanValue`. The reading and the slider share one panel, so a change
 * made with the slider can reach both.
 */
import { StyleSheet, View } from 'react-native';
import { whole } from '../../../components/panel/fields';
import { LampPicture } from '../../../components/panel/LampPicture';
import { lanValue } from '../../../components/panel/lanText';
import { LevelControl, levelOf } from '../../../components/panel/LevelControl';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Figure, Text } from '../../../components/Text';
import { useTheme } from '../../../store/hooks';
import { FadeButton, fadeFields, type Fade } from './Fade';

/**
 * The fade fields are included because `FadeButton` takes its text and its preselected entries
 * from this panel's state.
 */
const lamp: PanelSpec<Fade & { light: number }> = {
  fields: { light: whole('light', { min: 0, max: 100 }), ...fadeFields },
  // The device's `value` is taken as the brightness.
  seed: ({ value }) => ({ light: value }),
  lan: { codes: { light: 0 }, read: lanValue('light') },
};

/** A dimmable lamp. */
export default function LightPanel() {
  const panel = usePanel(lamp);
  const { tones } = useTheme();
  // The fade button saves through the cloud, so it is left out while `isTCP` is set. An unknown
  // brightness reads "-", whereas 0 is shown as 0.
  return (
    <Panel panel={panel}>
      <Reported style={styles.reading}>
        <Text kind="row" color={tones.second}>
          亮度
        </Text>
        <Figure size={56} unit="%">
          {panel.known.light ?? '-'}
        </Figure>
      </Reported>
      {!panel.isTCP && <FadeButton panel={panel} />}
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
