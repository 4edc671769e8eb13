import { request } from 'node:http';
import { createTransport } from './transport';

/** Real requests: the framework puts a stand-in in the place of `fetch`. */
const transport = createTransport(
  (url, { body, ...options }) =>
    new Promise((resolve, reject) => {
      const sent = request(url, options, (response) => {
        const status = response.statusCode ?? 0;
        const text = async () => {
          const parts: Buffer[] = [];
          for await (const part of response) parts.push(part);
          return Buffer.concat(parts).toString('utf8');
        };
        resolve({ ok: status >= 200 && status < 300, status, text });
      });
      sent.on('error', reject);
      sent.end(body);
    }),
);

export const { AbortRequest } = transport;

/** How many requests wait for their answers. */
export let waiting = 0;

export const network = {
  /** Every request so far, as "METHOD url body". */
  sent: [] as string[],
  /** While set, an answer that has arrived is handed over only when this resolves. */
  hold: undefined as ((url: string) => Promise<void> | undefined) | undefined,
};

export const fetchRequest: typeof transport.fetchRequest = async (url, options, ...rest) => {
  waiting += 1;
  network.sent.push(`${options.method} ${url} ${options.body ?? ''}`.trim());
  try {
    return await transport.fetchRequest(url, options, ...rest);
  } finally {
    waiting -= 1;
    if (network.hold) await network.hold(url);
  }
};
