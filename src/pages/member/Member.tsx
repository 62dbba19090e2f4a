/*
 * Shows the members as tiles and leads on to their records, their settings, adding and deleting.
 * The tiles are never patched locally: a deletion reloads the list, and the screens for adding and
 * setting get the same reload as callBack, so what is shown comes from the cloud.
 */
import { FOOT_ROOM, FootButton } from '../../components/FootButton';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { MemberRecord } from '../../contract/house/member';
import { useUserInfo } from '../../store/hooks';
import { useEvent } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';
import { isOn, MEMBER_HEIGHT, MemberTile } from './MemberTile';

/** Everybody who may use the house. */
export default function Member() {
  const { houseId } = useUserInfo();
  const { navigate } = useNavigation();
  const { isHouseHolder } = useParams<'Member'>();
  const list = useCloudList('memberList', () => ({}), {
    idOf: ({ id }: MemberRecord) => id,
    read: readAll,
  });
  // Catches members who join without a callBack to this screen.
  useEvent(NotificationKeys.kMemberJoinedNotification, list.reload);

  const deleteMember = async (id: Id) => {
    if (!(await Alert.confirm('确认删除该成员?', '删除'))) return;
    const answer = await callCloud('deleteMember', { id, houseId }, { spinner: true });
    // After a failed request the list stays as it was.
    if (answer.ok) list.reload();
  };
  // Passes the record on as the list has it, with the flag turned into a boolean: 1 or '1' gives
  // true, a missing flag stays undefined. MemberSetting shows these values at first but reads the
  // member again before it saves.
  const gotoSetting = ({ id, phone, type, memberRemark, isEnabled, startTime, endTime }: MemberRecord) =>
    navigate('MemberSetting', {
      memberId: id,
      phoneNum: phone,
      memberType: type,
      remark: memberRemark,
      isHouseHolder,
      isEnabled: isOn(isEnabled),
      startTime,
      endTime,
      callBack: list.reload,
      // Bound to this member and run by this screen, so a deletion started in MemberSetting
      // reloads this list, too.
      deletCallBack: () => void deleteMember(id),
    });
  // For anybody but the householder, the button array holds false or undefined in place of the
  // button, so the page has to skip such entries.
  return (
    <Page
      backTitle="家庭成员"
      buttonArrays={[isOn(isHouseHolder) && { text: '过户', onPress: () => navigate('TransferWarrning') }]}
    >
      <ListView
        list={list}
        columns={2}
        rowHeight={MEMBER_HEIGHT}
        bottom={FOOT_ROOM}
        row={(member) => (
          <MemberTile
            member={member}
            onPress={() => navigate('MemberLoginRecord', { id: member.id })}
            onDelete={() => void deleteMember(member.id)}
            onSetting={() => gotoSetting(member)}
          />
        )}
        skeleton={<ItemSkeleton columns={2} height={MEMBER_HEIGHT} picture={50} pictureTop={16} />}
        skeletons={4}
        empty={<ListNoContent picture="noMember" text="暂无成员" />}
      />
      <FootButton
        text="添加成员"
        onPress={() => navigate('AddMember', { isHouseHolder, callBack: list.reload })}
      />
    </Page>
  );
}
