/*
 * Runs payouts of both wallets against the sandbox back end and disturbs them on the way: requests
 * get lost, come late, are refused or are answered with nonsense. The rule under test is that a
 * payout is booked at most once and that the person is told the truth about it. A payout goes out
 * through pay; if its outcome stays unknown it is open, and settle looks for it in the wallet's
 * records. Faults, the phone's clock and restarts are staged, so that no test has to wait. The
 * last tests cover reading the records and the amount rules.
 */
import { AppConfig } from '@/core/config';
import { RequestError } from '@/core/net';
import { session } from '@/core/session';
import * as http from '@/host/http';
import { command, forgetRun, requests, signIn, withBackEnd } from '@/testing';
import { payPassword } from '../../../sandbox/wallet/accounts';
import { sealBlocks } from '../../../sandbox/wallet/money';
import { keys } from '../../../sandbox/wire/settings';
import { MultipleWalletService, paymentPurse } from '../payment/MultipleWalletService';
import { applyWithdraw, pointsPurse } from '../points/pointsService';
import { allOf, isCovered, readPayout, typedAmount } from './amounts';
import { openAmount, pay, recordsSince, settle } from './payouts';

withBackEnd();

/**
 * Taken before a spy replaces it, so that the mocks below can still send a real request.
 */
const { fetchRequest } = http;

/**
 * What the shared tests need to treat both wallets alike. The paths are parts of the addresses, by
 * which a fault or a mock picks the request to disturb.
 */
const wallets = {
  payment: {
    purse: paymentPurse,
    paths: { send: 'wallet/withdraw', read: 'findMoney' },
    payOut: (amount: string, password = payPassword) =>
      pay(paymentPurse, amount, (id) => MultipleWalletService.withdrawWallet({ id, amount, password })),
  },
  points: {
    purse: pointsPurse,
    paths: { send: 'applyWithdraw', read: 'coinlist' },
    payOut: (amount: string, password = payPassword) =>
      pay(pointsPurse, amount, (id) => applyWithdraw({ id, amount, password }, '2')),
  },
};

/**
 * The back end's own list of payouts, newest first, against which the phone's verdicts are
 * checked.
 */
const booked = () => command<{ cents: number; order: string }[]>('payouts');

/**
 * The phone's time is up for the next payout at once, so that no race with a timer decides a test.
 * Returns what lets the back end handle the request, unless it `isHandled` before.
 */
function timeOut(path: string, isHandled: boolean): () => Promise<unknown> {
  // Does nothing until the awaited request has come by, and is replaced then.
  let deliver = async (): Promise<unknown> => undefined;
  const spy = jest.spyOn(http, 'fetchRequest').mockImplementation(async (url, ...rest) => {
    if (!url.includes(path)) return fetchRequest(url, ...rest);
    // The spy removes itself at the first match, so only one payout request times out and a later
    // timeOut can be set up.
    spy.mockRestore();
    let handled: Promise<unknown> | undefined;
    deliver = () => {
      // The promise is kept, so delivering twice still hands the back end a single request.
      handled ??= fetchRequest(url, ...rest);
      return handled;
    };
    if (isHandled) await deliver();
    throw { errorCode: 10001 };
  });
  // Wrapped in a function because deliver is reassigned later; returning it directly would hand
  // out the version that does nothing.
  return () => deliver();
}

/** The phone's clock is put forward in place of waiting for an order to be overdue. */
function skip(ms: number): void {
  // Reads the clock that may already be put forward, so several skips add up. The mocked clock
  // goes on running from there instead of standing still.
  const now = Date.now() + ms;
  const start = performance.now();
  jest.spyOn(Date, 'now').mockImplementation(() => Math.round(now + performance.now() - start));
}

const { requestTimeout } = AppConfig;
afterEach(() => jest.restoreAllMocks());

/**
 * Draws the same choices for the same seed, so a failing run can be repeated. Seed 7 gives 7 *
 * 48271 = 337897, which leaves 1 when divided by 3, so the first of three amounts drawn is the
 * second one, '1.00'. One more or one less draw anywhere changes the choices that follow.
 */
function seeded(seed: number) {
  let state = seed;
  return <T>(choices: readonly T[]): T => {
    state = (state * 48_271) % 2_147_483_647;
    return choices[state % choices.length]!;
  };
}

