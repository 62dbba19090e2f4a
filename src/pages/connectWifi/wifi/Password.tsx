/*
 * Collects the name and password of the Wi-Fi for the device and hands them to one of two flows,
 * by hotspot or directly. The form follows the phone's network through watchWifi and fills in a
 * remembered password, but leaves alone what was typed for the same network. The network last seen
 * and the local network permission live in refs, because they are read on demand and need no new
 * render.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Linking, StyleSheet } from 'react-native';
import { ConfirmRow } from '../../../components/ConfirmRow';
import { ConnectField } from '../ConnectField';
import { ConnectPage } from '../ConnectPage';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useReturnFromBackground } from '../../../native/notices/useReturnFromBackground';
import { tonesLight } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import { TevoConnectWifiUtils, watchWifi, type WifiNetwork } from '../../../native/nearby/wifi';
import { Alert } from '../../../utils/overlays';
import { rememberedPasswords, rememberPassword } from './wifiPasswords';

/** Asks for the household's Wi-Fi, which the device is to join. */
export default function WiFiPassword() {
  const {
    title,
    connectWifiType,
    apName = '',
    apPassword = '',
    apPrefix = '',
    ...device
  } = useParams<'WiFiPassword'>();
  const { push } = useNavigation();
  const isHotspot = connectWifiType === 2;
  const [ssid, setSsid] = useState('');
  const [password, setPassword] = useState('');
  const [rememberPass, setRememberPass] = useState(true);
  /** The network that the phone is in; the form may name another one. */
  const phone = useRef<WifiNetwork>(undefined);
  // Starts as true, so the form is not blocked before the first answer has come.
  const mayUseNetwork = useRef(true);

  const take = useEffectEvent(async (network: WifiNetwork) => {
    // By hotspot, the phone may already be in the device's own network, which must not replace the
    // household's name in the form.
    if (isHotspot && network.ssid.includes(apPrefix)) return;
    const before = phone.current;
    // Stored before the early return, so the BSSID stays current even when the form is left as it
    // is, and before the await, so the check after it can notice a newer network.
    phone.current = network;
    // What somebody has typed stays until the phone is in another network.
    if (before ? network.ssid === before.ssid : ssid) return;
    setSsid(network.ssid);
    // On the first report the field may hold a password typed before it came, so only a real
    // change of network clears it.
    if (before) setPassword('');
    const remembered = (await rememberedPasswords()).get(network.ssid);
    // Reading the store takes time. The password is dropped if the phone has moved on meanwhile,
    // and gives way to anything typed during the wait.
    if (remembered && phone.current.ssid === network.ssid) setPassword((typed) => typed || remembered);
  });
  useEffect(() => watchWifi((network) => void take(network)), []);

  const askForNetwork = () =>
    void TevoConnectWifiUtils.requestLocalNetworkAuth().then(
      (isAllowed) => (mayUseNetwork.current = isAllowed),
    );
  useEffect(askForNetwork, []);
  useReturnFromBackground(askForNetwork, { orDialog: true });

  const nextStep = async () => {
    if (!mayUseNetwork.current) {
      const choice = await Alert.open({
        title: '提示',
        message: '配网前请先打开小岫管家的[本地网络]权限,否则无法成功配网。',
        buttons: [{ text: '知道了' }, { text: '前往设置' }],
      });
      if (choice !== 1) return;
      // Takes the permission as given from here on; askForNetwork runs again on the return to the
      // app and corrects it.
      mayUseNetwork.current = true;
      return void Linking.openSettings();
    }
    if (isHotspot) {
      if (!ssid || !password) return Alert.tell('请输入Wifi名称和密码', '知道了');
      push('WiFiUDPPrepare', { ...device, ssid, password, apName, apPassword, apPrefix });
    } else {
      const { bssid } = phone.current ?? {};
      // The direct way needs the BSSID of the phone's current network. The name cannot be edited
      // in this mode, so both belong together. An empty password passes, unlike by hotspot.
      if (!ssid || !bssid) return Alert.tell('请确认您当前已连接Wifi网络。', '知道了');
      push('WiFiConnecting', { ...device, ssid, bssid, password });
    }
    // Reached only when the checks above have passed, so incomplete entries are not remembered.
    if (rememberPass) await rememberPassword(ssid, password);
  };

  return (
    <ConnectPage backTitle={title} verb={isHotspot ? '下一步' : '一键配网'} onPress={() => void nextStep()}>
      <ConnectField label="WiFi名称" value={ssid} onChangeText={setSsid} editable={isHotspot}>
        <Touchable hitSlop={12} onPress={() => TevoConnectWifiUtils.gotoSystemWifiList()}>
          <Text bold color={Colors.newBtnBlueBg}>
            更换WiFi
          </Text>
        </Touchable>
      </ConnectField>
      <ConnectField label="WiFi密码" value={password} onChangeText={setPassword} isPassword />
      {isHotspot && (
        <Text kind="extra" color={tonesLight.second} style={styles.hint}>
          注意:请输入设备所要连接的WiFi网络的密码。
        </Text>
      )}
      <ConfirmRow text="记住密码" isOn={rememberPass} onPress={() => setRememberPass(!rememberPass)} />
    </ConnectPage>
  );
}

const styles = StyleSheet.create({
  hint: { marginTop: 12 },
});
