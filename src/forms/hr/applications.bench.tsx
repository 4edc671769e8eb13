/*
 * Measures what some HR screens cost: round trips until a page is complete, rows mounted in a very
 * long list, and requests caused by fast typing. Each figure goes to `report` with a label.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';
import { countRequests, countRoundTrips, mostRowsMounted, report } from '@/testing/bench';

withBackEnd();

// The second entry is the text whose appearance ends the count for that page.
test.each([
  ['SelfDevelopment', /^₩ 300000/],
  ['StoreSupport', /^Distance in km/],
] as const)('opening %s', async (route, last) => {
  await signIn('employee', 'client');
  // Starts on another page, so that only the opening of the measured one is counted.
  const app = await renderScreen('AgreementPage');
  const trips = await countRoundTrips(
    () => app.open(route),
    () => screen.queryAllByText(last)[0],
  );
  report(`${route}: round trips until all of it is there`, trips, 1);
});

test('scrolling through the people', async () => {
  await command('reset', { scenario: 'manystaff' });
  await signIn('employee');
  await renderScreen('SupportPersonView', { personListCallBack: () => {} });
  const list = await waitFor(() => screen.UNSAFE_getByType(FlatList));
  // 250 pages of 20 make the 5,000 people. Each page must have arrived before the end is reported
  // again.
  for (let page = 1; page <= 250; page++) {
    await waitFor(() => expect(list.props.data).toHaveLength(page * 20), { interval: 5 });
    act(() => list.props.onEndReached());
  }
  report('People who can give support, 5,000: rows mounted', await mostRowsMounted(66), 100);
}, 240_000);

test('searching them', async () => {
  await signIn('employee');
  await renderScreen('SearchSupportPersonView', { searchPersonListCallBack: () => {} });
  const box = await screen.findByPlaceholderText('Search by name or number');
  const asked = await countRequests(async () => {
    // Four changes with no pause between them, so only the last text should be asked for.
    for (const text of ['M', 'Mi', 'Mia', 'Mia Z']) fireEvent.changeText(box, text);
    await screen.findByLabelText(/^Mia Zhou/, {}, { timeout: 3000 });
  });
  report('People who can give support: requests for a burst of typing', asked.length, 1);
});
