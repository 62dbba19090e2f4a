/*
 * Carries out voice commands, sent as text or as a recording, and keeps the voice settings and the
 * chosen area of each account. A command goes through `heardIn` if it is a recording, then to
 * `obey` together with the area named in the request. If `obey` returns a new area, it is stored
 * in `areasOf`, which the area endpoints also read and write. The stored area is what the app is
 * told, but it is not consulted when a command runs.
 */
import type { SpeechApi, SpeechArea, SpeechSettings } from '../../../src/contract/voice/speech';
import type { SAID } from '../../../src/utils/playedWords';
import type { Account } from '../../accounts/accounts';
import { roomOf } from '../../accounts/membership';
import { floorsOf, floorText, type House } from '../../world/house';
import { part, wholeOf } from '../../world/part';
import { obey, type Area } from '../../world/speech';
import { handlers, Refusal } from '../handler';

const settingsOf = part((_account: Account): SpeechSettings => ({ isSpeechBroadcast: 1, isWakeUp: 0 }));

/** The area that each account controls by voice, by account id. */
const areasOf = part((_house: House) => new Map<number, Area>());

/**
 * Rooms that are no longer in the house are left out, while the floor stays. If the only chosen
 * room on floor 2 is removed, the answer is floor 2 with empty room lists.
 */
function areaOf(house: House, { id }: Account): SpeechArea {
  const { floor, rooms = [] } = areasOf(house).get(id) ?? {};
  const left = rooms.filter((room) => wholeOf(house).rooms.includes(room));
  return {
    floorName: floor,
    floorText: floor ? floorText(floor) : undefined,
    areaIds: left.map((room) => room.id).join(','),
    areaNames: left.map(({ name }) => name).join(','),
  };
}

/** WebM, MP4, and AAC as Android phones write it. */
const soundFile = /^(\x1aE\xdf\xa3|....ftyp|\xff[\xf0-\xff])/s;

/**
 * The app's constant is imported only as a type, so the marker is written out again here and
 * checked against that type.
 */
const said: typeof SAID = '\u0000said:';

/** Returns the words in a recording, which only those of the played microphone contain as text. */
async function heardIn(clip: File): Promise<string | undefined> {
  // Read as latin1, each byte becomes exactly one character, so the pattern can test raw bytes.
  // The first 12 are enough, as its longest alternative spans 8.
  const data = Buffer.from(await clip.arrayBuffer());
  if (!soundFile.test(data.toString('latin1', 0, 12))) throw new Refusal('不支持的录音格式');
  // Without the marker, `split` returns a single piece and the result is undefined.
  return data.toString('utf8').split(said)[1];
}

export const speechHandlers = handlers<SpeechApi>({
  '/room/speechControllAreaV2': { answer: ({ house, account }) => areaOf(house, account) },
  '/room/saveSpeechControl': {
    needs: ['speechRoomIds'],
    answer({ body: { speechRoomIds, floor }, house, account }) {
      const rooms = speechRoomIds ? speechRoomIds.split(',').map((id) => roomOf(house, id)) : [];
      // A missing floor and 0 both become undefined, which stands for no chosen floor.
      const storey = Number(floor ?? 0) || undefined;
      if (storey && !floorsOf(house.rooms).some((each) => each.floor === storey))
        throw new Refusal('楼层不存在');
      // Rooms must come with their own floor: one on floor 2 is refused with floor 1 and also
      // without a floor.
      if (rooms.some((room) => room.floor !== storey)) throw new Refusal('房间不在所选楼层');
      areasOf(house).set(account.id, { floor: storey, rooms });
    },
  },
  '/room/getSpeechSetting': { answer: ({ account }) => ({ ...settingsOf(account) }) },
  '/room/isSpeechBroadcast': {
    needs: ['isSpeechBroadcast', 'isWakeUp'],
    answer({ body: { isSpeechBroadcast, isWakeUp }, account }) {
      // The comparison is strict, so '1' as text is refused. Both flags are checked before either
      // is stored.
      if (![isSpeechBroadcast, isWakeUp].every((flag) => flag === 0 || flag === 1))
        throw new Refusal('参数有误');
      Object.assign(settingsOf(account), { isSpeechBroadcast, isWakeUp });
    },
  },

  '/qz-speech/speechControl': {
    hears: true,
    needs: ['accountId', 'broadcastSwitch'],
    async answer({ body, clip, house, account, origin }) {
      // Converted because a form sends the id as text.
      if (Number(body.accountId) !== account.id) throw new Refusal('账号有误');
      // Words in the recording take precedence. A recording without any falls back to the text,
      // and then to an empty input.
      const input = (clip && (await heardIn(clip))) || body.text || '';
      const names = body.rooms ? body.rooms.split(',') : [];
      const floor = Number(body.floor ?? 0) || undefined;
      // Rooms are matched by name, so the floor, if given, rules out namesakes on other floors.
      const rooms = wholeOf(house).rooms.filter(
        (room) => names.includes(room.name) && (!floor || room.floor === floor),
      );
      // If the chosen rooms were renamed, the command must not apply to the whole floor instead.
      if (names.length && !rooms.length) throw new Refusal('控制区域已变更，请重新选择');
      // With an empty input `obey` is not called, so no device changes and the kept area stays.
      const { say, area } = input
        ? obey(house, input, { floor, rooms }, { name: '语音控制', accountId: account.id })
        : { say: '抱歉，小岫没有听清，请按住话筒再说一次。' };
      if (area) areasOf(house).set(account.id, area);
      // The sound address depends only on the length of the answer: 12 characters lead to
      // `12.wav`.
      return {
        input,
        say,
        intent: area ? 'CHANGE_ROOM' : 'CONTROL',
        broadcast_url: Number(body.broadcastSwitch)
          ? `${origin}/qz-speech/answers/${say.length}.wav`
          : undefined,
      };
    },
  },
  '/qz-speech/speechFeedback': { needs: ['accountId', 'feedbackContent'], answer: () => {} },
});