/**
 * The first ten rounds go through these in order, so that each occurs at least once; the rounds
 * after that draw from them.
 */
const troubles = [
  { kind: 'none' },
  { kind: 'lost' },
  { kind: 'answeredTooLate' },
  { kind: 'late', ms: 10, status: 502 },
  { kind: 'bookedTooLate' },
  { kind: 'status', status: 500 },
  { kind: 'html' },
  { kind: 'empty' },
  { kind: 'refuse' },
  { kind: 'bookedWhenGivenUp' },
];

/**
 * These are staged on the phone's side by timeOut; the others, except 'none', are faults set in
 * the back end.
 */
const timeOuts = ['answeredTooLate', 'bookedTooLate', 'bookedWhenGivenUp'];

test.each([
  ['payment', 7],
  ['payment', 2026],
  ['points', 19],
] as const)(
  '%s, seed %i: every confirmed payout is booked at most once, and success is told exactly for those that are',
  async (name, seed) => {
    await command('reset', { scenario: 'repeats' });
    await signIn('manager');
    const { purse, paths, payOut } = wallets[name];
    const choose = seeded(seed);
    const seen = new Set<string>();
    // Payouts the person has been told of. After each round it must equal the number the back end
    // has booked.
    let successes = 0;

    for (let round = 0; round < 24; round++) {
      // Few amounts, so that an earlier payout could be taken for this one.
      const amount = choose(['1', '1.00', '2.5']);
      const trouble = troubles[round] ?? choose(troubles);
      // The password is right in the first ten rounds and wrong in about one try of six after
      // that. It is drawn at each try, so two presses of one round can differ.
      const tryOnce = () =>
        payOut(amount, round < troubles.length || choose([1, 1, 1, 1, 1, 0]) ? payPassword : '000000');
      const deliver = timeOuts.includes(trouble.kind)
        ? timeOut(paths.send, trouble.kind === 'answeredTooLate')
        : undefined;
      if (!deliver && trouble.kind !== 'none')
        await command('fault', { match: paths.send, times: 1, ...trouble });
      const sentBefore = (await requests(paths.send)).length;
      // One press, or two at the same time. The count of requests below shows that the second
      // press sends nothing.
      const presses = await Promise.all(choose([[1], [1, 2]]).map(tryOnce));
      let isPaid = presses.some((verdict) => verdict.is === 'paid');

      // The person insists for as long as the outcome is open.
      while (openAmount(purse)) {
        // While an order is open, another try answers 'unknown' and sends nothing, whatever its
        // password.
        expect(await tryOnce()).toEqual({ is: 'unknown' });
        // Now and then the records can't be read. That must decide nothing, so the order stays
        // open and the loop comes round again.
        if (choose([false, false, true]))
          await command('fault', { match: paths.read, kind: 'status', times: 1 });
        const found = await settle(purse).catch(() => 'unreadable');
        seen.add(found);
        isPaid ||= found === 'paid';
        // A final verdict closes the order and ends the loop, and an unreadable ledger is simply
        // tried again. Only a pending order needs the steps below.
        if (found !== 'pending') continue;
        // The back end gets the request after the first look has found nothing, so the next look
        // has to find it.
        if (trouble.kind === 'bookedTooLate') await deliver?.();
        skip(4 * requestTimeout);
      }
      // Here the request arrives only after the person was told that nothing was booked, the
      // hardest case for paying just once.
      if (trouble.kind === 'bookedWhenGivenUp') {
        await deliver?.();
        if ((await booked()).length > successes) {
          // Told that it was not booked, the person tries again.
          expect(await tryOnce()).toEqual({ is: 'paidEarlier', amount });
          seen.add('paidEarlier');
          isPaid = true;
        }
      }
      // The round stands beside the number so that a failure names it. One request per round is
      // the limit, however often the person pressed or insisted.
      expect([round, (await requests(paths.send)).length]).toEqual([round, sentBefore + 1]);
      if (isPaid) successes += 1;
      expect([round, (await booked()).length]).toEqual([round, successes]);
    }
    // Makes sure that the seed led through all of these outcomes; without it a run could pass
    // without having met the hard ones.
    expect([...seen].sort()).toEqual(['notPaid', 'paid', 'paidEarlier', 'pending', 'unreadable']);
  },
  90_000,
);

