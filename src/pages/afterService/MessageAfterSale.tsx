import { OrderList } from './OrderList';
import { visitCard } from './workOrder';

/** The visits that somebody hears of: nothing can be done with them. */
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
