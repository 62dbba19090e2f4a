/*
 * Shows one Wi-Fi lock and works it through the cloud. The spec below ties the page's fields to
 * the cloud's attribute names, and usePanel turns it into the known values and the send, set and
 * reload calls used here. A slide or a switch passes a single changed field to send, which picks
 * the matching request. Pages opened from here report back in two ways: the auto-lock page calls a
 * refresh callback, and the deletion of the lock arrives as an event that closes this page.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../../components/page/ScrollArea';
import { Icon, type IconName } from '../../../../components/art/Icon';
import { Card } from '../../../../components/Card';
import { Row, Rows, SwitchRow } from '../../../../components/form/Rows';
import { Battery } from '../../../../components/panel/Battery';
import { flag, whole, type Attributes, type Field } from '../../../../components/panel/fields';
import { Panel } from '../../../../components/panel/Panel';
import { SlideToUnlock } from '../../../../components/panel/SlideToUnlock';
import { usePanel, type PanelSpec } from '../../../../components/panel/usePanel';
import { Text } from '../../../../components/Text';
import { Touchable } from '../../../../components/Touchable';
import { NotificationKeys } from '../../../../config/constants';
import { space } from '../../../../config/look';
import type { Id } from '../../../../contract/call';
import { BottomSafeMargin } from '../../../../native/screen/screen';
import { useNavigation } from '../../../../navigation/useNavigation';
import { callCloud } from '../../../../network/callCloud';
import { useHues } from '../../../../store/hues';
import { useEvent } from '../../../../utils/eventBus';
import { sameId } from '../../../../utils/ids';
import { Toast } from '../../../../utils/overlays';
import { DoorPicture } from './DoorPicture';

/** A switch that is sent as 1 for on and 2 for off. */
const choice = (wire: string): Field<boolean> => ({ ...flag(wire), write: (on) => (on ? 1 : 2) });

/**
 * Each field pairs a name used on this page with the attribute name in the cloud. The send method
 * below receives the attribute names, so renaming one means changing it in both places.
 */
const lock: PanelSpec<{
  /**
   * Undefined is a real value here, not just a gap before loading: slide sets it when a request
   * fails, which is why the field is cast below.
   */
  isOpen: boolean | undefined;
  battery: number;
  sound: boolean;
  saving: boolean;
  /**
   * Unlike the battery, this is read without a minimum, because the settings page stores -1 for a
   * lock that never locks itself.
   */
  autoLockTime: number;
}> = {
  fields: {
    isOpen: flag('lockState') as Field<boolean | undefined>,
    battery: whole('electricQuantity', { min: 0 }),
    sound: choice('lockSound'),
    saving: choice('powerSavingMode'),
    autoLockTime: whole('autoLockTime'),
  },
  load: (deviceId, options) => callCloud('getWifiLockDetail', { deviceId }, options),
  // Makes one request per call: lockState goes first, then lockSound, then powerSavingMode, and
  // whatever else the change holds is dropped. Callers must therefore change one field at a time.
  // The auto-lock time isn't handled here, since its own page saves it.
  send(deviceId: Id, { lockState, lockSound, powerSavingMode }: Attributes) {
    // Compared with undefined because a falsy lockState is a request to lock, not a missing one.
    if (lockState !== undefined) {
      // The cloud answers only once the bolt has moved.
      const options = { spinner: true, timeout: 20, whenLeft: 'goOn' } as const;
      return callCloud(lockState ? 'wifiLockUnLock' : 'wifiLocklock', { deviceId }, options);
    }
    // Without lockSound the change must hold powerSavingMode, as the cast doesn't check it.
    // Switching the sound off, for example, arrives as lockSound 2 and is sent as type 6 with
    // value 2.
    const setting =
      lockSound === undefined
        ? { type: 10 as const, value: powerSavingMode as 1 | 2 }
        : { type: 6 as const, value: lockSound as 1 | 2 };
    return callCloud('wifiLockSetting', { deviceId, ...setting }, { spinner: true });
  },
};

