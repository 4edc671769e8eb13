/*
 * Starts the whole app and looks for its name without waiting, so the first texts must be there at
 * the first render.
 */
import { render, screen } from '@testing-library/react-native';
import { RootApp } from './RootApp';

test('starts', () => {
  render(<RootApp />);
  expect(screen.getByText('Zarn')).toBeTruthy();
});
