/*
 * Draws one controller as a card: a heading that can be swiped for renaming and, unless it is
 * folded, a line for each id in `controller.devices`. The controller carries ids only; each line
 * fetches its record from the `devices` store and sends a new level through `useLevel` on that
 * same store. What a line offers depends on the controller's `attributeTypeName`, not on the
 * device's own. Folding and renaming are reported to the parent through callbacks, while a changed
 * device type is announced on the event bus.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { RowSwitch } from '../../components/cards/quickControls';
import { SwipeRow, useRowActions } from '../../components/cards/SwipeRow';
import { DeviceLine, StatusPill } from '../../components/gateway/DeviceRow';
import { openPanelOf } from '../../components/gateway/openPanelOf';
import { useLevel } from '../../components/gateway/useLevel';
import { useRow, type RowStore } from '../../components/list/rowStore';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { radius } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { ControllerChild, ControllerRecord } from '../../contract/gateway/gatewayDevices';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { InputDialog, Toast } from '../../utils/overlays';
import { chooseDeviceType } from './chooseDeviceType';

/** The devices are in a store of their own, so that a change redraws only the device. */
export interface Controller extends Omit<ControllerRecord, 'children'> {
  /**
   * Just the ids, in the order in which the lines are drawn; the records are in the `RowStore`,
   * under the id as a string.
   */
  devices: Id[];
  /**
   * A missing value counts as unfolded, so the devices show.
   */
  isFolded?: boolean;
}

/** `value` is 1 while the device is on, as in other lists of a gateway. */
export type Driven = ControllerChild & { value: number };

/**
 * Compared with the controller's `attributeTypeName`. These kinds get both a switch and the button
 * that changes a device's type; a relay controller gets the switch alone.
 */
const lightControllers = [
  'multi-function-rgb-light-controller',
  'multi-function-cct-light-controller',
  'multi-function-light-controller',
];

interface Props {
  controller: Controller;
  devices: RowStore<Driven>;
  /**
   * The card keeps no fold state of its own: it draws `controller.isFolded`, so the parent has to
   * pass a changed controller.
   */
  onFold: () => void;
  /**
   * Called only after the cloud has accepted the name. The card goes on showing the old name until
   * the parent passes a new one.
   */
  onRenamed: () => void;
}

/** A controller with the devices that it drives. */
export function ControllerCard({ controller, devices, onFold, onRenamed }: Props) {
  const { colors } = useTheme();
  const { deviceId, name, isFolded } = controller;
  const rename = async () => {
    const text = await InputDialog.open({ title: '请输入新名称', value: name });
    // No text and an empty text both end here, before any request.
    if (!text) return;
    const answer = await callCloud('deviceEdit', { deviceId, name: text }, { spinner: true });
    if (answer.ok) onRenamed();
  };
  return (
    <Card style={styles.card}>
      <SwipeRow width={88} actions={[{ text: '重命名', onPress: () => void rename() }]}>
        <View style={[styles.head, { backgroundColor: colors.themeBg }]}>
          <Head controller={controller} />
          <Touchable label={`${name}的设备`} aria-expanded={!isFolded} onPress={onFold} style={styles.fold}>
            <Icon
              name={isFolded ? 'keyboard_arrow_up' : 'keyboard_arrow_down'}
              size={22}
              color={colors.themeText}
            />
          </Touchable>
        </View>
      </SwipeRow>
      {!isFolded &&
        controller.devices.map((id) => (
          <DeviceOf key={id} id={id} devices={devices} controller={controller} />
        ))}
    </Card>
  );
}

/**
 * Presses on the heading open the controller's page. `rowActions` is spread after `label` and
 * `onPress`, so a property of the same name in it would win over these.
 */
function Head({ controller }: Pick<Props, 'controller'>) {
  const { push } = useNavigation();
  const rowActions = useRowActions();
  const { deviceId, name, controllerSerialNumber } = controller;
  return (
    <Touchable
      label={name}
      onPress={() => push('GatewayInfo', { deviceId, title: name })}
      {...rowActions}
      style={styles.name}
    >
      <NameAndPlace kind="row" name={name} place={controllerSerialNumber} />
    </Touchable>
  );
}

