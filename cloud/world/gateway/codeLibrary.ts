import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import type { Device } from '../house';
import { part } from '../part';

interface CodeSet {
  id: number;
  category: number;
  brandId: number;
  brandName: string;
  protocol: string;
  remote: string;
  remoteMap: string;
}

/** The known remotes, by category, brand and protocol. */
const library: Record<string, Record<string, string[]>>[] = [
  {
    北屿: { 'BY-38K': ['YK-01', 'YK-02', 'YK-05'], 'BY-56K': ['YK-11'] },
    清岚: { QL1: ['QL-RC1'] },
    云杉: { 'YS-A': ['RC-7', 'RC-9'], 'YS-B': ['RC-12'] },
    松野: { SY2: ['SY-201', 'SY-202'] },
  },
  {
    远山: { 'YS-TV': ['RM-10', 'RM-12'], 'YS-BOX': ['RM-31'] },
    澄光: { CG: ['CG-TV1'] },
    北屿: { 'BY-38K': ['TV-01', 'TV-02'] },
  },
];

/** The remotes that the family's own appliances obey. */
const own = ['YK-02', 'RM-12'];

export const codeSets = library
  .flatMap((brands, kind) =>
    Object.entries(brands).flatMap(([brandName, protocols], place) =>
      Object.entries(protocols).flatMap(([protocol, remotes]) =>
        remotes.map((remote) => ({
          category: kind + 1,
          brandId: (kind + 1) * 100 + place,
          brandName,
          protocol,
          remote,
        })),
      ),
    ),
  )
  .map((set, index): CodeSet => ({ ...set, id: index + 1, remoteMap: String(20_400 + index * 37) }));

/** The category of a device type: 1 air conditioner, 2 television, 0 neither. */
export const categoryOf = (type: DeviceTypeName) => ['ir-control-air', 'ir-control-tv'].indexOf(type) + 1;

const ownSet = ({ type }: Device) =>
  codeSets.find(({ category, remote }) => category === categoryOf(type) && own.includes(remote));

/** The code set that was chosen for a device; devices of the furnished house start with the right one. */
export const codesOf = part((device: Device) => ({ chosen: ownSet(device) }));

/** An appliance without a network obeys only the codes of its own remote. */
export const isUnderstood = (device: Device) => codesOf(device).chosen === ownSet(device);
