/*
 * Runs the report pages in a real navigator and store, with the cloud call replaced by a queue
 * that the tests answer by hand. A test opens a page, taps or types, then settles the recorded
 * requests in whatever order it wants to examine. This makes late, failed and incomplete answers
 * repeatable. The queue is new for each test, while the store and the overlay stack are shared by
 * all of them.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { keyValueStore } from '../../native/keyValueStore';
import { callCloud } from '../../network/callCloud';
import { store } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { fit } from '../../network/answers';
import { dismissOverlays, overlayStack } from '../../utils/overlays';
import ElectricityRank from './ElectricityRank';
import ElectricityReport from './ElectricityReport';
import Energy from './Energy';
import EnvironmentObservation from './EnvironmentObservation';
import EnvironmentParams from './EnvironmentParams';
import EnvironmentParamsSetting from './EnvironmentParamsSetting';
import PriceSetting from './PriceSetting';

// Vitest hoists this call above the imports, so the pages get the mocked module as well.
vi.mock('../../network/callCloud');

/**
 * The requests in the order they were made, each with the means to settle it. Indexes in the tests
 * refer to this order.
 */
let asked: {
  key: string;
  body: object;
  answer: (result?: unknown) => Promise<void>;
  refuse: () => Promise<void>;
}[];

beforeEach(() => {
  asked = [];
  // The promise stays pending until a test settles it, which is how a page can be observed while
  // it loads.
  vi.mocked(callCloud).mockImplementation(
    (key, body) =>
      new Promise((resolve) =>
        asked.push({
          key,
          body,
          // `fit` is applied as the answer is delivered, and `act` lets React finish its updates
          // before the test goes on.
          answer: (result) => act(async () => resolve({ ok: true, result: fit(result) } as never)),
          // A failure resolves with `ok: false` rather than rejecting, so pages must look at `ok`.
          refuse: () => act(async () => resolve({ ok: false, msg: '忙' })),
        }),
      ),
  );
});

const Stack = createStackNavigator();

const open = (Screen: ComponentType, params: object = {}) =>
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Screen" component={Screen} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

/**
 * `getByText` throws unless exactly one element matches, so a tap also asserts that its target is
 * on screen.
 */
const tap = (text: string) => act(async () => fireEvent.click(screen.getByText(text)));
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });
/**
 * The latest toast, or undefined if there is none; older ones may still be on the stack.
 */
const toast = () => overlayStack.get().findLast(({ kind }) => kind === 'toast')?.options;

test('figures are shown with the name of their own period, even if an answer is late or fails', async () => {
  open(ElectricityRank, { houseId: 7 });
  await tap('周');
  // The day was requested on opening and the week by the tap. The week is answered first, so the
  // day's 5 kWh arrives late and must not replace the 20.
  const [day, week] = asked.filter(({ key }) => key === 'energyTotal');
  expect(week.body).toEqual({ type: 2, id: 7 });
  await week.answer({ quantity: 20 });
  await day.answer({ quantity: 5 });
  expect(screen.getByText('本周用电').parentElement?.textContent).toBe('本周用电20 kWh');

  await tap('月');
  await asked.findLast(({ key }) => key === 'energyTotal')!.refuse();
  // After the month failed, the last figures that did load stay under their own name, and the
  // retry asks for the month, type 3.
  expect(screen.getByText('本周用电')).toBeTruthy();
  await tap('网络错误,刷新重试');
  expect(asked.at(-1)).toMatchObject({ key: 'energyTotal', body: { type: 3 } });
});

test('a tap on the current period loads its figures and its ranking again', async () => {
  open(ElectricityRank, { houseId: 7 });
  // The copy limits the loop to the requests made so far, even if an answer leads to more.
  for (const { answer } of [...asked]) await answer({ list: [] });
  // Emptied so that the check below sees just the requests caused by the tap.
  asked = [];
  await tap('日');
  expect(asked.map(({ key, body }) => [key, body])).toEqual([
    ['energyTotal', { type: 1, id: 7 }],
    ['energyTotalRanking', { type: 1, id: 7, ranking: 2 }],
  ]);
});

