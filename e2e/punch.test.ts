/*
 * Makes punches in the running app and compares three accounts of them: the day's count, the
 * history page and the sandbox's own list. Flows shape the conditions through sandbox calls, with
 * "surroundings" for position, Wi-Fi, beacons and the code in view, and "fault" for slow, failing
 * or lost requests. openPunchPage gets to the page, button and success act on it, and onlyPunch
 * closes many flows by proving that a retry or restart has not doubled the punch. It ends on the
 * history page, so it has to come last.
 */
import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { phoneScreen } from './browser';
import { type Flow, flow } from './harness';
import { enterCompany, enterTabs, signIn } from './signIn';

interface Punch {
  type: string;
  imageBytes: number;
  time: string;
  remark: string;
  inRange: boolean;
  offline: boolean;
}

/**
 * The exact name keeps "Field punch" and "My punches" out. openPunchPage presses the first match
 * to get to the page; the last one is the button that punches there.
 */
const button = (page: Page, name = 'Punch') => page.getByRole('button', { name, exact: true }).last();
const success = (page: Page) => page.getByText('Punched', { exact: true });

async function openPunchPage(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Punch', exact: true }).first().click();
  // Either verdict will do: the wait ends once the position has been judged.
  await page.getByText(/You’re (in|out of) range/).waitFor();
}

/** The person's count, the history and the back end know the same one punch. */
async function onlyPunch({ page, sandbox, shot }: Flow): Promise<Punch> {
  await page.getByText('Punches today: 1').waitFor();
  const punches = await sandbox<Punch[]>('punches');
  assert.equal(punches.length, 1);
  const [punch] = punches;
  await page.getByRole('link', { name: 'My punches' }).press('Enter');
  await page.getByText(`Punch time: ${punch!.time}`).waitFor();
  await shot('history');
  // count() doesn't wait. The wait for the stored time above makes sure that the list is there
  // before its entries are counted.
  assert.equal(await page.getByText(/^Punch time: /).count(), 1);
  return punch!;
}

flow('one press at the door is a punch', {}, async (one) => {
  const { page, sandbox, shot } = one;
  await enterTabs(page);

  // The position and one request may be waited for, nothing else.
  const ms = 1000;
  await sandbox('fault', { match: 'MatchOptimalLocationInfo', kind: 'slow', ms });
  // "/" fits any path, so the other requests take 5 seconds. Being ready in under 5000 ms means
  // that none of them was waited for: 1000 ms for the location plus some work passes, 1000 plus
  // 5000 does not.
  await sandbox('fault', { match: '/', kind: 'slow', ms: 5 * ms });
  const pressed = Date.now();
  await page.getByRole('button', { name: 'Punch', exact: true }).click();
  await page.getByText('Riverside store').waitFor();
  assert.ok(await button(page).isEnabled());
  const waited = Date.now() - pressed;
  console.log(`a punch can be made after ${waited} ms, of which the back end took ${ms}`);
  assert.ok(waited < 5 * ms, 'something else is waited for');
  await shot('in range');

  // Zero times lifts the slowness, so that the punch itself isn't held up.
  await sandbox('fault', { match: '/', times: 0 });
  await button(page).click();
  await success(page).waitFor();
  await shot('punched');
  assert.equal((await onlyPunch(one)).inRange, true);
});

flow('outside the range a punch needs a remark', {}, async (one) => {
  const { page, sandbox, shot } = one;
  const position = { longitude: 120.7, latitude: 31.4, address: 'Lake Park, east entrance' };
  await sandbox('surroundings', { position });
  await enterTabs(page);
  await openPunchPage(page);
  await button(page, 'Field punch').click();
  // Without a remark Submit stays disabled.
  assert.equal(await button(page, 'Submit').isEnabled(), false);
  const field = page.getByRole('textbox', { name: 'Remark' });
  // The field grows with its text, and has to come back.
  await field.fill('One more line\n'.repeat(8));
  // What the keyboard of a small phone leaves.
  await page.setViewportSize({ width: 375, height: 340 });
  // boundingBox counts from the top of the viewport, so the button's lower edge must lie at 340 or
  // above: a top of 290 with a height of 44 ends at 334 and passes.
  const { y, height } = (await button(page, 'Submit').boundingBox())!;
  assert.ok(y + height <= 340, 'nobody can reach the button');
  await page.setViewportSize(phoneScreen);
  await field.fill('Setting up the market stall');
  await shot('remark');
  await button(page, 'Submit').click();
  await success(page).waitFor();
  const { inRange, remark } = await onlyPunch(one);
  assert.deepEqual({ inRange, remark }, { inRange: false, remark: 'Setting up the market stall' });
});

