import { AppConfig } from '@/core/config';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { httpLog, localActionLog, wallClock, withoutAttachment } from '@/core/log';
import { session } from '@/core/session';
import { LoginOut, sessionExp } from '@/core/session/records';
import { AbortRequest, fetchRequest } from '@/host/http';
import type { HttpFailure } from '@/host/http/types';
import { isPage, isTransportFailure, judgeAnswer, judgeFailure } from './judge';
import { OfflineManager } from './offline';
import { inTurn } from './patience';
import { type Prepared, prepareGet, preparePost } from './prepare';
import { mayRepeat } from './repeats';
import { isAddressList, type Surroundings, surroundings } from './surroundings';
import { type Answer, type OnError, type OnSuccess, RequestError, type UrlBuilder } from './types';

const RETRY_MS = 3000;
const PUNCH = /submitEmployeeAttendanceDataBy/i;

const policy = new OfflineManager();

type Outcome = Answer | { error: RequestError; isSilent?: true };

/** One request on its way, from the call to its outcome. */
interface Flight extends Prepared {
  tag: string;
  /** As they were when it was sent; another tenant may be loaded before the answer. */
  surroundings: Surroundings;
  /** Somebody wants to know of a failure. */
  isHeard: boolean;
  /** Its failure is told at once, even where the tenant has marked the address as slow. */
  isUrgent: boolean;
  mayRepeat: boolean;
  /** Ends the flight with all its timers; whatever comes later is dropped. */
  end(outcome: Outcome): void;
  later(work: () => void, ms: number): void;
}

const flights = new Set<Flight>();

export const hasRequests = (): boolean => flights.size > 0;

async function exchange({ url, options, tag }: Flight): Promise<{ answer: unknown } | HttpFailure> {
  const start = Date.now();
  const log = (level: 'success' | 'error', message: unknown) => {
    const end = Date.now();
    const times = { startTime: wallClock(start), endTime: wallClock(end), duration: end - start };
    httpLog(`request/${session.logSource}`, level, message, url, { ...times, ...options });
  };
  try {
    const answer = await fetchRequest(url, options, tag);
    log('success', answer);
    return isPage(answer) ? { errorCode: 502 } : { answer };
  } catch (error) {
    const failure = error as HttpFailure;
    if (!failure.aborted) log('error', failure);
    return failure;
  }
}

function expire(flight: Flight): void {
  const { sessionId } = flight.surroundings.app;
  const hasRunOut = sessionExp(sessionId);
  try {
    // A login since this request was sent stays, and one that is under way has no session yet.
    if (!flight.isHeard || !sessionId || sessionId !== AppConfig.sessionId) return;
    if (!hasRunOut) {
      emit('SESSION_REFUSED');
      LoginOut();
    } else if (!session.isOfflineMode) emit('reLaunch');
  } finally {
    // No alert tells whoever has just sent something that it was in vain.
    const isLost = hasRunOut && !flight.mayRepeat;
    const text = isLost ? t('mobile.consts.sessionover') : undefined;
    flight.end({ error: new RequestError({ expired: true, text }) });
  }
}

function goOffline(flight: Flight, { errorCode }: HttpFailure): void {
  try {
    emit('SWITCH_OFFLINE_MODULE', 2);
    // Whoever listens has just set the reason.
    policy.setBackEndDown(!isTransportFailure(errorCode));
  } finally {
    flight.end({ error: new RequestError(), isSilent: true });
  }
}

function land(flight: Flight, answer: unknown): void {
  const { url, surroundings } = flight;
  const verdict = judgeAnswer(answer, url, surroundings);
  if (verdict.is === 'failed') flight.end({ error: verdict.error });
  else if (verdict.is === 'expired') expire(flight);
  else {
    flight.end({ data: verdict.data, warnMsg: verdict.warnMsg });
    if (!PUNCH.test(url)) return;
    import('./cardLog').then(({ postCardLog }) => postCardLog(url, verdict.payload)).catch(() => {});
  }
}

function fail(flight: Flight, failure: HttpFailure): void {
  const { url, options, surroundings } = flight;
  const request = JSON.stringify(withoutAttachment(url, options));
  localActionLog(`接口错误:${url}${JSON.stringify(failure)}${request}`);
  const verdict = judgeFailure(failure, url, surroundings);
  if (verdict.is === 'offline') goOffline(flight, failure);
  else if (verdict.is === 'slow' && !flight.isUrgent) {
    for (const ms of verdict.notices) flight.later(() => emit('SERVER_PROCESSING'), ms);
    flight.later(() => flight.end({ error: verdict.error }), verdict.delay);
  } else flight.end({ error: verdict.error });
}

/** A punch counts as it arrives. Phones stop an app for hours, which then finds every pause over. */
const comesTooLate = ({ url, options, surroundings }: Flight) =>
  PUNCH.test(url) && Date.now() - surroundings.now > 2 * options.timeOut;

async function fly(flight: Flight, isRepeatable = flight.mayRepeat): Promise<void> {
  const reply = await inTurn(flight.url, async () => (flights.has(flight) ? exchange(flight) : undefined));
  if (!reply || !flights.has(flight)) return;
  if (policy.isHoldonToOffline(flight.url)) flight.end({ error: new RequestError(), isSilent: true });
  else if ('answer' in reply) land(flight, reply.answer);
  else if (isTransportFailure(reply.errorCode) && isRepeatable && session.netinfo?.isConnected === false) {
    flight.later(() => (comesTooLate(flight) ? fail(flight, reply) : void fly(flight, false)), RETRY_MS);
  } else fail(flight, reply);
}

