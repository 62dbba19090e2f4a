import { keys, type Attributes, type Kind } from './kind';

const channels = ['CCTV-1 综合', 'CCTV-6 电影', '浙江卫视', '湖南卫视', '东方卫视', '杭州综合'];

const screen = (state: Attributes, range: Kind['range']): Kind => ({
  category: 'MEDIA',
  state: { status: 1, ...state },
  item: 'switch',
  range,
});

export const media = {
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
