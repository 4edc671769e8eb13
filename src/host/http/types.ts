/** What the transport sends; `timeOut` is in milliseconds on every platform. */
export interface RequestOptions {
  method: 'GET' | 'POST';
  timeOut: number;
  headers?: Record<string, string>;
  body?: string;
  /** For the log of requests. */
  tenant?: string;
}

/**
 * Why a request has no answer: an HTTP status from 300 up, 10000 when the server could not be reached
 * or the connection broke, 10001 when the time was up.
 */
export interface HttpFailure {
  errorCode: number;
  /** A text from the server, when it sent one. */
  errorMsg?: string;
  /** Cancelled by `AbortRequest`. */
  aborted?: true;
}

export interface HttpHost {
  /**
   * Resolves with the parsed answer (the bare text when it is not JSON) or rejects with an `HttpFailure`.
   * `retryCount` more attempts follow a transport failure; requests with the same `queueName` go one after another.
   */
  fetchRequest(
    url: string,
    options: RequestOptions,
    tag?: string,
    retryCount?: number,
    queueName?: string,
  ): Promise<unknown>;
  /** Cancels every running request of that tag; nothing happens when there is none. */
  AbortRequest(tag: string): void;
}
