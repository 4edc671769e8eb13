/*
 * Checks project search through its screens, and the stored lists behind it. A person is signed in
 * before each test, since both lists belong to a user and a company. The helpers open the search,
 * press a button by its name, and read the listed codes in the order they stand on screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { openProjectSearch, searchHistory } from './projectCodes';

withBackEnd();
beforeEach(() => signIn());

/**
 * The two Rice entries differ by id alone, "id 2" and "id 3", so a pick that went by label could
 * not tell them apart.
 */
const projects = ['Tea A', 'Green tea', 'Rice', 'Rice', 'Salt'].map((label, at) => ({
  id: `id ${at}`,
  label,
}));
const listed = () => screen.getAllByText(/^(Tea A|Green tea|Rice|Salt)$/).map(({ props }) => props.children);
const box = () => screen.getByPlaceholderText('Search project codes');

async function open(onPick = jest.fn(), offered = projects) {
  act(() => openProjectSearch(offered, onPick));
  await screen.findByPlaceholderText('Search project codes');
}
async function press(name: string, nth = 0) {
  fireEvent.press((await screen.findAllByRole('button', { name }))[nth]!);
  await settle();
}

test('of two equal codes the pressed one is picked, and recommended while it is on offer', async () => {
  const onPick = jest.fn();
  await renderScreen('SearchHistoryPage', { searchHistoryData: [] });
  await open(onPick);
  await press('Rice', 1);
  await open(onPick);
  await press('Salt');
  expect(onPick.mock.calls).toEqual([[projects[3]], [projects[4]]]);
  await open(onPick, projects.slice(0, 4));
  // Salt was picked too, but is not among these four projects, so Rice alone stands ahead of the
  // full list.
  expect(listed()).toEqual(['Rice', 'Tea A', 'Green tea', 'Rice', 'Rice']);
  fireEvent.changeText(box(), 'TEA');
  expect(listed()).toEqual(['Tea A', 'Green tea']);
}, 30_000);

test('the newest five searches outlast a visit, and can be run again or deleted', async () => {
  for (const text of ['1', '2', 'salt', '3', '4']) searchHistory.add(text);
  await renderScreen('ProjectCodeSearchPage', {
    projectCodeData: projects.map(({ label }) => label),
    recommendCodeArray: [],
  });
  for (const text of ['2', 'nothing']) {
    fireEvent.changeText(box(), text);
    fireEvent(box(), 'submitEditing');
  }
  expect(screen.getByText('No project found')).toBeTruthy();
  expect(listed()).toHaveLength(4);

  fireEvent.changeText(box(), '');
  await press('Recent searches');
  await press('Delete 3');
  await press('salt');
  expect(listed()[0]).toBe('Salt');
  // Five texts are kept. Searching "2" again moves it to the end, and "nothing" pushes out "1",
  // which leaves salt, 3, 4, 2, nothing. Deleting 3 and running salt again gives this order.
  expect(searchHistory.all()).toEqual(['4', '2', 'nothing', 'salt']);
}, 30_000);

test('searches show to nobody else, nor at another company', async () => {
  searchHistory.add('Merger');
  expect(searchHistory.all()).toEqual(['Merger']);
  await signIn('manager');
  expect(searchHistory.all()).toEqual([]);
  searchHistory.add('Tea');
  await signIn('employee', 'north');
  expect(searchHistory.all()).toEqual([]);
  // Back with the first person and company, the text is still there: the other sign-ins hid it and
  // did not delete it.
  await signIn();
  expect(searchHistory.all()).toEqual(['Merger']);
});
