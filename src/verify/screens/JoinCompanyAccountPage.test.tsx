import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setLoginNameType } from '@/core/session/records';
import { renderScreen, requests, settle, withBackEnd } from '@/testing';

withBackEnd();

test('whoever joins a company signs in on its own login page, with what was typed', async () => {
  setLoginNameType('somebody else');
  const app = await renderScreen('InputEmployeeAccount', { companyCode: 'sandbox' }, { stubs: ['Tab'] });
  fireEvent.press(screen.getByText('Got it'));
  fireEvent.changeText(await screen.findByLabelText('Enter your employee number'), ' employee ');
  fireEvent.changeText(screen.getByLabelText('Enter your password'), 'sandbox');
  fireEvent.press(screen.getByText('Confirm'));

  expect((await screen.findByLabelText('User name')).props.value).toBe('employee');
  await settle();
  expect(screen.getByLabelText('Password').props.value).toBe('sandbox');
  expect(JSON.stringify(app.top().params)).not.toContain('employee');
  expect(await requests('login/login')).toEqual([]);

  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('OK'));
  await waitFor(() => expect(app.routes()).toEqual(['Tab']));
});
