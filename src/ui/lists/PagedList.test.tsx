/*
 * Tests `PagedList` together with `usePaged` when pages fail, leave room, or are due while a
 * reload runs. `Forms` joins the two around a mocked `load`, whose queued answers are used up one
 * request at a time. Layout and scrolling are played by calling the props of the `FlatList` by
 * hand.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { RequestError } from '@/core/net';
import { type Page, usePaged } from '@/core/paged';
import { PagedList } from './PagedList';

/**
 * Set by each drawing of `Forms`, so that a test can start a reload from outside.
 */
let reload: () => Promise<void>;

function Forms({ load }: { load(): Promise<Page<string>> }) {
  const paged = usePaged('all', { load, idOf: (row: string) => row });
  reload = paged.reload;
  return <PagedList empty={{ title: 'No forms' }} paged={paged} renderRow={(row) => <Text>{row}</Text>} />;
}

/**
 * Async, so that what the call starts can settle within `act`.
 */
const reachEnd = () => act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());

test('a failed first page is not shown as an empty list', async () => {
  render(<Forms load={jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue({ rows: [] })} />);
  const retry = await screen.findByText('Try again');
  expect(screen.queryByText('No forms')).toBeNull();
  fireEvent.press(retry);
  expect(await screen.findByText('No forms')).toBeTruthy();
});

test('a failed later page waits for the person to try again', async () => {
  const load = jest
    .fn()
    .mockResolvedValueOnce({ rows: ['a'], total: 2 })
    .mockRejectedValueOnce(new RequestError({ text: 'Not at night' }))
    .mockResolvedValue({ rows: ['b'], total: 2 });
  render(<Forms load={load} />);
  await screen.findByText('a');
  await reachEnd();
  // The page asked for just before has failed by now, so this report must not reach `load`: two
  // calls in all, the first page and the failed one.
  await reachEnd();
  expect(load).toHaveBeenCalledTimes(2);
  fireEvent.press(screen.getByText(/More could not be loaded.*Not at night/));
  // `getByText` throws if the row is gone, so the new page must have joined the old one.
  expect([await screen.findByText('b'), screen.getByText('a')]).toHaveLength(2);
});

test('a page that leaves room for more brings the next one', async () => {
  const load = jest
    .fn()
    .mockResolvedValueOnce({ rows: ['a'], total: 30 })
    .mockResolvedValue({ rows: [], total: 30 });
  render(<Forms load={load} />);
  await screen.findByText('a');
  const { props } = screen.UNSAFE_getByType(FlatList);
  props.onLayout({ nativeEvent: { layout: { width: 390, height: 800 } } });
  // Content of 400 in a view of 800 can't be scrolled, so the sizes alone have to bring the second
  // page.
  props.onContentSizeChange(390, 400);
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2));
});

/**
 * Content of 3000 less a view of 800 puts the last offset at 2200. `onEndReached` is left out on
 * purpose.
 */
function jumpToEnd() {
  const { props } = screen.UNSAFE_getByType(FlatList);
  props.onLayout({ nativeEvent: { layout: { width: 390, height: 800 } } });
  props.onContentSizeChange(390, 3000);
  props.onScroll({ nativeEvent: { contentOffset: { x: 0, y: 2200 } } });
}

test('a jump to the end brings the next page, though the list does not report it', async () => {
  const load = jest
    .fn()
    .mockResolvedValueOnce({ rows: ['a'], total: 2 })
    .mockResolvedValue({ rows: ['b'], total: 2 });
  render(<Forms load={load} />);
  await screen.findByText('a');
  jumpToEnd();
  expect(await screen.findByText('b')).toBeTruthy();
});

test('an end that is reached during a reload brings the next page afterwards', async () => {
  const first = { rows: ['a'], total: 2 };
  // Replaced below by the promise's `resolve`, so the test chooses when the reload ends.
  let answer = (_: Page<string>) => {};
  const load = jest
    .fn()
    .mockResolvedValueOnce(first)
    .mockReturnValueOnce(
      new Promise((resolve) => {
        answer = resolve;
      }),
    )
    .mockResolvedValue({ rows: ['b'], total: 2 });
  render(<Forms load={load} />);
  await screen.findByText('a');
  // Not awaited: the reload must still be running when the end is reached.
  act(() => void reload());
  jumpToEnd();
  await reachEnd();
  await act(async () => answer(first));
  expect(await screen.findByText('b')).toBeTruthy();
});
