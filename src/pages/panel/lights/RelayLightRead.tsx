/*
 * Shows a lamp's state without offering a way to change it. The panel hook supplies two values,
 * the state the lamp itself reported and the one the device list gave when the page opened. The
 * reported one wins as soon as it exists, and the result sets the icon, its label and the page's
 * power look.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { flag, whole } from '../../../components/panel/fields';
import { PanelStage } from '../../../components/panel/Panel';
import { PowerPanel } from '../../../components/panel/PowerPanel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Colors } from '../../../config/palettes';
import { deviceWidth } from '../../../native/screen/screen';

/** Lists know a third state, 2, beside on and off; the lamp itself does not. */
const lamp: PanelSpec<{ on: boolean; listed: number }> = {
  fields: { on: flag('status'), listed: whole('listed') },
  // Keeps the list's number apart from `status`, because a flag has no room for 2.
  seed: ({ status }) => ({ listed: status }),
  unreadable: '网络错误',
};

/** A lamp that can only be watched here, since other devices switch it. */
export default function RelayLightRead() {
  const panel = usePanel(lamp);
  const { on, listed = 0 } = panel.known;
  // Listed 2 with no report stays 2, which is lit; a reported `false` gives 0, even if 2 was
  // listed. With neither, 0 applies.
  const status = on === undefined ? listed : Number(on);
  const isLit = status !== 0;
  const size = deviceWidth / 2;
  return (
    <PowerPanel panel={panel} status={status}>
      <PanelStage>
        <Reported>
          <View accessible role="img" aria-label={isLit ? '灯亮着' : '灯关着'} style={!isLit && styles.unlit}>
            <Icon name="lightbulb" size={size} color={Colors.white} filled={isLit} thin={!isLit} />
          </View>
        </Reported>
      </PanelStage>
    </PowerPanel>
  );
}

const styles = StyleSheet.create({ unlit: { opacity: 0.4 } });
