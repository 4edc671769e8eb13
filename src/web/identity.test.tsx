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
    const [, { userinfo }] = page.calls.at(-1) as [string, { userinfo: string }];
    expect(JSON.parse(userinfo).identityData).toMatchObject(identityData);
    expect(JSON.parse(userinfo).identityData).not.toHaveProperty('identity');
  },
);
