import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import { type Flow, flow } from './harness';

const GAP_MS = 350;

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const press = async (page: Page, ...names: string[]) => {
  for (const name of names) await button(page, name).click();
};

/** The events bear their own times, so that a busy machine doesn't part the taps. */
async function doubleTap(page: Page, target: Locator, gap: number): Promise<void> {
  const box = (await target.boundingBox())!;
  const place = {
    x: box.x + box.width / 2,
    y: box.y + box.height / 2,
    button: 'left',
    clickCount: 1,
  } as const;
  const devtools = await page.context().newCDPSession(page);
  const start = Date.now();
  for (const at of [start, start + gap]) {
    await wait(at - Date.now());
    for (const type of ['mousePressed', 'mouseReleased'] as const) {
      await devtools.send('Input.dispatchMouseEvent', { ...place, type, timestamp: at / 1000 });
    }
  }
  await devtools.detach();
}

interface Form {
  number: string;
  type: string;
  waitsFor: string[];
  items: object[];
}

async function openApproval({ page, open, sandbox }: Flow, company: string, isBatch: boolean) {
  const forms = await sandbox<Form[]>('forms', { company });
  const { number } = forms.find(
    ({ type, items, waitsFor }) =>
      type === 'PROCESSOVERTIMEFORM' && items.length > 1 === isBatch && waitsFor.includes('manager'),
  )!;
  await open('VerifyCloud');
  await page.getByPlaceholder('Search').fill(number);
  await page.keyboard.press('Enter');
  const cards = page.getByTestId('form-card').filter({ visible: true });
  await cards.nth(1).waitFor({ state: 'hidden' });
  await cards.first().click();
}

interface Case {
  /** What is tapped, and what it opens. */
  taps: string;
  opens(page: Page): Locator;
  /** An endpoint that answers late, and by how much. The second tap comes later as well. */
  late?: { match: string; ms: number };
  lead(phone: Flow): Promise<unknown>;
}

const comment = (page: Page) => page.getByPlaceholder('Please enter your comment');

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
      async lead({ page, open }) {
        await open('BasicSchedule');
        await press(page, 'Choose a unit');
        await page.getByPlaceholder('Search units').fill('Riverside store');
        await page.keyboard.press('Enter');
        await press(page, 'Riverside store', 'Schedule', 'Select all');
      },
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
      await doubleTap(page, button(page, taps), GAP_MS + (late ? 120 : 0));
      await page.waitForTimeout(GAP_MS);
      await shot(taps);
      await opens(page).waitFor();
      assert.equal(
        await page.getByTestId(/^message /).count(),
        0,
        `${taps}: something answered the second tap`,
      );
    }
  });
}
