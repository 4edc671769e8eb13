/*
 * Lists the reasons for an appeal and files appeals against attendance exceptions. submitAppeal
 * looks up the exception that the request describes, then checks the reason, the corrected time
 * and the attachments. A failed check throws before file is called, so it leaves no form behind.
 */
import { daysBetween } from '../data/times';
import { filesFrom } from '../files';
import { file } from '../forms/book';
import { aDate, aTime } from '../schedule/checks';
import { bare, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { exceptionKinds, reasons } from './catalogue';
import { exception } from './kind';
import { isConfirmed, payPeriods } from './periods';
import { type Exception, exceptionsIn } from './timesheet';

/**
 * AllowedToModify shows the client the same flag that later decides whether correctedTime accepts
 * a time other than the planned one.
 */
export const reasonList = ({ tenant, language }: SignedInCall) =>
  (tenant.listsNoReasons ? [] : reasons).map(({ id, text: reason, correctsTime }) => ({
    Id: id,
    Reason: reason[language],
    AllowedToModify: correctsTime ? 'Y' : 'N',
  }));

/**
 * The request carries no id of the exception. Day, planned time, type and code must all match, and
 * the code must be the catalogue's for that type, such as LATE for F.
 */
function appealed(call: SignedInCall): Exception {
  const { state, person } = call;
  const date = aDate(text(call, 'ExceptionDate'), 'ExceptionDate');
  const found = exceptionsIn(state, person, [date, date]).find(
    ({ planned, fault }) =>
      planned === text(call, 'PlanPunchTime') &&
      fault === text(call, 'ExceptionType') &&
      exceptionKinds[fault].code === text(call, 'ExceptionCode'),
  );
  if (!found) return refuse('This exception no longer exists.', '该异常已不存在。');
  if (found.isAppealed) refuse('This exception has been appealed already.', '该异常已申诉。');
  if (isConfirmed(state, person, date)) refuse('This period has been confirmed.', '该周期的考勤已确认。');
  return found;
}

/** The clients' own variants have no reasons; there the remark is the reason. */
function reasonOf(call: SignedInCall) {
  // With a remark present the result is undefined: the appeal is then filed with empty reason
  // texts, and its punch cannot move from the planned time.
  if (call.tenant.versions?.S010080) {
    return text(call, 'Remark') ? undefined : refuse('Please give the reason.', '请填写原因。');
  }
  if (call.tenant.listsNoReasons) return undefined;
  return (
    reasons.find(({ id }) => id === text(call, 'ReasonId')) ??
    refuse('Please choose a reason.', '请选择申诉原因。')
  );
}

function correctedTime(call: SignedInCall, { date, planned }: Exception, mayDiffer: boolean): string {
  const corrected = text(call, 'ModifiedPunchTime');
  // A day may stand before the time. Reversing puts the time first either way, and "08:30" alone
  // falls back to the exception's own date.
  const [time, day = date] = corrected.split(' ').reverse();
  aTime(time, 'ModifiedPunchTime');
  // The day may be at most one off, before or after. If the reason corrects no time, the text must
  // equal the planned time exactly, so even a day in front of it is refused.
  if (
    Math.abs(daysBetween(date, aDate(day, 'ModifiedPunchTime'))) > 1 ||
    (!mayDiffer && corrected !== planned)
  ) {
    refuse('The punch cannot be moved to that time.', '不能将打卡时间修改为该时间。');
  }
  return corrected;
}

function attachmentsOf(call: SignedInCall): string[] {
  const { IsNewAttachment, AttachmentList } = fields(call.body);
  const entries = Array.isArray(AttachmentList) ? AttachmentList.map(String) : [];
  // The flag must be true if the entries contain a dot and false if they don't. A mixed list fails
  // either way, and so does a missing flag, unless the list is empty.
  if (entries.some((entry) => entry.includes('.') !== IsNewAttachment)) {
    throw new Intruder('"IsNewAttachment" does not tell what "AttachmentList" holds');
  }
  if (IsNewAttachment && call.tenant.backEnd === 'N1')
    throw new Intruder('This back end takes no attachment ids');
  return filesFrom(call, AttachmentList);
}

const lateAppeal = {
  en: 'Your appeal is in. It concerns the previous period, so it may miss that pay run.',
  zh: '申诉已提交。该异常属于上一周期，可能赶不上当期发薪。',
};

export function submitAppeal(call: SignedInCall) {
  if (!text(call, 'SessionId')) throw new Intruder('The appeal has no "SessionId"');
  const found = appealed(call);
  const reason = reasonOf(call);
  const remark = text(call, 'Remark');
  // Name, date and times come from the exception that was found, not from the request.
  file(call, exception, {
    data: {
      name: exceptionKinds[found.fault].name,
      date: found.date,
      planned: found.planned,
      actual: found.actual,
      corrected: correctedTime(call, found, reason?.correctsTime ?? false),
      reason: reason?.text ?? { en: '', zh: '' },
      remark: { en: remark, zh: remark },
    },
    files: attachmentsOf(call),
  });
  // An exception on the first day of the current period is not late and gets null as its answer.
  const isLate = found.date < payPeriods(call.state).current[0];
  return isLate ? bare({ result: true, data: null, warnMsg: lateAppeal[call.language] }) : null;
}
