/*
 * Keeps two wallets for each person, points and payment, with the entries booked on them. An
 * account is seeded when `accountsOf` first asks for it, and from then on lives in a map that
 * belongs to the State. Balances are not stored but summed from the entries, so adding an entry is
 * enough to change one. Bookings that go through `once` are kept from happening twice when a
 * request is repeated.
 */
import type { Person } from '../data/people';
import type { Text } from '../data/text';
import { type State, shareOfState } from '../state';
import type { SignedInCall } from '../wire/endpoint';
import { PayPassword } from './PayPassword';

/**
 * Declaration merging adds these switches to the shared Scenario type; the wallet service gives
 * each of them a scenario name.
 */
declare module '../scenarios' {
  interface Scenario {
    /** A payout that comes again under its correlation id is booked again. */
    booksRepeats?: true;
    lockedWallets?: true;
    /** Payees have to sign before money goes to them. */
    unsignedPayees?: true;
    /** 5,000 records in this month. */
    longWallets?: true;
  }
}

/** Of those who have one from the start. */
export const payPassword = '135790';

export interface Payee {
  account: string;
  name: string;
}

export interface Entry {
  id: string;
  kind: 'reward' | 'allowance' | 'salary' | 'packet' | 'payout' | 'returned';
  /**
   * Carries no sign: `kind` decides the direction, so a payout of 20.00 is 2000 and not -2000.
   */
  cents: number;
  at: Date;
  about?: Text;
  payee?: Payee;
  /** The correlation id that a payout came with. */
  order?: string;
}

interface Packet {
  id: string;
  cents: number;
  at: Date;
  name: Text;
  wish: Text;
  expires: Date;
  isTaken: boolean;
}

/** Entries are listed newest first. */
export interface Purse {
  password: PayPassword;
  entries: Entry[];
}

export interface Accounts {
  gesture: string;
  points: Purse & { nickName?: string; isOpen: boolean };
  payment: Purse & { payee?: Payee; isSigned: boolean; packets: Packet[] };
}

/**
 * One counter serves all persons and states, so ids do not repeat while the process runs, but they
 * depend on what was seeded before. The first is "900001".
 */
let serial = 0;
export const entry = (values: Omit<Entry, 'id'>): Entry => ({ id: String(++serial + 900_000), ...values });

const sumOf = (entries: Entry[], ...kinds: Entry['kind'][]) =>
  entries.reduce((sum, { kind, cents }) => (kinds.includes(kind) ? sum + cents : sum), 0);
export const incomeOf = (entries: Entry[]) => sumOf(entries, 'reward', 'allowance', 'salary', 'packet');
/**
 * Returned money lowers what was paid out and does not count as income. The seeded payment wallet
 * has payouts of 15_000 and 50_000 and a return of 15_000, which leaves 50_000.
 */
export const paidOutOf = (entries: Entry[]) => sumOf(entries, 'payout') - sumOf(entries, 'returned');
/**
 * For the seeded points wallet this is 8800 + 43 × 200 - 2000 = 15_400.
 */
export const balanceOf = ({ entries }: Purse) => incomeOf(entries) - paidOutOf(entries);

const DAY = 86_400_000;

