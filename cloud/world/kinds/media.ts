import { keys, type Attributes, type Kind } from './kind';

const songs = [
  { name: '湖畔晨风', singer: '青木弦乐团', seconds: 214 },
  { name: '白堤上的月光', singer: '陈望舒', seconds: 187 },
  { name: '龙井村的雨', singer: '山止乐队', seconds: 243 },
  { name: '旧书店', singer: '陆秋', seconds: 201 },
  { name: '小满', singer: '青木弦乐团', seconds: 176 },
];

const channels = ['CCTV-1 综合', 'CCTV-6 电影', '浙江卫视', '湖南卫视', '东方卫视', '杭州综合'];

const songAt = (index: number) => songs[(index + songs.length) % songs.length];
const indexOf = (name: unknown) => songs.findIndex((song) => song.name === name);

const boxSong = ({ name, singer, seconds }: (typeof songs)[number]): Attributes => ({
  song: JSON.stringify({ name, singer }),
  duration: seconds,
  progress: 0,
});

const boxStep = (state: Attributes, step: number) =>
  boxSong(songAt(indexOf((JSON.parse(String(state.song)) as { name: string }).name) + step));

/** The previous and the next key, on cards and panels alike. */
const steps: Record<number, number> = { 1: -1, 2: 1 };

/** `status` says whether it plays; the panel has an attribute of its own for that, 1 while it plays. */
const playing = ({ status, ...fields }: Attributes, attribute: string, paused: number): Attributes => {
  const asked = fields[attribute] ?? status;
  if (asked === undefined) return fields;
  const plays = Number(asked) === 1;
  return { ...fields, status: plays ? 1 : 0, [attribute]: plays ? 1 : paused };
};

const screen = (state: Attributes, range: Kind['range']): Kind => ({
  category: 'MEDIA',
  state: { status: 1, ...state },
  item: 'switch',
  range,
});

export const media = {
  music: {
    category: 'MEDIA',
    state: { status: 1, runningStatus: 1, volume: 40, name: songs[0].name, mode: 1, source: 1 },
    item: 'media',
    range: { volume: [0, 100] },
    command: ({ number, ...fields }, { state }) => {
      const step = steps[Number(number)];
      const name = step && songAt(indexOf(state.name) + step).name;
      return playing(name ? { ...fields, name } : fields, 'runningStatus', 2);
    },
  },
  iot_background_music: {
    category: 'MEDIA',
    state: {
      status: 1,
      playStatus: 1,
      ...boxSong(songs[1]),
      progress: 42,
      mode: 'REPEAT_ALL',
      volume: 35,
      musicSource: 'switchmode_online',
      playSongs: JSON.stringify(songs.map(({ name, singer }) => ({ name, singer }))),
      screenOn: 'true',
      channelSync: 1,
      channel: 1,
      channelOneVolume: 6,
      channelTwoVolume: 5,
    },
    item: 'media',
    range: { volume: [0, 100], channelOneVolume: [0, 10], channelTwoVolume: [0, 10] },
    command: ({ number, ...fields }, { state }) => {
      const step = steps[Number(number)];
      return playing(step ? { ...fields, ...boxStep(state, step) } : fields, 'playStatus', 3);
    },
    live: (state, seconds) => {
      if (!state.status) return undefined;
      const progress = Number(state.progress) + seconds;
      return progress < Number(state.duration) ? { progress } : boxStep(state, 1);
    },
  },
  loudspeaker: screen({ volume: 6, name: songs[0].name }, { volume: [0, 15] }),
  yea_link_zk: {
    ...screen({ volume: 45, light: 70 }, { volume: [0, 100], light: [0, 100] }),
    // The camera moves, but where it looks is not reported.
    command: ({ cameraMove, zoomMove, preSetPos, ...fields }) => fields,
  },
  'thirdparty-tv-iptv': {
    ...screen({}, {}),
    state: { mute: 0, power: 1, channel: '浙江卫视' },
    power: 'power',
    command: ({ channelAdjust, volumeAdjust, ...fields }, { state }) => {
      if (!channelAdjust) return fields;
      const next = channels.indexOf(String(state.channel)) + Number(channelAdjust) + channels.length;
      return { channel: channels[next % channels.length] };
    },
    extra: { iptvchannel: channels },
  },
  tv: keys({ category: 'MEDIA' }),
  'brand-tv': keys({ category: 'MEDIA' }),
  'ir-control-tv': keys({ category: 'MEDIA' }),
  box: {
    category: 'MEDIA',
    state: {},
    extra: {
      code: '小栖小栖',
      commonStatement: ['打开客厅主灯', '把主卧空调调到26度', '关闭所有窗帘', '执行晚安场景'],
      roomIds: [],
    },
  },
} satisfies Record<string, Kind>;
