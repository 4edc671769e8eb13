import { AppConfig } from '@/core/config';
import { randomRange } from '@/core/crypto';
import { LocalStore, writeCopy } from '@/core/db';
import { Big } from '@/core/decimal';
import { RequestError } from '@/core/net';
import { readJson } from '@/core/read';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';
import type { WalletName } from '../routes';

export type Verdict =
  | { is: 'paid' }
  | { is: 'wrongPassword' }
  | { is: 'locked'; text: string }
  | { is: 'needsSignature'; url: string }
  | { is: 'refused'; text?: string }
  /** It may have been booked: `settle` finds out. */
  | { is: 'unknown' };

/** What tells whether a payout was booked. */
export interface Ledger {
  balance: string;
  /** The newest ones. */
  payouts: { id: string; amount: string }[];
}

export interface Purse {
  name: WalletName;
  readLedger(since: number): Promise<Ledger>;
}

/** Saved before it is sent, and kept until its outcome is known, also over a restart. */
interface Order {
  id: string;
  amount: string;
  sentAt: number;
  before: Ledger;
}

const rowOf = ({ name }: Purse) => ({
  name: `openOrder.${name}`,
  userName: session.loginResponseData?.UserID ?? '',
  companyCode: getHomeCompanyCode(),
});

type RowKey = ReturnType<typeof rowOf>;

const orderIn = (row: RowKey) => readJson(LocalStore.first('ZarnWallet', row)?.value) as Order | undefined;
const close = (row: RowKey) => writeCopy((tx) => tx.delete(LocalStore.where('ZarnWallet', row)));

/** The amount of a payout whose answer never came. No other is sent while there is one. */
export const openAmount = (purse: Purse): string | undefined => orderIn(rowOf(purse))?.amount;

const busy = new Set<string>();
/** Orders that never showed up. Another try bears the same id, for back ends that drop repeats. */
const unbooked = new Map<string, Order>();

async function alone<T>(row: RowKey, whenBusy: T, work: (key: string) => Promise<T>): Promise<T> {
  const key = JSON.stringify(row);
  if (busy.has(key)) return whenBusy;
  busy.add(key);
  try {
    return await work(key);
  } finally {
    busy.delete(key);
  }
}

/** Sends one payout, once. Rejects only when nothing was sent. */
export function pay(
  purse: Purse,
  amount: string,
  send: (orderId: string) => Promise<Verdict>,
): Promise<Verdict> {
  const row = rowOf(purse);
  return alone<Verdict>(row, { is: 'unknown' }, async (key) => {
    if (orderIn(row)) return { is: 'unknown' };
    const before = await purse.readLedger(Date.now());
    const earlier = unbooked.get(key);
    unbooked.delete(key);
    const id = earlier && new Big(earlier.amount).eq(amount) ? earlier.id : randomRange(32);
    const order: Order = { id, amount, sentAt: Date.now(), before };
    LocalStore.write((tx) => tx.upsert('ZarnWallet', row, { value: JSON.stringify(order) }));

    const verdict = await send(id).catch(
      (error): Verdict =>
        error instanceof RequestError && error.refused
          ? { is: 'refused', text: error.text }
          : { is: 'unknown' },
    );
    if (verdict.is !== 'unknown') close(row);
    return verdict;
  });
}

function isBooked({ amount, before }: Order, now: Ledger): boolean {
  const known = new Set(before.payouts.map(({ id }) => id));
  const isListed = now.payouts.some((payout) => !known.has(payout.id) && new Big(payout.amount).eq(amount));
  return isListed || new Big(before.balance).minus(amount).eq(now.balance);
}

/** Looks for the open order in balance and records. Rejects when they can't be read. */
export function settle(purse: Purse): Promise<'paid' | 'notPaid' | 'pending' | 'none'> {
  const row = rowOf(purse);
  return alone(row, 'pending', async (key) => {
    const order = orderIn(row);
    if (!order) return 'none';
    // A back end may still book what the phone has stopped waiting for.
    const isOverdue = Math.abs(Date.now() - order.sentAt) > 3 * AppConfig.requestTimeout;
    const isPaid = isBooked(order, await purse.readLedger(order.sentAt));
    if (!isPaid && !isOverdue) return 'pending';
    close(row);
    if (!isPaid) unbooked.set(key, order);
    return isPaid ? 'paid' : 'notPaid';
  });
}
