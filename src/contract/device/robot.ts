import type { Call, Flag, Id } from '../call';

/** A delivery, which people know as an order. */
export interface RobotTask {
  id?: Id;
  /** Opens the robot at the station where it collects something. */
  fromOpenCode?: Id;
  fromStationName?: string;
  fromStationFloor?: string;
  fromStationRoom?: string;
  toStationName?: string;
  toStationFloor?: string;
  toStationRoom?: string;
  /** The state of the delivery, in words. */
  taskStatusDesc?: string;
  canCancel?: Flag;
  /** Minutes that the robot waits at each station. */
  fromWaitTime?: Id;
  toWaitTime?: Id;
  /** The order number that people see. */
  outId?: Id;
  createTime?: Id;
}

export interface RobotFloor {
  floor: string;
  roomList?: { room: string; stationList?: { stationName: string; stationId: Id }[] }[];
}

export interface RobotRecord {
  /** Also shown as the robot's name. */
  robotId: string;
}

/** A robot's place in pixels of the map's picture, from its lower left corner. Ignore the signs of `x` and `y`. */
export interface RobotArea {
  mapId?: Id;
  x?: Id;
  y?: Id;
}

export interface RobotInfo {
  /** "Service", "Shutdown", "Maintenance" or "Broken". */
  robotStatus?: string;
  /** Percent. Ignore the sign. */
  battery?: Id;
  /** "Service" when the robot is online. */
  serverStatus?: string;
  locationOrderInfoList?: unknown[];
}

export interface RobotMap {
  imageUrl?: string;
  /** The stations' places, in the same form as a robot's. */
  stationInfoList?: { stationName: string; x: Id; y: Id }[];
}

/** Some answers have their content in a further `data`. */
interface Wrapped<Content> {
  data?: Content;
}

/** Robots belong to a site, which the cloud knows by the account. */
export interface RobotApi {
  robotPage: Call<object, { isFree?: Flag; task?: RobotTask } | undefined>;
  getRobotStation: Call<object, RobotFloor[] | undefined>;
  createRobotTask: Call<
    {
      fromStationId: Id;
      fromWaitTime: Id;
      toStationId: Id;
      toWaitTime: Id;
      /** The robot opens at the second station without a code. */
      toNotVerify: boolean;
      toOpenCode: string;
    },
    { taskId?: Id } | undefined
  >;
  robotTaskDetail: Call<{ id: Id }, RobotTask | undefined>;
  robotTaskCancel: Call<{ id: Id }>;
  /** `type`: 1 today's orders, 2 unfinished ones, 3 all. `pageNum` is left out for the first page. */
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
