/*
 * Renders a notice, makes its page report an error, and expects plain text with one line for each
 * paragraph.
 */
import { act, render, screen } from '@testing-library/react-native';
import { page } from '@/web/WebPage.testing';
import { NoticeText } from './NoticeText';

test('a notice whose page fails shows its words, not its markup', () => {
  render(<NoticeText text="<p>Late <b>shift</b></p><p>Bring a key</p>" />);
  act(() => page.props?.onError?.());
  expect(screen.getByText('Late shift\nBring a key')).toBeTruthy();
});