test('a payout is not sent again when the phone goes offline, and stays open over a restart, for its owner only', async () => {
  await command('reset', { scenario: 'repeats' });
  await signIn('manager');
  await command('fault', { match: 'wallet/withdraw', kind: 'lost' });
  // The connection is gone before the payout starts, and the single request counted at the end
  // shows that this causes no second sending.
  session.netinfo = { isConnected: false };
  expect(await wallets.payment.payOut('10.00')).toEqual({ is: 'unknown' });

  forgetRun();
  await signIn('longname');
  // The open order belongs to the person who made it, so another one signed in on the same phone
  // doesn't see it.
  expect(openAmount(paymentPurse)).toBeUndefined();
  forgetRun();
  await signIn('manager');
  expect(openAmount(paymentPurse)).toBe('10.00');
  expect(await settle(paymentPurse)).toBe('paid');
  expect(await requests('wallet/withdraw')).toHaveLength(1);
});

// Newer records push the payout down the list. Below 400 of them in points it is neither found nor
// ruled out, so the verdict has to be 'unclear' and not 'notPaid'.
test.each([
  ['payment', 30, 'paid'],
  ['points', 30, 'paid'],
  ['points', 400, 'unclear'],
] as const)('%s: a payout below %i newer records is %s', async (name, count, found) => {
  await signIn('manager');
  const { purse, paths, payOut } = wallets[name];
  await command('fault', { match: paths.send, kind: 'lost', times: 1 });
  expect(await payOut('10')).toEqual({ is: 'unknown' });
  await command('rewards', { count });
  skip(4 * requestTimeout);
  expect(await settle(purse)).toBe(found);
});

test.each([
  ['payment', { flag: 7 }],
  ['points', { errorCode: '7' }],
] as const)(
  '%s: an answer that nobody knows leaves the way open, and the payout is looked for',
  async (name, reply) => {
    await signIn('manager');
    const { purse, payOut } = wallets[name];
    const key = name === 'payment' ? keys.payment : keys.points;
    const spy = jest.spyOn(http, 'fetchRequest').mockImplementation(async (url, ...rest) => {
      // The back end handles the request first, so the payout is really booked and only its answer
      // is swapped for an unknown one.
      const answer = await fetchRequest(url, ...rest);
      if (!url.includes(wallets[name].paths.send)) return answer;
      spy.mockRestore();
      return { result: true, data: sealBlocks(reply, key) };
    });
    expect(await payOut('10')).toMatchObject({ is: 'unclear' });
    // The order no longer blocks the way, yet it isn't forgotten: the next try finds the booked
    // payout and reports it instead of sending another.
    expect(openAmount(purse)).toBeUndefined();
    expect(await payOut('10')).toEqual({ is: 'paidEarlier', amount: '10' });
  },
);

test('a session that has ended leaves no payout open', async () => {
  await signIn('manager');
  const send = async () => {
    // The session ends inside the send step, after pay has begun, so pay itself has to clear the
    // order away when the error comes through.
    await command('expire', {});
    return MultipleWalletService.withdrawWallet({ id: 'x', amount: '10', password: payPassword });
  };
  await expect(pay(paymentPurse, '10', send)).rejects.toMatchObject({ expired: true, text: undefined });
  await signIn('manager');
  expect(openAmount(paymentPurse)).toBeUndefined();
});

test('another try of an order that never showed up bears its id; a new order does not', async () => {
  await signIn('manager');
  const ids: string[] = [];
  // Notes the id and fails without sending, so the order can't appear in the records.
  const lost = async (id: string) => {
    ids.push(id);
    throw new Error('no answer');
  };
  await pay(paymentPurse, '10', lost);
  expect(await settle(paymentPurse)).toBe('pending');
  skip(4 * requestTimeout);
  expect(await settle(paymentPurse)).toBe('notPaid');
  // '10.0' equals the '10' given up on, so the first call repeats that order under its old id.
  // Once it is paid, the second call is a new order with a new id.
  await wallets.payment.payOut('10.0');
  await wallets.payment.payOut('10.0');
  const [second, first] = await booked();
  expect([first?.order === ids[0], second?.order === ids[0]]).toEqual([true, false]);
});

