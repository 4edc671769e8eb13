/*
 * Measures two costs of the client's forms: the rows rendered again by typing in one field, and
 * the round trips before a form can be filled in. Both run against the test back end as a
 * signed-in employee of the client.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen, signIn, withBackEnd } from '@/testing';
import { countRenders, countRoundTrips, report } from '@/testing/bench';

withBackEnd();
beforeEach(() => signIn('employee', 'client'));

test('typing', async () => {
  await renderScreen('ForeignLanguageSubsidy');
  fireEvent.press(await screen.findByRole('button', { name: 'Add' }));
  const typing = (text: string) => () => fireEvent.changeText(screen.getAllByLabelText('Note')[0]!, text);
  report('Typing in one row of a form: rows rendered', await countRenders('RowFrame', typing('a')), 1);
});

test('opening', async () => {
  // Starting on a page of plain text has the app running before the counting begins.
  const app = await renderScreen('AgreementPage');
  const trips = await countRoundTrips(
    () => app.open('PregnancyApply'),
    () => screen.queryByText('Weeks of pregnancy'),
  );
  report('Pregnancy notice: round trips until it can be filled in', trips, 1);
});
