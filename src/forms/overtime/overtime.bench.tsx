/*
 * Measures how many round trips, requests and renders the overtime screens cost, and reports each
 * count under a label. One test fills in both variants of the apply form, the other opens a batch
 * of 500 forms. Sign-in and a first screen come before the counting, so their cost stays out of
 * the figures.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { command, renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { countRenders, countRequests, countRoundTrips, report } from '@/testing/bench';
import { pickClock, press, row } from './testing/rows';

withBackEnd();

test.each(['OvertimeApply', 'OvertimeApplyCloud'] as const)('%s', async (route) => {
  await signIn();
  // The break editor with an empty list merely serves as a starting screen, from which the
  // measured one is opened.
  const app = await renderScreen('MealBreakEditor', { listData: [], mealTimeLimit: 0 });
  const trips = await countRoundTrips(
    () => app.open(route),
    () => screen.queryByLabelText(/^Start.*18:00$/),
  );
  report(`${route}: round trips until it can be filled in`, trips, 1);
  // Lets the remaining requests finish, so they aren't counted towards the new end.
  await settle();
  const asked = await countRequests(async () => {
    await pickClock('End time', '21:00');
    // The count must run until the hours are there: from 18:00 to 21:00 makes 3.00.
    await screen.findByLabelText('Total hours, 3.00');
  });
  report(`${route}: requests for a new end`, asked.length, 2);
  await press(/^Meals/);
  await press('Dinner', 'checkbox');
  report(`${route}: requests for a meal`, (await countRequests(() => press('Confirm'))).length, 1);
  // Typing in one field should leave the option cards alone, so their renders are counted.
  const typing = () => fireEvent.changeText(row('Details'), 'a');
  report(`${route}: other rows rendered by typing`, await countRenders('OptionCard', typing), 0);
});

test('a large batch', async () => {
  await command('reset', { scenario: 'overtimebatch' });
  await signIn();
  const forms = await command<{ id: string; type: string; items: unknown[] }[]>('forms', {
    company: 'sandbox',
  });
  // Picks the batch by its size, which must match the scenario loaded above.
  const batch = forms.find(({ items }) => items.length === 500)!;
  const data = { formType: batch.type, formDetail: { ProcessId: batch.id } };
  const app = await renderScreen('MealBreakEditor', { listData: [], mealTimeLimit: 0 });
  const trips = await countRoundTrips(
    () => app.open('FormDetailUi', { data }),
    () => screen.queryByText(/Overtime details 4$/),
  );
  report('Batch of 500 overtime forms: round trips until it shows', trips, 1);
  await settle();
  report(
    'Batch of 500: requests for a further page',
    (await countRequests(() => press(/View more/))).length,
    1,
  );
});
