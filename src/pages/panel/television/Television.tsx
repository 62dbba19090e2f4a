/*
 * Shows a ring of arrow keys with OK, three labelled buttons and a power key, and sends a fixed
 * number for each. Presses run through one `press` function, which hands the number to the panel,
 * so the screen keeps no state of its own. A new key needs only a number and a call of `press`.
 */
import { StyleSheet, View } from 'react-native';
import { PanelHills } from '../../../components/art/PanelHills';
import { PanelShade } from '../../../components/art/PanelShade';
import { RingKeys } from '../../../components/keypad/RingKeys';
import { AlwaysLight } from '../../../components/page/AlwaysLight';
import { MotionButtons } from '../../../components/panel/MotionButtons';
import { Panel, PanelSheet, PanelStage } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Touchable } from '../../../components/Touchable';
import { Icon } from '../../../components/art/Icon';
import { Colors } from '../../../config/palettes';
import { deviceWidth } from '../../../native/screen/screen';

/**
 * No fields, because nothing drawn here depends on what the device reports.
 */
const television: PanelSpec<object> = { fields: {} };

/** The numbers of the keys OK, up, left, down and right. */
const ring = [15, 20, 23, 22, 21];

/**
 * The numbers belong to this remote alone: 18 mutes here, while in `TVRemoteController` it turns
 * the volume down and 19 mutes.
 */
const keys = [
  { text: '静音', icon: 'volume_off', number: 18 },
  { text: '菜单', icon: 'menu', number: 13 },
  { text: '机顶盒', icon: 'settings_input_hdmi', number: 19 },
] as const;

const teal = '#0B8A80';

/** The remote of a television with a box. */
export default function Television() {
  const panel = usePanel(television);
  // The ring reports the index of a side, which `ring` turns into a number: index 0 is OK and
  // sends 15, index 2 is left and sends 23. The order of that array therefore has to match the
  // order of the sides.
  const press = (number: number) => void panel.send({ number });
  return (
    <Panel
      panel={panel}
      color={Colors.themeBG}
      backdrop={
        <>
          <PanelHills high />
          <PanelShade />
        </>
      }
    >
      <AlwaysLight>
        <PanelStage>
          <View style={styles.ring}>
            <RingKeys
              size={deviceWidth / 2}
              centre={0.5}
              colors={{ face: Colors.white, sign: teal, centre: teal, light: '#2AC7BE', ok: Colors.white }}
              onPress={(side) => press(ring[side])}
            />
          </View>
        </PanelStage>
        <PanelSheet>
          <MotionButtons
            disc="#E0F8F9"
            color={teal}
            buttons={keys.map(({ text, icon, number }) => ({ text, icon, onPress: () => press(number) }))}
          />
          <Touchable label="电源" onPress={() => press(10)} style={styles.power}>
            <Icon name="power_settings_new" size={28} color={Colors.white} />
          </Touchable>
        </PanelSheet>
      </AlwaysLight>
    </Panel>
  );
}

/**
 * The radius of the ring is larger than half its width, which makes its shadow round. The power
 * key is a circle because 26 is half of 52; change these together.
 */
const styles = StyleSheet.create({
  ring: { borderRadius: deviceWidth, boxShadow: '0 12px 32px rgba(5,60,65,.3)' },
  power: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: 12,
    backgroundColor: Colors.themBgRed,
    boxShadow: '0 8px 20px rgba(253,54,75,.3)',
  },
});
