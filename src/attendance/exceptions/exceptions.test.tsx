/*
 * Checks the exception list, the period chooser and the appeal forms by pressing through rendered
 * screens and then reading the requests that were sent. The smaller rules are checked on canAppeal
 * and appealProblem directly. The company code given at sign-in decides which kind of form and
 * list a test meets. Faults and session changes have to be in place before the screen or press
 * that runs into them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { Attachments } from '@/forms/common/attachments';
import { dataOf, images, photo } from '@/host/images/index.testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import * as pickers from '@/ui/pickers/pickDate';
import { bodiesOf, button, press } from '../testing';
import { type AppealRules, appealProblem, appealRules, submitExceptionApply } from './appeal';
import { canAppeal } from './canAppeal';
import { readException } from './exceptionService';

withBackEnd();
// The tests walk through several screens and requests, and one wait alone may take 20 seconds,
// well over the 5 seconds Jest allows by default.
jest.setTimeout(60_000);
// A pickTime spy would otherwise go on answering 08:55 in the tests that follow.
afterEach(() => jest.restoreAllMocks());

/**
 * Goes through the real reader, so the cases below also cover how wire values such as 0 and '0'
 * are read.
 */
const exception = (wire: object) => readException(fieldsOf(wire));
const appeals = () => bodiesOf('SubmitEmployeeExceptionFormRequst');

/**
 * Naming LATE as the type has that kind opened on arrival, which puts its Appeal button within
 * reach. A period of -1 starts on the previous pay period.
 */
async function openAppeal(company = 'sandbox', period: 1 | -1 = 1) {
  await signIn('manager', company);
  const app = await renderScreen('MyAbnormalList', { period, type: 'LATE' });
  await press('Appeal');
  return app;
}

/**
 * The photos are queued before the album is opened, because the album hands over whatever is in
 * images.next at that moment.
 */
async function addPhotos(...names: string[]) {
  images.next = names.map((name) => photo(name));
  await press('Add attachment');
  await press('Choose from album');
}

/**
 * Matched by the start of the label, so anything the label says after "Details" does not matter.
 */
const write = (text: string) => fireEvent.changeText(screen.getByLabelText(/^Details/), text);

async function chooseReason(text: string) {
  await press(/^Reason for appeal/);
  await press(text);
}

test('an appeal names the day as the back end wrote it', async () => {
  await signIn('manager');
  const record = exception({ ExceptionDate: '2024-03-04T00:00:00' });
  const appeal = { record, punchTime: '', remark: 'Late bus' };
  // Only the request counts here, so a rejected submission is ignored. The record keeps the plain
  // day for its own use, while the appeal returns the wire value with its time part.
  await submitExceptionApply(appeal, new Attachments(), appealRules()).catch(() => {});
  expect(record.date).toBe('2024-03-04');
  expect(await appeals()).toMatchObject([{ ExceptionDate: '2024-03-04T00:00:00' }]);
});

describe('the list', () => {
  // For 'other', ExpectionForm must be 0 and ExceptionVisible 1, as numbers or as text, and a
  // missing ExpectionForm does not pass for 0. The brevik row is open with a form value of 1.
  // February 2024 has 29 days, so the vornel date lies six days before 4 March and the tarvo date
  // seven.
  test.each([
    ['other', { ExpectionForm: 0, ExceptionVisible: 1 }, true],
    ['other', { ExpectionForm: '0', ExceptionVisible: '1' }, true],
    ['other', { ExpectionForm: '1', ExceptionVisible: '1' }, false],
    ['other', { ExpectionForm: '0', ExceptionVisible: '0' }, false],
    ['other', { ExceptionVisible: '1' }, false],
    ['brevik', { ExpectionForm: 1, ExceptionVisible: 1 }, true],
    ['vornel', { ExceptionDate: '2024-02-27' }, true],
    ['tarvo', { ExceptionDate: '2024-02-26', ExpectionForm: 0, ExceptionVisible: 1 }, false],
  ])('at %s, %j may be appealed on 4 March: %s', (company, wire, may) => {
    // canAppeal is not told the company, so the code is set on the tenant helper first.
    new CompanyHelper().setCompanyCode(company);
    expect(canAppeal(exception(wire), '2024-03-04')).toBe(may);
  });

  test('opens one kind at a time, and another period with all of them closed', async () => {
    await signIn('manager');
    await renderScreen('MyAbnormalListCloud', { type: 'LATE' });
    await screen.findByText(/^Punched at \d/);
    // Opening the second kind has to close LATE, whose rows are the ones with a punch time.
    fireEvent.press(button(/^No punch, /));
    expect(screen.queryByText(/^Punched at/)).toBeNull();
    screen.getByText(/^\d{4}-\d\d-\d\d \| [A-Z][a-z]{2}$/);
    await press('Previous period');
    expect(screen.queryByText('Appeal')).toBeNull();
    // Appeal is missing after the change of period only because every kind is closed; opening one
    // brings it back.
    fireEvent.press(button(/^Absent, /));
    button('Appeal');
    expect(screen.queryByText(/^Due at/)).toBeNull();
  });

  test('offers leave and trips where the company does, and the appeal only while it is open', async () => {
    await signIn('manager', 'sandbox4');
    // Has to stand between the sign-in, which supplies loginResponseData, and the render that
    // reads the module list.
    const ModuleList = ['S010030', 'S010050'].map((Id) => ({ Id, Name: '' }));
    session.loginResponseData!.ModuleListMap = [{ groupId: 'form', ModuleList }];
    const app = await renderScreen('MyAbnormalListCloud', { type: 'LATE' }, { stubs: ['LeaveApplyCloud'] });
    // Resolve unfolds the choices, Appeal opens the form and Submit returns to the list. The
    // second Resolve then shows what is left once the appeal is filed.
    for (const name of ['Resolve', 'Appeal', 'Submit', 'Resolve']) await press(name);
    button('Business trip');
    expect(screen.queryByText('Appeal')).toBeNull();
    await press('Leave');
    // The leave form must get the day in the same wire form as the appeal did, so the two are
    // compared with each other instead of with a fixed date.
    const [appeal] = await appeals();
    expect(app.top()).toMatchObject({
      name: 'LeaveApplyCloud',
      params: { ExceptionDate: appeal!.ExceptionDate },
    });
  });

  test('the period chooser hands back the choice and closes', async () => {
    await signIn();
    const callback = jest.fn();
    // LeaveLimit lies below the chooser, so there is a known screen to find once the chooser
    // closes itself.
    const app = await renderScreen(
      'PeriodChoose',
      { period: 0, callback },
      { below: [{ name: 'LeaveLimit' }] },
    );
    // The period passed in is 0, which is neither choice, and the current period is then the one
    // checked.
    expect(screen.getByRole('radio', { name: 'Current period' })).toBeChecked();
    await press('Previous period');
    expect(callback.mock.calls).toEqual([[-1]]);
    expect(app.top().name).toBe('LeaveLimit');
  });
});

