/*
 * Holds the rules for a request for shorter working hours: loading the reasons, tying the hours to
 * the reason, telling how far a pregnancy has come, checking the form and sending it. The reason's
 * code steers much of this, since the one for a pregnancy fixes the hours and brings up the text
 * about its duration. The hours are text while the form is edited and become a number only in the
 * body.
 */
import { parseWallTime } from '@/core/dates';
import { handIn } from '@/core/handIn';
import { t } from '@/core/i18n';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import { fieldsOf } from '@/core/read';
import { joinWords } from '@/ui/forms/joinWords';
import { type Change, type Check, type Choice, need, type Phone, phoneText } from '../../common/apply';
import type { Attachments } from '../../common/attachments';
import '../texts';

export interface Reason extends Choice {
  /** The applicant's, as far as the back end knows of one. */
  pregnancyBeginDate: string;
}

export interface ShorterHours {
  reason?: Reason;
  startDate: string;
  endDate: string;
  singleHours: string;
  description: string;
  contact: string;
  phone: Phone;
  files: Attachments;
}

const PREGNANCY = '1';
const PREGNANCY_HOURS = '2';

export async function getReasons(): Promise<Reason[]> {
  const reply = fieldsOf(await get(UrlCatalog.getShorteningHoursReason()));
  // The reply has one date for the applicant, not one per reason. It is copied into every reason
  // so that the chosen one carries it into the form.
  const pregnancyBeginDate = reply.day('pregnancyBeginDate');
  return reply.rows('reasonData', (row) => ({
    id: row.text('code'),
    label: row.text('name'),
    pregnancyBeginDate,
  }));
}

export const isForPregnancy = ({ reason }: Pick<ShorterHours, 'reason'>) => reason?.id === PREGNANCY;

/**
 * Runs on a change of the form but touches the hours only if the reason's code differs from
 * before; otherwise typed hours would be lost with each edit of another row. A pregnancy sets '2',
 * and any other new reason empties the field, even if hours had been typed.
 */
export const withHoursOfReason: Change<ShorterHours> = (next, _, before) =>
  next.reason?.id === before.reason?.id
    ? next
    : { ...next, singleHours: isForPregnancy(next) ? PREGNANCY_HOURS : '' };

/** How far the pregnancy has come on the start date; its first day counts. */
export function pregnancyTime(form: Pick<ShorterHours, 'reason' | 'startDate'>): string | undefined {
  const [begin, start] = [form.reason?.pregnancyBeginDate ?? '', form.startDate].map(parseWallTime);
  // Both dates must be readable and the start may not lie before the pregnancy, or the count below
  // would be zero or negative.
  if (!isForPregnancy(form) || !begin || !start || begin.isAfter(start)) return undefined;
  // From May 1 to November 8 the difference is 191 days, so this gives 192: 27 weeks and 3 days. A
  // part that is 0 is left out of the text.
  const totalDay = start.diff(begin, 'day') + 1;
  const [weeks, days] = [Math.floor(totalDay / 7), totalDay % 7];
  return [
    t('mobile.module.shorterworkhour.pregnancy.text1'),
    weeks > 0 && t(weeks === 1 ? 'mobile.hr.oneweek' : 'mobile.hr.weeks', { count: weeks }),
    days > 0 && t(days === 1 ? 'mobile.hr.oneday' : 'mobile.hr.days', { count: days }),
  ]
    .filter((part) => part !== false)
    .reduce((line, part) => joinWords(line, part));
}

/**
 * The first failing check decides the message. Dates are compared as text, which works because
 * year, month and day come in that order with leading zeros; the same day for both passes. The
 * phone number may stay blank, but if given it must consist of digits and not begin with 0.
 */
export const shorterHoursChecks: Check<ShorterHours>[] = [
  need(({ startDate }) => startDate, 'mobile.module.shorterworkhour.selectstartdate'),
  need(({ endDate }) => endDate, 'mobile.module.storesupport.choseenddate'),
  need(
    ({ startDate, endDate }) => startDate <= endDate,
    'mobile.module.shorterworkhour.startdate.later.enddate',
  ),
  need(
    ({ singleHours }) => /^[1-9]\d?$/.test(singleHours.trim()) && Number(singleHours) <= 24,
    'mobile.module.shorterworkhour.hoursinteger',
  ),
  need(({ reason }) => reason?.id, 'mobile.module.shorterworkhour.selectthereasons'),
  need(({ phone }) => /^([1-9]\d*)?$/.test(phone.number.trim()), 'mobile.module.forgetpsd.verify.phone'),
  need(({ files }) => files.items.length > 0, 'mobile.module.shorterworkhour.selectattachment'),
];

/**
 * The ids of the files are awaited while the body is built, so nothing is handed in if they can't
 * be had.
 */
export async function submitShorteningHours(form: ShorterHours) {
  const body = {
    startDate: form.startDate,
    endDate: form.endDate,
    singleHours: Number(form.singleHours),
    // The code, despite the field's name.
    reasonLabel: form.reason?.id,
    description: form.description.trim(),
    emergencyContactPerson: form.contact,
    emergencyContactNumber: phoneText(form.phone),
    AttachmentList: await form.files.ids(),
  };
  return outcomeOf(await handIn(UrlCatalog.submitShorteningHoursForm(), body));
}
