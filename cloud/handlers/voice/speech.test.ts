/*
 * Checks voice control from the request to the devices: which sentences are understood, how the
 * chosen area limits them, and which recordings contain words. `start` signs in and gives each
 * test its helpers: `say` sends text, `send` uploads a recording, and `isOn` reads a device's
 * status to confirm what the spoken answer claims.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const cloud = testCloud();

async function start() {
  const ask = await cloud.signIn();
  // The handler refuses an `accountId` other than that of the signed-in account. With
  // `broadcastSwitch` 0 the answer has no sound address.
  const about = { accountId: 1, broadcastSwitch: 0 };
  return {
    ask,
    say: async (text: string, area = {}) =>
      (await ask('/qz-speech/speechControl', { text, ...about, ...area })).result,
    // Builds the multipart request itself, with the token as a form field, and returns the whole
    // answer so that a test can also see its `code`.
    async send(clip: (string | Buffer)[]) {
      const form = new FormData();
      Object.entries({ ...about, token: ask.token }).forEach(([name, value]) =>
        form.append(name, String(value)),
      );
      form.append('file', new Blob(clip as BlobPart[]), 'voice.aac');
      const address = `${cloud.cloud.url}/qz-speech/speechControl`;
      return (await fetch(address, { method: 'POST', body: form })).json();
    },
    isOn: async (name: string) => (await ask.device(name)).status,
  };
}

test.each(['电视', '空调', '窗帘'])('obeys all that the app suggests to say about %s', async (thing) => {
  const { say } = await start();
  for (const order of ['打开所有', '打开1楼客厅', '打开2楼卧室和大厅', '打开2楼卧室', '打开3楼客厅'])
    expect((await say(order + thing)).say).toMatch(/^好的，.+已打开。$/);
  for (const order of ['关闭1楼客厅', '关闭所有'])
    expect((await say(order + thing)).say).toMatch(/^好的，.+已关闭。$/);
});

test('an area chosen by voice is kept, and commands apply only there', async () => {
  const { ask, say, isOn } = await start();
  await say('打开所有灯');
  expect(await say('只控制二楼')).toMatchObject({ intent: 'CHANGE_ROOM' });
  expect((await ask('/room/speechControllAreaV2')).result).toMatchObject({ floorName: 2, floorText: '2F' });
  // The area travels with each command: the handler applies the floor in the request, not the one
  // it has kept.
  expect((await say('关闭客厅主灯', { floor: '2' })).say).toMatch(/^抱歉/);
  await say('关闭所有灯', { floor: '2' });
  expect(await isOn('客厅主灯')).toBe(1);
});

// Expected answers are exact texts or matchers, both of which `toEqual` accepts. Some depend on
// the state of the house: two degrees lower gives 23℃ only from 25℃.
test.each([
  ['把客厅窗帘拉上', '好的，落地窗帘、客厅纱帘已关闭。'],
  ['打开玄关的灯', '好的，玄关射灯已打开。'],
  ['打开客厅主灯，关闭餐厅吊灯', '好的，客厅主灯已打开；餐厅吊灯已关闭。'],
  ['客厅空调调低两度', '好的，客厅空调已调到 23℃。'],
  ['客厅空调调到二十三，主卧空调调到27度', '好的，客厅空调已调到 23℃；主卧空调已调到 27℃。'],
  ['把书房的台灯和主卧的窗帘打开', '好的，书房蓝牙台灯、主卧遮光帘已打开。'],
  ['儿童房太亮了，调暗一点', '好的，儿童房小夜灯已调到 1%。'],
  ['关闭主卧所有设备', expect.stringMatching(/^好的，主卧.+等\d+个设备已关闭。$/)],
  ['全部关掉，打开玄关灯', expect.stringMatching(/个设备已关闭；玄关射灯已打开。$/)],
  ['暂停音乐', '好的，背景音乐、影音室功放与投影已暂停播放。'],
  ['影音室下一首，打开客厅主灯', '好的，影音室功放与投影已播放下一首；客厅主灯已打开。'],
  ['暂停背景音乐', '好的，背景音乐已暂停播放。'],
  ['别放了', '好的，背景音乐、影音室功放与投影已暂停播放。'],
  ['关闭厨房插座', '好的，厨房五孔插座已关闭。'],
  ['不要打开客厅灯', '好的，那就保持不变。'],
  ['客厅灯关了吗', '抱歉，语音暂时不能查询，请在设备里查看。'],
  ['打开影音室投影仪', '抱歉，语音暂时不能控制影音室投影仪，请在设备里操作。'],
  ['取消离家布防', expect.stringMatching('没有听懂')],
  ['打开(灯', expect.stringMatching('^抱歉')],
])('understands what a family says: %s', async (words, answer) => {
  const { say } = await start();
  expect((await say(words)).say).toEqual(answer);
});

test('"next song" reaches the player that is playing, or else the paused ones', async () => {
  const { say, isOn } = await start();
  // With one of the two players paused, "next song" must reach only the other. Naming the paused
  // one still reaches it.
  await say('影音室音乐暂停');
  expect((await say('下一首')).say).toBe('好的，背景音乐已播放下一首。');
  await say('影音室下一首');
  expect(await isOn('影音室功放与投影')).toBe(1);
});

test('"all devices" leaves the fridge and the main switch on', async () => {
  const { say, isOn } = await start();
  await say('关闭所有设备');
  // The statuses keep the order of the names. `map` also passes an index, which `isOn` ignores.
  expect(await Promise.all(['客厅主灯', '客厅空调', '厨房冰箱回路', '总空气开关'].map(isOn))).toEqual([
    0, 0, 1, 1,
  ]);
});

test('removing a chosen room does not widen the area of voice commands', async () => {
  const { say, isOn } = await start();
  // No room has this name, so the command is refused as a whole and doesn't fall back to floor 1,
  // where it would turn the lamp off.
  expect(await say('关闭所有灯', { floor: '1', rooms: '从前的客厅' })).toBeFalsy();
  expect(await isOn('客厅主灯')).toBe(1);
});

test('only recordings of the played microphone contain words', async () => {
  const { send, isOn } = await start();
  // The first four bytes are the WebM signature, enough to count as a recording, but no words
  // follow.
  const sound = Buffer.from([0x1a, 0x45, 0xdf, 0xa3, 1, 2, 3]);
  expect((await send([sound])).result).toMatchObject({ input: '', say: expect.stringMatching('没有听清') });
  expect((await send([sound, '\u0000said:关闭客厅主灯'])).result.input).toBe('关闭客厅主灯');
  expect(await isOn('客厅主灯')).toBe(0);
  // Without a known signature the upload is refused, even though its text is a valid command.
  expect(await send(['关闭客厅主灯'])).toMatchObject({ code: 1 });
});
