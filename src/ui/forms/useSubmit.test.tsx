/*
 * Presses a form's button whose `onPress` goes through `useSubmit`, with a scripted `send`, and
 * checks what the person is told and which callbacks run. `setUp` has to come before a press: it
 * puts the route `form` on top, whose key `submit` remembers, and registers a bar that collects
 * messages instead of drawing them. The table covers one answer per row, and the later tests hold
 * the answer back or answer with a question.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import { NavigationState } from '@/core/navigation';
import { RequestError } from '@/core/net';
import { accepted, ask, beforeSending, type Outcome, outcomeOf } from '@/core/outcome';
import { Touchable } from '@/ui/controls/touchable';
import { DialogHost } from '@/ui/overlays/DialogHost';
import { MessageBarManager } from '@/ui/overlays/message';
import { type SubmitOptions, useSubmit } from './useSubmit';

/**
 * `submit` compares the current route's key at the press with the one after the answer, so another
 * key here counts as leaving the screen.
 */
const onTop = (key: string) => NavigationState.setState({ index: 0, routes: [{ routeName: key, key }] });

function Form({ send, options }: { send(): Promise<Outcome>; options: SubmitOptions<unknown> }) {
  const { submit } = useSubmit();
  return <Touchable accessibilityLabel="Submit" onPress={() => void submit(send, options)} />;
}

function setUp(send: () => Promise<Outcome>) {
  const told: string[] = [];
  MessageBarManager.unregisterMessageBar();
  MessageBarManager.registerMessageBar({ show: ({ message }) => told.push(message), hide() {}, clear() {} });
  const options = { success: 'Sent', unknown: 'Look in My forms', onTaken: jest.fn(), leave: jest.fn() };
  onTop('form');
  render(
    <DialogHost>
      <Form options={options} send={send} />
    </DialogHost>,
  );
  return { ...options, told };
}

/**
 * The async `act` lets the promises started by the press settle before the expectations run.
 */
const press = (name = 'Submit') => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const lost = () => Promise.reject(new RequestError({ text: 'No network' }));

// Columns: name, `send`, the one message expected (`undefined` for silence), and how often both
// `onTaken` and `leave` run. A warning counts as taken, hence 1.
test.each<[string, () => Promise<Outcome>, string | undefined, number]>([
  ['accepted', async () => accepted(), 'Sent', 1],
  ['warned', async () => outcomeOf({ data: 7, warnMsg: 'Over the limit' }), 'Over the limit', 1],
  ['refused', () => Promise.reject(new RequestError({ text: 'No balance', refused: true })), 'No balance', 0],
  [
    'stopped by the end of the session',
    () => Promise.reject(new RequestError({ expired: true })),
    undefined,
    0,
  ],
  [
    'stopped by a new start',
    () => {
      // Replaces the session id while the request is under way; the row above leaves it alone and
      // expects silence.
      AppConfig.sessionId = '';
      return beforeSending(Promise.reject(new RequestError({ expired: true })));
    },
    'It could not be sent. Please try again.',
    0,
  ],
  ['lost', lost, 'Look in My forms', 0],
  ['lost before the form went out', () => beforeSending(lost()), 'No network', 0],
])('%s', async (_, send, text, times) => {
  // Set again for each row, because one of them changes it.
  AppConfig.sessionId = 'one';
  const { told, onTaken, leave } = setUp(send);
  await press();
  expect(told).toEqual(text ? [text] : []);
  expect([onTaken.mock.calls.length, leave.mock.calls.length]).toEqual([times, times]);
});

test.each([
  ['is covered', () => onTop('other')],
  ['is closed', () => screen.unmount()],
])('two presses send once, and a screen that %s meanwhile does not go back', async (_, goAway) => {
  // Replaced once `send` runs, so the test decides when the answer arrives.
  let answer = (_: Outcome) => {};
  const send = jest.fn(
    () =>
      new Promise<Outcome>((resolve) => {
        answer = resolve;
      }),
  );
  const { told, onTaken, leave } = setUp(send);
  await press();
  // The first press still holds the lock, so this one gets a silent refusal and `told` ends with
  // one message.
  await press();
  goAway();
  await act(async () => answer(accepted()));
  expect(send).toHaveBeenCalledTimes(1);
  expect(told).toEqual(['Sent']);
  expect(onTaken).toHaveBeenCalled();
  expect(leave).not.toHaveBeenCalled();
});

test('a question is sent on only after a yes', async () => {
  const proceed = jest.fn(async () => accepted());
  const { told } = setUp(async () => ask('It overlaps. Go on?', proceed));
  await press();
  await press('Cancel');
  expect(proceed).not.toHaveBeenCalled();
  // Asks again, since the "no" released the lock.
  await press();
  await press('Confirm');
  expect(told).toEqual(['Sent']);
});
