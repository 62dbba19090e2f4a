/*
 * Sends a network's name and password to a lock and waits for its verdict. Calls to the lock give
 * no result here: answers come back as events, one kind for each network seen and one for the
 * outcome of the setup. The scan starts on opening, and the first network seen fills an empty
 * name. The sheet for choosing listens for itself, so its list keeps growing while it's open.
 * Success closes several screens at once, while a failure keeps the form as it was typed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { ConnectField } from '../ConnectField';
import { ConnectPage } from '../ConnectPage';
import { SpinnerView } from '../../../components/overlays/feedback';
import { ChoiceRow } from '../../../components/form/Rows';
import { Sheet } from '../../../components/Sheet';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import { tonesLight } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import { TevoTTLockUtils, type LockEvents } from '../../../native/nearby/doorLock';
import { eventBus } from '../../../utils/eventBus';
import { Alert, openView, Toast } from '../../../utils/overlays';
import { useBluetooth } from '../../../native/nearby/useBluetooth';

const notes = `1.请确认手机蓝牙已开启，门锁处于唤醒状态并处于手机蓝牙范围内
2.此设备只支持2.4GHz WiFi网络连接使用，如果你的WiFi是5GHz WiFi网络，请先切换再设置`;

/** The networks that the lock sees, each once. */
function useNetworks(known: string[], onSeen?: (name: string) => void) {
  // `known` is only the starting list; later changes to that argument are ignored.
  const [names, setNames] = useState(known);
  const add = useEffectEvent(({ state, result }: LockEvents['SetWifiList']) => {
    // The state is compared as text, so 1 and "1" both count. An event without a name adds
    // nothing.
    if (String(state) !== '1' || !result) return;
    // A network reported twice keeps the same array, which spares a render and keeps the names
    // unique, as the rows use them as keys. `onSeen` is still called for a repeat.
    setNames((now) => (now.includes(result) ? now : [...now, result]));
    onSeen?.(result);
  });
  useEffect(() => TevoTTLockUtils.on('SetWifiList', (event) => add(event)), []);
  return names;
}

/**
 * Gives the first problem, or undefined if both can be sent. A password of 7 characters is refused
 * and one of 8 passes; the field itself stops at 16.
 */
function missing(name: string, password: string) {
  if (!name) return '请输入WiFi名称';
  if (!password) return '请输入WiFi密码';
  return password.length < 8 ? 'WiFi密码不可少于8位' : undefined;
}

/** Gives a lock the household's Wi-Fi, over Bluetooth. */
export default function TTLockWifiConfig() {
  const { pop } = useNavigation();
  const { lockData = '', popNum } = useParams<'TTLockWifiConfig'>();
  const [name, setName] = useState('');
  const [password, setPassword] = useState('');
  const [isSending, setSending] = useState(false);
  // Only an empty name is filled, so typed text is never replaced. If somebody clears the field,
  // the next network reported fills it again.
  const names = useNetworks([], (seen) => setName((now) => now || seen));

  useBluetooth();
  const settle = useEffectEvent(({ state }: LockEvents['SetWifiConfig']) => {
    // Comes before the check of the state, so that the form is freed after a failure as well and
    // can be sent again.
    setSending(false);
    if (String(state) !== '1') {
      return void Alert.tell('请确认设备处于唤醒状态，且处于手机蓝牙范围内。', '好的', '设备WiFi配置异常');
    }
    Toast.show('操作成功');
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    // How many screens to close is up to the opener, as only it knows how many steps lie below.
    pop(popNum);
  });
  useEffect(() => {
    TevoTTLockUtils.scanWifi(lockData);
    // What `on` returns is the effect's cleanup, so the listener ends with the screen or when the
    // lock's data changes.
    return TevoTTLockUtils.on('SetWifiConfig', (event) => settle(event));
  }, [lockData]);

  const choose = async () => {
    Keyboard.dismiss();
    // Scans anew, since networks may have changed since the screen opened. What was seen so far is
    // handed to the sheet, so it needn't start empty.
    TevoTTLockUtils.scanWifi(lockData);
    const chosen = await openView<string>({
      from: 'bottom',
      render: (close) => <Networks known={names} chosen={name} onChoose={close} />,
    });
    // Cancelling closes the sheet without a name, and the field then keeps its text.
    if (chosen) setName(chosen);
  };
  const send = () => {
    const problem = missing(name, password);
    if (problem) return Toast.show(problem);
    Keyboard.dismiss();
    // Set before the command goes out. It makes further presses do nothing until `settle` clears
    // it.
    setSending(true);
    TevoTTLockUtils.setWifiConfig(name, password, lockData);
  };
  return (
    <ConnectPage backTitle="设备配网" verb="下一步" isReady={!isSending} onPress={() => isSending || send()}>
      <ConnectField
        label="WiFi名称"
        value={name}
        onChangeText={setName}
        maxLength={32}
        placeholder="请输入WiFi名称"
      >
        <Touchable onPress={choose} hitSlop={12}>
          <Text bold color={Colors.newBtnBlueBg}>
            选择WiFi
          </Text>
        </Touchable>
      </ConnectField>
      <ConnectField
        label="WiFi密码"
        value={password}
        onChangeText={setPassword}
        maxLength={16}
        placeholder="请输入密码"
        isPassword
      />
      <Text kind="extra" color={tonesLight.second} style={styles.notes}>
        {notes}
      </Text>
      {/* Covers only the form, so that people can go back: a lock may never answer. */}
      {isSending && <SpinnerView open options={{ text: '正在配置网络' }} />}
    </ConnectPage>
  );
}

/**
 * `onChoose` without a name means cancelled.
 */
interface NetworksProps {
  known: string[];
  chosen: string;
  onChoose: (name?: string) => void;
}

/** The networks to choose from; more may appear while the sheet is open. */
function Networks({ known, chosen, onChoose }: NetworksProps) {
  // The sheet has its own listener because `known` is a copy from when it was opened; networks
  // seen later reach it only this way.
  const names = useNetworks(known);
  return (
    <Sheet title="正在扫描附近WIFI" done="取消" onDone={() => onChoose()}>
      {names.map((name) => (
        <ChoiceRow key={name} label={name} on={name === chosen} onPress={() => onChoose(name)} />
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  notes: { marginTop: 24, lineHeight: 24 },
});
