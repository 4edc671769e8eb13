/*
 * Fetches the company's notices and turns the back end's rows into records with fixed types, so
 * that screens needn't know the field names on the wire. It also reports a notice as read and
 * fetches a single rich notice by its message id.
 */
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, fieldsOf, readRows } from '@/core/read';
import type { AttachedFile } from '@/forms/common/attachments';
import { who } from './messages';

export interface NoticeRecord {
  id: string;
  title: string;
  /** The summary in the list. */
  info: string;
  /** The summary above the text. */
  abstracts: string;
  /** HTML. */
  content: string;
  department: string;
  date: string;
  time: string;
  isTop: boolean;
  hasAttach: boolean;
  /** Undefined where the back end doesn't keep track. */
  isRead?: boolean;
  files: AttachedFile[];
}

export type RichNotice = Pick<NoticeRecord, 'title' | 'abstracts' | 'date' | 'content'>;

/**
 * The text "false" is truthy in JavaScript and has to be ruled out by name; undefined, null, 0 and
 * an empty text are unset anyway.
 */
const isSet = (value: unknown) => Boolean(value) && value !== 'false';

/**
 * A row without an id gets one from its place, such as "row 3", so rows in one answer stay
 * distinct. SW_CLICK counts only as "0" or "1"; anything else leaves isRead undefined, which is
 * not the same as unread.
 */
const readNotice = (row: Fields, at: number): NoticeRecord => ({
  id: row.text('niId') || `row ${at}`,
  title: row.text('title'),
  info: row.text('info'),
  abstracts: row.text('abstracts'),
  content: row.text('Content'),
  department: row.text('dep'),
  date: row.dayText('date'),
  time: row.text('time'),
  isTop: isSet(row.raw('isTop')),
  hasAttach: isSet(row.raw('hasAttach')),
  isRead: ['0', '1'].includes(row.text('SW_CLICK')) ? row.flag('SW_CLICK') : undefined,
  files: row.rows('NotificationList', (file) => ({
    url: file.text('fileUrl'),
    title: file.text('fileName'),
    type: file.text('fileType').toLowerCase(),
  })),
});

export const getNotices = async (tag = ''): Promise<NoticeRecord[]> =>
  readRows(await get(UrlCatalog.getNoticeListFromMSGCenter(who().personId), tag), readNotice);

export async function setNoticeRead(nicid: string): Promise<void> {
  await post(UrlCatalog.setNoticeInfoMSGCenter(), { nicid, personId: who().personId }, 'setNoticeInfo');
}

export async function getRichNotice(messageId: string): Promise<RichNotice> {
  const reply = fieldsOf(await get(UrlCatalog.getRichNoticeMSGCenter(messageId), 'getRichNoticeMSGCenter'));
  // Here the date is kept as the text that was sent, while the list reads it with dayText.
  return {
    title: reply.text('title'),
    abstracts: reply.text('abstracts'),
    date: reply.text('date'),
    content: reply.text('content'),
  };
}
