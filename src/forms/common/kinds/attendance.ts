/*
 * Describes how leave, trips, overtime, appeals and revocations appear as cards in the lists. Each
 * kind holds text keys and a `card` function, which turns a form and its context, whether an
 * approver is looking and how many child forms there are, into lines. An entry of `lines` may be
 * false, which stands for a line that doesn't apply. For an approver, several of the kinds pass a
 * form with more than one child form to `batchCard` instead. Company settings are read from the
 * session while a card is built.
 */
import { getNewWorkflowParams, getVersionId } from '@/core/common';
import { AppConfig } from '@/core/config';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import type { Fields } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { childrenOf, dateOf, statusOf, statusOrFailure, systemParameter, vornelKey } from './formFields';
import { applicant, batchCard, detailReason, line, period, withSubtitle } from './lines';
import type { CardContext, FormKind } from './types';
import '@/forms/texts';

const tenant = new CompanyHelper();
/**
 * A function, not a constant: the login response may not be there yet when the module is loaded,
 * and it can change with the next login.
 */
const backEnd = () => session.loginResponseData?.BackGroundVersion;
const isLearning = () => tenant.isOneOf(AppConfig.companysCode.Learning);

/** The new workflow names leave types by id. */
const leaveName = (form: Fields, formType: string, own: string) =>
  (getNewWorkflowParams(formType) && FormTypeService.getLeaveTypeByLeaveId(form.text('LeaveId'))) ||
  form.text(own);

/**
 * Only a null or undefined unit falls back to the general word for duration; an empty label would
 * stay.
 */
const amount = (form: Fields, formType: string, value: string) => ({
  label: FormConsts.getLeaveUnit(form.text('LeaveUnit'), formType) ?? t('mobile.forms.card.duration'),
  value,
});

/**
 * The times are left out only for a half day, and only if the parameter is exactly '0'. If it has
 * another value or none, start and end are shown as `period` gives them.
 */
function leavePeriod(form: Fields) {
  const isHalfDay = ['1', '2'].includes(form.text('LeaveMode'));
  if (!isHalfDay || systemParameter('IsShowHalfShiftTime') !== '0') return period(form);
  return [
    line('mobile.module.common.startTime', dateOf(form, 'StartDate')),
    line('mobile.module.common.endTime', dateOf(form, 'EndDate')),
  ];
}

/**
 * An end date outweighs a count. With neither, or with a count of 0, the result is false and the
 * card has no such line.
 */
function leaveRepeat(form: Fields) {
  const [until, times] = [form.dayText('RepeatEndDate'), form.number('FixedCount')];
  if (until) return line('mobile.module.leaveapply.leaverepeat.enddate', until);
  return Boolean(times) && line('mobile.module.leaveapply.leaveapplyisrepeattimes', String(times));
}

export const leave: FormKind = {
  name: 'mobile.module.myform.search.leaverequestform',
  title: 'mobile.module.verify.detail.leave.title',
  card(form, context) {
    // Below this line the form is treated as a single one. An applicant gets the full card even
    // where the form counts several.
    if (context.isApprover && context.count > 1) return batchCard(form, context);
    const type = FormConsts.FORMTYPE_PROCESSLEAVEFORM;
    // An approver doesn't get this reason line at all; an applicant loses it only if both the
    // company and the form's flag say so. The detailed reason further down has its own flag.
    const hidesReason = context.isApprover || (tenant.isCompanyIn40() && form.flag('IsHiddenReason'));
    return {
      lines: [
        line('mobile.module.leaveapply.leaveapplytype', leaveName(form, type, 'LeaveName')),
        applicant(form),
        ...leavePeriod(form),
        amount(form, type, form.text('LeaveHours')),
        leaveRepeat(form),
        !hidesReason && line('mobile.module.myform.leave.reason', form.text('Reason')),
        !form.flag('IsHiddenLeaveDetail') && detailReason(form),
      ],
    };
  },
};

/**
 * The hours, with the repetitions in brackets if there are any. Hours 8 and a count of 3 give
 * "8(repeat 3 times)" in the words of the current language. Language 0 joins the words without
 * spaces, which is also why the last word is trimmed. A missing, zero or negative count leaves the
 * bare hours.
 */
function olderTripAmount(form: Fields, { isApprover }: CardContext): string {
  if (isApprover && isLearning()) return form.text('LeaveHour');
  const [hours, times = 0] = [form.text('LeaveHours'), form.number('FixedCount')];
  // Applies to approvers alone; an applicant sees the repetitions whatever the back end is.
  const isPlain = isApprover && (backEnd() !== 'Y1' || tenant.isCompanyInBrevikTarvoVornel());
  if (isPlain || times <= 0) return hours;
  const words = [t('mobile.module.available.submit.repeat'), times, t('mobile.module.common.times').trim()];
  return `${hours}(${words.join(FormTypeService.getLanguage() === 0 ? '' : ' ')})`;
}

