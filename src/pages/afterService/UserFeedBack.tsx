/*
 * Collects an issue type, a device and a description, and leaves the words, photos and sending to
 * `ServiceForm`. The type steers the rest: it decides whether the device row shows, whether a
 * device is required, and whether the chosen one is sent. The house is not chosen here but read
 * from the store.
 */
import { useState } from 'react';
import { Rows } from '../../components/form/Rows';
import type { DeviceRecord } from '../../contract/device/device';
import { useNavigation } from '../../navigation/useNavigation';
import { useUserInfo } from '../../store/hooks';
import { ChosenRow, TypeRow } from './fields';
import { ServiceForm } from './ServiceForm';
import { issueDescription } from './workOrder';

/**
 * Strings, because `TypeRow` reports the key as text and the comparisons below are strict.
 */
const aboutApp = '1';
const aboutDevice = '2';
const aboutOther = '100';

type ChosenDevice = Partial<Pick<DeviceRecord, 'deviceId' | 'deviceName'>>;

/** Asks the after-sales service for help with something in the current house. */
export default function UserFeedBack() {
  const { push, closeAbove } = useNavigation();
  const { house, houseId = '' } = useUserInfo();
  const [issueType, setIssueType] = useState<string>();
  const [deviceData, setDeviceData] = useState<ChosenDevice>();
  /** The chosen device is only hidden for other issues, in case the person changes the type back. */
  const device = issueType === aboutOther ? undefined : deviceData;

  const chooseDevice = () =>
    push('ChooseDeviceAndScene', {
      listType: 1,
      title: '选择设备',
      selectData: deviceData,
      // The other screen hands its choice back through this route parameter, and the choice lands
      // in this form's state.
      callBack(chosen: ChosenDevice) {
        closeAbove();
        setDeviceData(chosen);
      },
    });

  // The type is checked before the device, so only one problem is told at a time. Device 12 is
  // sent as one item with `businessId: 12`; no device gives an empty list.
  return (
    <ServiceForm
      title="新建反馈"
      hasFoot
      description={issueDescription}
      findProblem={() =>
        (!issueType && '请选择问题类型') || (issueType === aboutDevice && !device && '请选择相关设备')
      }
      sendTo="applyFeedback"
      body={(feedDesc, attachments) => ({
        platform: 1,
        type: issueType!,
        feedDesc,
        attachments,
        houseId,
        items: device ? [{ businessId: device.deviceId!, businessType: 1, remark: '' }] : [],
      })}
    >
      <Rows>
        <TypeRow type={issueType} onChoose={setIssueType} />
      </Rows>
      <Rows>
        <ChosenRow label="房屋名称" value={house} placeholder="" />
        {issueType !== aboutOther && (
          <ChosenRow
            label="相关设备"
            value={device?.deviceName}
            placeholder={issueType === aboutApp ? '可选' : '请选择'}
            onPress={chooseDevice}
          />
        )}
      </Rows>
    </ServiceForm>
  );
}
