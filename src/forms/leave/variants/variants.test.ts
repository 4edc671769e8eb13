/*
 * Drives the five variants through their edits as the screen would and compares what they ask,
 * file and refuse. Each run signs in to a company, opens a draft on its first type, and measures
 * after the opening and after each step, so an edit meets the state that the last answer left. One
 * table compares the last query and the body of the request, another the first problem that the
 * checks report. The tests at the end cover single rules that need a changed type, a second
 * sign-in or a prepared reply.
 */
import * as net from '@/core/net/request';
import { firstProblem } from '@/forms/common/apply/checks';
import { requests, signIn, stopClock, withBackEnd } from '@/testing';
import { addDays, dateText } from '../../../../sandbox/data/times';
import type { LeaveParams } from '../params';
import type { Draft, Duration, Edit, Filled } from '../services/draft';
import type { LeaveType } from '../services/records';
import { brevik } from './brevik';
import { cloud } from './cloud';
import { tarvo, vornel } from './hourly';
import { standard } from './standard';
import type { Variant } from './Variant';

withBackEnd();

stopClock();
/**
 * Read after the clock has stopped, so that the dates in the tables and those that the variants
 * take from the clock are the same day.
 */
const today = dateText(new Date());
const tomorrow = addDays(today, 1);
/**
 * The params of a form opened from a planned shift. An end earlier than the start, as in 22:00 to
 * 06:00, makes it a night shift.
 */
const shift = (ShiftDate: string, TimeFrom: string, TimeTo: string) => ({
  data: { ShiftDate, TimeFrom, TimeTo },
});
const dayShift = shift(today, '09:00', '18:00');

/** A text chooses the type of that name. */
type Step = Edit | string;
const mode = (to: Draft['mode']): Edit => ({ is: 'mode', mode: to });
const repeats: Edit = { is: 'repeats', isOn: true };
const hours = (value: string): Edit => ({ is: 'hours', value });

/** Goes through the steps as the screen does, waiting for each answer. */
async function fill(company: string, variant: Variant, steps: Step[], params?: LeaveParams) {
  // Must come before the types are loaded and the draft is opened, as both depend on the company
  // that is signed in.
  await signIn('employee', company);
  const types = await variant.loadTypes('');
  // A case that names no type in its steps is therefore about the company's first one.
  let draft = variant.open(types[0]!, params);
  let duration: Duration | undefined;
  // Questions the service only if the span has no problem and the variant wants to ask; a variant
  // without asks always wants to. Otherwise ownDuration may answer, and without it the duration is
  // undefined, which also wipes that of the step before.
  const measure = async () => {
    const asks = !variant.spanProblem(draft) && (variant.asks?.(draft) ?? true);
    duration = asks ? await variant.measure(draft, '') : variant.ownDuration?.(draft);
    // The span of the answer becomes the draft's, so its times are what gets filed. Clearing the
    // flag marks them as settled. Without a duration the draft stays as it is, and the flag waits
    // for the next answer.
    if (duration) draft = { ...draft, span: duration.span, needsShiftTimes: false };
  };
  const choose = (name: string): Edit => {
    // The name may be that of a group or of one of its children. "Bereavement leave" is found
    // through its group "Family leave" and the edit carries both; a group found by its own name is
    // also the type.
    const named = (type: LeaveType) => type.name === name;
    const group = types.find((one) => named(one) || one.children.some(named))!;
    return { is: 'type', group, type: group.children.find(named) ?? group };
  };
  // The form already has an answer before the first step, and that answer is what the first edit
  // gets as the duration on show.
  await measure();
  for (const step of steps) {
    // The cast takes it that no step is refused. A variant may return a text instead of a draft,
    // and such a case can't be run through here.
    draft = variant.edit(draft, typeof step === 'string' ? choose(step) : step, duration) as Draft;
    await measure();
  }
  // Complete enough to pass the reason check and to ask for no remark, so a check case changes
  // only what it is about.
  const reason = { id: 'R1', text: 'Family matters', needsRemark: false };
  // No photos under a limit of 5 lets the photo rules speak; a case that forbids photos sets the
  // limit to 0.
  const entries = { remark: '', classHours: '0', officeHours: '0', photos: 0, photoLimit: 5 };
  return { ...draft, ...entries, duration, reason, custom: draft.type.custom } satisfies Filled;
}

