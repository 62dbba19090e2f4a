/*
 * Shows whether a socket is online, what it measures, and a switch for it. The cloud's values
 * reach the page through the `socket` spec, which renames them to the fields of `Socket`;
 * `readings` then picks the three measured ones for display. A press on the switch sends the
 * opposite of the shown state, and the spec refuses it while the socket is offline.
 */
import { StyleSheet, View } from 'react-native';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag, text } from '../../../components/panel/fields';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { sizeInCell } from '../../../components/panel/ReadingCells';
import { Reported } from '../../../components/panel/Reported';
import { StatusPicture } from '../../../components/panel/StatusPicture';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Figure, Text } from '../../../components/Text';
import { useTheme } from '../../../store/hooks';

/**
 * The measured values are texts without a unit; the unit is added where they are drawn.
 */
interface Socket {
  on: boolean;
  online: boolean;
  current: string;
  voltage: string;
  energy: string;
}

/**
 * `without` has the cloud's own keys, not the names of the fields. It holds what counts for a key
 * that a status leaves out, so a status without `online` means offline.
 */
const socket: PanelSpec<Socket> = {
  fields: {
    on: flag('State'),
    online: flag('online'),
    current: text('Current'),
    voltage: text('Voltage'),
    energy: text('Consumption'),
  },
  seed: ({ controllerStatus }) => ({ online: controllerStatus }),
  without: { State: 0, online: 0, Current: 0, Voltage: 0, Consumption: 0 },
  needsText: true,
  waits: true,
  // Gives false while the socket is online, which lets the command go. Otherwise it gives the text
  // to show, and nothing is sent.
  refuse: (_, { online }) => !online && '设备离线',
  send: sendCommand('id', { spinner: true }),
};

/**
 * `as const` keeps each `field` a literal, so that it can index the panel's values below.
 */
const readings = [
  { name: '电流', field: 'current', unit: 'A' },
  { name: '电压', field: 'voltage', unit: 'V' },
  { name: '用电累计', field: 'energy', unit: 'kWh' },
] as const;

/** A socket that measures what it gives. */
export default function ZigbeeSocket() {
  const panel = usePanel(socket);
  const { on, online, ...values } = panel.state;
  const { tones } = useTheme();
  const color = online ? tones.good : tones.alarm;
  // The picture needs both flags: a socket that was on when it lost its connection is not shown as
  // live.
  return (
    <Panel panel={panel} surface="header" ownOffline={!online}>
      <View style={styles.online}>
        <View style={[styles.dot, { backgroundColor: online ? '#6DD400' : '#E02020' }]} />
        <Text bold color={color}>
          {online ? '在线' : '离线'}
        </Text>
      </View>
      <StatusPicture icon="outlet" presence={on && online}>
        <Reported style={styles.readings}>
          {readings.map(({ name, field, unit }) => {
            // Unknown is tested first, to tell "not heard of yet" from "nothing measured". If
            // loading failed and only a current of 0.6 was pushed, the voltage is "-"; after a
            // loaded status without a voltage it is "0".
            const value = panel.isUnknown(field) ? '-' : values[field] || '0';
            const size = sizeInCell(value, unit, 24, readings.length);
            return (
              <View key={name} style={styles.reading}>
                <Text kind="extra" color={tones.second}>
                  {name}
                </Text>
                <Figure size={size} unit={unit} numberOfLines={1} style={styles.value}>
                  {value}
                </Figure>
              </View>
            );
          })}
        </Reported>
      </StatusPicture>
      <PanelSheet>
        <View style={styles.switch}>
          <BigSwitch look="blue" on={on} onPress={() => void panel.send({ on: !on })} />
        </View>
      </PanelSheet>
    </Panel>
  );
}

/**
 * `flex: 1` gives the three readings equal widths, whatever the length of their numbers.
 */
const styles = StyleSheet.create({
  online: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginTop: 24 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  readings: { alignSelf: 'stretch', flexDirection: 'row', paddingHorizontal: 16 },
  reading: { flex: 1, alignItems: 'center', gap: 4 },
  // The line height of the largest size, so that all values are on one line.
  value: { lineHeight: 29 },
  switch: { alignItems: 'center' },
});
