/*
 * Checks the records that a login fetches beside its reply: the company's parameters, the contact
 * and the employee. Each test makes some of these requests fail during `signIn`, then lifts the
 * fault or asks again through `knownRecord`, and reads the result from the session. Undefined
 * means that nobody could tell yet; an empty value means that the app goes on without the record.
 */
import { encrypt } from '@/core/crypto';
import { session } from '@/core/session';
import { command, forgetRun, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import { knownRecord } from './loginRecords';
import { getFormSettingInfo } from './systemParameters';

withBackEnd();

const parameters = () => session.loginResponseData?.SysParaInfo;
const answer = (data: object) => ({
  match: 'GetSysParaInfo',
  kind: 'status',
  status: 200,
  text: JSON.stringify({ result: true, data }),
});

test('what is kept of a person is not told of a colleague on the same phone', async () => {
  // `IsRepeatNum` belongs to the company and may serve the manager too, while
  // `isPregnancyTimeControl` is the employee's own. With status 500 each login shows just what the
  // phone had kept for that person.
  await command('fault', answer({ IsRepeatNum: '1', isPregnancyTimeControl: 'Y' }));
  await signIn('employee');
  await quiet();
  await command('fault', { match: 'GetSysParaInfo', kind: 'status', status: 500 });
  forgetRun();
  await signIn('manager');
  expect(parameters()).toEqual({ IsRepeatNum: '1' });
  forgetRun();
  await signIn('employee');
  expect(parameters()).toEqual({ IsRepeatNum: '1', isPregnancyTimeControl: 'Y' });
});

test('what is told late of a person is not kept for whoever has signed in since', async () => {
  await signIn('employee');
  await quiet();
  const late = { ...answer({ isPregnancyTimeControl: 'Y' }), ms: 1000, times: 1 };
  await command('fault', late);
  // Not awaited here, so that the answer, 1000 ms late, arrives when the manager is already signed
  // in. The failing request afterwards leaves only kept values to read, where a misplaced one
  // would show.
  const asked = getFormSettingInfo();
  await signIn('manager');
  await asked;
  await command('fault', { match: 'GetSysParaInfo', kind: 'status', status: 500 });
  forgetRun();
  await signIn('manager');
  expect(parameters()).not.toHaveProperty('isPregnancyTimeControl');
});

const person = () => session.loginResponseData?.userInfo;

// Status 500 may pass, so `knownRecord` rejects and puts no empty value in place. `times: 0` lifts
// the fault, and the next call fetches the record.
test.each([
  ['parameters', 'GetSysParaInfo', () => parameters()?.LeaveAttachmentAmount, '2'],
  ['contact', 'encrypt/userinfo', () => person()?.phoneNumber, '13800000001'],
  ['employee', 'UserBaseInfoWithSign', () => person()?.isFemale, true],
] as const)(
  '%s that the login couldn’t have are unknown until somebody asks again',
  async (name, match, read, known) => {
    await command('fault', { match, kind: 'status', status: 500 });
    await signIn();
    await quiet();
    await expect(knownRecord(name)).rejects.toBeTruthy();
    expect(read()).toBeUndefined();
    await command('fault', { match, times: 0 });
    await knownRecord(name);
    expect(read()).toBe(known);
  },
);

// A 404 on the parameters gives {}, but a refusal leaves them undefined: `goWithout` throws again,
// and only `isAnotherTry` lets the person go on. For the contact both mean an empty phone number.
test.each([
  ['parameters', 'GetSysParaInfo', { kind: 'status', status: 404 }, parameters, {}],
  ['parameters', 'GetSysParaInfo', { kind: 'refuse' }, parameters, undefined],
  ['contact', 'encrypt/userinfo', { kind: 'status', status: 404 }, () => person()?.phoneNumber, ''],
  ['contact', 'encrypt/userinfo', { kind: 'refuse' }, () => person()?.phoneNumber, ''],
] as const)(
  'nobody waits for %s that the back end doesn’t have (%s: %j)',
  async (name, match, fault, read, none) => {
    await command('fault', { match, ...fault });
    await signIn();
    await quiet();
    expect(read()).toBeUndefined();
    await knownRecord(name, true);
    expect(read()).toEqual(none);
  },
);

test('the contact is taken although the employee’s record spells the login name otherwise', async () => {
  const data = await encrypt(JSON.stringify({ LoginName: 'Employee', EmpID: '17' }));
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'UserBaseInfoWithSign', kind: 'status', status: 200, text });
  // Holding the contact back makes it arrive after the employee's record, when the session already
  // says 'Employee' and the login name is still 'employee'. A comparison by exact spelling would
  // drop the phone number.
  await command('fault', { match: 'encrypt/userinfo', kind: 'status', status: 500 });
  await signIn();
  await quiet();
  await command('fault', { match: 'encrypt/userinfo', times: 0 });
  await knownRecord('contact');
  expect(person()).toMatchObject({ LoginName: 'Employee', phoneNumber: '13800000001' });
});
