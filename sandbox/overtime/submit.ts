/*
 * Takes in a finished overtime form. The call is turned into checked data first, then compared
 * with the person's other overtime, then possibly answered with a question, and only after that
 * filed. A question files nothing; the form is sent again with flag 1 to confirm. Overtime that
 * touches the shift is filed all the same, with a warning in the reply.
 */
import type { Text } from '../data/text';
import { addDays } from '../data/times';
import { filesFrom } from '../files';
import { file, itemsOf } from '../forms/book';
import { hoursBetween } from '../schedule/roster';
import { bare, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { takeCustomValues } from './customFields';
import { overtimeHours, type Stretch, stretchOn } from './hours';
import { hoursInMonth, type Overtime, overtime } from './kind';
import { OVERTIME_CODE } from './questions';
import { checkAccrual, checkWorkflow, dateIn, mealsIn, timeIn, typeIn } from './requests';
import { costDepartments, type Named, policyOf, reasons, SAFE_LIMIT } from './rules';

const withinShift: Text = {
  en: 'Handed in, but part of this overtime lies within your shift.',
  zh: '已提交，但部分加班时间在您的班次内。',
};

/**
 * Two ways to say when: both actual dates, or the counted date with a shift of -1, 0 or 1 days.
 * With 2030-05-01, dayTypeId 1 and 01:00 to 03:00, the stretch starts on 2030-05-02 at 01:00, and
 * the end stays on that day because it isn't before the start.
 */
function stretchIn(call: SignedInCall): Stretch {
  const [start, end] = [timeIn(call, 'startTime'), timeIn(call, 'endTime')];
  if (text(call, 'actualStartDate')) {
    return {
      from: `${dateIn(call, 'actualStartDate')} ${start}`,
      to: `${dateIn(call, 'actualEndDate')} ${end}`,
    };
  }
  if (!['-1', '0', '1'].includes(text(call, 'dayTypeId')))
    throw new Intruder('"dayTypeId" is not -1, 0 or 1');
  return stretchOn(addDays(dateIn(call, 'overTimeDate'), Number(text(call, 'dayTypeId'))), start, end);
}

/**
 * An empty field means no choice and gives undefined; only an id that isn't in the list throws.
 */
function chosen(call: SignedInCall, name: string, list: Named[]): Named | undefined {
  const choice = list.find(({ id }) => id === text(call, name));
  if (!choice && text(call, name)) throw new Intruder(`"${name}" is none of those offered`);
  return choice;
}

function overtimeIn(call: SignedInCall): Overtime {
  checkAccrual(call);
  checkWorkflow(call);
  if (text(call, 'overTimeCode') !== OVERTIME_CODE) throw new Intruder('"overTimeCode" is not the preset’s');
  const policy = policyOf(call.tenant);
  const [stretch, meals, remark] = [stretchIn(call), mealsIn(call), text(call, 'remark')];
  // Worked out here from the stretch and the meals. The total that the form sends is only compared
  // with it, and the stored hours are these.
  const hours = overtimeHours(stretch, meals);
  const { customFields } = fields(call.body);
  if (hours === 0) refuse('This overtime has no hours.', '加班时数为0。');
  if (Number(text(call, 'totalHours')) !== hours) throw new Intruder(`"totalHours" is not ${hours}`);
  // mealsIn refuses a deduction that isn't offered, but not the lack of one that is obligatory, so
  // that is tested here.
  if (policy.meals === 'locked' && !meals.deductsMeal) throw new Intruder('The meal deduction is locked');
  if (policy.hasExtras && !remark) refuse('Please give the details.', '请填写详细原因。');
  return {
    type: typeIn(call),
    date: dateIn(call, 'overTimeDate'),
    ...stretch,
    ...meals,
    hours,
    isCompTime: text(call, 'isCompTime') === '1',
    reason: chosen(call, 'reasonId', reasons)?.name,
    remark: { en: remark, zh: remark },
    department: chosen(call, 'costDepartment', costDepartments),
    // The older form knows no custom fields.
    custom: policy.hasExtras && customFields ? takeCustomValues(fields(customFields)) : undefined,
  };
}

/**
 * Gives at most one question, and the monthly limit comes first. Flag 1 skips them both, so
 * someone who confirms the limit isn't asked about midnight.
 */
function questionAbout({ state, person }: SignedInCall, data: Overtime): Text | undefined {
  const { approved, applying } = hoursInMonth(state, person, data.date);
  // This form isn't filed yet, so its hours are added to the totals. With 30 approved, 4 applied
  // for and 2.5 new, 36.5 is over the limit; exactly 36 is not.
  if (approved + applying + data.hours > SAFE_LIMIT) {
    return {
      en: `This takes you beyond ${SAFE_LIMIT} hours of overtime this month. Hand it in anyway?`,
      zh: `本月加班将超过${SAFE_LIMIT}小时，是否继续提交？`,
    };
  }
  // Compares dates only, so overtime that ends at 00:00 sharp also counts as running past
  // midnight.
  if (data.to.slice(0, 10) === data.from.slice(0, 10)) return undefined;
  return {
    en: 'This overtime runs past midnight. Hand it in anyway?',
    zh: '本次加班跨越零点，是否继续提交？',
  };
}

export function submit(call: SignedInCall) {
  const { state, person, language } = call;
  const data = overtimeIn(call);
  // Date and time in this form sort as strings. Both comparisons are strict, so overtime from
  // 21:00 may follow one that ends at 21:00. Forms in other statuses don't block the time.
  const overlaps = itemsOf(state, overtime, person).some(
    ({ status, data: other }) =>
      (status === 'ACTIVE' || status === 'COMPLETED') && other.from < data.to && data.from < other.to,
  );
  if (overlaps) refuse('You have already applied for overtime at this time.', '该时段已有加班申请。');
  const question = text(call, 'flag') === '1' ? undefined : questionAbout(call, data);
  if (question) return { state: 1, msg: question[language] };

  const { attachmentList, isNewAttachment } = fields(call.body);
  const entries = Array.isArray(attachmentList) ? attachmentList : [];
  // One flag speaks for the whole list: entries with a dot need true, those without need false,
  // and a mixed list fails either way. An empty list passes with any flag.
  if (entries.some((entry) => String(entry).includes('.') !== isNewAttachment)) {
    throw new Intruder('"isNewAttachment" does not say what "attachmentList" holds');
  }
  file(call, overtime, { data, files: filesFrom(call, attachmentList) });
  // The form is filed by now; shift hours inside the stretch only change the reply.
  if (hoursBetween(state, person, data.from, data.to) === 0) return { state: 0, msg: '' };
  return bare({ result: true, data: null, warnMsg: withinShift[language] });
}
