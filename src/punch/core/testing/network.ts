import { request } from 'node:http';
import type { Exchange } from '@/host/http/transport';
import type { Random } from './random';
import type { VirtualTime } from './virtualTime';

type Reply = Awaited<ReturnType<Exchange>>;

/** What befalls one request. */
export interface Trouble {
  /** Milliseconds until the back end gets it, and until its answer is back. */
  there?: number;
  back?: number;
  /**
   * lost: it never arrives. answerLost: its answer doesn't. broken: the connection ends before the answer.
   * failed: the back end has done it and answers with an error all the same.
   */
  kind?: 'lost' | 'answerLost' | 'broken' | 'failed';
  /** Answered so, without the back end. */
  instead?: object;
  status?: number;
}

const never = () => new Promise<never>(() => {});
const answer = (status: number, text: string): Reply => ({
  ok: status < 300,
  status,
  text: async () => text,
});

function overHttp(url: string, { body, signal: _, ...options }: Parameters<Exchange>[1]): Promise<Reply> {
  return new Promise((resolve, reject) => {
    const sent = request(url, options, async (response) => {
      const parts: Buffer[] = [];
      for await (const part of response) parts.push(part);
      resolve(answer(response.statusCode ?? 0, Buffer.concat(parts).toString('utf8')));
    });
    sent.on('error', reject);
    sent.end(body);
  });
}

/** The id of a punch, at once or uploaded later. */
const PUNCH = /"(?:clockFlag|OfflineAttendanceData\w+ID)":"(\w+)"/g;

/** The way between a simulated phone and the sandbox. */
export class Network {
  isConnected = true;
  /** The back end answers nothing but errors. */
  isFailing = false;
  /** Decides on each request. */
  meet: (url: string, body?: string) => Trouble | undefined = () => undefined;
  /** The last part of each path that was asked for, without the company's code. */
  readonly asked: string[] = [];
  /** Punches that the app has sent while they were still on their way. */
  readonly doubled: string[] = [];
  private onTheWay = new Set<string>();

  constructor(private readonly time: VirtualTime) {}

  /** The app was closed, and knows nothing of what it has sent. */
  forget(): void {
    this.onTheWay = new Set();
  }

  readonly exchange: Exchange = async (url, init) => {
    const { onTheWay } = this;
    const ids = /submit/i.test(url) ? [...(init.body ?? '').matchAll(PUNCH)].map(([, id]) => id!) : [];
    this.doubled.push(...ids.filter((id) => onTheWay.has(id)));
    for (const id of ids) onTheWay.add(id);
    const end = () => {
      for (const id of ids) onTheWay.delete(id);
    };
    init.signal.addEventListener('abort', end);
    return this.carry(url, init).finally(end);
  };

  private async carry(url: string, init: Parameters<Exchange>[1]): Promise<Reply> {
    this.asked.push(/([^/?]+)(?:\/sandbox)?(?:\?|$)/.exec(url)?.[1] ?? url);
    const { there = 100, back = 100, kind, instead, status = 200 } = this.meet(url, init.body) ?? {};
    await this.time.sleep(there);
    if (!this.isConnected) throw new Error('No network');
    if (kind === 'lost') return never();
    if (instead) return answer(status, JSON.stringify(instead));
    if (this.isFailing) return answer(500, '');

    const reply = await this.time.during(overHttp(url, init));
    await this.time.sleep(back);
    if (kind === 'answerLost') return never();
    if (kind === 'broken' || !this.isConnected) throw new Error('The connection broke');
    return kind === 'failed' ? answer(502, '<html>') : reply;
  }
}

/** Of a hundred requests, so many meet trouble. */
export const atRandom =
  ({ chance, one, between }: Random, percent: number) =>
  (): Trouble => {
    if (!chance(percent)) return { there: between(10, 300), back: between(10, 300) };
    const kind = one(['lost', 'answerLost', 'broken', 'failed', undefined] as const);
    return { kind, there: between(10, 40_000), back: between(10, 40_000) };
  };
