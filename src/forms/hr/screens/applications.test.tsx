/*
 * Drives whole screens the way a user would and then compares the bodies that reached the test
 * back end. The helpers find rows by their label, press buttons and options, and wait for the work
 * that follows. Signing in comes before rendering, as the account and company decide which rows a
 * form shows and requires. Days are picked in the coming year, so the expected dates move along
 * with the clock.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { getCurrentYear } from '@/core/dates';
import { images, photo } from '@/host/images/index.testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { pickDay } from '../../overtime/testing/rows';

withBackEnd();

/**
 * The title becomes part of a regular expression, so a star in it has to be escaped. The label
 * must end after the title or go on with a comma; `nth` tells rows of the same title apart.
 */
const field = (title: string, nth = 0) => screen.getAllByLabelText(new RegExp(`^${title}( \\*)?(,|$)`))[nth]!;
const type = (title: string, text: string, nth = 0) => fireEvent.changeText(field(title, nth), text);
const submit = () => screen.getByRole('button', { name: 'Submit' });
/**
 * An empty list means that nothing went out to that path.
 */
const sent = async (path: string) => (await requests(path)).map(({ body }) => body);

/**
 * The last match is pressed: with two expenses on the screen, 'Add attachment' is the second
 * one's. Settling afterwards lets the effects of the press finish before the next step.
 */
async function press(name: string | RegExp, role = 'button') {
  fireEvent.press((await screen.findAllByRole(role, { name })).at(-1)!);
  await settle();
}
async function choose(title: string, option: string) {
  fireEvent.press(field(title));
  await press(option, 'radio');
}
/**
 * The picture has to be lined up before the album is opened, since the pick takes it from there.
 */
async function attach() {
  images.next = [photo('proof')];
  await press('Add attachment');
  await press('Choose from album');
}
const nextYear = Number(getCurrentYear()) + 1;
/**
 * In order: the fund, the total used and what remains.
 */
const amounts = () => screen.getAllByText(/^₩/).map(({ props }) => props.children);

describe('self-development', () => {
  beforeEach(() => signIn('employee', 'client'));

  test('totals follow the expenses exactly, and a deleted one takes its text along', async () => {
    await renderScreen('SelfDevelopment');
    await choose('Year', getCurrentYear());
    await choose('Quarter', 'Third quarter');
    type('Spent on', 'Course');
    await pickDay('Date', `${nextYear}-02-03`);
    await attach();
    await press('Add');
    await press('Add');
    type('Amount used \\*', '100.1');
    type('Amount used \\*', '200.2', 1);
    // 100.1 + 200.2 = 300.3, and 300000 - 300.3 = 299699.7. The third expense is still blank and
    // adds nothing.
    expect(amounts()).toEqual(['₩ 300000', '₩ 300.3', '₩ 299699.7']);
    type('Amount used \\*', '300000', 2);
    // The total is now above the fund, so the rest stops at 0 instead of turning negative.
    expect(amounts()).toEqual(['₩ 300000', '₩ 300300.3', '₩ 0']);
    await press('Delete Details 2');
    // The letter isn't taken, so the field keeps '100.1'. The former third expense has moved up to
    // second place with its own 300000.
    type('Amount used \\*', '100.1x');
    expect([0, 1].map((nth) => field('Amount used \\*', nth).props.value)).toEqual(['100.1', '300000']);

    type('Spent on', 'Degree', 1);
    await pickDay('Date', `${nextYear}-05-06`);
    await attach();
    await press('Submit');
    await screen.findByText('Your claim was handed in.');
    // The back end gives out the ids of the files, so only their type can be expected.
    const files = [expect.any(String)];
    expect(await sent('selfDevelopmentSubsidy')).toMatchObject([
      {
        saveData: {
          netAmount: 300_000,
          selfDevelopment: [
            { developmentContent: 'Course', usedAmount: '100.1', files },
            { developmentContent: 'Degree', usedAmount: '300000', files },
          ],
        },
      },
    ]);
  });

  test('a claim goes out without a fund that could not be loaded', async () => {
    await command('fault', { match: 'SELFDEVELOPMENT', kind: 'refuse', text: 'Closed.' });
    await renderScreen('SelfDevelopment', { skin: 'older' });
    await screen.findByText(/Your fund could not be loaded/);
    fireEvent.press(field('Year'));
    // The current year is already chosen when the form opens; the test then picks another one, to
    // see that the choice is what gets sent.
    expect(await screen.findByRole('radio', { name: getCurrentYear() })).toBeChecked();
    await press(String(nextYear - 2), 'radio');
    await choose('Quarter', 'Second quarter');
    // The emoji doesn't get through: the body below holds plain 'Course'.
    type('Spent on', 'Course📘');
    await pickDay('Date', `${nextYear}-04-17`);
    // A comma works as the decimal sign, and '12,50' is counted and sent as 12.5.
    type('Amount used \\*', '12,50');
    type('Note', 'Eight evenings');
    await attach();
    // Without a fund there is nothing to subtract from, so the first and third amounts stay blank
    // while the total is still shown.
    expect(amounts()).toEqual(['₩ ', '₩ 12.5', '₩ ']);
    await press('Submit');
    await screen.findByText('Your claim was handed in.');
    const [body] = await sent('selfDevelopmentSubsidy');
    expect(body).toMatchObject({
      saveData: {
        applyYear: String(nextYear - 2),
        applyQuarter: 'quarter-2',
        selfDevelopment: [
          {
            developmentContent: 'Course',
            developmentDate: `${nextYear}-04-17`,
            usedAmount: '12.5',
            remark: 'Eight evenings',
          },
        ],
      },
    });
    // The fund has to be absent altogether, not sent as 0 or as an empty text.
    expect(body).not.toHaveProperty('saveData.netAmount');
  });
});

