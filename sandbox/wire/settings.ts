/*
 * Collects the sandbox's settings when the module loads, from the project's .env and the process
 * environment. A key is looked up when its getter is read, so a missing one throws at that moment
 * and not on import. Port, host and password have defaults instead.
 */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

function projectRoot(): string {
  // Climbs until a folder holds app.json. The dirname of the topmost folder is that folder itself,
  // which ends the climb.
  for (let folder = process.cwd(); ; folder = dirname(folder)) {
    if (existsSync(join(folder, 'app.json'))) return folder;
    if (folder === dirname(folder)) return process.cwd();
  }
}

function readSettings(file: string): Record<string, string> {
  if (!existsSync(file)) return {};
  const settings: Record<string, string> = {};
  for (const line of readFileSync(file, 'utf8').split('\n')) {
    // The line `export A = "b c"` gives A the value b c. A line that starts with # does not match
    // and is skipped.
    const [, name, value] = /^\s*(?:export\s+)?(\w+)\s*=\s*(.*?)\s*$/.exec(line) ?? [];
    if (name) settings[name] = (value ?? '').replace(/^(["'])(.*)\1$/, '$2');
  }
  return settings;
}

const root = projectRoot();
/**
 * Later spreads win, so a variable of the process overrides the same name in .env.
 */
const settings: Record<string, string | undefined> = {
  ...readSettings(join(root, '.env')),
  ...process.env,
};

function needed(name: string): string {
  const value = settings[name];
  if (!value) throw new Error(`The setting ${name} is missing: see .env`);
  return value;
}

/** The keys are those of the app: both sides read them from the project's settings. */
export const keys = {
  get aes() {
    return needed('EXPO_PUBLIC_ZARN_AES_KEY');
  },
  get salt() {
    return needed('EXPO_PUBLIC_ZARN_PBKDF2_SALT');
  },
  get signing() {
    return needed('EXPO_PUBLIC_ZARN_DES_KEY');
  },
  get log() {
    return needed('EXPO_PUBLIC_ZARN_LOG_KEY');
  },
  get points() {
    return needed('EXPO_PUBLIC_ZARN_WALLET_AES_KEY');
  },
  get pointsSigning() {
    return needed('EXPO_PUBLIC_ZARN_WALLET_MD5_KEY');
  },
  get payment() {
    return needed('EXPO_PUBLIC_ZARN_PAYMENT_KEY');
  },
  get userCentrePassword() {
    return needed('EXPO_PUBLIC_ZARN_USER_CENTER_PASSWORD');
  },
};

export const port = Number(settings.ZARN_SANDBOX_PORT || 8090);
export const host = settings.ZARN_SANDBOX_HOST || '127.0.0.1';
export const password = settings.ZARN_SANDBOX_PASSWORD || 'sandbox';
