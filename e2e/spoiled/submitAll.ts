/*
 * Sends filled-in forms and replaces the answer with something garbled. A screen passes if it
 * tells of a failure, stays where it is, stops loading and keeps what was typed. For a submit,
 * fillIn comes first and flawsOf then intercepts, sends and inspects. submitAll registers a flow
 * per visitor and reports the flaws of its submits together.
 */
import type { Page, Request } from 'playwright-core';
import type { Flow } from '../harness';
import { leave, reach, settle } from '../routes/reach';
import { visitorFlow } from '../routes/walk';
import { button, type Submit, type Submitter, visitOf } from './submits';
import { failWith, seeds } from './watch';

/**
 * Limits a run to submits whose route matches the pattern in ZARN_ROUTES.
 */
const wanted = new RegExp(process.env.ZARN_ROUTES ?? '');

/** All with status 200, and none from a back end that has done anything. */
export const answers = [
  '<html><h1>Sign in to this Wi-Fi</h1></html>',
  '',
  '{"result":true,"da',
  '{}',
  'null',
  '[]',
  '{"result":"false","data":true}',
  '{"result":null,"errorMsg":{"code":7}}',
];

const boxes = (page: Page) => page.locator('input:visible, textarea:visible');
const typed = (page: Page) =>
  boxes(page).evaluateAll((all) => all.map((one) => (one as HTMLInputElement).value));

async function fillIn(phone: Flow, submit: Submit): Promise<void> {
  await reach(phone, submit.route, visitOf(submit));
  await settle(phone);
  await submit.fill?.(phone.page);
  await settle(phone);
  // The form's own fill runs first; this gives the boxes still empty some text, so that its loss
  // can be noticed. Boxes that can't be edited are passed over.
  for (const box of await boxes(phone.page).all()) {
    if ((await box.isEditable()) && !(await box.inputValue())) await box.fill('Typed with care');
  }
  await settle(phone);
}

async function flawsOf(phone: Flow, submit: Submit, body: string): Promise<string[]> {
  const { page } = phone;
  const before = await typed(page);
  // Only a matching POST gets the garbled answer; a GET to the same address goes on to the other
  // handlers.
  const counts = (request: Request) => request.method() === 'POST' && submit.url.test(request.url());
  await page.route(submit.url, (route) =>
    counts(route.request()) ? route.fulfill({ body }) : route.fallback(),
  );
  // Starts listening before the press. If no matching answer comes, the wait ends as false and is
  // reported as a flaw instead of breaking off.
  const [isSent] = await Promise.all([
    page.waitForResponse((reply) => counts(reply.request())).catch(() => false),
    submit.send ? submit.send(page) : button(page, 'Submit').click(),
  ]);
  const isCalm = await settle(phone);
  // Taken away again so that the next submit meets a normal back end.
  await page.unroute(submit.url);
  if (!isSent) return [`nothing was sent: ${await page.getByRole('alert').allInnerTexts()}`];

  const top = (await phone.routes()).at(-1);
  const told = page
    .getByTestId('message error')
    .or(page.getByRole('dialog'))
    .or(page.getByText(/^No answer/));
  // Counted before the dialog is brought back, since an open dialog would itself pass for the
  // message.
  const isTold = (await told.count()) > 0;
  // Where the text was typed in a dialog that has closed, it must be open again before the boxes
  // are read.
  await submit.again?.(page).then(() => settle(phone));
  const after = await typed(page);
  return [
    ...(isCalm ? [] : ['a loading sign stays']),
    ...(top === submit.route ? [] : [`it went on to ${top}`]),
    ...((await page.getByTestId('message success').count()) ? ['it tells of success'] : []),
    ...(isTold ? [] : ['it tells of no failure']),
    ...before.filter((text) => !after.includes(text)).map((text) => `"${text}" is gone`),
    ...phone.takeErrors(),
  ];
}

/** Each submit gets one of the answers; the seed decides which. */
export function submitAll(submitters: readonly Submitter[]): void {
  // Counts on over all submitters. Numbers are given before the filter, so a narrowed run pairs a
  // submit with the same answer as a full one.
  let turn = 0;

  for (const { submits: all, ...visitor } of submitters) {
    const chosen = all
      .map((submit) => ({ submit, offset: turn++ }))
      .filter(({ submit }) => wanted.test(submit.route));
    if (chosen.length === 0) continue;
    const title = `garbled answers: ${visitor.as} of ${visitor.company ?? 'sandbox'} submits`;
    visitorFlow(title, visitor, async (phone) => {
      const found: string[] = [];
      for (const { submit, offset } of chosen) {
        for (const seed of seeds(1)) {
          // With seed 3 and offset 7, 10 % 8 gives 2, the third answer. The next seed moves every
          // submit on by one.
          const body = answers[(seed + offset) % answers.length]!;
          // An error while filling in or sending becomes a flaw, so the remaining submits still
          // get their turn.
          const flaws = await fillIn(phone, submit)
            .then(() => flawsOf(phone, submit, body))
            .catch((error: Error) => [error.message.split('\n', 3).join(' ')]);
          found.push(...flaws.map((flaw) => `seed ${seed}, ${submit.route}, answer '${body}': ${flaw}`));
          if (flaws.length > 0) await phone.shot(`${submit.route} ${offset}`);
          // Clicks away messages still showing, which the next submit could take for its own.
          await phone.page
            .getByRole('alert')
            .evaluateAll((all) => all.map((one) => (one as HTMLElement).click()));
          await leave(phone, 'Tab');
        }
      }
      failWith(found);
    });
  }
}
