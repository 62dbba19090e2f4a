import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const server = testCloud();

/** Sends the Wi-Fi to new devices as the played phone does, passing the cloud's time so that nobody waits. */
async function giveWifi(password: string) {
  const request = fetch(`${server.cloud.url}/wifi`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ ssid: 'YunQi-Home_2.4G', password }),
  });
  // The devices join by the cloud's clock, which only helps once the request has arrived: so it is passed repeatedly.
  const passing = setInterval(() => server.cloud.pass({ ms: 1000 }), 20);
  const { bssid } = await (await request).json();
  clearInterval(passing);
  return bssid;
}

test('a device can be added once it is in the network, to one house and only as the chosen type', async () => {
  const ask = await server.signIn();
  const bind = (typeCode: string, sname: string) => ask('/device/bindWifiDevice', { typeCode, sname });
  expect(await giveWifi('wrong')).toBeUndefined();
  const sname = await giveWifi('home1234');
  expect(await bind('110', sname)).toMatchObject({ code: 1002 });
  server.cloud.pass({ ms: 5000 });
  expect(await bind('120', sname)).toMatchObject({ code: -1 });

  const lamp = await bind('110', sname);
  expect(lamp).toMatchObject({ code: 0, result: { attributeTypeName: 'CCT-light' } });
  expect(await bind('110', sname), 'repeated after a lost answer').toEqual(lamp);
  await ask('/device/seriaNo', { seriaNo: 'SNO_24L0118' });
  expect(await bind('110', sname), 'the one that was scanned').toMatchObject({
    result: { deviceName: '智能彩光灯' },
  });
  // The Wi-Fi reaches all new devices at once.
  const gateway = await bind('140', sname);
  expect(gateway).toMatchObject({ code: 0, result: { name: 'Wi-Fi网关' } });
  const wifi = await ask('/device/getWifi_v2', { parentId: gateway.result.id });
  expect(wifi.result, 'the gateway knows its network').toEqual({
    ssid: 'YunQi-Home_2.4G',
    pwd: 'home1234',
  });
});
