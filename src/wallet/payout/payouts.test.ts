import { AppConfig } from '@/core/config';
import { session } from '@/core/session';
import { command, forgetRun, requests, signIn, withBackEnd } from '@/testing';
import { payPassword } from '../../../sandbox/wallet/accounts';
import { MultipleWalletService, paymentPurse } from '../payment/MultipleWalletService';
import { applyWithdraw, pointsPurse } from '../points/pointsService';
import { isCovered, isPayable, typedAmount } from './amounts';
import { openAmount, pay, settle } from './payouts';

withBackEnd();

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

const booked = () => command<{ cents: number; order: string }[]>('payouts');
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Waits for the back end to be done with one more request, unless that never arrived. */
async function untilHandled(path: string, before: number): Promise<void> {
  for (let tries = 0; tries < 40 && (await requests(path)).length === before; tries++) await pause(50);
}

/** The phone's clock is put forward in place of waiting for an order to be overdue. */
function skip(ms: number): void {
  const now = Date.now() + ms;
  const start = performance.now();
  jest.spyOn(Date, 'now').mockImplementation(() => Math.round(now + performance.now() - start));
}

const { requestTimeout } = AppConfig;
afterEach(() => {
  AppConfig.requestTimeout = requestTimeout;
  jest.restoreAllMocks();
});

function seeded(seed: number) {
  let state = seed;
  return <T>(choices: readonly T[]): T => {
    state = (state * 48_271) % 2_147_483_647;
    return choices[state % choices.length]!;
  };
}

const TIMEOUT_MS = 300;

const troubles = [
  undefined,
  { kind: 'lost' },
  { kind: 'late', ms: TIMEOUT_MS + 50 },
  { kind: 'late', ms: 10, status: 502 },
  // Booked after the phone has given up.
  { kind: 'slow', ms: TIMEOUT_MS + 150 },
  { kind: 'status', status: 500 },
  { kind: 'html' },
  { kind: 'empty' },
  { kind: 'refuse' },
];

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
    let successes = 0;

    for (let round = 0; round < 24; round++) {
      // Few amounts, so that an earlier payout could be taken for this one.
      const amount = choose(['1', '1.00', '2.5']);
      const trouble = troubles[round] ?? choose(troubles);
      const tryOnce = () =>
        payOut(amount, choose([1, 1, 1, 1, 1, 0]) ? payPassword : '000000').catch(() => undefined);
      if (trouble) await command('fault', { match: paths.send, times: 1, ...trouble });
      const handledBefore = (await requests(paths.send)).length;
      AppConfig.requestTimeout = TIMEOUT_MS;
      const presses = await Promise.all(choose([[1], [1, 2]]).map(tryOnce));
      AppConfig.requestTimeout = requestTimeout;
      let isPaid = presses.some((verdict) => verdict?.is === 'paid');

      // The person insists for as long as the outcome is open.
      while (openAmount(purse)) {
        expect(await tryOnce()).toEqual({ is: 'unknown' });
        if (choose([false, false, true]))
          await command('fault', { match: paths.read, kind: 'status', times: 1 });
        const found = await settle(purse).catch(() => 'unreadable');
        seen.add(found);
        isPaid ||= found === 'paid';
        if (found !== 'pending') continue;
        await untilHandled(paths.send, handledBefore);
        skip(4 * requestTimeout);
      }
      await command('fault', { match: paths.send, times: 0 });
      if (isPaid) successes += 1;
      expect([round, (await booked()).length]).toEqual([round, successes]);
    }
    expect([...seen].sort()).toEqual(['notPaid', 'paid', 'pending', 'unreadable']);
  },
  90_000,
);

test('a payout is not sent again when the phone goes offline, and stays open over a restart, for its owner only', async () => {
  await command('reset', { scenario: 'repeats' });
  await signIn('manager');
  await command('fault', { match: 'wallet/withdraw', kind: 'lost' });
  session.netinfo = { isConnected: false };
  expect(await wallets.payment.payOut('10.00')).toEqual({ is: 'unknown' });

  forgetRun();
  await signIn('longname');
  expect(openAmount(paymentPurse)).toBeUndefined();
  forgetRun();
  await signIn('manager');
  expect(openAmount(paymentPurse)).toBe('10.00');
  expect(await settle(paymentPurse)).toBe('paid');
  expect(await requests('wallet/withdraw')).toHaveLength(1);
});

test('another try of an order that never showed up bears its id; a new order does not', async () => {
  await signIn('manager');
  const ids: string[] = [];
  const lost = async (id: string) => {
    ids.push(id);
    throw new Error('no answer');
  };
  await pay(paymentPurse, '10', lost);
  expect(await settle(paymentPurse)).toBe('pending');
  skip(4 * requestTimeout);
  expect(await settle(paymentPurse)).toBe('notPaid');
  await wallets.payment.payOut('10.0');
  await wallets.payment.payOut('10.0');
  const [second, first] = await booked();
  expect([first?.order === ids[0], second?.order === ids[0]]).toEqual([true, false]);
});

test.each([
  ['points', '12.345', false],
  ['points', '.5', false],
  ['points', '01', true],
  ['points', '1.', true],
  ['payment', '01', false],
  ['payment', '0.12', true],
  ['payment', '123456789012', false],
  ['payment', '', true],
] as const)('the field of %s takes %p: %s', (wallet, typed, isTaken) => {
  expect(typedAmount(wallet, '7', typed)).toBe(isTaken ? typed : '7');
});

test('amounts are compared exactly, and nothing is covered by a balance that is not known', () => {
  expect(['0.05', '0.10'].map((amount) => isPayable('payment', amount))).toEqual([false, true]);
  expect(['0.00', '0.01'].map((amount) => isPayable('points', amount))).toEqual([false, true]);
  expect(['100', '100.01'].map((amount) => isCovered(amount, '100'))).toEqual([true, false]);
  expect([undefined, 'many'].map((balance) => isCovered('5', balance))).toEqual([false, false]);
});
