/*
 * Checks the detail views of overtime forms on two levels. The first tests feed wire objects to
 * the row builders and look up a row by its label. The later ones read a whole reply, render the
 * view in the app and let the requests settle before they look at the screen. They also cover the
 * warning, which outlives a render because messages are kept outside the view.
 */
import { render, screen } from '@testing-library/react-native';
import { type Fields, fieldsOf } from '@/core/read';
import { childKinds, type Lines } from '@/forms/common/detail/batch/childLines';
import { readFormDetail } from '@/forms/common/detail/readFormDetail';
import { command, renderInApp, settle, signIn, withBackEnd } from '@/testing';
import { isShow, showMessage } from '@/ui/overlays/message';
import OvertimeDetailView from './OvertimeDetailView';
import { batchChildLines, closingLines, formLines, onlyChildLines } from './overtimeLines';

withBackEnd();

const span = (startTime: string, endTime: string) => ({ startTime, endTime });
const dinner = { MealName: 'Dinner', MealTimeFrom: '19:00', MealTimeTo: '19:30' };
const minutes = { MealHoursIsVisable: true, MealHours: 30, MealUnit: '0' };

/**
 * Gives undefined both for a hidden row, which is false in the list, and for a label that isn't
 * there, so expecting undefined means "no row".
 */
function shown(lines: Lines, label: string) {
  return lines.filter((line) => line !== false).find((line) => line.label === label)?.value;
}

// A fixed deduction takes the place of the meal minutes, so the second case has no such row
// although the minutes are set. An unticked meal leaves '--' on a full form. Three breaks wrap
// after the second, and a day offset of 2 has no name and therefore no row. `ShowFormDetail` hides
// the details only when it is present and off: the case without it still shows 'Stock'.
test.each<[object, string, string | undefined]>([
  [{ OTSubInfo: minutes }, 'Meal time', '30 minutes'],
  [{ OTSubInfo: minutes, ShowDeineFixed: true }, 'Meal time', undefined],
  [{ OTSubInfo: { MealTypeVisible: true, MealTypeList: [dinner] } }, 'Meals', '--'],
  [
    { OTSubInfo: { MealTypeVisible: true, MealTypeList: [{ ...dinner, IsChecked: true }] } },
    'Meals',
    'Dinner: 19:00 - 19:30',
  ],
  [
    {
      OTSubInfo: {
        CustomMealVisable: true,
        MealPartlist: [span('11:30', '12:00'), span('17:30', '18:00'), span('20:00', '20:30')],
      },
    },
    'Meal break',
    '11:30 - 12:00; 17:30 - 18:00;\n20:00 - 20:30',
  ],
  [{ ShowStartDate: true, ActualOverTimeDate: -1 }, 'Starts on', 'The day before'],
  [{ ShowStartDate: true, ActualOverTimeDate: '2' }, 'Starts on', undefined],
  [{ ReasonDetail: 'Stock' }, 'Details', 'Stock'],
  [{ ReasonDetail: 'Stock', ShowFormDetail: 0 }, 'Details', undefined],
])('%j shows "%s" as %j', (wire, label, value) => {
  // Both lists are joined because the details row belongs to the closing lines and the others to
  // the form's own.
  const form = fieldsOf(wire);
  expect(shown([...formLines(form, false), ...closingLines(form)], label)).toBe(value);
});

// The wire object holds both 7.5 and 2.5, so the expected number tells which field a layout reads.
// For the only child form the total is blanked in the child, so 7.5 can come from nowhere but the
// outer form.
test.each<[string, (form: Fields) => Lines, string]>([
  ['a form', (form) => formLines(form, false), '7.5'],
  [
    'the only child form',
    (form) => onlyChildLines(form, fieldsOf({ ...form.wire, TotalHours: '' }), false),
    '7.5',
  ],
  ['a child form', (form) => batchChildLines(form, false), '7.5'],
  ['a child form on the newer workflow', (form) => childKinds.PROCESSOVERTIMEFORM!.lines(form), '2.5'],
])('%s tells its end, its hours and whether they become time off', (_, linesOf, hours) => {
  const lines = linesOf(
    fieldsOf({
      ActualStartDate: '2026-03-05',
      ActualEndDate: '2026-03-06',
      EndTime: '01:30',
      TotalHours: 7.5,
      Hours: 2.5,
      OTSubInfo: { CompTimeIsVisable: true, IsCompTime: 1 },
    }),
  );
  // The layouts name this row in two ways, so either label will do.
  const timeOff = shown(lines, 'Take as time off') ?? shown(lines, 'As time off');
  expect([shown(lines, 'End time'), shown(lines, 'Overtime hours'), timeOff]).toEqual([
    '2026-03-06 01:30',
    hours,
    'Yes',
  ]);
});

