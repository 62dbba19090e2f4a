/*
 * Lists the device types that the cloud knows and sends the chosen one to its own flow. Both
 * routes replace this screen, so going back from them does not return to the catalogue.
 */
import { TypeCatalogue } from '../../../components/gateway/TypeCatalogue';
import { useAnswer } from '../../../components/loading/useAnswer';
import type { WifiDeviceType } from '../../../contract/connectWifi/provisioning';
import { useNavigation } from '../../../navigation/useNavigation';
import { Toast } from '../../../utils/overlays';

/** Asks what kind of device is to get the household's Wi-Fi. */
export default function WiFiDeviceCategory() {
  const { replace } = useNavigation();
  const answer = useAnswer('getWifiDeviceType', {});

  const choose = ({ code, name, img, ...instructions }: WifiDeviceType) => {
    // Type code 310 is tested first, so it wins even when `code` is 2. Both values go through
    // String, so 2 and '2' count alike.
    if (String(instructions.typeCode) === '310') replace('TTLockScanRemind');
    else if (String(code) === '2')
      replace('WiFiGuide', { ...instructions, deviceName: name, deviceIcon: img });
    else Toast.show('该类型设备将在后续版本集成，敬请期待。', 1500);
  };
  return (
    <TypeCatalogue
      answer={answer}
      groups={answer.result?.map(({ name, list }) => ({
        name,
        types: list?.map((type) => ({ name: type.name, picture: type.img, onPress: () => choose(type) })),
      }))}
      none="暂无可配网的设备类型"
    />
  );
}
