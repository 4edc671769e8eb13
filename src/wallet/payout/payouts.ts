import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';
import { randomRange } from '@/core/crypto';
import { LocalStore, writeCopy } from '@/core/db';
import { Big } from '@/core/decimal';
import { RequestError } from '@/core/net';
import { isNotDone } from '@/core/outcome';
import { readDayTime, readJson } from '@/core/read';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';
import type { WalletName } from '../routes';

export type Verdict =
  | { is: 'paid' }
  | { is: 'wrongPassword' }
  | { is: 'locked'; text: string }
  | { is: 'needsSignature'; url: string }
  | { is: 'refused'; text?: string }
  /** Nothing was sent: an earlier payout that was given up on has been booked after all. */
  | { is: 'paidEarlier'; amount: string }
  /** An answer that nobody knows, or a balance that an earlier payout may have lowered. It only blocks this try. */
  | { is: 'unclear'; text?: string }
  /** It may have been booked: `settle` finds out. */
  | { is: 'unknown' };

/** What tells whether a payout was booked. */
interface Ledger {
  balance: string;
  /** Those since the moment that was asked for. Ids may repeat where the back end gives none. */
  payouts: { id: string; amount: string }[];
  /** There were too many records to read back that far. */
  isPartial?: boolean;
}

export interface Purse {
  name: WalletName;
  readLedger(since: number): Promise<Ledger>;
}

interface Records<Row> {
  rows: Row[];
  total?: number;
}

const MOST_PAGES = 15;
/** For time zones and for clocks that are wrong. */
const DAY = 86_400_000;

/** Reads a wallet's records page by page, back to that moment. */
export async function recordsSince<Row extends { time: string }>(
  since: number,
  load: (page: number) => Promise<Records<Row>>,
): Promise<{ rows: Row[]; isPartial: boolean }> {
  // Text that is no time counts as new.
  const isOlder = ({ time }: Row) => dayjs(readDayTime(time) || undefined).valueOf() < since - DAY;
  let rows: Row[] = [];
  let page = 1;
  let total: number | undefined;
  for (let asked = 0; asked < MOST_PAGES; asked += 1) {
    const next = await load(page);
    if (page > 1 && next.total !== total) {
      // A record that came in meanwhile has moved the others, and one would be read twice.
      [rows, page] = [[], 1];
      continue;
    }
    total = next.total;
    rows = [...rows, ...next.rows];
    const isEnd = next.rows.length === 0 || rows.length >= (total ?? Number.POSITIVE_INFINITY);
    if (isEnd || next.rows.some(isOlder)) {
      return { rows: rows.filter((row) => !isOlder(row)), isPartial: false };
    }
    page += 1;
  }
  return { rows, isPartial: true };
}

/** Saved before it is sent, and kept until its outcome is known, also over a restart. */
interface Order {
  id: string;
  amount: string;
  sentAt: number;
  before: Ledger;
}

/** An open order blocks all others. Lapsed ones never showed up in time, but are still looked for. */
const rowOf = ({ name }: Purse, kind: 'open' | 'lapsed' = 'open') => ({
  name: `${kind}Order.${name}`,
  userName: session.loginResponseData?.UserID ?? '',
  companyCode: getHomeCompanyCode(),
});

type RowKey = ReturnType<typeof rowOf>;

/** No back end books an order that is older. */
const LAPSED_FOR = 90 * DAY;

const storedIn = (row: RowKey) => readJson(LocalStore.first('ZarnWallet', row)?.value);
const orderIn = (row: RowKey) => storedIn(row) as Order | undefined;
const lapsedIn = (row: RowKey): Order[] =>
  ([storedIn(row) ?? []].flat() as Order[]).filter(({ sentAt }) => Date.now() - sentAt < LAPSED_FOR);

const isAlike = (amount: string) => (order: Order) => new Big(order.amount).eq(amount);
const without = (orders: readonly Order[], amount: string) =>
  orders.filter((order) => !isAlike(amount)(order));

const keepLapsed = (row: RowKey, orders: readonly Order[]) =>
  writeCopy((tx) => tx.upsert('ZarnWallet', row, { value: JSON.stringify(orders) }));

/** The order is no longer open. */
const close = (open: RowKey, lapsed: RowKey, orders: readonly Order[]) =>
  writeCopy((tx) => {
    tx.delete(LocalStore.where('ZarnWallet', open));
    tx.upsert('ZarnWallet', lapsed, { value: JSON.stringify(orders) });
  });

