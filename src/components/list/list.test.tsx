import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { CloudAnswer } from '../../network/callCloud';
import { store as appStore } from '../../store';
import { Text } from '../Text';
import { ListView } from './ListView';
import { useRow, type RowStore } from './rowStore';
import { useList, type List, type ListPage } from './useList';

interface Lamp {
  id: number;
  name: string;
}
type Answer = CloudAnswer<ListPage<Lamp>>;

const lamp = (id: number, name = `灯${id}`): Lamp => ({ id, name });
const drawn = vi.fn();

function LampRow({ rows, id }: { rows: RowStore<Lamp>; id: string }) {
  drawn(id);
  return <Text>{useRow(rows, id)?.name}</Text>;
}

/** The list on screen, and the questions that it asked: a test answers them in the order it likes. */
function showList() {
  const asked: {
    page: number;
    filter: string;
    answer: (answer: Answer) => Promise<void>;
    signal: AbortSignal;
  }[] = [];
  const shown: { list?: List<Lamp> } = {};
  const show = (list: List<Lamp>) => Object.assign(shown, { list });
  function Lamps({ filter }: { filter: string }) {
    const list = useList<Lamp>({
      idOf: ({ id }) => id,
      filter,
      load: (page, { signal }) =>
        new Promise((resolve) =>
          asked.push({ page, filter, signal, answer: (answer) => act(async () => resolve(answer)) }),
        ),
    });
    show(list);
    return (
      <ListView
        list={list}
        row={(id) => <LampRow rows={list.store} id={id} />}
        skeleton={<Text>…</Text>}
        empty={<Text>暂无</Text>}
      />
    );
  }
  const draw = (filter: string) => (
    <Provider store={appStore}>
      <Lamps filter={filter} />
    </Provider>
  );
  const view = render(draw('1F'));
  return { asked, shown, setFilter: (filter: string) => view.rerender(draw(filter)), ...view };
}

const page = (rows: Lamp[], number = 1, pages = 1): Answer => ({
  ok: true,
  result: { rows, page: number, pages },
});
const names = () => screen.queryAllByText(/^灯/).map((each) => each.textContent);

test('an answer to a filter that no longer stands changes nothing', async () => {
  const { asked, setFilter } = showList();
  setFilter('2F');
  expect(asked[0].signal.aborted).toBe(true);
  await asked[1].answer(page([lamp(2)]));
  await asked[0].answer(page([lamp(1)]));
  expect(names()).toEqual(['灯2']);
});

test('a refresh drops the next page that was on its way, and pages do not repeat rows', async () => {
  const { asked, shown } = showList();
  await asked[0].answer(page([lamp(1), lamp(2)], 1, 3));
  act(() => shown.list?.loadNext());
  act(() => shown.list?.refresh());
  await asked[1].answer(page([lamp(9)], 2, 3));
  await asked[2].answer(page([lamp(1), lamp(2)], 1, 3));
  expect(names()).toEqual(['灯1', '灯2']);

  act(() => shown.list?.loadNext());
  expect(asked[3].page).toBe(2);
  await asked[3].answer(page([lamp(2), lamp(3)], 2, 2));
  expect(names()).toEqual(['灯1', '灯2', '灯3']);
  act(() => shown.list?.loadNext());
  expect(asked).toHaveLength(4);
});

test('a failed first page can be tried again; a later failure keeps the rows', async () => {
  const { asked, shown } = showList();
  await asked[0].answer(page('busy' as never));
  act(() => screen.getByText('网络错误,刷新重试').click());
  await asked[1].answer(page([lamp(1)]));
  act(() => shown.list?.reload());
  await asked[2].answer({ ok: false, msg: '忙' });
  expect(names()).toEqual(['灯1']);
});

test('a next page that is refused, or cannot be read, can be asked for again', async () => {
  const { asked, shown } = showList();
  const last = () => asked[asked.length - 1];
  await last().answer(page([lamp(1)], 1, 2));
  act(() => shown.list?.loadNext());
  await last().answer({ ok: false, msg: '忙' });
  act(() => screen.getByText('加载失败，点击重试').click());
  await last().answer(page({} as Lamp[], 2, 2));
  act(() => screen.getByText('加载失败，点击重试').click());
  await last().answer(page([lamp(2)], 2, 2));
  expect(names()).toEqual(['灯1', '灯2']);
  screen.getByText('没有更多了');
});

test('a changed row redraws itself alone', async () => {
  const { asked, shown } = showList();
  await asked[0].answer(page([lamp(1), lamp(2), lamp(3)]));
  drawn.mockClear();
  act(() => shown.list?.store.update('2', (row) => ({ ...row, name: '灯二' })));
  expect(names()).toEqual(['灯1', '灯二', '灯3']);
  expect(drawn.mock.calls).toEqual([['2']]);
});
