/*
 * Builds route parameters that point to things which exist in the demo house, so that screens can
 * be opened directly, without walking to them. The house is created in memory on import, and the
 * constants below look up their devices, gateways and orders in it at once. The table of single
 * screens is made from these constants, and `paramsFor` lays its entry for a screen over a set of
 * common values. As the lookups run on import, a device type that the house no longer has stops
 * every importer, not just the screen concerned.
 */
import { createState } from '../cloud/core';
import { controllersOf } from '../cloud/world/gateway/controllers';
import { groupRecord, groupsOn } from '../cloud/world/gateway/dali';
import { gatewayRecord, gatewaysOf } from '../cloud/world/gateway/gateways';
import { wallKeysOf } from '../cloud/world/gateway/wallKeys';
import { named } from '../cloud/world/house';
import { ordersOf as deliveriesOf } from '../cloud/world/robots';
import { ordersOf } from '../cloud/world/workOrders';
import { GetdeviceRouter } from '../src/navigation/deviceRouter';
import type { ParamsOf, RouteName } from '../src/navigation/routes';

/** The demo house, which has the same ids in every cloud. */
export const home = createState({}, { sms() {}, fault() {} }).state.houses[0];

/**
 * For entries that need one particular device, where the first of its type might be another one.
 */
const deviceCalled = (name: string) => named(home.devices, name);
/**
 * Describes the first device of this type in the form that screens get as `deviceData`. The house
 * must have such a device: the assertion only quiets the type checker, and taking `id` from
 * undefined throws.
 */
function deviceOf(type: string) {
  const { id, name } = home.devices.find((device) => device.type === type)!;
  // The same number goes under `id` and `deviceId`. `as const` keeps the status at the literal
  // type 1, which would otherwise widen to number.
  return { id, deviceId: id, deviceName: name, attributeTypeName: type, controllerStatus: 1 as const };
}
/**
 * Takes the first gateway of this type and adds its record to it. The result can serve in two
 * ways: whole, as the parameters of a screen and as an argument for lookups such as `groupsOn`, or
 * just for its `getwayData`.
 */
function gatewayOf(type: string) {
  const gateway = gatewaysOf(home).find((gateway) => gateway.type === type)!;
  return { ...gateway, getwayData: gatewayRecord(gateway, '') };
}

const panel = (type: string) => ({ deviceData: deviceOf(type) });
/**
 * Passes on only the record, together with the type that was asked for. Screens that need the
 * gateway's own fields as well get the result of `gatewayOf` itself, as the Dali ones do.
 */
const gateway = (type: string) => ({ getwayData: gatewayOf(type).getwayData, attributeType: type });
const wired = 'switch_control_panel';
/**
 * Looked up by name, so the id follows the demo data when devices are added or moved.
 */
const lock = { deviceId: deviceCalled('阳台门锁').id };
/**
 * `as const` keeps the literal type that the routes' parameters ask for. The login record uses the
 * same member, but under the key `id`.
 */
const member = { memberId: 2, phoneNum: '13800138001', memberType: 2 as const };
/**
 * Relies on the house having at least one order, since reading the code of a missing first one
 * throws on import.
 */
const order = { orderCode: ordersOf(home)[0].orderCode };
/**
 * Kept whole because it has two uses: it is spread into the parameters of the Dali screens, and it
 * tells `groupsOn` whose groups to find for two of them.
 */
const bus = gatewayOf('dali-gateway');
/**
 * Serves only to find a controller, whose id then stands as the device of `GatewayInfo`.
 */
const controllers = gatewayOf('multi-function-light-gateway');
/**
 * Just the id of the gateway. An entry that also needs a device spreads this and adds its
 * `deviceId`.
 */
const protocol = { gatewayId: gatewayOf('instruction-protocol-gateway').id };
const learning = { gatewayId: gatewayOf('instruction-ri-gateway').id };
/**
 * Kept apart from the home network below, because one screen gets both, and the one that asks for
 * the password gets only this.
 */
const hotspot = { apName: 'APQZ_240117', apPassword: '12345678', apPrefix: 'APQZ' };
const wifi = { ssid: '云栖花园', password: 'home1234', wifiDeviceType: 1 };
/**
 * One action with one value, the least that fills both levels of the list. Two screens receive
 * this same object, so a change to it reaches both.
 */
const actions = {
  timeList: [{ id: 0, text: '立即' }],
  list: [{ text: '开关', executeKey: 'status', value: [{ id: 1, text: '打开' }] }],
};

