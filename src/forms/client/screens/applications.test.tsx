/*
 * Runs the application forms from the user's side: each test opens a screen by route name, works
 * it through labels and roles and, where something is sent, compares the saveData that went out.
 * The helpers set the pace: press, choose and attach wait for things to settle, while type and a
 * bare fireEvent don't. A fault set with command must be in place before the request it is meant
 * for. Since toMatchObject compares array lengths, each list of sent bodies also proves how many
 * there were.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getYear } from '@/core/dates';
import { images, photo } from '@/host/images/index.testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { pickDay } from '../../overtime/testing/rows';

withBackEnd();
beforeEach(() => signIn('employee', 'client'));

/**
 * The label must go on with a star, a comma or nothing, so Bank doesn't find Bank account. title
 * is read as a pattern: with an escaped star, Amount finds the required field and skips the total
 * row, which bears the same title unstarred.
 */
const field = (title: string, nth = 0) => screen.getAllByLabelText(new RegExp(`^${title}( \\*)?(,|$)`))[nth]!;
const type = (title: string, text: string, nth = 0) => fireEvent.changeText(field(title, nth), text);

/**
 * Waits until at least one matching button is there, then takes the nth, counted from 0.
 */
async function press(name: string | RegExp, nth = 0) {
  fireEvent.press((await screen.findAllByRole('button', { name }))[nth]!);
  await settle();
}
/**
 * The tap on the field opens the options, so the radio button is awaited and not looked up at
 * once.
 */
async function choose(title: string, option: string, nth = 0) {
  fireEvent.press(field(title, nth));
  fireEvent.press(await screen.findByRole('radio', { name: option }));
  await settle();
}
/**
 * The picture is queued before the album is opened, so that there is one to choose. nth counts the
 * Add attachment buttons on screen, not the entries.
 */
async function attach(nth = 0) {
  images.next = [photo('proof')];
  await press('Add attachment', nth);
  await press('Choose from album');
}
/**
 * Relative to today, so the chosen days stay in the future as the years pass.
 */
const nextYear = getYear() + 1;
const sent = async (path: string) =>
  (await requests(path)).map(({ body }) => (body as { saveData: object }).saveData);

/**
 * Fills in just the two required fields, which is enough to submit; tests add more where they need
 * it.
 */
async function fillInResignation(params?: { skin: 'older' }) {
  const app = await renderScreen('EmployeeResignCloud', params);
  await screen.findByText('Last day', { exact: false });
  await pickDay('Last day', `${nextYear}-03-31`);
  await choose('Reason for leaving', 'Family');
  return app;
}

test('a resignation goes out once, with the whole account number and the photo that was still on its way', async () => {
  const app = await fillInResignation({ skin: 'older' });
  type('Bank account', '0622202020011223344');
  type('Bank', 'ICBC');
  type('Other', 'My course begins in spring.');
  type('Emergency contact', 'Mei Lin');
  type('Contact number', ' 13800000021 ');
  // Set before the photo is chosen, so its upload is slowed by 600 ms and still running when
  // Submit is pressed.
  await command('fault', { match: 'upload-app', kind: 'slow', ms: 600 });
  images.next = [photo('card')];
  await press('Add attachment');
  // Pressed directly, because press would wait for things to settle and might let the upload
  // finish.
  fireEvent.press(screen.getByRole('button', { name: 'Choose from album' }));
  await screen.findByLabelText('Photo 1');
  const submit = screen.getByRole('button', { name: 'Submit' });
  fireEvent.press(submit);
  // The second tap follows with no wait in between; the single element expected below shows that
  // one request went out.
  fireEvent.press(submit);
  await screen.findByText('Your resignation was handed in.');
  // The phone number was typed with spaces around it and goes out trimmed behind its area code.
  // The photo has its entry in files although Submit was pressed during the upload.
  expect(await sent('resignation/apply')).toMatchObject([
    {
      resignationDate: `${nextYear}-03-31`,
      reason: 'family',
      remark: 'My course begins in spring.',
      linkName: 'Mei Lin',
      accountName: '0622202020011223344',
      bankName: 'ICBC',
      telePhone: '+86 13800000021',
      files: [expect.any(String)],
    },
  ]);
  await waitFor(() => expect(app.top().name).toBe('Opener'));
});

test('a failed list is asked for again on a tap; after a lost answer the entries stay', async () => {
  // With times at 1 the first lookup fails and the next succeeds, so the tap on the reason inside
  // fillInResignation has to load the list anew.
  await command('fault', { match: 'lookup-app', kind: 'refuse', text: 'Not now', times: 1 });
  const app = await fillInResignation();
  // The request arrives but its answer is lost, so the app can't know the outcome. It must neither
  // send again nor leave the form: one request and the same screen are expected.
  await command('fault', { match: 'resignation/apply', kind: 'lost' });
  await press('Submit');
  expect(await screen.findByText(/Look in My forms/)).toBeTruthy();
  expect([app.top().name, (await sent('resignation/apply')).length]).toEqual(['EmployeeResignCloud', 1]);
  expect(screen.getByText('Family')).toBeTruthy();
});

