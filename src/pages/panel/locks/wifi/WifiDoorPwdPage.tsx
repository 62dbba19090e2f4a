/*
 * Lists a lock's keypad codes page by page and turns each cloud record into the shape that
 * PassList shows. Viewing and adding happen on another page, which gets the list's reload when a
 * code is added. Renaming and deleting go through edit.
 */
import { useCloudList } from '../../../../components/list/useCloudList';
import type { Id } from '../../../../contract/call';
import type { KeyboardPwdRecord } from '../../../../contract/device/wifiLock';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { callCloud } from '../../../../network/callCloud';
import { numberOf } from '../../../../utils/json';
import { PassList, type Pass } from './PassList';

type Code = KeyboardPwdRecord & Pass & { keyboardPwd: string };

/**
 * Missing names and codes become empty strings, and a numeric code becomes text. Only an isCustom
 * that reads as 0 marks the code as timed.
 */
const codeOf = (record: KeyboardPwdRecord): Code => ({
  ...record,
  id: record.keyboardPwdId,
  name: record.keyboardPwdName ?? '',
  keyboardPwd: String(record.keyboardPwd ?? ''),
  isTimed: numberOf(record.isCustom) === 0,
});

/** The codes that a lock's keypad takes. */
export default function WifiDoorPwdPage() {
  const { deviceId = '', title } = useParams<'WifiDoorPwdPage'>();
  const { push } = useNavigation();
  // This request calls its page pageNo, whereas the card and finger lists use pageNum. An answer
  // without a result reads as no rows.
  const list = useCloudList('getWifiLockPwd', (pageNo) => ({ deviceId, pageNo, pageSize: 20 }), {
    idOf: ({ id }: Code) => id,
    read: ({ list: records = [], pages } = {}) => ({ rows: records.map(codeOf), pages }),
  });
  // One request serves both changes: type 1 renames and must carry the name, type 2 deletes and
  // carries none.
  const edit = async (change: { type: 1; keyboardPwdName: string } | { type: 2 }, keyboardPwdId: Id) => {
    const answer = await callCloud(
      'getWifiLockPwdEdit',
      { deviceId, keyboardPwdId, ...change },
      { spinner: true },
    );
    return answer.ok;
  };
  return (
    <PassList
      title={title}
      noun="密码"
      nameTitle="请输入新名称"
      list={list}
      onView={(pass) => push('WifiDoorAddPwdPage', { ...pass, deviceId, isCreact: false, title: '查看密码' })}
      rename={({ id }, name) => edit({ type: 1, keyboardPwdName: name.trim() }, id)}
      remove={({ id }) => edit({ type: 2 }, id)}
      addText="添加密码"
      onAdd={() =>
        push('WifiDoorAddPwdPage', { deviceId, isCreact: true, title: '添加密码', onRefresh: list.reload })
      }
    />
  );
}
