import { type OnError, type OnSuccess, RequestError, type UrlBuilder } from './types';

export * from './types';

/** Without `onError` the request is not sent. */
export function GET<T>(_builder: UrlBuilder, _onSuccess: OnSuccess<T>, onError?: OnError, _tag = ''): void {
  onError?.();
}

/** `target` is a path on a tenant server that the cloud forwarding service is to call. */
export function POST<T>(
  _builder: UrlBuilder,
  _body: unknown,
  _onSuccess: OnSuccess<T>,
  onError?: OnError,
  _tag = '',
  _target?: string,
): void {
  onError?.();
}

/** Cancels the requests sent under that tag, also those that wait to be sent again. */
export function ABORT(_tag: string): void {}

export function get<T>(_builder: UrlBuilder, _tag = ''): Promise<T> {
  return Promise.reject(new RequestError());
}

export function post<T>(_builder: UrlBuilder, _body: unknown, _tag = '', _target?: string): Promise<T> {
  return Promise.reject(new RequestError());
}
