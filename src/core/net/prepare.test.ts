/*
 * Checks how a request is dressed before it leaves the app: address, headers, signature, body and
 * timeout. The tests call prepareGet or preparePost with surroundings built by `around`, which
 * pins time, nonce, session and tenant, so results can be compared literally. Nothing is sent; the
 * returned address and options are what the tests look at.
 */
import { AppConfig, EnvConfig } from '@/core/config';
import { UrlCatalog } from './catalogue';
import { prepareGet, preparePost } from './prepare';
import { requestSign } from './sign';
import { type Surroundings, surroundings } from './surroundings';

const nonce = 'abcdefghijklmnopqrstuvwxyz012345';

/**
 * Starts from the real surroundings and overrides what would vary between runs. `app` is spread
 * last within its own record, so a test can replace single settings, such as the cloud address.
 */
function around(app: Partial<Surroundings['app']> = {}): Surroundings {
  const now = surroundings();
  return {
    ...now,
    app: { ...now.app, sessionId: 'TOKEN', desApiAddress: 'http://tenant/api/', ...app },
    companyCode: 'demo4',
    generation: '3',
    userId: 'u1',
    now: 1700000000000,
    nonce,
  };
}

const cloud = { baseUrlCloud: 'https://gate/interfacecloud/' };

describe('the signature', () => {
  // Sorting happens on the raw pieces, so `a=%41` comes before `b=%E5%BC%A0`, and only then is
  // each piece decoded.
  test('of a query: sorted as it stands, then decoded piece by piece', () => {
    expect(requestSign('https://h/p?b=%E5%BC%A0&a=%41', undefined, '1700000000000', nonce)).toBe(
      '2ffcde06519f7a0f0f1be395292bd27468b562a90c82d79ec9be48019047c174',
    );
  });

  // `%E5%` is no valid escape, so decoding fails. The request still carries nonce and timestamp,
  // with an empty signature.
  test('a query that cannot be decoded goes out unsigned', () => {
    const { options } = prepareGet('https://h/p?a=%E5%', around());
    expect(options.headers).toMatchObject({ sign: '', 'app-nonce': nonce, timestamp: '1700000000000' });
  });
});

test('a GET through the cloud tells who calls, and carries the forwarded path in a header', () => {
  // The tenant's addresses come only after the builder is made.
  const builder = UrlCatalog.getVornelShopInfoApi({ b: 2, source: 'Form/List', a: 1 });
  // The builder reads this setting when it is called, while prepareGet gets the same address
  // through `around(cloud)`. Both must agree, or the call would not count as one through the
  // cloud.
  AppConfig.baseUrlCloud = cloud.baseUrlCloud;
  const { url, options } = prepareGet(builder('', ''), around(cloud));
  AppConfig.baseUrlCloud = '';
  // The order is part of the expectation: the caller's fields are sorted in among the items, and
  // `source` is gone from the query.
  expect([...new URL(url).searchParams.keys()]).toEqual([
    'a',
    'apiAddress',
    'appVersion',
    'b',
    'companyCode',
    'userId',
    'zudFlag',
  ]);
  expect(options.headers).toMatchObject({ Url: 'Form/List?a=1&b=2', interfaceZudFlag: '3' });
});

// The second row keeps a path that happens to contain the token. The fifth hides the session
// inside an encoded `value`, which is unpacked and packed again, and so comes back sorted. The
// last two hold no session item by that exact name and stay as they are.
test.each([
  ['http://h/a?sessionId=TOKEN&b=1', 'http://h/a?sessionId=&b=1'],
  ['http://h/TOKEN/a?x=1&sessionId=TOKEN', 'http://h/TOKEN/a?x=1&sessionId='],
  ['http://h/v7/modules?token=abc&b=1', 'http://h/v7/modules?token=&b=1'],
  ['http://h/v7/modules?b=1&token=abc', 'http://h/v7/modules?b=1&token='],
  ['http://h/a?value=day%3D1%26sessionId%3DTOKEN&b=1', 'http://h/a?b=1&value=day%3D1%26sessionId%3D'],
  ['http://h/a?value=5&by=sessionId', 'http://h/a?value=5&by=sessionId'],
  ['http://h/a?sessionID=TOKEN', 'http://h/a?sessionID=TOKEN'],
])('the session token leaves the query: %s', (before, after) => {
  const { url, options } = prepareGet(before, around());
  expect(url).toBe(after);
  expect(options.headers?.Authorization).toBe('Bearer TOKEN');
});

