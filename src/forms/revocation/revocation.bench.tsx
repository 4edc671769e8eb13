/*
 * Measures how many round trips, requests and renders the revocation screens need. Two tests open
 * a batch of 500 records, once in pages and once as a whole list, and a third changes the end of a
 * partial revocation. Each one signs in and creates its data by command before the measured step,
 * and passes the count to `report`.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { command, renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { countRenders, countRequests, countRoundTrips, report } from '@/testing/bench';
import { pickDateTime } from '@/ui/pickers/pickDate';

// Only `pickDateTime` is replaced, and the rest of the module stays real. A test can then supply
// the picked time without turning wheels.
jest.mock('@/ui/pickers/pickDate', () => ({
  ...jest.requireActual('@/ui/pickers/pickDate'),
  pickDateTime: jest.fn(),
}));

withBackEnd();

/**
 * Returns a function instead of pressing at once, so that the counting helpers can run the press
 * themselves. It takes the first match and throws when there is none.
 */
const press =
  (name: string | RegExp, role = 'button') =>
  () =>
    fireEvent.press(screen.getAllByRole(role, { name })[0]!);

/**
 * The leave list is rendered and settled first, so its own requests stay out of the count.
 * Counting covers opening the batch's detail until "View more" shows.
 */
async function openBatch(company: string) {
  await signIn('employee', company);
  const { id } = await command<{ id: string }>('revocation/batch', { company, count: 500 });
  const app = await renderScreen('NewRevokeCloud');
  await settle();
  return countRoundTrips(
    () => app.open('FormDetailUi', { data: { formType: 'PROCESSLEAVEFORM', formDetail: { ProcessId: id } } }),
    () => screen.queryByText('View more'),
  );
}

test('a batch that comes in pages', async () => {
  report('Batch of 500 in pages: round trips until it shows', await openBatch('sandbox2'), 1);
  report(
    'Batch of 500 in pages: requests for the next page',
    (await countRequests(press('View more'))).length,
    1,
  );
});

test('a batch that comes whole', async () => {
  report('Batch of 500 as a list: round trips until it shows', await openBatch('sandbox'), 1);
  // Counts the mounted rows by their leave type, so the records of the batch must show this text.
  report('Batch of 500 as a list: rows mounted', screen.getAllByText('Personal leave').length, 100);
  report(
    'Batch of 500 as a list: rows rendered when one opens',
    await countRenders('Fold', press(/Personal leave/)),
    1,
  );
});

test('a part of a leave', async () => {
  await signIn();
  const { dates } = await command<{ dates: string[] }>('revocation/leave', {});
  await renderScreen('NewRevokeCloud');
  fireEvent.press(await screen.findByRole('button', { name: /^Annual leave, 3d/ }));
  fireEvent.press(await screen.findByRole('switch'));
  // Has to be set before the press, which calls the picker. It answers once, with 18:00 on the
  // second of the dates.
  jest.mocked(pickDateTime).mockResolvedValueOnce(`${dates[1]} 18:00`);
  // The new end goes through `onPick` into state, which makes the screen ask for the hours of the
  // shorter period.
  report('Partial revocation: requests for a new end', (await countRequests(press(/^End time/))).length, 1);
});
