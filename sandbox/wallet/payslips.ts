/*
 * Serves made-up payslips and keeps the gesture that the app asks for. Payslips are computed from
 * the month and the person on each request and are not stored, so the same question gets the same
 * amounts. The gesture lives in the person's accounts, and replacing it needs a recent proof by
 * phone or a fresh sign-in.
 */
import { phoneKey } from '../data/phones';
import type { Text } from '../data/text';
import { dateText } from '../data/times';
import { decrypt, encrypt } from '../wire/ciphers';
import { type Endpoints, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { sessionOf } from '../wire/sessions';
import { accountsOf } from './accounts';
import { yuan } from './money';

const MONTHS = 14;
/**
 * Subtracted from a session's expiry to find when the person signed in, so it must equal the
 * lifetime that sessions are issued with.
 */
const SESSION_MS = 12 * 3600_000;
const FRESH_LOGIN_MS = 60_000;

function changeGesture(call: SignedInCall): string {
  const { state, person, headers } = call;
  const token = text(call, 'sessionId');
  if (headers.authorization !== `Bearer ${token}`) throw new Intruder('"sessionId" is not the session');
  const next = text(call, 'newGesturePwd');
  // An empty gesture passes this test. Text that cannot be deciphered counts as length 0 and is
  // turned away.
  if (next && (decrypt(next) ?? '').length < 4) throw new Intruder('A gesture has four points, enciphered');
  const accounts = accountsOf(call);
  // `exp` is in seconds. Without a session it becomes 0, which puts the sign-in far in the past
  // and so never counts as fresh.
  const signedInAt = (sessionOf(token)?.exp ?? 0) * 1000 - SESSION_MS;
  const isProved =
    state.provedLately(phoneKey(person.phone, person.areaCode)) || Date.now() - signedInAt < FRESH_LOGIN_MS;
  // Setting a first gesture or sending the same one again needs no proof; changing or clearing an
  // existing one does.
  if (accounts.gesture && accounts.gesture !== next && !isProved) {
    refuse('Please verify your mobile number first.', '请先验证手机号。');
  }
  // Kept in its enciphered form, which is also what the comparison above and `GetGesturePwd` work
  // with.
  accounts.gesture = next;
  return '';
}

type Line = [name: Text, cents: number];

function payslips(call: SignedInCall) {
  const { person, language, at, state } = call;
  // The first element, the whole match, is skipped. Without a match the array is empty and both
  // numbers are undefined.
  const [, year, month] = (/^(\d{4})-(0[1-9]|1[0-2])$/.exec(text(call, 'monthNum')) ?? []).map(Number);
  if (!year || !month) throw new Intruder('"monthNum" is not YYYY-MM');
  if (text(call, 'companyCode') !== person.tenant) throw new Intruder('"companyCode" is not the company');
  // Whole months back from the request: in March 2025, December 2024 gives 12 + 2 + 1 - 12 = 3. A
  // month still to come is negative and gets no payslip.
  const ago = (at.getFullYear() - year) * 12 + at.getMonth() + 1 - month;
  // The first two months are before the person joined.
  if (ago < 0 || ago > MONTHS - 2 || state.scenario.empty) return { monthRange: MONTHS, salaryData: [] };

  const line = ([name, cents]: Line) => ({ Name: name[language], Money: encrypt(yuan(cents)) });
  // Used for each subject and for the whole payslip, so the parts add up. The deductions give
  // -65100 - 43400 - 3217 = -111717 cents, shown as -1117.17.
  const total = (lines: Line[]) => lines.reduce((sum, [, cents]) => sum + cents, 0);
  const payslip = (name: Text, subjects: [Text, Line[]][], Currency?: string) => ({
    PackageName: name[language],
    Currency,
    SalaryDateS: dateText(new Date(year, month - 1, 1)),
    SalaryDateE: dateText(new Date(year, month, 0)),
    PayRollMoney: encrypt(yuan(total(subjects.flatMap(([, lines]) => lines)))),
    AllPayRollSubjectList: subjects.map(([own, lines]) => ({
      ...line([own, total(lines)]),
      Others: lines.length > 1 ? lines.map(line) : null,
    })),
  });
  const bonus = { en: 'Quarterly bonus', zh: '季度奖金' };
  const pay = payslip({ en: 'Monthly pay', zh: '月度工资' }, [
    [
      { en: 'Earnings', zh: '应发工资' },
      [
        [{ en: 'Base pay', zh: '基本工资' }, person.manager ? 1_150_000 : 620_000],
        [{ en: 'Overtime', zh: '加班费' }, 21_350 + month * 3125],
        [{ en: 'Meal allowance', zh: '餐补' }, 44_000],
      ],
    ],
    [
      { en: 'Deductions', zh: '扣款' },
      [
        [{ en: 'Social insurance', zh: '社会保险' }, -65_100],
        [{ en: 'Housing fund', zh: '住房公积金' }, -43_400],
        [{ en: 'Income tax', zh: '个人所得税' }, -3217],
      ],
    ],
  ]);
  // March, June, September and December bring a second payslip. Its subject has a single line, so
  // its `Others` is null.
  const more = month % 3 === 0 ? [payslip(bonus, [[bonus, [[bonus, 150_000]]]], 'CNY')] : [];
  return { monthRange: MONTHS, salaryData: [pay, ...more] };
}

export const payroll: Endpoints<SignedInCall> = {
  'GET /workforce/Login/GetGesturePwd': (call) => accountsOf(call).gesture,
  'POST /workforce/Login/ChangeUserGesturePwd': changeGesture,
  'GET /workforce/PayRoll/GetEmployeePayrollInfoNew': payslips,
};