async function lastQuery() {
  // There is a question after most steps, and only the last one belongs to the finished draft. If
  // none was asked, this throws, and the case fails.
  const url = (await requests('GetEmployeeLeaveTime')).at(-1)!.url;
  const [path = '', query] = url.split('?');
  // Values read from an address are strings, which is why the tables write '3' in a query where a
  // body may have the number 3.
  return { path: path.replace('/workforce/', ''), ...Object.fromEntries(new URLSearchParams(query)) };
}

interface WireCase {
  company: string;
  variant: Variant;
  params?: LeaveParams;
  steps: Step[];
  /**
   * Needs only the fields that the case is about, since toMatchObject ignores the others; the same
   * holds for the body.
   */
  query: object;
  /**
   * Tested against the finished address of the request, and left out where the path doesn't
   * matter.
   */
  path?: RegExp;
  body: object;
}

/**
 * The keys are the titles of the tests. Query and body may differ on purpose: a whole day is asked
 * from 00:00 but filed from 09:00, because the answer's span has replaced the draft's by then. In
 * the same way Vornel's second half is asked with 3 hours, the id of its mode, and filed with the
 * 4 of the answer. A night shift opened on 2024-12-31 from 22:00 to 06:00 has to reach 2025-01-01
 * in both.
 */
const wire: Record<string, WireCase> = {
  'a whole day is asked from midnight, and filed with the times of the answer': {
    company: 'sandbox',
    variant: standard,
    steps: [repeats, { is: 'repeat', repeat: { count: '3' } }],
    query: {
      leaveMode: '0',
      startTime: '00:00',
      endTime: '23:59:59',
      isFixedPeriod: '1',
      FixedDurationCount: '3',
    },
    path: /Leave\/SubmitEmployeeLeaveFormRequestAddCustom$/,
    body: {
      StartTime: '09:00',
      TotalHour: 1,
      TotalHours: 8,
      FixedCount: '3',
      CalendarType: 1,
      LeaveUnit: '0',
      IsUseNewWorkflow: true,
    },
  },
  'half a day ends the repetition': {
    company: 'sandbox',
    variant: standard,
    steps: [{ is: 'end', value: tomorrow }, repeats, mode('secondHalf')],
    query: { leaveMode: '2', endDate: today, isFixedPeriod: '0', FixedDurationCount: '0' },
    body: { LeaveMode: 2, EndDate: today, StartTime: '14:00', IsFixedPeriod: 0, FixedCount: '0' },
  },
  'another type begins without the repetition of the last': {
    company: 'sandbox',
    variant: standard,
    steps: [repeats, { is: 'repeat', repeat: { count: '3' } }, 'Personal leave'],
    query: { isFixedPeriod: '0', FixedDurationCount: '0' },
    body: { IsFixedPeriod: 0, FixedCount: '0' },
  },
  'another type begins without the repetition of the last, also where it isn’t asked with': {
    company: 'sandbox',
    variant: cloud,
    steps: [repeats, { is: 'repeat', repeat: { until: '2099-01-01' } }, 'Personal leave'],
    query: {},
    body: { IsFixedPeriod: 0, RepeatEndDate: '' },
  },
  'a night shift on New Year’s Eve ends in the next year': {
    company: 'sandbox',
    variant: standard,
    params: shift('2024-12-31', '22:00', '06:00'),
    steps: [mode('range')],
    query: {
      leaveMode: '3',
      startDate: '2024-12-31',
      startTime: '22:00',
      endDate: '2025-01-01',
      endTime: '06:00',
    },
    body: { LeaveMode: 3, EndDate: '2025-01-01' },
  },
  'the older service knows flexible time, and the type’s code': {
    company: 'flexible',
    variant: standard,
    params: shift(today, '09:00', '11:00'),
    steps: ['Time off in lieu', { is: 'end', value: `${tomorrow} 11:00` }, { is: 'flexible', isOn: true }],
    query: { path: 'Leave_Custom/GetEmployeeLeaveTime', isFixedPeriod: '1', hours: '0' },
    path: /Leave_Custom\/SubmitEmployeeLeaveFormRequest$/,
    body: { TotalHour: 4, TotalHours: 0, IsFixedPeriod: 1, LeaveCode: 'L04' },
  },
  'the school has a path of its own': {
    company: 'learning',
    variant: standard,
    steps: [],
    query: { path: 'Leave/GetEmployeeLeaveTimeNew', isUsedAccrual: 'true' },
    path: /SubmitEmployeeLeaveFormRequest_Customer$/,
    body: { ClassHours: '0', AdministrativeOffice: '0', CompanyCode: 'learning', FixedCount: '0' },
  },
  'a repeated whole day stays one day, and repetition is no part of the query': {
    company: 'sandbox',
    variant: cloud,
    steps: [{ is: 'end', value: tomorrow }, repeats],
    query: { endDate: today, isFixedPeriod: '0', FixedDurationCount: '0', IsReplaceClass: '0' },
    body: { StartDate: today, EndDate: today, FixedCount: '1', IsFixedPeriod: 1, RepeatEndDate: '' },
  },
  'a custom time starts as the planned shift once the default one is switched off': {
    company: 'sandbox4',
    variant: cloud,
    params: { ExceptionDate: tomorrow },
    steps: [mode('range'), { is: 'defaultShift', isOn: false }],
    query: { startDate: tomorrow, startTime: '08:00', endTime: '17:00', IsReplaceClass: '0' },
    body: { LeaveMode: 3, IsReplaceClass: 0 },
  },
  'repeated hours that end before they start end on the next day': {
    company: 'sandbox',
    variant: cloud,
    steps: [
      mode('range'),
      repeats,
      { is: 'endTime', value: '06:00' },
      { is: 'repeat', repeat: { until: '2099-01-01' } },
    ],
    query: { startDate: today, endDate: tomorrow, endTime: '06:00' },
    body: { FixedCount: '0', RepeatEndDate: '2099-01-01', IsFixedPeriod: 1 },
  },
  'breastfeeding leave travels as a custom time without times': {
    company: 'sandbox4',
    variant: cloud,
    steps: ['Breastfeeding leave', mode('earlyLeave')],
    query: {
      leaveMode: '3',
      breastfeedingLeaveModel: '5',
      startTime: '',
      endTime: '',
      IsReplaceClass: '1',
    },
    body: { LeaveMode: 3, breastfeedingLeaveModel: 5, StartTime: '', EndTime: '', TotalHour: 1 },
  },
  'a second-level type names its group': {
    company: 'sandbox',
    variant: cloud,
    steps: ['Bereavement leave'],
    query: { leaveId: 'BEREAVEMENT' },
    body: {
      LeaveType: 'Bereavement leave',
      attendanceParentLabel: 'Family leave',
      customFields: {},
      IsUseNewWorkflow: true,
    },
  },
  'Vornel sends the mode’s id as hours after a change of type': {
    company: 'vornel',
    variant: vornel,
    steps: [mode('secondHalf'), 'Personal leave'],
    query: { path: 'Leave_Vornel/GetEmployeeLeaveTime', leaveMode: 'EndHalfDay', hours: '3' },
    body: { LeaveMode: 'EndHalfDay', LeaveUnit: 1, TotalHour: 4, TotalHours: 4 },
  },
  'Vornel’s late start is as long as the person says': {
    company: 'vornel',
    variant: vornel,
    steps: [mode('lateStart'), hours('1.5')],
    query: { leaveMode: 'WholeDay' },
    body: { LeaveMode: 'DelayWork', StartTime: '09:00', EndTime: '10:30', TotalHour: 1.5 },
  },
  'Tarvo asks for a custom time with its end at its start, and keeps the hours for another type': {
    company: 'tarvo',
    variant: tarvo,
    params: dayShift,
    steps: [mode('hours'), hours('2'), 'Personal leave'],
    query: { leaveMode: 'CustomTime', startTime: '09:00', endTime: '09:00', hours: '2', leaveCode: 'L03' },
    body: { LeaveMode: 'CustomTime', EndTime: '11:00', TotalHour: 2, LeaveCode: undefined },
  },
  'Brevik keeps the times for another type, and forgets the early leave': {
    company: 'brevik',
    variant: brevik,
    params: dayShift,
    steps: ['Carer’s hour', mode('earlyLeave'), 'Personal leave'],
    query: { leaveMode: '4', leaveCode: 'L03', startTime: '09:00', endTime: '18:00' },
    body: { LeaveMode: 4, LeaveCode: 'L03', TotalHour: 8 },
  },
  'Brevik’s type without times can cover one day, and takes none from the type before': {
    company: 'brevik',
    variant: brevik,
    params: dayShift,
    steps: ['Carer’s hour', mode('earlyLeave')],
    query: { leaveMode: '6', startDate: today, endDate: today, startTime: '00:00', endTime: '00:00' },
    body: { LeaveMode: 6, StartTime: '00:00', EndTime: '00:00', TotalHour: 1 },
  },
};

