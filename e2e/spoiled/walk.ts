import { drive } from '../harness';
import { leave, reach, settle } from '../routes/reach';
import type { Tour, Visit } from '../routes/visit';
import { visitorFlow } from '../routes/walk';
import { seeds, watch } from './watch';

const wanted = new RegExp(process.env.ZARN_ROUTES ?? '');

/** The usual run leaves out twins, pages that ask nothing, and most of those that only frame a web page. */
const spared =
  process.env.ZARN_SEEDS || process.env.ZARN_ROUTES
    ? /^$/
    : new RegExp(
        '(?<!Clock)New$|NewUI$|Success|^Help(?!Center)|Setting$|Search|Menu|Phone|Pwd|PWD|Password|Email|Code|Agreement|Remark|Guide|' +
          'Confirmation|^ShowImage|^QR|Debug|^Spm|H5$|WebView$|^(Approve|Reject|Refuse)Ui',
      );

/** Opens the routes of each tour on spoiled replies, once for each seed. */
export function walkSpoiled(tours: readonly Tour[]): void {
  for (const { visits, ...visitor } of tours) {
    const chosen = (Object.entries(visits) as [string, Visit][]).filter(
      ([route, { movesOn }]) => wanted.test(route) && !spared.test(route) && !movesOn && route !== 'Tab',
    );
    if (chosen.length === 0) continue;
    const title = `spoiled replies: ${visitor.as ?? 'a guest'} of ${visitor.company ?? 'sandbox'} opens ${chosen[0]![0]}`;
    visitorFlow(title, visitor, async (phone) => {
      const [first] = await phone.routes();
      const { spoil, judge, end } = await watch(phone);
      for (const [route, visit] of chosen) {
        for (const seed of seeds(1)) {
          if (visit.presses || visit.from) {
            // Presses need rows to land on: only their last screen gets bad replies.
            const isThere = (await phone.routes()).at(-1) === route;
            // What an earlier screen has kept of a spoiled reply may bar the way.
            if (
              !isThere &&
              !(await reach(phone, route, visit).then(
                () => true,
                () => false,
              ))
            )
              break;
            await settle(phone, visit);
            await spoil(`${seed} ${route}`);
            await drive(phone.page, 'reopen');
          } else {
            if (seed !== seeds(1)[0]) await leave(phone, first!);
            await spoil(`${seed} ${route}`);
            await reach(phone, route, visit);
          }
          if ((await judge(`seed ${seed}, ${route}`, visit)) === 0) break;
        }
        await leave(phone, first!);
      }
      end();
    });
  }
}
