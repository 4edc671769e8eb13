import { execFile } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { parseEnv, promisify } from 'node:util';

const root = join(import.meta.dirname, '..');

/** Exports the browser app of a project; its requests go to the address it is loaded from. */
export async function exportWeb(folder: string, project = root): Promise<void> {
  const expo = createRequire(join(project, 'package.json')).resolve('expo/bin/cli');
  await promisify(execFile)(process.execPath, [expo, 'export', '--platform', 'web', '--output-dir', folder], {
    cwd: project,
    env: {
      // Not `.env.local`, which may be for another back end than the stand-in.
      ...parseEnv(readFileSync(join(project, '.env'), 'utf8')),
      ...process.env,
      EXPO_NO_DOTENV: '1',
      EXPO_PUBLIC_ZARN_GATEWAY: '',
      EXPO_PUBLIC_ZARN_E2E: '1',
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      CI: '1',
    },
    maxBuffer: 64 * 1024 * 1024,
  });
}

const inputs = [
  'src',
  'public',
  'assets',
  'index.ts',
  'app.json',
  'app.config.js',
  'metro.config.js',
  'package-lock.json',
  '.env',
];

function changedAt(path: string): number {
  const stat = statSync(path, { throwIfNoEntry: false });
  if (!stat?.isDirectory()) return stat?.mtimeMs ?? 0;
  return Math.max(stat.mtimeMs, ...readdirSync(path).map((name) => changedAt(join(path, name))));
}

const dist = join(root, 'dist', 'browser');
const lock = `${dist}.lock`;
const record = `${dist}.json`;

interface Build {
  run: number;
  startedAt: number;
}

/** Good for every test file of its run, and for later runs while no source has changed. */
function isCurrent(): boolean {
  try {
    const { run, startedAt } = JSON.parse(readFileSync(record, 'utf8')) as Build;
    return run === process.ppid || inputs.every((path) => changedAt(join(root, path)) < startedAt);
  } catch {
    return false;
  }
}

async function locked<T>(work: () => Promise<T>): Promise<T> {
  mkdirSync(join(root, 'dist'), { recursive: true });
  for (;;) {
    try {
      mkdirSync(lock);
      break;
    } catch {
      // One that old was left behind by a run that was killed.
      if (Date.now() - changedAt(lock) > 180_000) rmSync(lock, { recursive: true, force: true });
      await wait(200);
    }
  }
  try {
    return await work();
  } finally {
    rmSync(lock, { recursive: true, force: true });
  }
}

/** The folder with the browser app. The first test file that asks builds it, the others wait. */
export async function builtApp(): Promise<string> {
  if (process.env.ZARN_WEB_DIST) return process.env.ZARN_WEB_DIST;
  return locked(async () => {
    if (isCurrent()) return dist;
    const build: Build = { run: process.ppid, startedAt: Date.now() };
    await exportWeb(`${dist}.new`);
    rmSync(dist, { recursive: true, force: true });
    renameSync(`${dist}.new`, dist);
    writeFileSync(record, JSON.stringify(build));
    return dist;
  });
}
