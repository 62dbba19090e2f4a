/*
 * Sets up an `OrderList` with a single part, which therefore has no name, and maps each feedback
 * record to a card. A status that `feedbackStatus` lacks gives neither title nor colour.
 */
import { OrderList } from './OrderList';
import { feedbackStatus, timeOf } from './workOrder';

/** What this account has asked the after-sales service for. */
export default function AfterSaleWorkOrder() {
  return (
    <OrderList
      backTitle="问题反馈"
      from="feedbackRecord"
      parts={[{ question: { type: 1, platform: 1 } }]}
      card={({ status = '', createTime, orderCode, feedDesc }) => ({
        title: feedbackStatus[status]?.name,
        color: feedbackStatus[status]?.color,
        lines: [
          ['反馈时间', timeOf(createTime)],
          ['工单号', orderCode],
          ['问题描述', feedDesc],
        ],
        rows: 1,
      })}
      form="UserFeedBack"
      empty="暂无工单"
    />
  );
}
