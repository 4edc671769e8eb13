/*
 * Puts `readReply` through two tables and compares only the `is` of each verdict. The first asks
 * three questions about one answer, so a row shows how the same codes change their meaning with
 * the back end and the reason. The second keeps to one question, a GPS punch without a reason at a
 * newer back end, and varies the answer down to null.
 */
import type { PunchType } from '../types';
import { readReply } from './reply';

/** One answer to a punch by each way: at older back ends, at the others, and where its reason is there already. */
test.each<[PunchType, { state?: string; successCode?: string }, string]>([
  ['APP_QR', { state: '0', successCode: '0' }, 'taken, taken, taken'],
  ['APP_QR', { state: '1', successCode: '1' }, 'reasonNeeded, taken, taken'],
  ['APP_QR', { state: '2' }, 'reasonNeeded, reasonNeeded, reasonNeeded'],
  ['APP_QR', { state: '3', successCode: '3' }, 'reasonNeeded, reasonNeeded, taken'],
  ['APP_QR', { state: '4', successCode: '0' }, 'taken, reasonNeeded, taken'],
  ['APP_BHT', { successCode: '2' }, 'taken, taken, taken'],
  ['APP_BHT', { successCode: '1' }, 'taken, refused, refused'],
  ['APP_BHT', { state: '0', successCode: '3' }, 'taken, taken, taken'],
  ['APP_GPS', { successCode: '2' }, 'taken, taken, taken'],
  ['APP_GPS', { successCode: '1' }, 'refused, refused, refused'],
  ['APP_GPS', { successCode: '4' }, 'reasonNeeded, reasonNeeded, reasonNeeded'],
  ['APP_Wifi', { successCode: '3' }, 'refused, refused, refused'],
])('an answer only counts as a punch where it is one: %s %j', (type, reply, verdicts) => {
  // Their order is that of the three words in a row. State 4 with code 0 is taken by the older
  // back end, which looks at the code first; the newer one wants the reason first, and takes it
  // once that is there.
  const questions = [
    { isOlder: true, hasReason: false },
    { isOlder: false, hasReason: false },
    { isOlder: false, hasReason: true },
  ];
  expect(questions.map((question) => readReply(reply, { type, ...question }).is).join(', ')).toBe(verdicts);
});

// Numbers are read as strings, and an empty `successCode` leaves the decision to `state`. A failed
// `deviceCheck` outweighs even code 0.
test.each([
  [{ successCode: '0' }, 'taken'],
  [{ successCode: 2 }, 'taken'],
  [{ successCode: '', state: '0' }, 'taken'],
  [{ successCode: '4', state: '1' }, 'reasonNeeded'],
  [{ state: '2', code: 'Gate' }, 'reasonNeeded'],
  [{ successCode: '0', deviceCheck: false }, 'otherPhone'],
  [{ successCode: '9' }, 'refused'],
  [{ warnMsg: 'Not today' }, 'refused'],
  [{}, 'unclear'],
  [null, 'unclear'],
])('a back end that answers %j has %s the punch', (answer, is) => {
  expect(readReply(answer, { type: 'APP_GPS', isOlder: false, hasReason: false }).is).toBe(is);
});
