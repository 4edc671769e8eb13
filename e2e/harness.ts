import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { after, test } from 'node:test';
import type { Browser, Page, Route } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { password } from '../sandbox/wire/settings';
import type { Held } from '../src/core/held';
import { launch, phoneScreen } from './browser';
import { builtApp } from './build';
import { offsetTo, shiftClock } from './clock';
import { pressLikePeople } from './hands';

export interface Start {
  /** What the stand-in back end holds. */
  scenario?: string;
  /** The browser's language, such as "zh-CN". */
  language?: string;
  /** Begins on the tabs, signed in as this account. Without it the flow begins at the app's first start. */
  as?: string;
  /** The company of that account; `sandbox` unless given. */
  company?: string;
  /** The local time, "YYYY-MM-DD HH:mm", at which the back end and the phones start; by default the machine's. */
  at?: string;
  /** Sets switches of the back end before the app starts. */
  before?(sandbox: Flow['sandbox']): Promise<unknown>;
}

export interface Flow {
  page: Page;
  /** A switch of the stand-in back end: `sandbox('fault', { match: 'login', kind: 'slow', ms: 2000 })`. */
  sandbox<T = unknown>(command: string, body?: object): Promise<T>;
  /**
   * The next request to an address with `match` in it reaches the back end, but the network goes before the answer is
   * there. It is back after `ms`.
   */
  loseAnswer(match: string, ms?: number): Promise<void>;
  /** The code that was sent last, by SMS or e-mail. */
  sentCode(): Promise<string>;
  /** Keeps a picture of the screen when `ZARN_SHOTS` names a folder for them. */
  shot(name: string): Promise<void>;
  /** Closes the app and starts it again; what it stored is still there. */
  restart(): Promise<void>;
  /** Closes the app on all phones, lets time pass until "YYYY-MM-DD HH:mm", and starts it again on this one. */
  restartAt(moment: string): Promise<void>;
  /** Opens a route above the visible screen. Functions among the parameters do nothing; for secrets see `held`. */
  open(route: string, params?: object): Promise<void>;
  /** The names on the stack, bottom first. */
  routes(): Promise<string[]>;
  /** The pages' errors so far. They no longer fail the flow. */
  takeErrors(): string[];
  /** Another person's phone, signed in at the same back end: the manager who approves what the employee sent. */
  phoneOf(name: string, company?: string): Promise<Flow>;
}

let browser: Promise<Browser> | undefined;
after(async () => (await browser)?.close());

/** Errors of the page fail the flow; a failing answer is no error but what many flows are about. */
function watch(page: Page, errors: string[]): void {
  page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));
  page.on('console', (message) => {
    if (message.type() !== 'error') return;
    // The scripts below are tried in every frame, also where a text is shown that may run none.
    if (message.text().startsWith("Blocked script execution in 'about:srcdoc'")) return;
    const isAnswer =
      message.text().startsWith('Failed to load resource') && !message.location().url.includes('/_expo/');
    // Only a flow takes the network away, and then a screen's script may be on its way as well.
    const isOffline = message.text().endsWith('net::ERR_INTERNET_DISCONNECTED');
    if (!isAnswer && !isOffline) errors.push(message.text());
  });
}

/** The app silences the console, which would hide its errors here. */
function keepConsole(): void {
  for (const level of ['error', 'warn'] as const) {
    const own = console[level];
    Object.defineProperty(console, level, { get: () => own, set: () => {} });
  }
}

const markFunctions = (_: string, value: unknown) =>
  typeof value === 'function' ? { $callback: true } : value;

/** A parameter that the app's `hold` would have made. */
export const held = <T>(value: T) => ({ $held: value }) as Held<T>;

/** Calls `src/app/e2eDriver.ts` in the page. */
export async function drive<T>(page: Page, method: string, ...args: unknown[]): Promise<T> {
  await page.waitForFunction('globalThis.zarnDriver?.routes().length');
  return page.evaluate(`zarnDriver.${method}(...${JSON.stringify(args, markFunctions)})`);
}