// Counterpart of the '--' case above: a batch child passes no placeholder, and the row disappears.
test('a child form without a ticked meal has no row for them', () => {
  const child = fieldsOf({ OTSubInfo: { MealTypeVisible: true, MealTypeList: [dinner] } });
  expect(shown(batchChildLines(child, false), 'Meals')).toBeUndefined();
});

async function show(reply: object, entrance = 0) {
  const detail = readFormDetail({ formType: 'PROCESSOVERTIMEFORM', ...reply });
  await renderInApp(
    <OvertimeDetailView detail={detail} entrance={entrance} item={detail.reply} reload={() => {}} />,
  );
  // The reason switch is asked after the first render, so the screen is final only once the
  // requests are done.
  await settle();
}

const ProcessHistory = { approveHistory: [] };

// The cases change one condition at a time: the first meets both, the second comes from another
// entrance and the third is already completed.
test.each([
  [1, 'ACTIVE', true],
  [0, 'ACTIVE', false],
  [1, 'COMPLETED', false],
])('from entrance %d a form beyond the limit that is %s warns: %s', async (entrance, ApproveState, warns) => {
  await signIn('manager');
  await show({ formDetail: { ApproveState, OTConvertedHourShow: '1', ProcessHistory } }, entrance);
  expect(screen.queryByText(/beyond the employee’s limit/) !== null).toBe(warns);
});

test('closing the form takes its warning away, but not the word of a sign-off', async () => {
  await signIn('manager');
  const formDetail = { ApproveState: 'ACTIVE', OTConvertedHourShow: 1, ProcessHistory };
  const detail = readFormDetail({ formType: 'PROCESSOVERTIMEFORM', formDetail });
  const open = async () => {
    render(<OvertimeDetailView detail={detail} entrance={1} item={detail.reply} reload={() => {}} />);
    await settle();
  };
  // First opening: the warning is the only message, so unmounting must leave none.
  await open();
  expect(isShow()).toBe(true);
  screen.unmount();
  expect(isShow()).toBe(false);
  await open();
  // This message takes the warning's place. The clean-up withdraws the warning's text only, so
  // 'Signed' has to survive the unmount.
  showMessage('success', 'Signed');
  screen.unmount();
  expect(isShow()).toBe(true);
});

test('the reason stays hidden, without a word, when its switch can’t be had', async () => {
  await signIn();
  await command('fault', { match: 'api/v2/GET', kind: 'refuse', text: 'Busy' });
  await show({ formDetail: { Reason: 'Stocktaking', ProcessHistory } });
  // Looks for both words at once: the reason itself would mean the switch was taken as on, and
  // 'Busy' that the failure was reported.
  expect(screen.queryByText(/Stocktaking|Busy/)).toBeNull();
});

test('a batch is its creator’s, and numbers the forms of one employee that follow each other', async () => {
  await signIn();
  // Each child names an employee of its own, while 'Cy' applied for them all, so the two names
  // can't be mixed up in the head and the titles.
  const formDetailList = ['Ann', 'Ann', 'Bo', 'Ann'].map((EnglishName) => ({
    EnglishName,
    ApplyEngName: 'Cy',
    Reason: 'Stocktaking',
  }));
  await show({ formDetail: { ProcessId: 'P1' }, total: 4, formDetailList });
  expect(screen.getAllByText(/Overtime details \d/).map(({ children }) => children.join(''))).toEqual([
    'Ann Overtime details 1',
    'Ann Overtime details 2',
    'Bo Overtime details 1',
    'Ann Overtime details 1',
  ]);
  expect(screen.getByText('Cy')).toBeTruthy();
  // Waits for the reason, which appears when the switch has been answered, and expects it in all
  // four children, as they share the one answer.
  expect(await screen.findAllByText('Stocktaking')).toHaveLength(4);
});

test.each([
  ['sandbox4', true],
  ['vornel', false],
])('the only child form at %s shows its reason and the hours so far: %s', async (company, shows) => {
  await signIn('employee', company);
  // A reply of the other shape: the one child sits inside `List` and `Detail`, while the hours so
  // far belong to the outer form.
  await show({
    formDetail: { FormCount: 1, AppliedOTHours: 12, List: [{ Detail: [{ Reason: 'Stocktaking' }] }] },
  });
  // Two matches mean the reason and the hours both show; none means both are hidden, so a page
  // showing only one of them fails in either case.
  expect(screen.queryAllByText(/^(Stocktaking|12h)$/)).toHaveLength(shows ? 2 : 0);
});
