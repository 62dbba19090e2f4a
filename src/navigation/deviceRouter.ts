/*
 * Turns the type name of a device into the route of the panel that controls it. The table is
 * written from panel to types and is turned round once, when the module loads, into the map that
 * `GetdeviceRouter` reads. The TypeScript types come from the same table, so a name added there
 * reaches both the lookup and the types. `satisfies` makes the compiler refuse a key that isn't a
 * route.
 */
import type { RouteName } from './routes';

/** Which device types each panel serves. */
const panels = {
  Ventilation: ['ventilation'],
  ScrollCurtains: ['shutter', 'cupboard-updown', 'shutter-wifi'],
  WindowCurtains: ['curtain', 'window'],
  Television: ['tv'],
  AirConditioner: [
    'ir-control-air',
    'ri-air-condition',
    'air-condition',
    'iot-air-condition-panel',
    'midea-air-condition',
  ],
  Music: ['music'],
  Healthy: ['health'],
  LightPanel: ['tape-light-16', 'light'],
  SwitchPannel: ['iot-wifi-switch-panel', 'ble-relay-light', 'relay-light', 'multi-function-relay-light'],
  Camera: ['camera'],
  AirSwitch: ['air-switch'],
  RFController: ['rf'],
  RIController: ['ri'],
  RemoteControl: ['virtual', 'cisco'],
  LoraPannel: ['lora'],
  FlashLightWebPannel: ['flash-light'],
  FloorHeating: ['underfloor-heating'],
  ColorLightPanel: ['color-light', 'multi-function-rgb-light', 'dali-group-rgb-light'],
  DoubleLightPanel: ['CCT-light'],
  TVRemoteController: ['ir-control-tv', 'brand-tv'],
  OnePRelay: ['relay-1p'],
  SolarEnergy: ['MPPT-solar'],
  ScrollAngleCurtains: ['louver'],
  RISelfLearn: ['ri-study'],
  DoorLock: ['door'],
  DoorYale: ['door-yale'],
  Elevator: ['lifter'],
  VoiceBox: ['loudspeaker'],
  Dehumidifier: ['dehumidifier'],
  AirOutdoorUnit: ['out-air-condition'],
  IPTVController: ['thirdparty-tv-iptv'],
  Cupboard: ['cupboard-drawer'],
  PanelButtonBind: ['panel'],
  RobotHome: ['robot'],
  VXMusicBox: ['iot_background_music'],
  SmartPanel: ['zigbee-panel', 'wifi-485-panel'],
  ProtocolController: ['instruction-protocol'],
  ZigbeeDoorLock: ['zigbee-door'],
  RadioCurtains: ['rf-rf443-open', 'rf-rf443-roller', 'RF433-window'],
  Invertor: ['trailer'],
  Coulometer: ['coulometer'],
  ZigbeeSmokeAlarm: ['zigbee-smoke-alarm'],
  ZigbeeHumanInduction: ['zigbee-human-illuminance'],
  Sensor: ['air-quality', 'sensor-merge'],
  ZigbeeAirQuality: ['zigbee-air-quality'],
  SmartVoiceBox: ['box'],
  CombineWindow: ['window-group'],
  DreamShutter: ['dream-shutter'],
  WebPannel: ['h5'],
  BleGroupLight: [
    'comgateble-LT',
    'comgateble-GLT',
    'ble-light',
    'dali-group-light',
    'dali-group-cct-light',
    'ble-group-light',
    'multi-function-light',
    'multi-function-cct-light',
  ],
  ProtocolerController: ['remote-controller-rf', 'remote-controller-ir'],
  NewVirtualRemoteControl: ['ble-scene-device'],
  BleDoorLock: ['ble-door-contract', 'ble-door-lock'],
  BleCurtain: ['ble-window-curtain', 'ble-window-curtain-1'],
  AirconditionPump: ['energy-chain-air-condition'],
  BleAircondition: ['ble-air-condition'],
  BleElectricCard: ['ble-smartplug-card'],
  BleDoorsensor: ['ble-door-contact'],
  BleHumanInduction: ['iot-zigbee-human-induction', 'ble-human-exist'],
  HumanInduction: ['human-induction485'],
  WifiDoorLock: ['iot-ttlock'],
  ZigBeeWarning: ['iot-zigbee-water-leaching', 'iot-zigbee-emergency-alarm', 'iot-zigbee-gas-alarm'],
  ZigbeeSocket: ['iot-zigbee-socket-fivehole'],
  NBDoorLock: ['nb-lock', 'iot-nb-lock'],
  RelayLightRead: ['relay-light-read'],
  PanelDetail: ['led_control_panel', 'temp_control_panel', 'switch_control_panel'],
  MettingScreen: ['yea_link_zk'],
} as const satisfies Partial<Record<RouteName, readonly string[]>>;

/**
 * Only the routes with a row in the table, so `DeviceSetting`, which has none, is not among them.
 */
export type PanelRoute = keyof typeof panels;
/** The device types that a panel serves. */
export type TypesOf<Panel extends PanelRoute> = (typeof panels)[Panel][number];
/**
 * A union of literal names, since `as const` keeps each text as its own type:
 * `TypesOf<'WindowCurtains'>` is 'curtain' | 'window'. Without it both types would widen to
 * `string`.
 */
export type DeviceTypeName = TypesOf<PanelRoute>;

/**
 * A type name must stand in one row only: `Map` keeps the last pair for a repeated key, so a later
 * row would silently take the type from an earlier one. Widening the key to `string` lets the map
 * be asked for names that the table doesn't have.
 */
const routes = new Map(
  Object.entries(panels).flatMap(([route, types]) =>
    types.map((type) => [type as string, route as PanelRoute]),
  ),
);

/** The panel of a device type; without one the caller opens `DeviceSetting`. */
export function GetdeviceRouter(attributeTypeName: string | undefined): PanelRoute | null {
  // The match is exact, including case: 'multi-function-light' gives `BleGroupLight`,
  // 'multi-function-rgb-light' gives `ColorLightPanel`, and 'cct-light' in small letters gives
  // null. A missing name ends as null too.
  return routes.get(attributeTypeName ?? '') ?? null;
}
