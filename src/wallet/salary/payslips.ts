/*
 * Fetches one month's payslips and turns each into a tree of lines with deciphered, formatted
 * amounts. readPayslip reads the head of a slip, and readLine calls itself for the lines nested in
 * a line. The result is ready only when every amount in the tree is.
 */
import { formatAmount } from '@/core/amounts';
import { AppConfig } from '@/core/config';
import { decrypt } from '@/core/crypto';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';

export interface PayLine {
  id: number;
  name: string;
  /** Ready to be shown; empty when it can't be deciphered. */
  amount: string;
  details: PayLine[];
}

export interface Payslip extends PayLine {
  currency: string;
  from: string;
  to: string;
}

/**
 * The fallback covers a rejected decrypt only. An error thrown by formatAmount would pass through
 * Promise.all and fail the whole request.
 */
const amountOf = (cipher: string) => decrypt(cipher).then(formatAmount, () => '');

const readLine = async (line: Fields, id: number): Promise<PayLine> => ({
  id,
  name: line.text('Name'),
  amount: await amountOf(line.text('Money')),
  details: await Promise.all(line.rows('Others', readLine)),
});

const readPayslip = async (slip: Fields, id: number): Promise<Payslip> => ({
  id,
  name: slip.text('PackageName'),
  amount: await amountOf(slip.text('PayRollMoney')),
  currency: slip.text('Currency') || session.companyResponseData?.verNine?.salaryCurrencyType || '',
  from: slip.day('SalaryDateS'),
  to: slip.day('SalaryDateE'),
  details: await Promise.all(slip.rows('AllPayRollSubjectList', readLine)),
});

export async function getSalaryInformation(monthNum: string, tag: string) {
  const query = { monthNum, companyCode: getHomeCompanyCode(), version: AppConfig.appVersion };
  const reply = fieldsOf(await get(UrlCatalog.getEmployeePayrollInfoNew(query), tag));
  const payslips = await Promise.all(reply.rows('salaryData', readPayslip));
  // Slips without any line among them count as no payslip, totals included. One slip with lines is
  // enough to keep them all.
  return {
    monthRange: reply.number('monthRange') ?? 0,
    payslips: payslips.some(({ details }) => details.length > 0) ? payslips : [],
  };
}
