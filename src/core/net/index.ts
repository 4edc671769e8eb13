export { ABORT, GET, get, POST, post } from './request';
export { type OnError, type OnSuccess, RequestError, type UrlBuilder } from './types';
