/*
 * Serves the talks of a smart speaker one page at a time, and refuses devices of another type.
 */
import type { SmartSpeakerApi } from '../../../src/contract/voice/smartSpeaker';
import { deviceOf } from '../../accounts/membership';
import { talksOf } from '../../world/smartSpeakers';
import { handlers, Refusal } from '../handler';

export const smartSpeakerHandlers = handlers<SmartSpeakerApi>({
  '/device/boxControlRecord': {
    needs: ['deviceId', 'pageNum', 'pageSize'],
    answer({ body: { deviceId, pageNum, pageSize }, house }) {
      const speaker = deviceOf(house, deviceId);
      if (speaker.type !== 'box') throw new Refusal('该设备没有控制记录');
      // Written as a negation so that a value that is no number is refused too.
      if (!(pageNum > 0 && pageSize > 0)) throw new Refusal('参数有误');
      const talks = talksOf(speaker);
      // Pages count from 1: page 2 of size 10 takes indexes 10 to 19, and 25 talks make 3 pages.
      const list = talks.slice((pageNum - 1) * pageSize, pageNum * pageSize);
      return { outPageInfo: { list, pageNum, pages: Math.ceil(talks.length / pageSize) } };
    },
  },
});
