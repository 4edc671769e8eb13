import { t } from '@/core/i18n';
import { readFlag, readText, readTexts } from '@/core/read';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';
import type { HttpFailure } from '@/host/http/types';
import { OfflineManager } from './offline';
import { isAddressList, isOn, type Surroundings } from './surroundings';
import { RequestError } from './types';

type Sender = Pick<Surroundings, 'app' | 'environment' | 'userId'>;
type Tenant = Pick<Surroundings, 'app' | 'isCompanyIn40' | 'companyCode'>;

/** What an answer means for the caller. */
export type AnswerVerdict =
  /** `payload` is what the back end sent, `data` what the caller gets of it. */
  | { is: 'done'; data: unknown; warnMsg?: string; payload: unknown }
  | { is: 'expired' }
  | { is: 'failed'; error: RequestError };

/** What a request without an answer means for the caller. */
export type FailureVerdict =
  | { is: 'failed'; error: RequestError }
  /** The app goes on with offline punching; the caller hears nothing. */
  | { is: 'offline' }
  /** Some calls take the back end minutes: the failure is told after `delay`, with notices until then. */
  | { is: 'slow'; error: RequestError; delay: number; notices: number[] };

interface Envelope {
  result?: unknown;
  data?: unknown;
  info?: unknown;
  warnMsg?: unknown;
  errorMsg?: unknown;
  message?: unknown;
  Message?: unknown;
  MessageDetail?: unknown;
  id?: unknown;
}

const policy = new OfflineManager();

const NOTICE_MS = 20_000;

const commonError = () => t('mobile.module.network.common.error');

/** A maintenance page or a proxy has answered in the back end's place, whatever status it gives itself. */
export const isPage = (answer: unknown) => typeof answer === 'string' && /^\s*</.test(answer);

export function judgeAnswer(answer: unknown, url: string, from: Sender): AnswerVerdict {
  if (typeof answer !== 'object' || answer === null) {
    return { is: 'failed', error: new RequestError({ text: commonError() }) };
  }
  const envelope = answer as Envelope;
  const isGateway = isOn(url, from.app.gateWayUrl);
  if ('result' in envelope) {
    const { result, data, info, warnMsg, errorMsg, message, Message, MessageDetail } = envelope;
    // The text "false" is a no as well.
    if (readFlag(result, Boolean(result))) {
      const plain = isGateway ? info : data;
      const warning = isGateway ? '' : readTexts([warnMsg].flat()).join('\n');
      return { is: 'done', data: plain, payload: data, ...(warning && { warnMsg: warning }) };
    }
    if (errorMsg === 'Session expired' || Message === '已拒绝为此请求授权。') {
      if (from.app.sessionId || from.userId) return { is: 'expired' };
      // Nobody was signed in: there is no session to end, and only the asking screen can tell of it.
      const text = t('mobile.module.login.sessionexpired');
      return { is: 'failed', error: new RequestError({ text, expired: true }) };
    }
    const text = readText(errorMsg) || readText(isGateway ? message : MessageDetail) || commonError();
    return { is: 'failed', error: new RequestError({ text, refused: true }) };
  }
  if (envelope.id) return { is: 'done', data: answer, payload: answer };
  if (isAddressList(url, from) && 'data' in envelope) {
    return { is: 'done', data: envelope.data, payload: undefined };
  }
  return { is: 'failed', error: new RequestError({ text: JSON.stringify(answer) }) };
}

export const isTransportFailure = (code: number) => code === 10000 || code === 10001;

function textOf(code: number, url: string, { app, isCompanyIn40 }: Tenant) {
  if (code === 401 && isCompanyIn40 && isOn(url, app.apiAddress)) {
    return t('mobile.module.login.sessionexpired');
  }
  if (code >= 400 && code <= 599) return commonError();
  return t(code === 10001 ? 'mobile.module.network.10001error' : 'mobile.module.network.10000error');
}

/** How long the tenant lets this call take beyond its time-out; undefined for ordinary calls. */
function patienceFor(url: string): number | undefined {
  const { delayedSwitch, interfaceList, delayedTime } =
    session.companyResponseData?.verNine?.interfaceDelayInfo ?? {};
  const isSlow =
    delayedSwitch && interfaceList?.some(({ interfaceParam: part }) => part && url.includes(part));
  return isSlow ? 1000 * (Number.parseInt(delayedTime ?? '', 10) || 0) : undefined;
}

export function judgeFailure(
  { errorCode, errorMsg }: HttpFailure,
  url: string,
  tenant: Tenant,
): FailureVerdict {
  const text = textOf(errorCode, url, tenant);
  const failed = (reason: {
    text: string;
    useCache?: true;
    missing?: true;
    expired?: true;
  }): FailureVerdict => ({
    is: 'failed',
    error: new RequestError(reason),
  });
  if (errorCode === 404 && errorMsg && url.includes('usercenter/app/user')) return failed({ text: errorMsg });
  if (errorCode === 401) return failed({ text, expired: true });
  if (errorCode === 404) return failed({ text, missing: true });

  const isLost = isTransportFailure(errorCode);
  const delay = isLost ? patienceFor(url) : undefined;
  if (delay !== undefined) {
    const count = Math.max(0, Math.ceil(delay / NOTICE_MS) - 1);
    const notices = Array.from({ length: count }, (_, at) => (at + 1) * NOTICE_MS);
    return { is: 'slow', error: new RequestError({ text }), delay, notices };
  }
  const isServers = isLost ? session.netinfo?.isConnected === true : errorCode >= 400 && errorCode <= 599;
  // Another company that is being entered or visited may be down while the person's own is not.
  const isOwn = tenant.companyCode === getHomeCompanyCode();
  if (!isServers || !isOwn || !policy.canOfflineWithServerError(errorCode, url)) return failed({ text });
  return policy.isErrorBackToFront(url) || policy.canUseCacheWhenError(url)
    ? failed({ text, useCache: true })
    : { is: 'offline' };
}
