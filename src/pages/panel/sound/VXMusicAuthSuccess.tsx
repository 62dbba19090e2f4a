import { ResultPage } from '../../../components/page/ResultPage';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';

/** Tells whether a music box may now control the devices that were chosen. */
export default function VXMusicAuthSuccess() {
  const { deviceId = '', serialNumber, isFromQRBind, isSuccess, msg } = useParams<'VXMusicAuthSuccess'>();
  const { replace, pop, popToTop } = useNavigation();
  const showBox = () => {
    if (isFromQRBind) replace('VXMusicBox', { deviceData: { deviceId, serialNumber } });
    // Also closes the settings below, which leads back to the panel of the box.
    else pop(2);
  };
  return (
    <ResultPage
      title="授权"
      isDone={Boolean(isSuccess)}
      result={isSuccess ? '授权成功' : '授权失败'}
      first={{ text: '去查看新设备', onPress: showBox }}
      second={{ text: '返回首页', onPress: popToTop, isFramed: true }}
    >
      <Text center>{isSuccess ? '开始体验智慧生活吧~' : msg}</Text>
    </ResultPage>
  );
}
