import type { Device, House } from './house';

/** What the loudspeakers of a house play from: its first one. */
export const playerOf = (house: House) => house.devices.find(({ type }) => type === 'music');

/** None of anything but that. */
export const speakersOf = (house: House, player: Device) =>
  player === playerOf(house) ? house.devices.filter(({ type }) => type === 'loudspeaker') : [];
