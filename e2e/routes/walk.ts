/*
 * Turns each tour into one test flow that visits its routes in the order written. A route is
 * reached, left to settle, checked for flaws and closed again before the next one starts. Flaws
 * are gathered rather than thrown, so one run tells about all the chosen routes.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { drive, type Flow, flow } from '../harness';
import { flawsOfScreen, wrongRequests } from './flaws';
import { leave, reach, settle } from './reach';
import type { Tour, Visit, Visitor } from './visit';

const { ZARN_FRESH, ZARN_LANGUAGE, ZARN_ROUTES, ZARN_SHOTS } = process.env;
/**
 * Not anchored: `Shop` picks `Shoplists` and `ShopDayList` alike. When unset, the empty pattern
 * matches every route.
 */
const wanted = new RegExp(ZARN_ROUTES ?? '');

/** A flow that begins on the visitor's first screen, in the language of `ZARN_LANGUAGE`. */
export function visitorFlow(title: string, visitor: Visitor, run: (phone: Flow) => Promise<void>): void {
  const before = ZARN_LANGUAGE ? (sandbox: Flow['sandbox']) => sandbox('languages', {}) : undefined;
  flow(title, { ...visitor, language: ZARN_LANGUAGE, before }, async (phone) => {
    if (!visitor.as) {
      await drive(phone.page, 'chooseCompany', visitor.company ?? 'sandbox');
      // The restart is forced so that the app starts anew with the company just chosen.
      await leave(phone, '', true);
    }
    await settle(phone);
    await run(phone);
  });
}

async function flawsOf(phone: Flow, route: string, visit: Visit): Promise<string[]> {
  await reach(phone, route, visit);
  const flaws = (await settle(phone, visit)) ? [] : ['a loading sign stays'];
  const top = (await phone.routes()).at(-1);
  if (top !== route && !visit.movesOn) flaws.push(`${top} is on top`);
  return [...flaws, ...(await flawsOfScreen(phone, visit))];
}

/** Opens the routes of each tour, and fails with all that is wrong with them. */
export function walk(tours: readonly Tour[]): void {
  for (const { visits, ...visitor } of tours) {
    const chosen = (Object.entries(visits) as [string, Visit][]).filter(([route]) => wanted.test(route));
    if (chosen.length === 0) continue;
    const title = `${visitor.as ?? 'a guest'} of ${visitor.company ?? 'sandbox'} opens ${chosen[0]![0]}`;
    visitorFlow(
      chosen.length > 1 ? `${title} and ${chosen.length - 1} more` : title,
      visitor,
      async (phone) => {
        const [first] = await phone.routes();
        const refused = wrongRequests(phone);
        const found: string[] = [];
        for (const [route, visit] of chosen) {
          // A visit that throws becomes a flaw of its route, cut to three lines of the message,
          // and the tour goes on.
          const flaws = await flawsOf(phone, route, visit).catch((error: Error) => [
            error.message.split('\n', 3).join(' '),
          ]);
          if (ZARN_SHOTS)
            await phone.page.screenshot({
              path: join(ZARN_SHOTS, `route ${route}.png`),
              animations: 'disabled',
            });
          await leave(phone, first!, Boolean(ZARN_FRESH));
          // Asked for after leaving, so that errors and requests up to then are put down to this
          // route and not the next.
          found.push(
            ...[...flaws, ...phone.takeErrors(), ...(await refused())].map((flaw) => `${route}: ${flaw}`),
          );
        }
        assert.ok(found.length === 0, found.join('\n'));
      },
    );
  }
}
