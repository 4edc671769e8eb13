/*
 * Checks that an answer counts only for the inputs and the person it was asked for. Most tests
 * load through `byHand`, which leaves each promise open and records it in `calls`, so that the
 * test picks the order and outcome of the answers. The signed-in user is part of the key an answer
 * is filed under, so `signIn` in mid-test changes whose answers count.
 */
import { act, renderHook } from '@testing-library/react-native';
import { RequestError } from '@/core/net';
import { resetUser, session } from '@/core/session';
import { Latest, type Source, useLatest } from './latest';

/** Calls that are answered by hand. */
function byHand(options: Partial<Source<string, string>> = {}) {
  const calls: {
    inputs: string;
    isFresh: boolean;
    answer(text: string): void;
    fail(error: unknown): void;
  }[] = [];
  const source: Source<string, string> = {
    ...options,
    // `ask` runs up to this point without a break, so the call is in `calls` as soon as `ask`
    // returns.
    load: (inputs, { isFresh }) =>
      new Promise((answer, fail) => calls.push({ inputs, isFresh, answer, fail })),
  };
  return { source, calls };
}

const signIn = (UserID: string) => {
  session.loginResponseData = { SessionId: 's', UserID, PersonID: '1', LoginName: 'ann' };
};

afterEach(resetUser);

test('an answer only counts for the inputs it was asked for, in whatever order answers come', async () => {
  const { source, calls } = byHand();
  const hours = new Latest(source);
  const asked = [hours.ask('Monday'), hours.ask('Tuesday')];
  calls[1]!.answer('8');
  // Comes last but carries an outdated tag, so it is dropped.
  calls[0]!.answer('4');
  await Promise.all(asked);
  expect(hours.about('Tuesday')).toEqual({ data: '8', isLoading: false });
  expect(hours.about('Monday')).toBeUndefined();
});

test('asking anew keeps what is known, also when it fails; an aborted call reports nothing', async () => {
  const onError = jest.fn();
  const { source, calls } = byHand({ onError });
  const hours = new Latest(source);
  const end = async (how: (call: (typeof calls)[number]) => void) => {
    const asked = hours.ask('Monday', true);
    // The new call is already counted here: a length of 1 is the first round, with nothing known
    // yet.
    expect(hours.about('Monday')).toEqual({ data: calls.length > 1 ? '8' : undefined, isLoading: true });
    how(calls.at(-1)!);
    await asked;
    return hours.about('Monday');
  };
  await end((call) => call.answer('8'));
  const lost = new RequestError({ text: 'No network' });
  expect(await end((call) => call.fail(lost))).toEqual({ data: '8', error: lost, isLoading: false });
  const aborted = new RequestError({ aborted: true });
  // The abort also clears the earlier error; `toEqual` passes over an `error` that is undefined.
  expect(await end((call) => call.fail(aborted))).toEqual({ data: '8', isLoading: false });
  expect(onError.mock.calls).toEqual([[lost, true]]);
});

test('an answer for somebody who has left is told to nobody', async () => {
  const onData = jest.fn();
  const { source, calls } = byHand({ onData });
  signIn('1');
  const asked = new Latest(source).ask('Monday');
  signIn('2');
  calls[0]!.answer('8');
  await asked;
  expect(onData).not.toHaveBeenCalled();
});

test('a component shows the last answer at once, and never that of somebody else', async () => {
  const { source, calls } = byHand({ keepAs: 'test' });
  const open = () =>
    renderHook(({ day }: { day?: string }) => useLatest(day, source), { initialProps: { day: 'Monday' } });
  signIn('1');
  const first = open();
  await act(async () => calls[0]!.answer('8'));
  first.rerender({ day: 'Tuesday' });
  expect(first.result.current).toMatchObject({ data: undefined, isLoading: true });
  first.unmount();

  // Tuesday was never answered, so Monday's '8' is still the one kept under 'test'.
  const again = open();
  expect(again.result.current).toMatchObject({ data: '8', isLoading: true });
  again.rerender({ day: undefined });
  expect(again.result.current.data).toBeUndefined();
  again.unmount();

  signIn('2');
  expect(open().result.current.data).toBeUndefined();
});

test('a submit that waits gets the answer to its own inputs or none, and a failed one is asked again', async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error())
    .mockImplementation(async (day) => `hours of ${day}`);
  const latest = new Latest<string, string>({ load });
  void latest.ask('Monday');
  expect(await latest.settled('Monday')).toBeUndefined();
  // The failure still stands, which makes `settled` ask a second time.
  expect(await latest.settled('Monday')).toBe('hours of Monday');
  const waiting = latest.settled('Monday');
  // Replaces the call while `settled` still awaits the old one. It then waits for this one too,
  // and finds Tuesday's key where Monday's was.
  void latest.ask('Tuesday');
  expect(await waiting).toBeUndefined();
});
