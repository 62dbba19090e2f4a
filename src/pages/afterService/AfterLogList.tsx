/*
 * Lists the grants, each as a card that opens its details. The details page gets the whole record
 * and this list's `reload`, so canceling there refreshes the cards here.
 */
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { Page } from '../../components/page/Page';
import type { DebugAuthRecord } from '../../contract/afterService/debugGrants';
import { useNavigation } from '../../navigation/useNavigation';
import { afterStatus, isInForce } from './debugGrant';
import { RecordCard, RecordList } from './RecordCard';

/** The grants by which this account let after-sales staff into its house. */
export default function AfterLogList() {
  const { push } = useNavigation();
  // Grants are identified by their `id`, and the request needs no parameters.
  const list = useCloudList('debugList', () => ({}), {
    idOf: ({ id }) => id,
    read: readAll<DebugAuthRecord>,
  });
  return (
    <Page backTitle="申请记录">
      <RecordList
        list={list}
        row={(grant) => {
          // A missing status becomes '', so the lookups below have a valid key; a status without
          // an entry gives a card without title and colour.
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
        height={110}
        none="暂无申请记录"
      />
    </Page>
  );
}
