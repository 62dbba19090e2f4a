/*
 * Sets up an `OrderList` with four parts, which put the same question with a different `status`;
 * null stands for no particular status.
 */
import { OrderList } from './OrderList';
import { visitCard } from './workOrder';

/**
 * One object shared by all four parts.
 */
const opener = { isAfterSale: true };

/** For after-sales engineers: their visits to customers. */
export default function AfterSaleHome() {
  return (
    <OrderList
      backTitle="售后服务"
      from="afterServiceList"
      parts={[
        { name: '调试中', question: { status: 2 }, opener },
        { name: '待调试', question: { status: 1 }, opener },
        { name: '已完成', question: { status: 3 }, opener },
        { name: '全部', question: { status: null }, opener },
      ]}
      card={visitCard}
      empty="暂无售后数据"
    />
  );
}