test('a pregnancy fixes the shorter hours at 2, and another reason frees and empties them', async () => {
  await signIn('employee', 'client');
  await renderScreen('ShorterWorkHour');
  await screen.findByText('Emergency contact');
  // Typed first so that the choice of a pregnancy is seen to replace an entry.
  type('Hours off per day', '5');
  await choose('Reason', 'Pregnancy');
  expect(field('Hours off per day').props).toMatchObject({ value: '2', editable: false });
  await choose('Reason', 'Child care');
  // The fixed 2 must not linger as if the applicant had entered it for the new reason.
  expect(field('Hours off per day').props).toMatchObject({ value: '', editable: true });
  type('Hours off per day', '3');
  await pickDay('Start date', `${nextYear}-03-02`);
  await pickDay('End date', `${nextYear}-04-30`);
  type('Details', 'The nursery closes at five.');
  type('Emergency contact', 'Mei Lin');
  type('Contact number', '13800000021');
  await attach();
  await press('Submit');
  // The back end answers without data.
  await screen.findByText('Your request was handed in.');
  // The reason goes out as its code, the hours as a number, and the phone number with its country
  // code and a space in front.
  expect(await sent('SubmitShortening')).toMatchObject([
    {
      reasonLabel: '2',
      startDate: `${nextYear}-03-02`,
      endDate: `${nextYear}-04-30`,
      singleHours: 3,
      description: 'The nursery closes at five.',
      emergencyContactPerson: 'Mei Lin',
      emergencyContactNumber: '+86 13800000021',
    },
  ]);
});

