/*
 * Checks a leave application and files it as a form. `take` reads the request, works out the
 * periods that the wish covers, and compares the client's duration, times and attachments with its
 * own results. The first broken rule ends the call through `refuse`, so nothing is filed unless
 * all checks pass. The path decides the request's generation and the form of its attachments,
 * while `customFields` in the body marks the newest form. Long leave gets two levels of approval
 * instead of the ordinary route.
 */
import { filesFrom } from '../files';
import { file } from '../forms/book';
import { superiorOf } from '../forms/newForm';
import { type Bare, bare, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { filedOnce } from '../wire/filedOnce';
import { askedLeave, balanceOf, takenLeave, unitCode } from './balances';
import { customValuesFrom } from './customFields';
import { type Generation, isDate, type Request, readRequest } from './dialects';
import { periodsFor, repeated, type Span, settledSpan, type Wish } from './duration';
import { leave } from './kind';
import { amountOf, type Leave, overlaps, type Period, rounded } from './leave';
import { codeOf, type LeaveType, reasons } from './types';

export type Path = 'plain' | 'uploaded' | 'learning';

/** From here on the director has to agree as well. */
const LONG_HOURS = 32;
const longLeave = {
  en: 'Handed in. Leave as long as this also needs the director’s approval.',
  zh: '已提交。此请假时间较长，还需总监审批。',
};

/**
 * Gives undefined for a single leave. Otherwise exactly one kind of repetition must be given: an
 * end date with a count of 0, or a count without an end date.
 */
function repeatOf(call: SignedInCall, type: LeaveType): Leave['repeat'] {
  if (text(call, 'IsFixedPeriod') !== '1') return undefined;
  if (!type.mayRepeat) refuse('This type of leave can’t be repeated.', '该假别不能重复申请。');
  const [count, until] = [Number(text(call, 'FixedCount')), text(call, 'RepeatEndDate')];
  // ISO dates compare correctly as strings. The end must lie after the start date, so a repetition
  // ending on the first day is refused.
  if (count === 0 && isDate(until) && until > text(call, 'StartDate')) return { until };
  // `Number.isInteger` also turns away NaN, which is what a count that isn't a number becomes.
  if (!until && Number.isInteger(count) && count >= 1 && count <= 365) return { count };
  return refuse('The repetition is wrong.', '重复设置有误。');
}

/**
 * Applies only to the two types that the learning tenant knows as 18 and 19, personal and sick
 * leave.
 */
function teachingOf(call: SignedInCall): Leave['teaching'] {
  if (call.tenant.code !== 'learning' || !['18', '19'].includes(text(call, 'LeaveId'))) return undefined;
  const [classHours = 0, officeHours = 0] = ['ClassHours', 'AdministrativeOffice'].map((name) =>
    Number(text(call, name)),
  );
  // Rounding to two decimals keeps float noise from failing a right sum: 0.1 + 0.2 counts as 0.3.
  // An entry that isn't a number makes the sum NaN, which equals nothing, and is refused too.
  if (rounded(classHours + officeHours) !== Number(text(call, 'TotalHour'))) {
    refuse('Class and office hours don’t add up to the duration.', '课时与行政坐班之和不等于请假时长。');
  }
  return { classHours, officeHours };
}

/** Vornel and Tarvo name the times that their roster has for the day. An early leave's are the form's own. */
function checkTimes({ mode, hours, startTime, endTime }: Wish, settled: Span): void {
  if (hours === undefined || mode === 'range' || mode === 'earlyLeave') return;
  // For a late start only the start time is compared; the end may differ from the roster's.
  const isEndOpen = mode === 'lateStart';
  if (startTime !== settled.startTime || !(isEndOpen || endTime === settled.endTime))
    refuse('The times of the leave are wrong.', '请假时间有误。');
}

/**
 * Refuses leave that overlaps other leave or exceeds the balance. It gets the periods of all
 * repetitions, so a clash in a later one refuses the whole form.
 */
function checkRoom({ state, person }: SignedInCall, type: LeaveType, periods: Period[]): void {
  const others = [...askedLeave(state, person), ...takenLeave(state, person)];
  const clash = others.find((other) => periods.some((period) => overlaps(period, other)));
  if (clash) {
    const [date, { number }] = [clash.from.slice(0, 10), clash.item.form];
    refuse(`You already have leave on ${date} (${number}).`, `您在${date}已有请假（${number}）。`);
  }
  const balance = balanceOf(state, person, type);
  // Leave still in approval is already spoken for: 7.5 remaining less 2 in approval leaves 5.5,
  // and 6 days are refused. Without a balance `free` is undefined and there is no limit, whereas a
  // `free` of 0 still refuses.
  const free = balance && rounded(balance.remain - balance.approving);
  if (free !== undefined && amountOf(periods, type.unit) > free) {
    const [en, zh] = type.unit === 'D' ? ['days', '天'] : ['hours', '小时'];
    refuse(
      `${type.name.en}: only ${free} ${en} are left to apply for.`,
      `${type.name.zh}仅剩${free}${zh}可申请。`,
    );
  }
}

function photosOf(call: SignedInCall, path: Path, { type }: Request, once: Period[]): string[] {
  const list = fields(call.body).AttachmentList;
  // An entry with a dot counts as the id of an uploaded file. The uploaded path takes only such
  // entries and the other paths take none; an empty list passes here.
  const areIds = (entry: unknown) => String(entry).includes('.');
  if (!Array.isArray(list) || list.some((entry) => areIds(entry) !== (path === 'uploaded'))) {
    return refuse('The attachments are not in the expected form.', '附件格式有误。');
  }
  // Vornel's plain form asks for a photo with type 18, sick leave, however short. Elsewhere the
  // amount of one occurrence must exceed the type's limit: with a limit of 2, two days need none
  // and 2.5 do. A type without a limit never needs one.
  const isNeeded =
    call.tenant.code === 'vornel' && path === 'plain'
      ? text(call, 'LeaveId') === '18'
      : amountOf(once, type.unit) > (type.photoAbove ?? Number.POSITIVE_INFINITY);
  if (isNeeded && list.length === 0) refuse('This leave needs an attachment.', '此请假需要上传附件。');
  return filesFrom(call, list);
}

function take(call: SignedInCall, path: Path): Bare {
  const { state, person, language } = call;
  const body = fields(call.body);
  const generation: Generation = path === 'plain' ? 'older' : 'newer';
  const request = readRequest(call, generation, 'body');
  const { type, unit, wish } = request;
  const isNewest = 'customFields' in body;
  if (!text(call, 'SessionId')) refuse('The session is missing.', '缺少会话。');
  if (path === 'uploaded' && body.IsNewAttachment !== true)
    refuse('The attachments are wrong.', '附件有误。');
  // An older form under this prefix may leave the code out, but one that it sends must match the
  // type.
  if (call.path.prefix === '_Custom' && !isNewest && 'LeaveCode' in body && body.LeaveCode !== codeOf(type)) {
    refuse('The leave type’s code is wrong.', '假别代码有误。');
  }

  const once = periodsFor(call, wish);
  if (once.length === 0) refuse('You have no shift at that time.', '该时段没有排班。');
  // The client states the amount of one occurrence in the type's unit, even when the leave
  // repeats. A day repeated over three working days is sent as 1.
  if (Number(body.TotalHour) !== amountOf(once, unit) || text(call, 'LeaveUnit') !== unitCode(unit)) {
    refuse('The duration does not belong to this leave.', '请假时长与请假时段不符。');
  }
  const reason =
    reasons.find(({ id }) => id === body.ReasonId) ?? refuse('The reason is missing.', '缺少请假原因。');
  const remark = text(call, 'Remark');
  // Tarvo's older form is exempt from the remark, even for a reason that otherwise needs one.
  const hasRemarkField = call.tenant.code !== 'tarvo' || isNewest;
  if (type.needsReason && reason.needsRemark && hasRemarkField && !remark.trim()) {
    refuse('Please explain the reason.', '请填写详细原因。');
  }

  // Repetition fields of an older request are ignored rather than refused.
  const repeat = generation === 'newer' ? repeatOf(call, type) : undefined;
  const periods = repeat ? repeated(call, wish, repeat) : once;
  checkRoom(call, type, periods);
  const settled = settledSpan(wish, once);
  checkTimes(wish, settled);
  const { startDate, endDate, startTime, endTime } = settled;
  // These texts have a fixed width, so comparing them as strings compares the moments. `once`
  // can't be empty here, as that was refused above, so its last period exists.
  const to = `${endDate} ${endTime}`;
  const data: Leave = {
    type: { id: type.id, name: type.name },
    from: `${startDate} ${startTime}`,
    // A night shift ends on the day after its date.
    to: to < once.at(-1)!.to ? once.at(-1)!.to : to,
    hours: amountOf(periods, 'H'),
    reason: reason.text,
    remark: { en: remark, zh: remark },
    mode: wish.mode,
    unit,
    periods,
    repeat,
    byDefaultShift: text(call, 'IsReplaceClass') === '1',
    teaching: isNewest ? undefined : teachingOf(call),
    custom: isNewest ? customValuesFrom(type.customFields ?? [], fields(body.customFields)) : undefined,
  };
  // Attachments come after the custom values, so a missing custom field is reported first.
  const draft = { data, files: photosOf(call, path, request, once) };
  // The hours of all repetitions count, and exactly 32 is already long. Anyone with `manager` set
  // takes the ordinary route at any length.
  if (data.hours < LONG_HOURS || person.manager) {
    return bare({ result: true, data: file(call, leave, draft).number });
  }
  // Two levels in order: the applicant's superior first, then that person's own superior.
  const superior = superiorOf(state, person);
  file(call, leave, draft, { levels: [[superior], [superiorOf(state, superior)]] });
  return bare({ result: true, data: null, warnMsg: longLeave[language] });
}

export const submit = (path: Path) => filedOnce((call) => take(call, path));
