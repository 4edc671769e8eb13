/*
 * Signs in as two people of the `pages` company, opens that company's web address in
 * `BridgeWebView` and plays the page's own request for the user's data. The answer is taken from
 * the last call recorded on the test page, so nothing else may call the page between the request
 * and the check.
 */
import { act } from '@testing-library/react-native';
import { session } from '@/core/session';
import { renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { page } from './WebPage.testing';

withBackEnd();

test.each([
  ['manager', { verification: true, name: '陈浩', mobile: '13800000002' }],
  ['employee', { verification: false }],
])(
  'the first page that %s opens is told of the proved identity, without its number',
  async (name, identityData) => {
    await signIn(name, 'pages');
    const webUrl = session.companyResponseData?.standardConfig?.h5ApiAddress?.configValue ?? '';
    await renderScreen('BridgeWebView', { webUrl });
    await settle();
    await act(async () => page.props?.onMessage?.('{"zarn":"getUserData"}'));
    // Both fields hold JSON text, so each is parsed before its identity data is compared.
    const [, { userinfo, userInfoByProdLine }] = page.calls.at(-1) as [string, Record<string, string>];
    // Pages of the other products read the second one.
    for (const record of [userinfo, userInfoByProdLine]) {
      const told = JSON.parse(record ?? '{}');
      expect(told.identityData).toMatchObject(identityData);
      expect(told.identityData).not.toHaveProperty('identity');
    }
  },
);
