/*
 * Measures the list of the person's own forms against a scenario with many forms: round trips
 * until something shows, cards rendered for a further page, rows mounted, and pages requested
 * twice. Each figure goes to report together with a number to hold it against.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { fieldsOf } from '@/core/read';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { countRenders, countRoundTrips, mostRowsMounted, report } from '@/testing/bench';

withBackEnd();

beforeEach(async () => {
  await command('reset', { scenario: 'manyforms' });
  await signIn();
});

/**
 * Paging is driven by calling the list's own onEndReached, so no scroll events are needed.
 */
const list = () => screen.UNSAFE_getByType(FlatList).props as { data: unknown[]; onEndReached(): void };
const cards = () => screen.queryAllByTestId('form-card');

test('a list and a detail show after one round trip each', async () => {
  const openList = () => renderScreen('MyFormsCloud');
  report('My forms: round trips to the list', await countRoundTrips(openList, () => cards().length > 0), 1);
  const isThere = () => screen.queryByText('Applicant information');
  const openForm = () => fireEvent.press(cards()[0]!);
  report('My forms: round trips to a detail', await countRoundTrips(openForm, isThere), 1);
}, 30_000);

test('5,000 forms', async () => {
  await renderScreen('MyFormsCloud');
  await settle();
  const more = () => act(async () => list().onEndReached());
  report('My forms: cards rendered for a further page', await countRenders('FormCard', more), 10);
  // Settling after each call lets a page arrive before the next is asked for. If rows stopped
  // coming, only the test's timeout would end this loop.
  while (list().data.length < 300) {
    await more();
    await settle();
  }
  report('My forms, 300 of 5,000 loaded: rows mounted', await mostRowsMounted(140), 100);
  const pages = (await requests('getMyFormsHeadInfo')).map(({ body }) => fieldsOf(body).number('page'));
  // Repeats are requests minus distinct pages: 1, 2, 2 gives 3 - 2 = 1.
  report('My forms, 300 of 5,000 loaded: pages asked for twice', pages.length - new Set(pages).size, 0);
}, 90_000);
