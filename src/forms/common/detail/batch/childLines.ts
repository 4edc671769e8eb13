/*
 * Turns the wire fields of a child form into labelled rows for leave, overtime and punch
 * exceptions. childKinds is the entry point: by form type it gives the title, the field with the
 * day and the function that builds the rows. Those functions share small helpers for units, modes
 * and repeats, and some rows depend on the company, its module variant or a system parameter.
 * These are read from the session when the rows are built.
 */
import { getVersionId } from '@/core/common';
import { AppConfig } from '@/core/config';
import { getHHmmFormat, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { dateOf, systemParameter } from '../../kinds/formFields';
import { detailReason, line, period } from '../../kinds/lines';
import type { Line } from '../../kinds/types';
import '@/forms/texts';

/**
 * A false stands for a row that doesn't apply, which lets conditions be written inline with &&.
 * Whoever takes the list has to skip these.
 */
export type Lines = (Line | false)[];

export const yesOrNo = (isSo: boolean) => t(isSo ? 'mobile.module.common.yes' : 'mobile.module.common.no');

/** 0, "0" and the empty text switch a row off; an absent value doesn't. */
export const isZero = (value: unknown) => value === 0 || value === '0' || value === '';

/** Leave forms spell their unit in two ways. */
export function unitOf(form: Fields): 'D' | 'H' | undefined {
  const unit = form.text('LeaveUnit');
  if (unit === 'D' || unit === '0') return 'D';
  return unit === 'H' || unit === '1' ? 'H' : undefined;
}

/**
 * Without a unit the lookup is made with ''. If that yields nothing, the general label for a
 * duration is used.
 */
export const amountLine = (unit: 'D' | 'H' | undefined, value: string, formType?: string): Line => ({
  label: FormConsts.getLeaveUnit(unit ?? '', formType) ?? t('mobile.forms.card.duration'),
  value,
});

/**
 * The row stays when IsShowLeaveMode is absent; only 0, "0" or '' hides it.
 */
export const leaveModeLine = (form: Fields, field: 'LeaveMode' | 'LeaveModel') =>
  !isZero(form.wire.IsShowLeaveMode) &&
  line('mobile.module.leaveapply.leaveapplymodal', FormConsts.getLeaveMode(form.text(field)) ?? '');

export function repeatLines(form: Fields): Lines {
  // An end date goes before a count. With no date and a count of 3 the rows say yes and 3; with
  // neither, the first row says no and the second is false.
  const [until, times] = [form.dayText('RepeatEndDate'), form.number('FixedCount')];
  return [
    line('mobile.module.leaveapply.leaveapplyisrepeat', yesOrNo(Boolean(until || times))),
    until
      ? line('mobile.module.leaveapply.leaverepeat.enddate', until)
      : Boolean(times) && line('mobile.module.leaveapply.leaveapplyisrepeattimes', String(times)),
  ];
}

/** The client's variant in which a module runs. */
export function variantOf(moduleCode: string): 'vornel' | 'brevik' | 'tarvo' | undefined {
  const code = getVersionId(session.companyResponseData?.version, moduleCode);
  return (['vornel', 'brevik', 'tarvo'] as const).find((name) => AppConfig.companyCodeList[name] === code);
}

/** A punch on another day than its exception comes with its date. */
function punchTime(form: Fields, field: string): string {
  // A space inside the trimmed text means day and time, so both are shown. Without trim, a blank
  // at the end would pass for a date.
  if (form.text(field).trim().includes(' ')) return getYYYYMMDDhhmmFormat(form.dayTime(field));
  return getHHmmFormat(form.time(field));
}

/**
 * childKinds calls this with the form alone, so batches show the corrected time wherever the field
 * is present.
 */
export const exceptionLines = (form: Fields, showsCorrection = true): Lines => [
  line('mobile.module.verify.happentime', dateOf(form, 'ExceptionDate')),
  line('mobile.module.login.punchtime', punchTime(form, 'ActualPunchTime') || '— —'),
  line('mobile.module.home.shouldkick', punchTime(form, 'PlanPunchTime')),
  showsCorrection &&
    form.has('ModifiedPunchTime') &&
    line('mobile.module.verify.modifypunchtime', punchTime(form, 'ModifiedPunchTime')),
  line('mobile.module.exception.appealreason', form.text('Reason')),
  detailReason(form),
];

function lessonLines(form: Fields): Lines {
  // A missing number and 0 count alike. If one of the two is set, both rows appear.
  if (!form.number('ClassHours') && !form.number('AdministrativeOffice')) return [];
  return [
    line('mobile.module.leaveapply.leaveapplylessonperiod', form.text('ClassHours')),
    line('mobile.module.leaveapply.leaveapplyadministrativeoffice', form.text('AdministrativeOffice')),
  ];
}

function leaveLines(form: Fields): Lines {
  // With a variant, LeaveMode already holds the text to show. Without one, LeaveModel is a code
  // that getLeaveMode has to translate.
  const variant = variantOf(AppConfig.moduleList.leave);
  // Lessons and repeats exclude each other: a school never gets the repeat rows, even where
  // IsRepeatNum is '1'.
  const isSchool = new CompanyHelper().isOneOf(AppConfig.companysCode.Learning);
  const mayRepeat =
    systemParameter('IsRepeatNum') === '1' && session.loginResponseData?.BackGroundVersion?.includes('Y');
  return [
    variant
      ? line('mobile.module.leaveapply.leaveapplymodal', form.text('LeaveMode'))
      : leaveModeLine(form, 'LeaveModel'),
    ...period(form),
    amountLine(unitOf(form) ?? 'H', form.text('LeaveHours')),
    ...(isSchool ? lessonLines(form) : []),
    ...(!isSchool && mayRepeat ? repeatLines(form) : []),
    line('mobile.module.myform.leave.reason', form.text('Reason')),
    variant !== 'tarvo' && detailReason(form),
  ];
}

function overtimeLines(form: Fields): Lines {
  // The row for compensatory time needs its own visibility flag, while the one for meal time needs
  // only the record itself to be there.
  const choices = form.record('OTSubInfo');
  return [
    line('mobile.module.myform.newWorkflow.scheduleDate', dateOf(form, 'SchduleDate')),
    ...period(form, 'ActualStartDate', 'ActualEndDate'),
    line('mobile.module.verify.overtimehour', form.text('Hours')),
    choices.flag('CompTimeIsVisable') &&
      line('mobile.module.verify.comptime', yesOrNo(choices.flag('IsCompTime'))),
    form.has('OTSubInfo') &&
      line('mobile.module.verify.deductmealtime', yesOrNo(choices.flag('IsDeductDine'))),
    line('mobile.module.verify.overtimereason', form.text('Reason')),
    detailReason(form),
  ];
}

/**
 * The loaded type name goes first. || rather than ??, so that an empty name also falls back to the
 * one in the form.
 */
export const leaveNameOf = (form: Fields) =>
  FormTypeService.getLeaveTypeByLeaveId(form.text('LeaveId')) || form.text('LeaveName');

interface ChildKind {
  name(form: Fields): string;
  /** The field with the day that it is about. */
  day: string;
  lines(form: Fields): Lines;
}

/** The types that come in batches. */
export const childKinds: Readonly<Record<string, ChildKind | undefined>> = {
  [FormConsts.FORMTYPE_ExceptionHandlingprocess]: {
    name: (form) => form.text('ExceptionName'),
    day: 'ExceptionDate',
    lines: exceptionLines,
  },
  [FormConsts.FORMTYPE_PROCESSLEAVEFORM]: { name: leaveNameOf, day: 'StartDate', lines: leaveLines },
  [FormConsts.FORMTYPE_PROCESSOVERTIMEFORM]: {
    name: (form) =>
      FormTypeService.getOverTimeTypeById(form.text('OverTimeType')) || form.text('OverTimeName'),
    day: 'ActualStartDate',
    lines: overtimeLines,
  },
};
