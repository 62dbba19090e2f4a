/*
 * Draws the row of one device under a gateway, with controls picked by the device's type: a
 * switch, a dimmer, a position slider, motion buttons or just a status text. Rows with a level
 * read and send it through useLevel and the shared store, while the motion buttons call the cloud
 * directly. Tapping a row opens the panel of its device. Locks are checked before anything is
 * sent, and the person is told why nothing happens.
 */
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { RowSwitch } from '../../components/cards/quickControls';
import { DeviceRow, StatusPill } from '../../components/gateway/DeviceRow';
import { DimmerRow } from '../../components/gateway/DimmerRow';
import { openPanelOf } from '../../components/gateway/openPanelOf';
import { useLevel } from '../../components/gateway/useLevel';
import type { RowStore } from '../../components/list/rowStore';
import { MotionIcon } from '../../components/panel/MotionButtons';
import { motions, type CurtainType } from '../../components/panel/motions';
import { Slider } from '../../components/Slider';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import { useTheme } from '../../store/hooks';
import { numberOf, parseJson } from '../../utils/json';
import { Toast } from '../../utils/overlays';

interface Props {
  device: GatewayChildRow;
  store: RowStore<GatewayChildRow>;
}

interface RowProps extends Props {
  onPress: () => void;
}

/** What to say of a relay whose own mode locks it on or off. */
function heldState({ attributeTypeName, deviceStatus }: GatewayChildRow) {
  // The lock is looked for only in the status of this kind of device; for others there is nothing
  // to say.
  if (attributeTypeName !== 'relay-1p') return undefined;
  const { lock } = parseJson<{ lock?: unknown }>(deviceStatus, {});
  // A lock of 1 or 0 picks its text. Without a number the key is -1, which has no entry, so the
  // result is undefined and the switch works as usual.
  return { 1: '为[锁定开]状态', 0: '[锁定关]状态' }[numberOf(lock) ?? -1];
}

function SwitchedRow({ device, store, onPress }: RowProps) {
  const [level, send] = useLevel(store, device.deviceId, device, { spinner: true });
  const toggle = () => {
    // Number is needed because islock may be text, and '0' would count as true by itself. This
    // lock is checked before the relay's own mode, and either one ends the tap without sending.
    if (Number(device.islock)) return Toast.show('当前设备被锁定');
    const held = heldState(device);
    if (held) return Toast.show(`当前设备${held},请将设备模式设置为[解除锁定]后再试!`, 2000);
    // Any level other than 0 is switched to 0, and 0 to 1.
    send(level ? 0 : 1);
  };
  return (
    <DeviceRow
      device={device}
      grey={level <= 0}
      onPress={onPress}
      control={<RowSwitch label={device.name} value={level} onPress={toggle} />}
    />
  );
}

function PositionRow({ device, store, onPress }: RowProps) {
  const { tones } = useTheme();
  const [level, send] = useLevel(store, device.deviceId, device);
  const isLocked = Boolean(Number(device.islock));
  // The slider is disabled while the device is locked and would stay silent, so this gesture
  // answers the attempt with a message. It starts after 4 points sideways and gives up after 12 up
  // or down, which leaves scrolling to the list. runOnJS keeps the callback on the JavaScript
  // thread, where Toast can be called.
  const tryAnyway = Gesture.Pan()
    .runOnJS(true)
    .enabled(isLocked)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onStart(() => Toast.show('设备已上锁，暂无法控制。'));
  // The level is how far the device is closed: 0 at the left end is fully open, 100 at the right
  // fully closed. It is sent on release only, without decimals, so 45.8 goes out as 45.
  return (
    <DeviceRow
      device={device}
      onPress={onPress}
      strip={
        <GestureDetector gesture={tryAnyway} touchAction="pan-y">
          <View>
            <View style={styles.ends}>
              <Text kind="extra" color={tones.second}>
                全开
              </Text>
              <Text kind="extra" color={tones.second}>
                全关
              </Text>
            </View>
            <Slider
              label={device.name}
              textOf={(percent) => `关闭${percent}%`}
              value={level}
              disabled={isLocked}
              onSlidingComplete={(value) => send(Math.trunc(value))}
            />
          </View>
        </GestureDetector>
      }
    />
  );
}

/** A curtain whose motor is controlled by radio, and doesn't report its position. */
function RadioRow({ device, type, onPress }: Omit<RowProps, 'store'> & { type: CurtainType }) {
  const { colors, tones } = useTheme();
  // There is no level to keep, hence no store: a button sends its command from motions, and the
  // row looks the same afterwards.
  const { deviceId, name } = device;
  return (
    <DeviceRow
      device={device}
      onPress={onPress}
      strip={
        <View style={styles.motions}>
          {motions[type].map(({ icon, text, command }) => (
            <Touchable
              key={text}
              label={`${name}${text}`}
              onPress={() =>
                void callCloud('controlCommon', { deviceId, status: command }, { spinner: true })
              }
              style={[styles.motion, { backgroundColor: tones.well }]}
            >
              <MotionIcon icon={icon} size={24} color={colors.themeText} />
            </Touchable>
          ))}
        </View>
      }
    />
  );
}

/** A device under a gateway, with the controls for its `type`. */
export function ChildRow({ device, store }: Props) {
  const navigation = useNavigation();
  const row = { device, store, onPress: () => openPanelOf(device, navigation) };
  // The type may be text, so it is converted first. A missing or unknown one ends in the default,
  // which shows the status and offers no control.
  switch (Number(device.type)) {
    case 1:
      return <SwitchedRow {...row} />;
    case 2:
      return <DimmerRow id={device.deviceId} {...row} />;
    case 3:
      return <PositionRow {...row} />;
    // Types 4 and 5 share a row and differ only in the set of motions they offer.
    case 4:
      return <RadioRow {...row} type={1} />;
    case 5:
      return <RadioRow {...row} type={2} />;
    default:
      return (
        <DeviceRow device={device} onPress={row.onPress} control={<StatusPill text={device.statusText} />} />
      );
  }
}

/**
 * The negative margin of ends pulls the slider up towards its two captions, and a radius of 22 on
 * a 44 wide button makes it round.
 */
const styles = StyleSheet.create({
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6, marginBottom: -6 },
  motions: { flexDirection: 'row', justifyContent: 'space-between', paddingRight: 20, paddingVertical: 8 },
  motion: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
