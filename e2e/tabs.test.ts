/*
 * Checks the tabs and what hangs on them: badges, cards, favourites, messages, signing out and the
 * language. The sandbox sets the scene through scenarios and faults, and a restart makes the app
 * load again with what the phone has kept. Slow replies are used to tell whether a screen waits
 * for the back end or shows something left over, so the order of fault, restart and check matters.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { phoneScreen } from './browser';
import { flow } from './harness';
import { enterCompany, signIn } from './signIn';

/**
 * A text must be the whole name, badge included: 'Messages' doesn't match "Messages, 3 new" and so
 * also says that nothing is unread. A pattern such as /^Work/ leaves the badge open.
 */
const tab = (page: Page, name: RegExp | string) => page.getByRole('tab', { name, exact: true });
/** A second press right after the first one counts as a double tap. */
const pause = (page: Page) => page.waitForTimeout(500);
/**
 * Has no `last`, so an action on a name that occurs twice fails; such places pick one themselves.
 */
const button = (page: Page, name: RegExp | string) => page.getByRole('button', { name, exact: true });

flow(
  'badges add up, and go with the right',
  { scenario: 'busy' },
  async ({ page, restart, sandbox, shot }) => {
    await enterCompany(page);
    await signIn(page, 'manager');
    await tab(page, 'Work, 99+ new').click();
    await button(page, 'Approvals, 99+ to do').waitFor();
    await button(page, 'My forms, 12 to do').waitFor();
    await shot('busy');

    // Takes the right away behind the app's back, so the restarted app must drop the entry and its
    // share of the badge.
    await sandbox('reset', { scenario: 'revoked' });
    await restart();
    await tab(page, 'Work, 16 new').click();
    await button(page, 'My forms, 12 to do').waitFor();
    assert.equal(await page.getByRole('button', { name: /^Approvals/ }).count(), 0);
  },
);

flow('a slow morning delays no tab', { scenario: 'calm' }, async ({ page, restart, sandbox, shot }) => {
  await enterCompany(page);
  await signIn(page);
  // This first round lets the phone keep what the tabs show, which the slow restart below depends
  // on.
  await tab(page, 'Work, 5 new').click();
  await tab(page, 'Messages, 3 new').click();
  await page.getByText('Your annual leave has been approved.').waitFor();

  for (const match of ['moduleStandard', 'getUnreadInfo', 'getSystemNotificationQty', 'api/']) {
    await sandbox('fault', { match, kind: 'slow', ms: 5000 });
  }
  // Counts from before the restart. A single slowed reply takes 5000 ms, so staying below that for
  // all the tabs means that no page waited for one.
  const start = Date.now();
  await restart();
  await page.getByRole('heading', { name: 'Hello, Joy Lin' }).waitFor();
  await tab(page, 'Work, 5 new').waitFor();
  // Goes from Home to Work by keyboard, so the tabs must answer to arrows and Space too.
  await tab(page, /^Home/).press('ArrowRight');
  await page.keyboard.press('Space');
  await button(page, 'My schedule').waitFor();
  await tab(page, 'Messages, 3 new').click();
  await page.getByText('Your annual leave has been approved.').waitFor();
  await tab(page, 'Me').click();
  await page.getByText('Store associate').waitFor();
  await shot('me');
  assert.ok(Date.now() - start < 5000, 'a page waited for the back end');
});

flow('no punch waits for what the tabs ask', { scenario: 'calm' }, async ({ page, restart, sandbox }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, 'Work, 5 new').waitFor();
  for (const match of ['mobilesaas/v3', 'v1/api/', 'moduleStandard', 'interfacecloud', 'push/', 'version/']) {
    await sandbox('fault', { match, kind: 'slow', ms: 5000 });
  }
  await restart();
  await button(page, 'Punch').waitFor();
  // Starts only once the button is there, so the time of the restart doesn't count, just the way
  // from the press to the found place.
  const start = Date.now();
  await button(page, 'Punch').click();
  await page.getByText('You’re in range').waitFor();
  assert.ok(Date.now() - start < 5000, 'the search for the punch place waited');
});

