/*
 * Gives the household's Wi-Fi to the device over its hotspot, then binds the device by the MAC
 * address that it reports. giveWifi and bindDevice run in this order because the second needs the
 * `mac` from the first. Their callbacks move the progress lines, while their results decide
 * between a dialog, a silent end and success.
 */
import { useState } from 'react';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { Alert, Toast } from '../../../utils/overlays';
import { bindDevice } from './bindDevice';
import { giveWifi } from './giveWifi';
import { ProgressPage, type Progress } from './ProgressPage';
import { showBound } from './showBound';
import { useJourney } from './useJourney';

const problems = { unsent: '数据发送出错。', failed: '数据出错。', unreadable: '数据解析出错' };

/** The phone is on the device's own hotspot and tells it the household's Wi-Fi. */
export default function WiFiUDPConnecting() {
  const { ssid, password, ...device } = useParams<'WiFiUDPConnecting'>();
  const navigation = useNavigation();
  const [progress, setProgress] = useState<Progress>([0, 0, 0]);

  const fail = async (title: string, message: string, button = '确定') => {
    await Alert.open({ title, message, buttons: [{ text: button }], mustAnswer: true });
    navigation.pop();
  };

  useJourney(async (signal) => {
    const outcome = await giveWifi(
      { ssid, password },
      {
        signal,
        onListening: () => setProgress([1, 0, 0]),
        // A problem here only shows a toast; the outcome of giveWifi decides whether the journey
        // goes on.
        onProblem: (kind) => Toast.show(problems[kind]),
      },
    );
    if (!outcome) return;
    if (outcome === 'broken') return fail('提示', '配网过程出错了，请稍后重试。', '知道了');
    // 'broken' is handled above, so any other string counts as a timeout and only an object with
    // `mac` gets past this line.
    if (typeof outcome === 'string') return fail('提示', '连接设备超时,请检查Wifi密码是否正确后重试。');

    setProgress([2, 1, 0]);
    // Code 1000 ends the binding here with the cloud's own message, whereas the direct way lists
    // only -1 and goes on asking after it.
    const binding = await bindDevice(device.wifiDeviceType, outcome.mac, {
      signal,
      refusals: [-1, 1000],
      onAnswer: () => setProgress([2, 2, 1]),
    });
    if (!binding) return;
    if (!('bound' in binding)) return fail(binding.title, binding.message);
    setProgress([2, 2, 2]);
    showBound(binding.bound, device, navigation, true);
  });

  return (
    <ProgressPage
      progress={progress}
      lines={[
        ['手机连接设备中...', '手机连接设备成功'],
        ['连接网络中…', '连接网络成功'],
        ['设备绑定账户中…', '设备添加成功'],
      ]}
    />
  );
}
