/*
 * Shows the `afterServiceList` orders in one list without tabs or a button for new ones.
 */
import { OrderList } from './OrderList';
import { visitCard } from './workOrder';

/** Messages about visits, to read only. */
export default function MessageAfterSale() {
  return (
    <OrderList
      title="服务消息"
      from="afterServiceList"
      parts={[{ question: {} }]}
      card={visitCard}
      empty="暂无售后数据"
    />
  );
}
