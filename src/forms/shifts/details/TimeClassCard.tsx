/*
 * Renders one shift as a titled card with its date, name and time, for the old and the new shift
 * alike. Only the time row is marked optional.
 */
import { t } from '@/core/i18n';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import '../texts';

interface Props {
  title: string;
  date: string;
  name: string;
  time: string;
}

export function TimeClassCard({ title, date, name, time }: Props) {
  return (
    <Card title={title}>
      <DetailRow label={t('mobile.module.common.shiftdate')} value={date} />
      <DetailRow label={t('mobile.module.common.shiftname')} value={name} />
      <DetailRow label={t('mobile.module.common.shifttime')} optional value={time} />
    </Card>
  );
}
