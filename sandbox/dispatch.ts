/*
 * Leads a received request to its endpoint and wraps the outcome as an answer. `handle` finds the
 * route, checks the signature unless the level is `anyone`, looks up the caller for the two
 * signed-in levels, and only then runs the endpoint. `answer` turns a Refusal from any of these
 * steps into `result: false` and lets other errors through. Both fill the log entry as they go.
 */
import { services } from './services';
import type { State } from './state';
import {
  Bare,
  bare,
  type Call,
  type Endpoints,
  languageFrom,
  Refusal,
  router,
  type SignedInCall,
} from './wire/endpoint';
import { caller, checkSignature, Intruder } from './wire/gate';
import { gateway } from './wire/gateway';
import { type Entry, tell } from './wire/log';
import { joined } from './wire/service';

const endpoints = (level: 'anyone' | 'signed' | 'halfSignedIn' | 'signedIn') =>
  joined<Endpoints<SignedInCall>[string]>(services.map((service) => service[level]));
/**
 * Forwarded endpoints are reached through the gateway at the `signedIn` level, so they too run
 * only after the signature and caller checks.
 */
const tables = {
  anyone: endpoints('anyone'),
  signed: endpoints('signed'),
  halfSignedIn: endpoints('halfSignedIn'),
  signedIn: joined([endpoints('signedIn'), gateway(joined(services.map(({ forwarded }) => forwarded)))]),
};
// One path at two levels is a mistake as well.
joined(Object.values(tables));
const find = router(tables);

export interface Received {
  method: string;
  /** Path and query, as they came. */
  url: string;
  headers: Call['headers'];
  body: string;
  at: Date;
}

/**
 * JSON is tried first whatever the content type says; the header matters only once parsing has
 * failed. An empty body gives `undefined`.
 */
function parsed({ body, headers }: Received): unknown {
  if (!body) return undefined;
  try {
    return JSON.parse(body);
  } catch {
    // A page's form. Command-line tools name this type for JSON as well.
    if (!headers['content-type']?.includes('form-urlencoded')) throw new Intruder('The body is not JSON');
    return Object.fromEntries(new URLSearchParams(body));
  }
}

/** Some addresses end in the slash that their paths begin with. */
export const pathOf = (url: string) => url.split('?', 1)[0]!.replace(/\/{2,}/g, '/');

/**
 * The path values stay empty here, and `handle` fills them from the route. If a query repeats a
 * name, the last value wins.
 */
export function callOf(received: Received, state: State): Call {
  const { url, headers, at } = received;
  return {
    state,
    at,
    origin: `http://${headers.host}`,
    headers,
    language: languageFrom(headers),
    path: {},
    query: Object.fromEntries(new URLSearchParams(url.split('?', 2)[1])),
    body: parsed(received),
  };
}

async function handle(received: Received, state: State, entry: Entry): Promise<Bare> {
  const { method, url, headers, body } = received;
  const key = `${method} ${pathOf(url)}`;
  const route = find(key);
  if (!route) throw new Intruder(`The sandbox has no ${key}`);
  const { level, path } = route;
  if (level !== 'anyone') checkSignature(method, url, body, headers);

  const call: Partial<SignedInCall> & Call = { ...callOf(received, state), path };
  // Noted before the caller is looked up, so the log has the body even if that step fails.
  entry.body = call.body;
  if (level === 'halfSignedIn' || level === 'signedIn') {
    const { tenant, person, half } = caller(state, headers);
    entry.loginName = person.loginName;
    // Somebody half signed in gets no further than the `halfSignedIn` endpoints.
    if (half && level === 'signedIn') {
      throw new Intruder('Signed in, but the password has to change, or the phone to be accepted, first');
    }
    Object.assign(call, { tenant, person, half });
  }
  // The tables of the other levels hold no endpoint that asks who calls.
  const data = await route.handle(call as SignedInCall);
  // A picture or file goes out as it is, without the `result` wrapper.
  if (data instanceof Bare) return data;
  // Paths under `/smsgateway/` carry their result in `info`, the others in `data`.
  return bare(pathOf(url).startsWith('/smsgateway/') ? { result: true, info: data } : { result: true, data });
}

/** What the back end answers; a refusal is an answer too. */
export async function answer(received: Received, state: State, entry: Entry): Promise<Bare> {
  try {
    return await handle(received, state, entry);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    // The language comes from the headers because a refusal can occur before there is a call to
    // ask.
    const text = typeof error.text === 'string' ? error.text : error.text[languageFrom(received.headers)];
    entry.note = text;
    // An ordinary refusal is only noted; an Intruder also marks the entry as wrong and is
    // reported.
    if (error instanceof Intruder) {
      entry.isWrong = true;
      tell(`refused ${received.method} ${pathOf(received.url)}: ${text}`);
    }
    return bare({ result: false, errorMsg: text });
  }
}
