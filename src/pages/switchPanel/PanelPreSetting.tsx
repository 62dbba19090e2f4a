/*
 * Collects what a new panel needs and sends it to the cloud in one request. The two attribute
 * types, the name and the gateway come in as parameters, while NewDevicePage gives back the name,
 * number and room in onDone.
 */
import { useState } from 'react';
import { ChoiceRow, Rows } from '../../components/form/Rows';
import { NewDevicePage } from '../../components/gateway/NewDevicePage';
import { useAnswer } from '../../components/loading/useAnswer';
import { useSave } from '../../components/loading/useSave';
import { NotificationKeys } from '../../config/constants';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

/** Puts a new panel on the bus of its gateway. */
export default function PanelPreSetting() {
  const { closeWith } = useNavigation();
  const {
    getwayData,
    name,
    firstAttributeType = '',
    secondAttributeType = '',
  } = useParams<'PanelPreSetting'>();
  const { serialNumber = '' } = getwayData ?? {};
  // The answer goes to NewDevicePage as numbers, and the number picked there is sent as
  // deviceIndex.
  const numbers = useAnswer('panelIndexCheck', { serialNumber });
  // Goes out unchanged as circuit: 2 for 强电面板, 1 for 弱电面板. It starts at 2, so a person who touches
  // neither row creates a 强电面板.
  const [circuit, setCircuit] = useState<1 | 2>(2);
  const create = useSave('panelCreatDevice', () => {
    closeWith('PanelTypeList');
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    Toast.show('创建成功');
  });
  return (
    <NewDevicePage
      backTitle="添加面板"
      name={name}
      numbers={numbers}
      onDone={(device) =>
        void create({
          deviceName: device.name,
          deviceIndex: device.number,
          roomId: device.roomId,
          circuit,
          firstAttributeType,
          secondAttributeType,
          serialNumber,
        })
      }
    >
      <Rows title="设备类型">
        <ChoiceRow label="强电面板" on={circuit === 2} onPress={() => setCircuit(2)} />
        <ChoiceRow label="弱电面板" on={circuit === 1} onPress={() => setCircuit(1)} />
      </Rows>
    </NewDevicePage>
  );
}