/**
 * The form may bring its own setting for this line. Without one the usual detail line is used;
 * with one, the label comes from the setting, and a cleared `IsShow` removes the line. If the key
 * occurs twice, the last row counts.
 */
function olderTripDetail(form: Fields) {
  const setting = form
    .rows('TravelDetailData', (row) => row)
    .findLast((row) => row.text('Key') === 'customerRelevant');
  if (!setting) return detailReason(form);
  return setting.flag('IsShow') && { label: setting.text('Field'), value: form.text('ReasonDetail') };
}

export const olderTrip: FormKind = {
  name: 'mobile.module.myform.search.businesstriprequestform',
  title: 'mobile.module.verify.detail.trave.title',
  card(form, context) {
    if (context.isApprover && context.count > 1) return batchCard(form, context);
    return {
      lines: [
        line('mobile.module.onbusiness.traveltypetitletext', form.text('LeaveName')),
        applicant(form),
        ...period(form),
        amount(form, FormConsts.FORMTYPE_processTravelForm, olderTripAmount(form, context)),
        olderTripDetail(form),
      ],
    };
  },
};

/**
 * Has no batch card: a form that counts several children is still shown by its own fields.
 */
export const trip: FormKind = {
  name: 'mobile.module.myform.search.businesstriprequestform',
  // `trip.name` can be used inside its own definition because the function runs only after the
  // constant is set. The customer line needs both the company's parameter and the field in the
  // form, though the field may be empty. The last line is for approvers, and depends on back end
  // and company too.
  card: (form, { isApprover }) => ({
    title: withSubtitle(trip.name, form.text('TravelName')),
    lines: [
      applicant(form),
      ...period(form),
      line('mobile.module.myform.trave.hours', form.text('Duration')),
      systemParameter('CustomerIsVisible') === 'Y' &&
        form.has('Customer') &&
        line('mobile.module.detail.projectcode', form.text('Customer')),
      line('mobile.module.onbusiness.destinationtitle', form.text('Destination')),
      line('mobile.module.onbusiness.travelreasontitletext', form.text('Reason')),
      isApprover &&
        backEnd() === 'Y1' &&
        !tenant.isCompanyInBrevikTarvoVornel() &&
        line('mobile.module.detail.trip', form.text('ReasonDetail')),
    ],
  }),
};

/**
 * The text key depends on the company, so it is looked up for each card and not once at load.
 */
const overtimeHours = (value: string) => line(vornelKey('mobile.module.myform.overtime.hours'), value);

const overtimeReason = (form: Fields) =>
  line(
    vornelKey('mobile.module.verify.overtimereason', 'mobile.module.myform.overtime.reason.vornel'),
    form.text('Reason'),
  );

/** `whenUnknown`: the company has sent no parameters at all. */
export function showsOvertimeType(whenUnknown: boolean): boolean {
  // No parameters and an empty set are treated alike. As soon as any parameter is known,
  // `whenUnknown` is ignored: a set without `IsShowOTType` then means that the type is hidden.
  const isKnown = Object.keys(session.loginResponseData?.SysParaInfo ?? {}).length > 0;
  return isKnown ? Number(systemParameter('IsShowOTType')) === 1 : whenUnknown;
}

/**
 * `name` and `title` are getters so that the key is chosen when it is read. As plain values they
 * would be fixed at load, before the company is known.
 */