test('prices are saved only after they were loaded, only as whole numbers, and once', async () => {
  open(PriceSetting);
  await tap('保存');
  expect(toast()).toMatchObject({ text: '数据加载中，请稍后' });
  await asked[0].refuse();
  await tap('保存');
  // Still one request: neither a tap while loading nor one after the failure sent anything.
  expect(asked).toHaveLength(1);
  await tap('网络错误,刷新重试');
  // The null leaves the off-peak field empty, while 0.5 is a valid peak price, so the messages
  // below concern the off-peak price alone.
  await asked[1].answer({ maxPrice: 0.5, minPrice: null });
  for (const price of ['', '.', '1e4', '1.2.3', '-1', '1元']) {
    type('谷值电价', price);
    await tap('保存');
    expect(toast()).toMatchObject({ text: '请输入谷值电价' });
  }
  expect(asked).toHaveLength(2);
  // 0 has to pass as a price, and the comma in the next value has to be read as a decimal point.
  type('峰值电价', '0');
  type('谷值电价', '0,56');
  await tap('保存');
  // The second tap comes while the first save is pending and must not send again. After the
  // refusal a new tap may; after the success a further one may not. That leaves two save requests
  // in total.
  await tap('保存');
  await asked[2].refuse();
  await tap('保存');
  await asked[3].answer();
  await tap('保存');
  expect(asked.slice(2)).toMatchObject(
    Array(2).fill({ key: 'elecPriceSetting', body: { maxPrice: 0, minPrice: 0.56 } }),
  );
});

test.each([
  [ElectricityRank, { quantity: null, list: null }, '本日用电0 kWh', '暂无数据'],
  [ElectricityRank, null, '预估电费¥ 0', '暂无数据'],
  [ElectricityReport, null, '当月耗电0 kWh', '暂无数据'],
  [ElectricityReport, { deviceRank: [{ name: '灯', quantity: null }] }, '灯0 kWh', '设备耗电统计'],
  [Energy, { price: null, rooms: null }, '总电费￥0', '暂无房间用电数据'],
  [EnvironmentObservation, undefined, '去添加', '暂无空气检测设备'],
])('%o shows 0 or a hint for what its answer leaves out: %j', async (Screen, result, ...texts) => {
  const { container } = open(Screen, { houseId: 7 });
  // This loop runs over the live array, so requests added while it answers are answered too.
  for (const { answer } of asked) await answer(result);
  for (const text of texts) expect(container.textContent).toContain(text);
});

// The first answer lacks the id and the lower limit, the second a reading's key. Both pages must
// then look empty and offer no save button.
test.each([
  [EnvironmentParams, { name: '甲醛', start: 0, end: 0.15 }],
  [EnvironmentParamsSetting, [{ name: '温度' }]],
])('%o saves nothing if its answer left fields out', async (Screen, result) => {
  open(Screen, { type: 5, houseId: 7 });
  await asked[0].answer(result);
  expect(screen.queryByText('保存')).toBeNull();
  expect(screen.getByText('暂无数据')).toBeTruthy();
});

test('at most two readings are chosen, and saved in the order of the list', async () => {
  // "gone" is not among the offered readings, so it takes up no place: "co2" is the first choice,
  // 温度 the second, and 湿度 is refused.
  open(EnvironmentParamsSetting, { houseId: 7, monitorList: [{ tag: 'co2' }, { tag: 'gone' }] });
  await tap('保存');
  expect(asked).toHaveLength(1);
  await asked[0].answer(['温度', '湿度', 'CO2'].map((name) => ({ name, value: name.toLowerCase() })));
  await tap('温度');
  await tap('湿度');
  expect(toast()).toMatchObject({ text: '最多只能选择两个属性' });
  await tap('保存');
  // 温度 was ticked last but comes first, because the saved order is that of the loaded list.
  expect(asked[1].body).toEqual({
    houseId: 7,
    configs: [
      { key: '温度', name: '温度' },
      { key: 'co2', name: 'CO2' },
    ],
  });
});

