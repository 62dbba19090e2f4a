import type { Call, Flag, Id } from '../call';

/** One delivery, called an order on screen. */
export interface RobotTask {
  id?: Id;
  /** Opens the robot's box where it fetches something. */
  fromOpenCode?: Id;
  fromStationName?: string;
  fromStationFloor?: string;
  fromStationRoom?: string;
  toStationName?: string;
  toStationFloor?: string;
  toStationRoom?: string;
  /** How it stands, in words. */
  taskStatusDesc?: string;
  canCancel?: Flag;
  /** Minutes that the robot waits at each station. */
  fromWaitTime?: Id;
  toWaitTime?: Id;
  /** The number that people are told. */
  outId?: Id;
  createTime?: Id;
}

export interface RobotFloor {
  floor: string;
  roomList?: { room: string; stationList?: { stationName: string; stationId: Id }[] }[];
}

export interface RobotRecord {
  /** Also what people call it. */
  robotId: string;
}

/** Where a robot is: in pixels of that map's picture, from its lower left corner. Their signs mean nothing. */
export interface RobotArea {
  mapId?: Id;
  x?: Id;
  y?: Id;
}

export interface RobotInfo {
  /** "Service", "Shutdown", "Maintenance" or "Broken". */
  robotStatus?: string;
  /** Percent; its sign means nothing. */
  battery?: Id;
  /** "Service": online. */
  serverStatus?: string;
  locationOrderInfoList?: unknown[];
}

export interface RobotMap {
  imageUrl?: string;
  /** Their places are told as that of a robot. */
  stationInfoList?: { stationName: string; x: Id; y: Id }[];
}

/** Some answers wrap what they say once more. */
interface Wrapped<Content> {
  data?: Content;
}

/** Robots belong to a site: the cloud finds them by the account. */
export interface RobotApi {
  robotPage: Call<object, { isFree?: Flag; task?: RobotTask } | undefined>;
  getRobotStation: Call<object, RobotFloor[] | undefined>;
  createRobotTask: Call<
    {
      fromStationId: Id;
      fromWaitTime: Id;
      toStationId: Id;
      toWaitTime: Id;
      /** The box opens at the second station without a code. */
      toNotVerify: boolean;
      toOpenCode: string;
    },
    { taskId?: Id } | undefined
  >;
  robotTaskDetail: Call<{ id: Id }, RobotTask | undefined>;
  robotTaskCancel: Call<{ id: Id }>;
  /** `type`: 1 those of today, 2 what is not finished, 3 all. The first page isn't named. */
  robotTaskList: Call<
    { type: number; pageNum?: number },
    { list?: RobotTask[]; pageNum?: Id; totalPageNum?: Id } | undefined
  >;
  getRobotList: Call<object, Wrapped<RobotRecord[]> | undefined>;
  getRobotCurrentArea: Call<
    { robotId?: string },
    { robotCurrentArea?: Wrapped<RobotArea>; robotCurrentInfo?: Wrapped<RobotInfo> } | undefined
  >;
  getRobotMapByMapId: Call<{ ids: Id }, Wrapped<RobotMap> | undefined>;
}

declare module '..' {
  interface CloudApi extends RobotApi {}
}
