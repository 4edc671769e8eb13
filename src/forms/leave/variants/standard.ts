/*
 * Builds the standard variant, which works with a newer and an older duration service and chooses
 * by isNewDurationMode. Edits pass through edited and then adjusted, which drops a repetition or a
 * flexible time that the resulting draft doesn't allow. The first needs the newer service and the
 * second the older one, so a draft never has both, and switchStatus can send either as the same
 * flag. The draft is measured after that, and request picks the path and the extra fields by the
 * same switches.
 */
import { UrlCatalog } from '@/core/net/catalogue';
import { accrualFlags } from '@/core/session/requestFields';
import { uploads } from '@/forms/common/attachments';
import { systemParameter } from '@/forms/common/kinds/formFields';
import {
  hasRepeatCount,
  hoursAddUp,
  olderChecks,
  orderProblem,
  photoByDuration,
  reasonNeedsRemark,
  splitsHours,
  unlessVornel,
} from '../services/checks';
import { type Draft, type Duration, type Edit, once } from '../services/draft';
import { getDuration, getLeaveTypes, getOlderDuration } from '../services/LeaveFormService';
import { isHalfDay, type LeaveType, type Mode } from '../services/records';
import { firstDay, midnight, onOneDay, shiftOf, wholeDay, withDatesInOrder, withEnd } from '../services/span';
import { backEndVersion, isLearning, isNewDurationMode, isNewWorkflow, tenant } from '../services/tenant';
import { modeNumber, standardModeNames } from './modes';
import { olderBody, olderPhotoLimit, olderRemark } from './olderForms';
import type { Variant } from './Variant';

/**
 * The list is never empty, which lets the callers take its first entry without a test.
 */
const modesOf = ({ modes }: LeaveType): Mode[] => (modes.length > 0 ? modes : ['day']);

const isThirdGeneration = () => tenant.getBusinessSystemVersion() === '3';

function mayRepeat({ type, mode }: Draft): boolean {
  // The order of the questions decides. The new workflow goes by startsRepeat alone, the third
  // generation by showsRepeat, and only the rest look at the system parameter.
  if (!isNewDurationMode() || isHalfDay(mode)) return false;
  if (isNewWorkflow()) return type.startsRepeat;
  return isThirdGeneration() ? type.showsRepeat : systemParameter('IsRepeatNum') === '1';
}

/** Flexible time takes the same hours on each day, so it needs several days and hours that run forward. */
const mayBeFlexible = ({ mode, span }: Draft) =>
  !isNewDurationMode() && mode === 'range' && span.startDate < span.endDate && span.startTime < span.endTime;

function inMode(draft: Draft, mode: Mode): Draft {
  // A custom time returns to the shift that the form was opened with, since another mode may have
  // changed the span: 22:00 to 06:00 ends on the next day again. Without a shift it starts from
  // midnight to midnight. Any other mode begins on a single day.
  const span = mode === 'range' ? (draft.shift ?? { ...draft.span, ...midnight }) : onOneDay(draft.span);
  return { ...draft, mode, span };
}

function edited(draft: Draft, edit: Edit, shown: Duration | undefined): Draft {
  const next = { ...draft, askedHours: 0 };
  switch (edit.is) {
    case 'type': {
      const { group, type } = edit;
      // The amount on show goes along as the hours of the next question; most other edits ask with
      // 0.
      const typed = { ...draft, group, type, repeat: undefined, askedHours: shown?.amount ?? 0 };
      // A mode that the new type also has is kept together with its dates; otherwise the type's
      // first mode begins afresh.
      return modesOf(type).includes(draft.mode) ? typed : inMode(typed, modesOf(type)[0]!);
    }
    case 'mode':
      return inMode(next, edit.mode);
    case 'start':
    case 'end':
      // The shift is forgotten once a date is edited. If it stayed, choosing the custom time again
      // would bring back the old dates.
      return { ...next, span: withEnd(draft.span, edit.is, edit.value), shift: undefined };
    case 'repeats':
      return { ...next, repeat: edit.isOn ? once : undefined };
    case 'repeat':
      return { ...next, repeat: edit.repeat };
    case 'flexible':
      return { ...next, isFlexible: edit.isOn };
    default:
      return draft;
  }
}

/**
 * A custom time is left as entered, even with its end before its start, so that spanProblem can
 * report it. The dates of a whole day are put in order instead.
 */
function adjusted(draft: Draft): Draft {
  const { mode, span } = draft;
  return {
    ...draft,
    span: isHalfDay(mode) ? onOneDay(span) : mode === 'day' ? withDatesInOrder(span) : span,
    repeat: mayRepeat(draft) ? draft.repeat : undefined,
    isFlexible: mayBeFlexible(draft) && draft.isFlexible,
  };
}

const switchStatus = ({ repeat, isFlexible }: Draft) => (repeat || isFlexible ? 1 : 0);