test.each(Object.entries(wire))('%s', async (_, { company, variant, params, steps, query, path, body }) => {
  // The steps have to be finished first, since they make the query that is read next. The company
  // is still signed in at this point, and the path and the way the mode is written depend on it.
  const request = variant.request(await fill(company, variant, steps, params), []);
  expect(await lastQuery()).toMatchObject(query);
  expect(request.body).toMatchObject(body);
  if (path) expect(request.url('', '')).toMatch(path);
});

/**
 * Changes the amount alone and keeps the hours and the span of the answer, so a case can sit
 * exactly on a threshold.
 */
const lasting = (filled: Filled, amount: number): Partial<Filled> => ({
  duration: { ...filled.duration!, amount },
});
/**
 * Unlike the reason that fill gives, this one demands a remark.
 */
const otherReason = { reason: { id: 'R9', text: 'Something else', needsRemark: true } };

/**
 * The function changes the form after the steps, for states that are easier to set than to reach.
 * An undefined problem means that the checks must find nothing.
 */
type CheckCase = [what: string, Step[], (filled: Filled) => Partial<Filled>, problem: RegExp | undefined];

/**
 * Some cases are pairs around a limit. A sick leave of 2 passes the standard form, which wants a
 * photo only above the threshold, but fails in cloud, where reaching it is enough. For the school,
 * 1.1 + 2.2 is 3.3000000000000004 or a value like it in floating point, so hoursAddUp can't demand
 * exact equality with 3.3. The order of the checks counts as well: a marriage leave in cloud lacks
 * both its field and its photo, and the field is reported first.
 */
