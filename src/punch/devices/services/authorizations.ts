/*
 * Reads the authorizations a person holds and asks the back end how long one of them still runs.
 * The chosen one goes into TempAuthSession, from which the device requests take its token and
 * group. The time comes back as a text and leaves as three texts, so the caller decides how to
 * count down.
 */
import { getCompanyCode } from '@/core/common';
import { t } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readRows } from '@/core/read';
import { session } from '@/core/session';

/** Lets somebody set up the punch devices of one machine group, for a limited time. */
export interface Authorization {
  token: string;
  machineGroupId: string;
  /** The group's name and number. */
  group: string;
  since: string;
}

export async function getAuthorizations(tag: string): Promise<Authorization[]> {
  const personId = session.loginResponseData?.PersonID ?? '';
  const reply = await get(UrlCatalog.getNotificationMessageNew(getCompanyCode(), personId), tag);
  return readRows(reply, (row) => ({
    token: row.text('TOKENID'),
    machineGroupId: row.text('MACHINEGROUPID'),
    group: `${row.text('GroupName')} ${row.text('Number')}`.trim(),
    since: row.dayTime('EFFECT_DATE'),
  }));
}

/** Undefined when it has run out. */
export async function getTimeLeft({ token }: Authorization) {
  const time = fieldsOf(await get(UrlCatalog.setTokenTime(getCompanyCode(), token), 'setTokenTime')).text(
    'time',
  );
  // "00:04:59" gives "00", "04" and "59". A text of another shape gives no parts and so ends in
  // the error below.
  const [, leftHour, leftMinute, leftSecond] = /^(\d+):(\d+):(\d+)$/.exec(time) ?? [];
  // The parts are texts, so "00" passes here; only a part that wasn't found is falsy.
  if (!leftHour || !leftMinute || !leftSecond)
    throw new RequestError({ text: t('mobile.module.network.common.error') });
  // One digit other than 0 means time is left: "00:00:07" still runs, "00:00:00" doesn't.
  return /[1-9]/.test(time) ? { leftHour, leftMinute, leftSecond } : undefined;
}
