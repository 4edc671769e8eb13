import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { resetUser } from '@/core/session';
import { command, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import { UserInfoDESLoginWithCache } from './people';

withBackEnd();

test.each([
  ['finds it here', 'ZH-CN', () => {}],
  ['leaves it to nobody else', 'EN-US', resetUser],
])('whoever has chosen a language elsewhere %s', async (_, language, leave) => {
  await signIn();
  await quiet();
  AppConfig.appLanguage = 'EN-US';
  const data = await encrypt(JSON.stringify({ properties: [{ key: 'appLanguage', value: 'ZH-CN' }] }));
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'encrypt/userinfo', kind: 'status', status: 200, text });
  const asked = UserInfoDESLoginWithCache({ tenant: 'sandbox', userName: 'employee' });
  leave();
  await asked;
  await quiet();
  expect(AppConfig.appLanguage).toBe(language);
});
