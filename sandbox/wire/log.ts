import type { Fields } from './endpoint';

export interface Entry {
  at: string;
  method: string;
  url: string;
  status: number;
  ms: number;
  tenant?: string;
  loginName?: string;
  /** The text of a refusal. */
  note?: string;
  /** Refused as something that the app should never have sent. */
  isWrong?: boolean;
  fault?: string;
  /** What the fault `spoil` did to the reply. */
  spoiled?: string[];
  body?: unknown;
}

const secret = /pass|pwd|secret|token|session|^sign$|signature|^image$|file|^(sms|v)?code$/i;

/** Bodies are kept for tests and developers, without what nobody should read there. */
function readable(value: unknown, name = ''): unknown {
  if (value && typeof value === 'object') {
    return Array.isArray(value)
      ? value.map((item) => readable(item, name))
      : Object.fromEntries(Object.entries(value as Fields).map(([key, own]) => [key, readable(own, key)]));
  }
  if (typeof value !== 'string' || !value) return value;
  if (secret.test(name)) return '…';
  return value.length > 300 ? `${value.slice(0, 40)}… (${value.length} characters)` : value;
}

const readableUrl = (url: string) =>
  url.replace(/((?:sessionid|token|uuid|smscode|password)=)[^&]+/gi, '$1…');

export class RequestLog {
  private list: Entry[] = [];

  add(entry: Entry): void {
    this.list.push({ ...entry, url: readableUrl(entry.url), body: readable(entry.body) });
    if (this.list.length > 2000) this.list.splice(0, 1000);
  }

  entries(): readonly Entry[] {
    return this.list;
  }

  clear(): void {
    this.list = [];
  }
}

declare global {
  /** Where a test runner wants the sandbox's lines, to show them only when a test fails. */
  var sandboxLines: string[] | undefined;
}

/** Straight to the terminal: test runners decorate the console. */
export const tell = (text: string): void => {
  const line = `[sandbox] ${text}\n`;
  if (globalThis.sandboxLines) globalThis.sandboxLines.push(line);
  else process.stdout.write(line);
};
