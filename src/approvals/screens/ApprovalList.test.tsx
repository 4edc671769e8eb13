/*
 * Drives the approval list and the history through the screen as an approver would, and checks the
 * requests sent, the sandbox's book of forms and the words on screen. Most tests start with
 * `open`, which signs in, adjusts the session and renders a route; they then press controls by
 * their English names and read back the recorded requests. Faults are ordered with `command`
 * before the step that is to meet them. `select25` and `agree` bundle steps that the batch tests
 * share.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { emit } from '@/core/events';
import { FormConsts } from '@/core/forms/FormConsts';
import { session } from '@/core/session';
import { network } from '@/host/http/index.testing';
import { command, renderScreen, requests, setClock, settle, signIn, withBackEnd } from '@/testing';
import {
  bodiesOf,
  book,
  cards,
  DECIDED,
  list,
  listedIds,
  loadMore,
  press,
  SIGN_OFF,
  signedIds,
  tap,
  typeComment,
  WAITING,
} from '../testing/desk';

withBackEnd();
afterEach(() => void jest.useRealTimers());

type List =
  'VerifyCloud' | 'VerifyCloudForTQV' | 'ManagerVerifyNewUi' | 'DirectorApprove' | 'VerifyHistoryUi';

/**
 * `prepare` runs after the login, since it edits session data that the login fills, and before the
 * rendering, so that the screen's first requests see the edits. The detail screens are stubs:
 * tests look only at the route and its parameters.
 */
async function open(route: List = 'VerifyCloud', company = 'sandbox', prepare = () => {}) {
  await signIn('manager', company);
  // Set by hand after the login, so that only 'sandbox' is on the new workflow in these tests.
  FormConsts.HasNewWorkflow = company === 'sandbox';
  prepare();
  const app = await renderScreen(route, undefined, { stubs: ['FormDetailUi', 'FormDetailTqvNewUi'] });
  await settle();
  return app;
}

/**
 * Returns a `prepare` for `open`, because the company data is there only after the login.
 */
const limitTo = (total: number) => () => {
  session.companyResponseData!.verNine!.totalNumOfSubmit = total;
};

/**
 * With pages of 10, two more pages give 30 rows, of which select-all takes the first 25, the limit
 * set here. The result is their IDs in list order, which a batch sends in chunks of 10, 10 and 5.
 */
async function select25() {
  await open('VerifyCloud', 'sandbox', limitTo(25));
  await loadMore();
  await loadMore();
  await press('Select several');
  await press('Select all', 'checkbox');
  return listedIds().slice(0, 25);
}

/**
 * The first press opens the comment prompt, the second confirms it, here without a comment.
 */
async function agree() {
  await press('Agree');
  await press('Agree');
}

/**
 * Stands for a change elsewhere in the app, to which an open list answers by reloading.
 */
const changed = () => act(async () => emit('REFRESH_CORNER_EVENT', true));

