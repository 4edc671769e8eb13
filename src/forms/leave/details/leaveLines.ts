/*
 * Turns the fields of a leave into label and value lines and leaves the rendering to its callers.
 * Forms with a workflow use `timeLines` and `reasonLines`, and the only child of a list uses
 * `singleLeaveLines`. A condition that fails leaves `false` in the list, so whoever reads a
 * `Lines` has to skip such entries. System parameters are read anew on each call, so nothing here
 * goes stale.
 */
import { timeTypeConversion } from '@/core/amounts';
import { toFixed } from '@/core/decimal';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { CompanyHelper } from '@/core/tenant';
import {
  amountLine,
  isZero,
  type Lines,
  leaveModeLine,
  repeatLines,
  unitOf,
  yesOrNo,
} from '@/forms/common/detail/batch/childLines';
import { dateOf, systemParameter } from '@/forms/common/kinds/formFields';
import { detailReason, line, period } from '@/forms/common/kinds/lines';
import '../texts';

export const isTrip = (formType: string) => formType === FormConsts.FORMTYPE_processTravelForm;
const showsRepeats = () => systemParameter('IsRepeatNum') === '1';

/**
 * Either sign is enough. A count of 5 alone gives true, while a count of 0 without an end date
 * gives false.
 */
export const isRepeated = (form: Fields) => Boolean(form.number('FixedCount')) || form.has('RepeatEndDate');

function startAndEnd(form: Fields): Lines {
  const isHalfDay = ['1', '2'].includes(form.text('LeaveMode'));
  // The times are dropped only when both conditions hold. Mode '1' with the parameter at zero
  // shows bare dates, whereas mode '0' goes to `period` whatever the parameter says.
  if (!isHalfDay || !isZero(systemParameter('IsShowHalfShiftTime'))) return period(form);
  return [
    line('mobile.module.common.startTime', dateOf(form, 'StartDate')),
    line('mobile.module.common.endTime', dateOf(form, 'EndDate')),
  ];
}

/**
 * The flag on the form has an effect only at system version '3'; at others the repeat lines stay.
 */
const hidesRepeat = (form: Fields) =>
  new CompanyHelper().getBusinessSystemVersion() === '3' && form.flag('IsHiddenRepeat');

/** What stands above the custom fields. */
export const timeLines = (form: Fields, formType: string): Lines => [
  leaveModeLine(form, 'LeaveMode'),
  !isZero(systemParameter('IsUseReplaceClass')) &&
    form.has('IsReplaceClassLanguage') && {
      label: form.text('IsReplaceClassLanguage'),
      value: yesOrNo(form.flag('IsReplaceClass')),
    },
  ...startAndEnd(form),
  amountLine(unitOf(form), form.text('LeaveHours'), form.text('formType') || formType),
  ...(showsRepeats() && !isTrip(formType) && !hidesRepeat(form) ? repeatLines(form) : []),
];

/** What stands below them. A new detail of leave belongs here and into `singleLeaveLines`. */
export const reasonLines = (form: Fields, formType: string): Lines => [
  !isTrip(formType) &&
    !form.flag('IsHiddenReason') &&
    line('mobile.module.myform.leave.reason', form.text('Reason')),
  !form.flag('IsHiddenLeaveDetail') && detailReason(form),
];

/** Of the only child form of a reply of the shape `list`. */
export const singleLeaveLines = (form: Fields): Lines => [
  leaveModeLine(form, 'LeaveModel'),
  ...period(form),
  amountLine(unitOf(form), form.text('LeaveHours')),
  ...(showsRepeats() ? repeatLines(form) : []),
  line('mobile.module.myform.leave.reason', form.text('Reason')),
  detailReason(form),
];

const unitWords = { D: 'mobile.module.common.day', H: 'mobile.module.common.hour' };

export function balanceLines(form: Fields): Lines {
  // The comparison is strict, so a text '1' would not do. The empty list makes the workflow view
  // leave out the whole balance card.
  if (form.wire.isShowQuota !== 1) return [];
  const unit = unitOf(form);
  const gap = FormTypeService.getLanguage() === 0 ? '' : ' ';
  // A missing field counts as '0', so its line stays and shows a zero amount. An amount of 7.5
  // with the unit D becomes 7.50, the gap and the word for day; without a unit the number stands
  // alone.
  const balance = (field: string) => {
    const amount = form.decimal(field) ?? '0';
    const other =
      systemParameter('IsAllQuota') === 'Y' ? `(${timeTypeConversion(amount, unit === 'D')})` : '';
    return `${toFixed(amount, 2)}${unit ? gap + t(unitWords[unit]) : ''}${other}`;
  };
  return [
    line('mobile.module.myform.detail.usedhours', balance('UsedHours')),
    line('mobile.module.myform.detail.approvinghours', balance('ApprovingHours')),
    line('mobile.module.leaveapply.leaveapplycreaditleft', balance('RemainHours')),
  ];
}
