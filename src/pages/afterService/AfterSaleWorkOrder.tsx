import { useTheme } from '../../store/hooks';
import { OrderList } from './OrderList';
import { feedbackStatus, timeOf } from './workOrder';

/** What this account has asked the after-sales service for. */
export default function AfterSaleWorkOrder() {
  const { colors } = useTheme();
  return (
    <OrderList
      title="问题反馈"
      question={{ type: 1, platform: 1 }}
      card={({ status = '', createTime, orderCode, feedDesc }) => ({
        title: feedbackStatus[status]?.name,
        color: feedbackStatus[status]?.color ?? colors.themeText,
        lines: [
          ['反馈时间', timeOf(createTime)],
          ['工单号', orderCode],
          ['问题描述', feedDesc],
        ],
      })}
      form="UserFeedBack"
      empty="暂无工单"
    />
  );
}