test('a pregnancy that lasts is taken up with its due date fixed, and ends as "not pregnant"', async () => {
  const app = await renderScreen('PregnancyApply');
  await screen.findByText('Weeks of pregnancy');
  await pickDay('Due date', `${nextYear}-05-20`);
  fireEvent.press(screen.getByRole('switch'));
  type('Emergency contact', 'Mei Lin');
  await attach();
  await press('the declaration');
  // Refusing leaves the declaration unconfirmed, so the next Submit stops with a message and sends
  // nothing; the two bodies expected at the end bear that out.
  await press('Refuse');
  await press('Submit');
  expect(screen.getByText('Please confirm the declaration.')).toBeTruthy();
  await press('the declaration');
  await press('Confirm');
  await press('Submit');

  // Opened anew, the form takes its due date and switch from what was saved before, and the due
  // date can no longer be changed.
  await app.open('PregnancyApply');
  expect(await screen.findByRole('switch', { checked: true })).toBeTruthy();
  expect(field('Due date')).toBeDisabled();
  // This fills miscarriageDate, which hides the declaration.
  await pickDay('End of pregnancy', `${nextYear}-02-11`);
  expect(screen.queryByRole('checkbox')).toBeNull();
  // Clearing the date brings the declaration back unconfirmed and leaves the switch off, which is
  // why the switch is pressed again below.
  await press('Clear End of pregnancy');
  fireEvent.press(screen.getByRole('checkbox', { checked: false }));
  fireEvent.press(screen.getByRole('switch'));
  // The birth turns the switch off once more, hence pregnant-n in the second body. The declaration
  // is still unconfirmed, and Submit goes through all the same.
  await pickDay('Gave birth on', `${nextYear}-05-17`);
  await attach();
  await press('Submit');
  expect(await sent('pregnancyInfo/apply')).toMatchObject([
    { expectedDeliverDate: `${nextYear}-05-20`, pregnancyStatus: 'pregnant-y', linkName: 'Mei Lin' },
    {
      expectedDeliverDate: `${nextYear}-05-20`,
      pregnancyStatus: 'pregnant-n',
      actualDeliverDate: `${nextYear}-05-17`,
      gestationEndDate: '',
      linkName: 'Mei Lin',
    },
  ]);
});

test('a miscarriage is reported without the declaration', async () => {
  await renderScreen('PregnancyApply');
  await screen.findByText('Weeks of pregnancy');
  await pickDay('Due date', `${nextYear}-05-20`);
  // Turned on first, so that pregnant-n in the body can only come from the date entered next.
  fireEvent.press(screen.getByRole('switch'));
  await pickDay('End of pregnancy', `${nextYear}-02-11`);
  await attach();
  await press('Submit');
  await screen.findByText('Pregnancy notice saved');
  expect(await sent('pregnancyInfo/apply')).toMatchObject([
    { pregnancyStatus: 'pregnant-n', actualDeliverDate: '', gestationEndDate: `${nextYear}-02-11` },
  ]);
});

test('without the values for yes and no a pregnancy can’t be sent, only tried again', async () => {
  // The refused lookup is one the screen needs before it shows the form, so there is no Submit
  // button until a second try succeeds.
  await command('fault', { match: 'lookup-app', kind: 'refuse', text: 'Not now', times: 1 });
  await renderScreen('PregnancyApply');
  await screen.findByText('Not now');
  expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
  await press('Try again');
  expect(screen.getByRole('button', { name: 'Submit' })).toBeTruthy();
});

