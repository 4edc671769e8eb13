/*
 * Tests what web pages are told and allowed, from the origin of an address to the login that a
 * page receives. The first tests call pure functions, or run the generated scripts against stub
 * objects in place of a browser. The last block signs in at a test back end and follows the login
 * into cookies and user data. The code under test reads the shared `session` at the moment of the
 * call, so a test writes its settings there before it asks.
 */
import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { DES } from 'des.js';
import { AppConfig, EnvConfig } from '@/core/config';
import { bytesToUtf8 } from '@/core/crypto/bytes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { command, quiet, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { everyone } from '../../../sandbox/data/people';
import { adapterState, loginCookies } from './loginCookies';
import { isOwnAddress, isSameOrigin, originOf } from './origin';
import { callScript, globalsScript, PageCalls, pauseScript } from './pageCalls';
import { encodeH5Url, frameAfter, newFrame } from './pageEvents';
import { getH5UserInfo, getH5UserInfoByProdLine, pageTenant } from './userData';

// The usual port and capitals are dropped, so two spellings of one origin compare equal. A
// backslash ends the host just as a slash does: in the third address the host is evil.example, and
// the "@" after it no longer counts.
test.each([
  ['HTTPS://Own.example:443/a?b', 'https://own.example'],
  ['https://own.example@evil.example/', undefined],
  ['https://evil.example\\@own.example/', 'https://evil.example'],
  ['https://evil.example/https://own.example', 'https://evil.example'],
  ['javascript:alert("https://own.example")', undefined],
])('%s belongs to %s', (address, origin) => expect(originOf(address)).toBe(origin));

test('only the tenant’s own hosts are its own', () => {
  session.configCenter = { 'System.Domain.Url': '.zarn.example' };
  session.companyResponseData = { serviceAddresses: { apiAddress: 'https://api.example/x/' } };
  const own = [`${EnvConfig.baseUrlMobile}a`, 'https://api.example/', 'https://sso.zarn.example/'];
  // Each fails for its own reason. The domain rule wants https, and a host that equals the domain
  // or ends with a dot and the domain, which notzarn.example doesn't. Port 8443 makes another
  // origin than the configured api.example, and the last two have no origin.
  const others = [
    'http://sso.zarn.example/',
    'https://zarn.example.evil/',
    'https://notzarn.example/',
    'https://api.example:8443/',
    'about:blank',
    '',
  ];
  expect(own.filter(isOwnAddress)).toEqual(own);
  expect(others.filter(isOwnAddress)).toEqual([]);
  // Both origins are undefined here, and comparing them alone would call them equal.
  expect(isSameOrigin('about:blank', '')).toBe(false);
});

describe('a script put into a page', () => {
  function runIn(origin: string, script: string) {
    const page = { said: [] as string[], given: [] as unknown[] };
    const zarnPage = { take: (data: unknown) => page.given.push(data) };
    const ReactNativeWebView = { postMessage: (text: string) => page.said.push(text) };
    // The parameters hide the globals of the same names, so the script sees only these stubs.
    new Function('window', 'location', script)({ ReactNativeWebView, zarnPage }, { origin });
    return page;
  }

  test('calls the function of the right page, and tells when there is none', async () => {
    const calls = new PageCalls();
    const call = (name: string, origin: string) =>
      calls.make((id) => {
        const script = callScript('https://h5.example', id, name, { text: '</script>\u2028"\'' });
        expect(script).not.toMatch(/<|\u2028/);
        const page = runIn(origin, script);
        expect(page.given).toEqual(
          origin === 'https://h5.example' && name.endsWith('take') ? [{ text: '</script>\u2028"\'' }] : [],
        );
        // The answer comes while `make` is still running `send`. That works only because `make`
        // stores the resolver before it sends.
        for (const text of page.said) expect(calls.hear(text)).toBe(true);
      });
    expect(await call('zarnPage.take', 'https://h5.example')).toBe(true);
    expect(await call('zarnPage.missing', 'https://h5.example')).toBe(false);
    // `window.other` is undefined, so the check must stop there instead of reading `missing` from
    // it.
    expect(await call('other.missing', 'https://h5.example')).toBe(false);
    // Nobody answers.
    expect(await call('zarnPage.take', 'https://evil.example')).toBe(false);
    // The word is a value here, not a key followed by a colon, so the message is left for other
    // readers.
    expect(calls.hear('{"zarn":"zarnCalled"}')).toBe(false);
  });

  test('silences what plays there, also where the page has no function for it', () => {
    const media = { paused: false, pause: jest.fn() };
    const [zarnPage, document] = [{ pauseVoice: jest.fn() }, { querySelectorAll: () => [media] }];
    const run = new Function('window', 'document', pauseScript(true));
    for (const window of [{ zarnPage }, { zarnPage: {} }, {}]) run(window, document);
    // The stub stays unpaused after `pause`, so all three runs pause it again. Only the first
    // window has `pauseVoice`, hence 3 and 1.
    expect([media.pause.mock.calls.length, zarnPage.pauseVoice.mock.calls.length]).toEqual([3, 1]);
  });

  // The pattern finds both "?." and "??", either of which is a syntax error to an old engine and
  // stops the whole script.
  test.each([callScript('', 1, 'zarnPage.take', {}), globalsScript('', {}), pauseScript(true)])(
    'is in words that web views from before 2020 know',
    (script) => expect(script).not.toMatch(/\?[.?]/),
  );
});

