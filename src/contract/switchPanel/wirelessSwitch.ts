import type { Call, Id } from '../call';
import type { Placed } from '../places';

/** What a wireless switch does when it is pressed in one way. */
export interface WirelessSwitchBinding extends Placed {
  id: Id;
  name: string;
  /** 0 long, else how often. */
  pressType?: Id;
  /** What it does, in two parts. */
  stext?: string;
  svalueText?: string;
  /** What the cloud called the attempt: its 5th to 14th characters say when that was, from the month to the second. */
  prefix?: string;
  dayImg?: string;
  nightImg?: string;
}

/** Something that a switch can do with a device. */
export interface SwitchBindOption {
  id: Id;
  text: string;
  key: string;
}

/** The target of a new binding: a scene, or a device with what is to become of it. */
export type SwitchTarget = { sceneId: Id } | ({ deviceId: Id } & SwitchBindOption);

/** `status`: 0 failed, 1 bound, 3 it does something else already, as `info` explains; any other is still open. */
export interface SwitchBindStatus {
  status?: Id;
  info?: string;
}

export interface WirelessSwitchApi {
  bindingList: Call<{ deviceId?: Id; sceneId?: Id }, WirelessSwitchBinding[] | undefined>;
  bindingOptions: Call<{ deviceId: Id }, SwitchBindOption[] | undefined>;
  /** Tells the gateway about the binding again. */
  bindingUpdate: Call<{ id: Id }>;
  unbinding: Call<{ id: Id }>;

  /**
   * `must` 1 waits for a switch that is pressed, and answers what the attempt is called; 0 binds the one that was pressed in
   * the attempt `mustPrefix`, whatever it did before.
   */
  switchBiding: Call<SwitchTarget & ({ must: 1 } | { must: 0; mustPrefix: string }), string | undefined>;
  bindingResult: Call<{ result: string }, SwitchBindStatus | undefined>;
}

declare module '..' {
  interface CloudApi extends WirelessSwitchApi {}
}
