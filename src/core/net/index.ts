export { ABORT, GET, get, getAnswer, POST, post, postAnswer, postOnce, postOnceAnswer } from './request';
export { type Answer, type OnError, type OnSuccess, RequestError, type UrlBuilder } from './types';
