/*
 * Builds the cloud variant, from the opening draft to the request that is filed. An edit is
 * applied by edited, and adjusted then brings the span and the repetition back in line with the
 * mode. The flag needsShiftTimes travels in the draft: while it is set, measure fetches the
 * shift's span before it asks for the duration, and spanProblem stays silent. Entering an end or a
 * clock time clears the flag. The query and the body both go through wireMode and replaceClass, so
 * they describe the mode and the shift in the same way.
 */
import { AppConfig } from '@/core/config';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { UrlCatalog } from '@/core/net/catalogue';
import { readText } from '@/core/read';
import { accrualFlags } from '@/core/session/requestFields';
import { attachmentLimit, uploads } from '@/forms/common/attachments';
import { customFieldsBody, customFieldsProblem } from '@/forms/common/custom';
import { systemParameter } from '@/forms/common/kinds/formFields';
import { missingText } from '@/ui/forms/missingText';
import {
  basicChecks,
  hasPhoto,
  hasRepeatCount,
  type LeaveCheck,
  orderProblem,
  photoByDuration,
  reasonNeedsRemark,
} from '../services/checks';
import { type Draft, type Duration, type Edit, type Filled, once } from '../services/draft';
import { getDuration, getLeaveTypes, getShiftSpan } from '../services/LeaveFormService';
import { isHalfDay, type LeaveType, type Mode } from '../services/records';
import { endingByClock, firstDay, onOneDay, wholeDay, withDatesInOrder, withEnd } from '../services/span';
import { isNewWorkflow, tenant } from '../services/tenant';
import { modeNumber, standardModeNames } from './modes';
import { commonBody } from './olderForms';
import type { Layout, Variant } from './Variant';
import '@/forms/texts';
import '../texts';

/**
 * Breastfeeding leave offers these two modes whatever its type lists.
 */
const modesOf = (type: LeaveType): Mode[] =>
  type.isBreastfeeding ? ['lateStart', 'earlyLeave'] : type.modes;

/**
 * A type that lists no modes opens on the whole day.
 */
const firstMode = (type: LeaveType) => modesOf(type)[0] ?? 'day';

const offersDefaultShift = () => systemParameter('IsUseReplaceClass') === '1';

/** Only a custom time takes the shift's times: a night shift would make two days of a whole one. */
const fromSchedule = (draft: Draft): Draft => ({ ...draft, needsShiftTimes: draft.mode === 'range' });

/**
 * Without a repetition the span is settled by what the person entered. With one, a custom time
 * fetches the shift's times again for the new date.
 */
function withStart(draft: Draft, value: string): Draft {
  const span = withEnd(draft.span, 'start', value);
  if (!draft.repeat) return { ...draft, span, needsShiftTimes: false };
  // A last date chosen for the old start is emptied, and the checks then ask for it again; a count
  // holds for any start and stays.
  const repeat = draft.repeat.until === undefined ? draft.repeat : { until: '' };
  return fromSchedule({ ...draft, span, repeat });
}

function edited(draft: Draft, edit: Edit): Draft {
  switch (edit.is) {
    case 'type': {
      const mode = firstMode(edit.type);
      // The flag can only be cleared here, not set: times that are already settled are kept for
      // the new type instead of being fetched again.
      const needsShiftTimes = draft.needsShiftTimes && mode === 'range';
      return { ...draft, group: edit.group, type: edit.type, mode, repeat: undefined, needsShiftTimes };
    }
    case 'mode':
      return fromSchedule({ ...draft, mode: edit.mode });
    case 'defaultShift':
      return fromSchedule({ ...draft, byDefaultShift: edit.isOn });
    case 'start':
      return withStart(draft, edit.value);
    case 'end':
      return { ...draft, span: withEnd(draft.span, 'end', edit.value), needsShiftTimes: false };
    case 'startTime':
    case 'endTime':
      // The end date follows from the clock. An end time of 06:00 that is earlier than the start
      // puts the end on the next day.
      return {
        ...draft,
        span: endingByClock({ ...draft.span, [edit.is]: edit.value }),
        needsShiftTimes: false,
      };
    case 'repeats':
      return fromSchedule({ ...draft, repeat: edit.isOn ? once : undefined });
    case 'repeat':
      return { ...draft, repeat: edit.repeat };
    default:
      return draft;
  }
}

