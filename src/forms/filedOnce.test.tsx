/*
 * Checks that a form is filed once even when the answer to its submission gets lost. Each kind of
 * form has a step that prepares it and returns a `Submit`, which can be run again with the same
 * entries. Faults planted at the test back end lose, refuse or fail requests whose path matches,
 * and the back end's own count of forms tells what was really filed. The last tests cover the
 * message shown without a network and a later visit with equal entries.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { session } from '@/core/session';
import { images, photo } from '@/host/images/index.testing';
import { applyForSwap, getPoolPage, getShiftsToOffer, getShiftsToSwap, offerShift } from '@/schedule/testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { pickClock, press, row } from './overtime/testing/rows';

// Both date pickers answer at once without opening, so a tap on a date row is enough to fill it
// in. The rest of the module stays real.
jest.mock('@/ui/pickers/pickDate', () => ({
  ...jest.requireActual('@/ui/pickers/pickDate'),
  pickDate: async () => mockDay,
  pickDateTime: async () => `${mockDay} 18:00`,
}));
/**
 * Jest lifts `jest.mock` above the other code and lets its factory refer to outer variables only
 * if their names start with `mock`. The value is read when a picker is called, and by then this
 * line has run.
 */
const mockDay = dayjs().add(2, 'day').format('YYYY-MM-DD');

jest.setTimeout(60_000);
withBackEnd();

const type = (title: string, text: string) => fireEvent.changeText(row(title), text);
async function tap(title: string) {
  fireEvent.press(row(title));
  await settle();
}
async function choose(title: string, option: string) {
  await tap(title);
  await press(option, 'radio');
}

/**
 * Sends what has been prepared. Running it again is another try at the same form, not a new one.
 */
type Submit = () => Promise<unknown>;

/**
 * Returns a function and runs nothing yet, so the table below can be built before anyone has
 * signed in. The entries are made after the screen has settled.
 */
const onScreen =
  (route: Parameters<typeof renderScreen>[0], fillIn?: () => Promise<void>) => async (): Promise<Submit> => {
    await renderScreen(route, undefined);
    await settle();
    await fillIn?.();
    return () => press('Submit');
  };

const leave = onScreen('LeaveApply', async () => type('Details', 'Moving house'));

/**
 * `path` serves both to aim the fault and to find the requests afterwards. The two kinds of trip
 * share one path.
 */
const forms: [name: string, company: string, path: string, prepare: () => Promise<Submit>][] = [
  ['leave', 'sandbox', 'SubmitEmployeeLeave', leave],
  [
    'overtime',
    'sandbox4',
    'submitEmployeeOverTime',
    onScreen('OvertimeApplyCloud', async () => {
      await pickClock('End time', '20:00');
      // The total has to be there before the form is submitted, and it follows from the end time.
      await screen.findByLabelText('Total hours, 1.50');
    }),
  ],
  [
    'a trip',
    'sandbox2',
    'TravelFormRequest',
    onScreen('OnBusinessCloud', async () => {
      type('Destination', 'Ningbo');
      await press(/^Project code/);
      await press('P-2118 Own brand');
      await tap('End time');
      type('Purpose', 'Fair');
      type('Itinerary', 'There and back');
    }),
  ],
  [
    'a trip in the older form',
    'sandbox0',
    'TravelFormRequest',
    onScreen('OnBusiness', async () => {
      type('Place of work', 'Ningbo');
      type('What is planned', 'Fair');
    }),
  ],
  [
    'a revocation',
    'sandbox',
    'SubmitLeaveDeclineForm',
    async () => {
      // Creates the leave at the back end first, so that the screen finds it when it opens.
      await command('revocation/leave', { company: 'sandbox', inDays: 60 });
      return onScreen('NewRevokeCloud', async () => {
        await press(/^Annual leave, 3d/);
        fireEvent.changeText(screen.getByLabelText(/^Details/), 'Back early');
      })();
    },
  ],
  [
    'an appeal',
    'sandbox',
    'SubmitEmployeeExceptionForm',
    async () => {
      // Replaces the employee whom the test has signed in, as this appeal starts from the
      // manager's list.
      await signIn('manager');
      await renderScreen('MyAbnormalList', { period: 1, type: 'LATE' });
      await press('Appeal');
      await press(/^Reason for appeal/);
      await press('Forgot to punch', 'radio');
      return () => press('Submit');
    },
  ],
  [
    'a resignation',
    'client',
    'resignation/apply',
    onScreen('EmployeeResignCloud', async () => {
      await tap('Last day');
      await choose('Reason for leaving', 'Family');
    }),
  ],
  [
    'shorter hours',
    'client',
    'SubmitShortening',
    onScreen('ShorterWorkHour', async () => {
      await choose('Reason', 'Pregnancy');
      await tap('Start date');
      await tap('End date');
      images.next = [photo('proof')];
      await press('Add attachment');
      await press('Choose from album');
    }),
  ],
  [
    'store support',
    'flexible',
    'InsertSupport',
    onScreen('StoreSupport', async () => {
      await press(/^Employee no/);
      await press(/^Mia Zhou/);
      await press(/^Supported unit/);
      await press('R2-Logistics', 'checkbox');
      await press('Confirm');
      await tap('Start date');
      await tap('End date');
      type('Note', 'Stocktaking');
    }),
  ],
  [
    'a shift offer',
    'sandbox',
    'SubmitShiftDemand',
    async () => {
      const [shift] = await getShiftsToOffer('');
      // These two kinds call the service without a screen. A lost or refused answer rejects here,
      // and the test has to go on after it to count the forms.
      return () => offerShift(shift!, 'Dentist').catch(() => {});
    },
  ],
  [
    'a swap',
    'sandbox',
    'SubmitShiftFormRequest',
    async () => {
      const [offer] = (await getPoolPage(0, 1, '', '')).rows;
      const [mine] = await getShiftsToSwap(offer!.id, '');
      return () => applyForSwap(mine!, offer!.id, 'Dentist').catch(() => {});
    },
  ],
];

