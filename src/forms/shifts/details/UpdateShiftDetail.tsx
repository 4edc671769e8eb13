/*
 * Shows a shift change as a card for the old shift, a card for the new one and a card with the
 * reason. Both shifts go through timeOf, whose blank result also decides what the old card shows
 * as its name.
 */
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { TimeClassCard } from './TimeClassCard';
import '../texts';

/**
 * Gives a range such as "09:00-18:00", or a blank string as soon as either end is missing.
 */
const timeOf = (shift: Fields) =>
  shift.text('StartTime') && shift.text('EndTime') && `${shift.text('StartTime')}-${shift.text('EndTime')}`;

export default function UpdateShiftDetail({ detail }: DetailProps) {
  const form = detail.fields;
  const [before, after] = [form.record('OriginalTimeClassInfo'), form.record('AdjustedTimeClassDate')];
  // An old shift without both times is captioned as not scheduled, and its TimeClassName moves
  // down to the time row.
  return (
    <FormDetailPage attachments={null} detail={detail} head={{ number: '' }}>
      <TimeClassCard
        date={before.dayText('TimeClassDate')}
        name={timeOf(before) ? before.text('TimeClassName') : t('mobile.module.home.schedule.noscheduling')}
        time={timeOf(before) || before.text('TimeClassName')}
        title={t('mobile.module.updateshift.oldshift')}
      />
      <TimeClassCard
        date={after.dayText('TimeClassDate')}
        name={after.text('TimeClassName')}
        time={timeOf(after)}
        title={t('mobile.module.shift.form.new.shift.class')}
      />
      <Card>
        <DetailRow label={t('mobile.module.updateshift.reasonname')} value={form.text('ReasonName')} />
        <DetailRow label={t('mobile.module.common.detailreason')} stacked value={form.text('Reason')} />
      </Card>
    </FormDetailPage>
  );
}
