/*
 * Checks serial controllers from the request down to the projector that they switch. The first
 * test varies one command field by field; the second adds a controller, sets one of its keys,
 * presses it and fills the gateway up to its limit. Each test signs in anew, and the power state
 * of the projector shows whether a command really arrived.
 */
import { beforeEach, expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const house = testCloud();
let ask: Awaited<ReturnType<typeof house.signIn>>;
// The void matters: ask is itself a function, and Vitest would call a function returned from
// beforeEach as a cleanup.
beforeEach(async () => void (ask = await house.signIn()));

const isOn = async (name: string) => (await ask.state(name)).status;
/**
 * The command that works; each case below overrides some of its fields.
 */
const projector = { hard: 1, baud: 9600, parity: 0, stop: 1, cmdType: 2, cmd: 'POWER OFF' };

// The last value is the expected status: 0 when the command switched the projector off, 1 when it
// stayed on. The hex case also shows that spaces between bytes are optional. An undefined parity
// disappears from the JSON, so the command arrives without one.
test.each([
  [{}, '设备返回：OK', 0],
  [{ cmdType: 1, cmd: '50 4F57 45 52 20 4F 46 46 0D' }, '设备返回：OK', 0],
  [{ cmd: 'POWER DOWN' }, '设备返回：ERR', 1],
  [{ cmdType: 0 }, '设备返回：ERR', 1],
  [{ hard: 0 }, '设备无响应，请检查连接设置', 1],
  [{ baud: 19200 }, '设备无响应，请检查连接设置', 1],
  [{ parity: undefined }, '设备无响应，请检查连接设置', 1],
  [{ stop: 2 }, '设备无响应，请检查连接设置', 1],
])('the projector hears a command with %j', async (changes, msg, status) => {
  const { deviceId } = await ask.device('影音室投影仪');
  // Switched on first, so that a status of 0 can only come from the command under test.
  await ask('/device/controlCommon', { deviceId, btn: 1 });
  expect(await isOn('影音室功放与投影')).toBe(1);
  const command = { ...projector, ...changes };
  // With test 0, gatewayId carries the id of the controller, not that of its gateway.
  expect(
    await ask('/device/testSendCmd', { test: 0, btn: 1, gatewayId: deviceId, ...command }),
  ).toMatchObject({ msg });
  expect(await isOn('影音室功放与投影')).toBe(status);
});

test('a new controller sends the commands that its keys are set to', async () => {
  const { result: boxes } = await ask('/controller/setmanage_v2', { key: '影音室指令' });
  const [{ id: gatewayId }] = boxes[0].devices;
  const line = { ...projector, gatewayId, typeId: 1, address: 1 };
  const { result: made } = await ask('/device/addInstructionProtocol_v2', line);
  const deviceId = made.id;
  const { result: set } = await ask('/device/initStyleInstructionProtocol_v2', { deviceId });
  // The key has no command yet, so these settings come from its controller's line.
  expect(set.buttonList[1]).toMatchObject({ isConfig: 0, hard: 1, baud: 9600 });
  expect(await ask('/device/controlCommon', { deviceId, btn: 2 })).toMatchObject({ msg: '该按键未配置' });
  await ask('/device/controlCommon', { deviceId: (await ask.device('影音室投影仪')).deviceId, btn: 1 });

  await ask('/device/saveInstructionProtocolButton', {
    ...set.buttonList[1],
    deviceId,
    style: 1,
    cmd: 'POWER OFF',
  });
  const { buttonId } = set.buttonList[1];
  // This second save sends only stop. The key must keep its saved cmd for the press below to work.
  await ask('/device/saveInstructionProtocolButton', { deviceId, buttonId, style: 1, stop: 1 });
  await ask('/device/controlCommon', { deviceId, btn: 2 });
  expect(await isOn('影音室功放与投影')).toBe(0);

  // The gateway has a serial line, so it can't take a device with a remote.
  expect(await ask('/device/addCommonProtocol', { gatewayId, typeId: 1 })).toMatchObject({
    msg: '该网关不支持协议器',
  });
  await ask('/device/addInstructionProtocol_v2', line);
  expect(await ask('/device/addInstructionProtocol_v2', line)).toMatchObject({ msg: '最多添加4个协议器' });
});
