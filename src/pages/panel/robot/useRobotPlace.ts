import { useEffect, useEffectEvent, useState } from 'react';
import { Image } from 'react-native';
import { useAnswer } from '../../../components/loading/useAnswer';
import type { Id } from '../../../contract/call';
import type { RobotArea, RobotInfo, RobotMap } from '../../../contract/device/robot';
import { sameId } from '../../../utils/ids';
import { listOf, numberOf } from '../../../utils/json';

/** Seconds. */
const EVERY = 3;

/** Parts of a map's width and height, from its upper left corner. */
export interface Place {
  x: number;
  y: number;
}

export interface Floor {
  imageUrl: string;
  /** Of the picture, in pixels. */
  width: number;
  height: number;
  stations: (Place & { name: string })[];
  robot?: Place;
}

const within = (picture: Pick<Floor, 'width' | 'height'>, { x, y }: Pick<RobotArea, 'x' | 'y'>): Place => ({
  x: Math.abs(numberOf(x) ?? 0) / picture.width,
  y: 1 - Math.abs(numberOf(y) ?? 0) / picture.height,
});

/** What a robot says of itself, and the floor that it is on; without a `question` nothing is asked yet. */
export function useRobotPlace(question: { robotId?: string } | undefined) {
  const [info, setInfo] = useState<RobotArea & RobotInfo & { robotId?: string }>({});
  const { mapId } = info;
  const map = useAnswer('getRobotMapByMapId', mapId === undefined ? undefined : { ids: mapId });
  const drawable = map.status === 'ready' && map.result?.data?.imageUrl ? map.result.data : undefined;
  useAnswer('getRobotCurrentArea', question, {
    every: EVERY,
    onAnswer({ robotCurrentArea, robotCurrentInfo } = {}) {
      const robotId = question?.robotId;
      const news = { robotId, ...robotCurrentArea?.data, ...robotCurrentInfo?.data };
      setInfo((before) => (before.robotId === robotId ? { ...before, ...news } : news));
      if (!map.isAsking && !drawable) map.reload();
    },
  });

  /** The last one that could be drawn. */
  const [floor, setFloor] = useState<Floor & { mapId: Id }>();
  const isThere = sameId(floor?.mapId, mapId);
  const draw = useEffectEvent(({ imageUrl, stationInfoList }: RobotMap = {}) => {
    if (isThere || !imageUrl || mapId === undefined) return;
    const show = (width: number, height: number) => {
      const stations = listOf(stationInfoList).map((station) => ({
        name: station.stationName,
        ...within({ width, height }, station),
      }));
      setFloor({ mapId, imageUrl, width, height, stations });
    };
    Image.getSize(imageUrl, show, () => {});
  });
  // A picture that did not come is tried again with the robot's next word.
  useEffect(() => draw(drawable), [drawable, info]);

  // A robot never moves over the map of another floor.
  return { info, floor: floor && { ...floor, robot: isThere ? within(floor, info) : undefined } };
}
