/*
 * Checks how screens that depend on a record from the login behave when the back end fails to give
 * it. Each test sets a fault first and signs in under it, so that the session starts without the
 * record, and then opens the screen. A failure has to lead to a retry button, while a missing
 * record or a lasting refusal still has to let the form open.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RouteName } from '@/core/routes';
import { command, renderScreen, settle, signIn, withBackEnd } from '@/testing';

withBackEnd();

const PARAMETERS = 'GetSysParaInfo';

// Each row has the route, the company to sign in at, the request that fails and the label of
// something that only shows once the record is there.
test.each<[RouteName, string, string, RegExp | string]>([
  ['OvertimeApplyCloud', 'sandbox', PARAMETERS, /^Cost department/],
  ['OnBusinessCloud', 'sandbox', PARAMETERS, /^Project code/],
  ['LeaveApply', 'sandbox', PARAMETERS, 'Add attachment'],
  ['StoreSupport', 'sandbox', PARAMETERS, /^Type of support/],
  ['PregnancyApply', 'client', 'UserBaseInfoWithSign', 'the declaration'],
  ['Safe', 'sandbox', 'encrypt/userinfo', /138\*\*\*\*0001/],
])('%s at %s waits for what the login couldn’t have of %s', async (route, company, match, shown) => {
  // The fault has to be in place before signIn, or the login would fetch the record and the screen
  // would open at once.
  await command('fault', { match, kind: 'status', status: 500 });
  await signIn('employee', company);
  await renderScreen(route as 'Safe', undefined);
  const retry = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByLabelText(shown)).toBeNull();
  // With times at 0 the fault no longer strikes, so the press on the retry button gets a real
  // answer.
  await command('fault', { match, times: 0 });
  await act(async () => void fireEvent.press(retry));
  await settle();
  expect(screen.getByLabelText(shown)).toBeTruthy();
});

test('PregnancyApply opens where the back end has no record of employees', async () => {
  // A 404 means there is no such record, unlike the 500 above, so the form has to open without a
  // retry.
  await command('fault', { match: 'UserBaseInfoWithSign', kind: 'status', status: 404 });
  await signIn('employee', 'client');
  await renderScreen('PregnancyApply', undefined);
  expect(await screen.findByRole('button', { name: 'Submit' })).toBeTruthy();
});

test.each<[RouteName, RegExp | string]>([
  ['LeaveApply', 'Add attachment'],
  ['StoreSupport', /^Type of support/],
  ['OnBusinessCloud', /^Project code/],
])(
  '%s opens in full after a refusal that passes, and without its rules after one that stays',
  async (route, ruled) => {
    await command('fault', { match: PARAMETERS, kind: 'refuse' });
    await signIn();
    const retry = async () => {
      const button = await screen.findByRole('button', { name: 'Try again' });
      await act(async () => void fireEvent.press(button));
      await settle();
      expect(screen.getByRole('button', { name: 'Submit' })).toBeTruthy();
    };
    await renderScreen(route as 'LeaveApply');
    await retry();
    // The refusal still stands at this retry: the form opens with its submit button, but without
    // the part that the record rules.
    expect(screen.queryByLabelText(ruled)).toBeNull();
    screen.unmount();

    await renderScreen(route as 'LeaveApply');
    // The second opening has to ask for a retry again, which shows that the refusal wasn't kept as
    // an answer. The fault ends only after rendering, so that this opening meets it too.
    await command('fault', { match: PARAMETERS, times: 0 });
    await retry();
    expect(screen.getByLabelText(ruled)).toBeTruthy();
  },
);
