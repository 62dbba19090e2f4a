/*
 * Shows the keys of a wall panel as on/off switches and sends a command to the cloud when one is
 * tapped. The panel's device id is the question for getDeviceStatus, and the answer supplies the
 * list of keys. A tap builds its command from that key's own status, and the held answer is
 * patched after the cloud accepts. The on/off state therefore lives in that one answer, with no
 * second copy to keep in step.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { useAnswer } from '../../components/loading/useAnswer';
import { Panel } from '../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../components/panel/usePanel';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { NetParams } from '../../config/environment';
import type { DeviceStatusRecord, HubKey } from '../../contract/device/device';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { sameId } from '../../utils/ids';
import { parseJson } from '../../utils/json';

const buttonsOf = (status?: DeviceStatusRecord) => status?.wifiPanelInfo?.buttons ?? [];

/** The panel itself has no attributes: each key is a device with a status of its own. */
const hub: PanelSpec<object> = { fields: {} };

/**
 * The first property name in the key's status JSON is the attribute to set:
 * '{"power2":1,"status":0}' on device 7 with status 0 gives { id: 7, power2: 0 }. If the JSON
 * holds no property, nothing is spread in and the command is just the id.
 */
function commandOf({ deviceId, deviceStatus }: HubKey, status: number) {
  const [attribute] = Object.keys(parseJson<object>(deviceStatus, {}));
  return { id: deviceId, ...(attribute && { [attribute]: status }) };
}

/** A panel in the Wi-Fi whose keys are switches. */
export default function THubPanel() {
  const panel = usePanel(hub);
  const { colors, tones } = useTheme();
  const { status, reason, result, change, reload } = useAnswer('getDeviceStatus', {
    deviceId: panel.device?.deviceId ?? '',
  });
  const buttons = buttonsOf(result);

  const turn = async (key: HubKey) => {
    // The status may arrive as text such as '1', hence sameId instead of ===. A key without a
    // status counts as off, so its first tap asks for 1.
    const to = sameId(key.status, 1) ? 0 : 1;
    const options = { timeout: NetParams.networkUserReactTimeoutTime };
    if (!(await callCloud('controlCommon', commandOf(key, to), options)).ok) return;
    // Reached after the cloud has accepted, so a refused command leaves the key as it was. The
    // list is rebuilt from the answer held at this moment, not from the one seen at the tap, so
    // changes that arrived during the wait survive.
    change((now) => ({
      ...now,
      wifiPanelInfo: {
        buttons: buttonsOf(now).map((each) =>
          sameId(each.deviceId, key.deviceId) ? { ...each, status: to } : each,
        ),
      },
    }));
  };
  // Up to three keys share one row; from four on, each takes half the width, which makes two per
  // row.
  return (
    <Panel panel={panel} surface="header">
      <AnswerArea status={status} reason={reason} isEmpty={!buttons.length} onRetry={reload}>
        <View style={[styles.keys, buttons.length > 3 && styles.pairs]}>
          {buttons.map((key) => {
            const isOn = sameId(key.status, 1);
            return (
              <Touchable
                key={key.deviceId}
                accessibilityRole="switch"
                accessibilityState={{ checked: isOn }}
                onPress={() => void turn(key)}
                style={[styles.key, buttons.length > 3 && styles.half]}
              >
                <View style={[styles.disc, { backgroundColor: isOn ? colors.themeButton : colors.themeBg }]}>
                  <Icon name="power_settings_new" size={34} color={isOn ? colors.white : tones.quiet} />
                </View>
                <Text center numberOfLines={2} color={isOn ? tones.link : tones.second}>
                  {key.name}
                </Text>
              </Touchable>
            );
          })}
        </View>
      </AnswerArea>
    </Panel>
  );
}

/**
 * `half` comes after `key` in the style array, so its flex 0 and 50% width replace flex 1 and the
 * limit of 120.
 */
const styles = StyleSheet.create({
  keys: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: 40,
    marginTop: 60,
    marginHorizontal: 16,
  },
  pairs: { marginHorizontal: 40 },
  key: { flex: 1, maxWidth: 120, alignItems: 'center', gap: 12, paddingHorizontal: 4 },
  disc: { width: 76, height: 76, alignItems: 'center', justifyContent: 'center', borderRadius: 38 },
  half: { flex: 0, flexBasis: '50%', maxWidth: '50%' },
});
