/*
 * Lists the controllers of one gateway and decides which screen each gesture opens. The gateway's
 * `attributeType` picks between the serial screens and the learning ones, and it is passed on so
 * that the next screen can decide in the same way.
 */
import { asDevice } from '../../../components/gateway/openPanelOf';
import { OwnDevicesPage } from '../../../components/gateway/OwnDevicesPage';
import type { GatewayChildRow } from '../../../contract/gateway/gatewayDevices';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { isSerial } from './isSerial';

/** The controllers of a gateway, which write to serial lines or send codes that they have learned. */
export default function ProtocolControlList() {
  const { getwayData, attributeType = '' } = useParams<'ProtocolControlList'>();
  const { push } = useNavigation();
  const gateway = { gatewayId: getwayData?.id ?? '', attributeType };
  // `as const` keeps the exact screen names as types, which `push` needs to check the parameters.
  const [panel, editor] = isSerial(attributeType)
    ? (['ProtocolController', 'ProtocolControlSetting'] as const)
    : (['RIStudyController', 'RIStudySetting'] as const);

  const editKeys = ({ deviceId, name: title, brand }: GatewayChildRow) =>
    push(editor, { ...gateway, deviceId, title, brand });
  // The `deviceId` makes the target page edit stored line settings instead of starting a new
  // controller. A controller named 投影1 gets the title 投影1设置.
  const editLine = ({ deviceId, name }: GatewayChildRow) =>
    push('ProtocolControlCreat', { ...gateway, deviceId, title: `${name}设置` });
  return (
    <OwnDevicesPage
      remove={(id) => callCloud('deleteInstructionProtocol', { id }, { spinner: true })}
      removesAtOnce
      onPress={(device) => push(panel, { title: device.name, deviceData: asDevice(device) })}
      onSettings={editKeys}
      onSwipeSettings={isSerial(attributeType) ? editLine : editKeys}
      onAdd={() => push('ProtocolControlCreat', { ...gateway, title: '添加协议器' })}
      most={4}
      none="暂无设备，去添加"
    />
  );
}
