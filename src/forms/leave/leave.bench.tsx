/*
 * Counts what the leave forms cost in round trips, requests and renders, and passes each count to
 * `report` with a figure beside it. Opening is measured for five routes, editing on the cloud form
 * alone.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { countRenders, countRequests, countRoundTrips, report } from '@/testing/bench';

withBackEnd();

test.each([
  ['LeaveApplyCloud', 'sandbox'],
  ['LeaveApply', 'sandbox'],
  ['LeaveApplyVornel', 'vornel'],
  ['LeaveApplyTarvo', 'tarvo'],
  ['LeaveApplyBrevik', 'brevik'],
] as const)('opening %s', async (route, company) => {
  await signIn('employee', company);
  const app = await renderScreen('AgreementPage');
  const trips = await countRoundTrips(
    () => app.open(route),
    () => screen.queryByText('Annual leave') && screen.queryByText('Family matters'),
  );
  report(`${route}: round trips until it can be filled in`, trips, 1);
});

test('editing', async () => {
  await signIn();
  await renderScreen('LeaveApplyCloud');
  // Lets the requests of the opening finish, so they are not counted as part of the edit.
  await settle();
  fireEvent.press(screen.getByRole('button', { name: /^Part of the day/ }));
  const half = await screen.findByRole('radio', { name: 'First half of the day' });
  report(
    'Leave: requests for a change of the span',
    (await countRequests(() => void fireEvent.press(half))).length,
    1,
  );
  const typing = () => fireEvent.changeText(screen.getByLabelText('Details'), 'a');
  report('Leave: requests for typing a remark', (await countRequests(typing)).length, 0);
  // The text differs from the one before, so this is a real edit and not a repeat without effect.
  const more = () => fireEvent.changeText(screen.getByLabelText('Details'), 'ab');
  report('Leave: the form rendered for typing a remark', await countRenders('LeaveForm', more), 0);
});
