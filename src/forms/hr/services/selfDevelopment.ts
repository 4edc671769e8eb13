/*
 * Holds the rules of a claim for self-development expenses: loading the company's fund, adding up
 * what was used, checking the entries and sending the claim. The total and the rest are worked out
 * from the form each time and not stored in it. Amounts stay as typed text in the form and are
 * parsed wherever they are needed. Files are turned into ids only when the claim is sent.
 */
import { type Big, decimalOf, readTypedAmount, typingProblem } from '@/core/decimal';
import { t } from '@/core/i18n';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import {
  type Check,
  type Choice,
  type Item,
  type LookupOption,
  need,
  sendToGateway,
  typedTotal,
} from '../../common/apply';
import type { Attachments } from '../../common/attachments';
import '../texts';

export interface SelfDevelopmentItem {
  developmentContent: string;
  developmentDate: string;
  usedAmount: string;
  remark: string;
  files: Attachments;
}

/**
 * Year and quarter are optional because an unfinished form lacks them; the checks insist on both
 * before sending.
 */
export interface SelfDevelopment {
  year?: Choice;
  quarter?: LookupOption;
  items: Item<SelfDevelopmentItem>[];
  /** The company's fund. It goes back as it came, a number or a text. */
  netAmount?: unknown;
}

const MONEY = { places: 2 };

export async function getPersonBenefit(tag: string): Promise<Pick<SelfDevelopment, 'netAmount'>> {
  const [benefit] = fieldsOf(await get(UrlCatalog.getPersonBenefit(), tag)).rows('children', (row) => row);
  // `raw` keeps the fund's type. A null or a missing row becomes undefined, so that a claim goes
  // out without the field.
  return { netAmount: benefit?.raw('subsidyCompanyFund') ?? undefined };
}

export const usedTotal = ({ items }: SelfDevelopment): Big =>
  typedTotal(items.map(({ usedAmount }) => usedAmount));

/** Never below 0; undefined until the fund is known. */
export function remainingAmount(form: SelfDevelopment): Big | undefined {
  // An unknown fund gives undefined here and not 0, so the screen can leave the rest blank. With a
  // fund of 300000 and 300300.3 used, the difference is -300.3 and 0 is returned.
  const rest = decimalOf(form.netAmount)?.minus(usedTotal(form));
  return rest?.lt(0) ? decimalOf(0) : rest;
}

/** Why a key isn't taken. */
export function keyProblem(typed: string, before?: string): string | undefined {
  const problem = typingProblem(typed, MONEY, before);
  return problem && amountProblemText(problem, MONEY);
}

/**
 * Reports one problem at a time, in the order of the rows. The checks call it for each expense and
 * show the first text found.
 */
function itemProblem({ developmentContent, developmentDate, usedAmount }: SelfDevelopmentItem) {
  if (!developmentContent.trim()) return t('mobile.module.selfDevelopment.pleaseenter.contents');
  if (!developmentDate) return t('mobile.module.selfDevelopment.pleaseenter.date');
  // Separators without a digit, such as '.', count as nothing entered, so the user is asked for an
  // amount instead of being told that it can't be read.
  if (/^[\s.,]*$/.test(usedAmount)) return t('mobile.module.selfDevelopment.pleaseenter.useamount');
  const { problem } = readTypedAmount(usedAmount, MONEY);
  return problem && amountProblemText(problem, MONEY);
}

/** A total above the fund is for the approver to judge. */
export const selfDevelopmentChecks: Check<SelfDevelopment>[] = [
  need(({ year }) => year, 'mobile.module.selfDevelopment.pleaseenter.year'),
  need(({ quarter }) => quarter, 'mobile.module.selfDevelopment.pleaseenter.quarter'),
  need(({ items }) => items.length > 0, 'mobile.module.selfDevelopment.pleaseenter.forminformation'),
  ({ items }) => items.map(itemProblem).find(Boolean),
  need(
    ({ items }) => items.every(({ files }) => files.items.length > 0),
    'mobile.module.leaveapply.leaveapplyattactempty',
  ),
];

/**
 * The amount goes out as parsed, not as typed: '12,50' becomes '12.5'.
 */
const itemBody = async (item: SelfDevelopmentItem) => ({
  developmentContent: item.developmentContent,
  developmentDate: item.developmentDate,
  usedAmount: readTypedAmount(item.usedAmount).amount,
  remark: item.remark,
  files: await item.files.ids(),
});

/**
 * The expenses keep their order, whichever files are ready first. If the ids of one expense can't
 * be had, the whole claim fails before it is sent.
 */
export const submitSelfDevelopment = async ({ year, quarter, netAmount, items }: SelfDevelopment) =>
  sendToGateway(UrlCatalog.submitSelfDevelopmentForm(), {
    applyYear: year?.id,
    applyQuarter: quarter?.id,
    assignmentId: '',
    employeeId: '',
    unitId: '',
    netAmount,
    selfDevelopment: await Promise.all(items.map(itemBody)),
  });
