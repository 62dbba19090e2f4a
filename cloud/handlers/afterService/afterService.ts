import type { AfterServiceApi, WorkOrderDetail } from '../../../src/contract/afterService/afterService';
import type { Account } from '../../accounts/accounts';
import { houseOf, seenBy, staffOnly } from '../../accounts/membership';
import { visitPicture } from '../../pages/visitCode';
import type { State } from '../../accounts/state';
import { find, type House } from '../../world/house';
import { orderCode, ordersOf, type WorkOrder } from '../../world/workOrders';
import { handlers, Refusal } from '../handler';

/** Newest first. */
const ordersIn = (cloud: State) =>
  cloud.houses
    .flatMap((house) => ordersOf(house).map((order) => ({ house, order })))
    .sort((a, b) => b.order.apply.createTime - a.order.apply.createTime);

/** Nobody else's, but for the staff. */
function orderOf(cloud: State, account: Account, code: unknown) {
  const found = ordersIn(cloud).find(({ order }) => order.orderCode === code);
  if (!found || (found.order.accountId !== account.id && !account.afterSales))
    throw new Refusal('工单不存在');
  return found;
}

function detailOf(cloud: State, reader: Account, house: House, order: WorkOrder, origin: string) {
  const { status, accountId, apply, devices, handle, service } = order;
  const addresses = (paths: string[] = []) => paths.map((path) => new URL(path, origin).href);
  const customer = find(cloud.accounts, accountId);
  const detail: WorkOrderDetail = {
    status,
    apply: {
      ...{ applyUserName: customer?.username, applyUserPhone: customer?.phone },
      ...{ houseName: house.name, houseAddress: house.address },
      ...apply,
      attachments: addresses(apply.attachments),
    },
    handle: handle && { ...handle, attachments: addresses(handle.attachments) },
    faultDetails: [{ businessType: 1, items: devices.map((businessName) => ({ businessName })) }],
  };
  if (service) {
    const { accountId: staff, serviceCode, ...visit } = service;
    const engineer = find(cloud.accounts, staff);
    // It opens the customer's house, so they alone can hand it over, and only while somebody is to come.
    const isShown = reader.id === accountId && (status === 1 || status === 2);
    const qrUrl = origin + visitPicture(order.orderCode, serviceCode);
    detail.service = {
      ...{ serviceUserName: engineer?.username, serviceUserPhone: engineer?.phone },
      ...visit,
      attachments: addresses(visit.attachments),
      showServiceCode: isShown,
      ...(isShown && { serviceCode, qrUrl }),
    };
  }
  return detail;
}

const pageSize = 10;

export const afterServiceHandlers = handlers<AfterServiceApi>({
  '/after/feedback/record': {
    needs: ['type', 'platform'],
    answer({ body: { page = 1 }, cloud, account }) {
      const orders = ordersIn(cloud).filter(({ order }) => order.accountId === account.id);
      const last = Number(page) * pageSize;
      return {
        list: orders.slice(last - pageSize, last).map(({ order: { orderCode, status, apply } }) => {
          return { orderCode, status, feedDesc: apply.feedDesc, createTime: apply.createTime };
        }),
        pageNum: Number(page),
        pages: Math.ceil(orders.length / pageSize),
      };
    },
  },
  '/after/feedback/detail': {
    needs: ['orderCode'],
    answer({ body, cloud, account, origin }) {
      const { house, order } = orderOf(cloud, account, body.orderCode);
      return detailOf(cloud, account, house, order, origin);
    },
  },
  '/after/feedback/apply': {
    needs: ['platform', 'type', 'feedDesc', 'houseId', 'items'],
    answer({ body: { type, feedDesc, attachments, houseId, items }, cloud, account, origin }) {
      const house = seenBy(account, houseOf(cloud, account, houseId));
      const devices = items.map(({ businessId }) => {
        const device = find(house.devices, businessId);
        if (!device) throw new Refusal('设备不存在');
        return device.name;
      });
      if (!feedDesc || (type === '2' && !devices.length)) throw new Refusal('反馈信息不完整');
      // The staff's phones open them, so nothing counts but what was uploaded here.
      const pictures = (attachments ?? []).map(({ url }) => new URL(url, origin).pathname);
      if (!pictures.every((path) => cloud.uploads.get(path))) throw new Refusal('图片不存在');
      // Two in one second would have the same number.
      let createTime = cloud.now();
      const numbers = ordersIn(cloud).map(({ order }) => order.orderCode);
      while (numbers.includes(orderCode(createTime))) createTime += 1000;
      ordersOf(house).push({
        ...{ orderCode: orderCode(createTime), accountId: account.id, status: 0, devices },
        holder: cloud.accounts.find(({ afterSales }) => afterSales)?.id,
        apply: { type, source: 3, createTime, feedDesc, attachments: pictures },
      });
    },
  },
  '/after/user/list': {
    needs: ['businessType'],
    answer({ cloud, account }) {
      staffOnly(account);
      const others = cloud.accounts.filter(({ id, afterSales }) => afterSales && id !== account.id);
      return others.map(({ id, username, phone }) => ({ id, accountId: id, userName: username, phone }));
    },
  },
  '/after/feedback/appoint': {
    needs: ['orderCode', 'appointAccountId'],
    answer({ body, cloud, account }) {
      staffOnly(account);
      const { order } = orderOf(cloud, account, body.orderCode);
      const appointed = find(cloud.accounts, body.appointAccountId);
      if (order.status !== 0) throw new Refusal('该工单已在处理中');
      if (order.holder !== account.id) throw new Refusal('该工单已委派给其他人员');
      if (!appointed?.afterSales) throw new Refusal('该人员不在售后团队中');
      order.holder = appointed.id;
    },
  },
  '/after/abutment/service': {
    answer({ body: { orderCode, serviceCode = '' }, cloud, account }) {
      staffOnly(account);
      const { order } = orderOf(cloud, account, orderCode);
      if (order.status === 3) throw new Refusal('该工单已完成');
      // It opens a house, so nobody may find it by trying.
      const misses = (order.misses ?? []).filter((time) => time > cloud.now() - 3_600_000);
      if (misses.length >= 5) throw new Refusal('服务号错误次数过多，请一小时后重试');
      if (order.service?.serviceCode !== String(serviceCode).trim()) {
        order.misses = [...misses, cloud.now()];
        throw new Refusal('服务号与工单不符，请确认后重试');
      }
      order.status = 2;
    },
  },
  '/minio/upload/batch': { answer: ({ pictures }) => pictures.map((url) => ({ url })) },
});
