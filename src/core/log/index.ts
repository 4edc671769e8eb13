import { redact } from './redact';
import { LogStore } from './store';

export { LogStore, wallClock } from './store';

/** Requests that carry a picture. */
const attachmentPaths = [
  'SubmitOfflineAttendanceData',
  'uploadEmployeeAttendanceFile',
  'findIsCreateFace',
  'detectLiveFace',
  'createPersonFace',
  'verifyPersonFace',
  'SaveAttachment',
  'saveAttachment',
  'SaveFormDetailAttachment',
  'upload-app',
  'SubmitEmployeeLeaveFormRequest',
];

/** Pay, passwords and personal data, enciphered only with keys that every copy of the app has. */
const confidential =
  /GesturePwd|\/PayRoll\/|contractFor(H5|Cfca)\/|bestSignUser\/|identifycard|integral\/insertUser|zarn-coin\/|notify\/wallet\//i;

/** Of a confidential answer only whether it was a refusal, and why. */
function withoutPayload(url: string, answer: unknown): unknown {
  const isEnvelope = typeof answer === 'object' && answer !== null && 'result' in answer;
  return isEnvelope && confidential.test(url) ? { ...answer, data: undefined, info: undefined } : answer;
}

/** The request as logs may show it. */
export function withoutAttachment<T extends object>(url: string, request: T): T {
  if (confidential.test(url)) return { ...request, body: '***' };
  return attachmentPaths.some((path) => url.includes(path)) ? { ...request, body: '附件Base64' } : request;
}

/** Short phrases that name what the user did or what the app decided; they stay on the phone. */
export const localActionLog = (text: string): void => LogStore.logLocal(text);

/** One record per answer or failure of the request layer. */
export function httpLog(
  source: string,
  level: '' | 'success' | 'warn' | 'error',
  message: unknown,
  url: string,
  request: object = {},
): void {
  LogStore.recordLog(source, level, withoutPayload(url, message), url, withoutAttachment(url, request));
}

/** Tagged records of the punch flows, the login, the home grid and the web pages. */
export function appRecordLog(tag: string, text: string): void {
  if (tag !== 'crash') {
    LogStore.recordLog(tag, '', text, '', '');
    return;
  }
  LogStore.recordCrash(tag, text);
  // biome-ignore lint/suspicious/noConsole: the app goes on after most crashes, and nobody else tells the developer
  if (__DEV__) console.error(redact(text));
}
