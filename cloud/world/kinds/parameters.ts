import type { Attributes } from './kind';

/** Settings of the metering relay, each with the attribute that keeps it. Types 0, 7, 8 and 9 are commands. */
export const relayParameters = [
  { type: 1, field: 'overVoltage', name: '过压保护', min: 240, max: 280, default: 265, unit: 'V' },
  { type: 2, field: 'underVoltage', name: '欠压保护', min: 150, max: 200, default: 175, unit: 'V' },
  { type: 3, field: 'overCurrent', name: '过流保护', min: 1, max: 63, default: 40, unit: 'A' },
  { type: 4, field: 'overHeat', name: '过温保护', min: 50, max: 100, default: 80, unit: '℃' },
  { type: 5, field: 'recloseAfter', name: '自动重合闸', min: 0, max: 60, default: 30, unit: '秒' },
];

export const relayDefaults: Attributes = Object.fromEntries(
  relayParameters.map(({ field, default: value }) => [field, value]),
);

/** Settings of the outdoor unit by attribute, with the names of their values. */
export const unitParameters: { key: string; text: string; values: [name: string, value: number][] }[] = [
  {
    key: 'runMode',
    text: '运行模式',
    values: [
      ['制冷', 1],
      ['制热', 2],
      ['自动', 3],
    ],
  },
  {
    key: 'pumpMode',
    text: '水泵模式',
    values: [
      ['常开', 0],
      ['随主机启停', 1],
    ],
  },
  {
    key: 'antifreeze',
    text: '防冻保护',
    values: [
      ['关闭', 0],
      ['开启', 1],
    ],
  },
];