const checks: [name: string, company: string, Variant, CheckCase[]][] = [
  [
    'standard',
    'sandbox',
    standard,
    [
      ['no answer', [], () => ({ duration: undefined }), /no duration/],
      ['no reason', [], () => ({ reason: undefined }), /choose a reason/],
      [
        '18:00 to 09:00',
        [mode('range'), { is: 'start', value: `${today} 18:00` }],
        () => ({}),
        /start must be before/,
      ],
      ['a blank remark', ['Personal leave'], () => ({ ...otherReason, remark: ' ' }), /description/],
      ['a remark', ['Personal leave'], () => ({ ...otherReason, remark: 'Moving house' }), undefined],
      ['as long as the threshold', ['Sick leave'], (filled) => lasting(filled, 2), undefined],
      ['longer', ['Sick leave'], (filled) => lasting(filled, 2.5), /needs an attachment/],
      ['a threshold of 0', ['Marriage leave'], () => ({}), /add an attachment/],
      ['photos forbidden', ['Marriage leave'], () => ({ photoLimit: 0 }), undefined],
      ['an empty count', [repeats], () => ({ repeat: { count: '' } }), /number of repetitions/],
    ],
  ],
  [
    'learning',
    'learning',
    standard,
    [
      [
        '1.1 + 2.2',
        ['Personal leave'],
        (f) => ({ ...lasting(f, 3.3), classHours: '1.1', officeHours: '2.2' }),
        undefined,
      ],
      ['too few hours', ['Personal leave'], () => ({ classHours: '1', officeHours: '1.5' }), /add up/],
      ['no class hours', ['Personal leave'], () => ({ classHours: '', officeHours: '' }), /class hours\./],
    ],
  ],
  [
    'cloud',
    'sandbox',
    cloud,
    [
      ['as long as the threshold', ['Sick leave'], (filled) => lasting(filled, 2), /needs an attachment/],
      ['shorter', ['Sick leave'], (filled) => lasting(filled, 1.5), undefined],
      ['no last date', [repeats], () => ({ repeat: { until: '' } }), /until when/],
      ['no remark', ['Personal leave'], () => otherReason, /Please enter/],
      [
        'a hidden remark',
        ['Personal leave'],
        (f) => ({ ...otherReason, type: { ...f.type, hidesRemark: true } }),
        undefined,
      ],
      ['fields before photos', ['Marriage leave'], () => ({}), /Wedding day/],
    ],
  ],
  [
    'Vornel',
    'vornel',
    vornel,
    [
      ['type 18', ['Sick leave'], () => ({}), /add an attachment/],
      ['another type that wants a photo', ['Marriage leave'], () => ({}), undefined],
      ['no hours yet', [mode('lateStart')], () => ({}), /no duration/],
      ['half a day', [mode('firstHalf')], () => ({}), undefined],
      [
        'past midnight',
        ['Personal leave', mode('hours'), { is: 'startTime', value: '22:00' }, hours('4')],
        () => ({}),
        /start must be before/,
      ],
    ],
  ],
  [
    'Tarvo',
    'tarvo',
    tarvo,
    [
      ['a remark that has no field', ['Personal leave'], () => otherReason, undefined],
      ['a photo whatever the threshold', ['Sick leave'], () => ({}), /add an attachment/],
    ],
  ],
];

