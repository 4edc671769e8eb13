import { useLayoutEffect, useReducer, useState } from 'react';
import { AppConfig } from '@/core/config';
import { ABORT, RequestError } from '@/core/net';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';
import { keepAnswer, keptAnswer } from './keptAnswers';

export interface Call {
  /** For the request: it is cancelled as soon as nobody waits for its answer. */
  tag: string;
  /** The person wants it new, past the back end's caches. */
  isFresh: boolean;
}

export interface Source<In, Out> {
  load(inputs: In, call: Call): Promise<Out>;
  /** Keeps the last answer on the phone under this name, and shows it until the new one has come. */
  keepAs?: string;
  /** For answers that others share: told of each one that is shown, also the kept one. */
  onData?(data: Out): void;
  /** `isFresh`: the person has asked for it, and waits. */
  onError?(error: unknown, isFresh: boolean): void;
}

export interface Found<Out> {
  /** Belongs to exactly the inputs at hand, and stays while it is asked for anew. */
  data?: Out;
  /** Why the last call failed. */
  error?: unknown;
  isLoading: boolean;
}

/** Answers also depend on whose they are and in which language; another release may read them differently. */
export const keyOf = (inputs: unknown) =>
  JSON.stringify([
    getHomeCompanyCode(),
    session.loginResponseData?.UserID,
    AppConfig.appLanguage,
    AppConfig.appVersion,
    inputs,
  ]);

let calls = 0;

/**
 * A loader that answers for its latest inputs only. An answer for earlier ones is dropped, whenever it comes, and a
 * call that was aborted reports nothing.
 */
export class Latest<In, Out> {
  private key = '';
  private tag = '';
  private found: Found<Out> = { isLoading: false };
  private call?: Promise<void>;

  constructor(
    public source: Source<In, Out>,
    private readonly onChange: () => void = () => {},
  ) {}

  /** What is known for these inputs; undefined when others were asked about last. */
  about(inputs: In): Found<Out> | undefined {
    return this.key === keyOf(inputs) ? this.found : undefined;
  }

  /** Settles when the call is over, whatever has become of it. */
  ask(inputs: In, isFresh = false): Promise<void> {
    this.call = this.load(inputs, isFresh);
    return this.call;
  }

  /** Waits for the answer to these inputs, and asks once more if it had failed. Undefined when it can't be had. */
  async settled(inputs: In): Promise<Out | undefined> {
    if (this.about(inputs)?.error !== undefined) void this.ask(inputs);
    for (let awaited: unknown; awaited !== this.call; ) {
      awaited = this.call;
      await awaited;
    }
    const found = this.about(inputs);
    return found?.error === undefined ? found?.data : undefined;
  }

  private async load(inputs: In, isFresh: boolean): Promise<void> {
    const { source } = this;
    const { keepAs } = source;
    const key = keyOf(inputs);
    const known = this.about(inputs)?.data ?? (keepAs ? keptAnswer<Out>(keepAs, key) : undefined);
    this.stop();
    const tag = `latest ${++calls}`;
    this.key = key;
    this.tag = tag;
    this.show({ data: known, isLoading: true });

    let outcome: Found<Out>;
    try {
      outcome = { data: await source.load(inputs, { tag, isFresh }), isLoading: false };
    } catch (error) {
      const isAborted = error instanceof RequestError && error.aborted;
      outcome = { data: known, error: isAborted ? undefined : error, isLoading: false };
    }
    if (tag !== this.tag) return;
    this.tag = '';
    // Somebody else has signed in since.
    if (key !== keyOf(inputs)) return;
    this.show(outcome);
    if (outcome.error !== undefined) source.onError?.(outcome.error, isFresh);
    else if (keepAs) keepAnswer(keepAs, key, outcome.data);
  }

  /** Nobody waits for the answer any more. What is known stays. */
  stop(): void {
    ABORT(this.tag);
    this.tag = '';
    this.found = { ...this.found, isLoading: false };
  }

  private show(found: Found<Out>): void {
    const isNew = found.data !== undefined && found.data !== this.found.data;
    this.found = found;
    if (isNew) this.source.onData?.(found.data!);
    this.onChange();
  }
}

/** The same for a component, which asks anew whenever the inputs change. Without inputs there is nothing to ask. */
export function useLatest<In, Out>(
  inputs: In | undefined,
  source: Source<In, Out>,
): Found<Out> & { reload(isFresh?: boolean): Promise<void>; settled(): Promise<Out | undefined> } {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [latest] = useState(() => new Latest(source, redraw));
  latest.source = source;

  // Before the first picture, so that it already shows a kept answer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal inputs are the same question
  useLayoutEffect(() => {
    if (inputs === undefined) return;
    void latest.ask(inputs);
    return () => latest.stop();
  }, [latest, inputs === undefined ? undefined : keyOf(inputs)]);

  const found = inputs === undefined ? { isLoading: false } : (latest.about(inputs) ?? { isLoading: true });
  return {
    ...found,
    settled: async () => (inputs === undefined ? undefined : latest.settled(inputs)),
    reload: async (isFresh = true) => (inputs === undefined ? undefined : latest.ask(inputs, isFresh)),
  };
}