const bar = (...events: [string, unknown?][]) =>
  events.reduce((frame, [name, data]) => frameAfter(frame, { name, data }), newFrame('First'));

// Only the fields named in the last column are compared. Two empty texts leave the button alone,
// while an event without data clears it. The title `{ toString: 1 }` would throw if it were turned
// into a string, so its type has to be checked first.
test.each<[string, [string, unknown?][], object]>([
  ['an empty title', [['setWebViewTitle', '']], { title: 'First' }],
  ['a text that is none', [['setWebViewTitle', { toString: 1 }]], { title: 'First' }],
  [
    'a text and a picture for the button',
    [['setWebViewTitleRight', { title: 'Save', icon: 'x.png' }]],
    { rightTitle: 'Save', rightIcon: '' },
  ],
  [
    'a picture beside the text',
    [
      ['setWebViewTitleRight', { title: 'Save' }],
      ['setWebViewTitleRight', { icon: 'x.png' }],
    ],
    { rightTitle: 'Save', rightIcon: 'x.png' },
  ],
  [
    'two empty texts',
    [
      ['setWebViewTitleRight', { title: 'Save' }],
      ['setWebViewTitleRight', { title: '', icon: '' }],
    ],
    { rightTitle: 'Save' },
  ],
  [
    'nothing for the button',
    [['setWebViewTitleRight', { title: 'Save' }], ['setWebViewTitleRight']],
    { rightTitle: '' },
  ],
  ['no bar', [['setTopBar', 0]], { isBarShown: false }],
  [
    'the bar again',
    [
      ['setTopBar', 0],
      ['setTopBar', '1'],
    ],
    { isBarShown: true },
  ],
  ['two turns', [['rotateScreen'], ['rotateScreen']], { isUpright: true }],
  ['something unknown', [['commonFuc'], ['constructor', 1]], newFrame('First')],
])('a page that asks for %s gets the right bar', (_, events, frame) => {
  expect(bar(...events)).toMatchObject(frame);
});

// `encodeURI` turns %2B into %252B, which is then put back. The lone "%" in "100%&" becomes %25
// and stays so, because no two hex digits follow it.
test.each([
  ['https://a.example/x y?n=陈&b=%2B#/c', false, 'https://a.example/x%20y?n=%E9%99%88&b=%2B#/c'],
  [
    'https://a.example/?c=100%&state=zarn',
    true,
    'https://a.example/?c=100%25&state=zarn&eruda=true&pagespy=true',
  ],
])('%s is loaded as an address that every browser understands', (address, isDebugging, loaded) => {
  expect(encodeH5Url(address, isDebugging)).toBe(loaded);
});