interface DeviceProps extends Pick<Props, 'devices' | 'controller'> {
  id: Id;
}

/**
 * Looks the device up before `DrivenDevice` is drawn, because the hooks in there need a record and
 * can't be called conditionally. An id without a row in the store draws nothing.
 */
function DeviceOf({ id, ...rest }: DeviceProps) {
  const device = useRow(rest.devices, String(id));
  return device && <DrivenDevice device={device} {...rest} />;
}

function DrivenDevice({ device, devices, controller }: Omit<DeviceProps, 'id'> & { device: Driven }) {
  const { tones } = useTheme();
  const navigation = useNavigation();
  const [level, send] = useLevel(devices, device.deviceId, device, { spinner: true });
  const { deviceId, name, attributeTypeName } = device;
  const { attributeTypeName: kind = '', controllerSerialNumber } = controller;
  // A controller without a type has `kind` '' and so gets neither the switch nor the type button.
  const isLight = lightControllers.includes(kind);
  const isSwitched = isLight || kind === 'multi-function-relay-controller';
  // `Number` makes the text '0' count as offline, which would be truthy by itself. A missing value
  // becomes NaN and counts as offline, too.
  const isOffline = !Number(device.onLine);

  // A locked device only shows the message and sends nothing. Otherwise the level is flipped: any
  // level other than 0 sends 0, and 0 sends 1.
  const toggle = () => (Number(device.islock) ? Toast.show('当前设备被锁定') : send(level ? 0 : 1));
  // Asks for the possible types, lets the user choose one and sends the change; a failed request
  // or no choice ends it early. In the change, `deviceId` is this device and `targetDeviceId` is
  // the `deviceId` of the chosen type.
  const changeType = async () => {
    const found = await callCloud('getCategoryList', { deviceId }, { spinner: true, whenLeft: 'end' });
    if (!found.ok) return;
    const chosen = await chooseDeviceType(found.result ?? [], attributeTypeName);
    if (!chosen) return;
    const change = {
      controllerSerialNum: controllerSerialNumber,
      deviceId,
      targetDeviceId: chosen.deviceId,
      newAttributeTypeName: chosen.attributeTypeName,
    };
    const answer = await callCloud('changeDeviceType', change, { spinner: true });
    // Other lists open the device by its type, too.
    if (answer.ok) eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  };
  // The order of the tests matters: an io controller shows the status text even while the device
  // is offline, and for other kinds being offline replaces the switch. The type button is outside
  // this choice, so it stays for an offline light.
  return (
    <View>
      <View style={[styles.split, { backgroundColor: tones.line }]} />
      <DeviceLine
        device={device}
        grey={isOffline || (isSwitched && !level)}
        onPress={() => openPanelOf(device, navigation)}
      >
        {kind === 'multi-function-io-controller' ? (
          <StatusPill text={device.statusText} />
        ) : isOffline ? (
          <Text color={tones.offline}>离线</Text>
        ) : (
          isSwitched && <RowSwitch label={name} value={level} onPress={toggle} />
        )}
        {isLight && (
          <Touchable label={`${name}的设备类型`} onPress={() => void changeType()} style={styles.more}>
            <Icon name="more_horiz" size={22} color={tones.quiet} />
          </Touchable>
        )}
      </DeviceLine>
    </View>
  );
}

/**
 * In `more`, the icon of 22 in a width of 44 leaves (44 - 22) / 2 = 11 on each side; the margin of
 * -11 moves the icon's edge to where the line's content ends.
 */
const styles = StyleSheet.create({
  // Cuts off the heading, which a swipe moves aside.
  card: { padding: 0, overflow: 'hidden' },
  head: { minHeight: 64, flexDirection: 'row', borderRadius: radius.card },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  fold: { width: 54, alignItems: 'center', justifyContent: 'center' },
  split: { height: 1, marginHorizontal: 16 },
  more: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -11 },
});
