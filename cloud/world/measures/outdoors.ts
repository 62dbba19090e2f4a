import { getTimes } from 'suncalc';
import { part } from '../part';
import type { House } from '../house';
import { noise } from '../random';

/** The kinds of weather, each with its picture. */
export const skies = {
  晴天: 'sunny',
  多云: 'cloudy',
  阴天: 'overcast',
  雨天: 'rain',
  雪天: 'snow',
  雾霾: 'fog',
  大风: 'wind',
} as const;

export interface Weather {
  sky: keyof typeof skies;
  temperature: number;
  humidity: number;
  PM2_5: number;
}

export const weatherAt = part((_house: House): Weather => {
  return { sky: '多云', temperature: 26, humidity: 62, PM2_5: 35 };
});

const day = 86_400_000;

/** Invented weather: mostly fair, some rain, and warmest in the afternoon. */
export function forecast(time: number): Weather {
  const kinds: Weather['sky'][] = ['多云', '多云', '晴天', '阴天', '多云', '雨天', '晴天', '大风'];
  const date = new Date(time);
  const season = 17 - 12 * Math.cos(((date.getMonth() - 0.5) / 6) * Math.PI);
  const course = 4 * Math.cos(((date.getHours() - 15) / 12) * Math.PI);
  const luck = noise(Math.floor(time / day), Math.floor(date.getHours() / 6));
  const sky = kinds[Math.floor(luck * kinds.length)];
  const humidity = Math.round(sky === '雨天' ? 92 : 68 - 3 * course);
  return { sky, temperature: Math.round(season + course), humidity, PM2_5: Math.round(15 + 60 * luck) };
}

/** When the sun rises and sets where the house stands, on the day of `time`. */
export function sunTimes({ longitudeLatitude }: House, time: number) {
  const [longitude, latitude] = (longitudeLatitude || '120.2,30.2').split(',').map(Number);
  const noon = new Date(time).setHours(12, 0, 0, 0);
  const { sunrise, sunset } = getTimes(new Date(noon), latitude, longitude);
  return { sunrise: Number(sunrise), sunset: Number(sunset) };
}
