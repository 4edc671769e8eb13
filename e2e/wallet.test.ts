/*
 * Takes the pages about money and identity through their flows: the gesture that guards the
 * payslip, the mark on private pages, proof of one's real name, payouts, a red packet and the pay
 * password. The flows work through labels and key presses as a person would. Where a payout or a
 * repeated request is at stake, they also ask the sandbox what it recorded, so that a message on
 * the screen isn't enough to pass.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { idCardNumber } from '../sandbox/data/people';
import { bankCardNumber } from '../sandbox/esign/registrations';
import { payPassword } from '../sandbox/wallet/accounts';
import { flow } from './harness';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
/**
 * A text can be in the document unseen, so hidden matches are dropped before the last one is
 * taken.
 */
const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last().waitFor();
/**
 * Other elements may carry the same label, so the match must also be a visible input.
 */
const type = (page: Page, name: string, text: string) =>
  page
    .getByLabel(name, { exact: true })
    .filter({ visible: true })
    .and(page.locator('input'))
    .last()
    .fill(text);

/**
 * Draws through points numbered 0 to 8, row by row on a grid of three by three. The mouse goes to
 * the middle of each cell: on a pad 300 wide, point 7 is column 1 in row 2, so 150 to the right
 * and 250 down. The width serves both axes, so the pad must be square.
 */
async function draw(page: Page, points: number[]): Promise<void> {
  const pad = page.getByTestId('gesture-pad');
  // Hovering scrolls the pad into view and waits until it stands still; a box read sooner could be
  // out of date.
  await pad.hover();
  const { x, y, width } = (await pad.boundingBox())!;
  for (const [at, point] of points.entries()) {
    await page.mouse.move(
      x + (((point % 3) + 0.5) * width) / 3,
      y + ((Math.floor(point / 3) + 0.5) * width) / 3,
    );
    // The button goes down once the mouse is on the first point, so the way there isn't part of
    // the pattern.
    if (at === 0) await page.mouse.down();
  }
  await page.mouse.up();
}

async function enterCode(page: Page, sentCode: () => Promise<string>, next = 'Next'): Promise<void> {
  // The countdown shows that a code was asked for; reading the sent code sooner could give none or
  // an earlier one.
  await button(page, /\(\d+s\)/).waitFor();
  await page
    .locator('input[autocomplete=one-time-code]')
    .last()
    .fill(await sentCode());
  await press(page, next);
}

async function enterPassword(page: Page, prompt: RegExp, password: string): Promise<void> {
  // Choosing and repeating a password use the same field name, so the prompt tells which step is
  // on.
  await see(page, prompt);
  await type(page, 'Pay password', password);
  await page.keyboard.press('Enter');
}

flow('a gesture is set, opens the payslip, is forgotten and reset', { as: 'employee' }, async (phone) => {
  const { page, open, shot, sentCode, routes } = phone;
  await open('MySalary');
  await button(page, 'Set a gesture password').waitFor();
  await shot('start');
  await press(page, 'Set a gesture password');
  await draw(page, [0, 2, 4, 6]);
  await see(page, 'Draw the same pattern again.');
  await shot('again');
  // From 0 to 2 the first drawing passed over 1. Drawing through that point on purpose must count
  // as the same pattern.
  await draw(page, [0, 1, 2, 4, 6]);
  await see(page, 'Base pay');
  await shot('payslip');
  await press(page, 'Back');
  // The gesture page must not stay on the stack below the payslip: one step back leaves just the
  // tabs.
  assert.deepEqual(await routes(), ['Tab']);

  await open('MySalary');
  await draw(page, [0, 3, 6, 7]);
  await see(page, /You can try 4 more/);
  await shot('wrong');
  // These buttons are numbered from 1, so 1, 3, 5 and 7 are the points 0, 2, 4 and 6 of draw. The
  // point passed over is left out here too.
  for (const point of [1, 3, 5, 7]) await button(page, `Point ${point}`).press('Enter');
  await press(page, 'Pattern finished');
  await see(page, 'Base pay');
  await press(page, 'Back');

  await open('MySalary');
  await press(page, 'Forgot gesture password');
  await press(page, 'Change password now');
  await enterCode(page, sentCode);
  await button(page, 'Set a gesture password').waitFor();
});