describe('the newer appeal', () => {
  // The corrected time may fall on the day before, the same day or the day after, counted by
  // calendar days across month ends. Where United States clocks go forward on 10 March 2024, 9
  // March 23:50 is less than 24 hours before 11 March, yet it is two days away and refused. A time
  // without a date fails because the date is to be chosen.
  test.each([
    ['2024-11-03', '2024-11-04 00:10', true],
    ['2024-03-01', '2024-02-29 23:50', true],
    ['2024-03-11', '2024-03-09 23:50', false],
    ['2024-03-11', '2024-03-13 00:00', false],
    ['2024-03-11', '18:00', false],
  ])('an exception of %s may be corrected to %s: %s', (ExceptionDate, punchTime, may) => {
    const reason = { id: 1, text: 'Forgot', correctsTime: true };
    const appeal = { record: exception({ ExceptionDate }), reason, punchTime, remark: '' };
    // appealProblem gives undefined when nothing stands in the way. The cast allows a rules object
    // with just the two flags this case needs.
    expect(appealProblem(appeal, { hasReasons: true, choosesDate: true } as AppealRules) === undefined).toBe(
      may,
    );
  });

  test('where the date can be chosen, the punch that ends a night shift is due on the next day', async () => {
    await signIn('manager', 'sandbox4');
    // The planned punch lies on the 5th although the exception belongs to the 4th, so the form
    // must take the date from PlanPunchDate.
    const night = { ExceptionDate: '2024-03-04', PlanPunchDate: '2024-03-05', PlanPunchTime: '06:00' };
    await renderScreen('ExceptionSubmit', { attendanceData: exception(night) });
    expect(await screen.findByText('2024-03-05 06:00')).toBeTruthy();
  });

  test('sends the first reason, the picked time and each photo once; the list then shows it as appealed', async () => {
    const app = await openAppeal();
    jest.spyOn(pickers, 'pickTime').mockResolvedValue('08:55');
    await press(/^Corrected to/);
    write('  The gate was shut ');
    // Two separate picks, so the count of two uploads below also shows that the first photo is not
    // sent again with the second.
    await addPhotos('a');
    await addPhotos('b');
    await press('Submit');
    expect(await appeals()).toMatchObject([
      {
        ReasonId: 'R1',
        PlanPunchTime: '09:00',
        ActualPunchTime: expect.stringMatching(/^09:\d\d$/),
        ModifiedPunchTime: '08:55',
        Remark: 'The gate was shut',
        IsNewAttachment: true,
        AttachmentList: [expect.any(String), expect.any(String)],
      },
    ]);
    expect(await requests('SaveAttachment')).toHaveLength(2);
    expect(app.top().name).toBe('MyAbnormalList');
    screen.getByText('Appealed');
    expect(screen.queryByText('Appeal')).toBeNull();
  });

  test('a reason that allows no correction sends the planned time, and a warning is shown', async () => {
    await openAppeal('sandbox', -1);
    // The time is picked before the reason, so choosing a reason without correction has to discard
    // 08:55 again.
    jest.spyOn(pickers, 'pickTime').mockResolvedValue('08:55');
    await press(/^Corrected to/);
    await chooseReason('Out on business');
    await press('Submit');
    const [appeal] = await appeals();
    expect(appeal).toMatchObject({
      ReasonId: 'R3',
      ModifiedPunchTime: appeal!.PlanPunchTime,
      AttachmentList: [],
    });
    screen.getByText(/may miss that pay run/);
  });

  test('a lost answer is no success: the form stays, the list tells, and another press files nothing more', async () => {
    const app = await openAppeal();
    // Counted beforehand because other forms may already be on file.
    const before = (await command<unknown[]>('forms', {})).length;
    write('Snow');
    // The appeal is stored but its answer never arrives. No number of times is given, so the fault
    // lasts until it is set to 0 below.
    await command('fault', { match: 'FormRequst', kind: 'lost' });
    await press('Submit');
    await screen.findByText(/^No answer came/, undefined, { timeout: 20_000 });
    screen.getByDisplayValue('Snow');
    // The list lies beneath the form at this point, so its text is found only when hidden elements
    // are included.
    await screen.findByText('Appealed', { includeHiddenElements: true });

    await command('fault', { match: 'FormRequst', times: 0 });
    // This press closes the form as a success, yet the count stays one above the start, so no
    // second appeal was filed.
    await press('Submit');
    expect(app.top().name).toBe('MyAbnormalList');
    expect(await command('forms', {})).toHaveLength(before + 1);
  });

  test('a company that lists no reasons is sent none', async () => {
    const app = await openAppeal('discreet');
    expect(screen.queryByText('Reason for appeal')).toBeNull();
    await press('Submit');
    const [appeal] = await appeals();
    expect(appeal).toMatchObject({ ModifiedPunchTime: appeal!.PlanPunchTime });
    // The field has to be absent altogether; an empty ReasonId would fail here.
    expect(appeal).not.toHaveProperty('ReasonId');
    expect(app.top().name).toBe('MyAbnormalList');
  });

  test('until the reasons are known nothing is sent; a refusal keeps what was written', async () => {
    // Set before the form opens, since that is when the reasons are asked for. It strikes once, so
    // the retry below succeeds.
    await command('fault', { match: 'ReasonList', kind: 'refuse', text: 'Busy', times: 1 });
    const app = await openAppeal();
    write('Snow');
    await press('Submit');
    screen.getByText('Choose a reason for the appeal.');
    expect(await appeals()).toEqual([]);

    await press(/try again/i);
    await command('fault', { match: 'FormRequst', kind: 'refuse', text: 'Locked', times: 1 });
    await press('Submit');
    screen.getByText('Locked');
    screen.getByDisplayValue('Snow');
    expect(app.top().name).toBe('ExceptionSubmit');
  });
});