/** The amount of a payout whose answer never came. No other is sent while there is one. */
export const openAmount = (purse: Purse): string | undefined => orderIn(rowOf(purse))?.amount;

const busy = new Set<string>();

async function alone<T>(row: RowKey, whenBusy: T, work: () => Promise<T>): Promise<T> {
  const key = JSON.stringify(row);
  if (busy.has(key)) return whenBusy;
  busy.add(key);
  try {
    return await work();
  } finally {
    busy.delete(key);
  }
}

function isListed({ amount, before }: Order, now: Ledger): boolean {
  const count = ({ payouts }: Ledger, id: string) => payouts.filter((payout) => payout.id === id).length;
  return now.payouts.some(
    (payout) => new Big(payout.amount).eq(amount) && count(now, payout.id) > count(before, payout.id),
  );
}

/** Something else may have cost as much: this is a reason to wait, but no proof. */
const isDeducted = ({ amount, before }: Order, now: Ledger) =>
  new Big(before.balance).minus(amount).eq(now.balance);

/** The person has been told of this balance: from now on only a lower one counts. */
const knownAt = (order: Order, { balance }: Ledger): Order => ({
  ...order,
  before: { ...order.before, balance },
});

/** Sends one payout, once. Rejects only when nothing was sent. */
export function pay(
  purse: Purse,
  amount: string,
  send: (orderId: string) => Promise<Verdict>,
): Promise<Verdict> {
  const [row, lapsedRow] = [rowOf(purse), rowOf(purse, 'lapsed')];
  return alone<Verdict>(row, { is: 'unknown' }, async () => {
    if (orderIn(row)) return { is: 'unknown' };
    const lapsed = lapsedIn(lapsedRow);
    const before = await purse.readLedger(Math.min(Date.now(), ...lapsed.map(({ sentAt }) => sentAt)));
    const late = lapsed.find((order) => isListed(order, before));
    if (late) {
      keepLapsed(lapsedRow, without(lapsed, late.amount));
      return { is: 'paidEarlier', amount: late.amount };
    }
    if (lapsed.some((order) => isDeducted(order, before))) {
      keepLapsed(
        lapsedRow,
        lapsed.map((order) => knownAt(order, before)),
      );
      return { is: 'unclear' };
    }
    // Another try bears the same id, for back ends that drop repeats.
    const earlier = lapsed.find(isAlike(amount));
    const id = earlier?.id ?? randomRange(32);
    const order: Order = { id, amount, sentAt: Date.now(), before };
    LocalStore.write((tx) => tx.upsert('ZarnWallet', row, { value: JSON.stringify(order) }));

    const verdict = await send(id).catch((error): Verdict => {
      if (error instanceof RequestError && error.expired) {
        close(row, lapsedRow, lapsed);
        throw error;
      }
      return isNotDone(error) ? { is: 'refused', text: error.text } : { is: 'unknown' };
    });
    if (verdict.is === 'unknown') return verdict;
    // None of the others was booked so far, and this payout must not be taken for one of them.
    const balance = verdict.is === 'paid' ? new Big(before.balance).minus(amount).toFixed() : before.balance;
    const others = without(lapsed, amount).map((other) => ({ ...other, before: { ...before, balance } }));
    if (verdict.is === 'unclear') others.push(order);
    // A back end that drops repeats would give this id the same refusal for good.
    else if (verdict.is !== 'paid' && earlier) others.push({ ...earlier, id: randomRange(32) });
    close(row, lapsedRow, others);
    return verdict;
  });
}

/** Looks for the open order in balance and records. Rejects when they can't be read. */
export function settle(purse: Purse): Promise<'paid' | 'notPaid' | 'unclear' | 'pending' | 'none'> {
  const [row, lapsedRow] = [rowOf(purse), rowOf(purse, 'lapsed')];
  return alone(row, 'pending', async () => {
    const order = orderIn(row);
    if (!order) return 'none';
    // A back end may still book what the phone has stopped waiting for.
    const isOverdue = Math.abs(Date.now() - order.sentAt) > 3 * AppConfig.requestTimeout;
    const now = await purse.readLedger(order.sentAt);
    const others = without(lapsedIn(lapsedRow), order.amount);
    if (isListed(order, now)) {
      close(row, lapsedRow, others);
      return 'paid';
    }
    if (!isOverdue) return 'pending';
    close(row, lapsedRow, [...others, knownAt(order, now)]);
    return now.isPartial || isDeducted(order, now) ? 'unclear' : 'notPaid';
  });
}
