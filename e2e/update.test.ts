/*
 * Checks how the app offers a new release, in one flow where the update is compulsory and in one
 * where it can be put off. The sandbox's scenario decides what the app is told. The first flow
 * changes it with a reset and then calls wake, so that the open app takes notice.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness';
import { enterCompany, signIn } from './signIn';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** The person looks at something else for a while. */
async function wake(page: Page): Promise<void> {
  await page.evaluate(() => {
    // Two events are sent, away and back. The property is configurable because the second round
    // defines it again with another value, which would throw otherwise.
    for (const hidden of [true, false]) {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}

flow(
  'a release that everybody must have bars the way until the company lifts it',
  { scenario: 'update' },
  async ({ page, restart, sandbox, shot }) => {
    await enterCompany(page);
    // Listening starts before the click, or a popup that opens at once would be missed.
    const store = page.waitForEvent('popup');
    await button(page, 'Update now').click();
    assert.match((await store).url(), /\/store\/$/);
    assert.equal(await button(page, 'Later').count(), 0);
    await shot('must');

    await restart();
    await button(page, 'Update now').waitFor();
    await sandbox('reset', {});
    await wake(page);
    await button(page, 'Update now').waitFor({ state: 'detached' });
    await signIn(page);

    await sandbox('reset', { scenario: 'update' });
    await wake(page);
    await button(page, 'Update now').waitFor();
  },
);

flow(
  'a release that can wait is put off once',
  { scenario: 'updatelater' },
  async ({ page, restart, shot }) => {
    await enterCompany(page);
    await button(page, 'Later').waitFor();
    await shot('may');
    await button(page, 'Later').click();
    await signIn(page);
    await restart();
    // If the notice came back over the page after the restart, this click would time out.
    await page.getByRole('tab', { name: 'Me, something new' }).click();
    await button(page, 'About, New version').click();
    await button(page, 'Version, New version 26.10.0').click();
    await button(page, 'Update now').waitFor();
    await page.getByText('Swap shifts with your team.').waitFor();
    await shot('offer');
  },
);