flow('a punch that the back end fails to take reaches it later', {}, async (one) => {
  const { page, sandbox, shot } = one;
  await enterTabs(page);
  // Without a number of times the fault stays until it is lifted below. The person still sees the
  // punch as made, while the phone keeps it and the back end has nothing.
  await sandbox('fault', { match: '/punching/', kind: 'status', status: 500 });
  await openPunchPage(page);
  await button(page).click();
  await success(page).waitFor();
  await page.getByText(/Saved on this phone/).waitFor();
  await shot('kept');
  assert.deepEqual(await sandbox('punches'), []);

  await sandbox('fault', { match: '/punching/', times: 0 });
  await page.getByRole('button', { name: 'Back' }).last().click();
  // The page is left and opened again, by which time the kept punch must have arrived, with
  // offline set.
  await openPunchPage(page);
  assert.equal((await onlyPunch(one)).offline, true);
});

flow('a reload in the middle of a punch neither loses nor doubles it', {}, async (one) => {
  const { page, sandbox, restart } = one;
  await enterTabs(page);
  await openPunchPage(page);
  const ms = 2500;
  // Slows one request only, so a repeat after the restart is not held up. Both may then reach the
  // back end, which has to see one punch in them.
  await sandbox('fault', { match: 'SubmitEmployeeAttendanceDataByMAP', kind: 'slow', ms, times: 1 });
  await button(page).click();
  await page.getByText('Sending…').waitFor();
  await restart();
  await openPunchPage(page);
  await page.getByText('Punches today: 1').waitFor();
  // Now the back end gets to the first request as well.
  await wait(ms);
  await onlyPunch(one);
});

flow('a photo that the app was closed over follows its punch', { scenario: 'photo' }, async (one) => {
  const { page, sandbox, shot, restart } = one;
  await enterTabs(page);
  await openPunchPage(page);
  // A minute is far longer than the flow takes to restart, so the first upload is cut off midway.
  // The fault is spent by then, and the second upload goes through.
  await sandbox('fault', { match: 'uploadEmployeeAttendanceFile', kind: 'slow', ms: 60_000, times: 1 });
  await button(page).click();
  await page.getByRole('button', { name: 'Take photo' }).click();
  await page.getByText('Joy Lin').last().waitFor();
  await shot('stamp');
  const begun = page.waitForRequest(/uploadEmployeeAttendanceFile/);
  await page.getByRole('button', { name: 'Confirm' }).click();
  await success(page).waitFor();
  // The punch succeeds without waiting for its photo. The restart has to come after the upload has
  // begun, or nothing would be interrupted.
  await begun;
  // Listening starts before the restart, since the second upload may be answered while the app is
  // still coming up.
  const uploaded = page.waitForResponse(/uploadEmployeeAttendanceFile/);
  await restart();
  await uploaded;
  await openPunchPage(page);
  assert.ok((await onlyPunch(one)).imageBytes > 5000);
});

flow('a punch that is on its way is left alone by other tabs', {}, async ({ page, sandbox }) => {
  await enterTabs(page);
  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByRole('tab').first().waitFor();
  await page.bringToFront();
  await openPunchPage(page);
  // page.route catches the requests of this tab alone, so a copy sent by the other tab would reach
  // the sandbox and show up in its list. The three seconds leave time to open the punch page over
  // there while the first request is still under way; then it is refused, and no punch may remain.
  await page.route(/SubmitEmployeeAttendanceDataByMAP/, async (route) => {
    await wait(3000);
    await route.fulfill({ json: { result: false, errorMsg: 'Not today.' } });
  });
  await button(page).click();
  await page.getByText('Sending…').waitFor();
  // It uploads what waits on this phone.
  await openPunchPage(other);
  await page.getByText('You have not punched').waitFor();
  assert.deepEqual(await sandbox('punches'), []);
});

async function choose(page: Page, way: string): Promise<void> {
  await openPunchPage(page);
  await page.getByRole('button', { name: 'Choose how to punch' }).click();
  await page.getByRole('radio', { name: way }).click();
}

flow('with the company’s Wi-Fi a phone that can’t be located punches', {}, async (one) => {
  const { page, sandbox, shot } = one;
  await enterTabs(page);
  await sandbox('surroundings', { wifi: { ssid: '', bssid: '' } });
  await choose(page, 'Wi-Fi punch');
  // The position goes only now, because choose opens the punch page and waits there for a verdict
  // on the range.
  await sandbox('surroundings', { position: null });
  await page.getByText('Connect to your company’s Wi-Fi').waitFor();
  assert.equal(await button(page).isEnabled(), false);
  await sandbox('surroundings', { wifi: { ssid: 'Marigold Staff', bssid: '3c:84:6a:10:22:01' } });
  await page.getByText('You can punch with this Wi-Fi').waitFor();
  await shot('connected');
  await button(page).click();
  await success(page).waitFor();
  assert.equal((await onlyPunch(one)).inRange, true);
});

