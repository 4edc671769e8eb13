/*
 * Taps twice on the same spot and checks that the second tap does nothing to what the first one
 * has opened or uncovered. The taps go to the browser as raw mouse events with times of their own,
 * since the usual `click` would wait and look for its target again. One group of flows runs
 * through a table of buttons with plain double taps; the other two keep the page busy, so that it
 * handles taps later than they were made. Pauses of `GAP_MS` separate the preparing clicks from
 * the taps, and the taps from the checks.
 */
import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import { type Flow, flow } from './harness';

/**
 * Serves as the time between two taps, as the time for which a busy page is blocked, and as the
 * pause before and after.
 */
const GAP_MS = 350;

/**
 * Screens further down the stack can hold buttons of the same name, so hidden ones are left out
 * and the last of the rest is taken.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const press = async (page: Page, ...names: string[]) => {
  for (const name of names) await button(page, name).click();
};

/**
 * Gives the centre as plain numbers, measured before the first tap. The second tap has to hit the
 * same spot even when the target has moved or gone by then.
 */
const placeOf = async (target: Locator) => {
  const box = (await target.boundingBox())!;
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
};
type Place = Awaited<ReturnType<typeof placeOf>>;

/** The events bear their own times, so that a busy machine doesn't part the taps. */
async function tap(page: Page, place: Place, at: number): Promise<void> {
  const devtools = await page.context().newCDPSession(page);
  // For a moment that has already passed the difference is negative, and the timer fires at once.
  // The event still bears the time `at`, which the protocol wants in seconds.
  await wait(at - Date.now());
  for (const type of ['mousePressed', 'mouseReleased'] as const) {
    await devtools.send('Input.dispatchMouseEvent', {
      ...place,
      type,
      button: 'left',
      clickCount: 1,
      timestamp: at / 1000,
    });
  }
  await devtools.detach();
}

async function doubleTap(page: Page, target: Locator, gap: number): Promise<void> {
  const place = await placeOf(target);
  const start = Date.now();
  for (const at of [start, start + gap]) await tap(page, place, at);
}

/** The phone is busy with something else, and handles the tap later. */
async function lateTap(page: Page, place: Place, at = Date.now()): Promise<void> {
  // The timer lets `evaluate` return before the loop starts. The loop then holds the page's only
  // thread for 350 ms, and a tap sent meanwhile waits until it ends.
  await page.evaluate((ms) => {
    setTimeout(() => {
      const end = performance.now() + ms;
      while (performance.now() < end);
    });
  }, GAP_MS);
  await tap(page, place, at);
}

/** The second tap comes when the first one's list of choices has just come or gone, but nobody can have seen that. */
async function lateDoubleTap(page: Page, target: Locator, choices: 'come' | 'go'): Promise<void> {
  const place = await placeOf(target);
  // The watch starts before the first tap and is awaited only after it, so a quick change is not
  // missed. It looks once per frame and gives the time at which the first choice was there, or the
  // last one gone.
  const changed = page.evaluate(
    (isComing) =>
      new Promise<number>((resolve) => {
        const look = () => {
          if ((document.querySelector('[role=radio]') !== null) === isComing) resolve(Date.now());
          else requestAnimationFrame(look);
        };
        look();
      }),
    choices === 'come',
  );
  await lateTap(page, place);
  // The second tap bears a time 150 ms after the change, and the page is blocked once more so that
  // it is handled later still.
  await lateTap(page, place, (await changed) + 150);
  await page.waitForTimeout(GAP_MS);
}

interface Form {
  number: string;
  type: string;
  waitsFor: string[];
  items: object[];
}

async function openApproval({ page, open, sandbox }: Flow, company: string, isBatch: boolean) {
  const forms = await sandbox<Form[]>('forms', { company });
  // `>` binds more tightly than `===`, so this compares "has more than one item" with `isBatch`.
  // The form must also still wait for the manager, or there would be nothing to agree to.
  const { number } = forms.find(
    ({ type, items, waitsFor }) =>
      type === 'PROCESSOVERTIMEFORM' && items.length > 1 === isBatch && waitsFor.includes('manager'),
  )!;
  await open('VerifyCloud');
  await page.getByPlaceholder('Search').fill(number);
  await page.keyboard.press('Enter');
  const cards = page.getByTestId('form-card').filter({ visible: true });
  // A second card is gone once the search has narrowed the list to one. Clicking earlier could
  // open another form.
  await cards.nth(1).waitFor({ state: 'hidden' });
  await cards.first().click();
}

async function selectWeek({ page, open }: Flow) {
  await open('BasicSchedule');
  await press(page, 'Choose a unit');
  await page.getByPlaceholder('Search units').fill('Riverside store');
  await page.keyboard.press('Enter');
  await press(page, 'Riverside store', 'Schedule', 'Select all');
}

