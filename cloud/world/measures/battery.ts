import { part } from '../part';
import type { Device, House } from '../house';
import type { Attributes } from '../kinds';
import { charging } from '../kinds/power';
import { pointsOf } from '../time/periods';
import { forecast, sunTimes, weatherAt, type Weather } from './outdoors';

// The house's battery, in A, V and Ah: the sun charges it, and devices that are always on discharge it.

const hour = 3_600_000;
const capacity = 200;
const drawn = 3.1;

/** The share of sunlight that passes the clouds. */
const clearness: Record<Weather['sky'], number> = {
  晴天: 1,
  大风: 0.9,
  多云: 0.7,
  雾霾: 0.5,
  阴天: 0.3,
  雪天: 0.2,
  雨天: 0.15,
};

/** The charge in Ah, and what was measured in each hour. */
const batteryOf = part((_house: House) => ({ charge: 162, hours: new Map<number, Flow>() }));

interface Flow {
  voltage: number;
  /** Negative while the battery discharges. */
  current: number;
}

/** The voltage of the solar panels, which rises with the sun. */
function panelsAt(house: House, time: number, sky: Weather['sky']) {
  const { sunrise, sunset } = sunTimes(house, time);
  const height = Math.sin((Math.PI * (time - sunrise)) / (sunset - sunrise));
  return time < sunrise || time > sunset ? 0 : 30 + 11 * height * clearness[sky];
}

function flowAt(charge: number, charged: number): Flow {
  // A full battery takes no more current than is used.
  const current = charge < capacity ? charged - drawn : Math.min(0, charged - drawn);
  return { current, voltage: 25 + (1.6 * charge) / capacity + 0.06 * current };
}

const volts = (value: number) => `${value.toFixed(1)}V`;

/** Charges or discharges the battery for some seconds, and returns the new readings of its devices. */
export function chargeBattery(house: House, seconds: number): [Device, Attributes][] {
  const battery = batteryOf(house);
  const now = house.cloud.now();
  const named = (type: Device['type']) => house.devices.find((device) => device.type === type);
  const [charger, meter, inverter] = [named('MPPT-solar'), named('coulometer'), named('trailer')];

  const wPvVolt = volts(panelsAt(house, now, weatherAt(house).sky));
  const fed = charging(charger?.online ? charger.state.status : 0, wPvVolt);
  const { current, voltage } = flowAt(battery.charge, parseFloat(String(fed.wrealBatCurr)));
  battery.charge = Math.min(capacity, Math.max(0, battery.charge + (current * seconds) / 3600));
  battery.hours.set(now - (now % hour), { current, voltage });
  const percent = Math.floor((100 * battery.charge) / capacity);
  const amperes = Math.abs(current);

  const measured: [Device | undefined, Attributes][] = [
    [charger, { ...fed, wPvVolt, wrealBatVolt: volts(voltage), wBatCap: `${percent}%` }],
    [
      meter,
      {
        capacityAreamin: `${battery.charge.toFixed(1)}Ah`,
        currentAdir: current > 0 ? '充电中' : current < 0 ? '放电中' : '已充满',
        voltage: volts(voltage),
        electricity: `${amperes.toFixed(1)}A`,
        power: `${Math.round(voltage * amperes)}W`,
        batteryAlife: `${Math.round(battery.charge / drawn)}h`,
      },
    ],
    [inverter, { batteryAcap: percent, batteryAvol: Number(voltage.toFixed(1)) }],
  ];
  return measured.flatMap(([device, attributes]) => {
    const news = Object.entries(attributes).filter(([name, value]) => device?.state[name] !== value);
    return device?.online && news.length ? [[device, Object.fromEntries(news)]] : [];
  });
}

/** The last 24 hours. Hours before the first measurement are estimated from the weather. */
export function batteryChart(house: House) {
  const { hours, charge } = batteryOf(house);
  const now = house.cloud.now();
  return {
    list: pointsOf('hour', now - (now % hour) - 23 * hour, now + 1).map(({ from, timeX, dateTime }) => {
      const sunny = panelsAt(house, from, forecast(from).sky);
      const { voltage, current } =
        hours.get(from) ?? flowAt(charge, parseFloat(String(charging(1, volts(sunny)).wrealBatCurr)));
      return {
        timeX,
        dateTime,
        voltage: Number(voltage.toFixed(2)),
        electricity: Number(Math.abs(current).toFixed(1)),
      };
    }),
  };
}