/** A door's lock with Wi-Fi of its own. Codes, cards and fingers open it as well. */
export default function WifiDoorLock() {
  const panel = usePanel(lock);
  const { known, device, send, set, reload } = panel;
  const { push, pop, closeAbove } = useNavigation();
  const deviceId = device?.deviceId ?? '';
  // The configuration page emits this while it still lies above the panel, so the pages above are
  // closed before pop leaves the panel itself. The id is compared so that the deletion of another
  // lock leaves this page open.
  useEvent(NotificationKeys.kLockDeletedNotification, (id) => {
    if (!sameId(id, deviceId)) return;
    closeAbove();
    pop();
  });

  // Here isOpen is the state asked for, not the present one.
  const slide = async (isOpen: boolean) => {
    if (await send({ isOpen })) return Toast.show(isOpen ? '开锁成功' : '关锁成功');
    // The bolt may have moved despite the failed request, so its state is unknown until the lock reports it.
    set({ isOpen: undefined });
    // Comes after the state is cleared, so that the old state isn't shown as fact while the answer
    // is awaited.
    await reload();
  };
  const toggle = async (name: 'sound' | 'saving') => {
    // A value that isn't known can't be inverted: !undefined is true, so a tap would switch the
    // setting on whatever its real state.
    if (known[name] === undefined) return panel.seek();
    if (await send({ [name]: !known[name] })) await reload();
  };
  // The slider and the sound switch are hidden only once power saving is known to be on. While it
  // is still undefined, both are shown.
  return (
    <Panel panel={panel}>
      <ScrollArea contentContainerStyle={styles.page}>
        <DoorPicture isOpen={known.isOpen} />
        <View style={styles.battery}>
          <Battery percent={known.battery} />
        </View>
        {!known.saving && (
          <View style={styles.slide}>
            <SlideToUnlock isOpen={known.isOpen} onSlide={(isOpen) => void slide(isOpen)} />
          </View>
        )}
        <Card style={styles.keys}>
          <Key
            text="密码"
            icon="dialpad"
            onPress={() => push('WifiDoorPwdPage', { deviceId, title: '密码设置' })}
          />
          <Key
            text="IC卡"
            icon="badge"
            onPress={() => push('WifiDoorUnlockModePage', { deviceId, title: 'IC卡设置', unlockType: 1 })}
          />
          <Key
            text="指纹"
            icon="fingerprint"
            onPress={() => push('WifiDoorUnlockModePage', { deviceId, title: '指纹设置', unlockType: 2 })}
          />
        </Card>
        <Rows>
          {!known.saving && (
            <SwitchRow label="开锁声音" value={known.sound} onPress={() => void toggle('sound')} />
          )}
          <SwitchRow label="省电模式" value={known.saving} onPress={() => void toggle('saving')} />
          <Row
            label="自动闭锁"
            onPress={() =>
              push('WifiDoorLockSetting', {
                deviceId,
                autoLockTime: known.autoLockTime,
                _onRefresh: () => void reload(),
              })
            }
          />
          <Row label="门锁配置" onPress={() => push('WifiDoorLockConfig', { deviceId })} />
        </Rows>
      </ScrollArea>
    </Panel>
  );
}

/** A button that leads to the codes, cards or fingers that open the door. */
function Key({ text, icon, onPress }: { text: string; icon: IconName; onPress: () => void }) {
  const { blue } = useHues();
  // The disc's colour is the hue with two hex digits of opacity appended: 14 is 20 of 255, about
  // 8%. This works only while the hue is written as #rrggbb.
  return (
    <Touchable onPress={onPress} style={styles.key}>
      <View style={[styles.disc, { backgroundColor: `${blue}14` }]}>
        <Icon name={icon} size={26} color={blue} />
      </View>
      <Text kind="extra">{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 8, paddingBottom: BottomSafeMargin + 24 },
  battery: { height: 44, alignItems: 'center', justifyContent: 'center' },
  slide: { alignItems: 'center', marginBottom: 20 },
  keys: { flexDirection: 'row', marginHorizontal: space.page, paddingVertical: 8 },
  key: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 8 },
  disc: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
});
