/*
 * Shows the measurements, warnings and version of a relay, switches it, and opens a sheet for its
 * lock and its state after a power cut. Everything sent from here goes through `command`, which
 * turns one changed attribute into a numeric order. The spec guards the switch: a locked relay
 * refuses a new `status` but still accepts a new lock. The sheet and the readings look at `known`,
 * so that a default is not taken for a reported value.
 */
import { StyleSheet, View } from 'react-native';
import { useView } from '../../../components/overlays/useView';
import { gone, text, whole, type Attributes } from '../../../components/panel/fields';
import { PowerPanel, PowerSwitch } from '../../../components/panel/PowerPanel';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { NotificationKeys } from '../../../config/constants';
import { NetParams } from '../../../config/environment';
import { Colors } from '../../../config/palettes';
import type { Id } from '../../../contract/call';
import { useNavigation } from '../../../navigation/useNavigation';
import { eventBus } from '../../../utils/eventBus';
import { Alert, Toast } from '../../../utils/overlays';
import { GlassReadings } from './GlassReadings';
import { RelaySheet, type RelayModes } from './RelaySheet';
import { WarningCard } from './WarningCard';

/** What the relay is told for a new value of each attribute. */
const codes: Record<string, Record<string, number>> = {
  status: { 0: 0, 1: 1 },
  lock: { 1: 11, 0: 12, [-1]: 13 },
  powerOnReset: { 1: 15, 0: 16, 2: 17 },
};

/**
 * `isOpen` is asked after the answer has come, since the user may have left the page in the
 * meantime.
 */
async function command(id: Id, attributes: Attributes, isOpen: () => boolean) {
  // Only the first attribute is looked at, so each call must carry exactly one; a second would be
  // dropped without notice, and an empty object would throw.
  const [[name, value]] = Object.entries(attributes);
  // The keys of `codes` are texts, hence `String`: `{ lock: -1 }` looks up "-1" and becomes type
  // 0, value 13. An attribute without codes, here `alarm`, becomes type 9, value 0.
  const order = name in codes ? { type: 0, value: codes[name][String(value)] } : { type: 9, value: 0 };
  // Plain switching uses 0 and 1, and clearing the alarm 0; the codes for lock and power-up start
  // at 11.
  const isMode = order.value > 1;
  const answer = await sendCommand()(id, order);
  // Success is announced to listeners outside this page. A failure raises the alert only for lock
  // and power-up orders, and not when the network is what broke.
  if (answer.ok) eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  else if (isMode && answer.code !== NetParams.networkBreak && isOpen()) void Alert.tell(answer.msg);
  return answer;
}

const readings = {
  temperature: text('temperature'),
  current: text('electricity'),
  voltage: text('voltage'),
  power: text('power'),
  energy: text('electricQuantity'),
  alarm: text('alertStatus'),
  warning: text('electricityStatus'),
};

interface Relay extends RelayModes, Record<keyof typeof readings, string> {
  status: number;
  version: string;
}

const relay: PanelSpec<Relay> = {
  fields: {
    ...readings,
    status: whole('status'),
    lock: whole('lock', { initial: -1 }),
    powerOnReset: whole('powerOnReset'),
    version: text('version'),
  },
  seed: ({ status }) => ({ status }),
  without: gone(readings),
  needsText: true,
  waits: true,
  // A lock fixes the state of the circuit: locked on implies status 1, locked off status 0.
  // Without a lock nothing follows for the status.
  implies: ({ lock }) => (lock === 0 || lock === 1 ? { status: lock } : {}),
  // Only requests that carry a `status` can be refused. If this also held for `lock`, a locked
  // relay could not be unlocked from here.
  refuse: (asked, { status, lock }) =>
    asked.status !== undefined && (status === 2 || lock !== -1) && '设备锁定，不可控制',
};

/** A circuit that is switched, measured, and can be locked. */
export default function OnePRelay() {
  const { isOpen } = useNavigation();
  // `send` is added here and not in the spec above because `command` needs `isOpen`, which comes
  // from a hook.
  const panel = usePanel({ ...relay, send: (id, attributes) => command(id, attributes, isOpen) });
  const { state, known, send } = panel;
  // Locked on counts as on whatever the status says; otherwise a status of 2 is passed on as it
  // is.
  const isOn = state.status === 1 || state.lock === 1;
  const status = isOn ? 1 : state.status;
  // A relay that is off carries no current, whatever it measured last.
  const flowing = (value: string) => (known.status === 0 || known.lock === 0 ? 0 : value || '-');

  const openSheet = useView({
    from: 'bottom',
    // With `known`, a mode that has not been reported is left unmarked in the sheet.
    render: (close) => (
      <RelaySheet modes={known} onChoose={(mode) => void send(mode)} onClose={() => close()} />
    ),
  });
  // An empty `alarm` is the request to clear it. The toast appears only if the command succeeded
  // and the page is still open.
  const clearAlarm = async () => {
    if ((await send({ alarm: '' })) && isOpen()) Toast.show('报警已清除');
  };
  return (
    <PowerPanel
      panel={panel}
      status={status}
      hideShare
      buttons={state.version ? [{ icon: 'tune', label: '锁定和上电', onPress: openSheet }] : []}
    >
      <View style={styles.above}>
        <GlassReadings
          columns={3}
          readings={[
            { name: '温度', icon: 'device_thermostat', value: state.temperature || '-', unit: '℃' },
            { name: '电流', icon: 'electric_bolt', value: flowing(state.current), unit: 'A' },
            { name: '电压', icon: 'bolt', value: flowing(state.voltage), unit: 'V' },
            { name: '功率', icon: 'speed', value: flowing(state.power), unit: 'W' },
            { name: '电量', icon: 'electric_meter', value: state.energy || '-', unit: 'kWh' },
          ]}
        />
        <WarningCard warnings={[{ text: state.warning }, { text: state.alarm, onClear: clearAlarm }]} />
        <Text kind="extra" center color={Colors.white} style={styles.version}>
          {`版本:  ${state.version || '未知'}`}
        </Text>
      </View>
      <PowerSwitch status={status} onPress={() => void send({ status: state.status === 1 ? 0 : 1 })} />
    </PowerPanel>
  );
}

const styles = StyleSheet.create({
  // As high as with two warnings, so that the switch stays where it is.
  above: { minHeight: 236, gap: 12 },
  version: { marginTop: 2 },
});
