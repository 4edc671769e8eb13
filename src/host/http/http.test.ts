/*
 * Runs requests against a server on this machine, whose behaviour each test sets through `answer`:
 * what is sent, how replies are parsed, and how refusals, broken connections, time-outs and
 * cancelling come out. The last test needs no server; it gives the transport a function for the
 * network and a fake clock, to follow a queue through a retry.
 */
import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AbortRequest, fetchRequest } from '.';
import { createTransport } from './transport';

let server: Server;
let url = '';
let answer: RequestListener;

beforeEach(async () => {
  // The arrow looks `answer` up at each request, so a test can set it after the server has
  // started.
  server = createServer((request, response) => answer(request, response));
  // Port 0 lets the system pick a free one, which `address()` then tells.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
});
afterEach(() => {
  // `close` alone lets busy connections live on, such as the one whose answer is never finished in
  // the time-out test.
  server.closeAllConnections();
  server.close();
});

const options = { method: 'GET', timeOut: 5000 } as const;

test('sends the request as it is given and hands on the parsed answer', async () => {
  answer = async (request, response) => {
    const parts: Buffer[] = [];
    for await (const part of request) parts.push(part as Buffer);
    const body = Buffer.concat(parts).toString('utf8');
    response.end(JSON.stringify({ method: request.method, sign: request.headers.sign, body }));
  };
  // The name takes three bytes in UTF-8, so a body sent or read in another encoding would not
  // match.
  const sent = { ...options, method: 'POST', headers: { sign: 'abc' }, body: '{"name":"张"}' } as const;
  expect(await fetchRequest(url, sent)).toEqual({ method: 'POST', sign: 'abc', body: sent.body });
});

test.each([
  ['an empty answer', 200, '', ''],
  ['a page in place of an answer', 200, '<html>', '<html>'],
  ['an answer with a byte-order mark', 200, '\uFEFF{"a":1}', { a: 1 }],
])('%s comes through', async (_, status, text, expected) => {
  answer = (_request, response) => response.writeHead(status).end(text);
  expect(await fetchRequest(url, options)).toEqual(expected);
});

test.each([
  ['{"errorMsg":"No such user"}', 'No such user'],
  ['{"Message":"Denied"}', 'Denied'],
  ['<html><h1>502</h1></html>', undefined],
  ['', undefined],
])('a refusing status carries what the server says: %s', async (text, errorMsg) => {
  answer = (_request, response) => response.writeHead(502).end(text);
  await expect(fetchRequest(url, options)).rejects.toEqual({ errorCode: 502, errorMsg });
});

test.each([
  ['before the answer', 10000, (() => server.closeAllConnections()) as RequestListener],
  [
    'within the answer',
    10000,
    ((_request, response) => {
      // Promises 100 bytes but sends one, so the status arrives and the reading of the body fails.
      response.writeHead(200, { 'Content-Length': 100 });
      // Destroying waits for the callback, so that the first byte is written out before the
      // connection goes.
      response.write('{', () => response.destroy());
    }) as RequestListener,
  ],
])('a connection that breaks %s is a failure of the transport', async (_, errorCode, breakOff) => {
  answer = breakOff;
  await expect(fetchRequest(url, options)).rejects.toEqual({ errorCode });
});

test('the time-out also counts while the answer is coming in', async () => {
  answer = (_request, response) => {
    response.writeHead(200);
    // Without an `end` the body stays open, and only the timer can settle the request.
    response.write('{');
  };
  await expect(fetchRequest(url, { ...options, timeOut: 100 })).rejects.toEqual({ errorCode: 10001 });
});

test('AbortRequest ends every request of its tag and no other', async () => {
  const held: (() => void)[] = [];
  const allIn = new Promise<void>((resolve) => {
    answer = (_request, response) => {
      // `push` returns the new length, so `allIn` resolves with the third request. Aborting
      // earlier could hit one that has not reached the server.
      if (held.push(() => response.end('1')) === 3) resolve();
    };
  });
  const own = [fetchRequest(url, options, 'search'), fetchRequest(url, options, 'search')];
  const other = fetchRequest(url, options, 'other');
  await allIn;
  AbortRequest('search');
  for (const one of own) await expect(one).rejects.toMatchObject({ aborted: true });
  // The aborted two are released as well, but only the third still has a caller, who gets the text
  // `1` as a number.
  for (const release of held) release();
  expect(await other).toBe(1);
});

test('a queue sends one after another, and tries again what was lost', async () => {
  jest.useFakeTimers();
  const sent: string[] = [];
  const queue = createTransport(async (address) => {
    // Only the very first call fails, so 'first' is sent twice before 'second' has its turn.
    if (sent.push(address) === 1) throw new Error('lost');
    return { ok: true, status: 200, text: async () => address };
  });
  const send = (address: string) => queue.fetchRequest(address, options, '', 1, 'log');
  const answers = Promise.all([send('first'), send('second')]);
  // Goes well past the pause of 3000 ms before the retry; the async form also lets promises settle
  // between timers.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await answers).toEqual(['first', 'second']);
  expect(sent).toEqual(['first', 'first', 'second']);
  jest.useRealTimers();
});