// toEqual would fail on additional headers or a tenant. 10000 is a third of the usual timeout.
test('the address lists are asked without headers and with less patience', () => {
  expect(prepareGet(EnvConfig.cloudDataJson, around()).options).toEqual({ method: 'GET', timeOut: 10000 });
});

describe('the body of a POST', () => {
  const caller = {
    apiAddress: 'http://tenant/api/',
    zudFlag: '3',
    appVersion: AppConfig.appVersion,
    companyCode: 'demo4',
    userId: 'u1',
  };
  const onCloud = 'https://gate/interfacecloud/x';

  // In the first row the content's own `userId` loses to the caller's.
  test.each([
    ['to the cloud tells who calls', onCloud, undefined, { a: 1, userId: 'other' }, { a: 1, ...caller }],
    ['to the cloud without content', onCloud, undefined, undefined, caller],
    ['that is a list stays one', onCloud, undefined, ['a', 'b'], ['a', 'b']],
    ['with a target of its own', onCloud, 'Form/Sign', { a: 1 }, { a: 1 }],
    ['to any other address', 'http://h/x', undefined, { a: 1 }, { a: 1 }],
  ])('%s', (_, url, target, content, expected) => {
    const { options } = preparePost(url, content, target, around(cloud));
    expect(JSON.parse(options.body!)).toEqual(expected);
    // Signing the body text again proves that the signature covers exactly the string that is
    // sent.
    expect(options.headers?.sign).toBe(requestSign(url, options.body, '1700000000000', nonce));
  });
});

// JSON adds two quotes, so 1,000,000 characters become 1,000,002 and add 100 seconds to the usual
// 30. Five million would add 500, but the addition ends at 120.
test.each([
  ['a punch', 900, 30],
  ['a photo', 1_000_000, 130],
  ['a form with five photos', 5_000_000, 150],
])('%s may take as long as a weak line needs for it, within reason', (_, size, seconds) => {
  const { options } = preparePost('http://h/x', 'x'.repeat(size), undefined, around());
  expect(options.timeOut).toBe(seconds * 1000);
});

// The space and the colon are printable ASCII and stay, while the line break becomes `%0D%0A`.
test('headers stay plain ASCII on one line', () => {
  const { options } = preparePost('http://h/x', {}, 'Form/张 三\r\nEvil: 1', around());
  expect(options.headers?.Url).toBe('Form/%E5%BC%A0 %E4%B8%89%0D%0AEvil: 1');
});

test('the encrypted user record wants the credential of the app, but only by POST', () => {
  const url = 'http://h/usercenter/app/encrypt/userinfo';
  const s = { ...around(), clientPassword: 'pass' };
  const basic = Buffer.from('app:demo4:pass:1700000000000').toString('base64');
  expect(preparePost(url, {}, undefined, s).options.headers?.Authorization).toBe(`Basic ${basic}`);
  expect(prepareGet(url, s).options.headers?.Authorization).toBe('Bearer TOKEN');
});

// The second address matches the login list as well as the punch list, and login wins.
test.each([
  ['http://h/usercenter/app/user/x', 'login'],
  ['http://h/deviceCloud/app/login/login', 'login'],
  ['http://h/api/v1/deviceCloud/app/matchOptimalBHT/demo4', 'punch'],
  ['http://h/form', undefined],
])('%s belongs to the scene "%s"', (url, scene) => {
  expect(prepareGet(url, around()).options.headers?.['X-SCENE']).toBe(scene);
});

test('the trace context has eight fields', () => {
  const { options } = prepareGet('http://h/form', { ...around(), traceId: 'id' });
  expect(options.headers?.sw8).toBe('1-aWQ=-aWQ=-0-QXBw-QXBw-QXBw-MTI3LjAuMC4xOjgwODA=');
});
