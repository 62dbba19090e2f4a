/*
 * Shows a member's account with the phones it is signed in on, and lets the viewer disable the
 * account, kick out a phone or delete a record. One cloud answer feeds both the summary card and
 * the list. After a successful change nothing is patched by hand: the list is reloaded, and its
 * `read` renews the summary as well. A record that is online offers kicking out, any other offers
 * deletion.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Avatar } from '../../components/Avatar';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable, type TouchableProps } from '../../components/Touchable';
import { useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { BodyOf } from '../../contract';
import type { LoginRecord, MemberLoginSummary } from '../../contract/account/loginRecord';
import { useTheme } from '../../store/hooks';
import { Alert } from '../../utils/overlays';
import { LoginRecordCard } from './LoginRecordCard';

type Operation = BodyOf<'memberLoginRecordOperation'>;

const DISABLE = '停用该账号会导致登录该账号的用户被强制退出，且不能再登录该账号。确定停用该账号?';

/** Where a member of the house is signed in, and how to end it. */
export default function MemberLoginRecord() {
  const { id: accountId = '' } = useParams<'MemberLoginRecord'>();
  // Filled by `read` below. Until the first answer it is `undefined`, and no summary card is
  // drawn.
  const [summary, setSummary] = useState<MemberLoginSummary>();
  // The answer holds more than rows, so `read` puts it whole into `summary` and hands on only
  // `data`. `pages: 1` says that all rows came at once, so there is no next page to ask for.
  const list = useCloudList('memberLoginRecord', () => ({ accountId }), {
    idOf: ({ id }: LoginRecord) => id,
    read: (answer = {}) => {
      setSummary(answer);
      return { rows: answer.data ?? [], pages: 1 };
    },
  });

  // Shared by the switch and by kicking out. A good answer can still carry a falsy `result`; then
  // the change didn't count and the list stays as it is.
  const operate = async (operation: Operation) => {
    const answer = await callCloud('memberLoginRecordOperation', operation, { spinner: true });
    if (answer.ok && answer.result) list.reload();
  };
  // Type 1 concerns the whole account, so no phone is named. Status 1 enables and 0 disables.
  // Disabling asks with the longer warning, because it also signs the member out.
  const switchAccount = async (isOn: boolean) => {
    const verb = isOn ? '启用' : '停用';
    if (!(await Alert.confirm(isOn ? '确定启用该账号?' : DISABLE, verb))) return;
    await operate({ type: 1, status: isOn ? 1 : 0, accountId, phoneId: null });
  };
  // Type 3 concerns one phone of the account, named by its `phoneId`; the account itself stays
  // enabled.
  const kick = async ({ phoneId }: LoginRecord) => {
    if (!(await Alert.confirm('确定将该设备上的该账户踢出下线？', '踢出'))) return;
    await operate({ type: 3, status: 0, accountId, phoneId });
  };
  // Goes by the `id` of the record, not by the phone, and has a command of its own. Here `ok`
  // alone is enough to reload.
  const remove = async ({ id }: LoginRecord) => {
    if ((await callCloud('deleteMemberLoginRecord', { id }, { spinner: true })).ok) list.reload();
  };

  return (
    <Page title="登录设备管理">
      {summary && <Summary {...summary} onSwitch={switchAccount} />}
      <ListView
        list={list}
        row={(record) => (
          <LoginRecordCard
            record={record}
            action={
              Number(record.isOnline) === 1 ? (
                <KickButton onPress={() => void kick(record)} />
              ) : (
                <DeleteButton onPress={() => void remove(record)} />
              )
            }
          />
        )}
        skeleton={<ItemSkeleton columns={1} height={120} picture={0} />}
        skeletons={5}
        empty={<ListNoContent picture="noMember" text="暂无登录设备" />}
      />
    </Page>
  );
}

interface SummaryProps extends MemberLoginSummary {
  onSwitch: (isOn: boolean) => void;
}

/**
 * Gets the whole cloud answer spread into its properties, and uses `data` only for its length: one
 * account online among three records reads '1/3'.
 */
function Summary({
  phone,
  photo,
  memberRemark,
  status,
  onlineAccount = 0,
  data = [],
  onSwitch,
}: SummaryProps) {
  const { tones } = useTheme();
  // A missing status counts as not on for the colours, but the button below is left out then, as
  // it couldn't tell which way to switch.
  const isOn = Number(status) === 1;
  return (
    <Card style={styles.summary}>
      <Avatar uri={photo} size={40} />
      <View style={styles.fill}>
        <View style={styles.line}>
          <Text kind="row" bold color={isOn ? undefined : tones.second}>
            {phone}
          </Text>
          <Text bold color={isOn ? tones.link : tones.second}>
            {onlineAccount}/{data.length}
          </Text>
        </View>
        {memberRemark ? (
          <Text kind="extra" numberOfLines={1} color={tones.second}>
            {memberRemark}
          </Text>
        ) : null}
      </View>
      {status !== undefined && (
        <Button
          text={isOn ? '停用' : '启用'}
          onPress={() => onSwitch(!isOn)}
          style={[styles.switch, isOn && styles.danger]}
        />
      )}
    </Card>
  );
}

type ButtonProps = Pick<TouchableProps, 'onPress'>;

/**
 * The button is 32 high, and 6 more on each side make an area of 44 to touch.
 */
function KickButton({ onPress }: ButtonProps) {
  const { tones } = useTheme();
  return (
    <Touchable hitSlop={6} onPress={onPress} style={[styles.kick, { borderColor: tones.alarm }]}>
      <Icon name="logout" size={18} color={tones.alarm} />
      <Text kind="extra" bold color={tones.alarm}>
        踢出
      </Text>
    </Touchable>
  );
}

/**
 * Bare text without a height or padding of its own, so it gets a wider touch margin than the kick
 * button.
 */
function DeleteButton({ onPress }: ButtonProps) {
  const { tones } = useTheme();
  return (
    <Touchable hitSlop={12} onPress={onPress}>
      <Text bold color={tones.alarm}>
        删除
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    marginHorizontal: space.page,
    marginTop: space.group,
    marginBottom: 4,
    paddingVertical: 12,
  },
  fill: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  switch: { height: 36 },
  danger: { backgroundColor: '#E0213A' },
  kick: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 16,
    borderWidth: 1,
    paddingHorizontal: 12,
  },
});
