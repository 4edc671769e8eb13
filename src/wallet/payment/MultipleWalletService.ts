/*
 * Carries the payment wallet's requests to the back end and turns the replies into the shapes its
 * pages draw. Most calls go through `ask` when they read and `tell` when they change something,
 * with `who()` naming the person; the payout itself is sealed and sent with `postOnce`.
 * `paymentPurse` is built on the same service and gives the payout code a balance together with
 * the payouts since a given moment. Values that a page cannot do without end in `unreadable()`
 * when they are missing, while lesser ones get a default.
 */
import dayjs from 'dayjs';
import { encrypt } from '@/core/crypto';
import { decimalOf } from '@/core/decimal';
import { t } from '@/core/i18n';
import { post, postOnce, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { fieldsOf } from '@/core/read';
import { unreadable } from '../components/unreadable';
import { type Purse, recordsSince, type Verdict } from '../payout/payouts';
import { ask, opened, PAGE_SIZE, sealed, tell, who } from './envelope';

export const PAYOUT = 5;
export const RETURNED = 6;

export interface WalletRecord {
  id: string;
  title: string;
  /** `PAYOUT`, `RETURNED`, or anything else for money paid in. */
  typeValue?: number;
  amount: string;
  time: string;
  isVoid: boolean;
}

export interface Payee {
  account: string;
  name: string;
}

/**
 * `abcdefgh` becomes `abc***fgh`, followed by the name in brackets. An empty name adds nothing,
 * not even the brackets.
 */
export const maskedPayee = ({ account, name }: Payee): string =>
  `${account.slice(0, 3)}***${account.slice(-3)}${name && ` (${name})`}`;

export const MultipleWalletService = {
  async getWalletMoney(tag = '') {
    const reply = await ask(UrlCatalog.getWalletMoney(), who(), tag);
    // A missing balance must not pass for an empty wallet, so it gets no default, unlike the two
    // totals. A `moneyNum` of the number 0 gives an empty line instead of "0".
    return {
      balance: reply.decimal('totalNum') ?? unreadable(),
      moneyLine: reply.raw('moneyNum') === 0 ? '' : reply.text('moneyNum'),
      totalIncome: reply.decimal('totalIncome') ?? '0',
      totalWithdraw: reply.decimal('totalWithdraw') ?? '0',
      hasPassword: reply.flag('setPassword'),
    };
  },

  /** Category 0 is all of them; the month is "YYYY-MM". */
  async getWalletList(type: 0 | string, detailDate: string, pageNum: number, tag = '') {
    const url = UrlCatalog.getWalletList({ pageNum, pageSize: PAGE_SIZE });
    const reply = await ask(url, { ...who(), type, detailDate }, tag);
    // The totals of income and withdrawals lie beside the rows, but the row count comes from the
    // nested `page` record.
    return {
      income: reply.decimal('income') ?? '0',
      withdraw: reply.decimal('withdraw') ?? '0',
      total: reply.record('page').number('total'),
      rows: reply.rows(
        'data',
        (row): WalletRecord => ({
          id: row.text('id'),
          title: row.text('type'),
          typeValue: row.number('typeValue'),
          amount: row.text('num'),
          time: row.text('createDtm'),
          isVoid: row.number('status') === 4,
        }),
      ),
    };
  },

  async getRecordDetail(id: string, isPayout: boolean, tag = '') {
    const reply = await ask(isPayout ? UrlCatalog.drawDetail() : UrlCatalog.grantDetail(), { id }, tag);
    // Each name is used twice: as the field in the reply and as the ending of the text key for its
    // label on the detail page. A name added here needs a text there too.
    const names = isPayout
      ? ['payCompany', 'payTime', 'channel', 'account', 'userName', 'num', 'serialNumber']
      : ['grantCompany', 'grantTime', 'bonusName', 'feeDate', 'amount', 'digest', 'serialNumber'];
    const amountName = isPayout ? 'num' : 'amount';
    return {
      amount: reply.text(amountName),
      reason: reply.text('reason'),
      rows: names.map((name) => ({ name, value: reply.text(name), isAmount: name === amountName })),
    };
  },

  /** Payouts name no account: they go to whichever this one is at that moment. */
  async getPersonId(tag = ''): Promise<{ payee?: Payee }> {
    const reply = await ask(UrlCatalog.getPersonId(), who(), tag);
    // An empty account counts as none bound, so callers need to test only `payee`. The name may
    // still be empty.
    const account = reply.text('aliAccount');
    return { payee: account ? { account, name: reply.text('registerName') } : undefined };
  },

  bindWalletAccount: (account: string, name: string) =>
    tell(UrlCatalog.bindWalletAccount(), { ...who(), account, name }),

  /** Whether the company lets people bind a relative's account. */
  friendSign: async (tag = '') =>
    (await ask(UrlCatalog.friendSign(), { tenantCode: who().tenant }, tag)).flag('friendSign'),

  /** Resolves with the notice for a locked wallet. A failed request says nothing about a lock. */
  checkIsLockAccount: (): Promise<string | undefined> =>
    tell(UrlCatalog.checkIsLockAccount(), who()).then(
      () => undefined,
      (error) => (error instanceof RequestError && error.refused ? error.text : undefined),
    ),

  /** Rejects a wrong one. */
  checkWalletPassword: async (password: string) =>
    tell(UrlCatalog.checkWalletPassword(), { ...who(), password: await encrypt(password) }),

  /** 0 sets the first one; 1 resets it, with the proof of `validateCodeWallet`. */
  updateWalletPassword: async (type: 0 | 1, password: string, identity = '') =>
    tell(UrlCatalog.updateWalletPassword(), {
      ...who(),
      password: await encrypt(password),
      type,
      ...(type === 1 && { identity }),
    }),

  editWalletPassword: async (oldPassword: string, newPassword: string) =>
    tell(UrlCatalog.editWalletPassword(), {
      ...who(),
      oldPassword: await encrypt(oldPassword),
      newPassword: await encrypt(newPassword),
    }),

  // The phone is sent as it is given; outside the home area the caller has already put the area
  // code in front.
  async sendWallet(areaCode: string, phone: string): Promise<void> {
    const body = { areaCode, phone, tenantCode: who().tenant };
    await orUnclear(post(UrlCatalog.sendWallet(), body), t('mobile.code.unclear'));
  },

  async validateCodeWallet(phone: string, code: string): Promise<string> {
    const checked = post(UrlCatalog.validateCodeWallet(), { phone, code });
    // The reset needs this proof, so an accepted code without one is not passed on as an empty
    // string.
    return fieldsOf(await orUnclear(checked, t('mobile.code.spent'))).text('identity') || unreadable();
  },

  async withdrawWallet({
    id,
    amount,
    password,
  }: {
    id: string;
    amount: string;
    password: string;
  }): Promise<Verdict> {
    // Encrypting and sealing are finished before the payout is sent, so a failure in either means
    // that this call has sent nothing.
    const body = await sealed({ ...who(), checkCode: await encrypt(password), num: amount });
    const reply = await opened(await postOnce(UrlCatalog.withdrawWallet(), body, id));
    const [text, url] = [reply.text('message'), reply.text('htmlUrl')];
    const flag = reply.number('flag');
    // A verdict is given only with what it needs: a lock without its text, or a signature without
    // its address, becomes `refused`. So flag 4 with an empty `htmlUrl` is `refused`, not
    // `needsSignature`. A reply without a flag is `unknown`, and a number not listed here is
    // `unclear`, with whatever text came.
    switch (flag) {
      case 1:
        return { is: 'paid' };
      case 2:
        return { is: 'wrongPassword' };
      case 3:
        return text ? { is: 'locked', text } : { is: 'refused' };
      case 4:
        return url ? { is: 'needsSignature', url } : { is: 'refused' };
      default:
        return flag === undefined ? { is: 'unknown' } : { is: 'unclear', text };
    }
  },
};

export const paymentPurse: Purse = {
  name: 'payment',
  async readLedger(since) {
    // Where the wallet is, the month may have ended already, or not yet.
    const [from, to] = [dayjs(Math.min(since, Date.now())), dayjs(Math.max(since, Date.now()))];
    // A day is added at both ends and the start is moved to the first of its month. From 1 March
    // to 31 March this gives 1 February and 1 April, so three months are read. Without `startOf`,
    // the difference from late February to 1 April would be one month, and April would be missed.
    const first = from.subtract(1, 'day').startOf('month');
    const last = to.add(1, 'day');
    const months = Array.from({ length: last.diff(first, 'month') + 1 }, (_, nth) =>
      first.add(nth, 'month').format('YYYY-MM'),
    );
    const list = (month: string, page: number) =>
      MultipleWalletService.getWalletList(0, month, page).catch((error) => {
        // "YYYY-MM" sorts as text in the order of time. In the example of March, only February and
        // April are neighbours; a refusal for March itself is thrown, because an empty list there
        // would hide payouts.
        const isNeighbour = month < from.format('YYYY-MM') || month > to.format('YYYY-MM');
        // Some back ends refuse a month that is still to come.
        if (isNeighbour && error instanceof RequestError && error.refused) return { rows: [], total: 0 };
        throw error;
      });
    // The balance and the months are asked for at once, and one failure among them rejects the
    // whole ledger.
    const [{ balance }, ...lists] = await Promise.all([
      MultipleWalletService.getWalletMoney(),
      ...months.map((month) => recordsSince(since, (page) => list(month, page))),
    ]);
    const payouts = lists
      .flatMap(({ rows }) => rows)
      .flatMap(({ id, typeValue, amount }) => {
        // The sign is dropped, so `-12.5` and `12.5` count as the same payout. Records that are
        // not payouts, and amounts that cannot be read, give a falsy value and are left out.
        const paid = typeValue === PAYOUT && decimalOf(amount)?.abs().toFixed();
        return paid ? [{ id, amount: paid }] : [];
      });
    // One month cut short makes the whole ledger partial.
    return { balance, payouts, isPartial: lists.some(({ isPartial }) => isPartial) };
  },
};
