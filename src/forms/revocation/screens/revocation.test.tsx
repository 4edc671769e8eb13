/*
 * Drives the revocation screens from sign-in to the request that reaches the test back end, with
 * the date and time picker mocked. The helpers create leave, open a route and press things by
 * their accessible names; the tests then compare the screen with the recorded requests. Faults are
 * set up just before the press they should hit, and one with `times: 1` lets the next try through.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { images, photo } from '@/host/images/index.testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { pickDateTime } from '@/ui/pickers/pickDate';

// The rest of the module stays real; just the function that would open the picker is replaced.
jest.mock('@/ui/pickers/pickDate', () => ({
  ...jest.requireActual('@/ui/pickers/pickDate'),
  pickDateTime: jest.fn(),
}));

withBackEnd();

const HANDED_IN = 'Your revocation was handed in and is waiting for approval.';
/**
 * Matches the label from its start, so it finds the leave while it is whole. After two days are
 * revoked the label says 1d and this no longer matches.
 */
const THREE_DAYS = /^Annual leave, 3d/;

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const writeReason = (text: string) => fireEvent.changeText(screen.getByLabelText(/^Details/), text);
const submitted = async () => (await requests('SubmitLeaveDeclineForm')).map(({ body }) => body);

/**
 * Waits for the element first, so it can follow a step that is still loading, and settles before
 * it returns, so callers can assert straight away.
 */
async function press(name: string | RegExp, role = 'button') {
  fireEvent.press(await screen.findByRole(role, { name }));
  await settle();
}

/**
 * The value has to be queued before the press, because the press is what calls the picker. It
 * serves one pick.
 */
async function pick(side: 'Start' | 'End', value: string) {
  jest.mocked(pickDateTime).mockResolvedValueOnce(value);
  await press(new RegExp(`^${side} time`));
}

/**
 * The photos are laid out before the album is opened, which takes them from `images.next`.
 */
async function attach(...names: string[]) {
  images.next = names.map((name) => photo(name));
  await press('Add attachment');
  await press('Choose from album');
}

/**
 * The leave is created before the screen is rendered, so that the first load of the list already
 * contains it. `dates` holds the days of the leave in order, and a negative `inDays` gives a leave
 * that has begun.
 */
async function withLeave(
  route: 'NewRevokeCloud' | 'RevokeLeaveNew' | 'RevokeLeave',
  company = 'sandbox',
  inDays = 60,
) {
  await signIn('employee', company);
  const { dates } = await command<{ dates: string[] }>('revocation/leave', { company, inDays });
  const app = await renderScreen(route);
  await settle();
  return { app, dates };
}