test('a login too long for one cookie is cut, and comes together again', () => {
  const whole = (token: string) => {
    // The first cookie holds either the whole login or the number of pieces, and the pieces follow
    // in order.
    const [[, first], ...pieces] = adapterState(token) as [[string, string], ...[string, string][]];
    expect(pieces.map(([name]) => name)).toEqual(pieces.map((_, i) => `KEYCLOAK_ADAPTER_STATEC${i + 1}`));
    expect(first).toBe(pieces.length ? `chunks-${pieces.length}` : first);
    const text = pieces.length ? pieces.map(([, piece]) => piece).join('') : first;
    return [pieces.map(([, piece]) => piece.length), JSON.parse(atob(text)).AccessToken === token];
  };
  // The record's length without a token, so that the tokens below bring the JSON to exactly 2625
  // and 2626 bytes.
  const around = JSON.stringify({ AccessToken: '', IdToken: '', RefreshToken: '' }).length;
  // Four letters of Base64 hold three.
  expect(whole('x'.repeat(2625 - around))).toEqual([[], true]);
  // 2625 bytes give 875 groups of four, just the 3500 letters that fit. One byte more starts
  // another group: 3504 letters, cut into 3500 and 4.
  expect(whole('x'.repeat(2626 - around))).toEqual([[3500, 4], true]);
});

describe('with a back end', () => {
  withBackEnd();

  /** Everybody has other ids at each company. */
  const employeeAt = (company: string) => {
    const is = everyone().find((one) => one.tenant === company && one.loginName === 'employee')!;
    // Renamed to the fields that pages get, so the result can be matched against `user` directly.
    const { loginName, userId: userID, personId: personID, employeeId: empID } = is;
    return { companyCode: company, loginName, userID, personID, empID };
  };

  test('pages get the login, but no key and nothing of the app’s own business', async () => {
    await signIn();
    session.configCenter = { 'System.Domain.Url': 'zarn.example' };
    session.companyResponseData!.verNine = { forceUpdateConfig: {}, isShowPrivacy: true };
    const text = JSON.stringify([getH5UserInfo(), getH5UserInfoByProdLine()]);
    expect(text).not.toMatch(/forceUpdateConfig|serviceAddresses/);
    // The withheld parts are left out of a copy; the app's own configuration must keep them.
    expect(session.companyResponseData!.verNine).toHaveProperty('forceUpdateConfig');

    expect(loginCookies('https://h5.other.example/')).toEqual([]);
    const cookies = loginCookies('https://h5.zarn.example/');
    expect(text + JSON.stringify(cookies)).not.toContain(AppConfig.desKey);
    const cipher = DES.create({ type: 'decrypt', key: utf8ToBytes(AppConfig.desKey) });
    // Relies on the enciphered login being the first cookie, written as hex.
    const bytes = cipher.update(hexToBytes(cookies[0]!.value)).concat(cipher.final());
    expect(JSON.parse(bytesToUtf8(Uint8Array.from(bytes)))).toEqual({
      accessToken: AppConfig.sessionId,
      loginName: 'employee',
      tenant: 'sandbox',
    });
  });

  test('a page of another company knows the person there, while the app stays where it is', async () => {
    await signIn('employee', 'north');
    await quiet();
    // Taken before the visit and compared after it: fetching the other company's record must not
    // move the app's own session.
    const home = [new CompanyHelper().getCompanyCode(), AppConfig.sessionId, AppConfig.apiAddress];
    expect(getH5UserInfo().user).toMatchObject(employeeAt('north'));
    const tenant = await pageTenant('south');
    const { user, config } = getH5UserInfo(tenant);
    expect(user).toMatchObject(employeeAt('south'));
    expect(user.sessionId).not.toBe(AppConfig.sessionId);
    expect(config.color?.btnBg).toBe('#1F5FBF');
    expect(getH5UserInfoByProdLine(tenant).user).toEqual(user);
    expect([new CompanyHelper().getCompanyCode(), AppConfig.sessionId, AppConfig.apiAddress]).toEqual(home);

    // The stored record is still valid, so this call adds no request. "NORTH" is the home company
    // whatever its case, and needs none either. One switch login remains in total.
    await pageTenant('south');
    expect(await pageTenant('NORTH')).toBeUndefined();
    expect(await requests('tenantSwitchLogin')).toHaveLength(1);
  });

  test('without a way into the other company its page doesn’t get the login of this one', async () => {
    await signIn('employee', 'north');
    await command('fault', { match: 'tenantSwitchLogin', kind: 'status', status: 500 });
    // It has to reject, because undefined stands for the home company and would give the page this
    // login.
    await expect(pageTenant('south')).rejects.toThrow();
  });
});
