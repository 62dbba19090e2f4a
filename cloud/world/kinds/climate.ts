/*
 * Describes climate devices as plain data plus a few small functions: the starting state, the
 * fields that hold power and target value, and the allowed ranges. Where an entry has them,
 * `command` turns the fields of an order into state fields, `locked` tests a change against the
 * current state, and `live` returns readings that drift by themselves, or undefined for no change.
 * Several entries start from one shared air conditioner and override parts of it.
 */
import { towards, whileOn, type Attributes, type Kind } from './kind';

/** Panels and cards may send any temperature, so `range` limits it here. */
const airConditioner: Kind = {
  category: 'CLIMATE',
  state: { status: 1, temperature: 26, pattern: 1, speed: 4, direction: 1, RoomTemperature: 25 },
  item: 'number',
  level: 'temperature',
  unit: '℃',
  range: { temperature: [16, 30] },
  extra: { temperatureOffset: 0 },
};

/**
 * Keeps the fields listed in `names`, under their new names, and drops the rest. If two fields map
 * to the same name, the later one in `fields` wins.
 */
const only = (fields: Attributes, names: Record<string, string>): Attributes =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) => (names[name] ? [[names[name], value]] : [])),
  );

/**
 * Spreading `airConditioner` is shallow: an entry that gives its own `state`, `range` or `extra`
 * replaces the whole object, so `extra: {}` removes `temperatureOffset`. The first three keys
 * share one object.
 */
export const climate = {
  'air-condition': airConditioner,
  'ir-control-air': airConditioner,
  'ri-air-condition': airConditioner,
  'midea-air-condition': { ...airConditioner, state: { ...airConditioner.state, pattern: 2, speed: 3 } },
  'iot-air-condition-panel': {
    ...airConditioner,
    state: { power: 1, set_temp: 26, mode: 0, fan_speed: 0, direction: 0, room_temp: 25, child_lock: 0 },
    power: 'power',
    level: 'set_temp',
    range: { set_temp: [16, 30] },
    extra: {},
  },
  'ble-air-condition': {
    ...airConditioner,
    state: { status: 0, setTem: 25, roomTem: 24, sleep: 0, lock: 0, mode: 1, speed: 4, exchange: 1 },
    level: 'setTem',
    range: { setTem: [16, 30] },
    live: whileOn((state) =>
      state.mode !== 3 && Math.random() < 0.1 ? towards(state, 'roomTem', state.setTem) : undefined,
    ),
    extra: {},
  },
  // An outdoor unit with a water pump. Its commands have other names than its readings.
  'energy-chain-air-condition': {
    ...airConditioner,
    state: {
      externalUnitStatus: 1,
      refrigeratorSetValue: 12,
      refrigeratorOutWaterTemperature: 12.4,
      refrigeratorInWaterTemperature: 16.8,
      waterSupplyPressure: 0.21,
      backWaterPressure: 0.16,
      waterPumpFrequency: 42,
      waterPumpPower: 0.55,
    },
    power: 'externalUnitStatus',
    level: 'refrigeratorSetValue',
    range: { refrigeratorSetValue: [10, 46] },
    // A status of 0 ends the test before the dice are thrown, so the water temperature moves only
    // while the unit is on, in about three calls of ten.
    live: (state) =>
      Number(state.externalUnitStatus) && Math.random() < 0.3
        ? towards(state, 'refrigeratorOutWaterTemperature', state.refrigeratorSetValue, 0.4)
        : undefined,
    // `{ temperature: 14, waterPumpStatus: 0 }` becomes a `refrigeratorSetValue` of 14 with pump
    // frequency and power 0. Comparing with undefined lets a 0 through, which must stop the pump.
    command: ({ waterPumpStatus, ...fields }) => ({
      ...only(fields, {
        externalUnitStatus: 'externalUnitStatus',
        refrigeratorSetValue: 'refrigeratorSetValue',
        temperature: 'refrigeratorSetValue',
      }),
      ...(waterPumpStatus !== undefined && {
        waterPumpFrequency: Number(waterPumpStatus) ? 42 : 0,
        waterPumpPower: Number(waterPumpStatus) ? 0.55 : 0,
      }),
    }),
    extra: {},
  },
  'out-air-condition': {
    category: 'CLIMATE',
    state: {
      status: 1,
      ErrorCode: '正常',
      sysouttem: '12℃',
      sysbacktem: '17℃',
      Outtemperature: '31℃',
      settem: '12℃',
      mainstatus: '开',
      num1status: '开',
      num2status: '关',
      I1curcal: '4.2A',
      I2curcal: '0A',
      runMode: 1,
      pumpMode: 1,
      antifreeze: 1,
    },
    item: 'switch',
    // At status 2 it holds for any change that contains `status`, even with the same value;
    // changes to other fields alone are not affected.
    locked: ({ status }, changes) => status === 2 && 'status' in changes,
    // A new status also rewrites the readings that depend on it; without one, the fields pass
    // through unchanged.
    command: ({ status, ...fields }) => ({
      ...fields,
      ...(status !== undefined && {
        status,
        mainstatus: Number(status) ? '开' : '关',
        num1status: Number(status) ? '开' : '关',
        I1curcal: Number(status) ? '4.2A' : '0A',
      }),
    }),
    live: whileOn(() => ({ I1curcal: `${(4 + Math.random() / 2).toFixed(1)}A` })),
  },
  ventilation: {
    category: 'CLIMATE',
    state: { status: 1, speed: 2, temperature: 24 },
    item: 'switch',
    range: { speed: [1, 3] },
  },
  'underfloor-heating': {
    category: 'CLIMATE',
    state: { status: 0, temperature: 22, RoomTemperature: 21 },
    item: 'number',
    level: 'temperature',
    unit: '℃',
    range: { temperature: [5, 35] },
    // The room reaches the set temperature slowly.
    live: whileOn((state) =>
      Math.random() < 0.1 ? towards(state, 'RoomTemperature', state.temperature) : undefined,
    ),
  },
  dehumidifier: {
    category: 'CLIMATE',
    state: {
      status: 1,
      set_Hum: 50,
      RoomHumidity: 56,
      pattern: 1,
      speed: 0,
      Anion: 0,
      lock: 0,
      ErrorCode: '正常',
      temperature: 24,
      PM2_5: 16,
      TVOC: 0.12,
      CO2: 540,
    },
    item: 'switch',
    range: { set_Hum: [30, 80] },
    // Dries the cellar down to the target, twice as fast at high speed. While it's off, the cellar gets damp again.
    live(state) {
      // The speed sets the pace while the device is off too.
      if (Math.random() > (Number(state.speed) === 1 ? 0.5 : 0.25)) return undefined;
      // With a target of 60 and a room at 56 this gives 56, so a running device never makes the
      // air damper.
      const dry = Math.min(Number(state.set_Hum), Number(state.RoomHumidity));
      return towards(state, 'RoomHumidity', Number(state.status) ? dry : 66);
    },
    extra: { cctScope: '30-80' },
  },
} satisfies Record<string, Kind>;