export const overtime: FormKind = {
  get name() {
    return vornelKey(
      'mobile.module.myform.search.overtimerequestform',
      'mobile.module.form.overtimerequestform.vornel',
    );
  },
  get title() {
    return vornelKey('mobile.module.verify.detail.overtime.title');
  },
  // Three layouts in turn: the batch card for an approver, a card from the first child form, and a
  // card from the form's own fields. An applicant's batch skips the first and is shown by its
  // first child form.
  card(form, context) {
    const { isApprover, count } = context;
    // The older workflow also counts child forms, but has each one in the list by itself.
    const isBatch = count > 1 && getNewWorkflowParams(FormConsts.FORMTYPE_PROCESSOVERTIMEFORM);
    // An empty status is passed on as undefined, so that it counts as not given.
    if (isApprover && isBatch) return batchCard(form, context, statusOf(form) || undefined);
    const [first] = childrenOf(form);
    if (first) {
      const { person, child } = first;
      const type =
        FormTypeService.getOverTimeTypeById(child.text('OverTimeType')) || child.text('OverTimeName');
      // Person and child form are read separately: the applicant comes from the one, period, hours
      // and reasons from the other. The test for `Hours` keeps a missing value from becoming a
      // lone unit letter.
      return {
        title: withSubtitle(overtime.name, showsOvertimeType(true) ? type : ''),
        lines: [
          applicant(person),
          ...period(child, 'ActualStartDate', 'ActualEndDate'),
          overtimeHours(child.has('Hours') ? withUnitLetter(child.text('Hours'), 'H') : ''),
          overtimeReason(child),
          detailReason(child),
        ],
      };
    }
    // For an approver the back end must be 'Y1' for the detail to show. The second condition needs
    // the field to be present: a form without `ShowFormDetail` hides nothing by it.
    const hidesDetail =
      (isApprover && backEnd() !== 'Y1') ||
      (tenant.isCompanyIn40() && form.has('ShowFormDetail') && form.number('ShowFormDetail') !== 1);
    // If the company sent no parameters, the type is shown to approvers only, whereas the layout
    // with child forms shows it to everybody.
    return {
      lines: [
        showsOvertimeType(isApprover) &&
          line(vornelKey('mobile.module.overtime.overtimeapplytype'), form.text('OverTimeName')),
        applicant(form),
        ...period(form, 'ActualStartDate', 'ActualEndDate'),
        overtimeHours(form.text('TotalHours')),
        form.has('Reason') && overtimeReason(form),
        !hidesDetail && detailReason(form),
      ],
    };
  },
};

/** Three clients' appeals have one reason, a free text. */
const hasOneAppealReason = () =>
  getVersionId(session.companyResponseData?.version, AppConfig.moduleList.myAbnormalList) !==
  AppConfig.companyCodeList.standard;

/**
 * `searchName` differs from `name`, which also opens the card's title.
 */
export const exception: FormKind = {
  name: 'mobile.module.form.exceptionrequestform',
  searchName: 'mobile.module.myform.search.exceptionrequestform',
  title: 'mobile.module.verify.detail.exception.title',
  card(form, context) {
    const { isApprover, count } = context;
    const [first] = childrenOf(form);
    if (isApprover && first && count > 1) return batchCard(form, context);
    // Only an approver's card goes down to the first child form. For an applicant, or without
    // children, the form itself is the appeal.
    const child = isApprover ? first?.child : undefined;
    const appeal = child ?? form;
    // The type line reads the outer form while the title takes the type of the child, so either
    // can be empty without the other. The batch count appears only when several are counted but no
    // child form was found, since the case with one has already returned above.
    return {
      title: withSubtitle(exception.name, child?.text('ExceptionName') ?? ''),
      status: statusOrFailure(appeal),
      lines: [
        line('mobile.module.exception.type', form.text('ExceptionName')),
        applicant(appeal),
        line('mobile.module.verify.happentime', dateOf(appeal, 'ExceptionDate')),
        ...(isApprover && hasOneAppealReason()
          ? [detailReason(form, 'Reason')]
          : [line('mobile.module.exception.appealreason', appeal.text('Reason')), detailReason(appeal)]),
        isApprover && count > 1 && line('mobile.module.verify.batchcount', String(count)),
      ],
    };
  },
};

/**
 * The only kind here, apart from the newer trip, that makes no use of the count.
 */
export const revocation: FormKind = {
  name: 'mobile.module.myform.search.sickleaverequestform',
  title: 'mobile.module.revoke.detail',
  card(form, { isApprover }) {
    const [hours, unit] = [form.text('Hours'), form.text('leaveUnit')];
    // Hours 2 with unit '0' get the letter d, with any other unit h. If the unit is missing, an
    // applicant still sees h, but an approver the bare number. Empty hours get no letter, so that
    // none stands alone.
    const letter = !hours || (isApprover && !unit) ? '' : unit === '0' ? 'd' : 'h';
    // Hides the type from approvers only; an applicant sees it with any company and back end.
    const hidesType = isApprover && (tenant.isCompanyKelDor() || backEnd() === 'N1');
    const type = leaveName(form, FormConsts.FORMTYPE_PROCESSCANCELFORM, 'className');
    return {
      lines: [
        applicant(form),
        !hidesType && line('mobile.module.revoke.leavetype', type),
        ...period(form, 'BeginDate', 'EndDate', 'BeginTime'),
        line('mobile.module.revoke.leavenum', letter ? withUnitLetter(hours, letter) : hours),
      ],
    };
  },
};