flow(
  'private pages are marked with who looks at them',
  { as: 'manager', company: 'platform' },
  async ({ page, open, shot }) => {
    // Pages that open before the company's settings are there have no mark.
    await page.waitForFunction(
      `performance.getEntriesByType('resource').some(({ name }) => name.includes('company/info'))`,
    );
    for (const [route, content] of [
      ['WorkList', page.getByRole('button', { name: /^Form approved/ })],
      ['ToDoList', page.getByRole('button', { name: /is waiting for you/ })],
      ['PocketList', page.getByRole('button', { name: /^Thank-you gift/ })],
      ['MySalary', page.getByText(/^Monthly pay \(/).locator('..')],
    ] as const) {
      await open(route);
      if (route === 'MySalary') {
        await press(page, 'Set a gesture password');
        await draw(page, [0, 2, 4, 6]);
        await see(page, 'Draw the same pattern again.');
        await draw(page, [0, 2, 4, 6]);
      }
      const marked = await content.first().screenshot();
      await shot(route);
      // The mark is for the eye and must not turn up in what a screen reader is given.
      assert.doesNotMatch(await page.locator('body').ariaSnapshot(), /Howard Chen 0002/);
      // Making the marks transparent is the one change between the two pictures, so if they are
      // equal, no mark lay over the content.
      await page.getByText('Howard Chen 0002').evaluateAll((marks) => {
        for (const mark of marks) mark.style.opacity = '0';
      });
      assert.notDeepEqual(await content.first().screenshot(), marked, `${route} shows no mark`);
      await press(page, 'Back');
    }
  },
);

flow(
  'a person registers by phone, and another by bank card',
  { as: 'employee', company: 'wallet' },
  async (phone) => {
    const { page, open, shot, sentCode, sandbox } = phone;
    await open('NewPhoneRegister');
    await type(page, 'Please enter your name.', 'Joy Lin');
    await type(page, 'ID card number', idCardNumber);
    await type(page, 'Please enter your mobile number.', '13800000001');
    await shot('form');
    await press(page, 'Next');
    await enterCode(page, sentCode);
    await see(page, 'Your real name is verified');
    await shot('done');
    // Each login brings points.
    const sent = await sandbox<{ url: string }[]>('requests');
    assert.ok(sent.some(({ url }) => url.includes('produceIntegral')));

    // The page is renamed because page still means the first phone's. The first phone's sentCode
    // also reads the code for this one.
    const { page: other, ...kiki } = await phone.phoneOf('nophone', 'wallet');
    await kiki.open('NewPhoneRegisterNewUI');
    await press(other, /Verify another way/);
    await press(other, 'Verify with a bank card');
    await type(other, 'Bank card number', bankCardNumber);
    await type(other, 'Card holder’s name', 'Kiki Sun');
    await type(other, 'Card holder’s ID card number', idCardNumber);
    await type(other, 'Mobile number held by the bank', '13900000005');
    await kiki.shot('card');
    await press(other, /code/i);
    await enterCode(other, sentCode, 'Confirm');
    await see(other, 'Your real name is verified');
    await press(other, 'Back');
    await kiki.open('BestSignRegisterInfo');
    await see(other, '6222**********3445');
    await kiki.shot('details');
  },
);

flow('from a scanned ID card to a first payout and a red packet', { as: 'employee' }, async (phone) => {
  const { page, open, shot, sentCode, sandbox } = phone;
  await open('IntegralWallet');
  await press(page, 'Withdraw');
  await press(page, 'Verify now');
  await enterCode(page, sentCode);
  await press(page, 'Scan ID card');
  await see(page, /Fit the side/);
  await shot('scan');
  await press(page, 'Take picture');
  await page.getByText(/Fit the side/).waitFor({ state: 'hidden' });
  await shot('scanned');
  await press(page, 'Next');
  await see(page, 'Your real name is verified');
  await press(page, 'Back');

  await open('MultipleWallets');
  await see(page, '1,366.50');
  await shot('home');
  await press(page, 'Pay out');
  await press(page, 'Set up now');
  await enterPassword(page, /Choose six digits/, '246801');
  await enterPassword(page, /same six digits/, '246801');
  await press(page, 'Add an account');
  await press(page, /Link now/);
  await type(page, 'Mobile number or e-mail', 'joy@example.com');
  await shot('payee');
  await press(page, 'Next');
  await page.getByText('Where to find').waitFor({ state: 'hidden' });
  // The same row as before: any sooner, the press would count as a double tap.
  await button(page, /joy\*\*\*com/).click({ delay: 400 });
  await type(page, 'Amount', '66.5');
  await shot('payout');
  await press(page, 'Pay out');
  await see(page, '¥66.50');
  await shot('password');
  // The six digits are sent without Enter. The keys go to whatever has the focus, so the sheet
  // with the amount must be up first.
  await page.keyboard.type('246801');
  await see(page, 'Your payout is on its way');
  await shot('paid');
  await press(page, 'Done');
  // 1,366.50 less 66.50. The 8.80 from the red packet later makes it 1,308.80.
  await see(page, '1,300.00');
  // The rest must be empty, which proves that one payout was booked and no second. 66.50 is 6650
  // in cents.
  const [payout, ...more] = await sandbox<{ cents: number; account: string }[]>('payouts');
  assert.deepEqual([payout?.cents, payout?.account, more], [6650, 'joy@example.com', []]);

  await open('PocketList');
  await button(page, /Thank-you gift/).waitFor();
  await shot('packets');
  await press(page, /Thank-you gift/);
  await button(page, 'Open the red packet').waitFor();
  await shot('cover');
  await press(page, 'Open the red packet');
  await see(page, '¥8.80');
  await shot('packet');
  await press(page, 'Go to my wallet');
  await see(page, '1,308.80');
});

flow(
  'a payout whose answer is lost is found again after a restart',
  { as: 'manager', scenario: 'repeats' },
  async (phone) => {
    const { page, open, shot, sandbox, restart } = phone;
    await open('MultipleWithdraw');
    await type(page, 'Amount', '10');
    await press(page, 'Pay out');
    await see(page, '¥10.00');
    // The answer is held back for a minute, so the restart below comes before it, when the request
    // has already gone out.
    await sandbox('fault', { match: 'wallet/withdraw', kind: 'late', ms: 60_000 });
    // The wait starts along with the typing: the last digit sends the request, and a wait begun
    // afterwards could miss it.
    await Promise.all([page.waitForRequest(/wallet\/withdraw/), page.keyboard.type(payPassword)]);
    await restart();
    await page.getByRole('tab').first().waitFor();
    await open('MultipleWithdraw');
    await see(page, /No answer about your payout of ¥10.00/);
    await shot('open');
    await press(page, 'Check now');
    await see(page, 'Your payout is on its way');
    assert.equal((await sandbox<unknown[]>('payouts')).length, 1);
  },
);

flow(
  'a changed pay password holds though its answer is lost, and the old one is not sent again',
  { as: 'manager' },
  async (phone) => {
    const { page, open, shot, sandbox, loseAnswer } = phone;
    await open('PwdWithdraw');
    await press(page, 'Change password');
    await enterPassword(page, /confirm it is you/, payPassword);
    await enterPassword(page, /Choose six digits/, '246801');
    // Set just before the repeated password, whose Enter sends the change, so that it is this
    // answer that gets lost.
    await loseAnswer('editPassword');
    await enterPassword(page, /same six digits/, '246801');
    await see(page, /new pay password may already be in effect/);
    await shot('no answer');
    // A repeat would have gone out by now.
    await page.waitForTimeout(4000);
    const sent = await sandbox<{ url: string }[]>('requests');
    assert.equal(sent.filter(({ url }) => url.includes('editPassword')).length, 1);
    await press(page, 'Change password');
    await enterPassword(page, /confirm it is you/, '246801');
    await see(page, /Choose six digits/);
  },
);