const count = async (company: string) => (await command<unknown[]>('forms', { company })).length;

test.each(forms)('%s is filed once after a lost answer', async (_, company, path, prepare) => {
  await signIn('employee', company);
  const submit = await prepare();
  const before = await count(company);
  // The form arrives and is stored, only its answer goes missing. That is why the count is already
  // one higher after the first try.
  await command('fault', { match: path, kind: 'lost', times: 1 });
  // Without a network the request layer repeats ordinary requests by itself.
  session.netinfo = { isConnected: false };
  await submit();
  session.netinfo = { isConnected: true };
  expect(await count(company)).toBe(before + 1);

  // Hits the second try only. The third goes through and must be recognised as the form that was
  // filed at first.
  await command('fault', { match: path, kind: 'refuse', text: 'Busy', times: 1 });
  await submit();
  await submit();
  const tries = await requests(path);
  // Lost, refused, accepted: one request for each submit. A fourth would mean that something
  // repeated a submission by itself.
  expect(tries).toHaveLength(3);
  // Under a new id, it would be filed again or refused as an overlap.
  expect(tries[2]).not.toHaveProperty('note');
  expect(await count(company)).toBe(before + 1);
});

test('without a network nothing was sent, unless an earlier try may have arrived', async () => {
  await signIn();
  const submit = await leave();
  const fault = { match: 'SubmitEmployeeLeave', kind: 'status', status: 500 };
  await command('fault', fault);
  const [unsent, unclear] = [/has no network, so nothing was sent/, /may or may not have been handed in/];
  // The order matters. The first try never left the device, the second ended in a 500 that leaves
  // its fate open, and that doubt has to outlast the third, although the third wasn't sent either.
  for (const [isConnected, told] of [
    [false, unsent],
    [true, unclear],
    [false, unclear],
  ] as const) {
    session.netinfo = { isConnected };
    await submit();
    expect(screen.getByText(told)).toBeTruthy();
  }

  // One that goes through ends the doubt.
  await command('fault', { ...fault, times: 0 });
  session.netinfo = { isConnected: true };
  await submit();
  const submitNext = await leave();
  await command('fault', fault);
  // A fresh form without a network is back to the plain message, since the doubt belonged to the
  // one before.
  session.netinfo = { isConnected: false };
  await submitNext();
  expect(screen.getByText(unsent)).toBeTruthy();
});

test('the same entries on a later visit are a new form, not the answer to an old one', async () => {
  await signIn();
  const before = await count('sandbox');
  const app = await renderScreen('LeaveApply');
  await settle();
  await command('fault', { match: 'SubmitEmployeeLeave', kind: 'lost', times: 1 });
  type('Details', 'Moving house');
  await press('Submit');
  await command('forms/decide', { type: 'R', comment: 'Not now' });
  // Leaving the screen has to end the link with the first try. If it lived on, the next submit
  // would count as a repeat and no second form would be filed.
  await app.goBack();

  await app.open('LeaveApply', undefined);
  await settle();
  type('Details', 'Moving house');
  await press('Submit');
  // One for the first visit, whose form arrived although its answer was lost, and one for the
  // second.
  expect(await count('sandbox')).toBe(before + 2);
});
