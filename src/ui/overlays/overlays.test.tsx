/*
 * Drives the notices, loading line, waits and dialogs through a rendered AppFrame, the way a user
 * and the screens would. Calls that change what is drawn from outside React go through `act`, so
 * the drawing is up to date before the next check. Time is faked, so a test moves a notice or a
 * closing dialog on by exact milliseconds. What is reachable is asked with `includeHiddenElements:
 * false`, because covered content stays in the tree. The back key comes from `phone.pressBack()`,
 * whose result says whether something in the app took it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useRef, useState } from 'react';
import { AccessibilityInfo, Text } from 'react-native';
import { emit, on } from '@/core/events';
import { onBackKey, phone } from '@/host/app/index.testing';
import { StorageError } from '@/host/storage/types';
import { AppFrame } from '@/ui/layout/AppFrame';
import { actionSheet } from './actionSheet';
import { AlertManager } from './alert';
import { confirm } from './confirm';
import { Dialog } from './Dialog';
import { Covered } from './DialogHost';
import { LoadingManager } from './loading';
import type { ModalHandle } from './ModalBox';
import { hideMessage, isShow, showMessage } from './message';
import { PromptBox } from './PromptBox';
import { prompt } from './prompt';
import { showError } from './showError';
import { showLoading, withLoading } from './waiting';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Timers that fire here set React state, so moving the clock has to happen inside `act`.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const show = (...notice: Parameters<typeof showMessage>) => act(() => showMessage(...notice));

describe('message bar', () => {
  // An error ignores the time asked for: 3000 becomes 10000. A success keeps its 5000, and a
  // warning without a time gets the configured 3000.
  test.each([
    ['error', 3000, 10000],
    ['success', 5000, 5000],
    ['warning', undefined, 3000],
  ] as const)('%s asked for %s ms stays %i ms', (type, asked, stays) => {
    render(<AppFrame>{null}</AppFrame>);
    show(type, 'Saved', asked);
    // The 300 ms are for the notice to come in, as its stay counts only from then. For the error
    // this checks at 10200 ms, shortly before its end at 10300, and the next step leaves time for
    // it to go out.
    pass(300 + stays - 100);
    expect(screen.getByText('Saved')).toBeTruthy();
    pass(1000);
    expect(screen.queryByText('Saved')).toBeNull();
    // Text gone from the screen is not enough: the manager must have forgotten the notice too, or
    // `LoadingManager.start` would go on doing nothing.
    expect(isShow()).toBe(false);
  });

  test('a new notice has its own time, an empty one changes nothing', () => {
    render(<AppFrame>{null}</AppFrame>);
    show('success', 'first');
    pass(2500);
    show('success', 'second');
    // `showMessage` returns on an empty text before it touches the current notice, so the type
    // `error` makes no difference here.
    show('error', '');
    // The first notice would now be 5000 ms old, the second is 2500 ms old. A timer left over from
    // the first must not take the second away.
    pass(2500);
    expect(screen.getByText('second')).toBeTruthy();
    act(hideMessage);
    pass(1000);
    expect(screen.queryByText('second')).toBeNull();
  });

  test('a notice from before the first drawing is not lost', () => {
    // No bar is registered yet, so the manager only remembers the notice. `registerMessageBar`
    // shows it once the frame is drawn.
    showMessage('error', 'The storage is full');
    render(<AppFrame>{null}</AppFrame>);
    expect(screen.getByText('The storage is full')).toBeTruthy();
  });

  test('what the store has told of is not explained away as a fault of the server', () => {
    render(<AppFrame>{null}</AppFrame>);
    show('error', 'The storage is full');
    // A `StorageError` without a `text` gives `showMessage` undefined, so the notice already on
    // show stays. The `SyntaxError` below is of neither known kind and gets the general text in
    // its place.
    act(() => showError(new StorageError('full')));
    expect(screen.getByText('The storage is full')).toBeTruthy();
    act(() => showError(new SyntaxError('not JSON')));
    expect(screen.getByText(/wrong on the server/)).toBeTruthy();
  });
});

test('a loading line that a notice has covered still ends', () => {
  render(<AppFrame>{null}</AppFrame>);
  const line = () => screen.queryByRole('progressbar');
  act(() => LoadingManager.start());
  show('success', 'Saved');
  // `done` has to reach the line although a notice is up; if it were held back as `start` is, the
  // line would never end.
  act(() => LoadingManager.done());
  pass(2000);
  expect(line()).toBeNull();
  // The notice is still up after 2000 ms, so this `start` returns at once and draws no line.
  act(() => LoadingManager.start());
  expect(line()).toBeNull();
});

test('an expired login is told once, whatever asks for it how often', () => {
  render(<AppFrame>{null}</AppFrame>);
  const expired = jest.fn();
  const remove = on('SessionExpired', expired);
  act(() => {
    // Two requests in a row stand for several calls that find the login expired together. They
    // must share one alert, so that one press removes it and sends one event.
    AlertManager.show();
    AlertManager.show();
  });
  expect(AlertManager.getAlertView()?.isShow).toBe(true);
  fireEvent.press(screen.getByText('Sign in now'));
  expect(expired).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Sign in now')).toBeNull();
  expect(AlertManager.getAlertView()?.isShow).toBe(false);
  // The listener would otherwise stay registered for the tests that follow.
  remove();
});

/**
 * A screen that owns its dialog and opens and closes it through the handle. Both texts stay in the
 * tree below the open dialog, so tests can look for them there.
 */
