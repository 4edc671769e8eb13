/*
 * Helpers for the overtime form's tests that work the screen through its accessibility labels and
 * roles. `row` finds a form row, the two pickers press it, turn the wheels one by one and confirm.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { settle } from '@/testing';

/**
 * The title may be followed by " *", then a comma or the end. So "Start" finds "Start *, 18:00"
 * but not "Start time". It goes into the pattern unescaped. The last match wins when several
 * elements carry the label.
 */
export const row = (title: string) => screen.getAllByLabelText(new RegExp(`^${title}( \\*)?(,|$)`)).at(-1)!;

export async function press(name: string | RegExp, role = 'button') {
  fireEvent.press((await screen.findAllByRole(role, { name })).at(-1)!);
  await settle();
}

// A screen reader turns the wheels as a whole.
const touched = { includeHiddenElements: true };

/** Turns the wheels to a day such as "2027-03-08". */
export async function pickDay(title: string, day: string) {
  fireEvent.press(row(title));
  const parts = day.split('-');
  // The wheels are in the order of the split parts: "2027-03-08" presses "2027", "03" and "08", so
  // the zeros must be given.
  for (const [at, wheel] of ['Year', 'Month', 'Day'].entries())
    fireEvent.press(within(await screen.findByLabelText(wheel)).getByText(parts[at]!, touched));
  await press('Confirm');
}

/** Doesn't wait for the answers. */
export async function pickClock(title: string, time: string) {
  fireEvent.press(row(title));
  const [hour, minute] = time.split(':');
  fireEvent.press(within(await screen.findByLabelText('Hour')).getByText(hour!, touched));
  fireEvent.press(within(screen.getByLabelText('Minute')).getByText(minute!, touched));
  // Pressed directly, as `press` would also settle. The wait below ends as soon as the row's label
  // ends with the picked time.
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  await screen.findAllByLabelText(new RegExp(`^${title}.*${time}$`));
}
