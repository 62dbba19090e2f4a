/*
 * Checks how ParamsSetting shows and changes the parameters of two kinds of device, told apart by
 * attributeTypeName. A relay brings its definitions and its reported values as two JSON texts, an
 * outdoor unit brings one list that includes the current values. In both cases a confirmed choice
 * is sent as a command and then appears in the row.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud } from '../../components/testScreen';
import ParamsSetting from './ParamsSetting';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

const tap = async (...words: string[]) => {
  // One click at a time, since a later word may only be on the screen once the earlier click has
  // rendered.
  for (const word of words) await act(async () => screen.getAllByText(word).at(-1)!.click());
};

test('a relay shows what it reports or the default, and offers its whole range', async () => {
  const parameters = [
    { type: 1, name: '过流', min: 0.5, max: 2, default: 1.5, unit: 'A' },
    { type: 2, name: '过温', min: 0, max: 5, default: 3 },
  ];
  // The null entry must be passed over. The reported type "2" is text but belongs to type 2, so
  // that row shows 4 instead of its default 3.
  cloud.answers.getRelay1pInfo = {
    relay1pDefaultConfig: JSON.stringify([null, ...parameters]),
    relay1pConfig: '[{"type":"2","value":"4"}]',
  };
  const text = await open(ParamsSetting, { deviceData: { id: 5, attributeTypeName: 'relay-1p' } });
  expect(text()).toContain('过流1.5A过温4');
  await tap('过流');
  // Whole steps from 0.5 would go 0.5, 1.5, 2.5 and miss the maximum, so 2 is expected as the last
  // choice.
  expect(screen.getAllByRole('menuitem').map(({ textContent }) => textContent)).toEqual(['0.5', '1.5', '2']);
  await tap('2', '确定');
  expect(lastCommand()).toEqual({ type: 1, value: 2, id: 5 });
  expect(text()).toContain('过流2A');

  // When the command fails, the row has to keep the old 4 and not show the chosen 5.
  cloud.answers.controlCommon = '设备已离线';
  await tap('过温', '5', '确定');
  expect(text()).toContain('过温4');
});

test('an outdoor unit is set by the names of its values', async () => {
  cloud.answers.outAirSettingInfo = [
    { key: 'mode', text: '模式', cmdText: ['制冷', '制热'], cmdValue: [1, 2], currentValue: 1 },
  ];
  const deviceData = { id: 5, attributeTypeName: 'out-air-condition' };
  const text = await open(ParamsSetting, { deviceData });
  expect(text()).toContain('模式制冷');
  expect(text()).not.toContain('电量清零');
  await tap('模式', '制热', '确定');
  expect(lastCommand()).toEqual({ mode: 2, id: 5 });
  expect(text()).toContain('模式制热');
});
