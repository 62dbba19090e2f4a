import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { NotificationKeys } from '../../config/constants';
import type { DaliDeviceRecord } from '../../contract/gateway/dali';
import { useEvent } from '../../utils/eventBus';
import { hasId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { useLiveLamps } from './bus';
import { DaliDeviceItem, LampSkeleton } from './DaliDeviceItem';

/** Chooses the lamps of a group. */
export default function DaliGroupAddDevice() {
  const { pop } = useNavigation();
  const { getwayData, groupData, deviceIds = [], callBack } = useParams<'DaliGroupAddDevice'>();
  const [chosen, setChosen] = useState(deviceIds);
  const list = useCloudList('daliDeviceList', () => ({ deviceId: getwayData?.id ?? '' }), {
    idOf: ({ deviceId }: DaliDeviceRecord) => deviceId,
    read: ({ deviceList = [] } = {}) => ({ rows: deviceList, pages: 1 }),
  });
  const { store, ids, reload } = list;
  useLiveLamps(store);
  useEvent(NotificationKeys.kDeviceStatusNotification, reload);

  const send = useSave(
    'daliOperate',
    () => {
      Toast.show('添加成功');
      callBack?.();
      pop();
    },
    { timeout: 60, whenLeft: 'goOn' },
  );
  const save = () => {
    if (!ids) {
      if (list.status === 'failed') reload();
      return Toast.show('数据加载中');
    }
    const devices = ids
      .filter((id) => hasId(chosen, id))
      .map((id) => store.get(id)!)
      .map(({ deviceId, attributeTypeName }) => ({ deviceId, attributeTypeName }));
    if (!devices.length) return Toast.show('至少选择一个设备');
    void send({ devices, groupId: groupData?.deviceId ?? '' });
  };
  return (
    <Page backTitle="分组添加设备" buttonArrays={[{ text: '确定', onPress: save }]}>
      <ListView
        list={list}
        row={(lamp) => {
          const toggle = () => setChosen((now) => toggleId(now, lamp.deviceId));
          const checked = hasId(chosen, lamp.deviceId);
          return (
            <View style={styles.row}>
              <Touchable
                label={`选择${lamp.name}`}
                accessibilityRole="checkbox"
                accessibilityState={{ checked }}
                onPress={toggle}
                hitSlop={12}
              >
                <Tick on={checked} />
              </Touchable>
              <View style={styles.lamp}>
                <DaliDeviceItem lamp={lamp} store={store} onPress={toggle} />
              </View>
            </View>
          );
        }}
        rowHeight={70}
        skeleton={<LampSkeleton />}
        empty={<ListNoContent picture="noDevice" text="暂无设备" />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lamp: { flex: 1 },
});
