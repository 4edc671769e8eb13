/*
 * Shows a shift adjustment as two cards, the old shift and the new one, followed by the reason.
 * Date and name come straight from each shift's record, while the times pass through
 * adjustedRanges, which picks the fields by the form's kind and has rangeOf join them.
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
 * Start, break and end are joined with dashes, and blank parts drop out. Start 09:00, break 12:00
 * to 13:00 and end 18:00 give "09:00 - 12:00 13:00 - 18:00"; with showsBreak false the result is
 * "09:00 - 18:00".
 */
function rangeOf(shift: Fields, prefix: '' | 'Real', showsBreak = true): string {
  const time = (name: string) => shift.text(`${prefix}${name}Time`);
  const pause = showsBreak && time('BreakStart') && `${time('BreakStart')} ${time('BreakEnd')}`;
  return [time('Start'), pause, time('End')].filter(Boolean).join(' - ');
}

/** The times of the old and of the new shift: as planned for kind "1", as really worked for kind "2". */
export function adjustedRanges(form: Fields): { before: string; after: string } {
  const [before, after] = [form.record('OriginalTimeClassInfo'), form.record('AdjustedTimeClassDate')];
  const kind = form.text('ChangeShiftId');
  // Only here is the old shift's break left out; the new shift keeps its own.
  if (kind === '1') return { before: rangeOf(before, '', false), after: rangeOf(after, '') };
  if (kind === '2') return { before: rangeOf(before, 'Real'), after: rangeOf(after, 'Real') };
  // Any other kind gives blank times.
  return { before: '', after: '' };
}

export default function ShiftAdjustmentDetail({ detail }: DetailProps) {
  const form = detail.fields;
  const ranges = adjustedRanges(form);
  const card = (title: string, shift: Fields, time: string) => (
    <TimeClassCard
      date={shift.dayText('TimeClassDate')}
      name={shift.text('TimeClassName')}
      time={time}
      title={title}
    />
  );
  return (
    <FormDetailPage detail={detail}>
      {card(t('mobile.module.updateshift.oldshift'), form.record('OriginalTimeClassInfo'), ranges.before)}
      {card(
        t('mobile.module.shift.form.new.shift.class'),
        form.record('AdjustedTimeClassDate'),
        ranges.after,
      )}
      <Card>
        <DetailRow label={t('mobile.module.common.detailreason')} stacked value={form.text('Reason')} />
      </Card>
    </FormDetailPage>
  );
}
