/*
 * Runs the work tab in a rendered app against the test back end: the features and their badges,
 * the notes for nothing found and nothing loaded, the pull to refresh, and the change between two
 * companies. `open` sets the scenario, signs a manager in at a tenant and shows the page. The
 * tests then press buttons by their spoken names and compare the stack of routes, in which
 * 'Subject' is the page itself.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { LocalStore } from '@/core/db';
import { on } from '@/core/events';
import { NavigationService } from '@/core/navigation';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { command, quiet, type RenderedApp, renderInApp, requests, signIn, withBackEnd } from '@/testing';
import { FunctionPage } from '.';

withBackEnd();

/**
 * Set by `show`, so a test can read the routes only after `open` or `show` has finished.
 */
let app: RenderedApp;

async function show() {
  app = await renderInApp(FunctionPage, { below: [], stubs: ['VerifyCloud', 'ClockNew', 'Tab', 'Login'] });
}

/**
 * The order matters: the reset settles what the login will answer, and the page needs the session
 * of that login when it is first drawn.
 */
async function open(tenant: string, scenario = 'default') {
  await command('reset', { scenario });
  await signIn('manager', tenant);
  await show();
}

const button = (name: string) => screen.findByRole('button', { name });

test('a feature says what waits in it, and opens', async () => {
  await open('sandbox', 'busy');
  await button('My forms, 12 to do');
  await button('Payslip');
  expect(screen.getByRole('header', { name: 'Personnel' })).toBeTruthy();
  expect(screen.getByRole('header', { name: 'Performance' })).toBeTruthy();
  fireEvent.press(await button('Approvals, 99+ to do'));
  await waitFor(() => expect(app.routes()).toEqual(['Subject', 'VerifyCloud']));
});

test('without features the page says so; when they can’t be had, it says that', async () => {
  await open('sandbox', 'empty');
  await screen.findByText('No features yet');
  screen.unmount();
  await command('fault', { match: 'moduleStandard', kind: 'status', status: 500 });
  // A different user without modules in the login leaves the page no earlier features to show, so
  // the failed request becomes visible.
  session.loginResponseData = { ...session.loginResponseData!, UserID: 'new', ModuleListMap: undefined };
  await show();
  await screen.findByText('Your features couldn’t be loaded');
});

test('a pull that brings nothing leads to the punch page, but not away from the news that the login is over', async () => {
  await open('platform');
  await button('Payslip');
  // Lets the page's own requests end first, so that what is set up next meets the pull alone.
  await act(quiet);
  // No real pull is made here, so the handler is taken from the scroll view's refresh control and
  // called directly.
  const { onRefresh } = screen.UNSAFE_getByType(ScrollView).props.refreshControl.props;
  await command('expire', {});
  await act(() => onRefresh());
  // The expired login fails this pull too, yet the page must stay. Only the refused connection
  // below leads on to 'ClockNew'.
  expect(app.routes()).toEqual(['Subject']);
  await command('fault', { match: 'gridModules', kind: 'refuse' });
  await act(() => onRefresh());
  expect(app.routes()).toEqual(['Subject', 'ClockNew']);
});

test('a person of two companies goes from one to the other, or stays when that fails', async () => {
  await open('north');
  // The first press, on the current company's name, opens the choice; the second picks the other
  // company.
  const choose = async () => {
    fireEvent.press(await button('Larkspur North'));
    fireEvent.press(await button('Larkspur South'));
  };
  // Only the first try fails, so the same presses succeed the second time.
  await command('fault', { match: 'showNewConfigEncrypt', kind: 'refuse', times: 1 });
  await choose();
  await act(quiet);
  expect([new CompanyHelper().getCompanyCode(), app.routes()]).toEqual(['north', ['Subject']]);

  await choose();
  await act(quiet);
  expect(new CompanyHelper().getCompanyCode()).toBe('south');
  // 'Tab' stands alone: the pages of the former company are gone from the stack, and there is no
  // way back to them.
  expect(app.routes()).toEqual(['Tab']);
});

test('punches that wait go out before the change of company, which ends the session that can send them', async () => {
  await open('north');
  const { UserID: user_id } = session.loginResponseData!;
  const offlinedata = JSON.stringify({ OfflineAttendanceDataGPSID: 'id', MachineID: 'GPS-RIVERSIDE' });
  const punch = { user_id, cardtype: 'APP_GPS', servertime: '2026-05-04 08:00:00', offlinedata };
  LocalStore.write((tx) => tx.create('CardRecord', { ...punch, offlineresult: '0', companyCode: 'north' }));
  fireEvent.press(await button('Larkspur North'));
  fireEvent.press(await button('Larkspur South'));
  await act(quiet);
  // The empty string matches every request, which gives the addresses in the order they were asked
  // for.
  const asked = (await requests('')).map(({ url }) => url);
  const at = (part: string) => asked.findIndex((url) => url.includes(part));
  // `findIndex` gives -1 for a request that was never sent, and -1 would pass the comparison
  // below. This check rules that out.
  expect(at('SubmitOfflineAttendanceData')).toBeGreaterThan(0);
  expect(at('SubmitOfflineAttendanceData')).toBeLessThan(at('tenantSwitchLogin'));
});

test('what was opened during the change of company doesn’t stay open at the other one', async () => {
  await open('north');
  // The delay of 300 ms keeps the change under way long enough to open another page in the middle
  // of it.
  await command('fault', { match: 'showNewConfigEncrypt', kind: 'slow', ms: 300 });
  fireEvent.press(await button('Larkspur North'));
  fireEvent.press(await button('Larkspur South'));
  act(() => NavigationService.goToRouterName('VerifyCloud'));
  expect(app.routes()).toEqual(['Subject', 'VerifyCloud']);
  await act(quiet);
  expect([new CompanyHelper().getCompanyCode(), app.routes()]).toEqual(['south', ['Tab']]);
});

test('whom the other company doesn’t let in is led to its login page', async () => {
  await open('north', 'agreements');
  // Switches the agreements off as soon as the company changes, leaving its refusal as the only
  // thing to deal with. `stop` removes the listener at the end, so that later tests keep their
  // settings.
  const stop = on('switchTenant', () => {
    // Nobody can accept this company's agreements here: it only shows a text of its own.
    session.companyResponseData!.verNine!.isShowPrivacy = false;
  });
  fireEvent.press(await button('Larkspur North'));
  fireEvent.press(await button('Larkspur South'));
  fireEvent.press(await button('OK'));
  await waitFor(() => expect(app.routes()).toEqual(['Login']));
  stop();
});