async function measure(draft: Draft, tag: string): Promise<Duration> {
  const { type, mode, span, repeat, askedHours } = draft;
  const query = {
    leaveId: type.id,
    leaveMode: modeNumber(mode),
    ...span,
    hours: askedHours,
    isFixedPeriod: switchStatus(draft),
  };
  if (isNewDurationMode()) {
    // An empty count is asked as 1, so there is a duration while the person is still typing; no
    // repetition is 0.
    const more = { FixedDurationCount: repeat ? repeat.count || 1 : 0, LeaveUnit: type.isInDays ? '0' : '1' };
    // Must follow the query, whose span still has the shift's times: a whole day is asked from
    // 00:00 to 23:59:59.
    return getDuration({ ...query, ...(mode === 'day' && wholeDay), ...more }, span, tag);
  }
  const { amount, startTime, endTime } = await getOlderDuration(query, tag);
  // A custom time counted in hours keeps what was entered, and so does any draft whose answer
  // lacks a time.
  const keepsTimes = (mode === 'range' && !type.isInDays) || !startTime || !endTime;
  return { amount, hours: 0, span: keepsTimes ? span : { ...span, startTime, endTime } };
}

const uploadsFirst = () => isNewDurationMode() && !isLearning();

const photoRule = unlessVornel(photoByDuration((amount, threshold) => amount > threshold));

export const standard: Variant = {
  loadTypes: getLeaveTypes,
  open(type, params) {
    const shift = shiftOf(params);
    const mode = modesOf(type)[0]!;
    const span = shift ?? firstDay(params, wholeDay);
    // The first mode goes through inMode too, so a type that opens on the custom time gets the
    // shift or midnight, and any other a single day.
    return inMode({ group: type, type, mode, span, shift, askedHours: 0 }, mode);
  },
  edit: (draft, edit, shown) => adjusted(edited(draft, edit, shown)),
  asksWithCount: true,
  spanProblem: orderProblem,
  measure,
  modeNames: standardModeNames,
  layout(filled) {
    const { type, mode, duration } = filled;
    const times = isHalfDay(mode) ? 'shown' : undefined;
    const isConverted =
      type.isInDays &&
      backEndVersion() === 'Y1' &&
      systemParameter('AttendanceParameter') !== '0' &&
      duration?.amount !== duration?.hours;
    return {
      description: isNewWorkflow() ? 'page' : 'text',
      modes: modesOf(type).length > 1 ? modesOf(type) : [],
      dates: mode === 'range' ? 'dateTime' : 'date',
      endDate: !isHalfDay(mode),
      startTime: times,
      endTime: times,
      isInDays: type.isInDays,
      converted: isConverted ? 'hours' : undefined,
      splitsHours: splitsHours(filled),
      flexible: mayBeFlexible(filled),
      repeat: mayRepeat(filled) ? 'count' : undefined,
      reason: !(isThirdGeneration() && type.hidesReason),
      remark: olderRemark(filled),
    };
  },
  // A type that takes one photo lowers the limit to 1, but a limit of 0 still wins.
  photos: (type) => ({
    limit: Math.min(olderPhotoLimit(), type.takesOnePhoto ? 1 : Number.POSITIVE_INFINITY),
    ...(uploadsFirst() && { upload: uploads.api, uploadAt: 'submit' }),
  }),
  photoRule,
  checks: [...olderChecks(photoRule, reasonNeedsRemark), hoursAddUp, hasRepeatCount],
  request(filled, photos) {
    const prefix = tenant.getPrefix();
    // Ids count from 1 in olderBody, but modeNumber counts from 0, hence the 1 that is added. For
    // secondHalf, 2 is passed as 3, and submittedMode files it as 2 again for a standard company.
    // The flag below replaces the 0 of olderBody and must come after it.
    const body = {
      ...olderBody(filled, modeNumber(filled.mode) + 1, photos),
      IsFixedPeriod: switchStatus(filled),
      ...(isNewWorkflow() && { CalendarType: filled.type.calendarType }),
      ...(isNewDurationMode() && { FixedCount: filled.repeat?.count ?? '0' }),
    };
    // The older service is ruled out first, then the school; only the last path gets the fields
    // for attachments and the workflow.
    if (!isNewDurationMode()) return { url: UrlCatalog.SubmitEmployeeLeaveFormRequest(prefix), body };
    if (isLearning()) return { url: UrlCatalog.SubmitEmployeeLeaveFormRequestByLearning(prefix), body };
    return {
      url: UrlCatalog.SubmitEmployeeLeaveFormRequestDD(prefix),
      body: { ...body, IsNewAttachment: true, IsUseNewWorkflow: isNewWorkflow() },
    };
  },
  balance: () => (accrualFlags().isUsedAccrual ? 'screen' : 'credits'),
};
