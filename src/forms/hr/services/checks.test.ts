/*
 * Tests the rules behind the forms without rendering them: which problem is reported first, what
 * may be typed, and how years, quarters, pregnancy weeks and date ranges are worked out. Most
 * tables start from a valid entry and spoil one part of it, so the expected text can only come
 * from that part.
 */
import { t } from '@/core/i18n';
import { firstProblem, type LookupOption, newItem } from '../../common/apply';
import { Attachments } from '../../common/attachments';
import { claimYears, getEnableTime } from './quarters';
import { keyProblem, type SelfDevelopmentItem, selfDevelopmentChecks } from './selfDevelopment';
import { pregnancyTime, type ShorterHours, shorterHoursChecks } from './shorterHours';
import { type StoreSupport, withDatesInOrder } from './storeSupport';
import '../texts';

/**
 * A new collection for each call, so that no two entries share their files.
 */
function withPhoto() {
  const files = new Attachments();
  files.add([{ data: 'AA==', path: 'proof.jpg', mime: 'image/jpeg' }]);
  return files;
}

/**
 * The checks return translated text, so the expected keys are translated too; undefined, for no
 * problem, stays as it is.
 */
const textOf = (key?: string) => key && t(key);

describe('self-development', () => {
  const item = (part: Partial<SelfDevelopmentItem>) =>
    newItem({
      developmentContent: 'Course',
      developmentDate: '2026-03-01',
      usedAmount: '10',
      remark: '',
      files: withPhoto(),
      ...part,
    });
  const enter = 'mobile.module.selfDevelopment.pleaseenter.';

  // The order matters where two things are wrong. A missing date in the first expense comes before
  // missing contents in the second, but missing contents in the second come before missing files
  // in the first, because files are checked after the entries of all expenses. An amount of 0 is
  // accepted, while '1.234' could mean a decimal or a thousand and is refused.
  test.each<[Partial<SelfDevelopmentItem>[], string | undefined]>([
    [[{ usedAmount: '0' }, { usedAmount: '12,5' }], undefined],
    [[], `${enter}forminformation`],
    [[{ developmentContent: '  ' }], `${enter}contents`],
    [[{ developmentDate: '' }, { developmentContent: '' }], `${enter}date`],
    [[{ usedAmount: '.' }], `${enter}useamount`],
    [[{ usedAmount: '1.234' }], 'mobile.ui.amount.ambiguous'],
    [[{ files: new Attachments() }, { developmentContent: '' }], `${enter}contents`],
    [[{}, { files: new Attachments() }], 'mobile.module.leaveapply.leaveapplyattactempty'],
  ])('expenses %#', (items, key) => {
    // An empty object will do for the quarter, as the check only asks whether there is one.
    const form = { year: claimYears()[0], quarter: {} as LookupOption, items: items.map(item) };
    expect(firstProblem(selfDevelopmentChecks, form)).toBe(textOf(key));
  });

  test('an amount takes the keys that can still make one', () => {
    // Just three are refused: a third decimal, a letter and a minus sign. A lone point, grouped
    // thousands and full-width digits may still become an amount.
    const typed = ['', '.', '10.00', '0.125', '12a', '-1', '1,2', '1,200.5', '１２'];
    expect(typed.filter((text) => keyProblem(text))).toEqual(['0.125', '12a', '-1']);
  });

  test('the years go on after 2030', () => {
    // The list reaches at least 2030 and otherwise one year past the current one, so 2026 gives
    // 2030 and 2033 gives 2034.
    expect([2026, 2033].map((year) => claimYears(year)[0]!.id)).toEqual(['2030', '2034']);
    expect(claimYears(2033).at(-1)!.id).toBe('2010');
  });

  test.each([
    ['Q2', '2026', 'Until 2026-06-30'],
    ['4', '2026', 'Until 2026-12-31'],
    ['', '2026', ''],
    ['Q1', '', ''],
  ])('quarter %p of %p is available: %p', (code, year, text) => expect(getEnableTime(code, year)).toBe(text));
});

describe('shorter hours', () => {
  const pregnancy = { id: '1', label: '', pregnancyBeginDate: '2024-05-01' };
  const hours = 'mobile.module.shorterworkhour.hoursinteger';

  // Hours must be whole, from 1 to 24 and without a leading zero, which is why '07' fails. The
  // base entry starts and ends on the same day, so a single day is valid.
  test.each<[Partial<ShorterHours>, string | undefined]>([
    [{ singleHours: '24' }, undefined],
    [{ endDate: '2026-02-28' }, 'mobile.module.shorterworkhour.startdate.later.enddate'],
    ...['', '0', '07', '25', '1.5', '12a'].map((singleHours): [object, string] => [{ singleHours }, hours]),
    [{ reason: undefined }, 'mobile.module.shorterworkhour.selectthereasons'],
    [{ phone: { areaCode: '86', number: '0123' } }, 'mobile.module.forgetpsd.verify.phone'],
    [{ files: new Attachments() }, 'mobile.module.shorterworkhour.selectattachment'],
  ])('entries %#', (part, key) => {
    const form = {
      reason: { ...pregnancy, id: '2' },
      startDate: '2026-03-01',
      endDate: '2026-03-01',
      singleHours: '1',
      description: '',
      contact: '',
      phone: { areaCode: '86', number: '' },
      files: withPhoto(),
      ...part,
    };
    expect(firstProblem(shorterHoursChecks, form)).toBe(textOf(key));
  });

  // The first day counts: May 7 is the seventh day and makes a full week. November 8 is day 192,
  // which is 27 × 7 + 3.
  test.each([
    ['2024-05-01', '1 day'],
    ['2024-05-07', '1 week'],
    ['2024-05-08', '1 week 1 day'],
    ['2024-11-08', '27 weeks 3 days'],
    ['2024-04-30', undefined],
    ['', undefined],
  ])('on %p a pregnancy from May 1 has lasted %p', (startDate, time) => {
    expect(pregnancyTime({ reason: pregnancy, startDate })).toBe(time && `Pregnant on that day for ${time}`);
    // The same days give no text once the reason is another one.
    expect(pregnancyTime({ reason: { ...pregnancy, id: '2' }, startDate })).toBeUndefined();
  });
});

// A start on the last day is fine. Otherwise only the date that was just given is emptied, and the
// other one stays.
test.each([
  [{ startDate: '2026-03-09' }, '2026-03-09 2026-03-09'],
  [{ startDate: '2026-03-10' }, ' 2026-03-09'],
  [{ endDate: '2026-03-01' }, '2026-03-02 '],
])('a support from March 2 to 9 that is given %p runs %p', (changed, dates) => {
  // The cast is enough because only the two dates are read.
  const before = { startDate: '2026-03-02', endDate: '2026-03-09' } as StoreSupport;
  const { startDate, endDate } = withDatesInOrder({ ...before, ...changed }, changed, before);
  expect(`${startDate} ${endDate}`).toBe(dates);
});
