/*
 * Measures how many rows two wallet lists of 5,000 entries keep mounted, and reports the number
 * together with 100. Each list gets five minutes.
 */
import { command, renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { mostRowsMounted, report } from '@/testing/bench';

withBackEnd();

test.each([
  ['Wallet records', 'MultipleWallets'],
  ['Points history', 'Detail'],
] as const)(
  '%s',
  async (name, route) => {
    await command('reset', { scenario: 'longwallets' });
    await signIn();
    await renderScreen(route);
    await settle();
    report(`${name}, 5,000: rows mounted`, await mostRowsMounted(72), 100);
  },
  300_000,
);
