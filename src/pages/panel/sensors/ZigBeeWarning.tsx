/*
 * Draws the panel of a sensor that raises an alarm: its picture, a line with connection and
 * battery, and the state in words. `usePanel` reads the fields described in `sensor`, and `known`
 * hands them on, while the connection comes from the device record. An active alarm empties the
 * connection line, so that only the warning stands under the picture.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Battery } from '../../../components/panel/Battery';
import { flag, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { StatusPicture } from '../../../components/panel/StatusPicture';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { useTheme } from '../../../store/hooks';

/**
 * The quoted names are the attributes as the device reports them; the keys are what the component
 * reads.
 */
const sensor: PanelSpec<{ alarm: boolean; battery: number; isOnMains: boolean }> = {
  fields: {
    alarm: flag('Alarm'),
    battery: whole('BatPercentage', { min: 0, max: 100 }),
    isOnMains: flag('PowerSource'),
  },
};

/**
 * Keyed by `attributeTypeName`. A type without an entry, or a missing device, gets the water icon,
 * and the compiler doesn't point out a missing entry.
 */
const icons: Record<string, IconName> = {
  'iot-zigbee-emergency-alarm': 'e911_emergency',
  'iot-zigbee-gas-alarm': 'propane',
};

/** Warns of water or gas, or because somebody has pressed it. */
export default function ZigBeeWarning() {
  const panel = usePanel(sensor);
  const { known, device } = panel;
  const { colors, tones } = useTheme();
  // Has three states: undefined shows '-' without an icon but keeps the connection line, false
  // shows the check mark, and true shows the error icon in the alarm colour.
  const { alarm } = known;
  // Without a device or its `controllerStatus` the sensor counts as offline.
  const isOnline = Boolean(device?.controllerStatus);
  return (
    <Panel panel={panel} surface="header" ownOffline>
      <StatusPicture icon={icons[device?.attributeTypeName ?? ''] ?? 'water_damage'} alarm={alarm}>
        <View style={styles.line}>
          {!alarm && (
            <>
              <View style={[styles.dot, { backgroundColor: isOnline ? '#6DD400' : colors.themeTextLight }]} />
              <Text kind="extra" color={tones.second} style={styles.online}>
                {isOnline ? '在线' : '离线'}
              </Text>
              {!known.isOnMains && <Battery percent={known.battery} />}
            </>
          )}
        </View>
        <View style={styles.state}>
          {alarm !== undefined && (
            <Icon
              name={alarm ? 'error' : 'check_circle'}
              filled
              size={28}
              color={alarm ? tones.alarm : '#46BDA5'}
            />
          )}
          <Text kind="page" bold color={alarm ? tones.alarm : undefined}>
            {alarm === undefined ? '-' : alarm ? '设备报警' : '无报警'}
          </Text>
        </View>
      </StatusPicture>
    </Panel>
  );
}

/**
 * The fixed height of `line` keeps the state below in place when an alarm empties that line.
 */
const styles = StyleSheet.create({
  line: { height: 24, flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  online: { marginLeft: 6, marginRight: 16 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 10 },
});
