import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const home = testCloud();

test('what cameras see is for those who have their keys, and who see them', async () => {
  const owner = await home.signIn();
  const [camera] = (await owner('/account/cameraListTrust')).result.cameraList;
  const get = async (path: string) => (await fetch(home.cloud.url + path)).text();
  const live = `/camera/${camera.serialNumber}/live.svg`;
  expect(await get(`${live}?token=${camera.ysAccessToken}`)).toContain('<svg');
  expect(await get(`${live}?token=`)).toBe('');
  expect(await get(`/admin/api/qzvideo?token=no&deviceId=${camera.deviceId}`)).not.toContain(live);
});