function switchesOf(url: string): Flow['sandbox'] {
  return async (command, body) => {
    const answer = await fetch(`${url}/sandbox/${command}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    const reply = (await answer.json()) as { data: never; result: boolean; errorMsg?: string };
    assert.ok(reply.result, reply.errorMsg);
    return reply.data;
  };
}

/** One person's way through the app, in a phone-sized browser and with a back end of its own. */
export function flow(title: string, start: Start, run: (flow: Flow) => Promise<void>): void {
  test(title, { timeout: process.env.ZARN_SEEDS ? Infinity : 240_000 }, async () => {
    const web = await builtApp();
    let offset = start.at ? offsetTo(start.at) : 0;
    shiftClock(offset);
    globalThis.sandboxLines = [];
    const server = await startSandbox({ port: 0, web });
    const sandbox = switchesOf(server.url);
    const errors: string[] = [];
    const phones: Flow[] = [];

    async function sentCode() {
      const { codes } = await sandbox<{ codes: { code: string }[] }>('surroundings');
      assert.ok(codes[0], 'no code was sent');
      return codes[0].code;
    }

    async function passTime(until: string) {
      // An app that stayed open would find its session expired.
      for (const { page } of phones) await page.goto('about:blank');
      offset = offsetTo(until);
      shiftClock(offset);
      for (const { page } of phones) await page.context().addInitScript(shiftClock, offset);
    }

    async function phoneOf(name?: string, company = start.company ?? 'sandbox'): Promise<Flow> {
      browser ??= launch();
      const context = await (await browser).newContext({
        viewport: phoneScreen,
        locale: start.language ?? 'en-US',
        hasTouch: true,
        isMobile: true,
      });
      context.setDefaultTimeout(20_000);
      // What runs these files marks functions with a helper that the page doesn't have.
      await context.addInitScript('globalThis.__name = (marked) => marked');
      await context.addInitScript(keepConsole);
      if (offset !== 0) await context.addInitScript(shiftClock, offset);
      const page = await context.newPage();
      await pressLikePeople(page);
      watch(page, errors);
      const routes = () => drive<string[]>(page, 'routes');
      const phone: Flow = {
        page,
        sandbox,
        sentCode,
        phoneOf,
        routes,
        async loseAnswer(match, ms = 1000) {
          const cutOff = async (route: Route) => {
            await route.fetch();
            await context.setOffline(true);
            await route.abort('internetdisconnected');
            setTimeout(() => context.setOffline(false).catch(() => {}), ms).unref();
          };
          await page.route(({ href }) => href.includes(match), cutOff, { times: 1 });
        },
        takeErrors: () => errors.splice(0),
        restart: async () => void (await page.reload()),
        async restartAt(moment) {
          await passTime(moment);
          await page.goto(server.url);
        },
        async open(route, params = {}) {
          const before = await routes();
          await drive(page, 'open', route, params);
          await page
            .waitForFunction(`zarnDriver.routes().join() !== ${JSON.stringify(before.join())}`)
            .catch(() => assert.fail(`${route} did not open`));
        },
        async shot(picture) {
          const folder = process.env.ZARN_SHOTS;
          if (!folder) return;
          mkdirSync(folder, { recursive: true });
          const file = `${title} - ${picture}.png`.replace(/[^\w .-]+/g, '_');
          await page.screenshot({ path: join(folder, file) });
        },
      };
      phones.push(phone);
      await page.goto(server.url);
      if (name) {
        await drive(page, 'signIn', company, name, password);
        await page.getByRole('tab').first().waitFor();
      }
      return phone;
    }

    try {
      if (start.scenario) await sandbox('reset', { scenario: start.scenario });
      await start.before?.(sandbox);
      await run(await phoneOf(start.as));
      assert.deepEqual(errors, [], 'errors on the page');
    } catch (error) {
      for (const [i, { shot }] of phones.entries()) await shot(`failed ${i + 1}`).catch(() => {});
      process.stdout.write(globalThis.sandboxLines.join(''));
      if (errors.length > 0) console.error(errors.join('\n'));
      throw error;
    } finally {
      for (const { page } of phones) {
        // A request that the flow still holds back would fail the file.
        if (!page.isClosed()) await page.unrouteAll({ behavior: 'ignoreErrors' });
        await page.context().close();
      }
      await server.close();
      shiftClock(0);
    }
  });
}