function Page({ onConfirm }: { onConfirm: () => unknown }) {
  const dialog = useRef<ModalHandle>(null);
  return (
    <>
      <Text onPress={() => dialog.current?.open()}>ask</Text>
      <Text onPress={() => dialog.current?.close()}>stop asking</Text>
      <Dialog confirm={{ title: 'Delete', onPress: onConfirm }} message="Sure?" ref={dialog} />
    </>
  );
}

// Two waits overlap here. The later one gives the text on show, and ending it must leave the
// earlier one in force until its work has failed.
test('the user waits as long as any answer is missing, also a failing one', async () => {
  render(
    <AppFrame>
      <Text>page</Text>
    </AppFrame>,
  );
  // True while `page` is missing for a user, though it is still in the tree.
  const blocked = () => screen.queryByText('page', { includeHiddenElements: false }) === null;
  let fail = (_: Error) => {};
  let done = () => {};
  let failed: Promise<unknown> | undefined;
  act(() => {
    failed = withLoading(
      () =>
        new Promise((_, reject) => {
          fail = reject;
        }),
    ).catch((error) => error.message);
    // `withLoading` calls its work before it first awaits, so `fail` is already set by the time
    // this second wait begins.
    done = showLoading('Punching in');
  });
  pass(300);
  expect(screen.getByText('Punching in')).toBeTruthy();
  // The wait takes the back key, so it neither ends the wait nor leaves the page.
  expect(phone.pressBack()).toBe(true);
  act(() => done());
  expect(blocked()).toBe(true);
  // The async `act` lets the rejection run through the `finally` of `withLoading`, which ends the
  // wait. The `catch` above has turned the error into its message, so awaiting `failed` doesn't
  // throw.
  await act(async () => fail(new Error('no answer')));
  expect(await failed).toBe('no answer');
  expect(blocked()).toBe(false);
});

/**
 * Each press draws the box again with a new `onDismiss` function, which is the change that the
 * back key test below needs.
 */
function Question({ dismiss }: { dismiss: () => void }) {
  const [tries, setTries] = useState(1);
  return (
    <PromptBox onDismiss={() => dismiss()}>
      <Text onPress={() => setTries(tries + 1)}>{`try ${tries}`}</Text>
    </PromptBox>
  );
}

