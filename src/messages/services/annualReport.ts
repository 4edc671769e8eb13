/*
 * Builds the address of the annual report's web page, tells the back end about the report's notice
 * and its shares, and reads the page's own messages. Requests and address carry the same owner,
 * taken from the session at the time of the call.
 */
import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readJson } from '@/core/read';
import { who } from './messages';

function owner() {
  const { companyCode, personId } = who();
  return { tenant: companyCode, personId };
}

export async function reportAddress(type: string): Promise<string> {
  const data = await encrypt(JSON.stringify({ type, ...owner() }));
  return `${AppConfig.annualH5Address}?data=${encodeURIComponent(data)}`;
}

export const updateAnnualNotice = () => post(UrlCatalog.updateAnnals(), owner());

const SHARE_EVENT = 3;

/** Counts a share for the report's statistics, which nobody waits for. */
export function saveAnnualData(memo: string): void {
  const eventTime = dayjs().format('YYYY-MM-DD HH:mm:ss');
  const body = { ...owner(), eventType: 1, eventId: SHARE_EVENT, eventTime, memo };
  post(UrlCatalog.saveDataTrack(), body).catch(() => {});
}

/** The Base64 PNG that the page wants shared; undefined for any other message. */
export function sharedPicture(message: string): string | undefined {
  // The prefix is cut off by its length of 22 characters; if nothing follows it, the result is
  // undefined as well.
  const told = fieldsOf(readJson(message));
  if (told.text('type') !== 'share') return undefined;
  return told.text('data').slice('data:image/png;base64,'.length) || undefined;
}
