import { AppConfig } from '@/core/config';
import { getConfig, LocalStore, setConfig, writeCopy } from '@/core/db';
import { device } from '@/core/device';
import type { AppEvents } from '@/core/events';
import { getLocale } from '@/core/i18n';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { asRecord, texts } from '@/core/read/shapes';
import { session, whenUserLeaves } from '@/core/session';
import { getPhoneNumber } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { isNewerVersion } from '@/core/versions';
import { isRecordKnown, knownRecord } from '@/login';
import { getpopupMessage, type PopupMessage, updatePopupMessage } from '@/messages';
import { checkForForcedUpdate } from '@/update';
import { checkForUpdates, hasNews, type Release } from '@/update/releases';

export type TenantNotice = AppEvents['SHOW_TMS_NOTICE'];

/** What the person is told or asked over the tabs, one after another. */
export type Prompt =
  | { kind: 'blockingNotice'; notice: TenantNotice }
  | { kind: 'bindPhone' }
  | { kind: 'oneTimeNotice'; notice: TenantNotice }
  | { kind: 'announcements'; list: readonly PopupMessage[] }
  | { kind: 'systemHint'; text: string }
  | { kind: 'whatsNew' }
  | { kind: 'newVersion'; release: Release }
  | { kind: 'outsideApp' };

/** What bars the way comes first, everything else in turn. Nothing takes the place of what is being read. */
export function withPrompt(prompts: readonly Prompt[], next: Prompt): readonly Prompt[] {
  if (next.kind === 'blockingNotice') return [next, ...withoutPrompt(prompts, next.kind)];
  return prompts.some(({ kind }) => kind === next.kind) ? prompts : [...prompts, next];
}

export const withoutPrompt = (prompts: readonly Prompt[], kind: Prompt['kind']): readonly Prompt[] =>
  prompts.filter((prompt) => prompt.kind !== kind);

// --- Announcements of the company's services ---

export function noticePrompt(notice: TenantNotice): Prompt | undefined {
  if (!notice.isDisplay) return undefined;
  // Only a clear word closes the app to everybody.
  if (String(notice.displayType) === '0') return { kind: 'blockingNotice', notice };
  const isRead = LocalStore.first('TMSNotice', { noticeId: notice.announcementId, read: true });
  return isRead ? undefined : { kind: 'oneTimeNotice', notice };
}

export function keepNoticeRead(notice: TenantNotice): void {
  const { announcementId: noticeId = '' } = notice;
  writeCopy((tx) => tx.upsert('TMSNotice', { noticeId }, { read: true, data: JSON.stringify(notice) }));
}

// --- A phone number, where the company wants one from everybody ---

let wasAsked: object | undefined;

/** Once for each login: whoever has been to the page and come back without a number has decided. */
export function phonePrompt(): Prompt | undefined {
  const person = session.loginResponseData;
  const isWanted = session.companyResponseData?.verEight?.showSingleLogin === 0;
  if (!isWanted || !isRecordKnown('contact') || getPhoneNumber() || wasAsked === person) return undefined;
  wasAsked = person;
  return { kind: 'bindPhone' };
}

// --- Hints that come back once a week ---

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;
const isWeekOver = (name: string) => Date.now() - Number(getConfig(name)?.value ?? 0) >= WEEK_MS;
const beginWeek = (name: string) => writeCopy(() => setConfig(name, { value: String(Date.now()) }));

// --- A phone whose system is too old ---

const HINTED_AT = 'systemRemindTimeKey';

const asHint = asRecord(texts('sysVersion', 'chinesePromptMessage', 'englishPromptMessage'));

async function systemPrompt(): Promise<Prompt | undefined> {
  if (!isWeekOver(HINTED_AT)) return undefined;
  const companyCode = new CompanyHelper().getCompanyCode();
  const hints = await get(UrlCatalog.getSystemHintInfo({ companyCode }), 'getSystemHintInfo');
  const hint = asHint(fieldsOf(hints).raw(device.isAndroid ? 'androidInfo' : 'iOSInfo'));
  const text = getLocale() === 'zh' ? hint?.chinesePromptMessage : hint?.englishPromptMessage;
  if (!text || !isNewerVersion(hint?.sysVersion, device.mobileOS)) return undefined;
  beginWeek(HINTED_AT);
  return { kind: 'systemHint', text };
}

// --- A release of the app that is too old for the company, though it forces nobody ---

const OFFERED_AT = 'newVersionRemindTime';

async function releasePrompt(): Promise<Prompt | undefined> {
  const isForced = await checkForForcedUpdate();
  const isTooOld = isNewerVersion(session.companyResponseData?.appVersion, AppConfig.appVersion);
  if (isForced || !isTooOld || !isWeekOver(OFFERED_AT)) return undefined;
  const release = await checkForUpdates();
  if (!release) return undefined;
  beginWeek(OFFERED_AT);
  return { kind: 'newVersion', release };
}

// --- Announcements to the person ---

/** Also when the back end couldn't be told, nobody reads one twice in a row. */
const readHere = new Set<string>();
whenUserLeaves(() => readHere.clear());

export function keepAnnouncementRead({ id, type }: PopupMessage): void {
  if (readHere.has(id)) return;
  readHere.add(id);
  updatePopupMessage(id, type).catch(() => {});
}

async function announcementPrompt(): Promise<Prompt | undefined> {
  const list = (await getpopupMessage()).filter(
    ({ id, TITLE, DETAILED_CONTENT }) => !readHere.has(id) && (TITLE || DETAILED_CONTENT),
  );
  return list.length > 0 ? { kind: 'announcements', list } : undefined;
}

/** Looks for everything that the person should see now. What can't be had is looked for again next time. */
export function lookForPrompts(add: (prompt: Prompt) => void): void {
  const person = session.loginResponseData;
  const take = (prompt: Prompt | undefined) => {
    if (prompt && person === session.loginResponseData) add(prompt);
  };
  const phone = phonePrompt();
  take(phone);
  if (!isRecordKnown('contact'))
    knownRecord('contact').then(
      () => take(phonePrompt()),
      () => {},
    );
  if (hasNews()) take({ kind: 'whatsNew' });
  releasePrompt().then(take, () => {});
  announcementPrompt().then(take, () => {});
  if (!phone) systemPrompt().then(take, () => {});
}