describe('dialogs', () => {
  test('the screen closes them, and a handler at work is not called twice', async () => {
    let finish = () => {};
    const onConfirm = jest.fn(
      () =>
        new Promise<void>((resolve) => {
          // Each call replaces `finish`, so it settles only the latest promise.
          finish = resolve;
        }),
    );
    render(
      <AppFrame>
        <Page onConfirm={onConfirm} />
      </AppFrame>,
    );
    fireEvent.press(screen.getByText('ask'));
    fireEvent.press(screen.getByText('Delete'));
    // The first promise is still open, so this press must not start the handler again. Once it has
    // settled, the same button works as before.
    fireEvent.press(screen.getByText('Delete'));
    expect(onConfirm).toHaveBeenCalledTimes(1);
    await act(async () => finish());
    fireEvent.press(screen.getByText('Delete'));
    expect(onConfirm).toHaveBeenCalledTimes(2);
    // The second promise is never settled: the screen can close the dialog even while its handler
    // is at work. The text lies below the dialog, hence the hidden elements.
    fireEvent.press(screen.getByText('stop asking', { includeHiddenElements: true }));
    expect(screen.queryByText('Delete')).toBeNull();
  });

  test('nothing below an open dialog can be reached', () => {
    render(
      <AppFrame>
        <Page onConfirm={() => {}} />
      </AppFrame>,
    );
    fireEvent.press(screen.getByText('ask'));
    expect(screen.getByText('Sure?', { includeHiddenElements: false })).toBeTruthy();
    expect(screen.queryByText('ask', { includeHiddenElements: false })).toBeNull();
  });

  // Covering must hide the dialog without closing it, for it has to be there again when the page
  // over it goes.
  test('a page over the screen of a dialog covers the dialog as well', () => {
    const app = (isCovered: boolean) => (
      <AppFrame>
        <Covered value={isCovered}>
          <Page onConfirm={() => {}} />
        </Covered>
        <Text>page</Text>
      </AppFrame>
    );
    const { rerender } = render(app(false));
    const canBeReached = (text: string) =>
      screen.queryByText(text, { includeHiddenElements: false }) !== null;
    fireEvent.press(screen.getByText('ask'));
    rerender(app(true));
    expect(['Sure?', 'page'].map(canBeReached)).toEqual([false, true]);
    // False means that nothing took the key: a covered dialog must not answer it in place of the
    // page on top.
    expect(phone.pressBack()).toBe(false);
    rerender(app(false));
    expect(['Sure?', 'page'].map(canBeReached)).toEqual([true, false]);
  });

  test('the back key does not close a dialog that changes while an answer is awaited', () => {
    const dismiss = jest.fn();
    render(
      <AppFrame>
        <Question dismiss={dismiss} />
      </AppFrame>,
    );
    let done = () => {};
    act(() => {
      done = showLoading();
    });
    // Changes the dialog while the wait lies over it. This must not bring the dialog's back key
    // handling ahead of the wait's, so the first back key below dismisses nothing and the one
    // after `done` does.
    fireEvent.press(screen.getByText('try 1', { includeHiddenElements: true }));
    expect(screen.getByText('try 2', { includeHiddenElements: true })).toBeTruthy();
    phone.pressBack();
    expect(dismiss).not.toHaveBeenCalled();
    act(() => done());
    phone.pressBack();
    expect(dismiss).toHaveBeenCalledTimes(1);
  });

  // The last row has a cancel button and still expects no press, because the confirm action is
  // busy. In all three rows the key counts as taken, so the page below is never left.
  test.each([
    ['its cancel button', true, {}, 'cancel'],
    ['its only button', false, {}, 'confirm'],
    ['nothing while it is busy', true, { busy: true }, undefined],
  ])('the back key presses %s', (_, hasCancel, state, expected) => {
    let pressed: string | undefined;
    const action = (title: string) => ({
      title,
      onPress: () => {
        pressed = title;
      },
    });
    render(
      <AppFrame>
        <Dialog
          cancel={hasCancel ? action('cancel') : undefined}
          confirm={{ ...action('confirm'), ...state }}
          visible
        />
      </AppFrame>,
    );
    expect(phone.pressBack()).toBe(true);
    expect(pressed).toBe(expected);
  });
});