// Both cases fill in the same form with a gift. The second then moves on to an occasion without
// one, and the gift, its id and its address must go out empty instead of keeping what was entered.
test.each([
  [
    'is the option that was picked',
    false,
    {
      eventTypeDetailId: 'child-wedding',
      GiftId: 'flowers',
      gift: 'Flowers',
      giftLocation: 'Lakeside Road',
      subsidyCompanyFund: 1000,
    },
  ],
  [
    'goes when the occasion has none',
    true,
    { eventTypeDetailId: 'own-child', GiftId: '', gift: '', giftLocation: '' },
  ],
])(
  'a gift %s',
  async (_, changesMind, body) => {
    await renderScreen('CongratulationApply');
    await screen.findByText('From the company');
    fireEvent.press(field('Occasion'));
    // Looked for among hidden elements too, as the default search may pass over options that are
    // hidden from accessibility.
    fireEvent.press(await screen.findByText('A child', { includeHiddenElements: true }));
    await press('Confirm');
    expect(screen.getByLabelText('From the company, 1,000.00')).toBeTruthy();
    expect(screen.getByLabelText('From the employee fund, 200')).toBeTruthy();
    fireEvent.press(field('Gift'));
    expect((await screen.findAllByRole('radio')).length).toBe(2);
    fireEvent.press(screen.getByRole('radio', { name: 'Flowers' }));
    await settle();
    type('Address for the gift', 'Lakeside Road');
    await pickDay('Date of event', `${nextYear}-06-09`);
    type('Person concerned', 'Joy');
    await choose('Relationship', 'Spouse');
    await pickDay('Their date of birth', '1991-08-23');
    await attach();
    if (changesMind) {
      fireEvent.press(field('Occasion'));
      // One increment on the first adjustable element is enough to get from child-wedding to
      // own-child.
      const [occasions] = await screen.findAllByRole('adjustable');
      fireEvent(occasions!, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
      await press('Confirm');
    }
    await press('Submit');
    await screen.findByText('Your application was handed in.');
    expect(await sent('ccSubsidy')).toMatchObject([
      {
        dateEvent: `${nextYear}-06-09`,
        appliedPersonName: 'Joy',
        relationshipId: 'spouse',
        requestBirthDate: '1991-08-23',
        displayName: 'Joy Lin',
        unitId: 'D100',
        unitName: 'Riverside store',
        jobName: 'Store associate',
        ...body,
      },
    ]);
  },
  40_000,
);

test('an entry keeps its values and its photo when the one above it is deleted', async () => {
  await renderScreen('EducationSubsidyCloud');
  await press('Add');
  type('Name', 'Anna');
  type('Amount \\*', '1500.5');
  type('Name', 'Ben', 1);
  type('Amount \\*', '20,5', 1);
  await choose('Term', 'Autumn term', 1);
  await attach(1);
  // 1500.5 and 20,5, with the comma read as a decimal point, make 1521.00.
  expect(screen.getByText('1521.00')).toBeTruthy();
  // Ben moves from place 1 to place 0, so his fields are addressed without an index from here on.
  // His term and photo were set before the move and must come along.
  await press('Delete Details 1');
  await choose('Claimed for', 'Books');
  type('School', 'Lakeside');
  type('Grade', '1');
  type('Note', 'With exercise books');
  await press('Add');
  type('Name', 'Clara', 1);
  await choose('Claimed for', 'Tuition', 1);
  type('School', 'Hillside', 1);
  type('Grade', '4', 1);
  await choose('Term', 'Spring term', 1);
  type('Amount \\*', '700', 1);
  // Ben's entry already holds the one photo it may have, so the first Add attachment button left
  // is the one in Clara's entry.
  await attach();
  await press('Submit');
  const files = [expect.any(String)];
  // The deleted 1500.5 no longer counts: 20.5 + 700 = 720.50. The total has two decimals, while
  // the entries' own amounts go out as 20.5 and 700.
  expect(await sent('childrenSubsidy')).toMatchObject([
    {
      unitId: 'D100',
      subsidyAmount: '720.50',
      personBenefitChildEdu: [
        {
          name: 'Ben',
          subsidyProjectId: 'books',
          subsidyProject: 'Books',
          school: 'Lakeside',
          grade: '1',
          termId: 'autumn',
          term: 'Autumn term',
          subsidyAmount: '20.5',
          remark: 'With exercise books',
          files,
        },
        { name: 'Clara', subsidyAmount: '700', files },
      ],
    },
  ]);
  expect(screen.getByText('Your application was handed in.')).toBeTruthy();
});

test('a language course is claimed with its dates and both amounts', async () => {
  await renderScreen('ForeignLanguageSubsidy');
  await choose('Language', 'Korean');
  type('School or institute', 'Evening school');
  await pickDay('Course starts', `${nextYear}-01-11`);
  await pickDay('Course ends', `${nextYear}-06-30`);
  // Here the comma groups thousands, giving 1200.50; in 12,5 below it is a decimal comma, giving
  // 12.50.
  type('Total tuition', '1,200.50');
  await pickDay('Claimed from', `${nextYear}-02-01`);
  await pickDay('Claimed until', `${nextYear}-03-31`);
  type('Subsidy claimed', '12,5');
  type('Note', 'Two evenings a week');
  await attach();
  // The second course keeps the dates it was created with, all of them today's, and still passes
  // the checks.
  await press('Add');
  await choose('Language', 'Japanese', 1);
  type('School or institute', 'Day school', 1);
  type('Total tuition', '900', 1);
  type('Subsidy claimed', '300', 1);
  // Index 1, unlike in the education form: these entries set no limit on photos, so the first one
  // still offers its button.
  await attach(1);
  await press('Submit');
  await screen.findByText('Your application was handed in.');
  const files = [expect.any(String)];
  expect(await sent('trainingSubsidy')).toMatchObject([
    {
      personBenefitTrainingItemViewList: [
        {
          courseId: 'ko',
          orgName: 'Evening school',
          courseStartDate: `${nextYear}-01-11`,
          courseEndDate: `${nextYear}-06-30`,
          totalAmount: '1200.50',
          settlementStartDate: `${nextYear}-02-01`,
          settlementEndDate: `${nextYear}-03-31`,
          subsidyAmount: '12.50',
          remark: 'Two evenings a week',
          files,
        },
        { courseId: 'ja', subsidyAmount: '300.00', files },
      ],
    },
  ]);
});
