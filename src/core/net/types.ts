/** An entry of the URL catalogue, called with its arguments, gives one of these. */
export interface UrlBuilder {
  (apiBase: string, token: string): string;
  /** Its name in the catalogue. */
  entry?: string;
}

/** A back end may send a warning beside its data, or in place of them. */
export interface Answer<T = unknown> {
  data: T;
  warnMsg?: string;
}

export type OnSuccess<T> = (data: T) => void;

/**
 * `text` is missing when there is nothing to show (the session alert has taken over).
 * `useCache` is true when the caller may go on with its kept copy of the answer.
 */
export type OnError = (text?: string, useCache?: true) => void;

/** What the promise forms reject with. No `text`: show nothing. */
export class RequestError extends Error {
  readonly text?: string;
  readonly useCache?: true;
  readonly aborted?: true;
  /** The back end answered, and said no. */
  readonly refused?: true;
  /** The back end has nothing at this address. */
  readonly missing?: true;
  /** The session was over, so nothing was done. It says nothing about the request itself, which may be sent anew. */
  readonly expired?: true;
  /** The phone had no network from before the request until after it, so nothing has left it. */
  readonly unsent?: true;

  constructor(
    reason: {
      text?: string;
      useCache?: true;
      aborted?: true;
      refused?: true;
      missing?: true;
      expired?: true;
      unsent?: true;
    } = {},
  ) {
    super(reason.text ?? (reason.aborted ? 'aborted' : 'no answer'));
    this.name = 'RequestError';
    this.text = reason.text;
    this.useCache = reason.useCache;
    this.aborted = reason.aborted;
    this.refused = reason.refused;
    this.missing = reason.missing;
    this.expired = reason.expired;
    this.unsent = reason.unsent;
  }
}
