/** A place in the building that delivery robots serve, in pixels from the lower left corner of a floor's map. */
export interface Spot {
  map: number;
  x: number;
  y: number;
}

export interface Station extends Spot {
  id: number;
  room: string;
  name: string;
}

export interface Floor {
  /** The id of the floor's map. */
  id: number;
  name: string;
  stations: Station[];
}

/** The size of each floor's map, and where its two corridors run; they cross in front of the lift. */
export const map = { width: 1800, height: 1000, corridor: 500, hall: 900 };
const lift = { room: '公共区', name: '电梯厅', x: map.hall, y: 210 };

const floor = (id: number, name: string, stations: Omit<Station, 'id' | 'map'>[]): Floor => ({
  id,
  name,
  stations: stations.map((station, index) => ({ ...station, map: id, id: id * 100 + index + 1 })),
});

export const floors = [
  floor(1, '1F', [
    { room: '大堂', name: '前台收发室', x: 215, y: 530 },
    { room: '大堂', name: '快递柜', x: 605, y: 530 },
    { room: '咖啡厅', name: '取餐口', x: 1390, y: 530 },
    lift,
  ]),
  floor(12, '12F', [
    { room: '1201', name: '门口', x: 150, y: 470 },
    { room: '1206', name: '门口', x: 1195, y: 530 },
    { room: '1208', name: '会议区茶水间门口', x: 1390, y: 470 },
    lift,
  ]),
];

export const stationOf = (id: unknown) =>
  floors.flatMap(({ stations }) => stations).find((station) => station.id === Number(id));

/** The points at which a robot turns: it keeps to the corridors, and changes floors by lift. */
export function wayTo(to: Spot, from: Spot): Spot[] {
  if (to.map !== from.map) {
    const [here, there] = [from, to].map((spot) => ({ map: spot.map, x: lift.x, y: lift.y }));
    return [...wayTo(here, from), there, ...wayTo(to, there)];
  }
  return [{ ...from, y: map.corridor }, { ...to, y: map.corridor }, to];
}