flow('odd answers take no page along', {}, async ({ page, restart }) => {
  // Some back ends write an empty list as a text.
  await page.route('**/*api*/**', async (route) => {
    const response = await route.fetch();
    // Turns {"rows":[]} into {"rows":""}, while lists with something in them stay as they are.
    const body = (await response.text()).replaceAll('[]', '""');
    // Status and headers are those of the real reply; only the body is replaced.
    await route.fulfill({ response, body });
  });
  await enterCompany(page);
  await signIn(page);
  // The second time they come from the phone.
  for (const again of [false, true]) {
    if (again) await restart();
    for (const card of ['My hours', 'My schedule', 'Leave balance', 'Exceptions']) {
      await page.getByRole('heading', { name: card }).waitFor();
    }
    // A card that couldn't cope would offer Reload, even though its heading is there.
    assert.equal(await button(page, 'Reload').count(), 0);
    await tab(page, /^Work/).click();
    await button(page, 'My schedule').waitFor();
    await tab(page, /^Messages/).click();
    await page.getByText('Your annual leave has been approved.').waitFor();
  }
});

flow(
  'people put at hand what they use most',
  { scenario: 'busy' },
  async ({ page, restart, sandbox, shot }) => {
    await enterCompany(page);
    await signIn(page, 'manager');
    await tab(page, /^Work/).click();
    await button(page, 'Choose').click();
    for (const name of ['Approvals', 'Payslip']) await button(page, `Add ${name}`).click();
    await shot('choosing');
    await button(page, 'Save').click();
    await button(page, 'Change').waitFor();
    await shot('chosen');
    const count = (name: string) => button(page, name).count();
    // Each chosen feature shows twice, once at hand and once in its usual place.
    assert.deepEqual([await count('Approvals, 99+ to do'), await count('Payslip')], [2, 2]);

    await sandbox('reset', { scenario: 'revoked' });
    await restart();
    await tab(page, 'Work, 16 new').click();
    await button(page, 'Change').waitFor();
    // A favourite whose right has gone must vanish from both places, while the other choice stays.
    // The text is matched by its beginning, so a changed badge can't hide a leftover.
    assert.deepEqual([await page.getByText(/^Approvals/).count(), await count('Payslip')], [0, 2]);
  },
);

flow(
  'Home’s punch button fits its page after a change of tab during a glide',
  { as: 'employee' },
  async (phone) => {
    const { page, shot } = phone;
    await page.getByRole('heading', { name: 'My hours' }).waitFor();
    // Each pair holds the scroll positions to pass through and the height the button must have at
    // the last one: 36 pixels at 300, 88 at the top.
    for (const [positions, height] of [
      [[100, 300], 36],
      [[100, 0], 88],
    ] as const) {
      // Runs inside the page as one piece, because calls from the test between scrolling and the
      // change of tab would take longer than a frame.
      await tab(page, /^Work/).evaluate(async (work: HTMLElement, tops) => {
        const canScroll = (view: Element) =>
          view.scrollHeight > view.clientHeight && getComputedStyle(view).overflowY === 'auto';
        // Finds Home's scrolling area by how it behaves: the first div that overflows and scrolls
        // by itself.
        const home = [...document.querySelectorAll('div')].find(canScroll)!;
        for (const top of tops) {
          home.scrollTop = top;
          home.dispatchEvent(new Event('scroll'));
          // Sooner than the next frame of most screens.
          await new Promise((next) => setTimeout(next, 5));
        }
        // Leaves Home while the last scroll event may still wait for its frame.
        work.click();
      }, positions);
      await button(page, 'My schedule').waitFor();
      await pause(page);
      await tab(page, /^Home/).click();
      await shot(`at ${positions[1]}`);
      // Measured after coming back: the button must fit where the page stands now, not the
      // position of 100 passed on the way.
      assert.equal((await button(page, 'Punch').boundingBox())?.height, height);
    }
  },
);

