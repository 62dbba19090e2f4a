import type { Call, Flag, Id, Places } from '../call';

/** A key of a remote or controller. */
export interface KeyRecord {
  /** The key's number on its device, which commands use. */
  btn: Id;
  name?: string;
  /** The key has something to send. */
  isConfig?: Flag;
  isHidden?: Flag;
}

/** A command for a machine on a serial line, with the line's settings. */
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
  /** The key's place in the controller's style. */
  instructionProtocolStyleButtonId?: Id;
}

export interface RemoteButtonRecord extends KeyRecord {
  id: Id;
}

/** The keys are in the order of the style's keypad. */
export interface ButtonSet {
  style?: Id;
  buttonList?: Places<ProtocolButtonRecord>;
  customButtonList?: ProtocolButtonRecord[];
}

export interface KeysApi {
  /** The keys of a controller on a serial line. */
  instructionProtocolButton: Call<{ deviceId: Id }, ButtonSet | undefined>;
  /** The keys of a controller that sends learned codes. */
  commonProtocolButton: Call<{ deviceId: Id }, ButtonSet | undefined>;
  /** The keys of a remote, in the order of its layout. */
  remoteButtonList: Call<
    { deviceId: Id },
    { buttonList?: Places<RemoteButtonRecord>; isVibration?: boolean } | undefined
  >;
  remoteControl: Call<{ deviceId: Id; index: Id }>;
}

declare module '..' {
  interface CloudApi extends KeysApi {}
}
