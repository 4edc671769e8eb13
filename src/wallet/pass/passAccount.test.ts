import { command, signIn, withBackEnd } from '@/testing/backEnd';
import { getFlexiModulesAsync, needsPassAccount } from './passAccount';

withBackEnd();

test('a feature that wants a number from now on is known without a new login', async () => {
  await signIn('employee', 'pages');
  await getFlexiModulesAsync();
  expect(needsPassAccount('CANTEEN')).toBe(false);
  await command('reset', { scenario: 'pass' });
  await getFlexiModulesAsync();
  expect(needsPassAccount('CANTEEN')).toBe(true);
});
