import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { after, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { launch, phoneScreen } from './browser';
import { builtApp } from './build';

export interface Start {
  /** What the stand-in back end holds. */
  scenario?: string;
  /** The browser's language, such as "zh-CN". */
  language?: string;
}

export interface Flow {
  page: Page;
  /** A switch of the stand-in back end: `sandbox('fault', { match: 'login', kind: 'slow', ms: 2000 })`. */
  sandbox<T = unknown>(command: string, body?: object): Promise<T>;
  /** The code that was sent last, by SMS or e-mail. */
  sentCode(): Promise<string>;
  /** Keeps a picture of the screen when `ZARN_SHOTS` names a folder for them. */
  shot(name: string): Promise<void>;
  /** Closes the app and starts it again; what it stored is still there. */
  restart(): Promise<void>;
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
    if (!isAnswer) errors.push(message.text());
  });
}

/** The app silences the console, which would hide its errors here. */
function keepConsole(): void {
  for (const level of ['error', 'warn'] as const) {
    const own = console[level];
    Object.defineProperty(console, level, { get: () => own, set: () => {} });
  }
}

/** One person's way through the app, in a phone-sized browser and with a back end of its own. */
export function flow(title: string, start: Start, run: (flow: Flow) => Promise<void>): void {
  const walk = async () => {
    const web = await builtApp();
    const server = await startSandbox({ port: 0, web });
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
    const errors: string[] = [];
    const page = await context.newPage();
    watch(page, errors);

    const sandbox: Flow['sandbox'] = async (command, body) => {
      const answer = await fetch(`${server.url}/sandbox/${command}`, {
        method: body ? 'POST' : 'GET',
        headers: { 'Content-Type': 'application/json' },
        body: body && JSON.stringify(body),
      });
      const reply = (await answer.json()) as { data: never; result: boolean; errorMsg?: string };
      assert.ok(reply.result, reply.errorMsg);
      return reply.data;
    };
    const sentCode = async () => {
      const { codes } = await sandbox<{ codes: { code: string }[] }>('surroundings');
      assert.ok(codes[0], 'no code was sent');
      return codes[0].code;
    };
    const shot: Flow['shot'] = async (name) => {
      const folder = process.env.ZARN_SHOTS;
      if (!folder) return;
      mkdirSync(folder, { recursive: true });
      await page.screenshot({ path: join(folder, `${title} - ${name}.png`.replace(/[^\w .-]+/g, '_')) });
    };
    try {
      if (start.scenario) await sandbox('reset', { scenario: start.scenario });
      await page.goto(server.url);
      await run({ page, sandbox, sentCode, shot, restart: async () => void (await page.reload()) });
      assert.deepEqual(errors, [], 'errors on the page');
    } catch (error) {
      await shot('failed').catch(() => {});
      throw error;
    } finally {
      await context.close();
      await server.close();
    }
  };
  test(title, { timeout: 240_000 }, () =>
    // On a busy machine a press may come before the page is ready for it. What fails twice is a fault.
    walk().catch((error) => {
      console.log(`"${title}" failed once: ${error instanceof Error ? error.stack : error}`);
      return walk();
    }),
  );
}
