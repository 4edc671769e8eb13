/*
 * Tests the set-up of punch devices through the screens, from the list of a group to the requests
 * that reach the test back end. Host fakes stand in for boxes, location, map, storage and Wi-Fi,
 * and each test sets them before it renders. Most tests sign in as manager, open a screen, act by
 * visible names and then check the routes, the callback or the bodies that were sent. Texts are
 * matched in English, so a change of wording in the texts can break a test here.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { boxes } from '@/host/boxes/index.testing';
import { phone as locator } from '@/host/location/index.testing';
import { map } from '@/host/places/index.testing';
import { phone as storage } from '@/host/storage/index.testing';
import { phone as wifi } from '@/host/wifi/index.testing';
import { command, renderScreen, requests, signIn, withBackEnd } from '@/testing';
import { getAuthorizations } from './services/authorizations';
import { choiceOf, takesRange } from './services/errorRange';
import { TempAuthSession } from './services/TempAuthSession';

withBackEnd();
// Called without a kind, it lifts the fault that a test has set, so a full storage doesn't carry
// over to the next test.
afterEach(() => storage.fail());

/**
 * Waits until the element is there, so a press can follow directly on a change of screen.
 */
const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name }));
const sent = async (path: string) => (await requests(path)).map(({ body }) => body);

/**
 * Stores the authorization before rendering, because the device requests take group and token from
 * TempAuthSession; the route only carries the time left. The index picks one of the manager's
 * authorizations.
 */
async function openGroup(index: number, leftSecond = '59') {
  await signIn('manager');
  TempAuthSession.setTokenInfo((await getAuthorizations(''))[index]!);
  return renderScreen('TemporaryAuth', { leftHour: '00', leftMinute: '00', leftSecond });
}

test('a range has one decimal at most', () => {
  // One for each rule: two decimals, a leading zero, no digit before the point, and twelve digits
  // where the maximum has eleven. The empty text passes because deleting is allowed whatever is
  // left.
  const refused = ['0.55', '012', '.5', '123456789012'];
  expect(['12.', '12,5', '1,000', '0', '', ...refused].filter((typed) => !takesRange(typed, '1'))).toEqual(
    refused,
  );
});

// The text "0" and the number 0 differ on purpose: the first was typed, the second means that no
// range was set.
test.each([
  ['0', '0'],
  [0, undefined],
  ['', undefined],
  [-99, undefined],
])('the range %j is handed back as %j', (value, handed) => expect(choiceOf(value)?.value).toBe(handed));

test('a typed range goes out as a text and a preset as a number, whatever keys were refused', async () => {
  await openGroup(0);
  await press(/^Riverside store QR, /);
  await press(/^Range, 200 m/);
  // 200 is not among the presets, so the custom row has to be the chosen one.
  expect(await screen.findByRole('radio', { name: 'Another range' })).toBeChecked();
  // Sends one change for each text, as single key presses would, since the field judges each text
  // against the one before.
  const type = (...texts: string[]) =>
    texts.map((text) => fireEvent.changeText(screen.getByPlaceholderText('Enter a number'), text));
  // Each step is let through while typing; only OK reports that "1,000" may mean one or a
  // thousand.
  type('1', '1,', '1,0', '1,00', '1,000');
  await press('OK');
  await screen.findByText(/^This can be read in two ways/);
  // The last key is refused, so the field stays at 12.5.
  type('12', '12.', '12.5', '12.5x');
  await press('OK');
  // The answer comes late and as an error, so the screen can't tell whether the device was saved.
  // The list below shows 12.5 m, so it was.
  await command('fault', { match: 'deviceUpdate', kind: 'late', status: 500, times: 1 });
  await press('Submit');
  await screen.findByText(/may not have been saved/);

  await act(() => new Promise((later) => setTimeout(later, 1000)));
  await press(/^Range, 12.5 m/);
  await press('500 m', 'radio');
  // A refused key must not move the choice from the preset back to the custom row; 500 is still
  // what goes out.
  type('12.5x');
  await press('OK');
  await press('Submit');
  await screen.findByText('The device is set up');
  // Both submits arrived. The coordinates nobody touched go back as the numbers they were.
  expect(await sent('deviceUpdate')).toMatchObject([
    { allowedDistance: '12.5' },
    { allowedDistance: 500, id: 'QR-RIVERSIDE', longitude: 120.546783, latitude: 31.281429 },
  ]);
});

test('a code that is read at once opens one form, though its page has only just come up', async () => {
  await signIn('manager');
  const app = await renderScreen('ScanBlueToothMac', undefined, { stubs: ['AddBlueToothDevice'] });
  const camera = await screen.findByLabelText('camera');
  const read = (code: string) => fireEvent.changeText(camera, code);
  // Reads the code again and again until the form is on top, as a camera does while a code stays
  // in view. Reads that come too early must not be lost for good, nor open a second form.
  await waitFor(() => {
    read('A0:01');
    expect(app.top().name).toBe('AddBlueToothDevice');
  });
  await act(() => new Promise((later) => setTimeout(later, 1400)));
  // Another code is read while the form is already open; the route must still be there just once.
  await act(async () => read('A0:02'));
  expect(app.routes().filter((name) => name === 'AddBlueToothDevice')).toHaveLength(1);
});

