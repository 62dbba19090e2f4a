/*
 * Runs a work order from the report to its end: customers or staff report a problem, staff
 * delegate or settle it or send an engineer, and that engineer begins and ends the visit. Orders
 * are kept per house, so lookups gather them from all houses and then check that the account takes
 * part. A new order has status 0. Settling it leads straight to 3, while a visit leads through 1
 * (engineer sent) and 2 (service number entered) to 3. Handlers change the found order in place,
 * after their checks, so a refused request leaves its status as it was.
 */
import type {
  AfterServiceApi,
  FeedbackAttachment,
  WorkOrderDetail,
  WorkOrderPage,
} from '../../../src/contract/afterService/afterService';
import { isOnDuty, type Account } from '../../accounts/accounts';
import {
  deviceOf,
  houseOf,
  housesByPhone,
  residentOf,
  seenBy,
  showOut,
  staffOnly,
} from '../../accounts/membership';
import type { State } from '../../accounts/state';
import { visitPicture } from '../../pages/visitCode';
import { find, type House } from '../../world/house';
import { timeText } from '../../world/time/periods';
import { orderCode, ordersOf, type WorkOrder } from '../../world/workOrders';
import { handlers, Refusal } from '../handler';
import { foundByNumber, newServiceNumber } from './serviceNumbers';

/**
 * Keeps the house beside its order, because the application shows the house's name and address,
 * and a visit checks its residents.
 */
interface Found {
  house: House;
  order: WorkOrder;
}

/** Newest first. */
const ordersIn = (cloud: State): Found[] =>
  cloud.houses
    .flatMap((house) => ordersOf(house).map((order) => ({ house, order })))
    .sort((a, b) => b.order.apply.createTime - a.order.apply.createTime);

/** Order numbers are easily guessed, so only the customer and the staff who handle or visit the order find it. */
function orderOf(cloud: State, { id, afterSales }: Account, code: unknown) {
  const found = ordersIn(cloud).find(({ order }) => order.orderCode === code);
  // If nothing was found, the defaults leave accountId undefined and hands empty, so the next line
  // can be evaluated and the refusal follows.
  const { accountId, hands = [], service } = found?.order ?? {};
  // Everyone in hands counts, not just the last one, so staff who passed an order on can still
  // read it.
  const isTheirs = accountId === id || (afterSales && (hands.includes(id) || service?.accountId === id));
  // An unknown number and somebody else's order get the same answer, which doesn't reveal that the
  // number exists.
  if (!found || !isTheirs) throw new Refusal('工单不存在');
  return found;
}

/** A new order that is assigned to this staff account. */
function orderToHandle(cloud: State, account: Account, code: unknown) {
  // orderOf also finds an order for its customer, so being staff has to be checked separately.
  staffOnly(account);
  const { order } = orderOf(cloud, account, code);
  if (order.status !== 0) throw new Refusal('该工单已在处理中');
  // The last entry of hands is the present handler. With hands [7, 9], account 9 may act and 7 is
  // refused; with empty hands everybody is refused.
  if (order.hands.at(-1) !== account.id) throw new Refusal('该工单已委派给其他人员');
  return order;
}

/** Only the engineer who was sent may begin or end the visit. */
function visitOf(cloud: State, account: Account, code: unknown) {
  staffOnly(account);
  const { house, order } = orderOf(cloud, account, code);
  // This also refuses an order without a visit, since undefined equals no account id. After it,
  // order.service is known to exist.
  if (order.service?.accountId !== account.id) throw new Refusal('您不是该工单的上门人员');
  if (order.status === 3) throw new Refusal('该工单已完成');
  return { house, order, service: order.service };
}

/**
 * Returns the stored account's id instead of the value from the request, because the id is later
 * compared strictly.
 */
function colleague(cloud: State, id: unknown) {
  const found = find(cloud.accounts, id);
  if (!found?.afterSales) throw new Refusal('该人员不在售后团队中');
  return found.id;
}

/** These texts are shown on other people's phones, so none may be empty or of another type. */
export function needTexts(...texts: unknown[]) {
  if (!texts.every((text) => text && typeof text === 'string')) throw new Refusal('信息不完整');
}

