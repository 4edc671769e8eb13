import { AppState } from 'react-native';
import { LocalStore } from '@/core/db';
import { redact } from './redact';

const KEPT_DAYS = 7;
/** The day's text shares the phone's space with the punches. */
const LONGEST_DAY = 60_000;
const LONGEST_LINE = 1_000;
const BATCH_MS = 500;

const DAY_MS = 24 * 60 * 60 * 1000;

/** The local wall clock as "YYYY-MM-DD HH:mm:ss.SSS". */
export function wallClock(time: number): string {
  const offset = new Date(time).getTimezoneOffset() * 60_000;
  return new Date(time - offset).toISOString().replace('T', ' ').slice(0, -1);
}

const dayCode = (time: number) => Number(wallClock(time).slice(0, 10).replaceAll('-', ''));

/** Lines that wait to be written, by day. */
const waiting = new Map<number, string>();
let timer: ReturnType<typeof setTimeout> | undefined;
/** The store has failed, and the person was told. No line is worth telling it again. */
let isSilent = false;

function shortened(day: string): string {
  if (day.length <= LONGEST_DAY) return day;
  const rest = day.slice(-LONGEST_DAY);
  return rest.slice(rest.indexOf('\n') + 1);
}

/** Writes at once what waits. */
export function flush(): void {
  clearTimeout(timer);
  timer = undefined;
  const days = [...waiting];
  waiting.clear();
  if (days.length === 0 || isSilent) return;
  try {
    LocalStore.write((tx) => {
      for (const [datecode, lines] of days) {
        const action = shortened((LocalStore.first('APPLog', { datecode })?.action ?? '') + lines);
        tx.upsert('APPLog', { datecode }, { action });
      }
      const oldest = dayCode(Date.now() - KEPT_DAYS * DAY_MS);
      tx.delete(LocalStore.all('APPLog').filter(({ datecode }) => datecode <= oldest));
    });
  } catch {
    isSilent = true;
  }
}

function addLine(text: string): void {
  const now = Date.now();
  const line = `${wallClock(now).slice(11)} ${text.slice(0, LONGEST_LINE)}\r\n`;
  waiting.set(dayCode(now), (waiting.get(dayCode(now)) ?? '') + line);
  timer ??= setTimeout(flush, BATCH_MS);
}

/** A log must never disturb what it tells of. */
function guarded<A extends unknown[]>(work: (...args: A) => void): (...args: A) => void {
  return (...args) => {
    try {
      work(...args);
    } catch {
      // The record is lost.
    }
  };
}

/** What the app last asked the back end, without the answers: they are people's data. */
const requests: string[] = [];
const KEPT_REQUESTS = 20;

/** A record for the log service. Nothing secret is left in it. */
export interface RemoteRecord {
  time: string;
  source: string;
  level: string;
  message: string;
  url: string;
}

let toRemote: ((record: RemoteRecord) => void) | undefined;

export function sendRecordsTo(sink: (record: RemoteRecord) => void): void {
  toRemote = sink;
}

export const LogStore = {
  /** Requests stay in memory, to go with the next crash; everything else joins the day's log. */
  recordLog: guarded((source: string, level: string, message: unknown, url: string, detail: unknown) => {
    // Answers, bodies and queries are people's data: of requests only the failure leaves the phone.
    if (!url || level === 'error') {
      const text = redact(message).slice(0, LONGEST_LINE);
      toRemote?.({
        time: wallClock(Date.now()),
        source,
        level,
        message: text,
        url: redact(url.split('?')[0]),
      });
    }
    if (!url) {
      addLine(`[${source}] ${redact(message)}`);
      return;
    }
    const told = level === 'success' ? '' : ` ${redact(message)}`;
    requests.push(`${source} ${level} ${redact(url)}${told} ${redact(detail)}`.slice(0, LONGEST_LINE));
    if (requests.length > KEPT_REQUESTS) requests.shift();
  }),

  logLocal: guarded((text: string) => addLine(redact(text))),

  log: guarded((text: string, extra: unknown = '') => addLine(redact(text) + redact(extra))),

  /** The app may be gone a moment later. */
  recordCrash: guarded((source: string, text: string) => {
    LogStore.recordLog(source, '', text, '', '');
    for (const request of requests.slice(-5)) addLine(request);
    flush();
  }),
};

AppState.addEventListener('change', (state) => {
  if (state !== 'active') flush();
});
