/*
 * Tests the two screens whose panel keys are operated directly, with navigation and the cloud
 * replaced by mocks. Each test sets the answers by request name, opens a screen, taps visible
 * texts, and then checks the requests sent, the message told and the state on the screen. A text
 * as an answer plays a failure with that message.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import SmartPanel from './SmartPanel';
import THubPanel from './THubPanel';

const navigation = { push: vi.fn(), pop: vi.fn(), isOpen: () => true };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // `navigation` is read when a component calls the hook, not when the factory runs. vi.mock is
  // hoisted above the constants, so reading it directly in the factory would be too early.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});
/**
 * The async act lets promises settle and React render before the next line of a test.
 */
const tap = (words: string) => act(async () => void fireEvent.click(screen.getByText(words)));

test.each([
  ['zigbee-panel', 'getCurrentZigbeePanelButtonList', { id: 3 }, 'controlCommon', false],
  ['wifi-485-panel', 'getDeviceStatus', { deviceId: 3 }, 'panelLedOperation', true],
])(
  'a key of a %s is pressed as often as it is tapped',
  async (kind, question, body, command, showSetting) => {
    const deviceData = { deviceId: 3, deviceName: '玄关面板', attributeTypeName: kind };
    // A gateway id of 0 checks that a falsy id is still passed on as it is.
    const keys = { ledList: [{ id: 7, name: '回家' }], gatewayId: 0 };
    cloud.answers[question] = keys;
    await open(SmartPanel, { title: '', deviceData });
    expect(cloud.sent).toEqual([{ key: question, body }]);
    await tap('回家');
    await tap('回家');
    // The first request loaded the keys, so it is skipped; two quick taps must give two commands.
    expect(cloud.sent.slice(1)).toEqual(Array(2).fill({ key: command, body: { id: 7 } }));
    expect(told()).toBe('指令发送成功');

    await tap('按键设置');
    expect(navigation.push).toHaveBeenLastCalledWith(
      'WifiPanelButtonList',
      expect.objectContaining({ getwayData: { id: 0, name: '玄关面板' }, showSetting, attributeType: kind }),
    );
  },
);

test('the keys of a panel cannot be set up before they have loaded', async () => {
  cloud.answers.getDeviceStatus = '网关忙';
  await open(SmartPanel, { title: '', deviceData: { deviceId: 3 } });
  await tap('按键设置');
  expect([told(), navigation.push.mock.calls]).toEqual(['数据加载中,请稍后', []]);
});

test('a key that is a switch sets the first of its attributes, and changes once the cloud has accepted that', async () => {
  // The first key has its status as text and two attributes, of which power2 comes first. The
  // second has neither a status nor any attribute.
  const buttons = [
    { deviceId: 7, name: '主灯', status: '1', deviceStatus: '{"power2":1,"status":0}' },
    { deviceId: 8, name: '备用', deviceStatus: 'null' },
  ];
  cloud.answers.getDeviceStatus = { wifiPanelInfo: { buttons } };
  await open(THubPanel, { title: '', deviceData: { deviceId: 3 } });
  const [lamp, spare] = screen.getAllByRole('switch');
  cloud.answers.controlCommon = '网关忙';
  await tap('主灯');
  // The cloud refused, so the lamp still shows as on.
  expect(lamp.ariaChecked).toBe('true');
  cloud.answers.controlCommon = undefined;
  await tap('主灯');
  expect([lastCommand(), lamp.ariaChecked]).toEqual([{ id: 7, power2: 0 }, 'false']);
  await tap('备用');
  // Without a known attribute the command is the id alone, and the missing status counted as off,
  // so the key is now on.
  expect([lastCommand(), spare.ariaChecked]).toEqual([{ id: 8 }, 'true']);
});
