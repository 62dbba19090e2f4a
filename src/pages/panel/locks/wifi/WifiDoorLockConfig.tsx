import { CardButton, Row, Rows } from '../../../../components/form/Rows';
import { Page } from '../../../../components/page/Page';
import { NotificationKeys } from '../../../../config/constants';
import type { Id } from '../../../../contract/call';
import { askLock } from '../../../../native/nearby/askLock';
import { TevoTTLockUtils } from '../../../../native/nearby/doorLock';
import { secureStore } from '../../../../native/secureStore';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { callCloud } from '../../../../network/callCloud';
import { eventBus } from '../../../../utils/eventBus';
import { Alert, Toast } from '../../../../utils/overlays';
import { forgetAll } from './learned';
import { useLockKey } from './useLockKey';

/** Where the key of a lock is kept that was reset but not yet deleted in the cloud: it cannot be reset again. */
const spentKey = (deviceId: Id) => `SpentLockKey-${deviceId}`;

async function reset(deviceId: Id, lockData: string): Promise<boolean> {
  if ((await secureStore.getItem(spentKey(deviceId)).catch(() => null)) === lockData) return true;
  const { ok, msg } = await askLock('ResetLock', () => TevoTTLockUtils.resetLock(lockData), {
    spinner: true,
  });
  if (ok) {
    await secureStore.setItem(spentKey(deviceId), lockData).catch(() => {});
    await forgetAll(deviceId);
  } else {
    void Alert.tell('请确认手机蓝牙已开启，设备处于手机蓝牙范围内。', '好的', '重置锁失败');
    Toast.show(msg);
  }
  return ok;
}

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
    if (!key || !(await Alert.confirm('是否确认删除门锁', '好的')) || !(await reset(deviceId, key.lockData)))
      return;
    const { ok } = await callCloud('deleteLock', { deviceId }, { spinner: true });
    if (!ok) return;
    void secureStore.removeItem(spentKey(deviceId)).catch(() => {});
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    eventBus.emit(NotificationKeys.kLockDeletedNotification, deviceId);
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
