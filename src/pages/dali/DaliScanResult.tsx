/*
 * Starts a search as soon as it opens, then offers to search again, assign addresses or clear
 * them. All three operations go through one runner, whose `running` state disables every button,
 * so this screen has one of them under way at a time. Found lamps go into a row store of the
 * screen's own, where live reports update them. What appears follows from two things: whether the
 * store has ids yet and which operation is running.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Rings } from '../../components/art/Rings';
import { Button } from '../../components/Button';
import { RowStore, useRow, useRowIds } from '../../components/list/rowStore';
import { ListError, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { space } from '../../config/look';
import { airy } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import { reasonOf } from '../../network/reasonOf';
import type { DaliDeviceRecord } from '../../contract/gateway/dali';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { useLiveLamps } from './bus';
import { DaliDeviceItem } from './DaliDeviceItem';
import { Foot, Pill } from './Foot';

/**
 * These names serve both as keys of the cloud calls and as the state that tells which button is
 * busy.
 */
type Operation = 'daliScan' | 'daliAssigned' | 'clearDaliDeviceAddress';

/**
 * Searches a lighting bus and gives its lamps their addresses. Each operation takes up to two minutes and goes on when
 * the screen closes: a toast tells the result on any screen.
 */
export default function DaliScanResult() {
  const { getwayData, title, callBack } = useParams<'DaliScanResult'>();
  // The initializer runs once, so the store and its rows survive each render.
  const [store] = useState(() => new RowStore<DaliDeviceRecord>(({ deviceId }) => deviceId));
  const ids = useRowIds(store);
  /** Why the last search failed, unless the network did. */
  const [reason, setReason] = useState<string>();
  // Set from the start, since the effect runs only after the first render: with undefined, that
  // render would have neither ids nor an operation and would show the error.
  const [running, setRunning] = useState<Operation | undefined>('daliScan');
  useLiveLamps(store);

  // Marks the operation as running for as long as the cloud takes, and hands the answer back
  // whether it succeeded or not.
  const run = async <Key extends Operation>(key: Key) => {
    setRunning(key);
    const deviceId = getwayData?.id ?? '';
    const answer = await callCloud(key, { deviceId }, { timeout: NetParams.networkDaliTimeout });
    setRunning(undefined);
    return answer;
  };
  // Replaces the rows only on success. After a failure the lamps found earlier stay on the screen,
  // and the reason is seen only if there were none.
  const search = async () => {
    store.ask();
    const answer = await run('daliScan');
    setReason(reasonOf(answer));
    if (!answer.ok) return store.ask(false);
    const found = answer.result ?? [];
    Toast.show(`本次检测到${found.length}个设备`);
    // A search that finds nothing still empties the list here, but tells neither the opener nor
    // other lists.
    if (found.length) {
      callBack?.();
      // Lists on other screens show the new lamps, too.
      eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    }
    store.set(found);
  };
  const assign = async () => {
    if ((await run('daliAssigned')).ok) Toast.show('分配地址成功');
  };
  const clear = async () => {
    // Declining ends here, before `run` disables the buttons.
    if (!(await Alert.confirm('确定要清除地址?', '清除'))) return;
    const answer = await run('clearDaliDeviceAddress');
    if (answer.ok) Toast.show(answer.msg);
  };
  // Lets the effect run once, with no dependencies, and still call the current `search`.
  const start = useEffectEvent(() => void search());
  useEffect(() => start(), []);

  const isBusy = running !== undefined;
  // The first search has no ids and shows the rings; a later one keeps its rows visible and is
  // shown by the button alone.
  const isSearchingAgain = ids !== undefined && running === 'daliScan';
  return (
    <Page
      backTitle={title}
      footer={
        <Foot>
          <Pill
            danger
            text="清除地址"
            disabled={isBusy}
            isRunning={running === 'clearDaliDeviceAddress'}
            onPress={() => void clear()}
          />
          <Pill
            text={isSearchingAgain ? '正在扫描' : '再次扫描'}
            disabled={isBusy}
            isRunning={isSearchingAgain}
            onPress={() => void search()}
          />
          <Button
            large
            text={running === 'daliAssigned' ? '分配地址中' : '分配地址'}
            disabled={isBusy}
            onPress={() => void assign()}
          />
        </Foot>
      }
    >
      {!ids && running === 'daliScan' && (
        <View style={styles.search}>
          <Rings icon="search" />
          <Text kind="title" bold>
            正在扫描
          </Text>
        </View>
      )}
      {!ids && !isBusy && <ListError text={reason} onPress={() => void search()} />}
      {ids?.length === 0 && <ListNoContent picture="noDevice" text="暂无发现设备" />}
      {ids && ids.length > 0 && (
        <FlatList
          data={ids}
          keyExtractor={(id) => id}
          renderItem={({ item }) => <Found id={item} store={store} />}
          contentContainerStyle={styles.list}
        />
      )}
    </Page>
  );
}

/**
 * Reads its lamp from the store by id, so that a report can redraw the row although the list of
 * ids is unchanged. Without a row it draws nothing.
 */
function Found({ id, store }: { id: string; store: RowStore<DaliDeviceRecord> }) {
  const lamp = useRow(store, id);
  return lamp && <DaliDeviceItem lamp={lamp} store={store} />;
}

const styles = StyleSheet.create({
  list: { gap: space.row, paddingHorizontal: space.page, paddingVertical: space.row },
  search: { alignItems: 'center', gap: airy(24), marginTop: airy(48) },
});
