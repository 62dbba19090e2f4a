import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { useAnswer } from '../../../components/loading/useAnswer';
import type { RobotArea, RobotInfo } from '../../../contract/device/robot';
import { numberOf } from '../../../utils/json';

/** Seconds. */
const EVERY = 3;

interface Size {
  width: number;
  height: number;
}

/** Where something is on a map, as parts of its picture from the upper left corner. */
const within = ({ width, height }: Size, { x, y }: Pick<RobotArea, 'x' | 'y'>) => ({
  x: Math.abs(numberOf(x) ?? 0) / width,
  y: 1 - Math.abs(numberOf(y) ?? 0) / height,
});

/** What a robot says of itself, and the map that it is on. A map that failed is asked for with its next word. */
export function useRobotPlace(question: { robotId?: string } | undefined) {
  const [said, setSaid] = useState<RobotArea & RobotInfo & { of?: string }>({});
  const { mapId } = said;
  const map = useAnswer('getRobotMapByMapId', mapId === undefined ? undefined : { ids: mapId });
  useAnswer('getRobotCurrentArea', question, {
    every: EVERY,
    onAnswer({ robotCurrentArea, robotCurrentInfo } = {}) {
      const of = question?.robotId;
      const news = { of, ...robotCurrentArea?.data, ...robotCurrentInfo?.data };
      setSaid((before) => (before.of === of ? { ...before, ...news } : news));
      if (map.status === 'failed') map.reload();
    },
  });

  const { imageUrl, stationInfoList = [] } = (map.status === 'ready' && map.result?.data) || {};
  const [sizes, setSizes] = useState<Record<string, Size>>({});
  const size = imageUrl ? sizes[imageUrl] : undefined;
  useEffect(() => {
    if (!imageUrl || size) return;
    const keep = (width: number, height: number) =>
      setSizes((known) => ({ ...known, [imageUrl]: { width, height } }));
    Image.getSize(imageUrl, keep, () => {});
  }, [imageUrl, size, said]);

  return {
    info: said,
    /** None until the picture can be shown: a robot never moves over the map of another floor. */
    floor: imageUrl &&
      size && {
        imageUrl,
        ...size,
        robot: within(size, said),
        stations: stationInfoList.map((station) => ({ name: station.stationName, ...within(size, station) })),
      },
  };
}
