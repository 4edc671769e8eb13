/*
 * Checks the fingerprint page with a phone whose answers are set by `phone.finger`. Before each
 * test somebody signs in and a new start is made, which must lead to this page. The tests then
 * open the page, let the finger be accepted or refused, and look at the route, the stored
 * passwords and the number of login requests.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import { LocalStore, setConfig } from '@/core/db';
import { phone } from '@/host/safety/index.testing';
import { command, forgetRun, type RenderedApp, renderScreen, requests, signIn, withBackEnd } from '@/testing';
import { startUp } from '../services/startUp';
import { Stopwatch } from '../services/timing';
import { knownAccount } from '../signin/services/prefill';

withBackEnd();

let app: RenderedApp;
/**
 * The sign-in before each test is the first request, so 1 means that the page has sent none and 2
 * that it has signed in.
 */
const logins = async () => (await requests('login/login')).length;
const passwords = () => LocalStore.all('User').map(({ password }) => password);
const opened = (name: string, params?: object) =>
  waitFor(() => expect([app.routes(), app.top().params]).toEqual([[name], params]));

function start() {
  // Stands for a new launch of the app on the same phone. The door is made of mocks, so no dialog
  // has to be drawn.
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
  phone.canEvaluatePolicy = true;
  // With 'none' the page stays where it is, and each test decides what the finger does next.
  phone.finger = 'none';
  setConfig('parameterAboutGuide', { value: AppConfig.parameterToControlGuideShow });
  await signIn();
  // The password is stored some time after the login is answered, and the start below needs it.
  await waitFor(() => expect(passwords()).toEqual(['sandbox']));
  setConfig('touchIDEnable', { enable: true });
  expect(await start()).toEqual({ name: 'TouchIDLogin', params: { keepTime: 1 } });
});
afterEach(() => {
  phone.canEvaluatePolicy = false;
});

async function open(): Promise<void> {
  app = await renderScreen('TouchIDLogin', { keepTime: 1 }, { stubs: 'others' });
}

test('signs in by the right finger, and not before', async () => {
  await open();
  expect([await logins(), app.top().name]).toEqual([1, 'TouchIDLogin']);
  phone.finger = 'accepted';
  // The question the page asked by itself has ended without a finger, so the press asks again.
  fireEvent.press(screen.getByRole('button', { name: /fingerprint/ }));
  await opened('Tab');
  expect(await logins()).toBe(2);
});

test('a phone whose fingerprints were deleted asks for the password', async () => {
  phone.canEvaluatePolicy = false;
  // The start itself notices, sends no login and leaves no password to fill in.
  expect([(await start()).name, await logins(), knownAccount().password]).toEqual(['Login', 1, '']);
});

test('a wrong finger costs the remembered password', async () => {
  // Set before the page opens, because it asks at once.
  phone.finger = 'refused';
  await open();
  await opened('Login', { userName: 'employee' });
  // The user's record stays and only its password is emptied, so the login page can still fill in
  // the name.
  expect(passwords()).toEqual(['']);
  // Nobody is left to be asked for the finger.
  expect((await start()).name).toBe('Login');
});

test('a login that fails says why, and leaves no password in the form', async () => {
  // Set after the first sign-in, so it hits the login that the finger sets off.
  await command('fault', { match: 'login/login', kind: 'refuse', text: 'Not now' });
  phone.finger = 'accepted';
  await open();
  await opened('Login');
  expect(await screen.findByText('Not now')).toBeTruthy();
  expect(knownAccount()).toEqual({ name: 'employee', password: '' });
});