interface Case {
  /** What is tapped, and what it opens. */
  taps: string;
  opens(page: Page): Locator;
  /** An endpoint that answers late, and by how much. The second tap comes later as well. */
  late?: { match: string; ms: number };
  /**
   * Brings the phone to the screen on which the button `taps` can be seen, but doesn't press it.
   */
  lead(phone: Flow): Promise<unknown>;
}

const comment = (page: Page) => page.getByPlaceholder('Please enter your comment');

/**
 * The keys are read as "account of company" and split below. Cases under one key share a phone and
 * run in order, each on top of the screens that the one before has left open.
 */
const cases: Record<string, Case[]> = {
  'manager of sandbox': [
    { taps: 'Agree', opens: comment, lead: (phone) => openApproval(phone, 'sandbox', false) },
    {
      taps: 'Filter',
      opens: (page) => button(page, 'Reset'),
      lead: ({ open }) => open('VerifyCloud'),
    },
    {
      taps: 'Refuse',
      opens: (page) => page.getByPlaceholder('Enter the reason for refusing'),
      async lead({ page, open }) {
        await open('Shoplists');
        await page
          .getByRole('button', { name: /Riverside/ })
          .first()
          .click();
      },
    },
    {
      taps: 'Set shift',
      late: { match: 'GetDepTimeClass', ms: 250 },
      opens: (page) => page.getByRole('radio', { name: /^Day off/ }),
      lead: selectWeek,
    },
  ],
  'manager of sandbox4': [
    {
      taps: 'OK',
      opens: comment,
      async lead(phone) {
        await openApproval(phone, 'sandbox4', true);
        await press(phone.page, 'Agree');
        await phone.page.getByRole('checkbox').nth(1).click();
      },
    },
  ],
  'employee of sandbox': [
    {
      taps: 'Offer a shift',
      opens: (page) => page.getByPlaceholder('Enter the reason for the swap'),
      lead: ({ open }) => open('AvailableShift'),
    },
  ],
};

for (const [person, own] of Object.entries(cases)) {
  const [as, company] = person.split(' of ');
  flow(`what a double tap has opened is left as it is: ${person}`, { as, company }, async (phone) => {
    const { page, sandbox, shot } = phone;
    for (const { taps, opens, late, lead } of own) {
      await lead(phone);
      await button(page, taps).waitFor();
      await page.waitForTimeout(GAP_MS);
      if (late) await sandbox('fault', { ...late, kind: 'slow' });
      // With a late answer the taps are 350 + 120 = 470 ms apart. An answer held back for 250 ms
      // can then have opened its list before the second tap comes.
      await doubleTap(page, button(page, taps), GAP_MS + (late ? 120 : 0));
      await page.waitForTimeout(GAP_MS);
      await shot(taps);
      await opens(page).waitFor();
      // A message would mean that the second tap had pressed something on the new screen, such as
      // a button that hands in an empty form.
      assert.equal(
        await page.getByTestId(/^message /).count(),
        0,
        `${taps}: something answered the second tap`,
      );
    }
  });
}

flow(
  'a busy phone hands in no form because of a second tap on a choice',
  { as: 'employee' },
  async (phone) => {
    const { page, open, sandbox } = phone;
    await open('LeaveApply');
    await button(page, /^Reason/).click();
    const lowest = page.getByRole('radio', { name: 'Something else' });
    await lowest.waitFor();
    await page.waitForTimeout(GAP_MS);
    // Choosing closes the list, so the second tap falls on whatever lies below the lowest choice.
    await lateDoubleTap(page, lowest, 'go');
    const sent = async () => {
      const all = await sandbox<{ url: string }[]>('requests');
      return all.filter(({ url }) => url.includes('SubmitEmployeeLeave')).length;
    };
    // Nothing may have been sent yet. The deliberate press afterwards has to send exactly one
    // request, which shows that the form was ready to go and the zero means something.
    assert.equal(await sent(), 0);
    await press(page, 'Submit');
    await page.getByText('Your leave request has been handed in.').waitFor();
    assert.equal(await sent(), 1);
  },
);

flow('a busy phone overwrites no week because of a second tap', { as: 'manager' }, async (phone) => {
  const { page, sandbox } = phone;
  await selectWeek(phone);
  await page.waitForTimeout(GAP_MS);
  await sandbox('fault', { match: 'GetDepTimeClass', ms: 450, kind: 'slow' });
  // Here the list has just come, so the second tap could choose a shift in it. The list must still
  // be open afterwards, without a message.
  await lateDoubleTap(page, button(page, 'Set shift'), 'come');
  assert.equal(await page.getByTestId(/^message /).count(), 0);
  await page.getByRole('radio', { name: /^Day off/ }).waitFor();
});