describe.each(checks)('the checks of %s', (_, company, variant, cases) => {
  test.each(cases)('%s', async (__, steps, change, problem) => {
    const filled = await fill(company, variant, steps);
    // The change is spread last, over what the steps gave. Where the case has no problem, the
    // expression on the right is undefined itself, so the checks must return undefined too.
    expect(firstProblem(variant.checks, { ...filled, ...change(filled) })).toEqual(
      problem && expect.stringMatching(problem),
    );
  });
});

// The names differ only by a second space, which the pattern of takesNoHours doesn't allow. The
// first type is asked with 0 hours; the second keeps 1, the id of the whole day on which the form
// opens.
test.each([
  ['A03 Sick', 0],
  ['A03 Sick leave', 1],
])('Vornel asks for the type "%s" with %i hours', async (name, asked) => {
  const filled = await fill('vornel', vornel, []);
  const type = { ...filled.type, name };
  expect(vornel.edit(filled, { is: 'type', group: type, type }, undefined)).toMatchObject({
    askedHours: asked,
  });
});

test('another company on Vornel’s form writes the mode as a number', async () => {
  const filled = await fill('vornel', vornel, [mode('firstHalf')]);
  // Only the company changes, not the filled form. The first half has the id 2, which Vornel would
  // get as a name and a standard company gets as 1.
  await signIn('employee', 'sandbox');
  expect(vornel.request(filled, []).body).toMatchObject({ LeaveMode: 1 });
});

// The flags are chosen so that a wrong rule shows. At sandbox showsRepeat alone isn't enough,
// while client repeats although startsRepeat is false. At sandbox2 both flags are off and the
// repetition comes from the system parameter. At flexible both are on, yet the older duration
// service rules it out.
test.each([
  ['sandbox', { startsRepeat: false, showsRepeat: true }, undefined],
  ['client', { startsRepeat: false, showsRepeat: true }, 'count'],
  ['sandbox2', { startsRepeat: false, showsRepeat: false }, 'count'],
  ['flexible', { startsRepeat: true, showsRepeat: true }, undefined],
])('repetition at %s with %j: %s', async (company, flags, repeat) => {
  const filled = await fill(company, standard, []);
  expect(standard.layout({ ...filled, type: { ...filled.type, ...flags } }).repeat).toBe(repeat);
});

test('half a day of a night shift has one date', async () => {
  // The first measurement happens in here with the usual back end, so the reply below must not be
  // in place yet.
  const filled = await fill('sandbox', cloud, [mode('secondHalf')]);
  const reply = {
    startDate: today,
    endDate: tomorrow,
    startTime: '02:00',
    endTime: '06:00',
    hour: 0.5,
    hours: 4,
  };
  // Answers only the next call, which is the question for the duration: half a day doesn't need
  // the shift's times, so measure makes no call before it.
  jest.spyOn(net, 'get').mockResolvedValueOnce(reply);
  const duration = await cloud.measure(filled, '');
  // The span is put into the form by hand, as fill does after a measurement. The reply ends
  // tomorrow at 06:00; the filed form keeps the time but has today as its end date.
  const { body } = cloud.request({ ...filled, duration, span: duration.span }, []);
  expect(body).toMatchObject({ StartDate: today, EndDate: today, EndTime: '06:00' });
});
