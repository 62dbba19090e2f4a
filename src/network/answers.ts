import type { CloudKey, ResultOf } from '../contract';

type ListKey = {
  [Key in CloudKey]: NonNullable<ResultOf<Key>> extends readonly unknown[] ? Key : never;
}[CloudKey];

/** The requests that are answered with a list; the compiler asks for each one. */
const lists: Record<ListKey, true> = {
  afterStaffList: true,
  allSmartForScene: true,
  bindingList: true,
  bindingOptions: true,
  conditionDeviceList: true,
  daliLoadByType: true,
  daliScan: true,
  delSceneCheck: true,
  dependencyList: true,
  debugList: true,
  debugRecordList: true,
  deviceFloor: true,
  discoverDevice: true,
  enviromentQuery: true,
  environmentRange: true,
  executeSelectDevices: true,
  floorAndRoomList: true,
  getCategoryList: true,
  getChildrenList: true,
  getConditionByDeviceId: true,
  getControllerPicture: true,
  getDaliDeviceExistGroup: true,
  getExecuteByDeviceId: true,
  getRoomPicture: true,
  getSceneDetail: true,
  getRobotStation: true,
  getScenePicture: true,
  getTimer: true,
  getTVButtonByBrand: true,
  getRemoteDeviceSn: true,
  getVirtualButton: true,
  getWifiDeviceType: true,
  getWifiPanelGateway: true,
  homeCustomerList: true,
  houseByPhone: true,
  houseLayout: true,
  labelList: true,
  listSecond: true,
  listSetmanage: true,
  loginRecord: true,
  logsList: true,
  memberList: true,
  mideaAuthList: true,
  msgPermission: true,
  multiFunctionDevice: true,
  multiFunctionList: true,
  multiFunctionTypes: true,
  naturalClassList: true,
  outAirSettingInfo: true,
  panelIndexCheck: true,
  panelTree: true,
  querylink: true,
  protocolTypeList: true,
  queryRemoteCommand: true,
  rmdSceneAddDevice: true,
  rmdSceneList: true,
  rmdSmartList: true,
  roomExeDeviceList: true,
  roomFloor: true,
  roomList: true,
  sceneFloor: true,
  sceneSelectDeviceList: true,
  sceneSmartList: true,
  setmanageSecond: true,
  setmanage_v2: true,
  shareList: true,
  siriList: true,
  smartExecuteList: true,
  smartList: true,
  subAttributeTypeList: true,
  templateList: true,
  uploadBatch: true,
};

type FormOf<Field> = Field extends readonly unknown[] ? 'list' : Field extends object ? 'record' : 'plain';

/** `list:name` for each field that holds a list, at any depth, and so on for the rest. */
type FieldsOf<Answer, Depth extends 0[] = []> = Depth['length'] extends 7
  ? never
  : Answer extends readonly (infer Row)[]
    ? FieldsOf<Row, Depth>
    : Answer extends object
      ? {
          [Name in keyof Answer & string]-?:
            | (string extends Name ? never : `${FormOf<NonNullable<Answer[Name]>>}:${Name}`)
            | FieldsOf<NonNullable<Answer[Name]>, [0, ...Depth]>;
        }[keyof Answer & string]
      : never;
type Field = { [Key in CloudKey]: FieldsOf<ResultOf<Key>> }[CloudKey];
type Named<Form extends string, Each = Field> = Each extends `${Form}:${infer Name}` ? Name : never;
type ListField = Exclude<Named<'list'>, Named<'record'>>;

/** The fields that hold a list, some of them a plain value in other answers; the compiler asks for each one. */
const listFields: { [Name in ListField]: Name extends Named<'plain'> ? 'or plain' : true } = {
  addressDate: true,
  advise: true,
  airQualityList: true,
  alert: true,
  attachments: true,
  attributes: true,
  bad: true,
  baudDate: true,
  bindList: true,
  buttonList: true,
  buttons: true,
  buttonsGroup: true,
  cameraList: true,
  categoryList: true,
  checkList: true,
  children: true,
  childrenCondition: true,
  childrens: true,
  city: 'or plain',
  cmdText: true,
  cmdValue: true,
  condition: true,
  customButtonList: true,
  dayList: true,
  delayList: true,
  debugUsers: true,
  deviceList: true,
  deviceOutList: true,
  deviceRank: true,
  dpyAttributes: true,
  execute: true,
  faultDetails: true,
  floors: true,
  good: true,
  groupList: true,
  items: true,
  ledList: true,
  list: true,
  listhouse: true,
  listRoom: true,
  locationOrderInfoList: true,
  macAddresses: true,
  monitorConfigList: true,
  monthList: true,
  newdeviceList: true,
  normal: true,
  notificationList: true,
  panelButtonList: true,
  panelLightList: true,
  pressTypeBindList: true,
  relationDevices: true,
  resultList: true,
  roomList: true,
  room: 'or plain',
  rooms: true,
  sceneList: true,
  sceneOutList: true,
  showMenu: true,
  stationInfoList: true,
  stationList: true,
  typeList: true,
};

/** Whether a field is what its name says: another form would take the whole screen along. */
function isSound(name: string, field: unknown): boolean {
  if (Object.hasOwn(listFields, name)) {
    const mayBePlain = listFields[name as ListField] === 'or plain' && typeof field !== 'object';
    return mayBePlain || Array.isArray(field);
  }
  // An id of a picture is no address.
  const isAddress = /^(?!id).*(img|icons?|photo|image|url|schematic|thumb)(on|off|day|night)?$/i.test(name);
  return isAddress ? typeof field === 'string' : field !== null;
}

/**
 * Services leave out what they do not know, or write null: cleaned, a default can stand in for either. Nulls among
 * plain values stay, since there the position counts.
 */
export function withoutNulls(value: unknown): unknown {
  if (value === null || typeof value !== 'object') return value ?? undefined;
  if (Array.isArray(value)) {
    const holdsPlainValues = value.some((each) => each !== null && typeof each !== 'object');
    return holdsPlainValues ? value : value.filter((each) => each !== null).map(withoutNulls);
  }
  const known = Object.entries(value).filter(([name, field]) => isSound(name, field));
  return Object.fromEntries(known.map(([name, field]) => [name, withoutNulls(field)]));
}

/** What came in place of a list would take the whole screen along: it counts as nothing. */
export const soundResult = (key: CloudKey, result: unknown): unknown =>
  key in lists && !Array.isArray(result) ? undefined : result;
