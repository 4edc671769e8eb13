import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RouteName } from '@/core/routes';
import { command, renderScreen, settle, signIn, withBackEnd } from '@/testing';

withBackEnd();

const PARAMETERS = 'GetSysParaInfo';

test.each<[RouteName, string, string, RegExp | string]>([
  ['OvertimeApplyCloud', 'sandbox', PARAMETERS, /^Cost department/],
  ['OnBusinessCloud', 'sandbox', PARAMETERS, /^Project code/],
  ['LeaveApply', 'sandbox', PARAMETERS, 'Add attachment'],
  ['StoreSupport', 'sandbox', PARAMETERS, /^Type of support/],
  ['PregnancyApply', 'client', 'UserBaseInfoWithSign', 'the declaration'],
  ['Safe', 'sandbox', 'encrypt/userinfo', /138\*\*\*\*0001/],
])('%s at %s waits for what the login couldn’t have of %s', async (route, company, match, shown) => {
  await command('fault', { match, kind: 'status', status: 500 });
  await signIn('employee', company);
  await renderScreen(route as 'Safe', undefined);
  const retry = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByLabelText(shown)).toBeNull();
  await command('fault', { match, times: 0 });
  await act(async () => void fireEvent.press(retry));
  await settle();
  expect(screen.getByLabelText(shown)).toBeTruthy();
});

test.each<[RouteName, string, string, object]>([
  ['LeaveApply', 'sandbox', PARAMETERS, { kind: 'refuse' }],
  ['StoreSupport', 'sandbox', PARAMETERS, { kind: 'refuse' }],
  ['PregnancyApply', 'client', 'UserBaseInfoWithSign', { kind: 'status', status: 404 }],
])('%s at %s opens where %s never has an answer (%j)', async (route, company, match, fault) => {
  await command('fault', { match, ...fault });
  await signIn('employee', company);
  await renderScreen(route as 'LeaveApply');
  expect(await screen.findByRole('button', { name: 'Submit' })).toBeTruthy();
});
