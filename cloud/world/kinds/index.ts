import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import { climate } from './climate';
import { power } from './power';
import type { Kind } from './kind';
import { lights } from './lights';
import { locks } from './locks';
import { media } from './media';
import { music } from './music';
import { remotes } from './remotes';
import { sensors } from './sensors';
import { shades } from './shades';

export { categories, type Attribute, type Attributes, type Kind } from './kind';

/** How each device type behaves. A type without an entry doesn't compile. */
export const kinds: Record<DeviceTypeName, Kind> = {
  ...lights,
  ...shades,
  ...climate,
  ...power,
  ...sensors,
  ...locks,
  ...media,
  ...music,
  ...remotes,
};
