import type { RobotFloor } from '../../../contract/device/robot';
import type { WheelEntry } from '../../../utils/overlays';

/** Positions in the lists of floors, rooms and stations, since names may occur twice. */
export type StationPlace = [floor: number, room: number, station: number];

/** Wheel entries of `rows`, without floors and rooms that have no station. */
const entriesOf = <Row>(
  rows: Row[] | undefined,
  text: (row: Row) => string,
  below: (row: Row) => WheelEntry[],
) =>
  (rows ?? []).flatMap((row, value): WheelEntry[] => {
    const next = below(row);
    return next.length ? [{ text: text(row), value, next }] : [];
  });

/** For wheels of floors, rooms and stations. */
export const stationTree = (floors?: RobotFloor[]) =>
  entriesOf(
    floors,
    ({ floor }) => floor,
    ({ roomList }) =>
      entriesOf(
        roomList,
        ({ room }) => room,
        ({ stationList }) =>
          (stationList ?? []).map(({ stationName }, value) => ({ text: stationName, value })),
      ),
  );

export const stationAt = (floors: RobotFloor[] = [], [floor, room, station]: Partial<StationPlace> = []) =>
  floors[floor!]?.roomList?.[room!]?.stationList?.[station!];
