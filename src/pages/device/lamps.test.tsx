/*
 * Tests the colour lamp's page through what it shows and the last command it sent. The cloud and
 * the colour chooser are mocked, and `playCloud` runs before each test. The first test is one long
 * sequence in which every step builds on the light, colour and effect left by the step before, so
 * its order matters.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { chooseColour } from '../../components/chooseColour';
import {
  cloud,
  lastCommand,
  open,
  openDevice,
  playCloud,
  press,
  push,
  told,
} from '../../components/panel/testPanel';
import { CustomPicker } from '../../utils/overlays';
import ColorLightPanel from './ColorLightPanel';

// Vitest lifts these calls above the imports, so the page gets the mocked modules.
vi.mock('../../network/callCloud');
vi.mock('../../components/chooseColour');
beforeEach(playCloud);

/**
 * The pattern is tied to the start because the name of the current effect may follow the label.
 * The async `act` lets the work begun by the click settle.
 */
const pressEffects = () => act(async () => void fireEvent.click(screen.getByText(/^灯光效果/)));

test('every command of a colour lamp carries its whole light, and a new colour ends the effect', async () => {
  // The effects are numbered 1 to 3, so mode '2' below is 烛光.
  const modes = ['呼吸', '烛光', '极光'].map((name, index) => ({ name, number: index + 1 }));
  const text = await openDevice(ColorLightPanel, 'color-light', {
    light: 60,
    color: '#ffb340',
    mode: '2',
    modes,
  });
  expect(text()).toMatch(/亮度60%色值#FFB340灯光效果烛光$/);

  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [3] as never });
  await pressEffects();
  // The colour goes out as it was received, in small letters, although the page shows it in
  // capitals.
  expect(lastCommand()).toEqual({ id: 12, light: 60, color_hex: '#ffb340', mode: 3 });
  expect(text()).toContain('灯光效果极光');

  // With this answer the command still goes out, without a `mode`, but the page keeps its former
  // colour and effect.
  cloud.answers.controlCommon = '设备忙';
  await press('红色');
  expect(lastCommand()).toEqual({ id: 12, light: 60, color_hex: '#ff0000' });
  expect(text()).toContain('#FFB340灯光效果极光');

  // A sheet that is closed changes nothing.
  vi.mocked(chooseColour).mockResolvedValue(undefined);
  await press('更多颜色');
  expect(text()).toContain('灯光效果极光');

  cloud.answers.controlCommon = undefined;
  // A pushed brightness must be in the next command: 30, no longer 60.
  push(12, { light: 30 });
  vi.mocked(chooseColour).mockResolvedValue('#0F8');
  await press('更多颜色');
  expect(lastCommand()).toEqual({ id: 12, light: 30, color_hex: '#0F8' });
  expect(text()).toMatch(/亮度30%色值#0F8灯光效果$/);
});

// The page shows 0% for want of a status, so a command with `light: 0` would turn that placeholder
// into a real setting. The command therefore has no `light` at all.
test('a colour lamp of which nothing is known is not darkened by a colour', async () => {
  cloud.answers.getDeviceStatus = '网络超时';
  const text = await open(ColorLightPanel, { deviceData: { deviceId: 12 } });
  expect(text()).toContain('亮度0%色值#D9AAAA');
  await press('绿色');
  expect(lastCommand()).toEqual({ id: 12, color_hex: '#00ff00' });
  await pressEffects();
  expect(told()).toBe('暂无灯光效果选项。');
});
