/*
 * Controls a lamp by brightness and colour temperature. Both sliders work in percent on one shared
 * panel; the lamp's `scope` text is needed to express the temperature in Kelvin. A dialog can
 * change that scope in the meantime, after which the panel is read anew. The fade button uses the
 * same panel state, so its fields are part of the spec.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { text, whole } from '../../../components/panel/fields';
import { LampPicture } from '../../../components/panel/LampPicture';
import { levelOf } from '../../../components/panel/LevelControl';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Touchable } from '../../../components/Touchable';
import { useTheme } from '../../../store/hooks';
import { kelvinOf } from '../../../utils/kelvin';
import { chooseWhites } from './chooseWhites';
import { FadeButton, fadeFields, type Fade } from './Fade';
import { LampLevel } from './LampLevel';

/**
 * The temperature is read as `cct` but sent as `cctPersent`; that spelling is part of the command
 * and must stay. `scope` is kept as text and handed on unparsed.
 */
const lamp: PanelSpec<Fade & { light: number; cct: number; scope: string }> = {
  fields: {
    light: whole('light', { min: 0, max: 100 }),
    /** Color temperature in percent of the lamp's range, from the warm end. */
    cct: { ...whole('cct', { initial: 10, min: 0, max: 100 }), sentAs: 'cctPersent' },
    scope: text('cctScope'),
    ...fadeFields,
  },
  // The device's `value` is its brightness; the temperature has no such seed.
  seed: ({ value }) => ({ light: value }),
};

/** A lamp that shines warm or cool. */
export default function DoubleLightPanel() {
  const panel = usePanel(lamp);
  const { colors, tones } = useTheme();
  const { known, device, isLoaded, reload } = panel;
  // `scope` falls back to an empty text, since the Kelvin conversion and the dialog are both
  // called with a string. The two levels stay undefined so that their figures can show "-".
  const { light, cct, scope = '' } = known;

  const setWhites = async () => {
    // Reloads when the dialog reports a change, because the Kelvin figure depends on the scope as
    // well as on the percentage. A cancelled dialog leaves the panel as it is.
    if (device && (await chooseWhites({ deviceId: device.deviceId, scope }))) void reload();
  };

  // The Kelvin figure is computed for 0 percent too, as that is the warm end; an undefined `cct`
  // alone leaves it out. Before the panel has loaded, the adjust button calls `seek` instead of
  // opening the dialog with an unknown scope.
  return (
    <Panel panel={panel}>
      <LampPicture />
      <View style={styles.fade}>
        <FadeButton panel={panel} />
      </View>
      <PanelSheet>
        <LampLevel
          label="色温"
          figure={{ value: cct === undefined ? undefined : kelvinOf(cct, scope), unit: 'K' }}
          isWhite
          quick={[
            { value: 0, text: '暖  光' },
            { value: 50, text: '自然光' },
            { value: 100, text: '冷白光' },
          ]}
          {...levelOf(panel, 'cct')}
        >
          <Touchable
            label="自定义色温值"
            onPress={isLoaded ? setWhites : panel.seek}
            style={[styles.adjust, { backgroundColor: tones.well }]}
          >
            <Icon name="tune" size={20} color={colors.themeText} />
          </Touchable>
        </LampLevel>
        <View style={styles.second}>
          <LampLevel
            label="亮度"
            figure={{ value: light, unit: '%' }}
            quick={[0, 25, 50, 75, 100]}
            {...levelOf(panel, 'light')}
          />
        </View>
      </PanelSheet>
    </Panel>
  );
}

/**
 * The automatic left margin pushes the adjust button to the far end of the label's line.
 */
const styles = StyleSheet.create({
  fade: { marginBottom: 24 },
  adjust: {
    width: 36,
    height: 36,
    borderRadius: 18,
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
  },
  second: { marginTop: 16 },
});
