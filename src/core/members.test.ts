/*
 * Pins down small rules of the core that work on plain values: permissions, attachment limits,
 * form states, amounts, addresses and typed texts. The permission and attachment functions take no
 * login or tenant as arguments but read them from the shared `session`, so those tests fill it
 * before they ask. The others pass values in and compare what comes back, apart from the icon
 * test, which sets the shared `device` first.
 */
import { device } from '@/core/device';
import { FormConsts } from '@/core/forms/FormConsts';
import { type LoginResponse, resetTenant, resetUser, session } from '@/core/session';
import {
  checkPermissionOfCode,
  checkPermissionOfModule,
  getAttachNumWithType,
  getCanUploadAttachmentPower,
} from '@/core/session/permissions';
import { formatAmount, timeTypeConversion } from './amounts';
import { addUrlParams, checkHttp, parseIconData } from './common';
import { cleanName, cleanPhone, emojiFilter, ValidationUtils } from './validation';

// `session` is one object for all tests; without this a login or tenant setting would leak into
// the next test.
beforeEach(() => {
  resetUser();
  resetTenant();
});

const signIn = (login: Partial<LoginResponse>) => {
  session.loginResponseData = { SessionId: '', UserID: '', PersonID: '', LoginName: '', ...login };
};

test('modules are looked up in the list of the platform that the tenant is on', () => {
  // Without a login there is no list at all, and the answer is a plain false, not an error.
  expect(checkPermissionOfModule('S010010')).toBe(false);
  signIn({
    ModuleListMap: [{ groupId: 'form', ModuleList: [{ Id: 'S010010', Name: '' }] }],
    ModuleListMapNew: [{ groupList: [{ code: 'S010020' }] }],
  });
  // A function, because the same questions are asked again after the tenant's setting has changed.
  const held = () =>
    ['S010010', 'S010020'].map((code) => [checkPermissionOfModule(code), checkPermissionOfCode(code)]);
  expect(held()).toEqual([
    [true, false],
    [false, false],
  ]);
  // From here the new list counts: S010010 loses its permission though the old list still holds
  // it, and S010020 gains both.
  session.companyResponseData = { standardConfig: { useMobilePlatform: { configEnable: true } } };
  expect(held()).toEqual([
    [false, false],
    [true, true],
  ]);
});

const { FORMTYPE_PROCESSLEAVEFORM: LEAVE, FORMTYPE_PROCESSOVERTIMEFORM: OVERTIME } = FormConsts;

// Columns: form, login parameters, the tenant's overtime limit, expected count. With '2' overtime
// takes the tenant's limit but not less than 5, so 9 stays 9 and 3 becomes 5; leave ignores the
// limit and gets 5. An unknown or missing leave setting gives undefined, which is not the same as
// 0, none allowed.
test.each([
  [OVERTIME, { OTAttachmentAmount: '2' }, 9, 9],
  [OVERTIME, { OTAttachmentAmount: '2' }, 3, 5],
  [OVERTIME, { OTAttachmentAmount: '1' }, 9, 1],
  [LEAVE, { LeaveAttachmentAmount: '2' }, 9, 5],
  [LEAVE, { LeaveAttachmentAmount: '0' }, 9, 0],
  [LEAVE, { LeaveAttachmentAmount: '3' }, 9, undefined],
  [LEAVE, undefined, 9, undefined],
  [FormConsts.FORMTYPE_PROCESSDEMANDPOOLFORM, undefined, 9, 0],
])('attachments of %s with %j and an overtime limit of %d: %s', (formType, SysParaInfo, limit, count) => {
  signIn({ SysParaInfo });
  session.companyResponseData = { verNine: { applyOverTimeAttachmentCount: limit } };
  expect(getAttachNumWithType(formType)).toBe(count);
});

test('approvers add attachments only where the tenant lets them', () => {
  signIn({ SysParaInfo: { IsAllowLeaveApproveAttAmt: '1' } });
  const powers = [LEAVE, OVERTIME, FormConsts.FORMTYPE_PROCESSBUSINESSTRAVELFORM].map(
    getCanUploadAttachmentPower,
  );
  // The answers are the strings '1' and '0'. As '0' is truthy, callers have to compare it and
  // can't test it as a condition.
  expect(powers).toEqual(['1', '0', '0']);
});

