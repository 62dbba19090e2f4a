/*
 * Lists the maker accounts that were authorized, and lets the person add one, sync its devices or
 * cancel it. Adding leads through the `Authorize` web page, which reports back through a callback;
 * syncing and cancelling are single commands sent by `change`. After each of these the list is
 * reloaded, and an event on `eventBus` tells the rest of the app when devices may have changed.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { SwipeRow } from '../../components/cards/SwipeRow';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { deviceWidth } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { MakerAccount } from '../../contract/account/authorisation';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';

/** Accounts at the maker of air-conditioners, whose devices the house may use. */
export default function MideaAuthonList() {
  const { navigate } = useNavigation();
  // `openUid` tells the rows apart, and is also what the commands send to name the account.
  const list = useCloudList('mideaAuthList', () => ({}), {
    idOf: ({ openUid }: MakerAccount) => openUid,
    read: readAll,
  });

  // The address of the web page comes from the cloud, so it has to be fetched before `Authorize`
  // can open.
  const add = async () => {
    const answer = await callCloud('mideaAuthUrl', {}, { spinner: true, whenLeft: 'end' });
    if (!answer.ok) return;
    // The call went well but brought no address; without this check the web page would open with
    // nothing to show.
    if (!answer.result) return Toast.show('网络错误');
    // `Authorize` calls this whenever its web view reaches a blank page, so it may run more than
    // once. It changes nothing itself, it only asks for fresh data.
    const callBack = () => {
      list.reload();
      eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    };
    navigate('Authorize', { url: answer.result, title: '美的授权', callBack });
  };
  // Both commands take the same body. The list is reloaded after any good answer, but the event
  // goes out only for a result above 0: 3 or '3' sends it, while 0 or a missing result doesn't.
  const change = async (key: 'mideaSyncDevice' | 'mideaCancelAuth', { openUid }: MakerAccount) => {
    const answer = await callCloud(key, { openUid }, { spinner: true });
    if (!answer.ok) return;
    list.reload();
    if (Number(answer.result) > 0) eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  };
  const cancel = async (account: MakerAccount) => {
    const message = `确定要取消账户${account.userName ?? ''}的授权么？`;
    const buttons = [{ text: '再想想' }, { text: '取消授权' }];
    // The answer is the place of the pressed button: 0 is 再想想 and 1 is 取消授权. Anything but 1 leaves
    // the authorization alone.
    if ((await Alert.open({ title: '提示', message, buttons })) === 1)
      await change('mideaCancelAuth', account);
  };

  return (
    <Page backTitle="授权列表" hiddenBorder buttonArrays={[{ text: '添加授权', onPress: () => void add() }]}>
      <ListView
        list={list}
        row={(account) => (
          <SwipeRow
            width={100}
            actions={[{ text: '取消授权', danger: true, onPress: () => void cancel(account) }]}
          >
            <AccountCard account={account} onSync={() => void change('mideaSyncDevice', account)} />
          </SwipeRow>
        )}
        skeleton={<ItemSkeleton columns={1} height={96} picture={0} />}
        skeletons={3}
        empty={
          <ListNoContent picture="noDevice" text="暂无授权">
            <Button text="添加授权" onPress={() => void add()} style={styles.add} />
          </ListNoContent>
        }
      />
    </Page>
  );
}

/**
 * Draws the account and passes the press on; cancelling sits in the `SwipeRow` around it. A
 * missing `deviceCount` reads as 0.
 */
function AccountCard({ account, onSync }: { account: MakerAccount; onSync: () => void }) {
  const { tones } = useTheme();
  const { userName, createTime, deviceCount = 0 } = account;
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <Text kind="row" bold numberOfLines={1}>
          {userName}
        </Text>
        <Text kind="extra" color={tones.second}>
          {createTime}
        </Text>
        <Text kind="extra" color={tones.second}>
          设备数:{deviceCount}
        </Text>
      </View>
      <Button text="同步设备" onPress={onSync} />
    </Card>
  );
}

const styles = StyleSheet.create({
  add: { width: deviceWidth * 0.4, marginTop: 20 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
});
