import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { Locator, Page, Request } from 'playwright-core';
import { drive, type Flow } from '../harness';
import type { Press, Visit } from './visit';

const PATIENCE_MS = 15_000;
const underWay = new WeakMap<Page, Set<Request>>();

function requestsOf(page: Page): Set<Request> {
  const known = underWay.get(page);
  if (known) return known;
  const requests = new Set<Request>();
  page.on('request', (request) => requests.add(request));
  page.on('requestfinished', (request) => requests.delete(request));
  page.on('requestfailed', (request) => requests.delete(request));
  underWay.set(page, requests);
  return requests;
}

/** Runs in the page. A bar with a value is a meter, not a loading sign. */
async function glance() {
  await new Promise(requestAnimationFrame);
  const signs = [...document.querySelectorAll('[role=progressbar]:not([aria-valuenow])')];
  // biome-ignore lint/performance/useDomNodeTextContent: hidden screens must not count
  return { text: document.body.innerText, isLoading: signs.some((sign) => sign.checkVisibility()) };
}

/** Waits until every request is answered and the screen stands still. False when a loading sign stays. */
export async function settle({ page }: Flow, { searches }: Pick<Visit, 'searches'> = {}): Promise<boolean> {
  const requests = requestsOf(page);
  const end = Date.now() + PATIENCE_MS;
  let before: string | undefined;
  for (;;) {
    const { text, isLoading } = await page.evaluate(glance);
    const isCalm = requests.size === 0 && (searches || !isLoading) && text.trim() !== '';
    if (isCalm && text === before) return true;
    if (Date.now() > end) {
      requests.clear();
      return !isLoading;
    }
    before = isCalm ? text : undefined;
    await wait(80);
  }
}

async function controlOf(page: Page, press: Exclude<Press, (phone: Flow) => unknown>): Promise<Locator> {
  const visible = { visible: true };
  if (press instanceof RegExp) return page.getByRole('button', { name: press }).first();
  if ('nth' in press) {
    // Lists hide a button for the keyboard under the header.
    const refresh = await drive<string>(page, 'text', 'mobile.module.common.refresh');
    return page
      .getByRole('button')
      .and(page.locator(`:not([aria-label="${refresh}"])`))
      .nth(press.nth);
  }
  if ('testId' in press) return page.getByTestId(press.testId).filter(visible).first();
  const name = await drive<string>(page, 'text', press.key);
  return page
    .getByRole('button', { name, exact: true })
    .or(page.getByText(name, { exact: true }))
    .filter(visible)
    .last();
}

export async function press(phone: Flow, ...presses: Press[]): Promise<void> {
  for (const one of presses) {
    await settle(phone, { searches: true });
    if (typeof one === 'function') await one(phone);
    else await (await controlOf(phone.page, one)).click({ timeout: PATIENCE_MS });
  }
}

/** Opens a route as its visit says, above the first screen. */
export async function reach(phone: Flow, route: string, visit: Visit): Promise<void> {
  const { page } = phone;
  requestsOf(page);
  await visit.before?.(phone);
  if (visit.from) await phone.open(visit.from.name, visit.from.params);
  else if (!visit.presses) {
    const params = typeof visit.params === 'function' ? await visit.params(phone) : visit.params;
    return drive(page, 'open', route, params ?? {});
  }
  await press(phone, ...(visit.presses ?? []));
  await page
    .waitForFunction(`zarnDriver.routes().includes('${route}')`, undefined, { timeout: PATIENCE_MS })
    .catch(async () => assert.fail(`the presses led to ${(await phone.routes()).at(-1)}`));
}

/** Nobody waits for the requests of the app that was closed. */
export async function restart(phone: Flow): Promise<void> {
  await phone.restart();
  requestsOf(phone.page).clear();
}

/** Back to the first screen. Only a restart is sure to take a dialog away. */
export async function leave(phone: Flow, first: string, restarts = false): Promise<void> {
  const { page } = phone;
  await drive(page, 'closeAll');
  const isThere = (await phone.routes())[0] === first && (await page.getByRole('dialog').count()) === 0;
  if (isThere && !restarts) return;
  await restart(phone);
  await page.waitForFunction("!['Launch', undefined].includes(globalThis.zarnDriver?.routes()[0])");
  await settle(phone);
}
