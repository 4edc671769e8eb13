import { decimalOf } from '@/core/decimal';
import { t } from '@/core/i18n';
import { type Check, need } from '@/forms/common/apply';
import { customFieldsProblem } from '@/forms/common/custom';
import { vornelKey } from '@/forms/common/kinds/formFields';
import { mealTimeProblem, needsBreaks, typeOf, type Values } from './values';
import '../texts';

/** A reason for having no hours comes before the lack of them. */
export const checks: Check<Values>[] = [
  need(({ end }) => end, 'mobile.module.overtime.overtimeapplyt'),
  need(({ hasDates, start, end }) => !hasDates || start < end, 'mobile.module.revoke.starttimelow'),
  mealTimeProblem,
  ({ hours }) => !decimalOf(hours)?.gt(0) && t(vornelKey('mobile.module.overtime.overtimeapplyl')),
  (values) => !typeOf(values)?.id && t(vornelKey('mobile.module.overtime.overtimeapply.type')),
  need(
    (values) => !needsBreaks(values) || values.breaks.length > 0,
    'mobile.module.overtime.meal.must.prompt',
  ),
  need(({ showsReason }) => showsReason !== undefined, 'mobile.overtime.nopreset'),
  ({ custom }) => customFieldsProblem(custom, { levelsLast: true }),
  need(
    ({ preset, remark }) => !preset?.needsRemark || remark.trim(),
    'mobile.module.exception.reasondetailshint',
  ),
];
