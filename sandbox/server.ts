/*
 * Runs the sandbox as an HTTP server. A request is first offered to the control commands, then to
 * the files of the web app if there is a folder for them, and only then answered as the app's own
 * call. Such a call may meet a planned fault, which delays, replaces, spoils or cuts off the
 * answer, and it is written to the log before the answer leaves. Errors on the way end up in one
 * place, which answers with status 500 if it still can.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { Control } from './control';
import { answer, pathOf, type Received } from './dispatch';
import { Bare } from './wire/endpoint';
import { insteadOf } from './wire/faults';
import { type Entry, tell } from './wire/log';
import { spoil } from './wire/spoil';
import { serveFile } from './wire/web';

interface SandboxOptions {
  /** 0: any free port. */
  port: number;
  /** Only this machine can connect, unless another address is given. */
  host?: string;
  /** A folder with the built browser app, served from the same origin. */
  web?: string;
}

export interface Sandbox {
  url: string;
  close(): Promise<void>;
}

/**
 * In bytes, counted while the body arrives, so that a larger one is not collected first.
 */
const largestBody = 64 * 1024 * 1024;

async function receive(request: IncomingMessage): Promise<Received> {
  // Taken before the body is read, so the logged duration includes the upload.
  const at = new Date();
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    if (size > largestBody) throw new Error('The request is too large');
    parts.push(part);
  }
  const headers = Object.entries(request.headers).map(([name, value]) => [name, value?.toString()]);
  // The parts are joined before decoding, because a character of several bytes may be split
  // between two of them.
  return {
    method: request.method ?? 'GET',
    url: request.url ?? '/',
    headers: Object.fromEntries(headers),
    body: Buffer.concat(parts).toString('utf8'),
    at,
  };
}

/** The app may come from another origin: its own development server. */
function allowAllOrigins(request: IncomingMessage, response: ServerResponse): void {
  // These headers are set before anything is sent, so that whatever answer follows carries them,
  // errors included.
  response.setHeader('Access-Control-Allow-Origin', '*');
  const asked = request.headers['access-control-request-headers'];
  if (asked) response.setHeader('Access-Control-Allow-Headers', asked);
  response.setHeader('Access-Control-Max-Age', '600');
}

function send(response: ServerResponse, { status, type, headers, content }: Bare): void {
  response.writeHead(status, { 'Content-Type': type, 'Cache-Control': 'no-store', ...headers });
  response.end(content);
}

/** Breaks off within the answer: a browser silently repeats a request whose connection ends before it. */
function breakOff(response: ServerResponse): void {
  response.writeHead(200, { 'Content-Length': 1000 });
  // Destroyed only once the first byte has been written. The client was promised 1000 bytes and
  // gets one, so it sees an answer that fails halfway.
  response.write('{', () => response.destroy());
}

export async function startSandbox({ port, host = '127.0.0.1', web }: SandboxOptions): Promise<Sandbox> {
  const control = new Control();

  async function serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    allowAllOrigins(request, response);
    // The latter only asks whether there is somebody.
    if (request.method === 'OPTIONS' || request.method === 'HEAD') {
      response.writeHead(204).end();
      return;
    }
    const received = await receive(request);
    const { method, url, at } = received;
    // Commands come before the faults and the log: they neither use up a fault nor appear among
    // the app's calls.
    const command = control.run(received);
    if (command) {
      send(response, command);
      return;
    }
    if (web && method === 'GET' && serveFile(web, pathOf(url), response)) return;

    const entry: Entry = {
      at: at.toISOString(),
      method,
      url,
      tenant: received.headers.tenant,
      status: 200,
      ms: 0,
    };
    // A request that is handled late still belongs to what was there when it came.
    const { state } = control;
    const fault = control.faults.take(url);
    // With these two kinds the request takes effect before the delay, so the app may give up on
    // something that has been done. With others the delay comes first.
    const handledFirst = fault?.kind === 'late' || fault?.kind === 'lost';
    if (fault?.ms && !handledFirst) await wait(fault.ms, undefined, { ref: false });
    // Where the fault brings its own answer, the request is not handled at all.
    let result = (fault && insteadOf(fault)) ?? (await answer(received, state, entry));
    if (fault?.ms && handledFirst) await wait(fault.ms, undefined, { ref: false });
    if (fault?.kind === 'late' && fault.status) result = new Bare('', undefined, fault.status);
    if (fault?.kind === 'spoil') {
      // The seed and the path go in together, so different paths are spoiled from different seeds.
      const { reply, changes } = spoil(result, `${fault.seed ?? 1} ${pathOf(url)}`);
      result = reply;
      entry.spoiled = changes;
    }
    control.log.add({ ...entry, status: result.status, ms: Date.now() - at.getTime(), fault: fault?.kind });
    if (fault?.kind === 'lost') breakOff(response);
    else send(response, result);
  }

  const server = createServer((request, response) => {
    serve(request, response).catch((error: unknown) => {
      tell(`${request.method} ${request.url} failed: ${error instanceof Error ? error.stack : error}`);
      // Once the headers are out the status can't change any more; breaking the connection is the
      // only way left to show the failure.
      if (response.headersSent) response.destroy();
      else send(response, new Bare('', undefined, 500));
    });
  });
  // Closing a connection just as a busy client uses it again would look like a lost network.
  server.keepAliveTimeout = 0;
  // A port that is already in use arrives as an error event, not as an exception: without this
  // listener the start would not fail properly.
  await new Promise<void>((ready, failed) => {
    server.once('error', failed);
    server.listen(port, host, ready);
  });
  // An address that stands for all interfaces is nothing to connect to, so the URL names
  // localhost. The port is read from the server because 0 lets the system choose one.
  const local = ['127.0.0.1', '0.0.0.0', '::1', '::'].includes(host);
  return {
    url: `http://${local ? 'localhost' : host}:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((closed) => {
        // First no new connections, then an end to the open ones: the callback waits until the
        // last has gone.
        server.close(() => closed());
        server.closeAllConnections();
      }),
  };
}
