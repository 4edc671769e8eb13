/*
 * Runs the picker pages inside the app's navigation: a long choice that is answered once by a tap
 * and once by going back, then a selection of several entries.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/testing';
import { pickOrSearch } from './pickOrSearch';

/**
 * Sixteen is one more than the sheet takes. Ids 14 and 15 share a name, so only the position can
 * tell them apart.
 */
const shops = Array.from({ length: 16 }, (_, id) => ({ id, name: id < 14 ? `Shop ${id}` : 'Central' }));

test('sixteen options get a search page, which tells equal names apart and answers when it is left', async () => {
  const app = await renderScreen('MultiSelectListView', {});
  const answers: unknown[] = [];
  // `void` keeps `act` from waiting for the answer, which comes only once the page is left.
  const ask = () =>
    act(
      async () =>
        void pickOrSearch({ options: shops, label: ({ name }) => name }).then((shop) =>
          answers.push(shop?.id),
        ),
    );
  await ask();
  fireEvent.changeText(await screen.findByPlaceholderText('Search'), 'Cen');
  expect(screen.queryByText('Shop 1')).toBeNull();
  // The second match stands at position 15 of the whole list, hence the id 15 below.
  await act(async () => fireEvent.press(screen.getAllByText('Central')[1]!));
  await ask();
  await screen.findByText('Shop 1');
  await app.pressBack();
  expect([answers, app.top().name]).toEqual([[15, undefined], 'MultiSelectListView']);
});

test('several entries come back in the list’s order', async () => {
  const callback = jest.fn();
  await renderScreen('MultiSelectListView', { data: ['A', 'B', 'C'], selectedData: ['C'], callback });
  fireEvent.press(await screen.findByText('A'));
  fireEvent.press(screen.getByText('OK'));
  expect(callback.mock.calls).toEqual([[['A', 'C']]]);
});
