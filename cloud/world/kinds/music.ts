import type { Attributes, Kind } from './kind';

interface Song {
  name: string;
  singer: string;
  seconds: number;
  /** Its publisher has withdrawn it. */
  isWithdrawn?: boolean;
}

const songs: Song[] = [
  { name: '湖畔晨风', singer: '青木弦乐团', seconds: 214 },
  { name: '白堤上的月光', singer: '陈望舒', seconds: 187 },
  { name: '龙井村的雨', singer: '山止乐队', seconds: 243 },
  { name: '旧书店', singer: '陆秋', seconds: 201 },
  { name: '小满', singer: '青木弦乐团', seconds: 176 },
  { name: '写给女儿的摇篮曲（钢琴独奏版）', singer: '许念', seconds: 268 },
  { name: '绝版', singer: '南岸三重奏', seconds: 232, isWithdrawn: true },
  { name: '灯塔', singer: '顾北辰', seconds: 195 },
];

const stored: Song[] = [
  { name: '毕业那年的合唱', singer: '初三二班', seconds: 172 },
  { name: '外婆哼的歌', singer: '家里录音', seconds: 64 },
];

/** The songs at each source of a music box. There is no list for a cable or a phone. */
const sources = new Map<unknown, Song[]>([
  ['switchmode_online', songs],
  ['switchmode_sdcard', stored],
  ['switchmode_auxin', []],
  ['switchmode_bt', []],
]);

/** The repeat modes, by the names that players and boxes have for them. */
const ways = { order: [0, 'ORDER'], all: [1, 'REPEAT_ALL'], one: [2, 'REPEAT_ONE'], any: [3, 'SHUFFLE'] };
export const isMode = (mode: unknown) => Object.values(ways).some(([, name]) => name === mode);

/** The song `by` places after the named one, from the end back to the start; in shuffle mode any other. */
function songAfter(list: Song[], name: unknown, by: number, mode: unknown): Song | undefined {
  const playable = list.filter(({ isWithdrawn }) => !isWithdrawn);
  const steps = ways.any.includes(mode as string)
    ? 1 + Math.floor(Math.random() * (playable.length - 1))
    : by;
  const at = playable.findIndex((song) => song.name === name) + steps;
  return playable[(at + playable.length) % playable.length];
}

/** The song that follows when one is over; undefined after the last. */
function songToFollow(list: Song[], name: unknown, mode: unknown) {
  if (ways.one.includes(mode as string)) return list.find((song) => song.name === name);
  if (ways.order.includes(mode as string) && list.at(-1)?.name === name) return undefined;
  return songAfter(list, name, 1, mode);
}

const listOf = ({ musicSource }: Attributes) => sources.get(musicSource) ?? [];

/** The name of the song to play; undefined if the command has none. */
function nameOf({ song }: Attributes): unknown {
  try {
    return JSON.parse(String(song)).name;
  } catch {
    return undefined;
  }
}

const boxSong = ({ name, singer, seconds = 0 }: Partial<Song> = {}): Attributes => ({
  song: JSON.stringify({ name, singer }),
  duration: seconds,
  progress: 0,
});

/** The song at a place of the box's list, or why it can't be played. */
export function boxSongAt(state: Attributes, index: number): Attributes | string {
  const song = listOf(state)[index];
  if (!song) return '歌曲不存在';
  return song.isWithdrawn ? '该歌曲暂无版权，无法播放' : boxSong(song);
}

/** A new source starts with its first song; undefined if there is no such source. */
export function boxSource(musicSource: string): Attributes | undefined {
  const list = sources.get(musicSource);
  const playSongs = JSON.stringify(list?.map(({ name, singer }) => ({ name, singer })));
  return list && { musicSource, playSongs, ...boxSong(list[0]) };
}

const isPlaying = (playStatus: unknown) => Number(playStatus) === 1;

/** Cards send `status` to play or pause, panels an attribute of their own; both are kept in step. */
const playing = ({ status, ...fields }: Attributes, attribute: string, paused: number): Attributes => {
  const asked = fields[attribute] ?? status;
  if (asked === undefined) return fields;
  return { ...fields, status: isPlaying(asked) ? 1 : 0, [attribute]: isPlaying(asked) ? 1 : paused };
};

/** How far the keys "previous" (1) and "next" (2) go in the list. */
const steps: Record<number, number> = { 1: -1, 2: 1 };

function words({ number, volume, screenOn, ...fields }: Attributes): string {
  if (screenOn !== undefined) return screenOn === 'true' ? '打开' : '关闭';
  if (number !== undefined) return Number(number) === 1 ? '播放上一首' : '播放下一首';
  if (volume !== undefined) return `音量调到 ${Number(volume)}`;
  const status = fields.status ?? fields.playStatus ?? fields.runningStatus;
  if (status !== undefined) return isPlaying(status) ? '播放音乐' : '暂停播放';
  return 'song' in fields ? '播放选定的歌曲' : '更改设置';
}

export const music = {
  music: {
    category: 'MEDIA',
    state: { status: 1, runningStatus: 1, volume: 40, name: songs[0].name, mode: 1, source: 1 },
    item: 'media',
    range: { volume: [0, 100], mode: [0, 3], source: [1, 2] },
    words,
    command: ({ number, ...fields }, { state }) => {
      const step = steps[Number(number)];
      const name = step && songAfter(songs, state.name, step, state.mode)!.name;
      return playing(name ? { ...fields, name } : fields, 'runningStatus', 2);
    },
    // Players don't report their progress, so a song ends at random.
    live: (state, seconds): Attributes | undefined => {
      if (!state.status || Math.random() > seconds / 200) return undefined;
      const song = songToFollow(songs, state.name, state.mode);
      return song ? { name: song.name } : { status: 0, runningStatus: 2 };
    },
  },
  iot_background_music: {
    category: 'MEDIA',
    state: {
      status: 1,
      playStatus: 1,
      ...boxSource('switchmode_online'),
      ...boxSong(songs[1]),
      progress: 42,
      mode: 'REPEAT_ALL',
      volume: 35,
      screenOn: 'true',
      channelSync: 1,
      channel: 1,
      channelOneVolume: 6,
      channelTwoVolume: 5,
    },
    item: 'media',
    range: {
      volume: [0, 100],
      channelSync: [0, 1],
      channel: [1, 2],
      channelOneVolume: [0, 10],
      channelTwoVolume: [0, 10],
    },
    words,
    command: ({ number, ...fields }, { state }) => {
      const step = steps[Number(number)];
      const song = step && listOf(state).length && songAfter(listOf(state), nameOf(state), step, state.mode);
      const isOff = 'screenOn' in fields && fields.screenOn !== 'true';
      const changes = playing(
        { ...fields, ...(song && boxSong(song)), ...(isOff && { playStatus: 3 }) },
        'playStatus',
        3,
      );
      // Playing music also switches the box on.
      return changes.status === 1 ? { ...changes, screenOn: 'true' } : changes;
    },
    live: (state, seconds) => {
      if (!state.status || !state.duration) return undefined;
      const progress = Number(state.progress) + seconds;
      // If the song would end before the next step, its successor starts now.
      if (progress + seconds <= Number(state.duration)) return { progress };
      const song = songToFollow(listOf(state), nameOf(state), state.mode);
      return song ? boxSong(song) : { status: 0, playStatus: 3, progress: 0 };
    },
  },
  loudspeaker: {
    category: 'MEDIA',
    state: { status: 1, volume: 6, name: songs[0].name },
    item: 'switch',
    range: { volume: [0, 15] },
  },
} satisfies Record<string, Kind>;
