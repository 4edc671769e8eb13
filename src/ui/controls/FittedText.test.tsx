/*
 * Sends layout events by hand, as nothing is measured in a test, and checks the font size that
 * follows.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FittedText } from './FittedText';

const title = (text: string) => (
  <FittedText allowFontScaling={false} smallSize={15} style={{ fontSize: 19 }}>
    {text}
  </FittedText>
);
const layOut = (text: string, height: number) =>
  fireEvent(screen.getByText(text), 'layout', { nativeEvent: { layout: { height } } });

test('a text that wraps gets smaller and stays so, and the next one starts at full size', async () => {
  const long = 'Abwesenheit stornieren';
  await render(title(long));
  await layOut(long, 23);
  expect(screen.getByText(long)).toHaveStyle({ fontSize: 19 });

  // 46 is more than twice the font size of 19, so the text shrinks. The 19 after it stands for the
  // smaller text's own layout, which must not bring the large size back.
  await layOut(long, 46);
  await layOut(long, 19);
  expect(screen.getByText(long)).toHaveStyle({ fontSize: 15 });

  await screen.rerender(title('Filter'));
  expect(screen.getByText('Filter')).toHaveStyle({ fontSize: 19 });
});
