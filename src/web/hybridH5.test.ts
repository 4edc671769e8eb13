/*
 * Checks which features open as web pages and the exact title and address each gets. Every test
 * starts from the same tenant settings, language and company code, and changes only what its case
 * needs. Addresses are compared as patterns, because their `v` is random.
 */
import { AppConfig } from '@/core/config';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { isShow } from '@/ui/overlays/message';
import { getH5OrNative, getHybridH5, type H5PageRequest } from './hybridH5';

/**
 * Settings may hold a number where the type says text; 2 and "2" both have to choose the web page.
 */
const entry = (configValue: unknown) => ({ configValue: configValue as string });
const v = 'v=\\w{32}';

beforeEach(() => {
  new CompanyHelper().setCompanyCode('abc');
  AppConfig.appLanguage = 'EN-US';
  AppConfig.tesselAddress = '';
  session.companyResponseData = {
    standardConfig: {
      h5ApiAddress: entry('https://h5.example/app'),
      leaveApplication: entry(2),
      overTimeApplication: entry('2'),
      mySchedule: entry('1'),
    },
    originConfig: { trvmHomePageAddress: { configEnable: true, configValue: 'https://wallet.example/' } },
  };
});

test.each([
  ['LeaveApplyCloud', '2'],
  ['OvertimeApplyCloud', '2'],
  ['MySchedule', '1'],
  ['MyFormsCloud', '1'],
  ['ClockRecord', '2'],
  ['BasicSchedule', '1'],
])('%s opens in the way "%s" that the tenant chose', (route, way) => {
  expect(getH5OrNative(route)).toBe(way);
  // Without the tenant's settings every feature falls back to the app's own screen.
  session.companyResponseData = undefined;
  expect(getH5OrNative(route)).toBe('1');
});

const own = { moduleName: '[{"name":"EN-US","value":"Canteen"}]' };
const at = 'companyCode=abc&state=zarn&language=EN-US';

// The order of parameters counts. Added ones go behind an existing query and before the hash, so
// `a?b=1#/c` keeps `#/c` at its end. In the address with two marks `eruda=true` is looked for
// first and replaced, so `state=zarn` stays and appears twice. A message's `url` comes last
// because it brings the hash, and its sender's code `other` replaces `abc`.
test.each<[string, H5PageRequest, string, string]>([
  [
    'a feature',
    { component: 'LeaveApplyCloud' },
    'Leave',
    `https://h5.example/app?${at}&${v}#/request-leave`,
  ],
  [
    "the company's wallet",
    { component: 'MultipleWallets' },
    'My wallet',
    'https://wallet.example/?state=zarn',
  ],
  [
    'a punch check-up',
    { component: 'clockHealth', punchType: 'wifi' },
    'Punch check-up',
    `https://h5.example/app?${at}&punchType=wifi&${v}#/punch-diagnosis`,
  ],
  [
    "the tenant's own page",
    { ...own, homeUrl: 'https://own.example/a?b=1#/c' },
    'Canteen',
    `https://own.example/a?b=1&state=zarn&language=EN-US&companyCode=abc&${v}#/c`,
  ],
  [
    'an own page that marks the place',
    { ...own, homeUrl: 'https://own.example/?state=zarn&eruda=true&b=1' },
    'Canteen',
    `https://own.example/?state=zarn&state=zarn&language=EN-US&eruda=true&companyCode=abc&${v}&b=1`,
  ],
  [
    "another company's message",
    { from: 'pushOrMsg', companyCode: 'other', url: 'id=7#/notice' },
    '  ',
    `https://h5.example/app?companyCode=other&state=zarn&language=EN-US&${v}&id=7#/notice`,
  ],
  [
    'a message with a page of its own',
    { from: 'pushOrMsg', data: { h5UrlFlag: '1', h5FullUrl: 'https://own.example/m' } },
    '  ',
    'https://own.example/m?state=zarn&companyCode=abc',
  ],
])('%s has its title and address', (_, request, title, address) => {
  // Only the dots, question marks and slashes are escaped, so the `\w{32}` for the random text
  // still works as a pattern.
  const escaped = address.replace(/[.?/]/g, '\\$&');
  expect(getHybridH5(request)).toEqual({
    title,
    webUrl: expect.stringMatching(new RegExp(`^${escaped}$`)),
  });
});

test('Arabic has a name of its own in addresses', () => {
  AppConfig.appLanguage = 'Arabic';
  expect(getHybridH5({ component: 'ClockRecord' })?.webUrl).toContain('language=ARABIC&');
});

test('without a web front end only own pages are left', () => {
  session.companyResponseData = { standardConfig: { h5ApiAddress: entry('') } };
  expect(getHybridH5({ component: 'ClockRecord' })).toBeNull();
  // A tenant's own page is answered before the front end's address is looked at.
  expect(getHybridH5({ ...own, homeUrl: 'https://own.example' })).not.toBeNull();
});

test('flexible employment has a front end of its own, and says when it is missing', () => {
  // The module code, not the route name, sends this request to the other front end. The first call
  // finds no address there, so it returns null and shows a message; the second adds the feature's
  // path behind the hash.
  const tasks = { Id: 'S010517', component: 'MyTask' };
  expect(getHybridH5(tasks)).toBeNull();
  expect(isShow()).toBe(true);
  AppConfig.tesselAddress = 'https://flex.example/';
  expect(getHybridH5(tasks)).toEqual({ title: 'My tasks', webUrl: 'https://flex.example/#/myTask' });
});
