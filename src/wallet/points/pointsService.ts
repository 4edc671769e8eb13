/*
 * Handles the points wallet's traffic with the back end: balance, history, lock state, pay
 * password, withdrawal and the Alipay binding. Replies pass through `opened`, which decrypts them
 * and makes them readable field by field; result codes are then turned into verdicts or errors.
 * The last fetched user is kept in module state until the person leaves. `pointsPurse` joins the
 * balance and the past withdrawals into the ledger that the payout code reads.
 */
import dayjs from 'dayjs';
import { decryptForZarnWallet, encrypt } from '@/core/crypto';
import { decimalOf } from '@/core/decimal';
import { getCurrentLanguage, t } from '@/core/i18n';
import { get, post, postOnce } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { type Fields, fieldsOf } from '@/core/read';
import { session, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { unreadable } from '../components/unreadable';
import { type Purse, recordsSince, type Verdict } from '../payout/payouts';
import type { PayType } from './payType';
import '../texts';

export const WalletResultCodes = {
  ALIPAY_AUTHCODE_SUCCESS: '9000',
  WIDTHDRWA_SUCCESS: '0',
  /** For the lock check: not locked. */
  WIDTHDRWA_PWDERR: '1',
  WIDTHDRWA_ACCOUNTLOCK: '2',
};

const { WIDTHDRWA_SUCCESS, WIDTHDRWA_PWDERR, WIDTHDRWA_ACCOUNTLOCK } = WalletResultCodes;
const PAGE_SIZE = 20;

export interface PointsUser {
  balance: string;
  orderSum: string;
  hasPassword: boolean;
  /**
   * Absent when no account is bound.
   */
  alipay?: { nickName: string; avatar: string };
}

export interface PointsRecord {
  /**
   * Page number and place on that page, such as `2.5`. It marks a position in the list, so it can
   * point at another record after a new one has come in.
   */
  id: string;
  text: string;
  time: string;
  /** With its sign. */
  coin: string;
  isWithdrawal: boolean;
}

let zarnCoinUserResponse: PointsUser | undefined;

// Without this, the next person to sign in could be shown the previous one's balance through
// `knownPointsUser`.
whenUserLeaves(() => {
  zarnCoinUserResponse = undefined;
});

/** As last fetched for the signed-in person. */
export const knownPointsUser = () => zarnCoinUserResponse;

/**
 * Read anew for each request, so that it names whoever is signed in at that moment.
 */
const who = () => ({
  userName: session.loginResponseData?.userInfo?.LoginName,
  tenantCode: new CompanyHelper().getCompanyCode(),
});

/**
 * The request is awaited before the handlers are attached, so a network error reaches the caller
 * unchanged, and a rejected decryption ends in `unreadable`.
 */
const opened = async (answer: Promise<string>): Promise<Fields> =>
  decryptForZarnWallet(await answer).then(fieldsOf, unreadable);

export async function getZarnCoin(tag = ''): Promise<PointsUser> {
  // Held for the comparison after the request, during which somebody else may have signed in.
  const person = session.loginResponseData;
  const reply = await opened(get(UrlCatalog.getZarnCoin(who()), tag));
  const remark = reply.record('remark');
  // The value '0' stands for no account, just as a missing field does.
  const isBound = reply.has('alipay') && reply.text('alipay') !== '0';
  const nickName = remark.text('nickName') || t('mobile.module.mine.wallet.alipay.nonickname');
  const user = {
    balance: reply.decimal('zarnCoin') ?? unreadable(),
    orderSum: reply.text('orderSum'),
    hasPassword: reply.has('password'),
    alipay: isBound ? { nickName, avatar: remark.text('avatar') } : undefined,
  };
  // An answer that comes too late still goes to its caller, but must not refill the state that was
  // cleared when the person left.
  if (person === session.loginResponseData) zarnCoinUserResponse = user;
  return user;
}

export async function getCoinlist(pageNum: number, tag = '') {
  const query = { ...who(), pageNum, pageSize: PAGE_SIZE, language: await getCurrentLanguage() };
  const reply = await opened(get(UrlCatalog.getCoinlist(query), tag));
  const rows = reply.rows(
    'data',
    (row, at): PointsRecord => ({
      id: `${pageNum}.${at}`,
      text: row.text('promt'),
      time: row.text('time'),
      coin: row.text('coin'),
      isWithdrawal: row.number('orderStatus') === 0,
    }),
  );
  return { rows, total: reply.number('total') };
}

/** Resolves with the notice for a locked account, and with nothing for an open one. */
export async function judgeLocked(): Promise<string | undefined> {
  const reply = await opened(get(UrlCatalog.judgeLocked(who())));
  const code = reply.text('errorCode');
  if (code === WIDTHDRWA_PWDERR) return undefined;
  // `unreadable` does not return, so from here on the account is known to be locked.
  if (code !== WIDTHDRWA_ACCOUNTLOCK) unreadable();
  const until = reply.text('limitTime');
  // The Chinese sentence has the time in its middle, the other languages have it at the end.
  return (await getCurrentLanguage()) === 'ZH-CN'
    ? `${t('mobile.module.mine.wallet.account.lock_text1')}${until}${t('mobile.module.mine.wallet.account.lock_text2')}`
    : `${t('mobile.module.mine.wallet.account_lock')}${until}`;
}

const lockedText = () => t('mobile.module.mine.wallet.manage.balance.paymentaccount.errorpwd');

type PasswordVerdict = { is: 'right' } | Extract<Verdict, { is: 'wrongPassword' | 'locked' }>;

const verdictCodes = [WIDTHDRWA_SUCCESS, WIDTHDRWA_PWDERR, WIDTHDRWA_ACCOUNTLOCK];

/**
 * The code '1' means a wrong password here, while `judgeLocked` takes the same code for an open
 * account. A code outside the three gives no verdict and ends in `unreadable`.
 */
function verdictOf(reply: Fields): PasswordVerdict {
  const code = reply.text('errorCode');
  if (code === WIDTHDRWA_SUCCESS) return { is: 'right' };
  if (code === WIDTHDRWA_PWDERR) return { is: 'wrongPassword' };
  return code === WIDTHDRWA_ACCOUNTLOCK ? { is: 'locked', text: lockedText() } : unreadable();
}

const withPassword = async (password: string) => ({ ...who(), password: await encrypt(password) });

export const judgePayPassword = async (password: string): Promise<PasswordVerdict> =>
  verdictOf(await opened(post(UrlCatalog.judgePayPassword(), await withPassword(password))));

/**
 * False for any readable answer whose code is not '0'; the code itself is not passed on.
 */
export async function saveUserPwd(password: string): Promise<boolean> {
  const reply = await opened(post(UrlCatalog.saveUserPwd(), await withPassword(password)));
  return reply.text('errorCode') === WIDTHDRWA_SUCCESS;
}

/**
 * `paid` comes from the code '0' alone. `id` goes to `postOnce` beside the body, not within it.
 */
export async function applyWithdraw(
  { id, amount, password }: { id: string; amount: string; password: string },
  orderMeans: PayType,
): Promise<Verdict> {
  const body = {
    ...(await withPassword(password)),
    orderType: '0',
    orderMeans,
    orderMoney: amount,
    orderDescription: '扎恩积分提现',
    timestamp: dayjs().format('YYYYMMDDHHmmss'),
  };
  const url = UrlCatalog.applyWithdraw({ language: await getCurrentLanguage() });
  const reply = await opened(postOnce(url, body, id));
  const code = reply.text('errorCode');
  // An unknown code, say '7', does not tell whether the payout took place, so it is reported as
  // unclear and not as a refusal. An empty code passes this test and ends in `unreadable` inside
  // `verdictOf`.
  if (code && !verdictCodes.includes(code)) return { is: 'unclear' };
  const verdict = verdictOf(reply);
  return verdict.is === 'right' ? { is: 'paid' } : verdict;
}

export const pointsPurse: Purse = {
  name: 'points',
  // Both requests run at once, and if either fails there is no ledger. `getZarnCoin` also renews
  // what `knownPointsUser` returns.
  async readLedger(since) {
    const [{ balance }, { rows, isPartial }] = await Promise.all([
      getZarnCoin(),
      recordsSince(since, getCoinlist),
    ]);
    const payouts = rows.flatMap(({ isWithdrawal, time, coin }) => {
      // The sign is dropped and the number normalized: a withdrawal of '-50.00' becomes '50'.
      // Other kinds of record, and coins that give no decimal, are left out. The id is built from
      // time and signed coin because the row's own `id` changes with its position.
      const amount = isWithdrawal && decimalOf(coin)?.abs().toFixed();
      // These records have no ids.
      return amount ? [{ id: `${time} ${coin}`, amount }] : [];
    });
    return { balance, payouts, isPartial };
  },
};

/**
 * An answer without the string is treated as a failure, so callers get a non-empty one.
 */
export const getAuthInfoStr = async (): Promise<string> =>
  (await opened(get(UrlCatalog.getAuthInfoStr()))).text('authInfoStr') || unreadable();

/** Empty when Alipay's answer has none. */
export const authCodeIn = (result = ''): string => /(?:^|&)auth_code=([^&]*)/.exec(result)?.[1] ?? '';

/** Binds the account that Alipay has authorized. */
export async function getAuthUserInfo(authCode: string): Promise<void> {
  const bound = opened(get(UrlCatalog.getAuthUserInfo({ authCode, ...who() })));
  await orUnclear(bound, t('mobile.module.mine.wallet.alipay.unclear'));
}