/** A request that is never sent again by itself, and carries the caller's correlation id. */
interface Once {
  id: string;
  isUrgent: boolean;
}

interface Call {
  prepare(surroundings: Surroundings): Prepared;
  mayRepeat: boolean;
}

function send(
  { prepare, mayRepeat }: Call,
  tag: string,
  report: (outcome: Outcome) => void,
  isHeard = true,
  once?: Once,
): void {
  const now = { ...surroundings(), ...(once && { correlationId: once.id }) };
  const timers: ReturnType<typeof setTimeout>[] = [];
  const flight: Flight = {
    ...prepare(now),
    surroundings: now,
    tag,
    isHeard,
    isUrgent: once?.isUrgent ?? false,
    mayRepeat: mayRepeat && !once,
    end(outcome) {
      if (!flights.delete(flight)) return;
      timers.forEach(clearTimeout);
      report(outcome);
    },
    later: (work, ms) => timers.push(setTimeout(work, ms)),
  };
  flights.add(flight);
  void fly(flight);
}

const fromGet = (builder: UrlBuilder): Call => ({
  prepare: (now) => prepareGet(builder(now.app.apiAddress, now.app.sessionId), now),
  mayRepeat: mayRepeat(builder, 'GET'),
});

const fromPost = (builder: UrlBuilder, body: unknown, target?: string): Call => ({
  prepare: (now) => preparePost(builder(now.app.apiAddress, now.app.sessionId), body, target, now),
  mayRepeat: mayRepeat(builder, 'POST', body),
});

/** For callers that expect no warning: the person still gets to see one. */
function dataOf<T>({ data, warnMsg }: Answer): T {
  if (warnMsg) emit('SERVER_WARNING', warnMsg);
  return data as T;
}

const toCallbacks =
  <T>(onSuccess: OnSuccess<T>, onError?: OnError) =>
  (outcome: Outcome) => {
    if ('data' in outcome) onSuccess(dataOf(outcome));
    else if (!outcome.isSilent) onError?.(outcome.error.text, outcome.error.useCache);
  };

const toPromise = <T>(take: (answer: Answer) => T, start: (report: (outcome: Outcome) => void) => void) =>
  new Promise<T>((resolve, reject) => {
    start((outcome) => ('data' in outcome ? resolve(take(outcome)) : reject(outcome.error)));
  });

/** Without `onError` the request is not sent, save for the tenant address lists. */
export function GET<T>(builder: UrlBuilder, onSuccess: OnSuccess<T>, onError?: OnError, tag = ''): void {
  if (!onError && !isAddressList(builder(AppConfig.apiAddress, AppConfig.sessionId))) return;
  send(fromGet(builder), tag, toCallbacks(onSuccess, onError));
}

/** `target` is a path on a tenant's server that the cloud forwarding service is to call. */
export function POST<T>(
  builder: UrlBuilder,
  body: unknown,
  onSuccess: OnSuccess<T>,
  onError?: OnError,
  tag = '',
  target?: string,
): void {
  send(fromPost(builder, body, target), tag, toCallbacks(onSuccess, onError), onError !== undefined);
}

/** Always settles, also where callbacks stay silent: then with an error without text. */
export function get<T>(builder: UrlBuilder, tag = ''): Promise<T> {
  return toPromise(dataOf<T>, (report) => send(fromGet(builder), tag, report));
}

export function post<T>(builder: UrlBuilder, body: unknown, tag = '', target?: string): Promise<T> {
  return toPromise(dataOf<T>, (report) => send(fromPost(builder, body, target), tag, report));
}

const whole = <T>(answer: Answer) => answer as Answer<T>;

/** Hands over the back end's warning with the data; showing it is up to the caller. */
export function getAnswer<T>(builder: UrlBuilder, tag = ''): Promise<Answer<T>> {
  return toPromise(whole<T>, (report) => send(fromGet(builder), tag, report));
}

export function postAnswer<T>(
  builder: UrlBuilder,
  body: unknown,
  tag = '',
  target?: string,
): Promise<Answer<T>> {
  return toPromise(whole<T>, (report) => send(fromPost(builder, body, target), tag, report));
}

/** For orders that move money: sent exactly once, under the order's id, and never cancelled. */
export function postOnce<T>(builder: UrlBuilder, body: unknown, orderId: string): Promise<T> {
  return postOnceAnswer(builder, body, orderId).then(dataOf<T>);
}

/** The same, with the back end's warning. */
export function postOnceAnswer<T>(
  builder: UrlBuilder,
  body: unknown,
  id: string,
  { target, isUrgent = true }: { target?: string; isUrgent?: boolean } = {},
): Promise<Answer<T>> {
  return toPromise(whole<T>, (report) =>
    send(fromPost(builder, body, target), '', report, true, { id, isUrgent }),
  );
}

/** Cancels the requests sent under that tag, also those that wait to be sent again. Their callbacks stay silent. */
export function ABORT(tag: string): void {
  if (!tag) return;
  for (const flight of [...flights]) {
    if (flight.tag === tag) flight.end({ error: new RequestError({ aborted: true }), isSilent: true });
  }
  AbortRequest(tag);
}