/** Parameters for screens that need more or others than the common values below, when every screen is tried. */
const own: { [Name in RouteName]?: Partial<ParamsOf<Name>> } = {
  AssociateGatewayList: { serialNumber: 'WP4_20261107_A0C9E4' },
  AddAssociate: { serialNumber: 'WP4_20261107_A0C9E4' },
  Setting_ParamsSetting: panel('relay-1p'),
  Setting_Attributes: panel('air-quality'),
  VXMusicAuthorize: { deviceId: deviceOf('iot_background_music').id },
  UnbindGateway: { type: 3, ids: [1], deviceData: [{ deviceId: 1001, deviceName: '客厅双色温筒灯' }] },
  PanelConfig: panel(wired),
  SwitchPanelButtonConfig: panel(wired),
  LedButtonSetting: panel('led_control_panel'),
  LedButtonSettingType: panel('led_control_panel'),
  LedPanelButtonList: { buttonList: [{ buttonId: 1, name: '射灯' }] },
  PanelRGBSetting: { deviceId: deviceOf(wired).id, attributeType: wired },
  PanelGatewayList: gateway('panel-gateway'),
  PanelTypeList: gateway('panel-gateway'),
  PanelPreSetting: gateway('panel-gateway'),
  THubPanel: panel('iot-wifi-switch-panel'),
  SwitchList: { sceneId: named(home.scenes, '晚安').id },
  WifiPanelButtonList: gateway('wifi-panel-button-gateway'),
  WifiButtonBind: { buttonId: wallKeysOf(deviceCalled('茶水间面板'))[0].id },
  ZigbeePanelBindDevice: { buttonId: wallKeysOf(deviceCalled('玄关情景面板'))[0].id },

  AddSmart: { id: home.automations[0].id },
  ExecuteScene: { type: 3 },
  ExecuteDeviceList: actions,
  SenceDeviceList: actions,

  WifiDoorLockSetting: lock,
  WifiDoorLockConfig: lock,
  WifiDoorPwdPage: lock,
  WifiDoorUnlockModePage: lock,
  WifiDoorAddUnlockModePage: lock,
  WifiDoorAddPwdPage: lock,
  ZigbeeDoorFingerList: { fingerList: ['1'] },
  RobotOrderDetail: { orderId: deliveriesOf(home)[0].id },
  SmartVoiceBoxLog: { deviceId: deviceOf('box').id },

  WiFiUDPPrepare: { ...wifi, ...hotspot },
  WiFiPassword: { ...hotspot, connectWifiType: 1 },

  GatewayInfo: { deviceId: controllersOf(controllers)[0].id },
  ControllerSetting_Mac: { mac: 'A0:C9:E4:17:04:69' },
  ControllerSetting_Producer: { producerName: '岫川科技' },
  NetworkSetting: { parentId: gatewayOf('zigbee-gateway').id },
  MultiGateway: gateway('multi-function-light-gateway'),
  MultiFunctionRelay: gateway('multi-function4-gateway'),
  AddMultiFunctionDevice: gateway('multi-function4-gateway'),
  DaliHome: bus,
  DaliScanResult: bus,
  DaliAddGroup: bus,
  DaliGroupSetting: { ...bus, groupData: groupRecord(home, groupsOn(home, bus)[0], '') },
  DaliGroupAddDevice: { ...bus, groupData: { deviceId: groupsOn(home, bus)[0].id } },

  ProtocolControlList: gateway('instruction-protocol-gateway'),
  ProtocolControlCreat: protocol,
  ProtocolControlSetting: { ...protocol, deviceId: deviceCalled('影音室投影仪').id },
  RIStudySetting: { ...learning, deviceId: deviceCalled('全屋新风遥控').id, brand: 'OTHER' },
  ProtocolerList: gateway('remote-controller-gateway'),
  ProtocolerAddGuide: gateway('remote-controller-gateway'),
  ProtocolerTypeList: gateway('remote-controller-gateway'),
  ProtocolerPreSetting: { ...gateway('remote-controller-gateway'), typeId: 1 },
  ProtocolerController: { ...panel('remote-controller-ir'), templateId: 24 },
  ProtocolerSetting: { deviceId: deviceOf('remote-controller-ir').id },
  PlerCurtainSetting: { deviceId: deviceOf('rf-rf443-open').id },
  PlerAirConditionSetting: { deviceId: deviceOf('ir-control-air').id, categoryId: 1 },

  DevicePermission: member,
  RoomPermission: member,
  MessagePermission: member,
  MemberSetting: member,
  MemberLoginRecord: { id: member.memberId },
  JoinHouse: { qrCode: '{"accountId":7,"houseId":4,"uniqueKey":"1"}' },
  FloorsOrder: { floors: [{ floor: 1, floorText: '1F' }] },

  DeviceMessageManage: { jpushAlarm: 1 },
  MessageDetail: { time: Date.now(), content: '12月共用电 641.4 度。' },
  LogDetail: { content: '打开', type: '手机App', operator: '林岫' },
  IssueDetail: order,
  HandleIssues: order,
  CompleteAfterSale: order,
  RequestForDebug: order,
};

/** Screens that only after-sales staff can open. */
export const forStaff: RouteName[] = ['FeedBackHome', 'CreatFeedBack', 'HandleIssues', 'RequestForDebug'];

/**
 * Supplies `controlId`, `getwayId` and `getwayData` alike, so the three common values describe the
 * same gateway.
 */
const anyGateway = gatewaysOf(home)[0];

/** Parameters that suit any screen; a panel gets a device of its type. */
export function paramsFor(name: RouteName): object {
  // Searches backwards from screen to device: the first device whose type the router sends to this
  // screen. If no type leads there, as for a screen that isn't a panel, the first device of the
  // house stands in, so the fields below are filled in either case.
  const device = home.devices.find(({ type }) => GetdeviceRouter(type) === name) ?? home.devices[0];
  // The screen's own entry comes last, so it wins: `UnbindGateway` gets type 3 instead of 1. It
  // replaces whole keys and merges nothing within them, so an entry with just `deviceData` leaves
  // `title` and `deviceId` with the device found above. A screen without an entry adds nothing.
  // The return type is a plain object, so the compiler doesn't check the mixture against the
  // screen's route.
  return {
    title: device.name,
    name: device.name,
    type: 1,
    url: 'about:blank',
    searchType: 'Device',
    id: 1,
    houseId: 1,
    roomId: 1001,
    sceneId: 1001,
    controlId: anyGateway.id,
    getwayId: anyGateway.id,
    getwayData: gatewayRecord(anyGateway, ''),
    deviceId: device.id,
    businessId: device.id,
    deviceData: deviceOf(device.type),
    ...own[name],
  };
}
