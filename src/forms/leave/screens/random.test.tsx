/*
 * Walks at random through each leave form, mixing edits, late answers, submissions and steps back.
 * After a submission it compares the request with what the screen showed and counts forms and
 * success messages. The mocked pickers draw from the same seeded generator as the steps, so a seed
 * makes the choices repeatable. Answers held back by `network.hold` gather in one list, from which
 * later steps release them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { network, waiting } from '@/host/http/index.testing';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';
import { MessageBarManager } from '@/ui/overlays/message';
import { pick } from '@/ui/pickers/pick';
import { pickDate, pickDateTime, pickTime } from '@/ui/pickers/pickDate';
import { addDays, dateText } from '../../../../sandbox/data/times';

jest.mock('@/ui/pickers/pick');
jest.mock('@/ui/pickers/pickDate');

withBackEnd();
// A test that fails in the middle may leave its hold behind, which would stall the next one.
afterEach(() => {
  network.hold = undefined;
});

const today = dateText(new Date());
const STEPS = 100;

/**
 * A linear congruential generator on 32 bits. `>>> 0` makes the state unsigned, so the quotient
 * lies from 0 up to but excluding 1 and the index in `oneOf` stays inside the list. A state of 0
 * is followed by 1013904223, which gives about 0.236 and picks index 0 of four.
 */
function seeded(seed: number) {
  let state = seed;
  const next = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
  return { next, oneOf: <T,>(list: readonly T[]) => list[Math.floor(next() * list.length)] as T };
}

interface Entry {
  url: string;
  note?: string;
  fault?: string;
}

/** Until nothing is on the wire. Answers that are held back stay so. */
async function rest() {
  // Two quiet looks in a row are needed, and a waiting request sets the count back to 0. One look
  // could fall between an answer and the request that follows from it.
  for (let still = 0; still < 2; still = waiting > 0 ? 0 : still + 1) {
    await act(() => new Promise((done) => setTimeout(done, 1)));
  }
}

/**
 * Takes the part after the first comma, so 'Duration, 8' gives '8'. The last matching row wins,
 * and without a row the result is undefined.
 */
const shown = (title: RegExp) =>
  screen
    .queryAllByLabelText(title)
    .map((row) => String(row.props.accessibilityLabel).split(', ')[1])
    .at(-1);

/** Of the row with a time of its own, or with a date and a time. */
function times(end: 'Start' | 'End') {
  // The slice skips a date of ten characters and the space after it: '2030-01-02 09:00' leaves
  // '09:00'. A date alone leaves an empty text, and then no time is expected of the request.
  const text = shown(new RegExp(`^${end} time`)) ?? shown(new RegExp(`^${end} date`))?.slice(11);
  return text ? { [`${end}Time`]: expect.stringContaining(text) } : {};
}

