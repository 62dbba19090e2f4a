/*
 * Lists the requested visits as cards that only inform, with no action on a tap. The title and the
 * colour both follow from the status, but separately.
 */
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { Page } from '../../components/page/Page';
import type { DebugVisitRecord } from '../../contract/afterService/visits';
import { useTheme } from '../../store/hooks';
import { RecordCard, RecordList } from './RecordCard';
import { requestStatus } from './workOrder';

/** The visits that this account has asked for. */
export default function ApplyDebugRecord() {
  const { colors } = useTheme();
  // No parameters are sent, and no `idOf` is given for the rows.
  const list = useCloudList('debugRecordList', () => ({}), {
    read: readAll<DebugVisitRecord>,
  });
  // Statuses 40 and 50 have the theme colour and all others red. A missing status counts as 0, so
  // it is red too.
  return (
    <Page backTitle="调试申请记录">
      <RecordList
        list={list}
        row={({ status = '', serviceDateString, serviceAddress, memo }) => (
          <RecordCard
            title={requestStatus[status] ?? '待处理'}
            color={[40, 50].includes(Number(status)) ? colors.themeText : colors.red}
            lines={[
              ['服务日期', serviceDateString, 'calendar_month'],
              ['服务地址', serviceAddress, 'location_on'],
              ['备注', memo || '无', 'edit_note'],
            ]}
          />
        )}
        none="暂无申请记录"
      />
    </Page>
  );
}
