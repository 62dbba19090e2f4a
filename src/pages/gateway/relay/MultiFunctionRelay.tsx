/*
 * Shows the devices of one gateway under a tab for each kind, and lets a person add more while
 * there are places left. The kinds come with a maximum and a count, so a change to the devices has
 * to renew both the list and the kinds. That happens after an add, a removal or a new remark, and
 * when a device in the list reports.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSkeleton } from '../../../components/cards/ItemCard';
import { closeRow } from '../../../components/cards/SwipeRow';
import { useDeviceReports } from '../../../components/gateway/useDeviceReports';
import { useGateway } from '../../../components/gateway/useGateway';
import { ListView } from '../../../components/list/ListView';
import { useCloudList } from '../../../components/list/useCloudList';
import { GoAddButton, ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import { Tabs } from '../../../components/Tabs';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import type { Id } from '../../../contract/call';
import type { MultiFunctionMember, MultiFunctionType } from '../../../contract/gateway/relayGateway';
import { useTheme } from '../../../store/hooks';
import { sameId } from '../../../utils/ids';
import { numberOf } from '../../../utils/json';
import { ActionSheet, Toast } from '../../../utils/overlays';
import { RelayMember } from './RelayMember';

const isAll = ({ type }: MultiFunctionType) => Number(type) === 0;

/** A gateway with a limited number of places for each kind of device. */
export default function MultiFunctionRelay() {
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  const { gateway, openSettings } = useGateway({ isMultiGateway: true });
  const [type, setType] = useState<Id>(0);
  const question = { deviceId: gateway.id };
  const { status, result, reload: countAgain } = useAnswer('multiFunctionTypes', question);
  // The tab for all kinds is put in front, so it is there before the kinds have loaded or when
  // they failed. The add function relies on it being first when it slices it off.
  const types: MultiFunctionType[] = [{ type: 0, value: '全部' }, ...(result ?? [])];
  const list = useCloudList('multiFunctionDevice', () => ({ deviceId: gateway.id, type }), {
    idOf: ({ id }: MultiFunctionMember) => id,
    read: (rows = []) => ({ rows: rows.map((row) => ({ ...row, name: row.name ?? '' })), pages: 1 }),
  });
  const { store, ids = [] } = list;
  const renew = () => {
    countAgain();
    return list.renew();
  };
  // Reports name a deviceId, while the rows are kept by id, so the rows are looked up in the
  // store. A report about a device that is not listed renews nothing.
  useDeviceReports((deviceId) => ids.some((id) => sameId(store.get(id)?.deviceId, deviceId)), renew);

  /** Fetches the kinds of devices for a person who taps "add" before they have loaded. */
  const askKinds = async () => {
    // Undefined stands for a failure and an empty array for no kinds, which add treats
    // differently. If the tabs had failed to load, a success here fetches them as well.
    const answer = await callCloud('multiFunctionTypes', question, { spinner: true, whenLeft: 'end' });
    if (answer.ok && status === 'failed') countAgain();
    return answer.ok ? (answer.result ?? []) : undefined;
  };
  const add = async (kind?: MultiFunctionType) => {
    closeRow();
    // The header button gives no kind, and the 全部 tab gives one that no device can be added to, so
    // both lead to the sheet.
    if (!kind || isAll(kind)) {
      const kinds = types.length > 1 ? types.slice(1) : await askKinds();
      if (!kinds) return;
      if (!kinds.length) return Toast.show('暂无可添加设备');
      const items = kinds.map(({ value = '' }) => ({ text: value }));
      const chosen = await ActionSheet.open({ title: '选择设备类型', items });
      // Compared with undefined because 0, the first item, is a valid choice. The position then
      // picks from kinds, which has the same order as the items.
      if (chosen === undefined) return;
      kind = kinds[chosen];
    }
    // A max of 8 and a count of 5 leave 3 places. A missing max counts as 0, so such a kind is
    // taken as full.
    const maxCount = (numberOf(kind.max) ?? 0) - (numberOf(kind.count) ?? 0);
    if (maxCount <= 0) return Toast.show('该设备已达最大值。');
    navigate('AddMultiFunctionDevice', {
      title: kind.value,
      type: kind.type,
      getwayData: gateway,
      maxCount,
      callBack: () => void renew(),
    });
  };

  const chosen = types.findIndex((each) => sameId(each.type, type));
  return (
    <Page
      backTitle={gateway.name}
      hiddenBorder
      buttonArrays={[
        { text: '设置', onPress: openSettings },
        { icon: 'add_circle', label: '添加设备', onPress: () => void add() },
      ]}
    >
      <View style={[styles.bar, { backgroundColor: colors.themeBg }]}>
        <Tabs
          names={types.map(({ value = '' }) => value)}
          chosen={chosen}
          onChoose={(position) => {
            closeRow();
            setType(types[position].type);
          }}
        />
      </View>
      <ListView
        list={list}
        row={(device) => <RelayMember device={device} store={store} onChange={() => void renew()} />}
        onRefresh={countAgain}
        skeleton={<ItemSkeleton columns={1} height={118} picture={44} />}
        skeletons={6}
        empty={
          <ListNoContent picture="noDevice" text="暂无设备">
            <GoAddButton onPress={() => void add(types[chosen])} />
          </ListNoContent>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { height: 40 },
});
