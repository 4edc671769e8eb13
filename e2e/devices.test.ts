import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness';

/**
 * Takes the last match because a screen or sheet opened later comes later in the document, while
 * buttons of the same name may remain below it. A string matches part of a name, regardless of
 * case.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();

/**
 * The part of the back end's `devices` answer that is read here. `writes` has one entry for each
 * attempt to write to a box, in order.
 */
interface Devices {
  points: { longitude: number; latitude: number; range: number }[];
  writes: string[];
}

flow(
  'a manager moves a punch point and binds another Wi-Fi',
  { as: 'manager' },
  async ({ page, open, shot, sandbox, phoneOf }) => {
    await open('AuthorizationType');
    await page.getByText(/Riverside store 001/).waitFor();
    await shot('authorizations');
    await page.getByText(/Riverside store 001/).click();
    await page.getByText('3c:84:6a:10:22:01').waitFor();
    await shot('devices');

    await press(page, /^Riverside store, /);
    await press(page, /^On the map/);
    const map = page.frameLocator('iframe[title="Map"]');
    await map.locator('.leaflet-tile-loaded').first().waitFor();
    await page.getByRole('radio', { name: /^Your position/ }).waitFor();
    await shot('map');
    await press(page, 'Search');
    await page.getByPlaceholder('Search').fill('warehouse');
    await page.keyboard.press('Enter');
    await press(page, /^North Warehouse/);
    await page.getByRole('radio', { name: /^North Warehouse/, checked: true }).waitFor();
    // Waits until the closing screen lets the pointer through.
    await page.locator('iframe[title="Map"]').hover({ position: { x: 200, y: 170 } });
    // Drags by hand from x 200 to x 160 within the frame, at the same height. The map's content
    // goes 40 pixels to the left, so its centre moves east: the longitude grows and the latitude
    // stays.
    await page.mouse.down();
    const frame = (await page.locator('iframe[title="Map"]').boundingBox())!;
    await page.mouse.move(frame.x + 160, frame.y + 170, { steps: 4 });
    // Resting before the release leaves Leaflet no speed with which the map would glide on, so the
    // distance stays that of the drag.
    await page.waitForTimeout(100);
    await page.mouse.up();
    await page.getByRole('radio', { name: /^The spot on the map/, checked: true }).waitFor();
    await shot('moved');
    await press(page, 'OK');
    await press(page, /^Range/);
    await page.getByRole('radio', { name: '300 m' }).click();
    await shot('range');
    await press(page, 'OK');
    await page.getByRole('textbox', { name: 'Address' }).fill('North gate');
    await shot('point');
    await press(page, 'Submit');
    await page.getByText('The device is set up').waitFor();
    await shot('done');
    await press(page, 'Back');
    const { longitude, latitude, range } = (await sandbox<Devices>('devices')).points[0]!;
    // The longitude has to lie within a window to the east, as the drag went that way, and the
    // latitude may differ by less than 0.0002 from 31.3457. Exact values would depend on pixels
    // and rounding.
    assert.ok(
      longitude > 120.5893 && longitude < 120.592 && Math.abs(latitude - 31.3457) < 0.0002 && range === 300,
    );

    // From here on the phone finds another network. The button awaited at the end of this part
    // bears that network's address, which shows that the binding was replaced.
    await sandbox('surroundings', { wifi: { ssid: 'Coffee bar', bssid: '10:10:10:10:10:10' } });
    await press(page, /^Riverside staff Wi-Fi/);
    await page.getByText(/Go to where people punch/).waitFor();
    await shot('guide');
    await press(page, 'Got it, start');
    await page.getByText('Connected to Coffee bar').waitFor();
    await shot('wifi');
    await press(page, /Use this Wi-Fi/);
    await page.getByText('The device is set up').waitFor();
    await press(page, 'Back');
    await page.getByRole('button', { name: /Wi-Fi, 10:10:10:10:10:10/ }).waitFor();

    const employee = await phoneOf('employee');
    await employee.open('ClockNew');
    await employee.page.getByRole('button', { name: /^Field punch/ }).waitFor();
    // Puts the employee at the very coordinates that the back end stored for the moved point. The
    // app is then reloaded and has to show the manager's new address.
    await sandbox('surroundings', { position: { longitude, latitude, address: 'North gate' } });
    await employee.restart();
    await employee.page.getByRole('tab').first().waitFor();
    await employee.open('ClockNew');
    await employee.page.getByText('North gate').last().waitFor();
    await employee.shot('employee');
  },
);

flow(
  'three boxes are set up, one of them at the second try',
  { as: 'manager', scenario: 'boxes' },
  async ({ page, open, shot, sandbox }) => {
    await open('Change3GBluetooth');
    await page.getByText('ZB-30004').waitFor();
    await press(page, 'Select');
    await page.getByRole('checkbox', { name: /^Select all/ }).click();
    await shot('list');
    await press(page, 'OK');
    await press(page, 'Start');
    await page.getByText('Boxes that failed').waitFor();
    await shot('one failed');

    const { beacons } = await sandbox<{ beacons: object[] }>('surroundings');
    // The list is sent back as a whole, so each box is copied with its other properties, and only
    // `refuses` changes.
    await sandbox('surroundings', { beacons: beacons.map((box) => ({ ...box, refuses: false })) });
    // Sooner it would count as a double tap on "Start".
    await page.waitForTimeout(500);
    await press(page, 'Try the others again');
    await page.getByText('All boxes are set up.').waitFor();
    // The last digits tell the boxes apart. 1, 2 and 3 are the first round, in which the refused
    // attempt counts as well; the single 2 at the end shows that the second round left out the
    // boxes that were done.
    assert.deepEqual(
      (await sandbox<Devices>('devices')).writes.map((mac) => mac.slice(-1)),
      ['1', '2', '3', '2'],
    );
    await press(page, 'Back');
    await page.getByRole('tab', { name: 'Set up', exact: true }).click();
    await page.getByText('ZB-30003').waitFor();
  },
);

flow(
  'a beacon is added by its code, and another renumbered',
  { as: 'manager', scenario: 'boxes' },
  async ({ page, open, shot, sandbox }) => {
    await open('AuthorizationType');
    await page.getByText(/Harbour kiosk 002/).click();
    await press(page, 'Add');
    await page.getByText('QR code point').waitFor();
    await shot('types');
    await press(page, 'Bluetooth punch device');
    await page.getByRole('textbox', { name: /^Device name/ }).fill('Kiosk');
    await shot('beacon');
    await press(page, 'Submit');
    await page.getByText('The device is set up').waitFor();
    await press(page, 'Back');
    await page.getByText('Kiosk', { exact: true }).waitFor();

    await open('UpdateBlueTooth');
    await page.getByRole('progressbar', { name: /Looking for/ }).waitFor();
    await shot('searching');
    await press(page, /^Box at the staff entrance/);
    // `times: 1` refuses only the first request that matches, so the same form can be submitted
    // again without changing the back end in between.
    await sandbox('fault', { match: 'MajorMinor', kind: 'refuse', text: 'Not now', times: 1 });
    await press(page, 'Submit');
    await page.getByText('Not now').waitFor();
    await shot('renumber');
    await page.waitForTimeout(1000);
    await press(page, 'Submit');
    await page.getByText('The box has its new numbers.').waitFor();
    // Two submissions, but one write: the refused one must not have reached the box.
    assert.deepEqual((await sandbox<Devices>('devices')).writes, ['10018/2001']);
  },
);
