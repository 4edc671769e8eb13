/*
 * Measures how costly the two travel forms and the project search are to open and use. The form
 * test counts round trips until a late row shows, then the rows rendered by one keystroke among 50
 * expense lines. The other counts mounted rows for a very long list.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { countRenders, countRoundTrips, mostRowsMounted, report } from '@/testing/bench';

withBackEnd();
beforeEach(() => signIn());
jest.setTimeout(120_000);

const forms = [
  ['OnBusinessCloud', 'Trip', 'Travelling by'],
  ['OnBusiness', 'Older trip', 'Place of work'],
] as const;

test.each(forms)('%s', async (route, name, lastRow) => {
  // Another page comes first, so that opening the form itself falls within the count.
  const app = await renderScreen('SearchHistoryPage', { searchHistoryData: [] });
  const trips = await countRoundTrips(
    () => app.open(route),
    () => screen.queryByText(lastRow, { exact: false }),
  );
  report(`${name}: round trips until it can be filled in`, trips, 1);

  await settle();
  const add = screen.getByText('Add an expense');
  for (let lines = 0; lines < 50; lines++) fireEvent.press(add);
  if (route === 'OnBusinessCloud') fireEvent.press(screen.getByText('Ask for an advance'));
  const amounts = screen.getAllByLabelText('Amount');
  expect(amounts).toHaveLength(50);
  // The first amount is filled in before the count starts, so the keystroke below changes a total
  // that already exists.
  fireEvent.changeText(amounts[0]!, '1');
  const renders = await countRenders('RowFrame', () => fireEvent.changeText(amounts[25]!, '12'));
  // Its line, the total and the advance's.
  report(`${name}, 50 lines: rows rendered by typing an amount`, renders, 3);
});

test('project codes', async () => {
  const projectCodeData = Array.from({ length: 5000 }, (_, at) => `P-${at}`);
  await renderScreen('ProjectCodeSearchPage', { projectCodeData, recommendCodeArray: [] });
  report('Project codes, 5,000: rows mounted', await mostRowsMounted(52), 100);
});