test('an order that was given up on is still looked for after a restart and a refused try', async () => {
  await signIn('manager');
  const deliver = timeOut('wallet/withdraw', false);
  await wallets.payment.payOut('10');
  skip(4 * requestTimeout);
  expect(await settle(paymentPurse)).toBe('notPaid');
  forgetRun();
  await signIn('manager');
  await command('fault', { match: 'wallet/withdraw', kind: 'refuse', times: 1 });
  expect(await wallets.payment.payOut('10')).toMatchObject({ is: 'refused' });
  // The held request reaches the back end only now, after the restart and after a refused try of
  // the same amount. Neither may have wiped the memory of the first order.
  await deliver();
  expect(await wallets.payment.payOut('10')).toEqual({ is: 'paidEarlier', amount: '10' });
  expect(await booked()).toHaveLength(1);

  // Asked for once more, it is a second payout, which the back end must not drop as a repeat.
  expect(await wallets.payment.payOut('10')).toEqual({ is: 'paid' });
  expect(await booked()).toHaveLength(2);
});

test('orders of other amounts that were given up on are looked for until they are booked', async () => {
  await signIn('manager');
  const deliveries: (() => Promise<unknown>)[] = [];
  for (const amount of ['10', '7']) {
    deliveries.push(timeOut('wallet/withdraw', false));
    await wallets.payment.payOut(amount);
    skip(4 * requestTimeout);
    expect(await settle(paymentPurse)).toBe('notPaid');
  }
  // A payout of another amount goes through while '10' and '7' are still being looked for, and
  // doesn't make the phone forget them.
  expect(await wallets.payment.payOut('5')).toEqual({ is: 'paid' });
  for (const deliver of deliveries) await deliver();
  const again = [await wallets.payment.payOut('10'), await wallets.payment.payOut('7')];
  expect(again).toEqual([
    { is: 'paidEarlier', amount: '10' },
    { is: 'paidEarlier', amount: '7' },
  ]);
  expect(await booked()).toHaveLength(3);
});

test('a balance that is lower by as much for another reason is no proof of a payout', async () => {
  await signIn('manager');
  const ledger = { balance: '100', payouts: [] };
  // Each reading is a copy, so changing the ledger later doesn't alter what pay has already noted.
  const purse = { name: 'points', readLedger: async () => ({ ...ledger }) } as const;
  await pay(purse, '5', async () => ({ is: 'unknown' }));
  // The balance falls by exactly the amount, from 100 to 95, but no payout record appears.
  ledger.balance = '95';
  expect(await settle(purse)).toBe('pending');
  skip(4 * requestTimeout);
  expect(await settle(purse)).toBe('unclear');
  // The person has been told, and may go on; once more only when it drops again.
  const again = () => pay(purse, '5', async () => ({ is: 'refused' }));
  expect(await again()).toEqual({ is: 'refused' });
  // Another drop of 5 raises the doubt again. It holds back one try, and the one after that
  // reaches the sender, which refuses.
  ledger.balance = '90';
  expect([await again(), await again()]).toEqual([{ is: 'unclear' }, { is: 'refused' }]);
});

test('no record counts twice when another one comes in between two pages', async () => {
  const records = ['payout', 'reward'].map((name) => ({ name, time: '' }));
  const read = recordsSince(0, async (page) => {
    const answer = { rows: records.slice(page - 1, page), total: records.length };
    // With one record to a page, the new one pushes 'payout' from the first page to the second,
    // where it is met again. The result must hold three records, and 'new' can only be had by
    // asking for the first page once more.
    if (records.length === 2) records.unshift({ name: 'new', time: '' });
    return answer;
  });
  expect((await read).rows).toEqual(records);
});

test('an old payout is looked for in every month since', async () => {
  await signIn('manager');
  const asked = jest.spyOn(MultipleWalletService, 'getWalletList');
  const now = new Date(2026, 3, 30, 12).getTime();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  // Months count from 0 here, so this reads from 1 February to 30 April. The month before and the
  // month after are expected as well.
  await paymentPurse.readLedger(new Date(2026, 1, 1, 12).getTime());
  expect(asked.mock.calls.map(([, month]) => month)).toEqual([
    '2026-01',
    '2026-02',
    '2026-03',
    '2026-04',
    '2026-05',
  ]);
});

