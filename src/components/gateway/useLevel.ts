import type { Id } from '../../contract/call';
import { sameId } from '../../utils/ids';
import { numberOf } from '../../utils/json';
import { useCommands } from '../cards/useCommands';
import type { RowStore } from '../list/rowStore';

/**
 * The level of a device in a gateway's list, and a function that changes it: 0 or 1 from a switch, up to 100 from a
 * slider.
 */
export function useLevel<Row extends { deviceId?: Id; value?: Id }>(
  store: RowStore<Row>,
  id: Id,
  { value }: Row,
  { spinner }: { spinner?: boolean } = {},
): [level: number, send: (level: number) => void] {
  const [asked, send] = useCommands(store, id, {
    bodyOf: (id, { value = 0 }) => ({ id, status: value }),
    isReport: ({ deviceId }, before) => sameId(deviceId, before?.deviceId ?? id),
    // A lamp that is switched on returns to its last brightness, which the list must ask for.
    reloads: true,
    spinner,
  });
  return [asked?.value ?? numberOf(value) ?? 0, (level) => void send({ value: level })];
}
