/*
 * Tests the rules behind the forms without drawing a screen. Builders give a valid form or entry,
 * a case overrides the part it is about, and firstProblem returns the message that comes first, or
 * undefined when nothing is wrong. The tables thereby fix the order of the checks as well as their
 * outcome. Further tests cover totals, option dates, occasions with gifts and the weeks of a
 * pregnancy.
 */
import { t } from '@/core/i18n';
import { firstProblem, type LookupOption, newItem } from '../../common/apply';
import { Attachments } from '../../common/attachments';
import { pregnancyWeeks } from '../../common/kinds/client';
import { readSubsidyTypes } from './congratulation';
import { type ChildEduItem, educationSubsidyChecks } from './educationSubsidy';
import { type CourseItem, languageSubsidyChecks } from './languageSubsidy';
import { isLookupOptionCurrent } from './lookups';
import { type Resignation, resignationChecks } from './resignation';
import { subsidyTotal } from './subsidyTotal';
import '../texts';

const choice = { id: 'a', label: 'A' };
/**
 * Passes undefined through, so a case without a key expects no problem.
 */
const textOf = (key?: string) => key && t(`mobile.module.${key}`);
/**
 * One photo is added here so that the entries built below satisfy the check for required photos.
 */
const files = new Attachments();
files.add([{ path: 'a', data: 'a', mime: 'image/jpeg' }]);

// The second case lacks both date and reason and expects the message about the date, which fixes
// the order. An account number with a space in it is refused, not tidied up.
test.each<[Partial<Resignation>, string | undefined]>([
  [{ accountName: '0622202020011223344' }, undefined],
  [{ resignDate: '', resignReason: undefined }, 'employeeResign.resignDateAlert'],
  [{ resignReason: undefined }, 'employeeResign.resignReasonAlert'],
  [{ phone: { areaCode: '86', number: '0138' } }, 'forgetpsd.verify.phone'],
  [{ accountName: '6222 0202' }, 'employeeResign.checkaccount'],
])('a resignation with %j: %s', (part, key) => {
  const form = {
    resignDate: '2026-03-01',
    resignReason: choice,
    accountName: '',
    bankName: '',
    remark: '',
    contact: '',
    phone: { areaCode: '86', number: '' },
    files,
    ...part,
  };
  expect(firstProblem(resignationChecks, form)).toBe(textOf(key));
});

/**
 * part is spread last, so a case replaces just the defaults it names.
 */
const course = (part: Partial<CourseItem>) =>
  newItem({
    courseLanguage: choice,
    courseOrganization: 'School',
    courseStartDate: '2026-03-01',
    courseEndDate: '2026-03-31',
    settlementPeriodStartDate: '2026-03-01',
    settlementPeriodEndDate: '2026-03-31',
    courseTotalAmount: '900',
    subsidyAmount: '12,5',
    remark: '',
    files,
    ...part,
  });

// The dates are tried one day past each bound: for a course from 1 to 31 March, a claim may start
// on 1 March but not on 28 February, and end on 31 March but not on 1 April. In the case with
// letters two entries are wrong, and the message of the first entry wins.
test.each<[string, Partial<CourseItem>[], string | undefined]>([
  ['equal dates', [{}], undefined],
  ['no course', [], 'education.apply.emptyerr'],
  ['no photo', [{ files: new Attachments() }], 'education.apply.emptyerr'],
  ['an emptied amount', [{}, { subsidyAmount: '' }], 'education.apply.emptyerr'],
  [
    'letters, first come first told',
    [{ subsidyAmount: '12abc' }, { courseTotalAmount: '0' }],
    'languageSubsidy.subsidyAmountRequired',
  ],
  ['no tuition', [{ courseTotalAmount: '0.00' }], 'languageSubsidy.totalTuitionRequired'],
  ['an end before the start', [{ courseEndDate: '2026-02-28' }], 'languageSubsidy.courseEndReuqired'],
  [
    'a claim before the course',
    [{ settlementPeriodStartDate: '2026-02-28' }],
    'languageSubsidy.settlementReuqired',
  ],
  [
    'a claim after the course',
    [{ settlementPeriodEndDate: '2026-04-01' }],
    'languageSubsidy.settlementReuqired',
  ],
  [
    'a claim backwards',
    [{ settlementPeriodStartDate: '2026-03-20', settlementPeriodEndDate: '2026-03-10' }],
    'languageSubsidy.settlementEndReuqired',
  ],
])('a language subsidy with %s', (_, parts, key) => {
  expect(firstProblem(languageSubsidyChecks, { courses: parts.map(course) })).toBe(textOf(key));
});

