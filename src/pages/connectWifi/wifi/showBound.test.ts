import { expect, test } from 'vitest';
import { showBound } from './showBound';

test.each([
  ['110', { deviceId: 7 }, ['push WiFiSettingRoom']],
  ['110', {}, ['close WiFiGuide']],
  [140, { id: 8, name: '网关' }, ['close WiFiGuide', 'push GroupManageList', 'push GatewaySetting']],
  ['140', {}, ['close WiFiGuide']],
])('after binding %s as %j', (wifiDeviceType, bound, expected) => {
  const steps: string[] = [];
  const note =
    (verb: string) =>
    (name: string, ..._params: unknown[]) =>
      void steps.push(`${verb} ${name}`);
  const navigation = { closeWith: note('close'), push: note('push'), replace: note('replace') };
  showBound(bound, { wifiDeviceType }, navigation);
  expect(steps).toEqual(expected);
});
