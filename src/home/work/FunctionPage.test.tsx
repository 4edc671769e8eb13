import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { on } from '@/core/events';
import { NavigationService } from '@/core/navigation';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { command, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import { FunctionPage } from '.';

withBackEnd();

const opened: string[] = [];
const reset = jest.fn();
const navigation = { reset, isFocused: () => true } as unknown as Navigation;

async function open(tenant: string, scenario = 'default') {
  await command('reset', { scenario });
  await signIn('manager', tenant);
  NavigationService.setNavigation({ navigate: (route) => opened.push(route), reset });
  render(<FunctionPage navigation={navigation} />);
}

const button = (name: string) => screen.findByRole('button', { name });

test('a feature says what waits in it, and opens', async () => {
  await open('sandbox', 'busy');
  fireEvent.press(await button('Approvals, 99+ to do'));
  await button('My forms, 12 to do');
  await button('Payslip');
  expect(opened).toEqual(['VerifyCloud']);
});

test('without features the page says so; when they can’t be had, it says that', async () => {
  await open('sandbox', 'empty');
  await screen.findByText('No features yet');
  screen.unmount();
  await command('fault', { match: 'moduleStandard', kind: 'status', status: 500 });
  session.loginResponseData = { ...session.loginResponseData!, UserID: 'new', ModuleListMap: undefined };
  render(<FunctionPage navigation={navigation} />);
  await screen.findByText('Your features couldn’t be loaded');
});

test('a pull that brings nothing leads to the punch page, but not away from the news that the login is over', async () => {
  await open('platform');
  await button('Payslip');
  await act(quiet);
  const { onRefresh } = screen.UNSAFE_getByType(ScrollView).props.refreshControl.props;
  opened.length = 0;
  await command('expire', {});
  await act(() => onRefresh());
  expect(opened).toEqual([]);
  await command('fault', { match: 'gridModules', kind: 'refuse' });
  await act(() => onRefresh());
  expect(opened).toEqual(['ClockNew']);
});

test('a person of two companies goes from one to the other, or stays when that fails', async () => {
  await open('north');
  const choose = async () => {
    fireEvent.press(await button('Larkspur North'));
    fireEvent.press(await button('Larkspur South'));
  };
  await command('fault', { match: 'showNewConfigEncrypt', kind: 'refuse', times: 1 });
  await choose();
  await act(quiet);
  expect([new CompanyHelper().getCompanyCode(), reset.mock.calls]).toEqual(['north', []]);

  await choose();
  await act(quiet);
  expect(new CompanyHelper().getCompanyCode()).toBe('south');
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'Tab' }] });
});

test('whom the other company doesn’t let in is led to its login page', async () => {
  await open('north', 'agreements');
  const stop = on('switchTenant', () => {
    // Nobody can accept this company's agreements here: it only shows a text of its own.
    session.companyResponseData!.verNine!.isShowPrivacy = false;
  });
  fireEvent.press(await button('Larkspur North'));
  fireEvent.press(await button('Larkspur South'));
  fireEvent.press(await button('OK'));
  await waitFor(() => expect(reset.mock.lastCall[0].routes[0].name).toBe('Login'));
  stop();
});
