/*
 * Exercises `useCloudList`, its `RowStore` and `ListView` together, with the cloud replaced by
 * mocks. Each `callCloud` leaves an entry in `asked` and stays pending until a test answers or
 * refuses it, so tests choose the order of answers. `Scenes` puts the hook's result into the
 * shared `list` at each render, which lets tests call `loadNext`, `reload` or the store from
 * outside the component. What the person would see is then read back through `shown`, and which
 * rows were rendered through `drawn`.
 */
import { act, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { space } from '../../config/look';
import { callCloud, heardAhead, type CloudAnswer } from '../../network/callCloud';
import type { SceneRecord } from '../../contract/smart/scene';
import { store as appStore } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { DAY } from '../../utils/timeLabels';
import { Text } from '../Text';
import { ListView } from './ListView';
import { readPage, useCloudList, type List } from './useCloudList';

// Vitest hoists this above the imports, so the hook gets the mocks too. A bare `heardAhead`
// returns undefined, which leaves the store unloaded until the first answer.
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

/** The requests of the list, which a test can answer in any order. */
let asked: {
  body: object;
  signal?: AbortSignal;
  answer: (ids: number[] | unknown, pages?: unknown) => Promise<void>;
  refuse: () => Promise<void>;
}[];
beforeEach(() => {
  asked = [];
  vi.mocked(callCloud).mockImplementation(
    (_, body, { signal } = {}) =>
      new Promise<CloudAnswer<never>>((resolve) => {
        // The async `act` lets the hook's awaits and state updates finish before the test goes on.
        // If the hook then asks for another page, that request is already in `asked`.
        const settle = (answer: unknown) => act(async () => resolve(answer as never));
        asked.push({
          body,
          signal,
          answer: (ids, pages) => {
            // Anything but an array goes through as the `list` itself, which makes an unreadable
            // answer. The floor is the last digit of the id: 13 is on floor 3.
            const list = Array.isArray(ids)
              ? ids.map((id) => ({ id, name: `${id}号`, floor: id % 10 }))
              : ids;
            return settle({ ok: true, result: { list, totalPageNum: pages, curPage: '1' } });
          },
          refuse: () => settle({ ok: false, code: 1, msg: '忙' }),
        });
      }),
  );
});
const last = () => asked[asked.length - 1];

/**
 * Collects calls across tests, so a test that counts renders must clear it first.
 */
const drawn = vi.fn();
let list: List<SceneRecord>;

interface Shown {
  floor: number;
  hasIds?: boolean;
  name?: string;
  measures?: Pick<ComponentProps<typeof ListView>, 'joined' | 'rowHeight' | 'headingHeight'>;
}

function Scenes({ floor, hasIds = true, name, measures }: Shown) {
  list = useCloudList('sceneList', (page) => ({ page, floor, sceneName: name }), {
    idOf: hasIds ? ({ id }) => id : undefined,
    name,
    read: readPage<SceneRecord>,
  });
  return (
    <ListView
      list={list}
      row={({ id, name }) => {
        drawn(id);
        return <Text>{name}</Text>;
      }}
      heading={(scene, before) => scene.floor !== before?.floor && <Text>{`${scene.floor}层`}</Text>}
      skeleton={<Text>…</Text>}
      empty={<Text>暂无</Text>}
      {...measures}
    />
  );
}
const draw = (floor: number, options?: Omit<Shown, 'floor'>) => (
  <Provider store={appStore}>
    <Scenes floor={floor} {...options} />
  </Provider>
);
const shown = (what = /号$/) => screen.queryAllByText(what).map((each) => each.textContent);
/**
 * Looks up `list` at the time of the call, because `loadNext` closes over the status and pages of
 * one render.
 */
const loadNext = () => act(() => list.loadNext());

test('rows that were asked for ahead show at once, but not for another request', async () => {
  vi.mocked(heardAhead).mockReturnValueOnce({ list: [{ id: 7, name: '7号' }] } as never);
  const { rerender } = render(draw(1));
  expect(shown()).toEqual(['7号']);
  // The first start keeps the rows heard ahead because `isAnswered` is still undefined. By now it
  // is false, so the new floor empties the store.
  rerender(draw(2));
  expect(shown()).toEqual([]);
});

test('a late answer to an earlier request changes nothing, and a closed list sends no requests', async () => {
  const { rerender, unmount } = render(draw(1));
  rerender(draw(2));
  expect(asked.map(({ body, signal }) => [body, signal?.aborted])).toEqual([
    [{ page: 1, floor: 1 }, true],
    [{ page: 1, floor: 2 }, false],
  ]);
  // The newer request is answered first; the late answer then finds that `running` no longer holds
  // its controller.
  await asked[1].answer([2]);
  await asked[0].answer([1]);
  expect(shown()).toEqual(['2号']);
  unmount();
  list.reload();
  expect(asked).toHaveLength(2);
});

test('a refresh drops the next page that was on its way, and pages do not repeat rows', async () => {
  render(draw(1));
  await last().answer([1, 2], 2);
  loadNext();
  // While page 2 loads, this only sets `wanted` to 2 again, so no third request goes out.
  loadNext();
  expect(asked).toHaveLength(2);
  act(() => list.refresh());
  await asked[1].answer([9], 2);
  await asked[2].answer([1, 2], 2);
  expect(shown()).toEqual(['1号', '2号']);
  loadNext();
  // Row 2 is already in the map, so it keeps its place and only 3 is added.
  await last().answer([2, 3], 2);
  expect(shown()).toEqual(['1号', '2号', '3号']);
});

test.each([
  ['missed pushes', 'PushMissedNotification'],
  ['a refusal', 'RefusedNotification'],
] as const)('after %s all pages that are shown are asked for again, and change at once', async (_, event) => {
  render(draw(1));
  await last().answer([1, 2], 3);
  loadNext();
  await last().answer([3, 4], 3);
  act(() => eventBus.emit(event));
  // Page 1 of 3 is in, but `wanted` is 2, so the hook collects these rows and asks for page 2
  // before it replaces anything.
  await last().answer([2, 5], 3);
  expect(shown()).toEqual(['1号', '2号', '3号', '4号']);
  await last().answer([4], 3);
  expect(shown()).toEqual(['2号', '5号', '4号']);
  loadNext();
  expect(last().body).toEqual({ page: 3, floor: 1 });
});

test.each([
  ['a text', '3', 3],
  ['missing', undefined, 4],
  ['too many', 9, 4],
])('a list ends with its last page or an empty one; their number is %s', async (_, pages, requests) => {
  render(draw(1));
  for (const ids of [[1], [2], [3], []]) {
    // With '3' as the number, the fourth round answers the third request again, which has no
    // effect since a promise settles once. In the other cases page 4 is really asked for, and its
    // empty answer ends the list.
    await last().answer(ids, pages);
    loadNext();
  }
  expect(asked.map(({ body }) => body)).toEqual(
    [1, 2, 3, 4].slice(0, requests).map((page) => ({ page, floor: 1 })),
  );
  expect(shown()).toEqual(['1号', '2号', '3号']);
  screen.getByText('没有更多了');
});

test('after a refused or unreadable answer the rows stay, and the list can be reloaded', async () => {
  render(draw(1));
  // A string has no `forEach`, so checking the rows throws and the hook turns the answer into a
  // failure.
  await last().answer('busy');
  act(() => screen.getByText('网络错误,刷新重试').click());
  await last().answer([1], 2);
  loadNext();
  await last().refuse();
  act(() => screen.getByText('加载失败，点击重试').click());
  await last().answer({}, 2);
  act(() => screen.getByText('加载失败，点击重试').click());
  await last().answer([2], 2);
  act(() => list.reload());
  await last().refuse();
  expect(shown()).toEqual(['1号', '2号']);
});

test('rows without ids are all listed, also those of the next page', async () => {
  render(draw(1));
  await last().answer({ 0: 'no list' });
  act(() => screen.getByText('网络错误,刷新重试').click());
  await last().answer([undefined, undefined, 1] as never, 2);
  loadNext();
  // Three rows are there already, so the first row here gets the key `without id 3` and can't
  // collide with `without id 0` or `without id 1`. Row 1 has an id and is merged with the earlier
  // one, which leaves four rows.
  await last().answer([undefined, 1] as never, 2);
  expect(shown()).toEqual(['undefined号', 'undefined号', '1号', 'undefined号']);
});

test('a changed row is the only one that renders again', async () => {
  render(draw(1));
  await last().answer([1, 2, 3]);
  drawn.mockClear();
  act(() => list.store.update('2', (row) => ({ ...row, name: '二号' })));
  expect(shown()).toEqual(['1号', '二号', '3号']);
  expect(drawn.mock.calls).toEqual([[2]]);
  const known = list.store.get(3);
  act(() => list.reload());
  await last().answer([1, 2, 3]);
  expect(shown()).toEqual(['1号', '2号', '3号']);
  // The answer brings new objects, but the store keeps the old one if both give the same JSON.
  expect(list.store.get(3), 'what says the same').toBe(known);

  // Only `Date` is faked, so that real timers still run while the answer is awaited.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + DAY });
  act(() => list.reload());
  await last().answer([1, 2, 3]);
  expect(list.store.get(3), 'on another day').not.toBe(known);
  vi.useRealTimers();
});

test('the next page still comes if the list reloads meanwhile, or if it is asked for during a reload', async () => {
  render(draw(1));
  await last().answer([1], 3);
  loadNext();
  // The reload aborts page 2 but takes over `wanted`, which is 2, and so asks for pages 1 and 2.
  act(() => eventBus.emit('PushMissedNotification'));
  await last().answer([1], 3);
  await last().answer([2], 3);
  expect(shown()).toEqual(['1号', '2号']);
  act(() => eventBus.emit('PushMissedNotification'));
  // During the reload this raises `wanted` from 2 to 3, so the same run goes on to a third page.
  loadNext();
  for (const id of [1, 2, 3]) await last().answer([id], 3);
  expect(shown()).toEqual(['1号', '2号', '3号']);
});

test('pushed changes apply at once, and those that follow soon are drawn together', async () => {
  render(draw(1));
  await last().answer([1, 2, 3]);
  vi.useFakeTimers();
  drawn.mockClear();
  const hear = (id: number, name: string) => act(() => list.store.hear(id, (row) => ({ ...row, name })));
  // The first change is drawn at once and starts the pause; the next three wait. Both changes of
  // row 2 share one watcher in the waiting set, so it is drawn once.
  hear(3, '三号');
  hear(2, '贰号');
  hear(2, '二号');
  hear(1, '一号');
  expect(list.store.get(2)?.name).toBe('二号');
  expect(shown()).toEqual(['1号', '2号', '三号']);
  // Also runs the second, empty pause to its end. The pause is shared by all stores of the module
  // and would otherwise outlast this test.
  act(() => vi.runAllTimers());
  expect(shown()).toEqual(['一号', '二号', '三号']);
  // Row 2 was waiting ahead of row 1, but React renders the batch in the order of the list.
  expect(drawn.mock.calls).toEqual([[3], [1], [2]]);
  vi.useRealTimers();
});

test('a heading is shown only above the first row of its group, even across pages', async () => {
  // Row 2 occurs three times here; with ids these would merge into one, so rows go by position.
  render(draw(1, { hasIds: false }));
  await last().answer([13, 2, 2]);
  loadNext();
  await last().answer([2, 11, 23]);
  // The second page begins on the floor where the first ended, so it gets no heading. Floor 3 gets
  // a second one, since only the row directly before is compared.
  expect(shown(/[号层]$/)).toEqual([
    ...['3层', '13号', '2层', '2号', '2号', '2号'],
    ...['1层', '11号', '3层', '23号'],
  ]);
});

test('a long list keeps room for all its cards and their headings, so that nothing jumps while it scrolls', async () => {
  const measures = { joined: 0, rowHeight: 50, headingHeight: 40 };
  const { container } = render(draw(1, { measures }));
  const cards = [1, 2, 3].map((floor) => Array.from({ length: 10 }, (_, index) => index * 10 + floor));
  await last().answer(cards.flat());
  expect(shown()).toHaveLength(9);
  // Nine of 30 rows are drawn. What remains is the tenth row of the first card with the gap below
  // it, and two whole cards of 40 + 500 plus a gap each.
  const [row, card] = [50 + space.group, 40 + 10 * 50 + space.group];
  const heights = Array.from(container.querySelectorAll('div'), ({ style }) => style.height);
  expect(heights).toContain(`${row + 2 * card}px`);
});

/** Changes a row as a command or a push does. */
const rename = (id: number, name: string) => act(() => list.store.update(id, (row) => ({ ...row, name })));

test('changes after a request outweigh its answer, on every page, but not the next answer', async () => {
  render(draw(1));
  // The row doesn't exist yet, so nothing changes on screen, but the store notes the change and
  // applies it to the answer.
  rename(1, '一号');
  await last().answer([1, 2], 2);
  expect(shown()).toEqual(['一号', '2号']);

  loadNext();
  rename(3, '三号');
  rename(2, '二号');
  await last().answer([3, 4], 2);
  expect(shown()).toEqual(['一号', '二号', '三号', '4号']);

  // Made before the reload, which starts with empty notes, so the answer's name wins for row 4.
  rename(4, '四号');
  act(() => list.reload());
  rename(2, '2号');
  act(() => list.reload());
  // The name is the same as before, but the answer under way may have another one.
  rename(1, '一号');
  await last().answer([1, 2], 2);
  await last().answer([3, 4], 2);
  expect(shown()).toEqual(['一号', '2号', '3号', '4号']);
});

test('found rows stay during a search by another name, but not for another floor or after a refusal', async () => {
  const { rerender } = render(draw(1));
  await last().answer([1, 2], 3);
  rerender(draw(1, { name: '灯' }));
  // Ignored, since the rows on screen still belong to the earlier name and its page count.
  loadNext();
  expect([shown(), asked.length]).toEqual([['1号', '2号'], 2]);
  rerender(draw(1));
  // The name is back to the one these rows were found for, so they survive the refusal, and the
  // retry asks for their page 2.
  await last().refuse();
  await act(async () => screen.getByText('加载失败，点击重试').click());
  expect(last().body).toEqual({ page: 2, floor: 1 });
  rerender(draw(1, { name: '灯' }));
  await last().answer([2], 1);
  expect(shown()).toEqual(['2号']);
  rerender(draw(2, { name: '灯' }));
  expect(shown()).toEqual([]);
  await last().answer([3], 1);
  rerender(draw(2, { name: '窗' }));
  await last().answer([], 1);
  screen.getByText('暂无');
  // The previous search found nothing, and an empty result is cleared at once instead of staying
  // like found rows.
  rerender(draw(2, { name: '门' }));
  screen.getByLabelText('正在加载');
  await last().refuse();
  screen.getByText('忙');
});
