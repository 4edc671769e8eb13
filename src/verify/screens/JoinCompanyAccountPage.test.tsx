/*
 * Follows joining a company from the account form to the login page it leads to, against a faked
 * back end.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setLoginNameType } from '@/core/session/records';
import { renderScreen, requests, settle, withBackEnd } from '@/testing';

withBackEnd();

/**
 * Closes the hint first, then types the number with blanks around and inside it, which must arrive
 * as "employee".
 */
async function join(companyCode: string) {
  const stubs = ['Tab', 'QuellinLogin'];
  const app = await renderScreen('InputEmployeeAccount', { companyCode }, { stubs });
  fireEvent.press(screen.getByText('Got it'));
  fireEvent.changeText(await screen.findByLabelText('Enter your employee number'), ' emp\u2006loyee ');
  fireEvent.changeText(screen.getByLabelText('Enter your password'), 'sandbox');
  fireEvent.press(screen.getByText('Confirm'));
  return app;
}

test('whoever joins a company signs in on its own login page, with what was typed', async () => {
  // A name left by an earlier user, which must not win over the one just typed.
  setLoginNameType('somebody else');
  const app = await join('sandbox');

  expect((await screen.findByLabelText('User name')).props.value).toBe('employee');
  await settle();
  expect(screen.getByLabelText('Password').props.value).toBe('sandbox');
  // The route carries a held reference, so the typed name can't be read from its parameters.
  expect(JSON.stringify(app.top().params)).not.toContain('employee');
  // Arriving with both fields filled must not log in by itself; the box has to be ticked first.
  expect(await requests('login/login')).toEqual([]);

  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('OK'));
  await waitFor(() => expect(app.routes()).toEqual(['Tab']));
});

test('whoever joins a customer’s company is led to the customer’s own page', async () => {
  const app = await join('quellin');
  await waitFor(() => expect(app.routes()).toEqual(['Login', 'QuellinLogin']));
});
