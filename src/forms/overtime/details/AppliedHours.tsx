/*
 * Draws a card with the single row of applied hours from the form's fields. The entrance, meaning
 * where the viewer came from, is passed to the setting that may hide the whole card.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import type { Fields } from '@/core/read';
import { vornelKey } from '@/forms/common/kinds/formFields';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import '../texts';

/** The applicant's overtime so far, where the company shows it to whoever is looking. */
export function AppliedHours({ form, entrance }: { form: Fields; entrance: number }) {
  if (!FormConsts.isShowOvertimeAmountAttendance(entrance)) return null;
  // Empty hours stay empty, so the unit letter never stands alone.
  const hours = form.text('AppliedOTHours');
  return (
    <Card title={t(vornelKey('mobile.module.myform.overtime.hours'))}>
      <DetailRow
        label={t(
          vornelKey('mobile.module.overtime.overtimehasd', 'mobile.module.overtime.overtimehasdo.vornel'),
        )}
        value={hours && withUnitLetter(hours, 'h')}
      />
    </Card>
  );
}
