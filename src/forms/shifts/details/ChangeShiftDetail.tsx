/*
 * Shows a shift swap as four cards: each person with their own shift, then each with the other's.
 * A card takes the person and the shift separately and builds the field names from those two
 * prefixes, so a single block covers all four cases.
 */
import type { ReactNode } from 'react';
import { getHHmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { dateOf, nameOf } from '@/forms/common/kinds/formFields';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import '../texts';

/** The applicant's fields begin with "My", the counterpart's with "Other". */
type Side = 'My' | 'Other';

interface BlockProps {
  form: Fields;
  /**
   * Picks the name and the "who" part of the title; the shift fields don't depend on it.
   */
  party: Side;
  /** Whose shift the party holds: before the swap their own. */
  shift: Side;
  children?: ReactNode;
}

/**
 * Equal sides mean before the swap, different sides after it. With party "My" and shift "Other",
 * the name comes from `MyName` and the shift from `OtherShiftName`.
 */
function ShiftBlock({ form, party, shift, children }: BlockProps) {
  const who = t(party === 'My' ? 'mobile.module.myform.applicantShift' : 'mobile.module.myform.changedShift');
  const when = t(
    party === shift ? 'mobile.module.myform.changeshift.before' : 'mobile.module.detail.afterchangeshift',
  );
  // A time that is missing drops out together with the dash, so one known side stands alone.
  const times = ['From', 'To'].map((end) => getHHmmFormat(form.time(`${shift}Shift${end}`)));
  // Stays empty when there are no hours, so that the unit isn't shown by itself.
  const hours = form.text(`${shift}ShiftHours`);
  return (
    <Card title={`${who} (${when})`}>
      <DetailRow
        label={t('mobile.module.changeshift.employee')}
        value={nameOf(form, `${party}Name`, `${party}EnglishName`)}
      />
      <DetailRow label={t('mobile.module.common.shiftname')} value={form.text(`${shift}ShiftName`)} />
      <DetailRow label={t('mobile.module.common.shifttime')} value={times.filter(Boolean).join('-')} />
      <DetailRow
        label={t('mobile.module.detail.shiftworkhours')}
        value={hours && `${hours}${t('mobile.module.changeshift.hour')}`}
      />
      <DetailRow label={t('mobile.module.common.shiftdate')} value={dateOf(form, `${shift}ShiftDate`)} />
      {children}
    </Card>
  );
}

export default function ChangeShiftDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // The reason belongs to the person and not to the shift, so it is added just here and isn't
  // repeated after the swap.
  const before = (side: Side) => (
    <ShiftBlock form={form} party={side} shift={side}>
      <DetailRow label={t('mobile.module.changeshift.reasonhinttab')} value={form.text(`${side}Reason`)} />
    </ShiftBlock>
  );
  return (
    <FormDetailPage detail={detail} head={{ name: nameOf(form, 'MyName', 'MyEnglishName') }}>
      {before('My')}
      {before('Other')}
      <ShiftBlock form={form} party="My" shift="Other" />
      <ShiftBlock form={form} party="Other" shift="My" />
    </FormDetailPage>
  );
}
