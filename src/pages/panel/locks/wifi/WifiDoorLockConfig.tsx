/*
 * Both actions start from the lock's key and stop if there is none. Deleting goes in a fixed
 * order: the lock is reset over Bluetooth, then the cloud deletes it, and only then do events tell
 * the other pages.
 */
import { CardButton, Row, Rows } from '../../../../components/form/Rows';
import { Page } from '../../../../components/page/Page';
import { NotificationKeys } from '../../../../config/constants';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { callCloud } from '../../../../network/callCloud';
import { eventBus } from '../../../../utils/eventBus';
import { Alert, Spinner, Toast } from '../../../../utils/overlays';
import { forgetSpentKey, resetLock } from './resetLock';
import { useLockKey } from './useLockKey';

/** Sets up the lock's Wi-Fi, or deletes the lock from the house. */
export default function WifiDoorLockConfig() {
  const { deviceId = '' } = useParams<'WifiDoorLockConfig'>();
  const { push } = useNavigation();
  const getKey = useLockKey(deviceId);

  const configure = () => {
    const key = getKey();
    if (key) push('TTLockWifiConfig', { lockData: key.lockData });
  };
  const remove = async () => {
    const key = getKey();
    if (!key || !(await Alert.confirm('是否确认删除门锁', '好的'))) return;
    const uncover = Spinner.show('正在删除，请靠近门锁', () => {});
    // The callback doesn't end the wait: a late answer from the lock can still resume the deletion
    // after the failure was shown, so uncover may run twice.
    const isReset = await resetLock(deviceId, key, (msg) => {
      uncover();
      void Alert.tell('请确认手机蓝牙已开启，设备处于手机蓝牙范围内。', '好的', '重置锁失败');
      Toast.show(msg);
    });
    // If the cloud refuses, the spent key stays stored, and the next try skips the reset and goes
    // straight to this request.
    if (isReset && (await callCloud('deleteLock', { deviceId })).ok) {
      void forgetSpentKey(deviceId);
      eventBus.emit(NotificationKeys.kDeviceStatusNotification);
      eventBus.emit(NotificationKeys.kLockDeletedNotification, deviceId);
    }
    uncover();
  };
  return (
    <Page backTitle="门锁配置" hiddenBorder scroll>
      <Rows>
        <Row label="WiFi配置" onPress={configure} />
      </Rows>
      <CardButton danger label="删除门锁" onPress={() => void remove()} />
    </Page>
  );
}
