import type { Call, Id } from '../call';
import type { GrantRecord } from '../places';

/** What a background-music box is told. Those of its two zones come last. */
export type MusicAction =
  | 'play'
  | 'pause'
  | 'prev'
  | 'next'
  | 'seekTo'
  | 'volume'
  | 'switchOnePlayMode'
  | 'switchmode'
  | 'playSongByIndex'
  | 'powerOn'
  | 'powerOff'
  | 'setChannelSync'
  | 'setChannel'
  | 'setChannelOneVolume'
  | 'setChannelTwoVolume';

/** What a box may control: 1 the whole house or everything in it, 2 some rooms or what is a favourite. */
export interface BoxPermission {
  houseId?: Id;
  /** None: it was never asked. */
  scope?: Id;
  type?: Id;
}

export interface VXPermissionRecord extends BoxPermission {
  houseName?: string;
  floors?: { rooms?: (Pick<GrantRecord, 'id'> & { isSelected?: boolean })[] }[];
}

export interface MusicApi {
  /** `deviceStatus`: JSON text, as for all devices. */
  getMusicDetail: Call<{ deviceId: Id }, { deviceStatus?: string; name?: string } | undefined>;
  setMusicControl: Call<{ deviceId: Id; action: MusicAction; actionValue?: string | number }>;

  vxPermissionQuery: Call<{ deviceId: Id }, VXPermissionRecord | undefined>;
  vxPermissionSubmit: Call<
    Required<BoxPermission> & { scopes: { businessId: Id }[] | null; serialNumber: string }
  >;
}

declare module '..' {
  interface CloudApi extends MusicApi {}
}