describe('a part of a leave', () => {
  // Cuts the three-day leave down to its first two days by moving the end to 18:00 on the second.
  // The blanks around the reason are there to show that it is trimmed.
  async function withEndMoved() {
    const opened = await withLeave('NewRevokeCloud');
    await press(THREE_DAYS);
    await press('Revoke only a part', 'switch');
    await pick('End', `${opened.dates[1]} 18:00`);
    writeReason(' Back early ');
    return opened;
  }

  test('is sent once with the whole count, and the list keeps what is left', async () => {
    const { app, dates } = await withEndMoved();
    expect(screen.getByLabelText('Time revoked, 2d')).toBeTruthy();
    // The end has already moved, so a start on the second day would leave neither side on an end
    // of the leave. The pick is refused before any amount is asked for, and `GetHours` stays at
    // the one request made for the end.
    await pick('Start', `${dates[1]} 09:00`);
    expect(screen.getByText('The part has to begin with your leave or end with it.')).toBeTruthy();
    expect(await requests('GetHours')).toHaveLength(1);

    // Both presses hit the same element with nothing awaited in between, like a quick double tap,
    // and one form may result.
    const submit = button('Submit');
    fireEvent.press(submit);
    fireEvent.press(submit);
    await screen.findByText(HANDED_IN);
    await settle();
    // `count` is 3, the amount of the whole leave, although two days are given back; the span
    // carries the part.
    expect(await submitted()).toMatchObject([
      {
        remark: 'Back early',
        IsNewAttachment: true,
        IsUseNewWorkflow: false,
        leaveList: [
          { count: 3, clearPart: true, startDTM: `${dates[0]} 09:00`, endDTM: `${dates[1]} 18:00` },
        ],
      },
    ]);
    expect(app.top().name).toBe('NewRevokeCloud');
    // The two revoked days are taken off the three, so the entry comes back as 1d.
    expect(screen.queryByRole('button', { name: THREE_DAYS })).toBeNull();
    expect(button(/^Annual leave, 1d/)).toBeTruthy();
  });

  test('becomes the whole leave again when the switch goes off', async () => {
    const { dates } = await withEndMoved();
    await press('Revoke only a part', 'switch');
    await press('Submit');
    expect(await submitted()).toMatchObject([
      { leaveList: [{ clearPart: false, endDTM: `${dates[2]} 18:00` }] },
    ]);
  });

  test('is not sent while its amount is unknown or zero', async () => {
    const { dates } = await withEndMoved();
    // Hits the request made by the next pick. The 2d on the screen belonged to the earlier span
    // and has to go, and Submit sends nothing until the amount is known.
    await command('fault', { match: 'GetHours', kind: 'refuse', text: 'The roster is locked.', times: 1 });
    await pick('End', `${dates[0]} 18:00`);
    expect(screen.getByText('The roster is locked.')).toBeTruthy();
    expect(screen.queryByLabelText('Time revoked, 2d')).toBeNull();
    await press('Submit');
    await press('Try again');
    expect(screen.getByLabelText('Time revoked, 1d')).toBeTruthy();

    // An end equal to the start of the leave passes the pick rule, since the start hasn't moved,
    // but the span from 09:00 to 09:00 holds no leave.
    await pick('End', `${dates[0]} 09:00`);
    await press('Submit');
    expect(screen.getByText('There is no leave to revoke in that time.')).toBeTruthy();
    expect(await submitted()).toEqual([]);
  });

  test('whose answer is lost is reported as unknown and stays on the screen; the list is read again', async () => {
    const { app } = await withEndMoved();
    await command('fault', { match: 'SubmitLeaveDeclineForm', kind: 'lost' });
    await press('Submit');
    await screen.findByText(/^No answer came/);
    expect(app.top().name).toBe('NewRevokeDetailCloud');
    // The back end did take the form, exactly once, though its answer was lost. That is why the
    // screen can't call it a failure.
    const forms = await command<{ items: { data: { remark?: { en: string } } }[] }[]>('forms', {});
    expect(forms.filter(({ items }) => items[0]!.data.remark?.en === 'Back early')).toHaveLength(1);
    await app.goBack();
    await settle();
    expect(screen.queryByRole('button', { name: THREE_DAYS })).toBeNull();
  });
});

test('a record with photos is not sent until every photo is up; a warning is shown', async () => {
  await withLeave('RevokeLeaveNew', 'sandbox4', -2);
  await press(THREE_DAYS);
  // Blanks alone don't count as a reason, so Submit stays disabled.
  writeReason('  ');
  expect(button('Submit')).toBeDisabled();
  writeReason('Well again');
  await attach('one', 'two');
  // One of the two uploads is refused, and the form must not go out with the other photo alone.
  await command('fault', { match: 'SaveAttachment', kind: 'refuse', text: 'The disk is full.', times: 1 });
  await press('Submit');
  expect(await submitted()).toEqual([]);

  await press('Submit');
  await screen.findByText(/This leave has begun/);
  // Two uploads in the first try and one in the second: the photo that was already up isn't sent
  // again.
  expect(await requests('SaveAttachment')).toHaveLength(3);
  const [body] = await submitted();
  expect(body).toMatchObject({
    remark: 'Well again',
    IsUseNewWorkflow: true,
    AttachmentList: [expect.any(String), expect.any(String)],
  });
  expect(body).not.toHaveProperty('IsNewAttachment');
});

