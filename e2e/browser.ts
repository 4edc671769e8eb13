import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

// The shell first: a whole browser renders its own toolbar for every phone, which doubles the work.
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The browser of the machine: `ZARN_CHROMIUM`, or the first one found on the path. */
function findChromium(): string {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found =
    process.env.ZARN_CHROMIUM ??
    names.flatMap((name) => folders.map((folder: string) => join(folder, name))).find(isProgram);
  if (!found) throw new Error('No Chromium found: install one, or set ZARN_CHROMIUM to its program file');
  return found;
}

export const phoneScreen = { width: 390, height: 844 };

export function launch(): Promise<Browser> {
  return chromium.launch({
    executablePath: findChromium(),
    args: [
      '--no-sandbox',
      '--disable-gpu',
      '--disable-component-update',
      '--disable-domain-reliability',
      // In a closed network every look-up would wait for its time-out.
      '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE 127.0.0.1',
    ],
  });
}
