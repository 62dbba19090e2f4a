import type { SerialCommand } from '../../../src/contract/protocoler/keys';
import { named, type Device, type House } from '../house';
import { part } from '../part';
import { belongings, remoteOf, type Code, type RemoteKey } from './remotes';

type Wiring = Pick<Required<SerialCommand>, 'hard' | 'baud' | 'parity' | 'stop'>;

/** The machine that a controller drives. It only understands commands that are sent with its own line settings. */
interface Machine {
  wiring: Wiring;
  /** What each command does, by its bytes. */
  codes: Map<string, Code>;
}

const machinesOf = part((_house: House) => [] as Machine[]);

/** The command that a key of a controller is set to. */
export const commandOf = part((_key: RemoteKey): SerialCommand => ({}));

/** The settings of the serial line, made when the controller was added. */
export const lineOf = part((_device: Device) => ({ typeId: 1, address: 1 }) as SerialCommand & LineFields);

interface LineFields {
  typeId: number;
  address: number;
}

const bytesOf = ({ cmdType, cmd = '' }: SerialCommand) =>
  Number(cmdType) === 1
    ? cmd.replaceAll(' ', '').toUpperCase()
    : Buffer.from(Number(cmdType) === 2 ? `${cmd}\r` : cmd)
        .toString('hex')
        .toUpperCase();

/** The machine's reply to a command, and the effect of that command. */
export function write(house: House, command: SerialCommand): { reply?: 'OK' | 'ERR'; code: Code } {
  const isWiredSo = ({ wiring }: Machine) =>
    Object.entries(wiring).every(([name, value]) => Number(command[name as keyof Wiring]) === value);
  const machine = machinesOf(house).find(isWiredSo);
  const code = machine?.codes.get(bytesOf(command));
  if (code) return { reply: 'OK', code };
  return { reply: machine && 'ERR', code: { to: { name: '', state: {} }, effect: () => ({}) } };
}

/** The settings of the machine's end of the line, and its commands in the order of the controller's keys. */
export type MachineRow = Wiring & { cmdType: number; commands: string[] };

/** Connects machines to the controllers that are already in the house. */
export function connect(house: House, rows: Record<string, MachineRow>) {
  for (const [name, { cmdType, commands, ...wiring }] of Object.entries(rows)) {
    const device = named(house.devices, name);
    const { keys, custom } = remoteOf(device);
    const codes = new Map<string, Code>();
    for (const [place, key] of [...keys, ...custom].entries()) {
      const command = { ...wiring, cmdType, cmd: commands[place] };
      codes.set(bytesOf(command), named(belongings(house).remotes, name).keys[place].code);
      if (key.code) Object.assign(commandOf(key), command);
    }
    machinesOf(house).push({ wiring, codes });
    Object.assign(lineOf(device), wiring, { cmdType, cmd: commands[0] });
  }
}
