import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { space } from '../../config/look';
import type { DebugAuthRecord } from '../../contract/afterService/debugGrants';
import { useNavigation } from '../../navigation/useNavigation';
import { afterStatus, isInForce } from './debugGrant';
import { RecordCard } from './RecordCard';

/** The grants of this account. */
export default function AfterLogList() {
  const { push } = useNavigation();
  const list = useCloudList('debugList', () => ({}), {
    idOf: ({ id }) => id,
    read: (rows: DebugAuthRecord[] = []) => ({ rows, pages: 1 }),
  });
  return (
    <Page backTitle="申请记录">
      <ListView
        list={list}
        gap={space.group}
        row={(grant) => {
          const { status = '', authCode, createTime } = grant;
          return (
            <RecordCard
              title={afterStatus[status]?.statusName}
              color={afterStatus[status]?.color}
              lines={[
                ['服务号', isInForce(status) ? authCode : undefined],
                ['申请时间', createTime],
              ]}
              onPress={() => push('AfterLogInfo', { dataInfo: grant, callBack: list.reload })}
            />
          );
        }}
        skeleton={<ItemSkeleton columns={1} height={110} picture={0} />}
        skeletons={4}
        empty={<ListNoContent picture="noRecord" text="暂无申请记录" />}
      />
    </Page>
  );
}