test('forms show their state', () => {
  const { getStatusName, getStatusArrowImage, getStatusColor, getStatusColorNew } = FormConsts;
  expect(['PARTIAL-COMPLETED', 'REFUSE', 'AUTOCOMPLETED', ''].map(getStatusName)).toEqual([
    'Approved',
    'Refused',
    null,
    null,
  ]);
  // The image is chosen by the name that `getStatusName` returns, not by the status itself; a
  // status without a name ends at the cancel arrow.
  expect(
    ['ACTIVE', 'COMPLETED', 'REFUSE', ''].map((status) => getStatusArrowImage(getStatusName(status))),
  ).toEqual(['approving_arrow', 'completed_arrow', 'reject_arrow', 'cancel_arrow']);
  expect([getStatusColor('WAITING'), getStatusColorNew('WAITING')?.textColor]).toEqual([
    '#FFC800',
    '#74D486',
  ]);
  // A month past the end of the year counts as December. The second argument picks the language: 1
  // English, 0 Chinese.
  expect([FormConsts.getMonth('13', 1), FormConsts.getMonth('03', 0)]).toEqual(['Dec', '03月']);
});

// Texts that are no number, such as the empty one or a masked '****', come back untouched.
test.each([
  ['1234567.891', '1,234,567.89'],
  [-1000, '-1,000.00'],
  ['0', '0.00'],
  ['', ''],
  ['****', '****'],
])('the amount %j shows as %j', (amount, shown) => {
  expect(formatAmount(amount)).toBe(shown);
});

test('a leave balance converts to the other unit', () => {
  // A day counts as 8 hours: 1.50 × 8 = 12 and 10 / 8 = 1.25. With true the input is in days, with
  // false in hours.
  expect([timeTypeConversion('1.50', true), timeTypeConversion(10, false)]).toEqual([
    '12 hours',
    '1.25 days',
  ]);
});

test.each([
  ['https://h5.example', 'https://h5.example?state=zarn&v=a%26b'],
  ['https://h5.example/?a=1#/home', 'https://h5.example/?a=1&state=zarn&v=a%26b#/home'],
])('query items go before the fragment of %s', (address, full) => {
  // The value's own & has to become %26, or the receiver would read it as the start of another
  // item.
  expect(addUrlParams(address, { state: 'zarn', v: 'a&b' })).toBe(full);
});

test('typed texts are checked and cleaned', () => {
  const { isCommonValidEmail, isValidPhoneNumber } = ValidationUtils;
  const emails = ['a.b@mail.example.com', 'a@b', 'a b@c.de', 'a@b..de', 'a@@b.de'];
  expect(emails.filter(isCommonValidEmail)).toEqual(['a.b@mail.example.com']);
  expect(['13800138000', '12800138000', '1380013800', '+8613800138000'].filter(isValidPhoneNumber)).toEqual([
    '13800138000',
  ]);
  // Whole sequences go, with skin tone, keycap, joiner and flag pairs, while the five spaces
  // between them stay. A plain digit or # is kept, and so is 𠮷, a character that also takes two
  // UTF-16 units, as most emoji do.
  expect(emojiFilter('好👍🏽 1️⃣ ❤️ 👩‍💻 🇨🇳 #5 ★ © 𠮷')).toBe('好     #5 ★ © 𠮷');
  // Invisible marks and narrow spaces vanish even inside a word; the ordinary space between the
  // names stays.
  expect(cleanName(' \u202dAnna\u2006 \u200bLi\u2009n\u202c\ufeff ')).toBe('Anna Lin');
  // Only the given country code is cut off. Another one stays with its plus sign, and so does a
  // lone '+'.
  expect(
    ['\u202d+86 138 0000 0001\u202c', '(138) 0000-0001', '+', '+1 202 555 0100'].map((typed) =>
      cleanPhone(typed, '+86'),
    ),
  ).toEqual(['13800000001', '13800000001', '+', '+12025550100']);
  // A scheme without a host is no address. `uploadLogs` relies on this check to send nothing while
  // the log service has no address.
  expect(['http://', '', undefined, 'https://a'].map(checkHttp)).toEqual([false, false, false, true]);
});

test.each([
  [true, '1-2019', 'china_new_year2019'],
  [true, '2-2019', 'icon_launcher'],
  [true, '1-2020', ''],
  [false, '0-2019', 'default1024×1024'],
  [false, '', ''],
])('on Android: %s, the festival %j has the icon %j', (isAndroid, code, icon) => {
  // Both flags are set together so that they can't contradict each other.
  Object.assign(device, { isAndroid, isIos: !isAndroid });
  expect(parseIconData(code)).toBe(icon);
});
