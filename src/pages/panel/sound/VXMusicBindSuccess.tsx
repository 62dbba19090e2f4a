import { ResultPage } from '../../../components/page/ResultPage';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';

/** Shown after a music box was added to the house: offers to let it control other devices. */
export default function VXMusicBindSuccess() {
  const { deviceId = '', serialNumber } = useParams<'VXMusicBindSuccess'>();
  const { replace } = useNavigation();
  return (
    <ResultPage
      title="绑定成功"
      isDone
      result="绑定成功"
      first={{
        text: '授权',
        onPress: () => replace('VXMusicAuthorize', { deviceId, serialNumber, isFromQRBind: true }),
      }}
      second={{
        text: '稍后再说',
        onPress: () => replace('VXMusicBox', { deviceData: { deviceId, serialNumber } }),
      }}
    >
      <Text center>是否授权声岚进行设备控制?</Text>
    </ResultPage>
  );
}
