import { OrderList } from './OrderList';
import { feedbackStatus, issueSources, issueTypes } from './workOrder';

/** For after-sales staff: the orders that they have filed or handled, and those that wait for them. */
export default function FeedBackHome() {
  return (
    <OrderList
      backTitle="问题反馈"
      from="feedbackRecord"
      parts={[
        { name: '已反馈', question: { type: 1 } },
        { name: '待处理', question: { type: 2 }, opener: { tobeHandle: true } },
      ]}
      first={1}
      card={({ type = '', status = '', applyUserName, source = '', orderCode, feedDesc }, { opener }) => ({
        title: issueTypes[type],
        // All orders that wait have the same status.
        badge: opener ? undefined : feedbackStatus[status]?.name,
        lines: [
          ['反馈人', applyUserName],
          ['问题来源', issueSources[source]],
          ['问题单号', orderCode],
          ['问题描述', feedDesc],
        ],
        rows: 1,
      })}
      form="CreatFeedBack"
      empty="暂无反馈数据"
    />
  );
}
