/*
 * Presses the buttons on three tabs one after another and gathers what goes wrong on the screens
 * they open. A press that leaves only one route on the stack counts as a flaw too. Flaws are
 * collected per tab and reported together at the end.
 */
import assert from 'node:assert/strict';
import { drive } from './harness';
import { flawsOfScreen, wrongRequests } from './routes/flaws';
import { leave, settle } from './routes/reach';
import { visitorFlow } from './routes/walk';

/** They act in place. */
const staying = [
  'mobile.module.common.refresh',
  'mobile.module.mine.share',
  'mobile.module.common.delete',
  'mobile.module.notification.notitop',
  'mobile.module.notification.top.cancel',
  'mobile.module.notification.oneclickread',
];

for (const tab of ['work', 'messages', 'me']) {
  visitorFlow(
    `everything on the tab "${tab}" leads to a working screen`,
    { as: 'manager' },
    async (phone) => {
      const { page } = phone;
      const refused = wrongRequests(phone);
      // Looks up the wording through the running app, so the skip list follows the language in
      // use.
      const skipped = await Promise.all(staying.map((key) => drive<string>(page, 'text', key)));
      const show = async () => {
        await page.getByRole('tab').nth(['home', 'work', 'messages', 'me'].indexOf(tab)).click();
        await settle(phone);
      };
      const found: string[] = [];
      await show();
      const buttons = page.getByRole('button');
      const count = await buttons.count();
      // Keeps a tab that came up nearly empty from passing without a press.
      assert.ok(count > 4);
      // From the end, since "Mark all as read" goes once nothing is unread.
      for (let nth = -1; nth >= -(await buttons.count()); nth--) {
        const button = buttons.nth(nth);
        const name = (await button.getAttribute('aria-label')) ?? (await button.textContent()) ?? '';
        // "Delete, Announcements" says what it deletes.
        if (skipped.includes(name.split(', ')[0]!)) continue;
        await button.click();
        await settle(phone, { searches: true });
        const stays = (await phone.routes()).length === 1 ? ['opens nothing'] : [];
        found.push(
          ...[...stays, ...(await flawsOfScreen(phone)), ...(await refused())].map(
            (flaw) => `${name}: ${flaw}`,
          ),
        );
        // The next button is looked up by position, so the same tab must be showing again first.
        await leave(phone, 'Tab');
        await show();
      }
      assert.ok(found.length === 0, found.join('\n'));
    },
  );
}
