import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { space } from '../../config/look';
import type { DebugVisitRecord } from '../../contract/afterService/visits';
import { useTheme } from '../../store/hooks';
import { RecordCard } from './RecordCard';
import { requestStatus } from './workOrder';

/** The visits that this account has asked for. */
export default function ApplyDebugRecord() {
  const { colors } = useTheme();
  const list = useCloudList('debugRecordList', () => ({}), {
    read: (rows: DebugVisitRecord[] = []) => ({ rows, pages: 1 }),
  });
  return (
    <Page backTitle="调试申请记录">
      <ListView
        list={list}
        gap={space.group}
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
        skeleton={<ItemSkeleton columns={1} height={150} picture={0} />}
        skeletons={4}
        empty={<ListNoContent picture="noRecord" text="暂无申请记录" />}
      />
    </Page>
  );
}
