/*
 * Checks how a remote's key learns a code from another remote, with and without a key press staged
 * by the test, and how learning ends when the client leaves. The state of a fan serves as the
 * witness: it changes only when a code really reaches it. The order of request, press and answer
 * matters throughout.
 */
import { expect, test, vi } from 'vitest';
import { testCloud } from '../../testCloud';

const house = testCloud();

/**
 * Signs in and binds the requests to one remote, so that the tests name just a path and a key.
 */
async function remote(name: string) {
  const ask = await house.signIn();
  const { deviceId } = await ask.device(name);
  return {
    ask: (path: string, index: number) => ask(`/device/${path}`, { deviceId, index }),
    deviceId,
    token: ask.token,
  };
}
const fan = () => house.cloud.lookAt({ appliance: '书房落地扇' });

test('a key learns the code of the key that is pressed in front of the gateway', async () => {
  const { ask } = await remote('小夜灯遥控');
  house.cloud.pressRemote({ remote: '书房风扇遥控', key: '电源' });
  expect(fan()).toMatchObject({ status: 1 });

  // Not awaited yet, because the answer comes only once the gateway has learned a code.
  const learning = ask('remoteStudy', 4);
  // The press must come after the gateway has started to learn, or it would go to the fan instead.
  await vi.waitFor(() => expect(house.cloud.requests({ path: '/device/remoteStudy' })).toHaveLength(1));
  house.cloud.pressRemote({ remote: '书房风扇遥控', key: '电源' });
  expect(await learning).toMatchObject({ code: 0 });
  // While the gateway learns a key, the remote points at the gateway and doesn't reach the fan.
  expect(fan()).toMatchObject({ status: 1 });
  // The learned key switches the power over, so the fan that was on goes off.
  await ask('remoteControl', 4);
  expect(fan()).toMatchObject({ status: 0 });

  await ask('remoteClear', 4);
  expect(await ask('remoteControl', 4)).toMatchObject({ msg: '该按键未配置' });
});

test('without a test’s help the old remote’s same key is learned, unless the phone gives up', async () => {
  const { ask, deviceId, token } = await remote('小夜灯遥控');
  // The requests are counted from the start of the test, so the second attempt waits for 2.
  const isAsked = (times: number) =>
    vi.waitFor(() => expect(house.cloud.requests({ path: '/device/remoteStudy' })).toHaveLength(times));
  const visit = new AbortController();
  const body = JSON.stringify({ token, sourceType: 1, deviceId, index: 1 });
  const headers = { 'Content-Type': 'application/json' };
  // Sent with fetch directly because the request has to be aborted midway.
  const given = fetch(`${house.cloud.url}/api/device/remoteStudy`, {
    method: 'POST',
    body,
    headers,
    signal: visit.signal,
  });
  await isAsked(1);
  // Aborted only after the request has arrived, so that this ends a learning that is under way.
  visit.abort();
  await expect(given).rejects.toThrow();
  await ask('remoteClear', 1);
  // The gateway no longer learns, so the key reaches the fan.
  house.cloud.pressRemote({ remote: '书房风扇遥控', key: '电源' });
  expect(fan()).toMatchObject({ status: 1 });
  expect(await ask('remoteControl', 1)).toMatchObject({ msg: '该按键未配置' });

  const learning = ask('remoteStudy', 1);
  await isAsked(2);
  // No key is pressed this time; once the time has passed, the learning ends by itself with a
  // code.
  house.cloud.pass({ ms: 4000 });
  await learning;
  expect(await ask('remoteControl', 1)).toMatchObject({ code: 0 });
});