test('without a position nothing can be chosen until the map is moved', async () => {
  await signIn('manager');
  locator.fixes = [];
  map.around = [];
  const editCallback = jest.fn();
  await renderScreen('GpsLocation', { title: 'Point', editCallback });
  await screen.findByText(/position couldn’t be found/);
  expect(screen.queryByText('Your position')).toBeNull();
  expect(screen.getByRole('button', { name: 'OK' })).toBeDisabled();

  // Moving the map gives a pin without any fix, which is enough to enable OK.
  fireEvent.changeText(screen.getByLabelText('Map'), '{"lng":-0.1276,"lat":51.5072}');
  await screen.findByText('The spot on the map');
  await press('OK');
  // With no known address the coordinates take its place, latitude first and with five decimals.
  // The callback gets address, latitude and longitude in that order, unlike the lng and lat of the
  // map's text.
  expect(editCallback).toHaveBeenCalledWith('51.50720, -0.12760', 51.5072, -0.1276);
});

// The phone's own address wins while the pin is exactly on the fix; an empty one leads to a
// request to the back end.
test.each([
  ['the phone knows it', 'Behind the gate', 'Behind the gate'],
  ['the back end knows it', '', '18 Riverside Road, Suzhou'],
])('a spot without a place near it keeps its address: %s', async (_, known, address) => {
  await signIn('manager');
  locator.place(120.5468, 31.2815, known);
  // What the map's own service calls the same spot.
  Object.assign(locator.fixes[0]!, { amaplng: 120.5403, amaplat: 31.2755 });
  map.around = [];
  const editCallback = jest.fn();
  await renderScreen('GpsLocation', { title: 'Point', editCallback });
  await screen.findByText('The spot on the map');
  await press('OK');
  expect(editCallback).toHaveBeenCalledWith(address, 31.2815, 120.5468);
});

// The pin lies on Gate, which comes first, so choosing Hall shows that the callback takes the
// coordinates of the chosen place and not those of the pin.
test('a point goes to the place that was chosen', async () => {
  await signIn('manager');
  locator.place(120.5468, 31.2815);
  map.around = [
    { name: 'Gate', address: '1 Mill Lane', lng: 120.5468, lat: 31.2815 },
    { name: 'Hall', address: '9 Mill Lane', lng: 120.5512, lat: 31.2846 },
  ];
  const editCallback = jest.fn();
  await renderScreen('GpsLocation', { title: 'Point', editCallback });
  await press(/^Hall/, 'radio');
  await press('OK');
  expect(editCallback).toHaveBeenCalledWith('9 Mill Lane', 31.2846, 120.5512);
});

test('a Wi-Fi can only be set while the phone is on one; the guide shows once', async () => {
  // A network with this name and no BSSID counts as not connected.
  wifi.connect({ name: 'Unknown', BSSID: '' });
  const app = await openGroup(0);
  await press(/^Riverside staff Wi-Fi/);
  await press('Got it, start');
  await screen.findByText(/isn’t connected/);
  expect(screen.getByRole('button', { name: /Use this Wi-Fi/ })).toBeDisabled();
  // The connection changes while the screen is open, and the button has to follow without a
  // reload.
  await act(async () => wifi.connect({ name: 'Coffee bar', BSSID: '10:10:10:10:10:10' }));
  await press(/Use this Wi-Fi/);
  await screen.findByText('The device is set up');
  // Going back by the system must not return to the form that has just been saved.
  await app.pressBack();
  expect(app.top().name).toBe('AddDeviceSuccess');
  await press('Back');

  await act(() => new Promise((later) => setTimeout(later, 1000)));
  // The label now has the address of the new network, which shows that the list was loaded again.
  // The routes below hold no WifiGuide this time.
  await press('Riverside staff Wi-Fi, 10:10:10:10:10:10');
  expect(app.routes()).toEqual(['Opener', 'TemporaryAuth', 'AddWifiDevice']);
});

// The guide opens even though storage reports that it is full; a failure there must not block the
// way to the device.
test('on a full phone a Wi-Fi can be opened all the same', async () => {
  const app = await openGroup(0);
  await screen.findByRole('button', { name: /^Riverside staff Wi-Fi/ });
  storage.fail('full');
  await press(/^Riverside staff Wi-Fi/);
  expect(app.top().name).toBe('WifiGuide');
});

test('a beacon is added under the name that the field shows and the address that it reports', async () => {
  // The scanned code is only the key to the box. The address in the request has to be C4:7C, which
  // the box itself reports.
  boxes.printed = { printed: { macAddress: 'C4:7C', major: '10020', minor: '7' } };
  const app = await openGroup(1);
  await app.open('AddBlueToothDevice', { macAddress: 'printed' });
  const name = await screen.findByLabelText(/^Device name/);
  // A name made of spaces counts as empty and blocks the submit, while " Gate " is sent without
  // its spaces.
  for (const text of ['Door', '  ']) fireEvent.changeText(name, text);
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  fireEvent.changeText(name, ' Gate ');
  await press('Submit');
  await screen.findByText('The device is set up');
  expect(await sent('addAppCompanyDevice')).toMatchObject([
    { deviceName: 'Gate', macAddress: 'C4:7C', majar: '10020', minor: '7' },
  ]);
});

// Two seconds are left when the group opens, and a device form and its range page are opened on
// top. When the time is up both have to go, leaving the list with its notice.
test('the end of the authorization closes every set-up screen', async () => {
  const app = await openGroup(0, '02');
  screen.getByText('00:00:02');
  await press(/^Riverside store, /);
  await press(/^Range/);
  await waitFor(() => expect(app.routes()).toEqual(['Opener', 'TemporaryAuth']));
  screen.getByText('The authorization has ended');
});