describe('several records', () => {
  const WITH_PAST_LEAVE = /^Handed in. This leave has begun/;

  // `but` is ticked along with the others and then unticked, which leaves one record out of the
  // form.
  async function chooseAll(but?: RegExp) {
    await press('Select');
    expect(button('OK')).toBeDisabled();
    await press('Select all', 'checkbox');
    if (but) await press(but, 'checkbox');
    await press('OK');
    writeReason('Plans changed ');
  }

  test('keep ticks and reason after a refusal, and become one form; leave without a tick stays', async () => {
    await withLeave('NewRevokeCloud');
    // Counted before selecting starts, to compare with the number of items in the form later.
    const count = screen.getAllByRole('button', { name: / leave, / }).length;
    await chooseAll(THREE_DAYS);
    await command('fault', {
      match: 'SubmitLeaveDeclineForm',
      kind: 'refuse',
      text: 'Closed today.',
      times: 1,
    });
    await press('Submit');
    expect(screen.getByText('Closed today.')).toBeTruthy();
    // Pressed without ticking or writing anything again, so it succeeds only if the refusal kept
    // both.
    await press('Submit');
    await screen.findByText(WITH_PAST_LEAVE);
    // The refused request is recorded as well, so the last one is the one that was accepted.
    expect((await submitted()).at(-1)).toMatchObject({ remark: 'Plans changed', IsNewAttachment: true });
    expect((await command<{ items: unknown[] }[]>('forms', {})).at(-1)!.items).toHaveLength(count - 1);
    await renderScreen('NewRevokeCloud');
    const left = await screen.findAllByRole('button', { name: / leave, / });
    expect(left.map(({ props }) => props.accessibilityLabel)).toEqual([expect.stringMatching(THREE_DAYS)]);
  });

  // Columns are the company, the photos, the expected flag and the number of uploads. Where the
  // flag is false the images travel inside the form, so there is no upload request, and no photos
  // means an empty string instead of a list.
  test.each([
    ['sandbox', ['one'], true, 1],
    ['tamsel', ['one'], false, 0],
    ['flexible', ['one'], false, 0],
    ['flexible', [], false, 0],
  ])('at %s with the photos %j', async (company, names, IsNewAttachment, uploads) => {
    await withLeave('RevokeLeaveNew', company);
    await chooseAll();
    if (names.length > 0) await attach(...names);
    await press('Submit');
    await screen.findByText(WITH_PAST_LEAVE);
    expect(await requests('SaveAttachment')).toHaveLength(uploads);
    const AttachmentList = names.length > 0 ? [expect.any(String)] : '';
    expect(await submitted()).toMatchObject([{ IsNewAttachment, AttachmentList }]);
  });
});

test('a list that fails says so and can be tried again', async () => {
  await signIn();
  await command('fault', { match: 'LeaveDeclineList', kind: 'refuse', text: 'Not now.', times: 1 });
  await renderScreen('NewRevokeCloud');
  await screen.findByText('Not now.');
  await press('Try again');
  expect(screen.getAllByRole('button', { name: / leave, / })).not.toHaveLength(0);
});

test('a time range is filled in from a leave, and sent with the hours of its latest times', async () => {
  const { dates } = await withLeave('RevokeLeave');
  await press('Choose a leave');
  await press(/^Annual leave · 3d/, 'radio');
  // Three days of eight hours each.
  expect(screen.getByLabelText('Time revoked, 24')).toBeTruthy();
  writeReason('Back early');

  await command('fault', { match: 'DeclineHours', kind: 'refuse', text: 'Not now.', times: 1 });
  // The hours for the new start are refused, so the 24 from before must not be sent with it. Range
  // forms arrive under `SubmintLeave`, a different address from the one `submitted` reads.
  await pick('Start', `${dates[2]} 09:00`);
  await press('Submit');
  expect(await requests('SubmintLeave')).toEqual([]);

  await press('Try again');
  await press('Submit');
  await screen.findByText(HANDED_IN);
  // The last day alone, 09:00 to 18:00, comes to 8 hours, which shows that the amount was loaded
  // again for the changed start.
  expect(await requests('SubmintLeave')).toMatchObject([
    {
      body: {
        startDate: dates[2],
        startTime: '09:00',
        endDate: dates[2],
        endTime: '18:00',
        hours: 8,
        remark: 'Back early',
      },
    },
  ]);
});
