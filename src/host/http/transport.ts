/*
 * Adds parsing, time-outs, cancelling, retries and queues to a bare exchange of request and reply.
 * `fetchRequest` lists the request under its tag and starts `persist`, at once or behind the last
 * one of its queue. `persist` makes one `attempt` after another, and each of them sets `answer`
 * against a timer and `AbortRequest`. Failures reach the caller as plain `HttpFailure` objects.
 */
import type { HttpFailure, HttpHost, RequestOptions } from './types';

interface Reply {
  ok: boolean;
  status: number;
  text(): Promise<string>;
}

/** One exchange with the server; rejects when there is no reply. */
export type Exchange = (
  url: string,
  init: { method: string; headers: Record<string, string>; body?: string; signal: AbortSignal },
) => Promise<Reply>;

/**
 * `cancel` belongs to the attempt under way and is replaced by the next one, while the flag stays
 * and also stops a request that is queued or pausing.
 */
interface Running {
  isCancelled: boolean;
  cancel(): void;
}

const unreachable: HttpFailure = { errorCode: 10000 };
const timedOut: HttpFailure = { errorCode: 10001 };
/**
 * Has the code of `unreachable`, so `persist` can't tell the two apart by it and looks at
 * `isCancelled` as well.
 */
const aborted: HttpFailure = { errorCode: 10000, aborted: true };

const RETRY_PAUSE_MS = 3000;

const isFailure = (error: unknown): error is HttpFailure =>
  typeof error === 'object' && error !== null && 'errorCode' in error;

function parse(text: string): unknown {
  try {
    // Browsers take the byte-order mark away, phones leave it.
    return JSON.parse(text.replace(/^\uFEFF/, ''));
  } catch {
    return text;
  }
}

/** What the server says about its refusal; an error page is nothing to read out. */
function messageOf(text: string): string | undefined {
  const answer = parse(text);
  // Plain text counts if it has 1 to 200 characters and no `<`: `Denied` is passed on, `<html>` is
  // not.
  if (typeof answer === 'string') return /^[^<]{1,200}$/.test(answer) ? answer : undefined;
  // The answer may be JSON's `null`, which can't be destructured.
  const { errorMsg, message, Message } = (answer ?? {}) as Record<string, unknown>;
  return [errorMsg, message, Message].find((one): one is string => typeof one === 'string' && one !== '');
}

/** The transport on top of the platform's own way to exchange a request for a reply. */
export function createTransport(exchange: Exchange): HttpHost {
  const running = new Map<string, Set<Running>>();
  const queues = new Map<string, Promise<unknown>>();

  async function answer(url: string, options: RequestOptions, signal: AbortSignal): Promise<unknown> {
    const { method, headers, body } = options;
    const reply = await exchange(url, {
      method,
      headers: {
        ...(body !== undefined && { 'Content-Type': 'application/json;charset=UTF-8' }),
        ...headers,
      },
      body,
      signal,
    });
    // Read before the status is looked at, since a refusal carries its message in the body.
    const text = await reply.text();
    if (reply.ok) return parse(text);
    const failure: HttpFailure = { errorCode: reply.status, errorMsg: messageOf(text) };
    throw failure;
  }

  /** Settles when the time is up or the request is cancelled, even where the platform is slow to let go of it. */
  function attempt(url: string, options: RequestOptions, request: Running): Promise<unknown> {
    return new Promise((resolve, reject) => {
      const controller = new AbortController();
      const giveUp = (failure: HttpFailure) => {
        // The first rejection counts. Aborting makes the exchange fail too, which would otherwise
        // come out as `unreachable`.
        reject(failure);
        controller.abort();
      };
      // Cleared only when `answer` settles, so the time for reading the body counts too.
      const timer = setTimeout(() => giveUp(timedOut), options.timeOut);
      request.cancel = () => giveUp(aborted);
      answer(url, options, controller.signal)
        .then(resolve, (error: unknown) => reject(isFailure(error) ? error : unreachable))
        .finally(() => clearTimeout(timer));
    });
  }

  async function persist(
    url: string,
    options: RequestOptions,
    retries: number,
    request: Running,
  ): Promise<unknown> {
    // `left` counts the retries after the first attempt: with 1, a lost request is sent at most
    // twice.
    for (let left = retries; ; left -= 1) {
      // Catches a cancel that came in the queue or during the pause, when no attempt was there to
      // end. The caller hears of it only at this point.
      if (request.isCancelled) throw aborted;
      try {
        return await attempt(url, options, request);
      } catch (error) {
        const { errorCode } = error as HttpFailure;
        // A refusal such as 502 is an answer and is thrown at once; only what was lost is tried
        // again.
        const isLost = errorCode === unreachable.errorCode || errorCode === timedOut.errorCode;
        if (!isLost || left <= 0 || request.isCancelled) throw error;
        await new Promise((resolve) => setTimeout(resolve, RETRY_PAUSE_MS));
      }
    }
  }

  return {
    async fetchRequest(url, options, tag = '', retryCount = 0, queueName = '') {
      const request: Running = { isCancelled: false, cancel() {} };
      const own = running.get(tag) ?? new Set();
      running.set(tag, own.add(request));
      const work = () => persist(url, options, retryCount, request);
      const result = queueName ? (queues.get(queueName) ?? Promise.resolve()).then(work) : work();
      // The queue remembers its last request with the failure swallowed, or one that failed would
      // keep all later ones from being sent. Retries are part of `result`, so the next one waits
      // for them too.
      if (queueName)
        queues.set(
          queueName,
          result.catch(() => {}),
        );
      try {
        return await result;
      } finally {
        own.delete(request);
        // The last request of a tag takes the set with it, so that the map doesn't grow with every
        // tag used.
        if (own.size === 0 && running.get(tag) === own) running.delete(tag);
      }
    },

    AbortRequest(tag) {
      // Requests sent without a tag share the default one, and so form a group of their own.
      for (const request of running.get(tag) ?? []) {
        request.isCancelled = true;
        request.cancel();
      }
    },
  };
}
