/*
 * Checks as a table how one pushed message changes one row. Each case gives the row's own fields,
 * the message and the fields expected to change, or undefined if the row must stay as it is, which
 * spares the card a redraw.
 */
import { expect, test } from 'vitest';
import type { DeviceMessage, DeviceRecord } from '../../contract/device/device';
import { mergeDeviceStatus } from './mergeDeviceStatus';

type Fields = Partial<DeviceRecord>;

/**
 * In 'paused music' the message has status 1, but `runningStatus` 2 isn't playing, so the type's
 * own report overwrites it with 0. The air conditioner's 26.5 becomes 26, and its `OnLine` is
 * ignored because its type has its own report.
 */
const cases: [
  what: string,
  row: Fields,
  message: Omit<DeviceMessage, 'type' | 'deviceId'>,
  changes: Fields | undefined,
][] = [
  ['a lamp', {}, { status: '1', value: '{"light":60,"cct":3000}' }, { status: 1, value: 60 }],
  ['only what is carried', { status: 1, value: 60 }, { OnLine: 0 }, { controllerStatus: 0 }],
  ['nothing new', { status: 1, value: 60 }, { status: 1, volume: 7 }, undefined],
  ['the later online flag', { controllerStatus: 0 }, { Online: '0', OnLine: '1' }, { controllerStatus: 1 }],
  ['a value before a text', {}, { value: '{"a":"7"}', statusText: '{"b":"开"}' }, { value: '7' }],
  ['a text', {}, { value: null, statusText: '{"b":"开"}' }, { statusText: '开' }],
  ['a text that is none', { statusText: '开' }, { statusText: '{"a":{"b":1}}' }, undefined],
  ['a nested value', { value: 5 }, { value: '{"a":{"b":1}}' }, undefined],
  [
    'an unreadable value',
    { value: 5 },
    { status: 1, Online: 1, value: '{' },
    { status: 1, controllerStatus: 1 },
  ],
  ['a bare number as value', { value: 5 }, { value: '7' }, undefined],
  [
    'an air conditioner',
    { attributeTypeName: 'air-condition' },
    { status: 1, temperature: 26.5, OnLine: 1 },
    { status: 1, value: 26 },
  ],
  ['a light group', { attributeTypeName: 'dali-group-cct-light' }, { light: '40' }, { value: 40 }],
  ['paused music', { attributeTypeName: 'music', status: 1 }, { status: 1, runningStatus: 2 }, { status: 0 }],
  ['louder music', { attributeTypeName: 'music', status: 1 }, { volume: 60 }, undefined],
  ['buffering music', { attributeTypeName: 'iot_background_music' }, { playStatus: '2' }, { status: 1 }],
];

test.each(cases)('a pushed status changes %s', (_, fields, message, changes) => {
  // Frozen, so that changing the row in place would throw instead of passing unnoticed.
  const row = Object.freeze({ deviceId: 12, deviceName: '灯', attributeTypeName: 'light', ...fields });
  const merged = mergeDeviceStatus(row, { type: 'device_data', deviceId: '12', ...message });
  expect(merged).toEqual(changes && { ...row, ...changes });
  // The same message for device 13 must change nothing, whatever it carries.
  expect(mergeDeviceStatus(row, { type: 'device_data', deviceId: 13, ...message })).toBeUndefined();
});