test('formaldehyde is set in hundredths', async () => {
  open(EnvironmentParams, { type: 5 });
  await tap('保存');
  expect(asked).toHaveLength(1);
  await asked[0].answer({ id: 3, min: 0.07, max: 0, start: 0, end: 0.15, name: '甲醛' });
  // The loaded 0.07 is position 7; one key press moves it to 8, which is saved as 0.08.
  fireEvent.keyDown(screen.getByLabelText('下限'), { key: 'ArrowRight' });
  await tap('保存');
  // `toEqual` treats an undefined property like an absent one, so this also passes if `max` is
  // left out of the body.
  expect(asked[1].body).toEqual({ id: 3, min: 0.08, max: undefined });
});

test('a later answer about the air may bring the chart alone', async () => {
  const { container } = open(EnvironmentObservation, { houseId: 7 });
  const devices = [{ deviceId: 1, deviceName: '客厅检测仪' }];
  const data = [{ name: 'temperature', text: '温度' }];
  // The home device's id is text here while the list has a number; the request below must carry
  // the number.
  await asked[0].answer({ devices, homePageDeviceId: '1', offline: true, data, list: [{ value: 24 }] });
  await tap('周');
  expect(asked.at(-1)!.body).toEqual({ type: 2, id: 7, name: 'temperature', deviceId: 1 });
  // Without devices or indicators in this answer, the page has to keep the names and the offline
  // state it already had.
  await asked.at(-1)!.answer({ list: [] });
  expect(container.textContent).toMatch(/客厅检测仪.*当前温度:- \(设备离线\).*暂无数据/);
  expect(container.textContent).not.toContain('undefined');
});

test('another detector counts once the cloud accepted it', async () => {
  const announced = vi.fn();
  // The spy records calls and still runs the real method.
  const stored = vi.spyOn(keyValueStore, 'setItem');
  eventBus.on('DeviceChangeNotification', announced);
  const devices = [
    { deviceId: 1, deviceName: '客厅检测仪' },
    { deviceId: 2, deviceName: '卧室检测仪' },
  ];
  const indicator = { text: '温度', unit: '℃', value: 24, feelingsTexts: '' };
  open(EnvironmentObservation, { houseId: 7, title: '环境监测' });
  await asked[0].answer({ devices, homePageDeviceId: '1', data: [{ ...indicator, name: 'temperature' }] });

  // Opens the picker by the current detector's name, closes it with device 2 as the result and
  // returns the newest request, which the test then refuses or accepts.
  const choose = async () => {
    await tap('客厅检测仪');
    const picker = overlayStack.get().at(-1)!;
    await act(async () => (picker.close as (deviceId: number) => void)(2));
    return asked.at(-1)!;
  };
  await (await choose()).refuse();
  expect(screen.getByText('客厅检测仪')).toBeTruthy();
  // After a refusal nothing may have been announced or stored, and the old name stays on screen.
  expect([announced.mock.calls, stored.mock.calls]).toEqual([[], []]);

  await (await choose()).answer();
  expect(screen.getByText('卧室检测仪')).toBeTruthy();
  expect(announced.mock.calls).toEqual([[true]]);
  expect(stored.mock.calls).toEqual([['CustomDeviceId', '2']]);
  expect(asked.at(-1)).toMatchObject({ key: 'airQualityChart', body: { type: 1, id: 7, deviceId: 2 } });
  // The indicator's name belongs to the previous detector, so the first chart request for the new
  // one must go without it.
  expect(asked.at(-1)!.body).not.toHaveProperty('name');
  // Overlays live outside the rendered tree, so they have to be cleared by hand.
  dismissOverlays();
});
