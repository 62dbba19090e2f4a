import type { Device, House } from './house';

/** The player whose music all loudspeakers of the house play. */
export const playerOf = (house: House) => house.devices.find(({ type }) => type === 'music');

/** The loudspeakers that play a device's music; none unless it's the player. */
export const speakersOf = (house: House, player: Device) =>
  player === playerOf(house) ? house.devices.filter(({ type }) => type === 'loudspeaker') : [];