describe('store support', () => {
  // Fills in what every company in these tests asks for. Hours, type and custom fields are left to
  // the tests, because they depend on the company.
  async function fillIn(company: string) {
    await signIn('employee', company);
    const app = await renderScreen('StoreSupport');
    await press(/^Employee no/);
    await press('Search by name or number');
    // The trailing space must not keep the search from finding anyone.
    fireEvent.changeText(await screen.findByPlaceholderText('Search by name or number'), '周敏 ');
    await press(/^Mia Zhou/);
    await press(/^Supported unit/);
    await press('Units below East region');
    await press('S07-Lakeside store', 'checkbox');
    await press('Confirm');
    // The screens for choosing a person and a unit must all have closed again before the form's
    // own rows are used.
    expect(app.top().name).toBe('StoreSupport');
    await pickDay('Start date', `${nextYear}-03-02`);
    await pickDay('End date', `${nextYear}-03-08`);
    type('Note', 'Stocktaking');
  }

  test('waits for what the company requires, and goes out once', async () => {
    await fillIn('client');
    // 75 is out of range but not empty. The button is disabled for want of a type; the range is
    // only complained about after a press on Submit.
    type('Hours of support', '75');
    expect(submit()).toBeDisabled();
    await choose('Type of support', 'Busy days');
    await press('Submit');
    await screen.findByText('Enter 24 or less.');
    type('Hours of support', '');
    expect(submit()).toBeDisabled();
    type('Hours of support', '7,5');
    await choose('Area', 'Shop floor');
    await choose('Task', 'Till');
    await press('The employee has been asked.', 'checkbox');
    type('Distance in km', '12.5');
    const button = submit();
    // Both presses come without a wait in between, so the second meets a form that is already
    // being sent. The single body expected below shows that it has no effect.
    fireEvent.press(button);
    fireEvent.press(button);
    await screen.findByText('It has been saved.');
    // S07 is the unit that gets help and D100 the helper's own. A chosen custom value goes out as
    // id and label joined by '&&', a tick as the text 'true', and the distance with two decimals.
    expect(await sent('InsertSupport')).toMatchObject([
      {
        supportUnitId: 'S07',
        unitIdList: ['D100'],
        supportStartDate: `${nextYear}-03-02`,
        supportEndDate: `${nextYear}-03-08`,
        supportType: 'peak',
        supportHours: 7.5,
        customFields: { area: 'floor&&Shop floor', task: 'till&&Till', consent: 'true', distance: '12.50' },
        remark: 'Stocktaking',
      },
    ]);
    // The stored form shows that the right person arrived, which the comparison of the body leaves
    // out.
    const forms = await command<object[]>('forms', { company: 'client' });
    expect(forms.at(-1)).toMatchObject({ items: [{ data: { helper: { name: { en: 'Mia Zhou' } } } }] });
  });

  // Values outside the rules are corrected in the field: 30 falls to the limit of 24, and 0.456 is
  // rounded to 0.46.
  test.each([
    ['30', 'Enter 24 or less.', 24],
    ['0.456', /decimal/, 0.46],
  ])(
    'the click that corrects %s hours sends nothing; the next one does',
    async (typed, reason, supportHours) => {
      await fillIn('sandbox');
      await choose('Type of support', 'Busy days');
      type('Hours of support', typed);
      // Leaving the field is what triggers the correction, as happens when a user goes straight
      // from typing to the button.
      fireEvent(field('Hours of support'), 'endEditing');
      await press('Submit');
      expect(screen.getByText(reason)).toBeTruthy();
      // The user must get to see the changed number before it is sent, so this press is used up by
      // the message.
      expect(await sent('InsertSupport')).toEqual([]);
      await press('Submit');
      expect(await sent('InsertSupport')).toMatchObject([{ supportHours }]);
    },
  );

  test('a note that was too long a moment ago only goes out once that was said', async () => {
    await fillIn('sandbox');
    await choose('Type of support', 'Busy days');
    type('Hours of support', '8');
    fireEvent(field('Note'), 'focus');
    // 41 characters, just enough to bring up the message about the length.
    type('Note', 'x'.repeat(41));
    await press('Submit');
    expect(screen.getByText(/^The text is too long/)).toBeTruthy();
    expect(await sent('InsertSupport')).toEqual([]);
    await press('Submit');
    expect(await sent('InsertSupport')).toHaveLength(1);
  });

  // Only the common rows are filled in. This company's form shows no type, so it neither waits for
  // one nor asks the back end for the list, and an empty type goes out.
  test('a required type that has no row blocks nothing', async () => {
    await fillIn('flexible');
    await press('Submit');
    await screen.findByText('It has been saved.');
    expect(await sent('getSupportType')).toEqual([]);
    expect((await sent('InsertSupport'))[0]).toMatchObject({ supportType: '', customFields: {} });
  });

  test('a correction of the hours says what and why', async () => {
    await signIn('manager', 'client');
    const forms = await command<{ id: string; number: string; status: string }[]>('forms', {
      company: 'client',
    });
    // The correction needs an existing support that is completed, so its id is looked up among the
    // back end's forms.
    const { id } = forms.find(({ number, status }) => number.startsWith('SP') && status === 'COMPLETED')!;
    await renderScreen('SupportPersonEdit', { id });
    type('Hours of support', '6,5');
    type('Note', 'Left early');
    await press('Submit');
    await screen.findByText('It has been saved.');
    expect(await sent('forwardUrl')).toMatchObject([{ id, newValue: '6.50', remark: 'Left early' }]);
  });

  test('a ticked unit is forgotten on another level, and one that was searched for is taken at a tap', async () => {
    await signIn('employee');
    const departmentCallBack = jest.fn();
    await renderScreen('PersonalDepartment', { departmentCallBack });
    // Ticked on the top level; moving below East region drops the tick, so Confirm finds nothing
    // chosen.
    await press('R2-Logistics', 'checkbox');
    await press('Units below East region');
    await press('Confirm');
    await screen.findByText('Please choose a unit');
    expect(departmentCallBack).not.toHaveBeenCalled();
    await press('Search units');
    fireEvent.changeText(await screen.findByPlaceholderText('Search units'), 'lake');
    // In the search results a unit is a button, not a checkbox, and needs no Confirm.
    await press('S07-Lakeside store');
    expect(departmentCallBack).toHaveBeenCalledWith(expect.objectContaining({ unitId: 'S07' }));
  });
});