const child = (part: Partial<ChildEduItem>) =>
  newItem({
    name: 'Anna',
    subsidyProject: choice,
    school: 'S',
    grade: '1',
    term: choice,
    subsidyAmount: '20',
    remark: '',
    files,
    ...part,
  });

// Empty fields in any entry are reported before amounts that can't be read: the last case has 12x
// in its first entry, yet the empty school in the second wins. An empty amount is the exception
// and gets the amount's own message. A single space counts as filled, so the fourth case gets as
// far as 12x.
test.each<[Partial<ChildEduItem>[], string | undefined]>([
  [[{}], undefined],
  [[], 'education.apply.emptyerr'],
  [[{}, { subsidyAmount: '' }], 'languageSubsidy.subsidyAmountRequired'],
  [[{ school: ' ' }, { subsidyAmount: '12x' }], 'languageSubsidy.subsidyAmountRequired'],
  [[{ subsidyAmount: '12x' }, { school: '' }], 'education.apply.emptyerr'],
])('an education subsidy with %j: %s', (parts, key) => {
  expect(firstProblem(educationSubsidyChecks, { children: parts.map(child) })).toBe(textOf(key));
});

// 150.000 may mean 150 with three decimals or 150 thousand, and both forms refuse it rather than
// guess.
test('a subsidy that can be read in two ways is refused', () => {
  const subsidyAmount = '150.000';
  const problems = [
    firstProblem(languageSubsidyChecks, { courses: [course({ subsidyAmount })] }),
    firstProblem(educationSubsidyChecks, { children: [child({ subsidyAmount })] }),
  ];
  expect(problems).toEqual(Array(2).fill('This can be read in two ways. Write it like 1200 or 1.20.'));
});

// 0.1 + 0.2 + 1500.50 = 1500.80, with the comma read as a decimal in 0,2 and as a grouping mark in
// 1,500.50. The empty text and 12abc add nothing instead of spoiling the sum.
test('the total is exact, and leaves out what is no amount', () => {
  expect(
    subsidyTotal(['0.1', '0,2', '', '12abc', '1,500.50'].map((subsidyAmount) => ({ subsidyAmount }))),
  ).toBe('1500.80');
});

// An empty bound is open. The day is taken at its first minute: an option starting at 00:00 that
// day is current, one starting at 08:00 isn't yet, and one ending at 00:00 that day still is.
test.each([
  ['', '', true],
  ['2024-05-10 00:00', '2024-05-10 00:00', true],
  ['2024-05-10 08:00', '', false],
  ['', '2024-05-09 23:59', false],
])('an option from "%s" until "%s" is current on 10 May: %s', (effectDate, expireDate, isCurrent) => {
  expect(isLookupOptionCurrent({ effectDate, expireDate } as LookupOption, '2024-05-10')).toBe(isCurrent);
});

test('only valid occasions are offered, and only the first two weddings come with a gift', () => {
  const type = (eventTypeCode: string, ...children: object[]) => ({
    eventTypeName: eventTypeCode,
    eventTypeCode,
    isValid: 1,
    children,
  });
  // Codes come as numbers or text, and validity as 1 or true, so the reader has to take either.
  const sub = (eventTypeCode: unknown, isValid = true) => ({ eventTypeName: 'Sub', eventTypeCode, isValid });
  const types = readSubsidyTypes([
    type('Marriage', sub(1), sub('2'), sub(3)),
    type('marriage', sub(1)),
    type('Old', sub(1, false)),
  ]);
  // Old is gone because its one child is invalid. Lower-case marriage gets no gift although its
  // child has code 1, so the comparison heeds case.
  expect(types.map(({ subTypes }) => subTypes.map(({ hasGift }) => hasGift))).toEqual([
    [true, true, false],
    [false],
  ]);
});

test('the weeks of a pregnancy stop at its end', () => {
  // 1 April is 139 days before the due date. Of the usual 280 days 141 have gone by, which is 20
  // full weeks and one day.
  expect(pregnancyWeeks('2024-08-18', '2024-04-01')).toBe('20');
});
