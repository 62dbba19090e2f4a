import type { Call, Id } from '../call';
import type { Placed } from '../places';

/** What a wireless switch does when it is pressed in one way. */
export interface WirelessSwitchBinding extends Placed {
  id: Id;
  name: string;
  /** 0 long, otherwise the number of presses. */
  pressType?: Id;
  /** The action in words, in two parts. */
  stext?: string;
  svalueText?: string;
  /** Identifies the attempt to bind the switch. Its 5th to 14th characters are the time, from month to second. */
  prefix?: string;
  dayImg?: string;
  nightImg?: string;
}

/** An action that a switch can do with a device. */
export interface SwitchBindOption {
  id: Id;
  text: string;
  key: string;
}

/** What a new binding does: it runs a scene, or does this action with a device. */
export type SwitchTarget = { sceneId: Id } | ({ deviceId: Id } & SwitchBindOption);

/** `status`: 0 failed, 1 bound, 3 the switch already has another use, named in `info`; otherwise still waiting. */
export interface SwitchBindStatus {
  status?: Id;
  info?: string;
}

export interface WirelessSwitchApi {
  bindingList: Call<{ deviceId?: Id; sceneId?: Id }, WirelessSwitchBinding[] | undefined>;
  bindingOptions: Call<{ deviceId: Id }, SwitchBindOption[] | undefined>;
  /** Sends the binding to the gateway again. */
  bindingUpdate: Call<{ id: Id }>;
  unbinding: Call<{ id: Id }>;

  /**
   * `must` 1 waits for a switch to be pressed, and answers the name of this attempt. `must` 0 binds the switch pressed
   * in the attempt `mustPrefix`, even if it already did something else.
   */
  switchBiding: Call<SwitchTarget & ({ must: 1 } | { must: 0; mustPrefix: string }), string | undefined>;
  bindingResult: Call<{ result: string }, SwitchBindStatus | undefined>;
}

declare module '..' {
  interface CloudApi extends WirelessSwitchApi {}
}