/**
 * Runs after each edit, so a draft doesn't keep a span that its mode can't have. Half a day lies
 * on one day and loses its repetition. A repeated custom time gets its end date from the clock. A
 * repeated whole day covers a single day, so today to tomorrow shrinks to today as soon as it
 * repeats.
 */
function adjusted(draft: Draft): Draft {
  const { mode, span, repeat } = draft;
  if (isHalfDay(mode)) return { ...draft, span: onOneDay(span), repeat: undefined };
  if (mode === 'range') return repeat ? { ...draft, span: endingByClock(span) } : draft;
  return { ...draft, span: mode === 'day' && repeat ? onOneDay(span) : withDatesInOrder(span) };
}

/** Breastfeeding leave travels as a custom time without times. */
const wireMode = ({ type, mode }: Draft) =>
  type.isBreastfeeding
    ? { mode: modeNumber('range'), breastfeedingLeaveModel: modeNumber(mode) }
    : { mode: modeNumber(mode), breastfeedingLeaveModel: undefined };

/**
 * Where the switch is offered, its state goes out as 0 or 1; the draft must have it set, as open
 * does, since Number(undefined) is NaN. Elsewhere the parameter itself is sent, and a missing or
 * non-numeric one becomes 0.
 */
const replaceClass = ({ byDefaultShift }: Draft) =>
  offersDefaultShift() ? Number(byDefaultShift) : Number(systemParameter('IsUseReplaceClass')) || 0;

async function measure(draft: Draft, tag: string): Promise<Duration> {
  const { type, needsShiftTimes, byDefaultShift = false } = draft;
  // This has to come first, because the duration is asked for the span that is fetched here.
  const span = needsShiftTimes ? await getShiftSpan(draft.span, byDefaultShift, tag) : draft.span;
  const { mode, breastfeedingLeaveModel } = wireMode(draft);
  // The order of the spreads matters: wholeDay and the empty times of breastfeeding leave replace
  // those of the span, so they must follow it. The repetition stays out of the question and is
  // told only in the filed body.
  const query = {
    leaveId: type.id,
    leaveMode: mode,
    breastfeedingLeaveModel,
    IsReplaceClass: replaceClass(draft),
    ...span,
    ...(draft.mode === 'day' && wholeDay),
    ...(type.isBreastfeeding && { startTime: '', endTime: '' }),
    hours: 0,
    isFixedPeriod: 0,
    FixedDurationCount: 0,
    LeaveUnit: readText(type.unit),
  };
  const duration = await getDuration(query, span, tag);
  // Of a night shift, the second half may lie on the next day.
  return isHalfDay(draft.mode) ? { ...duration, span: onOneDay(duration.span) } : duration;
}

function layout(filled: Filled): Layout {
  const { type, mode, repeat, duration } = filled;
  const modes = modesOf(type);
  // One day describes a repeated whole day or custom time, so the end date is hidden. The dates of
  // a repeated custom time also lose their clock, which is why its times are then picked in fields
  // of their own.
  const isDaily = repeat !== undefined && (mode === 'day' || mode === 'range');
  const showsHalfTimes = isHalfDay(mode) && systemParameter('IsShowHalfShiftTime') !== '0';
  const times = isDaily && mode === 'range' ? 'picked' : showsHalfTimes ? 'shown' : undefined;
  // A missing parameter counts as '0' and switches the converted figure off. Before there is an
  // answer both figures are undefined, hence equal, and nothing is converted.
  const isConverted =
    (systemParameter('AttendanceParameter') ?? '0') !== '0' &&
    duration?.amount !== duration?.hours &&
    !type.isBreastfeeding &&
    !isHalfDay(mode);
  return {
    hasLevels: true,
    birthdays: type.isBreastfeeding,
    description: 'page',
    modes: modes.length === 1 && mode === 'range' ? [] : modes,
    defaultShift: offersDefaultShift(),
    dates: mode === 'range' && !repeat ? 'dateTime' : 'date',
    endDate: !isDaily && !isHalfDay(mode),
    startTime: times,
    endTime: times,
    isInDays: type.isInDays,
    converted: isConverted ? (type.isInDays ? 'days' : 'hours') : undefined,
    repeat: type.showsRepeat && !isHalfDay(mode) ? 'countOrDate' : undefined,
    custom: true,
    reason: !type.hidesReason,
    remark: type.hidesRemark
      ? undefined
      : {
          hint: 'mobile.module.exception.reasondetailshint',
          isRequired: type.needsRemark || reasonNeedsRemark(filled),
        },
  };
}

