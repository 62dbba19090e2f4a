/*
 * Describes energy meters, relays, sockets and power supplies, and simulates their readings.
 * Commands change the switch or mode together with the readings that depend on it, so that a card
 * doesn't show current through a device that is off. Between commands, `live` functions let some
 * readings wander or count up. The relay takes its settings from a shared table, which supplies
 * their start values, their bounds and the meaning of its command types.
 */
import { drift, whileOn, type Attribute, type Attributes, type Kind } from './kind';
import { relayDefaults, relayParameters } from './parameters';

/** How the relay's command codes, sent as `value`, change it. */
const relayCodes: Record<number, Attributes> = {
  0: { status: 0 },
  1: { status: 1 },
  11: { status: 1, lock: 1 },
  12: { status: 0, lock: 0 },
  13: { lock: -1 },
  15: { powerOnReset: 1 },
  16: { powerOnReset: 0 },
  17: { powerOnReset: 2 },
};

/** Nothing flows while the relay is off. */
const withLoad = (changes: Attributes): Attributes =>
  'status' in changes
    ? {
        ...changes,
        ...(Number(changes.status) ? { electricity: 2.4, power: 535 } : { electricity: 0, power: 0 }),
      }
    : changes;

/** A socket's meter counts steps of 0.01 kWh. */
const counting: Kind['live'] = ({ Voltage, Current, Consumption }, seconds) => {
  // 0.01 kWh is 36,000 watt-seconds, so this is the expected number of meter steps, used as a
  // probability. At 224 V and 0.6 A, 5 seconds give 672 / 36,000, about 0.019. At most one step is
  // added per call, so the average holds only while the result stays below 1. With no current it
  // is 0 and the meter stands still.
  const steps = (Number(Voltage) * Number(Current) * seconds) / 36_000;
  return Math.random() < steps ? { Consumption: Number((Number(Consumption) + 0.01).toFixed(2)) } : undefined;
};

/** By an inverter's mode, what it does: 1 passes the mains on, 2 charges the battery, 3 uses the battery. */
const runs: Record<number, number> = { 0: 1, 1: 3, 2: 2, 4: 1 };

/** What a solar charger gives a battery of 26.4 V. Panels below 30 V have too little sun to charge. */
export function charging(status: Attribute, wPvVolt: Attribute): Attributes {
  // Readings are texts with units, hence `parseFloat`. A status of 0 gives 0 amperes whatever the
  // panels deliver.
  const amperes = Number(status) && Math.max(0, 1.35 * (parseFloat(String(wPvVolt)) - 30));
  // The power comes from the unrounded current: 36.8 V gives 1.35 * 6.8 = 9.18 A, shown as 9.2A
  // and 242W.
  return {
    wrealBatCurr: `${amperes.toFixed(1)}A`,
    wrealPower: `${Math.round(26.4 * amperes)}W`,
  };
}

