import { act, fireEvent, screen } from '@testing-library/react-native';
import { getNowFormatDate } from '@/core/dates';
import { addDays, datesOf } from '@/core/dates/days';
import { emit } from '@/core/events';
import { renderScreen, settle, signIn } from '@/testing';

export { applyForSwap, getPoolPage, getShiftsToOffer, getShiftsToSwap, offerShift } from '../shifts/pool';

export const day = (ahead: number) => addDays(getNowFormatDate(), ahead);

/** Presses the topmost control with this label or text, and waits for what follows. */
export async function press(name: string | RegExp): Promise<void> {
  const find = () => [...screen.queryAllByText(name), ...screen.queryAllByLabelText(name)].at(-1);
  if (!find()) await settle();
  fireEvent.press(find() ?? screen.getByText(name));
  await settle();
}

/** The manager's grid of a unit, from one day to another as counted from today. */
export async function openGrid(unit: string, from: number, to: number) {
  await signIn('manager');
  const app = await renderScreen('BasicSchedule');
  act(() => emit('SpecificDate', datesOf({ startDate: day(from), endDate: day(to) })));
  await press('Choose a unit');
  fireEvent.changeText(await screen.findByPlaceholderText('Search units'), unit);
  fireEvent(screen.getByPlaceholderText('Search units'), 'submitEditing');
  await press(unit);
  return app;
}
