/*
 * Checks which form comes first, given the tenant's modes, the route's params and the last login,
 * and that a tenant may offer none.
 */
import { LocalStore } from '@/core/db';
import type { LoginModes } from '@/core/session';
import { LoginType, setLoginMethodRecord } from '../../services/loginMethod';
import { firstForm, offeredForms } from './forms';

const both: LoginModes = { commonMode: 'Y', mobileMode: 'Y' };
/**
 * The last login outweighs this preference, as the row with a password used last shows.
 */
const mobileFirst: LoginModes = { ...both, loginPriority: 'Mobile' };

test.each([
  ['nothing is known', undefined, {}, undefined, 'password'],
  ['both are offered', both, {}, undefined, 'password'],
  ['the tenant prefers codes', mobileFirst, {}, undefined, 'code'],
  ['the company code was just entered there', both, { smsLogin: false }, undefined, 'code'],
  ['somebody chose the code', both, { smsLogin: true }, LoginType.password, 'code'],
  ['a password was used last', mobileFirst, { smsLogin: false }, LoginType.password, 'password'],
  ['a code was used last', both, {}, LoginType.sms, 'code'],
  ['the same, but not in the app', { ...both, mobileModeApp: 'N' }, {}, LoginType.sms, 'password'],
  ['a single sign-on was used last', both, {}, LoginType.singleSignOn, 'password'],
  ['only codes are offered', { mobileMode: 'Y' }, {}, LoginType.password, 'code'],
  ['only passwords are offered', { commonMode: 'Y' }, { smsLogin: true }, undefined, 'password'],
])('when %s, people first see the right form', (_, modes, params, last, form) => {
  // A record left by an earlier row would decide the next one, because the last login comes before
  // the tenant's preference.
  LocalStore.write((tx) => tx.delete(LocalStore.all('LoginMethodRecord')));
  if (last !== undefined) setLoginMethodRecord(last);
  expect(firstForm(modes, params)).toBe(form);
});

// `firstForm` would still answer 'password' here; Login then doesn't find it among the offered
// forms and shows neither.
test('a tenant may offer neither form', () => {
  expect(offeredForms({ thirdMode: 'Y' })).toEqual([]);
});
