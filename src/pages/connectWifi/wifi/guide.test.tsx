import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud } from '../../../components/testScreen';
import WiFiGuide from './Guide';

vi.mock('../../../network/callCloud', () => ({ callCloud: vi.fn() }));

beforeEach(playCloud);

const scanned = { remark: '按一下' };
const chosen = { ...scanned, apRemark: '按十秒' };

test.each([
  ['110', scanned, '闪烁后松手'],
  ['130', scanned, ''],
  ['110', chosen, '按十秒'],
  ['120', chosen, '按十秒'],
  // A scanned code brings only `remark`.
  [120, scanned, '按一下'],
])('what to do for the hotspot of a %s with %o', async (typeCode, words, shown) => {
  cloud.answers.getWifiDeviceType = [{ id: 1, list: [{ typeCode: 110, apRemark: '闪烁后松手' }] }, { id: 2 }];
  const text = await open(WiFiGuide, { typeCode, ...words });
  await act(async () => screen.getByText('AP配网').click());
  expect(text()).toContain(`AP配网${shown && `注意${shown}`}已确认上述操作`);
});

test('the guide still opens when the cloud has no text for it', async () => {
  cloud.answers.getWifiDeviceType = {};
  const text = await open(WiFiGuide, { typeCode: '110', ...scanned });
  await act(async () => screen.getByText('AP配网').click());
  expect(text()).toContain('AP配网已确认上述操作');
});
