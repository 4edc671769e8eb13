import { act, renderHook } from '@testing-library/react-native';
import { type Page, usePaged } from './paged';

function setUp(pageSize?: number) {
  const calls: { asked: string; answer(page: Page<string>): Promise<void>; fail(): Promise<void> }[] = [];
  const load = (filter: string, { page }: { page: number }) =>
    new Promise<Page<string>>((resolve, reject) => {
      const answer = (rows: Page<string>) => act(async () => resolve(rows));
      calls.push({
        asked: `${filter} ${page}`,
        answer,
        fail: () => act(async () => reject(new Error('down'))),
      });
    });
  const hook = renderHook(
    (filter: string) => usePaged(filter, { load, idOf: (row: string) => row, pageSize }),
    {
      initialProps: 'open',
    },
  );
  const more = () => act(() => void hook.result.current.loadMore());
  return { ...hook, calls, more };
}

test('a failed page keeps the rows and is asked for again; a row that slid over shows once', async () => {
  const { result, calls, more } = setUp();
  await calls[0]!.answer({ rows: ['a', 'b'], total: 4 });
  more();
  more();
  await calls[1]!.fail();
  expect(result.current).toMatchObject({
    rows: ['a', 'b'],
    moreError: expect.any(Error),
    loading: undefined,
  });
  more();
  await calls[2]!.answer({ rows: ['b', 'c'], total: 4 });
  expect(calls.map(({ asked }) => asked)).toEqual(['open 1', 'open 2', 'open 2']);
  expect(result.current).toMatchObject({ rows: ['a', 'b', 'c'], moreError: undefined, hasMore: false });
});

test('a refresh drops the page that is under way', async () => {
  const { result, calls, more } = setUp();
  await calls[0]!.answer({ rows: ['a'], total: 3 });
  more();
  act(() => void result.current.refresh());
  await calls[2]!.answer({ rows: ['new'], total: 3 });
  await calls[1]!.answer({ rows: ['late'], total: 3 });
  expect(result.current.rows).toEqual(['new']);
});

test('rows belong to their inputs', async () => {
  const { result, calls, more, rerender } = setUp();
  await calls[0]!.answer({ rows: ['a'], total: 3 });
  more();
  rerender('done');
  await calls[1]!.answer({ rows: ['late'], total: 3 });
  expect(result.current).toMatchObject({ rows: [], loading: 'first' });
});

test.each([
  ['a full page', { rows: ['c', 'd'] }, true],
  ['a short page', { rows: ['c'] }, false],
  ['the same page again', { rows: ['a', 'b'] }, true],
  ['an empty page below the total', { rows: [], total: 9 }, false],
  ['a short page that says there is more', { rows: ['c'], hasMore: true }, true],
])('after %s: more is %p', async (_, page, hasMore) => {
  const { result, calls, more } = setUp(2);
  await calls[0]!.answer({ rows: ['a', 'b'] });
  more();
  await calls[1]!.answer(page);
  expect(result.current.hasMore).toBe(hasMore);
});

test.each([
  ['goes on where a page of new rows has pushed it on', ['c', 'd'], ['a', 'b', 'c', 'd'], true],
  ['ends where the back end gives the same page for ever', ['a', 'b'], ['a', 'b'], false],
])('after a page without anything new the list %s', async (_, third, rows, hasMore) => {
  const { result, calls, more } = setUp(2);
  for (const page of [['a', 'b'], ['a', 'b'], third]) {
    await calls.at(-1)!.answer({ rows: page, total: 8 });
    if (page !== third) more();
  }
  expect(result.current).toMatchObject({ rows, hasMore });
});
