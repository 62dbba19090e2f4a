import { useCloudList } from '../../../../components/list/useCloudList';
import type { Id } from '../../../../contract/call';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { callCloud } from '../../../../network/callCloud';
import { Toast } from '../../../../utils/overlays';
import { forget } from './learned';
import { LearnedRows } from './LearnedRows';
import { askPassName, PassList } from './PassList';
import { readerOf, type Credential } from './readers';
import { useLockKey } from './useLockKey';

/** The cards or fingers that open a lock. One is deleted from the lock first, and only then from the cloud. */
export default function WifiDoorUnlockModePage() {
  const { deviceId = '', unlockType, title } = useParams<'WifiDoorUnlockModePage'>();
  const { push, isOpen } = useNavigation();
  const getKey = useLockKey(deviceId);
  const reader = readerOf(unlockType);
  const nameTitle = `请输入${reader.noun}名称`;
  const list = useCloudList(reader.listKey, (pageNum) => ({ deviceId, pageNum, pageSize: 20 }), {
    idOf: ({ id }: Credential) => id,
    read: ({ list: records = [], pages } = {}) => ({ rows: records.map(reader.credentialOf), pages }),
  });

  const rename = async ({ id }: Credential, newName: string) => {
    const body = { deviceId, businessId: id, newName, type: reader.type };
    return (await callCloud('renameCardFingerprint', body, { spinner: true })).ok;
  };
  const takeFromLock = async (number: Id) => {
    const key = getKey();
    return key !== undefined && forget({ deviceId, type: reader.type, number }, key);
  };
  const remove = async ({ id, number }: Credential) => {
    // Without a number the lock answers "unknown", which counts as deleted, while the card or finger still works.
    if (!number) Toast.show('数据异常');
    if (!number || !(await takeFromLock(number))) return false;
    // The person may have left while the lock was awaited: no spinner may cover the next screen.
    return (await reader.remove(deviceId, id, { spinner: isOpen() })).ok;
  };
  const add = async () => {
    const key = getKey();
    const name = key && (await askPassName(nameTitle));
    if (name)
      push('WifiDoorAddUnlockModePage', { deviceId, unlockType, ...key, name, _onRefresh: list.reload });
  };
  return (
    <PassList
      title={title}
      noun={reader.noun}
      nameTitle={nameTitle}
      list={list}
      top={
        <LearnedRows
          deviceId={deviceId}
          reader={reader}
          onChanged={list.reload}
          remove={({ number }) => takeFromLock(number)}
        />
      }
      rename={rename}
      remove={remove}
      addText="添加"
      onAdd={() => void add()}
    />
  );
}
