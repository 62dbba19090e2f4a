import { useNavigation } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import type { DeviceSettingRecord } from '../../contract/device/deviceSetting';
import { Toast } from '../../utils/overlays';

/** What a page of a device's settings is opened with; `callBack` after it has saved something. */
export interface DeviceSettingParams {
  deviceData: DeviceSettingRecord;
  callBack?: () => void;
}

interface Opened {
  deviceData?: Pick<DeviceSettingRecord, 'id'>;
  callBack?: () => void;
}

interface Options {
  /** Toast after saving. */
  done?: string;
  /** The page stays open. */
  stays?: boolean;
}

/**
 * Saves something of the device that a page was opened for, tells its opener and closes the page.
 *
 *     const save = useSaveDevice(useParams<'Setting_Overelectric'>());
 *     save({ overcurrent: 10 });
 */
export function useSaveDevice({ deviceData, callBack }: Opened, { done = '设置成功', stays }: Options = {}) {
  const { pop } = useNavigation();
  const send = useSave('saveDevice', () => {
    callBack?.();
    if (!stays) pop();
    Toast.show(done);
  });
  return (change: Partial<DeviceSettingRecord>) =>
    deviceData ? send({ ...change, id: deviceData.id }) : Promise.resolve(false);
}
