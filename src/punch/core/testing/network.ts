import { request } from 'node:http';
import type { Exchange } from '@/host/http.transport';
import type { Random } from './random';
import type { VirtualTime } from './virtualTime';

type Reply = Awaited<ReturnType<Exchange>>;

const never = () => new Promise<never>(() => {});

function overHttp(url: string, { body, signal: _, ...options }: Parameters<Exchange>[1]): Promise<Reply> {
  return new Promise((resolve, reject) => {
    const sent = request(url, options, async (response) => {
      const parts: Buffer[] = [];
      for await (const part of response) parts.push(part);
      const text = Buffer.concat(parts).toString('utf8');
      const status = response.statusCode ?? 0;
      resolve({ ok: status < 300, status, text: async () => text });
    });
    sent.on('error', reject);
    sent.end(body);
  });
}

/** The way between a simulated phone and the sandbox. */
export class Network {
  isConnected = true;
  /** The back end answers nothing but errors. */
  isFailing = false;
  /** Of a hundred requests, so many meet trouble. */
  trouble = 0;

  constructor(
    private readonly time: VirtualTime,
    private readonly random: Random,
  ) {}

  readonly exchange: Exchange = async (url, init) => {
    const { random, time } = this;
    const isTroubled = random.chance(this.trouble);
    const fate = isTroubled
      ? random.one(['lost', 'late', 'answerLost', 'broken', 'failed'] as const)
      : 'fine';
    await time.sleep(fate === 'late' ? random.between(1000, 40_000) : random.between(10, 300));
    if (!this.isConnected) throw new Error('No network');
    if (fate === 'lost') return never();
    if (this.isFailing) return { ok: false, status: 500, text: async () => '' };

    const reply = await time.during(overHttp(url, init));
    await time.sleep(isTroubled ? random.between(10, 40_000) : random.between(10, 300));
    if (fate === 'answerLost') return never();
    if (fate === 'broken' || !this.isConnected) throw new Error('The connection broke');
    return fate === 'failed' ? { ok: false, status: 502, text: async () => '<html>' } : reply;
  };
}
