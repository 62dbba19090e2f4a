import { expect, test } from 'vitest';
import { Stacks, type RouteName } from './routes';

/** An invitation, a work order, a device, and a gateway that joins over Wi-Fi. */
const ends: RouteName[] = [
  'JoinHouse',
  'IssueDetail',
  'WiFiSettingName',
  'GroupManageList',
  'GatewaySetting',
];

test('in every tab with a scanner, what its codes lead to can open', () => {
  const tabs = Object.values(Stacks)
    .map(({ routes }): readonly RouteName[] => routes)
    .filter((routes) => routes.includes('AddDeviceQRCode'));
  expect(tabs).toHaveLength(3);
  for (const routes of tabs) expect(routes).toEqual(expect.arrayContaining(ends));
});
