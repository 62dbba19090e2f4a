import { text, whole, type Field } from '../../../components/panel/fields';
import type { PanelSpec } from '../../../components/panel/usePanel';
import type { IconName } from '../../../images/iconName';
import type { Id } from '../../../contract/call';
import type { DeviceMessage } from '../../../contract/device/device';
import type { MusicAction } from '../../../contract/device/music';
import { callCloud, type CallOptions, type CloudAnswer } from '../../../network/callCloud';
import { parseJson, plainText } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';

export interface Song {
  name?: string;
  singer?: string;
}

/** A new object for each report, so that the clock starts anew even where `seconds` is the same. */
export interface Position {
  seconds: number;
}

interface Box {
  on: boolean;
  plays: boolean;
  volume: number;
  mode: string;
  source: string;
  /** JSON texts, as they come: see `songOf` and `songsOf`. */
  song: string;
  songs: string;
  progress: Position;
  duration: number;
  boxName: string;
}

const readable = (song: Partial<Record<keyof Song, unknown>> | null): Song => ({
  name: plainText(song?.name),
  singer: plainText(song?.singer),
});

export const songOf = (json: string): Song => readable(parseJson(json, {}));

export const songsOf = (json: string): Song[] => parseJson<Song[]>(json, []).map(readable);

/** An empty text is fine, too: it means no song, or no list. */
const isReadable = (json: unknown) =>
  json === '' || typeof parseJson<unknown>(String(json), undefined) === 'object';

/** A JSON text; what cannot be parsed leaves the last value as it is. */
const json = (wire: string): Field<string> => ({
  ...text(wire),
  read: (raw) => (isReadable(raw) ? String(raw) : undefined),
});

const position = (wire: string): Field<Position> => ({
  wire,
  initial: { seconds: 0 },
  read(raw) {
    const seconds = whole(wire, { min: 0 }).read(raw);
    return seconds === undefined ? undefined : { seconds };
  },
  write: ({ seconds }) => seconds,
});

/** A switch for which the cloud has two actions, one for on and one for off. */
const order = (
  wire: string,
  isOn: (raw: unknown) => boolean,
  [on, off]: readonly [MusicAction, MusicAction],
): Field<boolean> => ({
  wire,
  sentAs: 'action',
  initial: false,
  read: (raw) => (raw == null ? undefined : isOn(raw)),
  write: (value) => (value ? on : off),
});

async function load(deviceId: Id, options: CallOptions): Promise<CloudAnswer<object>> {
  const answer = await callCloud('getMusicDetail', { deviceId }, options);
  if (!answer.ok) return answer;
  const tell = (msg: string) => {
    if (!options.quiet) Toast.show(msg);
    return { ok: false, msg } as const;
  };
  const { deviceStatus, name: boxName } = answer.result ?? {};
  if (!deviceStatus) return tell('接口数据异常');
  if (!isReadable(deviceStatus)) return tell('网络错误');
  const status = parseJson<{ song?: string; playSongs?: string }>(deviceStatus, {});
  // The rest of the status is used even if the song or the list cannot be read.
  if (![status.song ?? '', status.playSongs ?? ''].every(isReadable)) tell('网络错误');
  return { ok: true, result: { ...status, boxName } };
}

/** A `playStatus` from 4 on means that playing failed. */
function heard({ playStatus, ...message }: DeviceMessage) {
  const hasFailed = Number(playStatus) >= 4;
  if (hasFailed) Toast.show('线上音乐播放失败,请检查主机设备!');
  return { ...message, playStatus: hasFailed ? 3 : playStatus };
}

export const whileOff = '设备关闭状态不可操作';

export const musicBox: PanelSpec<Box> = {
  fields: {
    on: order('screenOn', (raw) => String(raw) === 'true', ['powerOn', 'powerOff']),
    plays: order('playStatus', (raw) => [1, 2].includes(Number(raw)), ['play', 'pause']),
    volume: whole('volume', { min: 0, max: 100 }),
    mode: { ...text('mode'), initial: 'REPEAT_ALL', sentAs: 'switchOnePlayMode' },
    source: { ...text('musicSource'), sentAs: 'switchmode' },
    song: json('song'),
    songs: json('playSongs'),
    progress: position('progress'),
    duration: whole('duration'),
    boxName: text('boxName'),
  },
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
  load,
  without: { screenOn: 'false', duration: 0 },
  push: (message, _, isOwn) => isOwn && heard(message),
  refuse: (asked, { on }) => !on && !('on' in asked) && whileOff,
  // `song` is only there to show its name at once: the cloud is told its place in the list.
  send(deviceId, { song, ...asked }) {
    const [[name, value]] = Object.entries(asked);
    const { action, actionValue } =
      name === 'action' ? { action: value } : { action: name, actionValue: value };
    return callCloud('setMusicControl', {
      deviceId,
      action: action as MusicAction,
      actionValue: actionValue as string | number | undefined,
    });
  },
};

/** In the order in which taps step through them; an unknown mode counts as the last one. */
export const modes: { mode: string; text: string; icon: IconName }[] = [
  { mode: 'REPEAT_ALL', text: '循环播放', icon: 'repeat' },
  { mode: 'REPEAT_ONE', text: '单曲循环', icon: 'repeat_one' },
  { mode: 'SHUFFLE', text: '随机播放', icon: 'shuffle' },
  { mode: 'ORDER', text: '顺序播放', icon: 'playlist_play' },
];

export const sources: { source: string; text: string; icon: IconName }[] = [
  { source: 'switchmode_sdcard', text: '内部sd卡', icon: 'sd_card' },
  { source: 'switchmode_extsd', text: '外部sd卡', icon: 'sd_card' },
  { source: 'switchmode_usbhost', text: 'usb模式', icon: 'usb' },
  { source: 'switchmode_online', text: '在线模式', icon: 'cloud' },
  { source: 'switchmode_auxin', text: 'aux输入', icon: 'cable' },
  { source: 'switchmode_bt', text: '蓝牙模式', icon: 'bluetooth' },
];
