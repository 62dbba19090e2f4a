import { useEffect, useEffectEvent, useState } from 'react';
import { Image } from 'react-native';
import { useAnswer } from '../../../components/loading/useAnswer';
import type { Id } from '../../../contract/call';
import type { RobotArea, RobotInfo, RobotMap } from '../../../contract/device/robot';
import { sameId } from '../../../utils/ids';
import { numberOf } from '../../../utils/json';

/** Seconds between two questions for the robot's place. */
const EVERY = 3;

/** Fractions of a map's width and height, from its upper left corner. */
export interface Place {
  x: number;
  y: number;
}

export interface Floor {
  imageUrl: string;
  /** The size of the picture in pixels. */
  width: number;
  height: number;
  stations: (Place & { name: string })[];
  robot?: Place;
}

/** The cloud's coordinates as a place on the picture, or nothing where they are missing. */
function within(picture: Pick<Floor, 'width' | 'height'>, spot: RobotArea = {}): Place | undefined {
  const [x, y] = [numberOf(spot.x), numberOf(spot.y)];
  if (x === undefined || y === undefined) return;
  return { x: Math.abs(x) / picture.width, y: 1 - Math.abs(y) / picture.height };
}

interface Word {
  robotId?: string;
  area?: RobotArea;
  info?: RobotInfo;
}

/** What a robot says of itself, and the floor that it is on; without a `question` nothing is asked yet. */
export function useRobotPlace(question: { robotId?: string } | undefined) {
  const [word, setWord] = useState<Word>({});
  const mapId = word.area?.mapId;
  const map = useAnswer('getRobotMapByMapId', mapId === undefined ? undefined : { ids: mapId }, { every: 0 });
  const drawable = map.status === 'ready' && map.result?.data?.imageUrl ? map.result.data : undefined;
  const robotId = question?.robotId;
  /** The robot whose place could not be loaded last time. */
  const [silent, setSilent] = useState<{ robotId?: string }>();
  const { reload } = useAnswer('getRobotCurrentArea', question, {
    every: EVERY,
    onAsk: (isAsking) => !isAsking && setSilent({ robotId }),
    onAnswer({ robotCurrentArea, robotCurrentInfo } = {}) {
      setSilent(undefined);
      setWord((last) => {
        const { area, info }: Word = last.robotId === robotId ? last : {};
        return { robotId, area: robotCurrentArea?.data ?? area, info: robotCurrentInfo?.data ?? info };
      });
      if (!map.isAsking && !drawable) map.reload();
    },
  });

  /** The last floor whose picture could be loaded. */
  const [floor, setFloor] = useState<Floor & { mapId: Id }>();
  const isThere = sameId(floor?.mapId, mapId);
  const draw = useEffectEvent(({ imageUrl, stationInfoList }: RobotMap = {}) => {
    if (isThere || !imageUrl || mapId === undefined) return;
    const show = (width: number, height: number) => {
      const stations = (stationInfoList ?? []).flatMap(({ stationName: name, ...spot }) => {
        const place = within({ width, height }, spot);
        return place ? [{ name, ...place }] : [];
      });
      setFloor({ mapId, imageUrl, width, height, stations });
    };
    Image.getSize(imageUrl, show, () => {});
  });
  // A picture that could not be loaded is tried again with the next report of the robot.
  useEffect(() => draw(drawable), [drawable, word]);

  const isHeard = word.robotId === robotId;
  return {
    /** Undefined until the chosen robot has reported. */
    info: isHeard ? word.info : undefined,
    // A robot never moves over the map of another floor.
    floor: floor && { ...floor, robot: isThere && isHeard ? within(floor, word.area) : undefined },
    /** Given while the robot's place cannot be loaded, so that what is shown may be old. */
    retry: silent && silent.robotId === robotId ? reload : undefined,
  };
}