export const power = {
  'relay-1p': {
    category: 'ENERGY',
    state: {
      status: 1,
      temperature: 31,
      electricity: 2.4,
      voltage: 223,
      power: 535,
      electricQuantity: 186.4,
      alertStatus: '',
      electricityStatus: '',
      lock: -1,
      powerOnReset: 2,
      ...relayDefaults,
    },
    item: 'switch',
    range: Object.fromEntries(relayParameters.map(({ field, min, max }) => [field, [min, max] as const])),
    // Without a type, the fields are new values. Types found in the table store `value` in their
    // own attribute, so type 3 with value 50 sets `overCurrent` to 50. Types 7, 8 and 9 ignore
    // `value`.
    command({ type, value, ...fields }) {
      if (type === undefined) return withLoad(fields);
      const parameter = relayParameters.find((each) => each.type === Number(type));
      if (parameter) return { [parameter.field]: value };
      switch (Number(type)) {
        case 7:
          return { ...relayDefaults, powerOnReset: 2 };
        case 8:
          return { electricQuantity: 0 };
        case 9:
          return { alertStatus: '' };
        default:
          // Here `value` is a code: 12 gives status 0 and lock 0, and `withLoad` adds zero current
          // and power. An unknown code changes nothing.
          return withLoad({ ...relayCodes[Number(value)] });
      }
    },
    // A lock of -1 means unlocked; 0 and 1 both block plain switching, as does status 2. Codes 11
    // and 12 pass because they set the lock along with the status, and code 13 passes because it
    // has no status, so a locked relay can still be released.
    locked: ({ status, lock }, changes) =>
      'status' in changes && !('lock' in changes) && (status === 2 || lock !== -1),
    live: drift({ voltage: [1, 218, 228] }),
    extra: { version: 'V2.1.6' },
  },
  'air-switch': {
    category: 'SWITCH',
    state: { status: 1, temperature: 33, effectiveEfficiency: 412, invalidEfficiency: 18 },
    item: 'switch',
    // Switching on restores the start readings, switching off sets them to 0. `whileOn` below is
    // needed to keep them there, because `drift` would lift a 0 to its lower bound of 396.
    command: ({ status }) => ({
      status,
      effectiveEfficiency: Number(status) && 412,
      invalidEfficiency: Number(status) && 18,
    }),
    live: whileOn(drift({ effectiveEfficiency: [1, 396, 428] })),
  },
  'MPPT-solar': {
    category: 'ENERGY',
    state: {
      status: 1,
      wChgMode: 'MPPT充电',
      wPvVolt: '36.8V',
      wrealBatVolt: '26.4V',
      wrealBatCurr: '9.2A',
      wLoadVolt: '26.3V',
      wLoadCurr: '3.1A',
      wrealPower: '243W',
      wLoadPower: '82W',
      wBatTemp: '27℃',
      wInnerTemp: '34℃',
      wBatCap: '81%',
      dwCO2: '218kg',
      wFault: '无',
    },
    item: 'label',
    // The current must be parsed, since the text "0.0A" would count as true.
    text: ({ status, wrealBatCurr }) =>
      !status ? '已停止' : parseFloat(String(wrealBatCurr)) ? '充电中' : '等待日照',
    // The charge readings are worked out anew from the panel voltage in the state, so they stop
    // and return with the status.
    command: ({ status }, { state }) => ({ status, ...charging(status, state.wPvVolt) }),
  },
  trailer: {
    category: 'ENERGY',
    state: {
      mode: 0,
      statusArun: 1,
      inacAvol: 226,
      inacAfre: 50,
      batteryAcap: 81,
      CharAVol: 27.6,
      batteryAvol: 26.4,
      outacAvol: 220,
      outacAfre: 50,
    },
    item: 'label',
    text: ({ mode }) => ({ 1: '电池模式', 2: '节能模式', 4: '无人模式' })[Number(mode)] ?? '市电模式',
    // Both attributes change together: mode 1 sets `statusArun` to 3, and modes 0 and 4 both set
    // it to 1.
    command: ({ mode }) => ({ mode, statusArun: runs[Number(mode)] }),
  },
  coulometer: {
    category: 'ENERGY',
    state: {
      capacityAreamin: '162Ah',
      capacityAset: '200Ah',
      currentAdir: '充电中',
      voltage: '26.4V',
      electricity: '6.1A',
      power: '161W',
      batteryAlife: '52h',
      temperature: '27℃',
      runAtime: '412h',
      capacityAtotal: '3860Ah',
      resistance: '4.2mΩ',
    },
    item: 'label',
    text: ({ currentAdir }) => String(currentAdir),
  },
  'iot-zigbee-socket-fivehole': {
    category: 'SWITCH',
    state: { State: 0, Voltage: 224, Current: 0, Consumption: 0, online: 1 },
    item: 'switch',
    power: 'State',
    // A socket that is on draws a fixed 0.6 A, from which `counting` works out the consumption.
    command: ({ State }) => ({ State, Current: Number(State) && 0.6 }),
    // Only one reading changes per call: the voltage may drift only when the meter didn't count.
    live: (state, seconds) => counting(state, seconds) ?? drift({ Voltage: [1, 220, 228] })!(state, seconds),
  },
  'ble-smartplug-card': { category: 'SWITCH', state: { status: 1, state: 1 }, item: 'switch' },
  'iot-wifi-switch-panel': { category: 'SWITCH', state: { power: 1 }, item: 'switch', power: 'power' },
} satisfies Record<string, Kind>;