flow('a beacon box is found once Bluetooth is on, and punched at', {}, async (one) => {
  const { page, sandbox, shot } = one;
  await enterTabs(page);
  // Keeps the beacons so that the same ones can be put back; null makes the phone report Bluetooth
  // as off.
  const { beacons } = await sandbox<{ beacons: object[] }>('surroundings');
  await sandbox('surroundings', { beacons: null });
  await choose(page, 'Bluetooth punch');
  await page.getByText('Bluetooth is off').waitFor();
  assert.equal(await button(page).isEnabled(), false);
  await sandbox('surroundings', { beacons });
  await page.getByText('Box at the staff entrance').waitFor();
  await shot('near a box');
  await button(page).click();
  await success(page).waitFor();
  assert.equal((await onlyPunch(one)).inRange, true);
});

/**
 * The text travels as base64: "a menu" becomes "YSBtZW51".
 */
const held = (text: string) => ({ code: Buffer.from(text).toString('base64') });

flow(
  'a punch code is scanned once it is found, and counts once though its answer is lost',
  {},
  async (one) => {
    const { page, sandbox, shot } = one;
    await enterTabs(page);
    await sandbox('surroundings', held('a menu'));
    await choose(page, 'QR code punch');
    await page.getByText('Ready to scan').waitFor();
    await button(page).click();
    await page.getByText('This is not a punch code').waitFor();
    await shot('another code');

    await sandbox('surroundings', held('PUNCH|D100|2026-01-05 08:00:00'));
    // The answer to the first submit is lost, once. Success must appear even so, and onlyPunch
    // then shows that the code was counted a single time.
    await sandbox('fault', { match: 'submitEmployeeAttendanceDataByQR', kind: 'lost', times: 1 });
    await button(page, 'Scan again').click();
    await success(page).waitFor();
    assert.equal((await onlyPunch(one)).inRange, true);
  },
);

flow('who punches by code with Wi-Fi off is asked for it once, and may do without', {}, async (one) => {
  const { page, sandbox } = one;
  await sandbox('surroundings', { wifi: null });
  await enterCompany(page, 'codes');
  await signIn(page);
  await button(page).click();
  await page.getByRole('button', { name: 'Not now' }).click();
  await success(page).waitFor();
  // The first message has to go before the second press. "Not now" isn't pressed again, so a
  // question that came back would keep the count from reaching 2.
  await success(page).waitFor({ state: 'hidden' });
  await button(page).click();
  await page.getByText('Punches today: 2').waitFor();
});

for (const [company, type] of [
  ['sandbox2', 'APP_BHT'],
  ['sandbox4', 'APP_BHT'],
  ['tamsel', 'APP_GPS'],
] as const) {
  flow(
    `at ${company} a press whose answer is lost with the network makes one punch, however often it is repeated`,
    { as: 'employee', company },
    async ({ page, sandbox, loseAnswer, shot }) => {
      await page.getByRole('button', { name: 'Punch', exact: true }).first().click();
      await page.getByRole('link', { name: 'My punches' }).waitFor();
      // Leaving out the first letter of "Employee" makes the text fit requests that write it large
      // or small, whatever follows "By", such as MAP or QR.
      await loseAnswer('mployeeAttendanceDataBy');
      // Measured before the press, as the taps below go to a fixed spot and not to a locator,
      // which would wait for the button. A left edge of 20 and a width of 300 put them at 260.
      const { x, y, width, height } = (await button(page).boundingBox())!;
      await button(page).click();
      // Eight taps half a second apart go on for at least four seconds, whatever the page shows at
      // that spot meanwhile.
      for (let taps = 0; taps < 8; taps++) {
        await page.waitForTimeout(500);
        await page.touchscreen.tap(x + width * 0.8, y + height / 2);
      }
      await page.getByText(/may have got through. Punch again\?/).waitFor();
      await shot('question');
      await page.getByRole('button', { name: 'No', exact: true }).click();
      await page.getByText('Your punch may not have got through').waitFor();
      await shot('unclear');
      // The network is back, and a repeat would have been sent by now.
      assert.deepEqual(
        (await sandbox<Punch[]>('punches')).map((punch) => punch.type),
        [type],
      );
    },
  );
}
