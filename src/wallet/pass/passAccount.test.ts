/*
 * Checks that pass features are loaded again while the session lasts, and that registering another
 * pass number leaves the company's number in use.
 */
import { screen } from '@testing-library/react-native';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';
import { getFlexiModulesAsync, needsPassAccount, zarnpassRegister, zarnpassSMSSend } from './passAccount';

withBackEnd();

test('a feature that wants a number from now on is known without a new login', async () => {
  await signIn('employee', 'pages');
  await getFlexiModulesAsync();
  expect(needsPassAccount('CANTEEN')).toBe(false);
  // The session stays the same. The first load found no feature codes and so didn't mark the
  // person as loaded, which is why the second one asks again.
  await command('reset', { scenario: 'pass' });
  await getFlexiModulesAsync();
  expect(needsPassAccount('CANTEEN')).toBe(true);
});

test('a new password is still proved by the account’s own number after the pass service has got another', async () => {
  await signIn();
  await zarnpassSMSSend({ areaCode: '852', phoneNum: '85291234567', msgType: 2 });
  const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
  await zarnpassRegister('852', '91234567', codes[0]!.code);
  await renderScreen('ChangeNewPWD', { isComing: 'Safe', staffId: 'employee', isUsedPhonenum: true });
  await screen.findByText(/138\*+01/);
});