/** Other people's phones load these pictures, so only files that were uploaded to this cloud are accepted. */
function photosOf(cloud: State, attachments: FeedbackAttachment[] | null, origin: string) {
  // Keeps just the path and drops host and query, so detailOf can complete it with the origin of
  // whoever reads it. Missing attachments give an empty list, which passes the check below.
  const paths = (attachments ?? []).map(({ url }) => new URL(url, origin).pathname);
  if (!paths.every((path) => cloud.uploads.get(path))) throw new Refusal('图片不存在');
  return paths;
}

/**
 * The application is spread last, so a name and phone that staff typed in win over those of the
 * customer's account. A customer's own report stores neither and shows the account's current ones.
 */
function applicationOf(cloud: State, { house, order: { accountId, apply } }: Found) {
  const customer = find(cloud.accounts, accountId);
  return {
    applyUserName: customer?.username,
    applyUserPhone: customer?.phone,
    houseName: house.name,
    houseAddress: house.address,
    ...apply,
  };
}

/**
 * Builds the answer from copies, so completing addresses and leaving out the service number don't
 * touch the stored order.
 */
function detailOf(cloud: State, reader: Account, found: Found, origin: string) {
  const { orderCode, status, accountId, devices, handle, service } = found.order;
  const addresses = (paths: string[] = []) => paths.map((path) => new URL(path, origin).href);
  const apply = applicationOf(cloud, found);
  const detail: WorkOrderDetail = {
    status,
    apply: { ...apply, attachments: addresses(apply.attachments) },
    handle: handle && { ...handle, attachments: addresses(handle.attachments) },
    faultDetails: [{ businessType: 1, items: devices.map((businessName) => ({ businessName })) }],
  };
  if (service) {
    // Takes the staff id, the number and the host out of the visit, so that spreading the rest
    // below can't pass them on.
    const { accountId: staff, serviceCode, host, ...visit } = service;
    const engineer = find(cloud.accounts, staff);
    // The service number gives access to the house, so only the customer sees it, and only until the visit is over.
    const isShown = reader.id === accountId && (status === 1 || status === 2);
    // The picture is made from the service number, so its address is given out under the same
    // condition as the number.
    const qrUrl = origin + visitPicture(orderCode, serviceCode);
    detail.service = {
      serviceUserName: engineer?.username,
      serviceUserPhone: engineer?.phone,
      ...visit,
      attachments: addresses(visit.attachments),
      showServiceCode: isShown,
      ...(isShown && { serviceCode, qrUrl }),
    };
  }
  return detail;
}

const pageSize = 10;

/**
 * Filters before it cuts the page, so the number of pages counts just the orders that belong to
 * the list. A page beyond the end has an empty list.
 */
function pageOf(cloud: State, page: unknown = 1, belongs: (order: WorkOrder) => boolean): WorkOrderPage {
  const orders = ordersIn(cloud).filter(({ order }) => belongs(order));
  // Page 2 gives 20, so the slice runs from index 10 up to but not including 20.
  const last = Number(page) * pageSize;
  return {
    list: orders.slice(last - pageSize, last).map((found) => {
      // Attachments are stored as bare paths that detailOf completes, so the list leaves them out.
      const { attachments, ...application } = applicationOf(cloud, found);
      const { orderCode, status, service } = found.order;
      return { ...application, orderCode, status, serviceDateString: service?.serviceDateString };
    }),
    pageNum: Number(page),
    pages: Math.ceil(orders.length / pageSize),
  };
}

