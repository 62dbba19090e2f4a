/*
 * Checks panel settings from the outside: requests go in as the app would send them, and the
 * results are read back through other requests or from the simulated cloud. Covered are trial and
 * saved colours, unique addresses and relays, refusals of what a panel lacks, and what a key press
 * does to a lamp.
 */
import { expect, test } from 'vitest';
import type { PanelButtonRecord } from '../../../src/contract/switchPanel/wiredPanel';
import { testCloud } from '../../testCloud';

const house = testCloud();

test('a Wi-Fi panel shows a colour that somebody tries, but keeps only saved ones', async () => {
  const ask = await house.signIn();
  const { deviceId } = await ask.device('茶水间面板');
  // The colour requests take the id of the panel's gateway, not that of the panel itself.
  const { gatewayId } = (await ask('/device/getDeviceStatus', { deviceId })).result;
  const kept = async () =>
    JSON.parse((await ask('/device/getWifiPanelRGBW', { deviceId: gatewayId })).result);
  const set = (body: object) => ask('/device/setWifiPanelRGBW', { deviceId: gatewayId, ...body });
  const before = await kept();

  // 256 is one above the highest channel value, so the whole colour must be refused.
  expect(await set({ isSave: false, rgbw_debug: '1,2,256' })).toMatchObject({ code: 1 });
  await set({ isSave: false, rgbw_debug: '1,2,3' });
  expect(house.cloud.panelLights({ panel: '茶水间面板' }).preview).toBe('1,2,3');
  expect(await kept()).toEqual(before);
  // Saving replaces all four colours at once, so the three unchanged ones are sent along. It must
  // also end the preview, as the next line checks.
  await set({ isSave: true, ...before, rgbw_2: '1,2,3,0' });
  expect(house.cloud.panelLights({ panel: '茶水间面板' }).preview).toBeUndefined();
  expect(await kept()).toEqual({ ...before, rgbw_2: '1,2,3,0' });
});

test('two panels cannot have the same address, nor two keys the same relay', async () => {
  const ask = await house.signIn();
  const [{ deviceId }, other] = [await ask.device('书房开关面板'), await ask.device('主卧温控面板')];
  const { panelAddress } = (await ask('/panel/config/detail', { deviceId: other.deviceId })).result;
  const move = (value: string) => ask('/panel/config/save', { deviceId, businessType: 1, value });
  // Addresses must differ only between panels under one gateway, so this refusal relies on both
  // panels sharing theirs.
  expect(await move(String(panelAddress))).toMatchObject({ code: 1 });
  expect(await move('99')).toMatchObject({ code: 0 });

  const keys = async (): Promise<PanelButtonRecord[]> =>
    (await ask('/panel/detail', { deviceId })).result.buttons;
  // Relays are matched to keys by position, and keys beyond the end of the list get null. [null,
  // '1'] therefore leaves relay 1 on the second key and none on the others.
  const save = async (relays: (string | null)[]) => {
    const buttons = (await keys()).map(({ buttonId, pressType }, index) => ({
      buttonId,
      pressType,
      subRelayAddress: relays[index] ?? null,
    }));
    return ask('/panel/buttons/set', { deviceId, pattern: 1, buttons });
  };
  expect(await save(['2', '2'])).toMatchObject({ code: 1 });
  await save([null, '1']);
  expect((await keys()).map(({ subRelayAddress }) => subRelayAddress)).toEqual(['', '1', '', '']);
});

test('settings that a panel lacks are refused', async () => {
  const ask = await house.signIn();
  const { deviceId: id } = await ask.device('主卧温控面板');
  const [lamp, other] = [await ask.device('玄关射灯'), await ask.device('影音室灯光面板')];
  const { buttons } = (await ask('/panel/detail', { deviceId: id })).result;
  const { buttonsGroup } = (await ask('/panel/detail', { deviceId: other.deviceId })).result;
  // A key of a different panel: the last request below pairs it with the first panel's id and must
  // be refused.
  const [{ buttonId }] = buttonsGroup[0].buttons;
  const bind = { panelButtonId: buttons[0].buttonId, pressType: 1, type: 1 };
  for (const answer of [
    await ask('/panel/config/save', { deviceId: id, businessType: 5 }),
    await ask('/panel/button/bind', { ...bind, businessId: lamp.deviceId }),
    await ask('/device/controlCommon', { id, panelButtonId: buttonId, status: 1 }),
  ])
    expect(answer).toMatchObject({ code: 1 });
});

// Each row holds a panel, a key, the lamp to watch and the way of pressing. Only press 1 is
// expected to change these lamps.
test.each([
  ['书房开关面板', '台灯', '书房蓝牙台灯', 1],
  ['书房开关面板', '台灯', '书房蓝牙台灯', 3],
  ['玄关情景面板', '射灯', '玄关射灯', 1],
  ['玄关情景面板', '射灯', '玄关射灯', 2],
] as const)('on %s a key does what is set up for that way of pressing alone', async (...row) => {
  const [panel, key, lamp, press] = row;
  const ask = await house.signIn();
  const { status } = await ask.state(lamp);
  house.cloud.pressKey({ panel, key, press });
  // 1 - status is the opposite state, 0 for 1 and 1 for 0, so the test works whichever state the
  // lamp starts in.
  expect((await ask.state(lamp)).status).toBe(press === 1 ? 1 - status : status);
});
