/*
 * Checks the two keys that guard a camera's pictures: the picture itself asks for the camera's
 * `ysAccessToken`, while the page around it asks for the token of a signed-in person. A wrong or
 * expired one must not reveal the picture's path.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const home = testCloud();

test('camera pictures are shown to people with a valid key who may see the camera', async () => {
  const owner = await home.signIn();
  const [camera] = (await owner('/account/cameraListTrust')).result.cameraList;
  const get = async (path: string) => (await fetch(home.cloud.url + path)).text();
  const live = `/camera/${camera.serialNumber}/live.svg`;
  expect(await get(`${live}?token=${camera.ysAccessToken}`)).toContain('<svg');
  // An empty key yields an empty body rather than a picture.
  expect(await get(`${live}?token=`)).toBe('');
  const pageFor = (token: string) => get(`/admin/api/qzvideo?token=${token}&deviceId=${camera.deviceId}`);
  expect(await pageFor(owner.token)).toContain(live);
  expect(await pageFor('no')).not.toContain(live);
  // This cleaner's membership has expired.
  expect(await pageFor((await home.signIn('13800138007')).token)).not.toContain(live);
});