describe('requests', () => {
  // The columns are the route, the company, the fields both requests must carry, the fields
  // neither may carry, and the detail screen that a card opens.
  test.each<[List, string, object, string[], string]>([
    ['VerifyCloud', 'sandbox', { formFlag: '0', isOpenAdjustShiftForm: true }, [], 'FormDetailUi'],
    ['VerifyCloudForTQV', 'client', { formFlag: '1' }, ['isOpenAdjustShiftForm'], 'FormDetailUi'],
    ['ManagerVerifyNewUi', 'client', { formFlag: '1' }, ['isOpenAdjustShiftForm'], 'FormDetailTqvNewUi'],
    [
      'DirectorApprove',
      'sandbox',
      { IsUseNewWorkflow: true, IsOpenGetClassName: true },
      ['formFlag'],
      'FormDetailUi',
    ],
    ['DirectorApprove', 'learning', { IsUseNewWorkflow: false }, ['IsOpenGetClassName'], 'FormDetailUi'],
  ])('%s at %s', async (route, company, own, absent, detail) => {
    const app = await open(route, company);
    await press('Decided', 'tab');
    const [[waiting], [decided]] = [await bodiesOf(WAITING), await bodiesOf(DECIDED)];
    expect(waiting).toMatchObject({ ...own, Page: 1, Size: 10, count: -1, IsAcceptHighVersion: true });
    expect(decided).toMatchObject({ ...own, FormStatus: 'All' });
    for (const key of [...absent, 'FormStatus']) expect(waiting).not.toHaveProperty(key);
    for (const key of [...absent, 'IsAcceptHighVersion']) expect(decided).not.toHaveProperty(key);
    expect(decided).toHaveProperty(route === 'DirectorApprove' ? 'isUsedAccrual' : 'IsUsedAccrual');
    // The field must be true for 'learning' and undefined elsewhere; `false` would fail.
    expect(decided!.IsLearing).toBe(company === 'learning' || undefined);
    expect(screen.getByRole('tab', { name: /^Agreed\([1-9]/ })).toBeTruthy();

    await act(async () => fireEvent.press(cards()[0]!));
    expect(app.top()).toMatchObject({ name: detail, params: { bottomMenuVisible: false } });
  });

  test('only a submitted text is searched for; it resets the status and outlasts the segment', async () => {
    await open();
    await press('Decided', 'tab');
    await press(/^Sent back/, 'tab');
    const field = screen.getByPlaceholderText('Search');
    fireEvent.changeText(field, 'L V');
    // The text is typed but not submitted, so the reload that this sets off must still search for
    // nothing and keep the chosen status.
    await changed();
    await settle();
    expect((await bodiesOf(DECIDED)).at(-1)).toMatchObject({ SearchCriteria: '', FormStatus: 'REJECT' });
    fireEvent(field, 'submitEditing');
    await settle();
    // The space is dropped: 'L V' is searched for as 'LV'.
    expect((await bodiesOf(DECIDED)).at(-1)).toMatchObject({ SearchCriteria: 'LV', FormStatus: 'All' });
    // Nothing is submitted again: the search carries over to the waiting list, where it finds
    // leave forms only.
    await press('Waiting', 'tab');
    expect(new Set(list().data.map(({ item }) => item.formType))).toEqual(new Set(['PROCESSLEAVEFORM']));
  });

  test('without the rights the list still loads, and a batch asks for them again', async () => {
    await command('fault', { match: 'getFormApproveAuth', kind: 'refuse', times: 1 });
    await open('VerifyCloud', 'sandbox2');
    await press('Select several');
    expect(screen.queryByRole('button', { name: 'Refuse' })).toBeNull();
    const ids = listedIds();
    await press('Select all', 'checkbox');
    await agree();
    expect(signedIds()).toEqual([ids]);
  });

  test('forms that need no rights can be signed while the rights can’t be had', async () => {
    await command('fault', { match: 'getFormApproveAuth', kind: 'refuse' });
    await open('ManagerVerifyNewUi', 'client');
    await press('Select several');
    const ids = listedIds();
    await press('Select all', 'checkbox');
    await agree();
    expect(signedIds()).toEqual([ids]);
  });

  test('a tap on the segment that is shown starts it afresh', async () => {
    await open();
    await press('Select several');
    await press('Waiting', 'tab');
    // The second request is the fresh start, and the button being back shows that batch mode has
    // ended.
    expect(await requests(WAITING)).toHaveLength(2);
    expect(screen.getByRole('button', { name: 'Select several' })).toBeTruthy();
  });

  test('the older list searches on a page of its own, with the text as typed', async () => {
    const app = await open('DirectorApprove');
    await press('Search by form number');
    // There is no submit here: this page searches as the text changes, and keeps the space that
    // the main list drops.
    fireEvent.changeText(await screen.findByPlaceholderText('Search by form number'), 'LV 2');
    await screen.findByText('No forms', { exact: false });
    expect((await bodiesOf(WAITING)).at(-1)).toMatchObject({ SearchCriteria: 'LV 2', FormStatus: 'All' });
    fireEvent.changeText(screen.getByPlaceholderText('Search by form number'), 'LV2');
    fireEvent.press((await screen.findAllByText(/^Leave request \//))[0]!);
    expect(app.top()).toMatchObject({ name: 'FormDetailUi', params: { bottomMenuVisible: true } });
  });

  test('the same search can be submitted again after a failure', async () => {
    await open('DirectorApprove');
    await press('Search by form number');
    await command('fault', { match: WAITING, kind: 'refuse', text: 'Busy', times: 1 });
    fireEvent.changeText(await screen.findByPlaceholderText('Search by form number'), 'LV');
    await screen.findByText('Busy');
    // The text hasn't changed since the refused request, so the submit has to send it again by
    // itself.
    fireEvent(screen.getByPlaceholderText('Search by form number'), 'submitEditing');
    await screen.findAllByText(/^Leave request \//);
  });
});

describe('selection', () => {
  test('a tick beyond the limit is refused', async () => {
    await open('VerifyCloud', 'sandbox', limitTo(2));
    await press('Select several');
    for (const card of cards().slice(0, 3)) await act(async () => fireEvent.press(card));
    expect(screen.getByText('You can select up to 2 forms at a time.')).toBeTruthy();
    expect(
      cards()
        .map((card) => card.props.accessibilityState.checked)
        .slice(0, 3),
    ).toEqual([true, true, false]);
  });

  // `places` are the rows signed under a limit of 3. The main list starts from the top and drops
  // the eighth form; the older list keeps the tick already made and fills up with the first two.
  // IDs go out in row order, so the eighth comes last.
  test.each([
    ['VerifyCloud', [0, 1, 2]],
    ['DirectorApprove', [0, 1, 7]],
  ] as const)('select-all in %s after a tick on the eighth form', async (route, places) => {
    await open(route, 'client', limitTo(3));
    const ids = listedIds();
    await press('Select several');
    await act(async () => fireEvent.press(cards()[7]!));
    await press('Select all', 'checkbox');
    await agree();
    expect(signedIds()).toEqual([places.map((place) => ids[place])]);
  });

  test.each([
    ['VerifyCloud', [['Filter'], ['Overtime request'], ['OK']]],
    ['DirectorApprove', [['Form type'], ['Overtime', 'radio']]],
  ] as const)('select-all in %s signs only the type that was filtered for', async (route, choice) => {
    await open(route, 'client');
    for (const [name, role] of choice) await press(name, role);
    await press('Select several');
    await press('Select all', 'checkbox');
    await agree();
    const signed = (await book('client')).filter(({ workItemId }) => signedIds().flat().includes(workItemId));
    expect(new Set(signed.map(({ type }) => type))).toEqual(new Set(['PROCESSOVERTIMEFORM']));
  });

  // Without 'istickLook' the phone changes, whose IDs end in '|2', aren't listed at all; without
  // 'istickExamine' they are on show but can't be selected. Either way select-all signs everything
  // else.
  test.each(['istickLook', 'istickExamine'])('without %s no change of phone is signed', async (name) => {
    await open('VerifyCloud', 'sandbox', () => {
      session.loginResponseData!.SysParaInfo![name] = 'N';
    });
    for (let page = 1; page < 4; page += 1) await loadMore();
    expect(listedIds().some((id) => id.endsWith('|2'))).toBe(name !== 'istickLook');
    const others = listedIds().filter((id) => !id.endsWith('|2'));
    await press('Select several');
    await press('Select all', 'checkbox');
    await agree();
    expect(signedIds().flat()).toEqual(others);
  });

  test('the rows stand still while forms are selected, and catch up afterwards', async () => {
    await open();
    await press('Select several');
    await loadMore();
    await changed();
    await settle();
    // Still just the first page: neither the scroll nor the change asked for anything. Leaving
    // batch mode then makes up for the change with one request.
    expect(await requests(WAITING)).toHaveLength(1);
    await press('Cancel');
    expect(await requests(WAITING)).toHaveLength(2);
  });
});

describe('a batch', () => {
  test('with a failing chunk is sent once, tells what went through and reloads once', async () => {
    const ids = await select25();
    // The thirteenth form is decided on the back end first, so that the second chunk, which holds
    // it, fails as a whole.
    const { number } = (await book()).find(({ workItemId }) => workItemId === ids[12])!;
    await command('forms/decide', { number, type: 'R' });
    await command('fault', { match: SIGN_OFF, kind: 'late', ms: 100 });
    await press('Agree');
    await tap('Agree');
    // Neither a press on the progress text nor another press on Agree may close the progress bar
    // or start a second run.
    fireEvent.press(screen.getByText('Saving…'));
    expect(screen.getByText('Saving…')).toBeTruthy();
    await act(async () => fireEvent.press(screen.getByText('Agree', { includeHiddenElements: true })));
    await settle();

    // Three requests in all: the extra press sent nothing, and the failure in the middle didn't
    // stop the third chunk.
    expect(signedIds()).toEqual([ids.slice(0, 10), ids.slice(10, 20), ids.slice(20)]);
    expect(screen.getByText(/Done: 15\s+Failed: 10\s+This form is not waiting/)).toBeTruthy();
    // Pages 1 to 3 come from `select25`; the single 1 at the end is the one reload.
    expect((await bodiesOf(WAITING)).map(({ Page }) => Page)).toEqual([1, 2, 3, 1]);
    await press('OK');
    // The 15 signed forms are gone, so the failed chunk heads the list, without the form that was
    // decided elsewhere: 9 of its 10.
    expect(listedIds().slice(0, 9)).toEqual(ids.slice(10, 20).filter((id) => id !== ids[12]));
  });

  test('whose answer is lost says so, and is not sent again', async () => {
    await select25();
    await command('fault', { match: SIGN_OFF, kind: 'lost', times: 1 });
    await agree();
    expect(screen.getByText(/Done: 15\s+No answer \(may be done\): 10/)).toBeTruthy();
    expect(signedIds()).toHaveLength(3);
  });

  test('without a network says that nothing was sent', async () => {
    await open();
    await press('Select several');
    await press('Select all', 'checkbox');
    // The network state below is only a note in the session, so the request itself is made to fail
    // by a fault.
    await command('fault', { match: SIGN_OFF, kind: 'status', status: 500 });
    session.netinfo = { isConnected: false };
    await agree();
    expect(screen.getByText('Your decision was not recorded')).toBeTruthy();
    expect(screen.getByText(/^Failed: 10\s+Your phone has no network, so nothing was sent/)).toBeTruthy();
  });

  test('that loses the network on the way doesn’t say that nothing was sent', async () => {
    await select25();
    // Runs once, since it clears itself. The first chunk has gone through by then, and the other
    // two, of 10 and 5, make the 15 that failed.
    network.hold = async () => {
      network.hold = undefined;
      await command('fault', { match: SIGN_OFF, kind: 'status', status: 500 });
      session.netinfo = { isConnected: false };
    };
    await agree();
    expect(screen.getByText(/^Done: 10\s+Failed: 15\s+Can't reach the server/)).toBeTruthy();
    expect(screen.queryByText(/nothing was sent/)).toBeNull();
  });

  test('leaves no signed form on show when the reload fails', async () => {
    await open();
    await press('Select several');
    await press('Select all', 'checkbox');
    // Ordered after the first page has loaded, so it hits the reload that follows the batch.
    await command('fault', { match: WAITING, kind: 'refuse', times: 1 });
    await agree();
    expect(cards()).toEqual([]);
    await press('Try again');
    expect(cards()).toHaveLength(10);
  });

  test('stops when the session ends', async () => {
    const [first] = await select25();
    await command('fault', { match: SIGN_OFF, kind: 'late', ms: 1000, times: 1 });
    await press('Agree');
    await tap('Agree');
    await act(async () => {
      // Polls the back end until it has booked the first form, so that the session ends after the
      // first chunk was decided but before its late answer comes.
      while ((await book()).some((form) => form.workItemId === first && form.waitsFor.includes('manager')));
      await command('expire', {});
    });
    await settle();
    expect(
      screen.getByText(/Done: 10\s+Not sent \(session ended\): 15/, { includeHiddenElements: true }),
    ).toBeTruthy();
    // The second chunk is the one that meets the ended session and counts as not sent; the third
    // is held back. Together they make the 15.
    expect(await requests(SIGN_OFF)).toHaveLength(2);
  });

  test('stops when the back end no longer takes the session', async () => {
    await select25();
    await command('fault', { match: SIGN_OFF, kind: 'status', status: 401 });
    await agree();
    expect(screen.getByText(/Failed: 10\s+Not sent \(session ended\): 15/)).toBeTruthy();
    expect(await requests(SIGN_OFF)).toHaveLength(1);
  });

  test('needs forms, and a comment of its own where one is required', async () => {
    await open('VerifyCloud', 'sandbox', () => {
      session.loginResponseData!.SysParaInfo!.IsNeedApproveComment = 'Y';
    });
    await press('Select several');
    await press('Agree');
    expect(screen.getByText('Select at least one form.')).toBeTruthy();
    await press('Select all', 'checkbox');
    await press('Send back');
    // This comment is typed for Send back and then cancelled; the prompt for Agree must not take
    // it over.
    typeComment('no');
    await press('Cancel');
    await agree();
    expect(screen.getByText('Please enter your comment')).toBeTruthy();
    expect(signedIds()).toEqual([]);
  });

  test('waits for the company’s rules for comments, which the login couldn’t have', async () => {
    const match = 'GetSysParaInfo';
    // The login's own request for the rules fails, so the batch has to ask for them itself.
    await command('fault', { match, kind: 'status', status: 500 });
    await open();
    // The delay would let a prompt that doesn't wait accept an empty comment; the complaint below
    // shows that it waited.
    await command('fault', { match, kind: 'slow', ms: 500 });
    await tap('Select several');
    await tap('Select all', 'checkbox');
    await press('Send back');
    await press('Send back');
    expect(screen.getByText('Please enter your comment')).toBeTruthy();
    await press('Cancel');
    await agree();
    expect(signedIds()).toHaveLength(1);
  });

  test('of forms that cannot be refused sends nothing', async () => {
    await open('ManagerVerifyNewUi', 'client');
    await press('Select several');
    await press('Select all', 'checkbox');
    await press('Refuse');
    typeComment('no');
    await press('Refuse');
    expect(screen.getByText('“Refuse” is not open to you for the selected forms.')).toBeTruthy();
    expect(screen.getByRole('button', { name: 'Select several' })).toBeTruthy();
    expect(signedIds()).toEqual([]);
  });

  test.each(['sandbox', 'sandbox1', 'sandbox2', 'sandbox4'])('of the older list at %s', async (company) => {
    await open('DirectorApprove', company);
    for (let page = 1; page < 4; page += 1) await loadMore();
    const ids = listedIds();
    await press('Select several');
    await press('Select all', 'checkbox');
    await press('Send back');
    typeComment('Not now');
    await press('Send back');
    expect(screen.getByText('Your decision was recorded.')).toBeTruthy();
    const stillOpen = (await book(company)).filter(
      ({ status, workItemId }) => status === 'ACTIVE' && ids.includes(workItemId),
    );
    expect(stillOpen).toEqual([]);
  });
});

describe('the history', () => {
  test('is reached from the older list of the companies that have no segments', async () => {
    const app = await open('DirectorApprove', 'brevik');
    expect((await bodiesOf(WAITING))[0]).toMatchObject({ IsAcceptHighVersion: false });
    expect(screen.queryByRole('button', { name: 'Select several' })).toBeNull();
    await press('History');
    expect(app.top().name).toBe('VerifyHistoryUi');
    await press('Filter');
    for (const chip of ['Overtime', 'Leave', 'Sent back', 'Last month', 'OK']) await press(chip);
    // This company's history sends its criteria in the query of the URL, not in a body. The host
    // is there only to make the URL parseable.
    const query = new URL((await requests(`V5/Approve`)).at(-1)!.url, 'http://x').searchParams;
    expect(Object.fromEntries(query)).toMatchObject({
      formType: 'PROCESSOVERTIMEFORM|PROCESSLEAVEFORMV1',
      formStatus: 'REJECT',
      monthIndex: '-1',
    });
  });

  test('starts with this month, and Reset returns to it', async () => {
    await open('VerifyHistoryUi');
    await press('Filter');
    for (const chip of ['Leave', 'Last month', 'Reset']) await press(chip);
    // The first request comes from opening the screen, with the month as the number 0, the second
    // from Reset, with the panel's string '0'. Pressing Leave and Last month sends nothing by
    // itself.
    const all = { formType: 'All', formStatus: 'All', page: 1, latestDateTime: '', totalCount: -1 };
    expect(await bodiesOf(DECIDED)).toMatchObject([
      { ...all, monthIndex: 0 },
      { ...all, monthIndex: '0' },
    ]);
  });
});

test('a list that is still open in a new month asks for that one as well', async () => {
  // Months count from 0, so 4 is May. An hour later June has begun, and the end of the range must
  // move from the last day of May to that of June.
  setClock(new Date(2026, 4, 31, 23, 30));
  await open();
  setClock(new Date(2026, 5, 1, 0, 30));
  await changed();
  await settle();
  expect((await bodiesOf(WAITING)).map(({ EndDate }) => EndDate)).toEqual(['2026-05-31', '2026-06-30']);
});

describe('forms that have waited for months', () => {
  const hint = 'Older forms are found with the filter.';
  const later = async () => {
    // The book is asked for first, so that the forms are there before the clock moves on by 100
    // days.
    await book();
    setClock(new Date(Date.now() + 100 * 24 * 60 * 60 * 1000));
  };

  test('are found as the empty list says, which then says it no more', async () => {
    await later();
    await open();
    expect(cards()).toEqual([]);
    screen.getByText(hint);
    for (const name of ['Filter', 'Last two months', 'OK']) await press(name);
    expect(cards()).toHaveLength(10);
    const field = screen.getByPlaceholderText('Search');
    fireEvent.changeText(field, 'nobody');
    fireEvent(field, 'submitEditing');
    await settle();
    screen.getByText('No forms here');
    expect(screen.queryByText(hint)).toBeNull();
  });

  test('aren’t told to be missing by the search for their number', async () => {
    await later();
    const { number } = (await book()).find(({ waitsFor }) => waitsFor.includes('manager'))!;
    await open('DirectorApprove');
    await press('Search by form number');
    fireEvent.changeText(await screen.findByPlaceholderText('Search by form number'), number);
    await screen.findByText('No forms here');
    // The form exists but lies outside the range searched, so the page must point to the filter as
    // well as say that it found none.
    screen.getByText(hint);
  });
});
