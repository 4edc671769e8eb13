/*
 * Measures how much the schedule screens request, mount and render with a lot of data, and hands
 * each count to `report` beside a fixed figure. One test drives the large grid, the other pages
 * the agenda through a year.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { countRenders, mostRowsMounted, report } from '@/testing/bench';
import { ROW_HEIGHT } from './grid/sizes';
import { day, openGrid, press } from './testing';

withBackEnd();

test('the grid of 500 people and 31 days', async () => {
  await openGrid('Distribution centre', 0, 30);
  report(
    'Grid, 500 x 31: people asked for at first',
    (await requests('getBasedSchedulingByUnit')).length,
    50,
  );
  await press('Schedule');
  const cell = screen.getByLabelText(new RegExp(`^Bo Cai, ${day(1)}`));
  report(
    'Grid, 500 x 31: rows rendered by a tap',
    await countRenders('GridRow', () => fireEvent.press(cell)),
    1,
  );
  // Scrolled away from the left edge first, so the cells are counted in the middle of the grid.
  const sideways = screen.getByTestId('sideways');
  fireEvent.scroll(sideways, { nativeEvent: { contentOffset: { x: 1500, y: 0 } } });
  let most = 0;
  // Runs during the measurement below and keeps the highest count, so `most` may be reported only
  // after that has finished.
  const countCells = () => {
    most = Math.max(most, screen.getAllByLabelText(/^[^,]+, \d{4}-/).length);
  };
  report('Grid, 500 x 31: people mounted', await mostRowsMounted(ROW_HEIGHT, countCells), 50);
  report('Grid, 500 x 31: cells mounted', most, 400);
  report(
    'Grid, 500 x 31: cells rendered by "Done"',
    await countRenders('ScheduleCell', () => press('Done')),
    400,
  );
}, 120_000);

test('the agenda a year ahead', async () => {
  await signIn();
  await renderScreen('MySchedule', { todayTime: '2024-01-01' });
  await press('Whole month');
  // Twelve steps from January 2024 lead to January 2025, whose last day is expected below.
  for (let month = 0; month < 12; month++) fireEvent.press(screen.getByLabelText('Month after'));
  await settle();
  // Collects the dates of both the calendar and the agenda cards; `slice(4)` cuts off "day ".
  const dates = [
    ...screen.getAllByLabelText(/^\d{4}-\d\d-\d\d/).map(({ props }) => props.accessibilityLabel),
    ...screen.getAllByTestId(/^day /).map(({ props }) => props.testID.slice(4)),
  ];
  expect(dates).toContain('2025-01-31');
  report('Agenda, a year ahead: months mounted', new Set(dates.map((date) => date.slice(0, 7))).size, 1);
});
