import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Row, Rows } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import type { DeviceRecord } from '../../contract/device/device';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useTheme, useUserInfo } from '../../store/hooks';
import { ActionSheet } from '../../utils/overlays';
import { ServiceForm } from './ServiceForm';
import { issueTypes } from './workOrder';

const aboutApp = '1';
const aboutDevice = '2';
const aboutOther = '100';

type ChosenDevice = Partial<Pick<DeviceRecord, 'deviceId' | 'deviceName'>>;

/** Asks the after-sales service for help with something in the current house. */
export default function UserFeedBack() {
  const { colors } = useTheme();
  const { push, closeAbove } = useNavigation();
  const { house, houseId = '' } = useUserInfo();
  const [issueType, setIssueType] = useState<string>();
  const [deviceData, setDeviceData] = useState<ChosenDevice>();
  /** One that was chosen before stays chosen, for whoever changes their mind. */
  const device = issueType === aboutOther ? undefined : deviceData;

  const chooseType = async () => {
    Keyboard.dismiss();
    const types = Object.entries(issueTypes);
    const items = types.map(([, text = '']) => ({ text }));
    const choice = await ActionSheet.open({ title: '选择问题类型', items });
    if (choice !== undefined) setIssueType(types[choice][0]);
  };
  const chooseDevice = () =>
    push('ChooseDeviceAndScene', {
      listType: 1,
      title: '选择设备',
      selectData: deviceData,
      callBack(chosen: ChosenDevice) {
        closeAbove();
        setDeviceData(chosen);
      },
    });

  const value = (chosen: string | undefined, otherwise: string) => (
    <Text kind="extra" color={chosen ? colors.themeText : colors.themeTextLight}>
      {chosen ?? otherwise}
    </Text>
  );
  return (
    <ServiceForm
      title="新建反馈"
      description={{
        title: '问题描述',
        placeholder: '您可描述问题，必要的话可以附上图片。',
        missing: '请输入问题描述',
      }}
      findProblem={() =>
        (!issueType && '请选择问题类型') || (issueType === aboutDevice && !device && '请选择相关设备')
      }
      send={(feedDesc, attachments) =>
        callCloud(
          'applyFeedback',
          {
            ...{ platform: 1, type: issueType!, feedDesc, attachments, houseId },
            items: device ? [{ businessId: device.deviceId!, businessType: 1, remark: '' }] : [],
          },
          { spinner: true },
        )
      }
    >
      <Rows>
        <Row label="问题类型" onPress={() => void chooseType()}>
          {value(issueType && issueTypes[issueType], '请选择')}
        </Row>
      </Rows>
      <Rows>
        <Row label="房屋名称" value={house} />
        {issueType !== aboutOther && (
          <Row label="相关设备" onPress={chooseDevice}>
            {value(device?.deviceName, issueType === aboutApp ? '可选' : '请选择')}
          </Row>
        )}
      </Rows>
    </ServiceForm>
  );
}