describe('dialogs that answer by promise', () => {
  // Returns the promise without awaiting it, as it settles only after the test has pressed
  // something.
  function open<T>(ask: () => Promise<T>): Promise<T> {
    render(<AppFrame>{null}</AppFrame>);
    let answer!: Promise<T>;
    act(() => {
      answer = ask();
    });
    return answer;
  }
  // Async, so that what follows the press by promise, such as an awaited `validate`, is done
  // before the next check.
  const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

  test.each([
    ['agreeing', () => press('Confirm'), true],
    ['cancelling', () => press('Cancel'), false],
    ['the back key', () => act(() => phone.pressBack()), false],
    ['the end of the session', () => act(() => emit('SessionExpired')), false],
  ])('%s answers and closes a question', async (_, leave, expected) => {
    const answer = open(() => confirm({ message: 'Sure?' }));
    await leave();
    expect(await answer).toBe(expected);
    expect(screen.queryByText('Sure?')).toBeNull();
  });

  test('a hasty second back key does not leave the page below', async () => {
    const leave = jest.fn(() => true);
    // Stands for the page below: it counts the back keys that get past the dialog.
    const stop = onBackKey(leave);
    const answer = open(() => confirm({ message: 'Sure?' }));
    act(() => void phone.pressBack());
    expect(await answer).toBe(false);
    // At 900 ms after the dialog has closed a back key is still swallowed; at 1100 ms it reaches
    // the page.
    pass(900);
    phone.pressBack();
    expect(leave).not.toHaveBeenCalled();
    pass(200);
    phone.pressBack();
    expect(leave).toHaveBeenCalledTimes(1);
    stop();
  });

  test('a text that is refused stays to be corrected', async () => {
    // Gets the trimmed text: `ill ` arrives as three letters and is refused, though the field
    // holds four characters. `ill today ` passes and is answered without its last space.
    const validate = async (text: string) => (text.length < 4 ? 'Too short' : undefined);
    const answer = open(() => prompt({ title: 'Reason', placeholder: 'Why', required: true, validate }));
    expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
    fireEvent.changeText(screen.getByLabelText('Why'), 'ill ');
    await press('Confirm');
    expect(screen.getByText('Too short')).toBeTruthy();
    const said = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls;
    // Only the last two count, since the mock may hold earlier announcements: the title on
    // opening, then the reason for the refusal.
    expect(said.map(([text]) => text).slice(-2)).toEqual(['Reason', 'Too short']);
    fireEvent.changeText(screen.getByDisplayValue('ill '), 'ill today ');
    await press('Confirm');
    expect(await answer).toBe('ill today');
  });

  test('a text that is too long can be composed, and is seen as it goes out', async () => {
    const answer = open(() => prompt({ title: 'Place', placeholder: 'Where', maxLength: 10 }));
    const field = () => screen.getByLabelText('Where');
    fireEvent(field(), 'focus');
    // These 16 characters exceed the limit of 10 but must stay while the field has the focus, as
    // letters being composed may still turn into fewer characters.
    fireEvent.changeText(field(), 'in shang hai shi');
    expect(field().props.value).toBe('in shang hai shi');
    // The platform's own limit would refuse the letters.
    expect(field().props.maxLength).toBeUndefined();
    // The first press only cuts the text to its first 10 characters and keeps the dialog open, so
    // nobody sends a shortened text unseen. The second press answers.
    await press('Confirm');
    expect(field().props.value).toBe('in shang h');
    await press('Confirm');
    expect(await answer).toBe('in shang h');
  });

  test('an action sheet answers with the key, also when that is 0', async () => {
    const answer = open(() =>
      actionSheet({
        actions: [
          { key: 0, title: 'Camera' },
          { key: 1, title: 'Album' },
        ],
      }),
    );
    await press('Camera');
    // The key 0 is falsy, so a check for truth instead of for undefined would take this choice for
    // a cancel.
    expect(await answer).toBe(0);
  });
});
