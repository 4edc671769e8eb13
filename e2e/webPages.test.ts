/*
 * Tests the web pages that the app shows in a frame: signing on through a company's page, moving
 * within and between pages, and what a page learns about the person. The app draws the headings,
 * tabs and its Back button itself, so these are sought in the page, while inner reaches into the
 * last frame. What is pressed through inner therefore goes to another web page as soon as one is
 * opened or closed on top.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness';
import { enterCompany, signIn } from './signIn';

/** The web page on show. */
const inner = (page: Page) => page.frameLocator('iframe').last();
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
const back = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).last();

flow(
  'a single sign-on leads to the tabs, also after a refusal',
  {},
  async ({ page, restart, sandbox, shot }) => {
    await enterCompany(page, 'signon');
    const signOn = page.getByRole('button', { name: 'Copperfield ID', exact: true });
    await page.getByRole('checkbox').click();
    await signOn.click();
    await inner(page).getByText('I have no Copperfield ID').click();
    await page.getByText(/didn’t let you in/).waitFor();
    await page.getByRole('button', { name: 'Try again' }).click();

    const enter = async (name: string) => {
      await inner(page).getByLabel('Name').fill(name);
      await inner(page).getByLabel('Password').fill('sandbox');
      await inner(page).getByRole('button', { name: 'Sign in' }).click();
    };
    await enter('otherphone');
    await page.getByText(/linked to another phone/).waitFor();
    await shot('refused');
    await page.getByRole('button', { name: 'Not now' }).click();

    // A click toggles the box, so this counts on it being unticked again after the refusal.
    await page.getByRole('checkbox').click();
    await signOn.click();
    await enter('employee');
    await tab(page, 'Home').waitFor();
    await shot('tabs');
    await restart();
    await tab(page, 'Home').waitFor();
    const logins = (await sandbox<{ url: string }[]>('requests')).filter(({ url }) =>
      url.includes('ssoLogin'),
    );
    // Three tries were made above: the declined one, the one for another phone and the good one.
    // The count is taken after the restart, so a login sent again by the restart would show as a
    // fourth.
    assert.equal(logins.length, 3);
  },
);

flow('who signs in in the browser comes back to the app', {}, async ({ page, shot }) => {
  await enterCompany(page, 'signon');
  await page.getByRole('checkbox').click();
  // The browser is a page of its own in the same context, not a frame, and the wait has to start
  // before the click that opens it.
  const opened = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Copperfield ID in the browser' }).click();
  const browser = await opened;
  await shot('waiting');
  await browser.getByLabel('Name').fill('manager');
  await browser.getByLabel('Password').fill('sandbox');
  await browser.getByRole('button', { name: 'Sign in' }).click();
  // Nothing is pressed in the app: finishing in the browser must bring it to the tabs.
  await tab(page, 'Home').waitFor();
});

flow('a web page works together with the app', {}, async ({ page, shot }) => {
  await enterCompany(page, 'pages');
  await page.getByRole('textbox', { name: 'User name' }).fill('employee');
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Agree and continue' }).click();
  await inner(page).getByText('Hello Joy Lin').waitFor();
  await shot('home');

  await tab(page, 'Work').click();
  await page.getByRole('button', { name: 'Leave', exact: true }).click();
  await page.getByRole('heading', { name: 'Leave' }).waitFor();
  const press = (text: string) => inner(page).getByRole('button', { name: text }).click();
  await press('Next step');
  await press('Open another page');
  await page.getByRole('heading', { name: 'Open another page' }).waitFor();
  // The app's heading can change before the frame has loaded, so a button inside the new page is
  // awaited before anything is pressed there.
  await inner(page).getByRole('button', { name: 'Close this page only' }).waitFor();
  await press('Change the title');
  await page.getByRole('heading', { name: 'Change the title 1' }).waitFor();
  await press('Close this page only');
  await page.getByRole('heading', { name: 'Leave' }).waitFor();

  // "Next step" had moved on inside the web page, so Back first returns to the earlier step there
  // and keeps the page open.
  await back(page).click();
  await inner(page)
    .getByRole('heading', { name: /^Request leave$/ })
    .waitFor();
  await press('Ask before leaving');
  await back(page).click();
  // Staying must leave the guard in place, so the next Back asks again.
  await press('Stay');
  await back(page).click();
  await shot('question');
  await inner(page).getByRole('button', { name: 'Leave', exact: true }).click();
  await page.getByRole('heading', { name: 'Work' }).waitFor();
});

flow('a customer’s own system knows who opens the time card', {}, async ({ page, shot }) => {
  await enterCompany(page, 'lorvanetw');
  await signIn(page);
  await tab(page, /^Work/).click();
  await page.getByRole('button', { name: 'Time card' }).click();
  await inner(page).getByText('Joy Lin').waitFor();
  await shot('card');
});

flow(
  'only the company’s own pages learn who is signed in, and every page can be left',
  { as: 'employee', company: 'pages' },
  async ({ page, open, routes }) => {
    await inner(page).getByText('Hello Joy Lin').waitFor();
    const own = (await page.locator('iframe').getAttribute('src'))!;
    await open('BridgeWebView', { title: 'Own', webUrl: own });
    await page.getByRole('heading', { name: 'Own' }).waitFor();
    await inner(page).getByText('Hello Joy Lin').waitFor();
    // The frame moves on by itself to a page that doesn't talk to the app; the app's Back must
    // still lead out of it.
    await inner(page).locator('body').evaluate("location.href = '/h5/plain'");
    await inner(page).getByText('A page without the bridge').waitFor();
    await back(page).click();
    await inner(page).getByText('Hello Joy Lin').waitFor();

    // The same page under a name that the company's configuration doesn't have.
    const body = await (await fetch(own)).text();
    // The foreign address gets the very body of the company's page, so the checks below turn on
    // the address and not on the content.
    await page.route('https://foreign.example/**', (route) =>
      route.fulfill({ body, contentType: 'text/html' }),
    );
    await open('OpenNewWebView', { title: 'Foreign', webUrl: 'https://foreign.example/h5/' });
    await inner(page).getByText('Asking the app who you are…').waitFor();
    // The page asks the app to close everything. The app must ignore this, as the route still on
    // top shows below.
    await inner(page).getByRole('button', { name: 'Close all' }).click();
    assert.equal(await inner(page).getByText('Hello Joy Lin').count(), 0);
    assert.equal(await page.locator('iframe').last().getAttribute('allow'), null);
    assert.equal((await routes()).at(-1), 'OpenNewWebView');
    await back(page).click();
    await page.getByRole('heading', { name: 'Own' }).waitFor();
  },
);