// A refusal is an answer, and for the next month it means no records. A failed read says nothing,
// and neither does a refusal for the current month, so both must make the whole reading fail.
test.each<[string, string, true | undefined, boolean]>([
  ['the next month is refused, it has no records', '2026-05', true, true],
  ['the next month can’t be read, nothing is known', '2026-05', undefined, false],
  ['this month is refused, nothing is known', '2026-04', true, false],
])('on the last day of a month, when %s', async (_, failing, refused, isRead) => {
  await signIn('manager');
  const { getWalletList } = MultipleWalletService;
  jest.spyOn(MultipleWalletService, 'getWalletList').mockImplementation(async (type, month, ...rest) => {
    if (month === failing) throw new RequestError({ text: 'No', refused });
    return getWalletList(type, month, ...rest);
  });
  const now = new Date(2026, 3, 30, 12).getTime();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const ledger = paymentPurse.readLedger(now);
  await (isRead
    ? expect(ledger).resolves.toMatchObject({ isPartial: false })
    : expect(ledger).rejects.toThrow());
});

test('a payout is found beside an equal record without an id, also when money has come in meanwhile', async () => {
  await signIn('manager');
  // Two equal payouts share this id, so only their number can tell them apart: one before, two
  // after.
  const record = { id: '2026-01-05 08:00 -5', amount: '5' };
  const ledger = { balance: '100', payouts: [record] };
  const purse = { name: 'points', readLedger: async () => ({ ...ledger }) } as const;
  await pay(purse, '5', async () => ({ is: 'unknown' }));
  expect(await settle(purse)).toBe('pending');
  // 97 is 100 - 5 + 2: the money that came in hides the full drop, so the second record has to be
  // the proof.
  Object.assign(ledger, { balance: '97', payouts: [record, record] });
  expect(await settle(purse)).toBe('paid');
});

// The field holds '7' before each change, so a refused text shows by the '7' that stays.
test.each([
  ['points', '0.345', false],
  ['points', '.5', false],
  ['points', '01', true],
  ['points', '1.', true],
  ['payment', '01', false],
  ['payment', '0.12', true],
  ['payment', '123456789012', false],
  ['payment', '1,200', true],
  ['payment', '1,200.505', false],
  ['payment', '', true],
] as const)('the field of %s takes %p: %s', (wallet, typed, isTaken) => {
  expect(typedAmount(wallet, '7', typed)).toBe(isTaken ? typed : '7');
});

test('the first digit of an amount can be replaced', () => {
  expect(typedAmount('payment', '1,200', ',200')).toBe(',200');
  // The text grows here, so the start pattern applies again, and the 3 satisfies it.
  expect(typedAmount('payment', ',200', '3,200')).toBe('3,200');
});

// The last column is the amount or, failing that, the problem. A lone comma before three digits
// could mean either thousands or decimals, so '1,200' is ambiguous, while '1,200.50' and '0,5' can
// be read in one way only.
test.each([
  ['payment', ',200', 'notANumber'],
  ['payment', '0.05', 'tooSmall'],
  ['payment', '0.10', '0.1'],
  ['points', '0.00', 'tooSmall'],
  ['points', '0.01', '0.01'],
  ['payment', '1,200', 'ambiguous'],
  ['payment', '1,200.50', '1200.5'],
  ['points', '0,5', '0.5'],
] as const)('from %s, "%s" pays %s', (wallet, typed, expected) => {
  const { amount, problem } = readPayout(wallet, typed);
  expect(amount ?? problem).toBe(expected);
});

test('the whole balance is never more than there is', () => {
  expect(['12.349', '100'].map(allOf)).toEqual(['12.34', '100']);
});

test('amounts are compared exactly, and nothing is covered by a balance that is not known', () => {
  expect(['100', '100.01'].map((amount) => isCovered(amount, '100'))).toEqual([true, false]);
  expect([undefined, 'many'].map((balance) => isCovered('5', balance))).toEqual([false, false]);
});
