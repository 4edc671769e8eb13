/*
 * Gives a work message its icon, colour and title by its messageType. A table maps each kind to a
 * look and, for most, a text key; headingOf looks the kind up and translates the key only then, so
 * the title follows the language in use at that moment.
 */
import { t } from '@/core/i18n';
import { type Look, looks } from './looks';
import { MessageConsts as kinds, type WorkMessage } from './workMessage';
import '../texts';

const signing = [looks.signing, 'mobile.module.home.functions.s010320'] as const;
const schedule = [looks.shifts, 'mobile.module.notification.workSchedule'] as const;

/** A kind without a title here shows the message's own. */
const headings: Readonly<Record<number, readonly [Look, title?: string] | undefined>> = {
  [kinds.workNotice]: [looks.announcement, 'mobile.module.notification.workNotice'],
  [kinds.workFormUnSigned]: [looks.todo, 'mobile.module.notification.workFormUnSigned'],
  [kinds.workFormApprove]: [looks.form, 'mobile.module.notification.workFormApprove'],
  [kinds.workFormReject]: [looks.form, 'mobile.module.notification.workFormReject'],
  [kinds.workFormCancel]: [looks.form, 'mobile.module.notification.workFormCancel'],
  [kinds.workContract]: signing,
  [kinds.workAgreement]: signing,
  [kinds.workAttendSheet]: signing,
  [kinds.workSchedule]: schedule,
  [kinds.workAuthrotize]: [looks.authorization, 'mobile.module.notification.workAuthrotize'],
  [kinds.workFormRefuse]: [looks.form, 'mobile.module.notification.workFormRefuse'],
  [kinds.workCoin]: [looks.coins, 'mobile.module.notification.noticoinarrival'],
  [kinds.workAnnual]: [looks.report, 'mobile.module.notification.annual.annualtitle'],
  [kinds.workUndersign]: signing,
  [kinds.healthReport]: [looks.note, 'mobile.module.notification.health.healthtitle'],
  [kinds.shiftApprove]: [looks.shifts],
  [kinds.CCNotification]: [looks.form, 'mobile.module.notification.workCCNoti'],
  [kinds.attendanceConfirm]: [looks.work, 'mobile.module.notification.workattendanceNoti'],
  [kinds.workScheduleLead]: schedule,
};

export function headingOf({ messageType, title }: WorkMessage): { look: Look; title: string } {
  // A kind that isn't in the table gets the bell of `looks.note` and no key.
  const [look, key] = headings[messageType] ?? [looks.note];
  // The order is the table's key, the message's own title, then a general one. For shiftApprove,
  // which has a look but no key, a message titled "Swap" shows "Swap", and one with an empty title
  // shows the general text.
  return { look, title: key ? t(key) : title || t('mobile.module.notification.workCustomNoti') };
}
