/*
 * Signs people in against a test back end and looks at which form settings end up in the session.
 * Replies for `GetSysParaInfo` are replaced or made to fail, so the expectations show what comes
 * from the kept copy. The order of faults and sign-ins is the substance of each test.
 */
import { session } from '@/core/session';
import { command, forgetRun, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import { knownParameters } from './systemParameters';

withBackEnd();

const parameters = () => session.loginResponseData?.SysParaInfo;
const answer = (data: object) => ({
  match: 'GetSysParaInfo',
  kind: 'status',
  status: 200,
  text: JSON.stringify({ result: true, data }),
});

test('what is kept of a person is not told of a colleague on the same phone', async () => {
  await command('fault', answer({ IsRepeatNum: '1', isPregnancyTimeControl: 'Y' }));
  await signIn('employee');
  await quiet();
  // From here on `load()` rejects, so both later sign-ins get the kept copy: the company's part
  // for the manager, plus `isPregnancyTimeControl` for the employee it was kept for.
  await command('fault', { match: 'GetSysParaInfo', kind: 'status', status: 500 });
  forgetRun();
  await signIn('manager');
  expect(parameters()).toEqual({ IsRepeatNum: '1' });
  forgetRun();
  await signIn('employee');
  expect(parameters()).toEqual({ IsRepeatNum: '1', isPregnancyTimeControl: 'Y' });
});

test('parameters that the login couldn’t have are unknown until somebody asks again', async () => {
  await command('fault', { match: 'GetSysParaInfo', kind: 'status', status: 500 });
  await signIn();
  expect([parameters(), await knownParameters()]).toEqual([undefined, undefined]);
  await command('fault', { match: 'GetSysParaInfo', times: 0 });
  expect(await knownParameters()).toMatchObject({ LeaveAttachmentAmount: '2' });
  expect(parameters()).toMatchObject({ LeaveAttachmentAmount: '2' });
});
