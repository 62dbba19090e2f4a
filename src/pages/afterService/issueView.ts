/*
 * Turns the raw details of an order into what a page shows: labelled lines, titled texts with
 * photos, and the actions on offer. It is a pure function of the answer and the opener, and works
 * without an answer too. The state is made a number once, and the conditions further down build on
 * that.
 */
import type { ResultOf } from '../../contract';
import type { ParamsOf } from '../../navigation/routes';
import { isSet, numberOf } from '../../utils/json';
import type { Line } from './OrderTexts';
import { feedbackStatus, handleResults, issueSources, issueTypes, timeOf } from './workOrder';

/** A titled text with photos. */
interface Description {
  title: string;
  text?: string;
  pictures?: string[];
}

interface Block {
  lines: Line[];
  description?: Description;
}

/** Where the order was opened: only some lists let their readers do something. */
export type Opener = Omit<ParamsOf<'IssueDetail'>, 'cb'>;

/**
 * An empty list of photos still gives a description, with its title alone. Only when the text is
 * empty and the list is absent does the block go without one.
 */
const described = (title: string, text?: string, pictures?: string[]): Description | undefined =>
  text || pictures ? { title, text, pictures: pictures?.filter(Boolean) } : undefined;

/** All that an order shows and offers follows from its state and from where it was opened. */
export function issueView(
  detail: ResultOf<'feedbackDetail'> = {},
  { orderCode, tobeHandle, isAfterSale }: Opener,
) {
  const { apply = {}, handle, service, faultDetails = [] } = detail;
  const status = numberOf(detail.status);
  // A missing name becomes an empty list, which `flatMap` drops. So 吊灯, an unnamed item and 地暖 end
  // up as 吊灯,地暖.
  const devices = faultDetails
    .filter(({ businessType }) => Number(businessType) === 1)
    .flatMap(({ items = [] }) => items.flatMap(({ businessName }) => businessName ?? []));
  const application: Block = {
    lines: [
      ['反馈人', apply.applyUserName],
      ['问题来源', issueSources[apply.source ?? '']],
      ['问题类型', issueTypes[apply.type ?? '']],
      ['反馈时间', timeOf(apply.createTime)],
      ['联系方式', apply.applyUserPhone],
      ['房屋名称', apply.houseName],
      ['问题设备', devices.join(',')],
      ['工单号', orderCode?.toString()],
    ],
    description: described('问题描述', apply.feedDesc, apply.attachments),
  };
  // Shown once the order is past states 0 to 2, and also when the state is unknown, provided there
  // is a `handle`.
  const handling: Block | false | undefined = ![0, 1, 2].includes(status!) &&
    handle && {
      lines: [
        ['处理结果', handleResults[handle.handleResult ?? '']],
        ['处理人', handle.handleUserName],
        ['处理时间', handle.handleTime],
      ],
      description: described('处理说明', handle.handleDesc, handle.attachments),
    };
  // Hidden only while the order is new, state 0. An unknown state shows it if there is a
  // `service`.
  const visit: Block | false | undefined = status !== 0 &&
    service && {
      lines: [
        ['上门时间', service.serviceDateString],
        ['售后人员', service.serviceUserName],
        ['售后电话', service.serviceUserPhone],
        ['服务地址', service.serviceAddress],
        ['完成时间', timeOf(service.completeTime)],
      ],
      description: described('服务说明', service.serviceDesc, service.attachments),
    };
  // Blocks that are false or undefined vanish from `others`, and handling stays before the visit.
  // Only an opener with `isAfterSale` gets a visit action: state 1 begins it, state 2 ends it, any
  // other gives undefined.
  return {
    status: status === undefined ? undefined : feedbackStatus[status],
    /** QR code and service number that let the staff into the house, while the cloud allows them to be shown. */
    access:
      service && isSet(service.showServiceCode) && (service.qrUrl || service.serviceCode)
        ? service
        : undefined,
    application,
    others: [handling, visit].flatMap((block) => block || []),
    canHandle: Boolean(tobeHandle) && status === 0,
    visit: isAfterSale ? ({ 1: 'begin', 2: 'end' } as const)[status!] : undefined,
  };
}
