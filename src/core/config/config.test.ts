/*
 * Checks how addresses are secured, chosen per tenant, replaced and put back. The tests work on
 * the real `AppConfig`, `EnvConfig` and `settings`, which are shared and changed in place, so the
 * hooks around each test restore them. Tenant addresses go through a lookup in the list and then
 * into `EnvConfig`; service addresses go straight into `AppConfig`.
 */
import { resetTenant, resetUser } from '@/core/session';
import {
  AppConfig,
  applyServiceAddresses,
  applyTenantAddresses,
  EnvConfig,
  getBaseUrlMobileAndlogUrl,
  initBaseUrlMobileAndLogUrl,
  keepAddresses,
  secureAddress,
  settings,
} from '.';

/**
 * A copy taken before the first test runs; later writes to `EnvConfig` don't reach it, so it can
 * serve as the expected state.
 */
const built = { ...EnvConfig };

beforeEach(() => {
  initBaseUrlMobileAndLogUrl();
  resetTenant();
});

// `secureAddress` reads `settings.gateway` on every call, so a gateway left over from one test
// would change what the next one gets.
afterEach(() => {
  Object.assign(settings, { gateway: 'http://localhost:8090', otherEnvironments: '[]' });
});

test.each([
  ['http://localhost:8090', 'http://LocalHost:8090/Pay/', 'http://localhost:8090/Pay/'],
  ['http://localhost:8090', 'http://localhost.evil.example/', 'https://localhost.evil.example/'],
  ['http://192.168.1.20:8090', 'http://192.168.1.20:8090/a', 'http://192.168.1.20:8090/a'],
  ['http://192.168.1.20:8090', 'http://192.168.1.21/a', 'https://192.168.1.21/a'],
  [
    'http://gateway.example.com',
    'http://gateway.example.com/a?b=http://C',
    'https://gateway.example.com/a?b=http://C',
  ],
  ['https://gateway.example.com', 'http://localhost/', 'https://localhost/'],
  ['', 'HTTPS://API.Example.com', 'https://api.example.com'],
  ['', 'not an address', 'not an address'],
])('with the gateway %s, %s is used as %s', (gateway, address, used) => {
  settings.gateway = gateway;
  expect(secureAddress(address)).toBe(used);
});

/**
 * The first matching line wins, so the last one, which names "two" again, must never be used. The
 * line of "bare" has no addresses at all.
 */
const list = [
  { tenantCodeList: [] },
  { tenantCodeList: ['bare'] },
  {
    tenantCodeList: ['one', 'Two'],
    serviceAddress: {
      mobileSaasAddress: 'https://two/',
      timeServiceAddress: 'http://Time/',
      ALPAddress: 'https://alp/',
    },
  },
  { tenantCodeList: ['two'], serviceAddress: { mobileSaasAddress: 'https://later/' } },
];

// "TWO" finds "Two" whatever the case. The line names no log address, so the build's stays; "bare"
// then has to bring back the build's addresses in full, `ALPAddress` included.
test('a tenant gets the addresses of its line and nothing of the tenant before', () => {
  applyTenantAddresses(getBaseUrlMobileAndlogUrl(list, 'TWO'));
  expect(EnvConfig).toEqual({
    ...built,
    baseUrlMobile: 'https://two/',
    ServerTimeUrl: 'https://time/',
    ALPAddress: 'https://alp/',
  });

  applyTenantAddresses(getBaseUrlMobileAndlogUrl(list, 'bare'));
  expect(EnvConfig).toEqual(built);
});

test("the environment's own record is in force until a tenant's addresses are known", () => {
  const environment = {
    currentEnv: EnvConfig.currentEnv,
    baseUrlMobile: 'https://m/',
    logUrl: 'https://l/',
    ServerTimeUrl: 'https://s/',
  };
  // The record of another environment comes first, to show that the choice goes by `currentEnv`
  // and not by position. Neither record has a `highPunchAddress`, so the build's must remain.
  settings.otherEnvironments = JSON.stringify([{ ...environment, currentEnv: 'other' }, environment]);
  initBaseUrlMobileAndLogUrl();
  expect(EnvConfig).toEqual({ ...built, ...environment });
});

test("a tenant's service addresses replace all of the last one's", () => {
  applyServiceAddresses({ apiAddress: 'http://One/api/', payMentAddress: 'https://one/pay/' });
  // `desApiAddress` is handed on untouched, with its HTTP and its capital, while other addresses
  // are secured. A name outside `serviceAddressNames` is dropped.
  applyServiceAddresses({ apiAddress: 'https://two/api/', desApiAddress: 'http://Inner/', unknown: 'x' });
  expect(AppConfig).toMatchObject({
    apiAddress: 'https://two/api/',
    desApiAddress: 'http://Inner/',
    payMentAddress: '',
  });
  expect(AppConfig).not.toHaveProperty('unknown');

  resetTenant();
  expect(AppConfig.apiAddress).toBe('');
});

test('a tenant that could not be loaded leaves the addresses as they were', () => {
  applyServiceAddresses({ apiAddress: 'https://one/api/' });
  // Copies, because `putBack` writes into the same two objects that are compared with them.
  const before = [{ ...AppConfig }, { ...EnvConfig }];
  const putBack = keepAddresses();
  resetTenant();
  applyTenantAddresses(getBaseUrlMobileAndlogUrl(list, 'two'));
  putBack();
  expect([AppConfig, EnvConfig]).toEqual(before);
});

test('the app knows which release it is: companies ask for newer ones', () => {
  // Raising the version in app.json means raising `appVersion` too, or this fails.
  expect(AppConfig.appVersion).toBe(require('../../../app.json').expo.version);
});

test('the token goes with its user', () => {
  AppConfig.sessionId = 'token';
  resetUser();
  expect(AppConfig.sessionId).toBe('');
});
