export { ABORT, GET, get, getAnswer, POST, post, postAnswer, postOnce, postOnceAnswer } from './request';
export { type Answer, RequestError, type UrlBuilder } from './types';