/**
 * A remark of spaces alone counts as empty. The reason is looked at before the type, so its text
 * is the one shown when both want a remark.
 */
const hasRemark: LeaveCheck = (filled) => {
  if (filled.type.hidesRemark || filled.remark.trim()) return undefined;
  if (reasonNeedsRemark(filled))
    return missingText(t('mobile.module.common.pleaseenter'), t('mobile.module.common.detailreason'));
  return filled.type.needsRemark && t('mobile.module.exception.reasondetailshint');
};

/**
 * Times that are still to be fetched are not judged. A problem here would keep a caller that
 * measures only faultless spans from ever fetching them.
 */
const spanProblem = (draft: Draft) => (draft.needsShiftTimes ? undefined : orderProblem(draft, true));

/**
 * Reaching the threshold is enough: 2 against 2 needs a photo, 1.5 doesn't.
 */
const photoRule = photoByDuration((amount, threshold) => amount >= threshold);

/** The newest form, which the work tab opens. */
export const cloud: Variant = {
  title: () =>
    t(
      tenant.isCompanyRinova()
        ? 'mobile.module.home.functions.s010030.rinova'
        : 'mobile.module.home.functions.s010030',
    ),
  loadTypes: (tag) =>
    getLeaveTypes(tag, {
      ...accrualFlags(),
      isNeedShowLeaveDescription: false,
      IsReplaceClassLanguage: AppConfig.appLanguage,
    }),
  // The first child of the group is chosen at once; a group without children is its own type.
  open(group, params) {
    const type = group.children[0] ?? group;
    const [span, byDefaultShift] = [firstDay(params), offersDefaultShift()];
    return fromSchedule({ group, type, mode: firstMode(type), span, byDefaultShift, askedHours: 0 });
  },
  edit: (draft, edit) => adjusted(edited(draft, edit)),
  spanProblem,
  measure,
  modeNames: standardModeNames,
  layout,
  clearsRemark: true,
  photos: () => ({ limit: attachmentLimit(FormConsts.FORMTYPE_PROCESSLEAVEFORM), upload: uploads.api }),
  photoRule,
  checks: [
    ...basicChecks('mobile.module.leaveapply.leaveapplytypedefault', spanProblem),
    hasRepeatCount,
    hasRemark,
    ({ repeat }) => repeat?.until === '' && t('mobile.module.leaveapply.leaverepeat.enddatecheck'),
    ({ custom }) => customFieldsProblem(custom),
    hasPhoto(photoRule),
  ],
  request(filled, photos) {
    const { group, type, repeat } = filled;
    const { mode, breastfeedingLeaveModel } = wireMode(filled);
    // The fields of commonBody come first so that the empty times of breastfeeding leave can
    // replace them. A repetition goes out either with its count and an empty end date, or with its
    // end date and a count of '0'.
    const body = {
      ...commonBody(filled, photos),
      attendanceParentLabel: group.groupName,
      LeaveMode: mode,
      breastfeedingLeaveModel,
      IsReplaceClass: replaceClass(filled),
      ...(type.isBreastfeeding && { StartTime: '', EndTime: '' }),
      LeaveUnit: type.unit,
      IsFixedPeriod: repeat ? 1 : 0,
      FixedCount: repeat?.count ?? '0',
      RepeatEndDate: repeat?.until ?? '',
      customFields: customFieldsBody(filled.custom),
      IsUseNewWorkflow: isNewWorkflow(),
      IsNewAttachment: true,
    };
    return { url: UrlCatalog.SubmitEmployeeLeaveFormRequestDD(tenant.getPrefix()), body };
  },
  balance: () => 'screen',
};
