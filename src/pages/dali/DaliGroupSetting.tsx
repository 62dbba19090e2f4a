/*
 * Shows the lamps of one group and lets the user change its name, replace its lamps or delete it.
 * One cloud list, asked for by the group's id, fills a row store; live reports patch single rows
 * in it, while a status event loads the whole list again. Changes made on the screens opened from
 * here come back through callbacks, and the opener hears of a rename or a deletion through its
 * own.
 */
import { useState } from 'react';
import { Button } from '../../components/Button';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { DaliDeviceRecord } from '../../contract/gateway/dali';
import { useEvent } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { useLiveLamps } from './bus';
import { DaliDeviceItem, LampSkeleton } from './DaliDeviceItem';
import { Foot, Pill } from './Foot';

/** The lamps of a group. */
export default function DaliGroupSetting() {
  const { push, pop, isOpen } = useNavigation();
  const params = useParams<'DaliGroupSetting'>();
  const { getwayData = { id: '', name: '' }, groupData = { deviceId: '', name: '' }, callBack } = params;
  const groupId = groupData.deviceId;
  // The param gives only the first title; a rename in the settings replaces it here.
  const [title, setTitle] = useState(params.title);
  const list = useCloudList('daliGroupDetail', () => ({ deviceId: groupId }), {
    idOf: ({ deviceId }: DaliDeviceRecord) => deviceId,
    // An answer without `devices` counts as an empty group, not as a failure.
    read: ({ devices } = {}) => ({ rows: devices ?? [], pages: 1 }),
  });
  const { store, ids, reload } = list;
  useLiveLamps(store);
  useEvent(NotificationKeys.kDeviceStatusNotification, () => {
    // Not for a group that was just deleted.
    if (isOpen()) reload();
  });

  const remove = async () => {
    if (!(await Alert.confirm('确定删除该分组？', '删除'))) return;
    const body = { groupId, parentId: getwayData.id };
    const options = { spinner: true, timeout: 60, whenLeft: 'goOn' } as const;
    if (!(await callCloud('daliGroupDel', body, options)).ok) return;
    // Closing comes before the callback: `DaliHome` passes one that emits the status event, and
    // `isOpen()` must be false by then or this screen would ask for the deleted group.
    pop();
    callBack?.();
    Toast.show('删除成功');
  };
  const choose = () => {
    // `DaliGroupAddDevice` replaces all lamps of the group: opened without the current ones, it would remove them.
    if (!ids) {
      // After a failure the tap also starts a new load, so a later tap can get through.
      if (list.status === 'failed') reload();
      return Toast.show('数据加载中，请稍后');
    }
    push('DaliGroupAddDevice', { getwayData, groupData, deviceIds: [...ids], callBack: reload });
  };
  const openSettings = () =>
    push('DeviceSetting', {
      deviceData: { ...groupData, deviceName: title },
      nameCallBack: (name) => {
        setTitle(name);
        callBack?.();
      },
    });
  return (
    <Page
      backTitle={title}
      buttonArrays={[{ icon: 'settings', label: '分组设置', onPress: openSettings }]}
      footer={
        <Foot>
          <Pill danger text="删除该分组" onPress={() => void remove()} />
          <Button large text="添加设备" onPress={choose} />
        </Foot>
      }
    >
      <ListView
        list={list}
        row={(lamp) => <DaliDeviceItem lamp={lamp} store={store} />}
        rowHeight={70}
        skeleton={<LampSkeleton />}
        empty={<ListNoContent picture="noDevice" text="该分组暂无设备" />}
      />
    </Page>
  );
}
