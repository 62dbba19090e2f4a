/*
 * Lists the houses of the account, or those that after-sales staff may service, and lets the
 * person switch to one, add one, edit one or give one up. The list loads its rows through
 * `readHouses`, which marks the current house. Choosing a house moves that mark, reports the new
 * name through `refreshAllInfos` and closes the screen. Giving one up reloads the list, and closes
 * the screen just when it was the current house. When the cloud refuses either command, the rows
 * stay as they are.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwipeRow } from '../../components/cards/SwipeRow';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListLoading } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { QZTips } from '../../config/constants';
import { radius, space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { HouseListResult, HouseRecord } from '../../contract/house/house';
import { useTheme } from '../../store/hooks';
import { sameId } from '../../utils/ids';
import { Alert, Toast } from '../../utils/overlays';
import { CARD_HEIGHT, HouseCard } from './HouseCard';

/**
 * A house together with the mark of being the current one, which the cloud sends once beside the
 * list and not in each record.
 */
interface HouseRow extends HouseRecord {
  isDefault: boolean;
}

/**
 * The defaults turn a missing answer or a missing `listhouse` into an empty list. `sameId` is used
 * because the ids may differ in type: a `defaultHouse` of '1' has to match the house with id 1.
 */
const readHouses = ({ defaultHouse, listhouse = [] }: HouseListResult = {}) => ({
  rows: listhouse.map((house): HouseRow => ({ ...house, isDefault: sameId(house.id, defaultHouse) })),
  pages: 1,
});

/** Giving up a house deletes it for its owner; for members it only ends their access. */
const ends = {
  owner: { title: '删除房屋', message: QZTips.holderDeleteHouse, done: '房屋删除成功' },
  member: { title: '移除权限', message: QZTips.nonHolerRemoveHouse, done: '房屋权限已移除' },
};

/** The houses of the account, one of which the app shows. */
export default function MyHouse() {
  const { title, isAfterSaleStaff, refreshAllInfos } = useParams<'MyHouse'>();
  const { pop, push } = useNavigation();
  const { colors } = useTheme();
  const list = useCloudList(isAfterSaleStaff ? 'serviceHouse' : 'houseList', () => ({}), {
    idOf: ({ id }) => id,
    read: readHouses,
  });
  const { reload } = list;

  // A ref changes at once, without waiting for a render, so a second press in the same moment
  // already finds it set and sends nothing.
  const isSwitching = useRef(false);
  const requestChooseHouse = async ({ id, name, isDefault }: HouseRow) => {
    if (isSwitching.current || isDefault) return;
    isSwitching.current = true;
    const answer = await callCloud('chooseHouse', { id }, { spinner: true });
    isSwitching.current = false;
    if (!answer.ok) return;
    for (const each of list.ids ?? [])
      list.store.update(each, (house) => ({ ...house, isDefault: sameId(each, id) }));
    // Reached only after the cloud has agreed, so the caller never hears the name of a house that
    // was not chosen.
    refreshAllInfos?.(name);
    Toast.show('房屋切换成功');
    pop();
  };

  const deleteHouse = async ({ id, householder, isDefault }: HouseRow) => {
    // `done` is taken out because it is told after the deletion; `question` keeps the title and
    // message for the dialog.
    const { done, ...question } = ends[householder ? 'owner' : 'member'];
    const buttons = [{ text: '取消' }, { text: '确定' }];
    // The answer is the index of the pressed button: 0 is 取消, 1 is 确定. Anything but 1 deletes
    // nothing.
    if ((await Alert.open({ ...question, buttons })) !== 1) return;
    const answer = await callCloud('deleteHouse', { id }, { spinner: true });
    if (!answer.ok) return;
    reload();
    // The app was showing the deleted house, so the caller has to refresh. No name is passed, as
    // this screen does not know which house comes next.
    if (isDefault) {
      refreshAllInfos?.();
      pop();
    }
    Toast.show(done);
  };

  const actionsOf = (house: HouseRow) => {
    const end = {
      text: ends[house.householder ? 'owner' : 'member'].title,
      icon: 'delete' as const,
      danger: true,
      onPress: () => void deleteHouse(house),
    };
    // Members can only end their own access; the settings are offered to the owner alone.
    if (!house.householder) return [end];
    const edit = () => push('AddHouse', { ...house, title: '房屋设置', callBack: reload });
    return [end, { text: '房屋设置', icon: 'settings' as const, onPress: edit }];
  };

  return (
    <Page
      backTitle={title}
      buttonArrays={[
        !isAfterSaleStaff && {
          icon: 'add_circle',
          label: '添加房屋',
          onPress: () => push('AddHouse', { title: '添加房屋', callBack: reload }),
        },
      ]}
    >
      <ListView
        list={list}
        row={(house) => {
          const card = (
            <HouseCard
              house={house}
              isDefault={house.isDefault}
              isServiced={isAfterSaleStaff}
              onPress={() => void requestChooseHouse(house)}
            />
          );
          // Staff get the bare card, which leaves them no way to delete or edit a house.
          if (isAfterSaleStaff) return card;
          return (
            <SwipeRow actions={actionsOf(house)} width={house.householder ? 80 : 160}>
              {card}
            </SwipeRow>
          );
        }}
        rowHeight={CARD_HEIGHT}
        gap={space.tile}
        skeleton={<View style={[styles.skeleton, { backgroundColor: colors.sktBg }]} />}
        skeletons={3}
        empty={<ListLoading text="暂无房屋" />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ skeleton: { height: CARD_HEIGHT, borderRadius: radius.card } });
