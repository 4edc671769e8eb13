/*
 * Tests the gesture password and the payslip behind it, partly through the service functions and
 * partly through the rendered screens. Most tests sign in, store the gesture 0125 and then act on
 * a route, so what they check is the text shown, the stored gesture or the requests that were
 * made. Mocks and timers are restored after each test because some replace net.get or set the
 * clock.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { getConfig } from '@/core/db';
import * as net from '@/core/net/request';
import { knownRecord } from '@/login';
import { command, forgetRun, renderScreen, requests, setClock, settle, signIn, withBackEnd } from '@/testing';
import { zarnpassRegister, zarnpassSMSSend } from '../pass/passAccount';
import { admits, fetchGesturePwd, resetGesturePwd, saveGesturePwd, tryGesture } from './gesture';
import { joined } from './points';

withBackEnd();
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const codes = async () => (await command<{ codes: { to: string; code: string }[] }>('surroundings')).codes;

const draw = (...points: number[]) => {
  for (const point of points) fireEvent(screen.getByLabelText(`Point ${point}`), 'click');
  fireEvent.press(screen.getByText('Pattern finished'));
};

test('the fifth wrong drawing in a row locks, also against the right one and over a restart', async () => {
  await signIn();
  const stored = await encrypt('0125');
  // Gives the tries left for a wrong drawing and the outcome's name otherwise, so that a whole row
  // can be compared at once.
  const tries = async (...drawings: string[]) => {
    const told = [];
    for (const drawing of drawings) {
      const tried = await tryGesture(stored, drawing);
      told.push(tried.is === 'wrong' ? tried.left : tried.is);
    }
    return told;
  };
  const wrong = '5210';
  // The right drawing sets the count back to 0, which is why the next row starts at 4 again.
  expect(await tries(wrong, wrong, wrong, '0125')).toEqual([4, 3, 2, 'right']);
  // The fifth wrong try brings the count to the limit. The right drawing after it finds 5 on
  // record and is refused too.
  expect(await tries(wrong, wrong, wrong, wrong, wrong, '0125')).toEqual([4, 3, 2, 1, 'locked', 'locked']);
  expect(getConfig('isNeedResetAutoLogin')?.enable).toBe(true);
  forgetRun();
  await signIn('manager');
  // The count belongs to a user: the manager passes with the same drawing while the first person
  // stays locked.
  expect(await tries('0125')).toEqual(['right']);
  forgetRun();
  await signIn();
  expect(await tries('0125')).toEqual(['locked']);
  await resetGesturePwd();
  // The drawing is compared with the text enciphered above, not with what the server holds, so
  // this shows only that the reset cleared the count.
  expect(await tries(wrong)).toEqual([AppConfig.gesturePwdDrawMaxTimes - 1]);
});

// Only the empty text means that there is no gesture. Were one of these answers taken for it, a
// new gesture could be drawn over the stored one.
test.each([undefined, null, {}, 0])('a stored gesture of %p is not taken for none', async (answer) => {
  jest.spyOn(net, 'get').mockResolvedValue(answer);
  await expect(fetchGesturePwd('')).rejects.toThrow();
});

// From 0 to 2 the midpoint 1 is joined, but from 0 to 4 it isn't, as their columns 0 and 1 add up
// to an odd number. From 0 to 5 the midpoint is 2.5, which is no point. A midpoint or target
// already in the path isn't added twice.
test.each([
  [[0], 2, [0, 1, 2]],
  [[8], 0, [8, 4, 0]],
  [[1], 7, [1, 4, 7]],
  [[4, 0], 8, [4, 0, 8]],
  [[0], 4, [0, 4]],
  [[0], 5, [0, 5]],
  [[2], 3, [2, 3]],
  [[3], 2, [3, 2]],
  [[0, 1], 0, [0, 1]],
])('%p and point %i make %p', (path, point, whole) => expect(joined(path, point)).toEqual(whole));

test('the payslip opens only with a grant, once, and not for the next person', async () => {
  await signIn();
  const [grant, unused] = [await saveGesturePwd('0125'), await saveGesturePwd('0125')];
  const app = await renderScreen('Salary', { grant });
  await screen.findByText('Base pay');
  // Tried in turn are the grant that is already used, a plain object that was never issued, and no
  // parameters at all.
  for (const params of [{ grant }, { grant: {} }, undefined]) await app.open('Salary', params);
  await settle();
  expect(screen.getByText('Draw your gesture password to see your payslip.')).toBeTruthy();
  // One request for four openings: the refused ones didn't even fetch the payslip.
  expect(await requests('PayRoll')).toHaveLength(1);
  forgetRun();
  // This grant was never used, yet it no longer holds after the run is forgotten.
  expect(admits(unused, 'any')).toBe(false);
});

test('a payslip has its total and the amount of each line, also that of another month', async () => {
  // Months count from 0 here, so this is 15 May 2026 at noon. It fixes which month the picker
  // starts from.
  setClock(new Date(2026, 4, 15, 12));
  await signIn();
  await renderScreen('Salary', { grant: await saveGesturePwd('0125') });
  for (const amount of ['5,892.58', '\u200e6,200.00', '\u200e369.75']) await screen.findByText(amount);
  fireEvent.press(screen.getByRole('button', { name: /^Month/ }));
  const [, months] = await screen.findAllByRole('adjustable');
  fireEvent(months!, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } });
  fireEvent.press(screen.getByText('Confirm'));
  for (const amount of ['5,861.33', '\u200e338.50']) await screen.findByText(amount);
});

test('a second drawing that differs makes no gesture password', async () => {
  await signIn();
  await renderScreen('GesturePwd');
  await screen.findByText('Draw a pattern through at least 4 points.');
  draw(1, 2, 3, 5);
  await screen.findByText('Draw the same pattern again.');
  draw(1, 2, 3, 6);
  await screen.findByText('That is not the same pattern. Try again.');
  await settle();
  // Still empty, so neither of the two drawings was stored.
  expect(await fetchGesturePwd('')).toBe('');
});

test('the route for a new gesture asks for the one that is stored; three points do not count', async () => {
  await signIn();
  await saveGesturePwd('0125');
  await renderScreen('GesturePwd');
  await screen.findByText('Draw your pattern to open your payslip.');
  draw(1, 2, 3);
  await screen.findByText('Join at least 4 points.');
  draw(1, 2, 3, 5);
  // Four left out of five: the drawing of three points before it was refused without using up a
  // try.
  await screen.findByText(/You can try 4 more/);
});

test('a screen reader tells the chosen points, and on an iPhone each refusal once', async () => {
  await signIn();
  await saveGesturePwd('0125');
  await renderScreen('GesturePwd');
  await screen.findByText('Draw your pattern to open your payslip.');
  const { mock } = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  // Announcements made while the screen opened are left out of the comparison below.
  const before = mock.calls.length;
  // The second round makes the same refusal again, which must be announced again although its text
  // hasn't changed.
  for (const _ of ['first', 'again']) {
    for (const point of [1, 2]) fireEvent(screen.getByLabelText(`Point ${point}`), 'click');
    const chosen = screen.getAllByRole('button', { name: /^Point/, selected: true });
    expect(chosen.map(({ props }) => props.accessibilityLabel)).toEqual(['Point 1', 'Point 2']);
    fireEvent.press(screen.getByText('Pattern finished'));
  }
  const refusal = 'Join at least 4 points.';
  expect(mock.calls.slice(before).map(([text]) => text)).toEqual([refusal, refusal]);
});

test.each([
  ['not to that of a pass account', 0],
  ['also where the login couldn’t have that', 1],
])('the reset code goes to the number on record, %s', async (_, failures) => {
  // Planted before signing in, so that the failure meets the login's own request for the user's
  // data.
  await command('fault', { match: 'encrypt/userinfo', kind: 'status', status: 500, times: failures });
  await signIn();
  // The number carries its area code here, while the registration below takes the two apart.
  await zarnpassSMSSend({ areaCode: '852', phoneNum: '85291234567', msgType: 2 });
  await zarnpassRegister('852', '91234567', (await codes())[0]!.code);
  await knownRecord('contact');
  await renderScreen('GetVerifyCode');
  await screen.findByText(/\(\d+s\)/);
  // The newest code comes first. It must have gone to the number on record, not to the 91234567
  // that was just registered.
  expect((await codes())[0]?.to).toBe('13800000001');
});

test('a wrong code leaves the gesture password as it is', async () => {
  await signIn();
  await saveGesturePwd('0125');
  await renderScreen('GetVerifyCode');
  fireEvent.changeText(await screen.findByLabelText('Enter the code'), '000000');
  fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  await screen.findByText(/correct verification code/);
  expect(await fetchGesturePwd('')).not.toBe('');
});
