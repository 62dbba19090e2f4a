/*
 * Passes the network's name, BSSID and password to the native provisioning call, then binds the
 * device that answers to the account. Both steps run inside useJourney under one abort signal, and
 * the progress triple moves forward between them. A failure in either step ends in one dialog,
 * which leads back to the password screen or down to the guide.
 */
import { useState } from 'react';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import { TevoConnectWifiUtils } from '../../../native/nearby/wifi';
import { eventBus } from '../../../utils/eventBus';
import { Alert } from '../../../utils/overlays';
import { bindDevice } from './bindDevice';
import { ProgressPage, type Progress } from './ProgressPage';
import { showBound } from './showBound';
import { useJourney } from './useJourney';

const failure = {
  title: '配网失败',
  message: '请检查网络或Wifi密码是否正确后重新进行配网。您也可以尝试使用AP配网。',
};

/** The phone hands its own Wi-Fi to a device that waits for it. */
export default function WiFiConnecting() {
  const { ssid = '', bssid = '', password = '', ...device } = useParams<'WiFiConnecting'>();
  const navigation = useNavigation();
  const [progress, setProgress] = useState<Progress>([1, 0, 0]);

  const handleFailMessage = async (reason: { title: string; message: string }) => {
    const buttons = [{ text: '取消' }, { text: 'AP配网' }];
    const choice = await Alert.open({ ...reason, buttons, mustAnswer: true });
    // Choice 1 is the second button. The guide still lies below this screen and hears the event,
    // so it has switched to way 2 by the time the pop uncovers it.
    if (choice === 1) eventBus.emit(NotificationKeys.kConnectTypeChangedNoti);
    // To go on by hotspot, the password screen closes too, down to the guide.
    navigation.pop(choice === 1 ? 2 : 1);
  };

  useJourney(async (signal) => {
    const joined = await new Promise<string | undefined>((resolve) => {
      const stop = TevoConnectWifiUtils.startConnectWifi(ssid, bssid, password, resolve);
      signal.addEventListener('abort', stop);
    });
    // An empty result means that no device joined, and [0, 0, 0] hides all three lines behind the
    // dialog.
    if (!joined) {
      setProgress([0, 0, 0]);
      return handleFailMessage(failure);
    }
    setProgress([2, 2, 1]);
    const binding = await bindDevice(device.wifiDeviceType, joined, { signal, refusals: [-1] });
    // No binding at all ends the journey silently; a refusal comes as a title and message instead
    // of `bound`.
    if (!binding) return;
    if (!('bound' in binding)) return handleFailMessage(binding);
    setProgress([2, 2, 2]);
    showBound(binding.bound, device, navigation);
  });

  return (
    <ProgressPage
      progress={progress}
      lines={[
        ['手机连接设备中...', '手机连接设备成功'],
        ['设备连接网络中…', '设备连接网络成功'],
        ['设备绑定账户中…', '设备添加成功'],
      ]}
    />
  );
}
