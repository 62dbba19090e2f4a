/*
 * Offers a phone call to the service number that the page was opened with, and the way to the
 * feedback list.
 */
import { Row, Rows } from '../../components/form/Rows';
import { Page } from '../../components/page/Page';
import { dial } from '../../native/dial';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { Alert, Toast } from '../../utils/overlays';

/** The ways to the after-sales service. */
export default function AfterService() {
  // The default covers a page opened without `userData`; `call` then says that there is no number
  // yet.
  const { userData: { servicePhone } = {} } = useParams<'AfterService'>();
  const { push } = useNavigation();

  const call = async () => {
    if (!servicePhone) return Alert.tell('暂未获取到客服电话，请稍后再试', '确定');
    try {
      // Two failures differ: a device that can't dial gets the number to dial by hand, while an
      // exception is shown as a toast.
      const canDial = await dial(servicePhone);
      if (!canDial) await Alert.tell(`您的设备不支持该功能，请手动拨打 ${servicePhone}`, '确定');
    } catch (failure) {
      Toast.show(`出错了：${(failure as Error).message}`, 1500);
    }
  };

  return (
    <Page backTitle="售后服务">
      <Rows>
        <Row label="400热线" onPress={() => void call()} />
        <Row label="问题反馈" onPress={() => push('AfterSaleWorkOrder')} />
      </Rows>
    </Page>
  );
}
