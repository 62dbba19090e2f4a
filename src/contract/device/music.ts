import type { Call, Id } from '../call';
import type { GrantRecord } from '../places';

/** Commands for a background-music box. The last ones are for its two zones. */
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

/** What a box may control. `scope`: 1 the whole house, 2 some rooms. `type`: 1 all devices in it, 2 only favourites. */
export interface BoxPermission {
  houseId?: Id;
  /** Missing until somebody has chosen. */
  scope?: Id;
  type?: Id;
}

export interface VXPermissionRecord extends BoxPermission {
  houseName?: string;
  floors?: { rooms?: (Pick<GrantRecord, 'id'> & { isSelected?: boolean })[] }[];
}

export interface MusicApi {
  /** `deviceStatus` is JSON text, as for all devices. */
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