describe('the older appeal', () => {
  // vornel sends an empty ReasonId, while undefined for brevik means that the body has no such
  // field.
  test.each([
    ['vornel', ''],
    ['brevik', undefined],
  ])('%s needs a remark in place of a reason, and uploads at submit', async (company, ReasonId) => {
    await signIn('manager', company);
    await renderScreen('MyAbnormalListCloud', { type: company === 'vornel' ? 'Late' : 'LATE' });
    await press('Appeal');
    await addPhotos('a');
    await press('Submit');
    screen.getByText('Please fill in the details.');
    // Picking a photo uploads nothing yet, and neither does a submission that is stopped for want
    // of a remark.
    expect(await requests('SaveAttachment')).toEqual([]);

    // One character over the limit: 41 are typed and the first 40 are sent.
    write('x'.repeat(41));
    await press('Submit');
    const [appeal] = await appeals();
    expect([appeal!.ReasonId, appeal!.Remark]).toEqual([ReasonId, 'x'.repeat(40)]);
    expect(await bodiesOf('SaveAttachment')).toMatchObject([{ index: 0 }]);
    screen.getByText('Appealed');
    expect(await requests('ReasonList')).toEqual([]);
  });

  test('an older back end gets the photos in the appeal, and no reason is chosen for the person', async () => {
    await openAppeal('flexible');
    await addPhotos('a');
    await press('Submit');
    screen.getByText('Choose a reason for the appeal.');
    await chooseReason('Forgot to punch');
    await press('Submit');
    // AttachmentList carries the image data itself, and IsNewAttachment is false to match.
    expect(await appeals()).toMatchObject([
      { ReasonId: 'R1', IsNewAttachment: false, AttachmentList: [dataOf('a')] },
    ]);
    screen.getByText('Appealed');
  });

  test('takes no photos where the company has not said how many', async () => {
    await signIn('manager', 'brevik');
    session.loginResponseData!.SysParaInfo = {};
    await renderScreen('ExceptionSubmit', { attendanceData: exception({}) });
    // Waits for outstanding work, so the button is really absent and not just late.
    await settle();
    expect(screen.queryByText('Add attachment')).toBeNull();
  });
});