function seeded({ scenario }: State, person: Person): Accounts {
  const now = Date.now();
  // Seeds are placed by shares of the time since the month began, not by days, so they lie in this
  // month even on its first day. Ten days in, a share of 0.3 means three days ago.
  const monthBegan = new Date(new Date().getFullYear(), new Date().getMonth(), 1).getTime();
  /** So far back into this month, from 0 to 1. */
  const back = (share: number) => new Date(now - share * (now - monthBegan));
  // Only these two logins start with a password, a nickname and a payee; everybody else begins
  // without them.
  const isReady = ['manager', 'longname'].includes(person.loginName);
  const payee = { account: person.phone, name: person.name.zh };
  // A function, because each wallet needs a password object of its own: with a shared one, wrong
  // tries in one wallet would lock the other.
  const password = () => {
    const own = new PayPassword(isReady ? payPassword : '');
    if (isReady && scenario.lockedWallets) own.lock();
    return own;
  };
  // A packet runs for seven days: 'c', from 20 days ago, expired 13 days ago, while 'a' is new and
  // still open. The taken packet 'b' has the same 6600 cents as the packet entry in the payment
  // wallet.
  const packet = (id: string, cents: number, daysAgo: number, name: Text, wish: Text): Packet => {
    const at = new Date(now - daysAgo * DAY);
    return {
      id: `${person.personId}-${id}`,
      cents,
      at,
      name,
      wish,
      expires: new Date(+at + 7 * DAY),
      isTaken: id === 'b',
    };
  };
  const birthday = { en: 'Birthday gift', zh: '生日红包' };
  // The small step keeps even 5000 entries within the month: the last lies at 0.7 + 4999 / 20_000,
  // just under 0.95. With longWallets the given count is ignored, so the payment wallet's 0
  // becomes 5000 too.
  const many = (count: number, about: Text) =>
    Array.from({ length: scenario.longWallets ? 5000 : count }, (_, at) =>
      entry({ kind: 'reward', cents: 200, at: back(0.7 + at / 20_000), about }),
    );
  const some = <T>(rows: T[]) => (scenario.empty ? [] : rows);
  // Nothing sorts the entries here, so the shares have to rise down each list to keep the newest
  // first.
  return {
    gesture: '',
    points: {
      password: password(),
      nickName: isReady ? person.name.en : undefined,
      isOpen: person.loginName === 'manager',
      entries: some([
        entry({
          kind: 'reward',
          cents: 8800,
          at: back(0.05),
          about: { en: 'Full attendance', zh: '全勤奖励' },
        }),
        entry({ kind: 'payout', cents: 2000, at: back(0.3) }),
        ...many(43, { en: 'Punched in on time', zh: '准时打卡' }),
      ]),
    },
    payment: {
      password: password(),
      payee: isReady ? payee : undefined,
      isSigned: !scenario.unsignedPayees,
      entries: some([
        entry({ kind: 'allowance', cents: 32_050, at: back(0.05), about: { en: 'Meals', zh: '餐补' } }),
        entry({ kind: 'packet', cents: 6600, at: back(0.15), about: birthday }),
        entry({ kind: 'returned', cents: 15_000, at: back(0.3), payee }),
        entry({ kind: 'payout', cents: 15_000, at: back(0.35), payee }),
        entry({ kind: 'payout', cents: 50_000, at: back(0.5), payee }),
        entry({
          kind: 'salary',
          cents: 128_000,
          at: back(0.6),
          about: { en: 'Weekend shifts', zh: '周末班次' },
        }),
        ...many(0, { en: 'Sales bonus', zh: '销售奖励' }),
        entry({
          kind: 'reward',
          cents: 20_000,
          at: new Date(monthBegan - 9 * DAY),
          about: { en: 'Sales bonus', zh: '销售奖励' },
        }),
      ]),
      packets: some([
        packet(
          'a',
          880,
          0,
          { en: 'Thank-you gift', zh: '感谢红包' },
          { en: 'Thank you for a great month!', zh: '这个月辛苦啦！' },
        ),
        packet('b', 6600, 3, birthday, { en: 'Happy birthday!', zh: '生日快乐！' }),
        packet(
          'c',
          1800,
          20,
          { en: 'Festival gift', zh: '节日红包' },
          { en: 'Happy holidays!', zh: '节日快乐！' },
        ),
      ]),
    },
  };
}

/**
 * The key is the Person object itself, not its id, so an account is found again only through the
 * same object.
 */
const allOf = shareOfState(() => new Map<Person, Accounts>());

export function accountsOf({ state, person }: Pick<SignedInCall, 'state' | 'person'>): Accounts {
  const all = allOf(state);
  // Seeding happens here and nowhere else: someone whose wallet was never asked for does not
  // appear in `payoutsIn` and gets nothing from `earn`.
  if (!all.has(person)) all.set(person, seeded(state, person));
  return all.get(person)!;
}

/**
 * Only entries that came with an order are listed, which leaves out the seeded payouts. A payout
 * that was booked twice shows up twice.
 */
export const payoutsIn = (state: State) =>
  [...allOf(state)].flatMap(([{ loginName }, accounts]) =>
    (['points', 'payment'] as const).flatMap((wallet) =>
      accounts[wallet].entries
        .filter(({ order }) => order)
        .map(({ order, cents, payee }) => ({ loginName, wallet, order, cents, account: payee?.account })),
    ),
  );

/** Puts so many rewards of 0.01 into every wallet that has been looked at. */
export function earn(state: State, count: number): void {
  for (const { points, payment } of allOf(state).values()) {
    for (const { entries } of [points, payment]) {
      const about = { en: 'Thank you', zh: '谢谢' };
      const at = new Date();
      // Put in front, because entries are kept newest first.
      entries.unshift(...Array.from({ length: count }, () => entry({ kind: 'reward', cents: 1, at, about })));
    }
  }
}

const answersOf = shareOfState(() => new Map<string, unknown>());

/** A repeated correlation id gets the first answer, and nothing is booked. */
export function once(call: SignedInCall, book: (order: string) => unknown): unknown {
  const order = call.headers['x-correlation-id'] ?? '';
  const answers = answersOf(call.state);
  // The person is part of the key, so two people may use the same id. The wallet is not, so one
  // person needs a new id for each booking.
  const key = `${call.person.personId} ${order}`;
  // Asks `has` and not for the value, since an answer may be undefined. If `book` throws, nothing
  // is stored and the same id can be tried again. With booksRepeats the latest answer replaces the
  // earlier one.
  if (!answers.has(key) || call.state.scenario.booksRepeats) answers.set(key, book(order));
  return answers.get(key);
}