flow('a double tap reaches no button of the page below', {}, async ({ page, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await button(page, 'Choose cards').click();
  // Switches the card off, so its absence later proves that the first tap did save.
  await page.getByRole('switch', { name: 'Show My hours' }).click();
  await shot('cards');
  // The punch button lies under it.
  await button(page, 'Save').dblclick();
  await page.getByRole('heading', { name: 'Home page cards' }).waitFor({ state: 'detached' });
  await pause(page);
  assert.equal(await page.getByRole('heading', { name: 'My hours' }).count(), 0);
  // The second tap would have opened this page if it had reached the button below.
  assert.equal(await page.getByRole('heading', { name: 'Location punch' }).count(), 0);
});

flow(
  'a feature may want a number of the person’s own',
  { scenario: 'pass' },
  async ({ page, sentCode, shot }) => {
    await enterCompany(page, 'pages');
    await signIn(page);
    await tab(page, /^Work/).click();
    await button(page, 'Canteen').click();
    await page.getByRole('textbox').first().fill('13911112222');
    await button(page, 'Get code').click();
    // The code can be read only after it was sent, and the notice must name the number typed
    // above.
    await page.getByText(/^We’ve sent a code to .*139/).waitFor();
    await page
      .getByRole('textbox')
      .last()
      .fill(await sentCode());
    await shot('code');
    await button(page, 'Done').click();
    await page.frameLocator('iframe').last().getByText('Hello Joy Lin').waitFor();
    await button(page, 'Back').last().click();
    await pause(page);
    // The second time the page opens directly, without asking for the number again.
    await button(page, 'Canteen').click();
    await page.frameLocator('iframe').last().getByText('Hello Joy Lin').waitFor();
  },
);

flow('the next person sees nothing of the one before', {}, async ({ page, sandbox, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, /^Messages/).click();
  await button(page, 'Mark all as read').click();
  // The exact name without a number shows that the badge has gone.
  await tab(page, 'Messages').waitFor();
  await tab(page, 'Me').click();
  await button(page, 'Settings').click();

  // Refuses the first attempt only. The person must stay signed in and be able to press again.
  await sandbox('fault', { match: 'login/logout', kind: 'refuse', text: 'Not now, please.', times: 1 });
  await button(page, 'Sign out').click();
  await page.getByText('Not now, please.').waitFor();
  await pause(page);
  await button(page, 'Sign out').click();
  const name = page.getByRole('textbox', { name: 'User name' });
  await name.waitFor();
  assert.equal(await name.inputValue(), 'employee');

  for (const match of ['UserBaseInfoWithSign', 'moduleStandard', 'getUnreadInfo', 'api/']) {
    // Holds the new person's replies back for 1.5 seconds, so anything kept from the one before
    // would be on the screen in the meantime.
    await sandbox('fault', { match, kind: 'slow', ms: 1500, times: 3 });
  }
  await signIn(page, 'manager');
  for (const one of [/^Home/, /^Work/, /^Messages/, /^Me$/]) {
    await tab(page, one).click();
    // `count` doesn't wait, so it looks while the replies are still on their way.
    assert.equal(await page.getByText(/Joy Lin|Riverside store/).count(), 0);
  }
  await page.getByText('Howard Chen').last().waitFor();
  await tab(page, 'Messages, 6 new').waitFor();
  await shot('manager');

  await sandbox('expire', {});
  // A request that is still under way may meet the ended session first, and its dialog cover the tabs.
  await tab(page, /^Messages/).click({ force: true });
  await button(page, 'Sign in now').click();
  await name.waitFor();
  // The name offered is that of the last person, no longer the first one's.
  assert.equal(await name.inputValue(), 'manager');
  // A kept password would show as dots.
  const password = page.getByRole('textbox', { name: 'Password' });
  assert.equal(await password.getAttribute('placeholder'), 'Password');
});

flow('a code on a web page signs the person in there', {}, async ({ page, sandbox, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, 'Me').click();
  // Nothing has asked for a sign-in yet, so the first scan finds a code that is none.
  await button(page, 'Sign in on a computer').click();
  await page.getByText('This is not a sign-in code.').waitFor();

  // Gives the sandbox a web page waiting for a sign-in, which the next scan finds.
  await sandbox('weblogin', {});
  await button(page, 'Scan again').click();
  await page.getByText('Sign in on the computer as Joy Lin?').waitFor();
  await shot('question');
  await button(page, 'Sign in').click();
  await page.getByText('You are signed in on the computer.').waitFor();
  const { webLogins } = await sandbox<{ webLogins: { state: string; by: string }[] }>('surroundings');
  assert.deepEqual(
    webLogins.map(({ state, by }) => [state, by]),
    [['confirmed', 'employee']],
  );

  // The code was used up by the confirmation, so scanning it once more must not sign in again.
  await button(page, 'Sign in on a computer').click();
  await page.getByText(/^This code has run out/).waitFor();
});

flow('what the company tells everybody is read once', { scenario: 'notices' }, async (phone) => {
  const { page, restart, sandbox } = phone;
  // What arrives first is told first.
  await sandbox('fault', { match: 'popupMessage', kind: 'slow', ms: 1000, times: 1 });
  // The unequal delays of 1 and 2.5 seconds fix the order of arrival, on which the order of the
  // titles below depends.
  await sandbox('fault', { match: 'getSystemHintInfo', kind: 'slow', ms: 2500, times: 1 });
  await enterCompany(page);
  await signIn(page);
  await page.frameLocator('iframe').getByText('Maintenance tonight').waitFor();
  await button(page, 'Got it').click();
  for (const [title, answer] of [
    ['New opening hours', 'Next'],
    ['Summer party', 'Got it'],
    ['Update your phone’s system', 'Got it'],
  ] as const) {
    const heading = page.getByRole('heading', { name: title });
    await heading.waitFor();
    await pause(page);
    const { x, width } = (await heading.boundingBox())!;
    // A heading can count as visible while it lies beyond the edge, so its right side is compared
    // with the width of the screen.
    assert.ok(x + width <= phoneScreen.width, `"${title}" is out of sight`);
    await button(page, answer).click();
  }
  await restart();
  await tab(page, /^Work/).click();
  // Gives late messages time to turn up. Both delays were for one reply each, so they no longer
  // apply after the restart.
  await page.waitForTimeout(2500);
  assert.equal(await page.getByRole('dialog').count(), 0);
});

flow(
  'while the company’s services are closed people still punch',
  { scenario: 'closed' },
  async ({ page, sandbox }) => {
    await enterCompany(page);
    await signIn(page);
    await page.frameLocator('iframe').getByText('We are moving house').waitFor();
    // The button on Home leads to the punch page; the one pressed after the place is found does
    // the punch. `last` picks the later one if both are there.
    await button(page, 'Punch').last().click();
    await page.getByText('You’re in range').waitFor();
    await button(page, 'Punch').last().click();
    await page.getByText('Punched', { exact: true }).waitFor();
    // The notice alone could come from the phone, so the sandbox is asked whether exactly one
    // punch arrived.
    assert.equal((await sandbox<unknown[]>('punches')).length, 1);
  },
);

flow('the language can be changed at once', {}, async ({ page, restart, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, 'Me').click();
  await button(page, 'Settings').click();
  await button(page, 'Language, Automatic').click();
  await page.getByRole('radio', { name: '简体中文' }).click();
  await button(page, 'OK').click();
  // The list must be gone before the next press, which already goes by the Chinese label.
  await page.getByRole('radiogroup').waitFor({ state: 'detached' });
  await button(page, '返回').click();
  await page.getByText('林悦').last().waitFor();
  await shot('chinese');
  // Home has been open all along.
  await tab(page, /^首页/).click();
  await page.getByText('我的工时').waitFor();
  // The choice must outlast a restart, not just change the pages that are open.
  await restart();
  await tab(page, /^首页/).waitFor();
});
