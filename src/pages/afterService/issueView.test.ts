/*
 * Checks which blocks, texts and actions an order offers, without rendering anything. One full
 * record serves for most cases, and only its state and the opener vary. The last tests feed in
 * malformed lists and a foreign time zone.
 */
import { expect, test, vi } from 'vitest';
import { fit } from '../../network/answers';
import { results } from '../../network/shapes';
import { issueView, type Opener } from './issueView';

/**
 * Keys come as numbers in some places and as digits in others, on purpose. One item has no name,
 * and the second group holds no devices.
 */
const detail = {
  apply: { applyUserName: '林岫', source: '3', type: 2, feedDesc: '闪烁' },
  handle: { handleResult: 2, attachments: [] },
  service: { serviceUserPhone: '13700137000', showServiceCode: '1' as const, serviceCode: '42' },
  faultDetails: [
    { businessType: '1', items: [{ businessName: '吊灯' }, {}, { businessName: '地暖' }] },
    { businessType: 2, items: [{ businessName: '回家模式' }] },
  ],
};

/** Names each block by its first label. */
const blocksOf = (status: number | string | undefined, opener: Opener = {}) => {
  // For state 3 this gives 处理结果 上门时间, the first labels of both blocks. Parts that are absent are
  // filtered out before joining.
  const { others, canHandle, visit } = issueView({ ...detail, status }, opener);
  return [others.map(({ lines }) => lines[0][0]).join(' '), canHandle && 'handles', visit]
    .filter(Boolean)
    .join(', ');
};

test.each([
  [0, {}, ''],
  [0, { isAfterSale: true }, ''],
  ['0', { tobeHandle: true }, 'handles'],
  [1, { tobeHandle: true }, '上门时间'],
  [1, { isAfterSale: true }, '上门时间, begin'],
  ['2', { isAfterSale: true }, '上门时间, end'],
  [3, { isAfterSale: true, tobeHandle: true }, '处理结果 上门时间'],
  [4, {}, '处理结果 上门时间'],
])('state %j, opened with %j', (status, opener, shown) => {
  expect(blocksOf(status, opener)).toBe(shown);
});

test('keys may be numbers or digits, and `showServiceCode` alone decides whether the service number shows', () => {
  const { application, others, access } = issueView({ ...detail, status: 3 }, { orderCode: 7 });
  const texts = Object.fromEntries([...application.lines, ...others.flatMap(({ lines }) => lines)]);
  // Source '3' and type 2 both find their texts. The unnamed item and the group of type 2 are left
  // out of the devices.
  expect(texts).toMatchObject({ 问题来源: '客户端反馈', 问题类型: '设备问题', 问题设备: '吊灯,地暖' });
  expect(texts).toMatchObject({ 工单号: '7', 处理结果: '不予处理', 售后电话: '13700137000' });
  expect(access?.serviceCode).toBe('42');
  const service = { ...detail.service, qrUrl: 'x', showServiceCode: false };
  expect(issueView({ ...detail, service, status: 1 }, {}).access).toBeUndefined();
  // Permission alone is not enough: there is neither a picture nor a number to show.
  expect(issueView({ service: { showServiceCode: true } }, {}).access).toBeUndefined();
  // Without details only the order number has a text, since it comes from the opener.
  expect(issueView(undefined, { orderCode: 7 }).application.lines.filter(([, text]) => text)).toHaveLength(1);
});

test('an order still shows when something else came in place of its lists', () => {
  // Has a length but is no list, so a check of the length alone would let it through. `fit` runs
  // first, as the shapes decide what is kept.
  const none = { length: 2 };
  const view = (answer: object) => issueView(fit(answer, results.feedbackDetail) as typeof detail, {});
  const odd = {
    apply: { feedDesc: '闪', attachments: none },
    faultDetails: [{ businessType: 1, items: none }],
  };
  expect(view(odd).application.description).toEqual({ title: expect.any(String), text: '闪' });
  expect(view({ faultDetails: none }).others).toEqual([]);
});

test('the time of an order is that of the house, in whatever time zone it is read', () => {
  // In New York this moment is still 21:40 on the day before, so a local reading would fail the
  // test.
  vi.stubEnv('TZ', 'America/New_York');
  const { application } = issueView({ apply: { createTime: Date.parse('2026-07-12T09:40+08:00') } }, {});
  expect(application.lines).toContainEqual(['反馈时间', '2026-07-12 09:40']);
});
