import type { Call, Flag, Id, Places } from '../call';

/** A key of a remote that the house keeps. */
export interface KeyRecord {
  /** What its device knows it by: commands name it so. */
  btn: Id;
  name?: string;
  /** It has something to send. */
  isConfig?: Flag;
  isHidden?: Flag;
}

/** What goes over a wire to a machine, and how. */
export interface SerialCommand {
  /** 0 RS485, 1 RS232, 2 RSTTL. */
  hard?: Id;
  baud?: Id;
  /** 0 none, 2 even, 3 odd. */
  parity?: Id;
  /** Stop bits. */
  stop?: Id;
  /** 0 text, 1 hexadecimal, 2 text that ends with a carriage return. */
  cmdType?: Id;
  cmd?: string;
}

/** Only keys of serial controllers have commands. */
export interface ProtocolButtonRecord extends KeyRecord, SerialCommand {
  buttonId: Id;
  /** The place in the controller's style that it fills. */
  instructionProtocolStyleButtonId?: Id;
}

export interface RemoteButtonRecord extends KeyRecord {
  id: Id;
}

/** Keys stand in the order in which the keypad of that style counts them. */
export interface ButtonSet {
  style?: Id;
  buttonList?: Places<ProtocolButtonRecord>;
  customButtonList?: ProtocolButtonRecord[];
}

export interface KeysApi {
  /** Of a controller that writes to a serial line. */
  instructionProtocolButton: Call<{ deviceId: Id }, ButtonSet | undefined>;
  /** Of a controller that sends codes that it has learned. */
  commonProtocolButton: Call<{ deviceId: Id }, ButtonSet | undefined>;
  /** Of a remote, in the order of its template. */
  remoteButtonList: Call<
    { deviceId: Id },
    { buttonList?: Places<RemoteButtonRecord>; isVibration?: boolean } | undefined
  >;
  remoteControl: Call<{ deviceId: Id; index: Id }>;
}

declare module '..' {
  interface CloudApi extends KeysApi {}
}