test.each([
  ['LeaveApplyCloud', 'sandbox4', 1],
  ['LeaveApply', 'sandbox', 2],
  ['LeaveApply', 'flexible', 3],
  ['LeaveApplyVornel', 'vornel', 11],
  ['LeaveApplyTarvo', 'tarvo', 7],
  ['LeaveApplyBrevik', 'brevik', 14],
] as const)(
  '%s at %s files what it shows, once, and reports no other success (seed %i)',
  async (route, company, seed) => {
    const { next, oneOf } = seeded(seed);
    let first = today;
    // `first` is read at the time of the call, so the pickers follow when the walk moves on to a
    // later day. Offset 0 stands twice and makes up about half of the picks.
    const day = () => addDays(first, oneOf([0, 0, 1, 2]));
    const time = () => oneOf(['08:00', '10:00', '15:00', '17:00']);
    jest.mocked(pick).mockImplementation(async ({ options }) => oneOf(options.slice(0, 6)));
    jest.mocked(pickDate).mockImplementation(async () => day());
    jest.mocked(pickTime).mockImplementation(async () => time());
    jest.mocked(pickDateTime).mockImplementation(async () => `${day()} ${time()}`);
    const told = jest.spyOn(MessageBarManager, 'showAlert');
    const successes = () => told.mock.calls.filter(([{ alertType }]) => alertType !== 'error').length;

    await signIn('employee', company);
    const app = await renderScreen(route, undefined);
    const held: (() => void)[] = [];
    const release = async (count: number) => {
      for (let left = count; left > 0 && held.length > 0; left--) {
        // Picks a held answer at random, so answers can arrive in another order than their
        // requests left.
        await act(async () => held.splice(Math.floor(next() * held.length), 1)[0]!());
        await rest();
      }
    };
    const forms = async () => {
      network.hold = undefined;
      return (await command<unknown[]>('forms', { company })).length;
    };
    const sent = async () =>
      (await command<Entry[]>('requests')).filter(({ url }) => url.includes('SubmitEmp'));

    async function edit() {
      if (next() < 0.15) {
        await command('fault', { match: 'GetEmployeeLeaveTime', kind: oneOf(['status', 'lost']), times: 1 });
      }
      const rows = [
        ...screen.queryAllByRole('button', { name: /^(Leave type|Part of|Start|End|Duration|Try again)/ }),
        ...screen.queryAllByRole('switch'),
      ];
      // Holds only the answers to this one edit, because the hold is lifted again as soon as the
      // network is at rest.
      if (next() < 0.4) network.hold = () => new Promise((done) => held.push(done));
      // Where the person says how long the leave is, nothing can be filed before.
      const hours = next() < 0.5 && screen.queryByRole('button', { name: /^Duration/ });
      await act(async () => void fireEvent.press(hours || oneOf(rows)));
      await rest();
      network.hold = undefined;
    }

    let filed = 0;
    async function submit() {
      const kind = oneOf([undefined, undefined, undefined, 'lost', 'status', 'empty', 'refuse']);
      await command('fault', { match: 'SubmitEmployeeLeave', kind, times: kind ? 1 : 0 });
      const before = { forms: await forms(), sent: (await sent()).length, successes: successes() };
      // Read before the press, since a successful submission closes the form.
      const onScreen = {
        LeaveType: shown(/^Subtype/) ?? shown(/^Leave type/),
        StartDate: shown(/^Start date/)?.slice(0, 10),
        TotalHour: Number(shown(/^Duration/)),
        ...times('Start'),
        ...times('End'),
      };
      const button = screen.getByRole('button', { name: 'Submit' });
      // Both presses fall into one `act`, so the second comes before the first has been rendered
      // as a disabled button.
      await act(async () => {
        fireEvent.press(button);
        fireEvent.press(button);
      });
      if (next() < 0.2) await app.goBack();
      await rest();

      const [entry, ...more] = (await sent()).slice(before.sent);
      const added = (await forms()) - before.forms;
      filed += added;
      expect(more).toEqual([]);
      // A request may add no form, as when it is refused, but without a request none may appear.
      expect(added).toBeLessThanOrEqual(entry ? 1 : 0);
      const request = network.sent.findLast((one) => one.includes('SubmitEmp')) ?? '';
      if (entry) expect(JSON.parse(request.slice(request.indexOf('{')))).toMatchObject(onScreen);
      // The sandbox works the duration out again from the rest of the body.
      expect(entry?.note ?? '').not.toMatch(/duration|wrong|in this way/);
      // Exactly one success message is due when the entry has neither a note nor a fault, and none
      // in any other case.
      expect(successes() - before.successes).toBe(entry && !entry.note && !entry.fault ? 1 : 0);
      const caution = screen.queryByRole('button', { name: 'Got it' });
      if (caution) await act(async () => void fireEvent.press(caution));
    }

    await rest();
    for (let step = 0; step < STEPS; step++) {
      if (app.top().name !== route) {
        // Moves 8 days on per step, while picks reach 2 days ahead at most, so forms opened at
        // different steps never share a day: step 10 covers days 129 to 131, step 11 starts at
        // 137.
        first = addDays(today, 49 + step * 8);
        const data = { ShiftDate: first, TimeFrom: '09:00', TimeTo: '18:00' };
        await app.open(route, oneOf([{ data }, { ExceptionDate: first }]));
        await rest();
      }
      const roll = next();
      // Half of the steps edit, a fifth release answers, about a quarter submit and the rest go
      // back.
      if (roll < 0.5) await edit();
      else if (roll < 0.7) await release(2);
      else if (roll < 0.96) await submit();
      else await app.goBack();
    }
    await release(Number.POSITIVE_INFINITY);
    told.mockRestore();
    // Keeps a walk that hardly files anything from passing without having tested much.
    expect(filed).toBeGreaterThan(2);
  },
  120_000,
);
