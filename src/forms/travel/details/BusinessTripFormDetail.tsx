/*
 * Lays out a newer travel form on the common detail page: the trip's particulars in one card, then
 * its files, then its money. Values are read from the form's fields as text, and CostSection
 * receives the costs, the advances and the captioned entries as plain lists. The company's own
 * rows and the files appear only where isDD() holds, and the customer row only where its system
 * parameter is "Y".
 */
import { isDD } from '@/core/common';
import { t } from '@/core/i18n';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { dateTimeOf, systemParameter } from '@/forms/common/kinds/formFields';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { CostSection, entryRows } from './CostSection';
import { TripFiles } from './TripFiles';
import '../texts';

/** A trip that was filed with the newer form. */
export default function BusinessTripFormDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // Labels come from the data and might repeat, so the position serves as the key.
  const ownRows = form.rows('ConfigurateDetial', (row, at) => (
    <DetailRow key={at} label={row.text('FieldName')} value={row.text('FieldValue')} />
  ));
  // Moneys is read twice, once for the total and once for the folded entries. The entries keep
  // each amount as it came, so 999.999 is listed in full although the total shows 1,000.00, and
  // trim removes the blank left over when amount or currency is missing. Without Moneys the
  // advances are hidden too, because CostSection then renders nothing.
  return (
    <FormDetailPage attachments={null} detail={detail} title={form.text('TravelName') || undefined}>
      <Card title={t('mobile.module.myform.detail')}>
        <DetailRow label={t('mobile.module.onbusiness.destinationtitle')} value={form.text('Destination')} />
        {systemParameter('CustomerIsVisible') === 'Y' && (
          <DetailRow label={t('mobile.module.detail.projectcode')} optional value={form.text('Customer')} />
        )}
        {isDD() && ownRows}
        <DetailRow
          label={t('mobile.module.common.startTime')}
          value={dateTimeOf(form, 'StartDate', 'StartTime')}
        />
        <DetailRow label={t('mobile.module.common.endTime')} value={dateTimeOf(form, 'EndDate', 'EndTime')} />
        <DetailRow label={t('mobile.module.myform.trave.hours')} value={form.text('Duration')} />
        <DetailRow
          label={t('mobile.module.onbusiness.travelreasontitletext')}
          stacked
          value={form.text('Reason')}
        />
        <DetailRow label={t('mobile.module.detail.trip')} stacked value={form.text('ReasonDetail')} />
      </Card>
      {isDD() && <TripFiles form={form} parameter="TravelAttachmentAmount" />}
      <CostSection
        advances={form.rows('TravelAdvanceList', (row) => ({
          amount: row.text('AdvanceTotalAmount'),
          currency: row.text('AdvanceCurrency'),
        }))}
        advanceTitle={t('mobile.module.onbusiness.advanceMoneyTotal')}
        costs={form.rows('Moneys', (row) => ({
          amount: row.text('AmountMoney'),
          currency: row.text('MoneyType'),
        }))}
        entries={form.rows('Moneys', (row) => [
          ...entryRows(row, 'type', 'DetailReason'),
          [
            'mobile.module.detail.applycount',
            `${row.text('AmountMoney')} ${row.text('MoneyType')}`.trim(),
          ] as const,
        ])}
      />
    </FormDetailPage>
  );
}
