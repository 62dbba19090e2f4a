import { AnswerArea } from '../../../components/loading/AnswerArea';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { FootButton } from '../../../components/FootButton';
import { NameAndPlace } from '../../../components/NameAndPlace';
import { Page } from '../../../components/page/Page';
import { Row, Rows, RowView } from '../../../components/form/Rows';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import { callCloud } from '../../../network/callCloud';
import { eventBus } from '../../../utils/eventBus';
import { Alert, Toast } from '../../../utils/overlays';

export default function ControllerSetting() {
  const { controlId: id = '' } = useParams<'ControllerSetting'>();
  const { push, popToTop } = useNavigation();
  const { status, reason, result = {}, reload } = useAnswer('controllerSetting', { id });
  const { name = '', producerName = '', location, mac = '' } = result;
  const getwayData = { id, name };

  const unbind = async () => {
    const question = `确认解绑控制器 : ${name} ? 解绑控制器后，控制器所连接的设备都会被解绑。`;
    if (!(await Alert.confirm(question, '解绑'))) return;
    if (!(await callCloud('deleteContoller', { id }, { spinner: true })).ok) return;
    eventBus.emit(NotificationKeys.kRoomInfoNotification);
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    Toast.show('解绑成功');
    popToTop();
  };

  return (
    <Page
      backTitle="控制器设置"
      scroll={status === 'ready'}
      footer={status === 'ready' && <FootButton isFooter text="解绑控制器" onPress={() => void unbind()} />}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Rows>
          <RowView>
            <ItemPicture size={40} />
            <NameAndPlace kind="row" name={name} />
          </RowView>
          <Row
            label="生产商"
            value={producerName}
            onPress={() => push('ControllerSetting_Producer', { name, producerName })}
          />
          <Row
            label="位置"
            // People may have typed several lines.
            value={location?.replace(/\s+/g, ' ')}
            onPress={() => push('ControllerSetting_Location', { getwayData, callBack: reload })}
          />
          <Row
            label="功能停启用"
            onPress={() => push('ControllerSetting_StartUsing', { name, getwayId: id, callBack: reload })}
          />
          <Row
            label="固件升级"
            onPress={() => push('ControllerSetting_HardwareUpdate', { controlData: getwayData })}
          />
        </Rows>
        <Rows>
          <Row label="MAC" value={mac} onPress={() => push('ControllerSetting_Mac', { mac })} />
        </Rows>
      </AnswerArea>
    </Page>
  );
}
