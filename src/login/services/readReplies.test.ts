/*
 * Feeds irregular replies to the readers and checks the result, either directly or through what
 * later steps make of it: the forms offered and the page after a login.
 */
import { offeredForms } from '../signin/services/forms';
import { afterLogin } from './afterLogin';
import { readConfiguration, readEmployee, readLogin, readLoginModes } from './readReplies';

// A null `commonMode` counts as missing. Beside `mobileMode` "N" it falls back to "Y" and offers
// the password; beside "Y" it stays unset, which leaves the code alone.
test.each([
  ['a text', 'Y', ['password']],
  ['a null for the only mode', { commonMode: null, mobileMode: 'N', thirdUrls: [null] }, ['password']],
  ['a null beside another mode', { commonMode: null, mobileMode: 'Y' }, ['code']],
  ['single sign-on alone', { commonMode: 'N', thirdMode: 'Y' }, []],
])('login modes with %s', (_, reply, forms) => expect(offeredForms(readLoginModes(reply))).toEqual(forms));

test('strays among the workflow forms are left out, and the rest of the configuration stays', () => {
  const leave = { FormType: 'LEAVE', IsUseNewWorkflow: true };
  expect(
    readConfiguration({
      attendance: ['APP_GPS'],
      verEight: { attachSize: '300', workflowForm: [null, leave, 3] },
    }),
  ).toEqual({
    attendance: ['APP_GPS'],
    verEight: { attachSize: '300', workflowForm: [leave] },
  });
});

test('an employee’s texts are texts', () => {
  // Zero is a value and becomes "0", while null is left out. `isFemale` is not among the listed
  // texts and passes as a boolean.
  expect(readEmployee({ EmpID: 17, HeadImgUrl: 0, EmpName: null, isFemale: true })).toEqual({
    EmpID: '17',
    HeadImgUrl: '0',
    isFemale: true,
  });
});

// The typed name steps in for a null or empty `LoginName`, but 4711 is kept as text.
test.each([
  [{ IsValid: 'false' }, 'typed', 'deviceChange'],
  [{ IsValid: 'true', LoginName: null }, 'typed', 'tab'],
  [{ IsValid: 1, LoginName: 4711 }, '4711', 'tab'],
  [{ IsValid: true, LoginName: '', IsPWDFirstChange: '1' }, 'typed', 'changePassword'],
])('a login answered with %j is of "%s" and leads to %s', (reply, name, next) => {
  const login = readLogin({ SessionId: 'token', ...reply }, 'typed');
  expect([login.LoginName, afterLogin(login)]).toEqual([name, next]);
});