export const afterServiceHandlers = handlers<AfterServiceApi>({
  '/after/feedback/record': {
    needs: ['type'],
    answer({ body, cloud, account }) {
      const { id } = account;
      // Requests that carry a platform, whatever its value, list the account's own reports. They
      // return before the staff check, which customers would not pass.
      if ('platform' in body) return pageOf(cloud, body.page, ({ accountId }) => accountId === id);
      staffOnly(account);
      // Type 2 lists new orders that now wait for this account. Other types list every order that
      // was ever in its hands, including finished and delegated ones.
      return pageOf(cloud, body.page, ({ hands, status }) =>
        body.type === 2 ? status === 0 && hands.at(-1) === id : hands.includes(id),
      );
    },
  },
  '/after/service/list': {
    answer: ({ body: { page, status: wanted }, cloud, account }) =>
      pageOf(cloud, page, ({ status, accountId, service }) => {
        // An account on duty sees the visits it was sent to, others the visits for their own
        // orders. Without a service the result is undefined, so orders that have no visit drop
        // out.
        const reader = isOnDuty(account) ? service?.accountId : service && accountId;
        // A missing or null status lets every order through, whereas 0 still filters, because ??
        // doesn't replace it.
        return reader === account.id && (wanted ?? status) === status;
      }),
  },
  '/after/feedback/detail': {
    needs: ['orderCode'],
    answer: ({ body, cloud, account, origin }) =>
      detailOf(cloud, account, orderOf(cloud, account, body.orderCode), origin),
  },
  '/after/feedback/apply': {
    needs: ['platform', 'type', 'feedDesc', 'houseId'],
    // Staff report for a customer with platform 2; otherwise the customer reports for a house of
    // their own. Both ways share the checks and the number made first, and nothing is stored
    // before the push.
    answer({ body, cloud, account, origin }) {
      const { type, feedDesc, houseId } = body;
      needTexts(feedDesc);
      // The comparison is strict, so the type must be a string: '1' passes and the number 1 is
      // refused.
      if (!['1', '2', '100'].includes(type)) throw new Refusal('问题类型不存在');
      const attachments = photosOf(cloud, body.attachments, origin);
      // The order number is the time in seconds, so a second order within a second takes a later time.
      let createTime = cloud.now();
      // Numbers are collected from all houses, because orderOf looks an order up by its number
      // alone.
      const numbers = ordersIn(cloud).map(({ order }) => order.orderCode);
      // If the numbers of seconds 05 and 06 are taken, an order made at 05 gets 07. The creation
      // time moves along, so number and time still agree.
      while (numbers.includes(orderCode(createTime))) createTime += 1000;
      const order = { orderCode: orderCode(createTime), status: 0 } as const;
      const apply = { type, createTime, feedDesc, attachments };

      if (body.platform === 2) {
        const { applyUserName, applyUserPhone, source } = body;
        staffOnly(account);
        needTexts(applyUserName);
        // Searches just the houses that belong to this phone, so staff can't combine one
        // customer's phone with another's house.
        const house = find(housesByPhone(cloud, applyUserPhone), houseId);
        if (!house) throw new Refusal('该客户没有此房屋');
        // The order belongs to the customer with this phone, while the staff account that entered
        // it becomes the first handler. The typed name and phone are kept with the application.
        ordersOf(house).push({
          ...order,
          accountId: cloud.accounts.find(({ phone }) => phone === applyUserPhone)!.id,
          hands: [account.id],
          apply: { ...apply, source, applyUserName, applyUserPhone },
          devices: [],
        });
        return;
      }
      const house = seenBy(account, houseOf(cloud, account, houseId));
      // The order stores the devices' names, so it still reads the same after a device is renamed
      // or removed.
      const devices = body.items.map(({ businessId }) => deviceOf(house, businessId).name);
      if (type === '2' && !devices.length) throw new Refusal('反馈信息不完整');
      // The first after-sales account gets the order. The slice below leaves hands empty, rather
      // than holding undefined, if there is none.
      const clerks = cloud.accounts.filter(({ afterSales }) => afterSales);
      ordersOf(house).push({
        ...order,
        accountId: account.id,
        hands: clerks.slice(0, 1).map(({ id }) => id),
        apply: { ...apply, source: 3 },
        devices,
      });
    },
  },
  '/after/user/list': {
    needs: ['businessType'],
    answer({ body, cloud, account }) {
      staffOnly(account);
      // Business type 2 keeps the asking account in the list; for others it is left out, so nobody
      // is offered themselves.
      return cloud.accounts
        .filter(({ id, afterSales }) => afterSales && (body.businessType === 2 || id !== account.id))
        .map(({ id, username, phone }) => ({ id, accountId: id, userName: username, phone }));
    },
  },
  '/after/feedback/appoint': {
    needs: ['orderCode', 'appointAccountId'],
    answer({ body, cloud, account }) {
      // Appends instead of replacing: [7] becomes [7, 9], so 9 handles the order from now on and 7
      // can still read it. The status stays 0, so 9 may delegate it again.
      orderToHandle(cloud, account, body.orderCode).hands.push(colleague(cloud, body.appointAccountId));
    },
  },
  '/after/feedback/handle': {
    needs: ['orderCode', 'handleResult', 'handleDesc'],
    answer({ body: { handleResult, handleDesc, ...body }, cloud, account, origin }) {
      const order = orderToHandle(cloud, account, body.orderCode);
      if (![1, 2].includes(handleResult)) throw new Refusal('处理结果不存在');
      needTexts(handleDesc);
      const attachments = photosOf(cloud, body.attachments, origin);
      // The handler's name is stored as it is now, unlike the engineer's, which detailOf looks up
      // at each reading.
      order.handle = {
        handleResult,
        handleDesc,
        attachments,
        handleUserName: account.username,
        handleTime: timeText(cloud.now(), 5),
      };
      order.status = 3;
    },
  },
  '/after/debug/apply': {
    needs: ['orderCode', 'serviceAccountId', 'serviceDate', 'serviceAddress', 'serviceDesc'],
    answer({ body: { serviceDate, serviceAddress, serviceDesc, ...body }, cloud, account, origin }) {
      const order = orderToHandle(cloud, account, body.orderCode);
      needTexts(serviceDate, serviceAddress, serviceDesc);
      // The object is complete before it is assigned, so a refusal from colleague or photosOf
      // leaves the order without a service and still open to handling.
      order.service = {
        accountId: colleague(cloud, body.serviceAccountId),
        serviceCode: newServiceNumber(),
        serviceDateString: serviceDate,
        serviceAddress,
        serviceDesc,
        attachments: photosOf(cloud, body.attachments, origin),
      };
      order.status = 1;
    },
  },
  '/after/abutment/service': {
    answer({ body: { orderCode, serviceCode = '' }, cloud, account }) {
      const { house, order, service } = visitOf(cloud, account, orderCode);
      // A customer who has left the house can't let anybody into it.
      const host = residentOf(house, order.accountId);
      // Comes before the number is compared, so this refusal isn't counted as a wrong guess.
      if (!host) throw new Refusal('客户已不是该房屋的成员');
      // Accepts the number as text or as a number, and with spaces around it.
      const isRight = service.serviceCode === String(serviceCode).trim();
      // Turns false into undefined, because foundByNumber takes any other value as a hit. Wrong
      // guesses count against the order, and a miss throws, so the lines below run just for the
      // right number.
      foundByNumber(order, isRight || undefined, cloud.now(), '服务号与工单不符，请确认后重试');
      order.status = 2;
      service.host = host;
    },
  },
  '/after/debug/close': {
    needs: ['orderCode', 'serviceDesc'],
    answer({ body: { serviceDesc, ...body }, cloud, account, origin }) {
      const { house, order, service } = visitOf(cloud, account, body.orderCode);
      // visitOf also lets status 1 through, so a visit that hasn't begun is stopped here.
      if (order.status !== 2) throw new Refusal('请先开始调试');
      needTexts(serviceDesc);
      const attachments = photosOf(cloud, body.attachments, origin);
      // Replaces the description and pictures of the appointment with the engineer's report.
      Object.assign(service, { serviceDesc, attachments, completeTime: cloud.now() });
      order.status = 3;
      // The status is set first, so showOut already finds the visit finished.
      showOut(cloud, house);
    },
  },
  '/minio/upload/batch': {
    // Joins by plain concatenation, so the stored paths must begin with a slash. photosOf later
    // reduces these addresses to the same paths.
    answer: ({ pictures, origin }) => pictures.map((path) => ({ url: origin + path })),
  },
});
