import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import { LocalStore, setConfig } from '@/core/db';
import type { Navigation } from '@/core/routes';
import { phone } from '@/host/safety/index.testing';
import { command, forgetRun, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { AppFrame } from '@/ui/layout/AppFrame';
import { startUp } from '../services/startUp';
import { Stopwatch } from '../services/timing';
import { knownAccount } from '../signin/services/prefill';
import TouchIDLogin from './TouchIDLogin';

withBackEnd();

const reset = jest.fn();
const navigation = { reset, navigate: reset } as unknown as Navigation;
const logins = async () => (await requests('login/login')).length;
const passwords = () => LocalStore.all('User').map(({ password }) => password);
const opened = (name: string, params?: object) =>
  waitFor(() => expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name, params }] }), {
    timeout: 4000,
  });

function start() {
  forgetRun();
  const door = {
    askConsent: jest.fn(),
    showPrivacyTips: jest.fn(),
    turnAway: jest.fn(),
    showError: jest.fn(),
  };
  return startUp(door, new Stopwatch('start'));
}

/** The start of somebody who signed in yesterday and wants to be asked for the finger. */
beforeEach(async () => {
  reset.mockClear();
  phone.canEvaluatePolicy = true;
  phone.finger = 'none';
  setConfig('parameterAboutGuide', { value: AppConfig.parameterToControlGuideShow });
  await signIn();
  await waitFor(() => expect(passwords()).toEqual(['sandbox']));
  setConfig('touchIDEnable', { enable: true });
  expect(await start()).toEqual({ name: 'TouchIDLogin', params: { keepTime: 1 } });
});
afterEach(() => {
  phone.canEvaluatePolicy = false;
});

async function open(): Promise<void> {
  const route = { key: 'finger', name: 'TouchIDLogin', params: { keepTime: 1 } } as const;
  render(
    <AppFrame>
      <TouchIDLogin navigation={navigation} route={route} />
    </AppFrame>,
  );
  await act(async () => {});
}

test('signs in by the right finger, and not before', async () => {
  await open();
  expect([await logins(), reset.mock.calls]).toEqual([1, []]);
  phone.finger = 'accepted';
  fireEvent.press(screen.getByRole('button', { name: /fingerprint/ }));
  await opened('Tab');
  expect(await logins()).toBe(2);
});

test('a wrong finger costs the remembered password', async () => {
  phone.finger = 'refused';
  await open();
  await opened('Login', { userName: 'employee' });
  expect(passwords()).toEqual(['']);
  // Nobody is left to be asked for the finger.
  expect((await start()).name).toBe('Login');
});

test('a login that fails leaves no password in the form', async () => {
  await command('fault', { match: 'login/login', kind: 'refuse', text: 'Not now' });
  phone.finger = 'accepted';
  await open();
  await opened('Login');
  expect(knownAccount()).toEqual({ name: 'employee', password: '' });
});
