/*
 * Offers a subsidy for self-development and files the requests for it. The client first asks for
 * the fund; an application is then checked field by field, stored in the same shape as the seeds
 * and answered with its id and number. Both sides use one constant for the fund, so the amount
 * sent back can be compared with the one given out.
 */
import { eForm } from '../client/kinds';
import { optionOf } from '../client/lookups';
import { entries, expectValue, matching, photos, requiredDay, saveDataOf } from '../client/saveData';
import { sample } from '../files';
import { file } from '../forms/book';
import type { SignedInCall } from '../wire/endpoint';

const FUND = 300_000;

/**
 * Looks the option up and keeps its label and code, so a stored form needs no further lookup to be
 * shown.
 */
function quarterFields(value: unknown) {
  const { label, code } = optionOf('lookup-QUARTER', value);
  return { applyQuarterLabel: label, applyQuarterCode: code };
}

/**
 * Year and quarter come from the day thirty days ago, as do the dates of the entries, so they
 * agree even across a new year. Month 05 gives 5 / 3, rounded up to 2: `quarter-2`.
 */
const selfDevelopment = eForm(
  'SELFDEVELOPMENTSUBSIDY',
  'SD',
  { en: 'Self-development subsidy', zh: '自我开发补助' },
  ({ day }) => ({
    applyYear: day(-30).slice(0, 4),
    ...quarterFields(`quarter-${Math.ceil(Number(day(-30).slice(5, 7)) / 3)}`),
    selfDevelopment: [
      {
        developmentContent: { en: 'Bookkeeping course', zh: '会计课程' },
        developmentDate: day(-30),
        usedAmount: '180000',
        remark: { en: 'Eight evenings', zh: '共八次晚课' },
        files: [sample.receipt, sample.pdf],
      },
      {
        developmentContent: { en: 'Textbook', zh: '教材' },
        developmentDate: day(-30),
        usedAmount: '24500',
        remark: '',
        files: [sample.note],
      },
    ],
  }),
);

export const personBenefit = () => ({
  eventTypeCode: 'SELFDEVELOPMENT',
  children: [{ id: 'self-development', subsidyCompanyFund: FUND }],
});

/** A total above the fund is taken: the approver decides. */
export function applyForSelfDevelopment(call: SignedInCall) {
  const sent = saveDataOf(call);
  for (const name of ['assignmentId', 'employeeId', 'unitId']) expectValue(sent, name, '');
  // The amount may be left out, but if sent it must be the fund that `personBenefit` gives.
  if ('netAmount' in sent) expectValue(sent, 'netAmount', FUND);
  // Amounts stay text, with at most two decimals: 12 and 12.5 pass, 12. and .5 don't. The `u` flag
  // counts a character outside the basic plane as one, and `s` lets a text contain line breaks.
  const data = {
    applyYear: matching(sent, 'applyYear', /^\d{4}$/),
    ...quarterFields(sent.applyQuarter),
    selfDevelopment: entries(sent, 'selfDevelopment').map((item) => ({
      developmentContent: matching(item, 'developmentContent', /^.{1,50}$/su),
      developmentDate: requiredDay(item, 'developmentDate'),
      usedAmount: matching(item, 'usedAmount', /^\d+(\.\d\d?)?$/),
      remark: matching(item, 'remark', /^.{0,50}$/su),
      files: photos(call, item, 1),
    })),
  };
  const { id, number } = file(call, selfDevelopment, { data });
  return { processInstanceId: id, formNo: number };
}
