/*
 * Checks the version comparison and where LaunchUtil finds the latest version, with the HTTP
 * module mocked and the platform set to iOS.
 */
import { expect, test, vi } from 'vitest';
import { getRequest } from './http';
import { isTooOld, LaunchUtil } from './launchUtil';

vi.mock('./http');
vi.mock('../native/platform', async (load) => ({ ...(await load<object>()), isIOS: true }));
// The store is asked only if this address isn't empty; the name also lets the mock tell both
// requests apart.
vi.mock('../config/environment', async (load) => ({ ...(await load<object>()), IOS_LOOKUP_URL: 'lookup' }));

// '1.2' ends before '1.2.0' and so is too old; 'x' beside 3 gives NaN, which counts as no
// difference.
test.each([
  ['1.2.3', '1.2.3', false],
  ['1.2.3', '1.2.4', true],
  ['1.10', '1.9', false],
  ['1.2', '1.2.0', true],
  ['1.2.0', '1.2', false],
  ['1.02', '1.2', false],
  ['1.2.x', '1.2.3', false],
  ['1.3beta', '1.4', true],
  ['1.2.3', 2 as unknown as string, true],
])('%s beside %s is too old: %s', (own, other, expected) => {
  expect(isTooOld(own, other)).toBe(expected);
});

test('the store knows the latest version, else the cloud, else nobody', async () => {
  const answers = (lookup: object, cloud: object) =>
    vi.mocked(getRequest).mockImplementation(async (url) => (url === 'lookup' ? lookup : cloud));
  const known = { code: '0', result: { lastVersion: '1.1' } };
  answers({ results: [{ version: '1.2' }] }, known);
  expect(await LaunchUtil.lastVersion()).toBe('1.2');
  answers({ results: [] }, known);
  expect(await LaunchUtil.lastVersion()).toBe('1.1');
  // A code other than 0 voids the cloud's answer, even with a version in it.
  answers({}, { ...known, code: 5 });
  expect(await LaunchUtil.lastVersion()).toBeUndefined();
});
