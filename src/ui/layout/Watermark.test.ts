/*
 * Checks which parts of the signed-in person's data mark a page, for several scopes and digits.
 */
import type { LoginResponse } from '@/core/session';
import { session } from '@/core/session';
import { getMaskText } from './Watermark';

// Parts left out keep their separators, hence the two spaces after the name in the second case.
test.each([
  ['all parts, with the time last', 'S010010', '0', /^Joy Lin 0001 \n M1 \d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/],
  ['name and number', 'S010010,S010482', '13', /^Joy Lin {2}\n M1 $/],
  ['another page', 'S010482', '0', /^$/],
  ['no parts', 'S010010', '', /^$/],
])('a page is marked with %s', (_, scope, display, text) => {
  const userInfo = { EmpName: 'Joy Lin', phoneNumber: '13800000001', EmpID: 'M1' };
  session.loginResponseData = { userInfo } as LoginResponse;
  expect(getMaskText('S010010', scope, display)).toMatch(text);
});
