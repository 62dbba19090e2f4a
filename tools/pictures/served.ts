// The pictures of devices, scenes, rooms, weather and people, which the app loads from the cloud.
import type { DeviceTypeName } from '../../src/navigation/deviceRouter';
import { symbolPath, type Look } from './draw';
import { guide, guides } from './guides';
import { photo, photos } from './photos';
import { landscape, landscapes } from './landscapes';
import { panelPicture, panels } from './panels';

const hues = {
  lamp: { day: '#E07B00', night: '#FFB340', both: '#E07B00' },
  climate: { day: '#0B97A0', night: '#25CAD2', both: '#0B97A0' },
  other: { day: '#2650D7', night: '#6C93FF', both: '#4C74F0' },
};
type Hue = keyof typeof hues;

const svg = (size: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">${content}</svg>`;

/** A symbol in two shades, `size` wide, in a square of 960. */
const twoTone = (symbol: string, size: number, top = (960 - size) / 2) =>
  `<g transform="translate(${(960 - size) / 2} ${top + size}) scale(${size / 960})">
    <path d="${symbolPath(`${symbol}-fill`, 300)}" opacity=".24"/><path d="${symbolPath(symbol, 300)}"/></g>`;

const disc = (symbol: string, hue: Hue, look: Look) =>
  svg(
    960,
    `<g fill="${hues[hue][look]}"><circle cx="480" cy="480" r="480" opacity=".12"/>${twoTone(symbol, 556.8)}</g>`,
  );

export const devices: Record<DeviceTypeName, [symbol: string, hue?: Hue]> = {
  light: ['lightbulb', 'lamp'],
  'tape-light-16': ['lightstrip', 'lamp'],
  'color-light': ['palette', 'lamp'],
  'multi-function-rgb-light': ['palette', 'lamp'],
  'dali-group-rgb-light': ['palette', 'lamp'],
  'CCT-light': ['wb_incandescent', 'lamp'],
  'relay-light': ['light', 'lamp'],
  'ble-relay-light': ['light', 'lamp'],
  'multi-function-relay-light': ['light', 'lamp'],
  'relay-light-read': ['wall_lamp', 'lamp'],
  'ble-light': ['table_lamp', 'lamp'],
  'multi-function-light': ['table_lamp', 'lamp'],
  'multi-function-cct-light': ['table_lamp', 'lamp'],
  'comgateble-LT': ['table_lamp', 'lamp'],
  'comgateble-GLT': ['light_group', 'lamp'],
  'ble-group-light': ['light_group', 'lamp'],
  'dali-group-light': ['light_group', 'lamp'],
  'dali-group-cct-light': ['dine_lamp', 'lamp'],
  'flash-light': ['flare', 'lamp'],
  lora: ['flare', 'lamp'],

  curtain: ['curtains'],
  window: ['window'],
  'window-group': ['window'],
  shutter: ['roller_shades'],
  'shutter-wifi': ['roller_shades'],
  louver: ['blinds'],
  'dream-shutter': ['vertical_shades'],
  'ble-window-curtain': ['shades'],
  'ble-window-curtain-1': ['shades'],
  'rf-rf443-open': ['curtains'],
  'rf-rf443-roller': ['roller_shades'],
  'RF433-window': ['window'],
  'iot-wifi-switch-panel': ['switch'],
  panel: ['grid_view'],
  'zigbee-panel': ['grid_view'],
  'wifi-485-panel': ['grid_view'],
  led_control_panel: ['grid_view'],
  switch_control_panel: ['switch'],
  temp_control_panel: ['thermostat', 'climate'],
  'iot-zigbee-socket-fivehole': ['outlet'],
  'air-switch': ['toggle_on'],

  'air-condition': ['ac_unit', 'climate'],
  'ir-control-air': ['ac_unit', 'climate'],
  'ri-air-condition': ['ac_unit', 'climate'],
  'midea-air-condition': ['ac_unit', 'climate'],
  'ble-air-condition': ['ac_unit', 'climate'],
  'iot-air-condition-panel': ['hvac', 'climate'],
  'out-air-condition': ['heat_pump', 'climate'],
  'energy-chain-air-condition': ['water_pump', 'climate'],
  ventilation: ['mode_fan', 'climate'],
  'underfloor-heating': ['heat', 'climate'],
  dehumidifier: ['cool_to_dry', 'climate'],
  'air-quality': ['aq_indoor', 'climate'],
  'zigbee-air-quality': ['aq_indoor', 'climate'],
  'sensor-merge': ['humidity_percentage', 'climate'],

  door: ['lock'],
  'door-yale': ['lock'],
  'zigbee-door': ['door_front'],
  'ble-door-lock': ['door_front'],
  'ble-door-contract': ['door_front'],
  'iot-ttlock': ['door_front'],
  'nb-lock': ['door_front'],
  'iot-nb-lock': ['door_front'],
  camera: ['speed_camera'],
  'ble-door-contact': ['sensor_door'],
  'zigbee-human-illuminance': ['motion_sensor_active'],
  'human-induction485': ['motion_sensor_active'],
  'ble-human-exist': ['sensor_occupied'],
  'iot-zigbee-human-induction': ['sensor_occupied'],
  'zigbee-smoke-alarm': ['detector_smoke'],
  'iot-zigbee-water-leaching': ['water_damage'],
  'iot-zigbee-gas-alarm': ['propane'],
  'iot-zigbee-emergency-alarm': ['e911_emergency'],

  tv: ['tv'],
  'thirdparty-tv-iptv': ['live_tv'],
  'ir-control-tv': ['tv_remote'],
  'brand-tv': ['tv_remote'],
  music: ['album'],
  iot_background_music: ['speaker_group'],
  loudspeaker: ['speaker'],
  box: ['speaker'],
  yea_link_zk: ['co_present'],
  cisco: ['co_present'],
  ri: ['remote_gen'],
  'ri-study': ['remote_gen'],
  'remote-controller-ir': ['remote_gen'],
  virtual: ['remote_gen'],
  'ble-scene-device': ['grid_view'],
  rf: ['settings_remote'],
  'remote-controller-rf': ['settings_remote'],
  'instruction-protocol': ['terminal'],

  'MPPT-solar': ['solar_power', 'climate'],
  coulometer: ['battery_charging_full', 'climate'],
  trailer: ['electric_bolt', 'climate'],
  'relay-1p': ['electric_meter', 'climate'],
  'ble-smartplug-card': ['badge'],
  lifter: ['elevator'],
  robot: ['smart_toy'],
  'cupboard-drawer': ['dresser'],
  'cupboard-updown': ['shelves'],
  health: ['ecg_heart'],
  h5: ['web'],
};

function devicePicture(type: DeviceTypeName, look: Look) {
  const [symbol, hue = 'other'] = devices[type];
  return disc(symbol, hue, look);
}

const gradients = {
  blue: ['#5C8DFF', '#2650D7'],
  teal: ['#3ADDE0', '#12A5AE'],
  amber: ['#FFC04D', '#F08A00'],
  violet: ['#8C7BFF', '#4A36C9'],
};

/** The colour of each scene's picture, by the name of its symbol. */
export const scenes: Record<string, keyof typeof gradients> = {
  home: 'blue',
  shield_lock: 'teal',
  movie: 'violet',
  bedtime: 'violet',
  wb_twilight: 'amber',
  restaurant: 'amber',
  menu_book: 'teal',
  self_improvement: 'teal',
  lightbulb: 'amber',
  cooking: 'amber',
  child_care: 'amber',
  cake: 'amber',
  sunny: 'amber',
  theaters: 'violet',
  music_note: 'violet',
  moon_stars: 'violet',
  stadia_controller: 'violet',
  cleaning_services: 'blue',
  shower: 'blue',
  fitness_center: 'blue',
  local_laundry_service: 'blue',
  laptop_mac: 'blue',
  directions_run: 'blue',
  flight: 'teal',
  local_cafe: 'teal',
  pets: 'teal',
  potted_plant: 'teal',
};

function scenePicture(symbol: string) {
  const [from, to] = gradients[scenes[symbol]];
  return svg(
    960,
    `<linearGradient id="a" x1=".1" y1="-.07" x2=".9" y2="1.07"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    <circle cx="480" cy="480" r="480" fill="url(#a)"/>
    <path d="${symbolPath(`${symbol}-fill`, 400)}" fill="#FFF" transform="translate(201.6 758.4) scale(.58)"/>`,
  );
}

/** A white symbol to lay over a scene's picture. */
const sceneSign = (symbol: string) =>
  svg(960, `<path d="${symbolPath(`${symbol}-fill`, 400)}" fill="#FFF" transform="translate(0 960)"/>`);

export const rooms: Record<string, [symbol: string, hue?: Hue]> = {
  living: ['weekend', 'lamp'],
  dining: ['table_restaurant', 'lamp'],
  kitchen: ['skillet', 'lamp'],
  bedroom: ['bed'],
  children: ['toys'],
  cinema: ['tv_gen'],
  bathroom: ['bathtub', 'climate'],
  study: ['desk'],
  entrance: ['door_front'],
  balcony: ['potted_plant', 'climate'],
  stairs: ['stairs'],
  cellar: ['liquor'],
  utility: ['build'],
  laundry: ['local_laundry_service', 'climate'],
  garden: ['deck', 'climate'],
  garage: ['garage'],
  cloakroom: ['checkroom'],
  gym: ['fitness_center'],
  office: ['meeting_room'],
};

function roomPicture(room: string, look: Look) {
  const [symbol, hue = 'other'] = rooms[room];
  return svg(
    960,
    `<clipPath id="a"><rect width="960" height="960" rx="240"/></clipPath>
    <g fill="${hues[hue][look]}"><g clip-path="url(#a)"><rect width="960" height="960" opacity=".12"/>
    <rect y="720" width="960" height="240" opacity=".12"/></g>${twoTone(symbol, 633.6)}</g>`,
  );
}

/** Conditions of automations other than devices. */
export const conditions: Record<string, [symbol: string, hue?: Hue]> = {
  rain: ['rainy'],
  wind: ['air'],
  sunrise: ['wb_sunny', 'lamp'],
  sunset: ['wb_twilight', 'lamp'],
  temperature: ['thermostat', 'climate'],
  humidity: ['humidity_percentage', 'climate'],
  air: ['airwave', 'climate'],
  time: ['nest_clock_farsight_analog'],
  message: ['sms'],
};

export type GatewayPicture = 'zigbee' | 'dali' | 'relay' | 'bluetooth' | 'bus' | 'radio' | 'panel';

export const gateways: Record<GatewayPicture, [symbol: string, hue?: Hue]> = {
  zigbee: ['hub'],
  dali: ['light_group', 'lamp'],
  relay: ['device_hub'],
  bluetooth: ['bluetooth'],
  bus: ['router'],
  radio: ['settings_input_antenna'],
  panel: ['grid_view'],
};

export function gatewayPicture(kind: GatewayPicture, look: Look) {
  const [symbol, hue = 'other'] = gateways[kind];
  return disc(symbol, hue, look);
}

function conditionPicture(kind: string, look: Look) {
  const [symbol, hue = 'other'] = conditions[kind];
  return disc(symbol, hue, look);
}

const clouds = { day: ['#A9C8FA', '#7FA9F2'], night: ['#8FB1EA', '#5C80C5'] };
const sun = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#FFB52E"/>`;
const cloud = (up = 0) =>
  `<path transform="translate(0 ${-up})" fill="url(#a)" d="M11.3 29.7a6.4 6.4 0 0 1-.2-12.8 8.2 8.2 0 0 1 15.5 2.4 5.3 5.3 0 0 1-.6 10.4Z"/>`;
const lines = (color: string, d: string) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`;
const [water, bolt] = ['#4A84FF', '#FFB52E'];

/** Small landscapes of the sky, on 36 x 36. */
export const weather: Record<string, string> = {
  sunny:
    sun(18, 18, 8) +
    lines(
      bolt,
      'M18 4v2M18 30v2M4 18h2M30 18h2M8.1 8.1l1.4 1.4M26.5 26.5l1.4 1.4M27.9 8.1l-1.4 1.4M9.5 26.5l-1.4 1.4',
    ),
  cloudy: sun(23.4, 13.6, 7.4) + cloud(),
  overcast: cloud(3),
  rain: cloud(5) + lines(water, 'M13 28l-1.4 3M18.7 28l-1.4 3M24.4 28l-1.4 3'),
  storm:
    cloud(5) +
    lines(water, 'M12 28l-1.4 3M25.4 28l-1.4 3') +
    `<path d="M19.6 22l-4.2 6h3l-1.4 5 5-6.6h-3.2l2-4.4Z" fill="${bolt}"/>`,
  snow: cloud(5) + lines('#8FB1EA', 'M12 28.5v0M18.2 28.5v0M24.4 28.5v0M15.1 32v0M21.3 32v0'),
  fog: cloud(6) + lines('#A3ADBF', 'M9 27.5h18M12 31.5h12'),
  wind: lines(water, 'M5 15h16a4 4 0 1 0-4-4M5 20h23a3.6 3.6 0 1 1-3.6 3.6M5 25h11a3.4 3.4 0 1 1-3.4 3.4'),
};

function weatherPicture(kind: string, look: Look) {
  const [from, to] = clouds[look === 'night' ? look : 'day'];
  return svg(
    36,
    `<linearGradient id="a" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>${weather[kind]}`,
  );
}

/** Drawn portraits for people without a photo: the colours of sky, sun, far and near hills. */
export const people: Record<string, [from: string, to: string, sun: string, far: string, near: string]> = {
  sunset: ['#FFD69B', '#FFF1DE', '#FF9F43', '#86A3F2', '#25CAD2'],
  morning: ['#BBD7FF', '#EDF4FF', '#FFC655', '#7FA3F0', '#5CD5D8'],
  spring: ['#BDEFE6', '#F3FCF6', '#FFC04D', '#5CCFC0', '#0B97A0'],
  dusk: ['#9C8CFF', '#F6D5EC', '#FFE3A3', '#6A57DB', '#3D2FA8'],
  night: ['#14233B', '#3A5488', '#F4EBC9', '#3556A0', '#207594'],
};

function personPicture(name: string) {
  const [from, to, sun, far, near] = people[name];
  return svg(
    66,
    `<linearGradient id="a" x2="0" y2="1"><stop stop-color="${from}"/><stop offset=".8" stop-color="${to}"/></linearGradient>
    <rect width="66" height="66" fill="url(#a)"/><circle cx="41" cy="24" r="7" fill="${sun}"/>
    <path fill="${far}" d="M0 46L12 33Q17.8 24.5 24 31.8L27 35.4Q30 40 34 36.5L35.6 35.2Q40 31.5 45 35.8L66 53V66H0Z"/>
    <path fill="${near}" d="M0 55.5L12 50.4Q22 45.7 31 49.7Q40 54.5 50 49.5L66 42V66H0Z"/>`,
  );
}

interface Kind {
  names: object;
  draw(name: string, look: Look): string;
}

export const kinds: Record<string, Kind> = {
  device: { names: devices, draw: devicePicture },
  scene: { names: scenes, draw: scenePicture },
  sign: { names: scenes, draw: sceneSign },
  landscape: { names: landscapes, draw: landscape },
  room: { names: rooms, draw: roomPicture },
  condition: { names: conditions, draw: conditionPicture },
  gateway: { names: gateways, draw: gatewayPicture },
  guide: { names: guides, draw: guide },
  panel: { names: panels, draw: panelPicture },
  weather: { names: weather, draw: weatherPicture },
  photo: { names: photos, draw: photo },
  person: { names: people, draw: personPicture },
};

/** The picture at a path such as `device/light` or `room/kitchen`, as SVG; undefined when there is none. */
export function servedPicture(path: string, look: Look) {
  const [kind, name] = path.split('/');
  return Object.hasOwn(kinds[kind]?.names ?? {}, name) ? kinds[kind].draw(name, look) : undefined;
}
