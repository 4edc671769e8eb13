import { t } from '@/core/i18n';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { cardOf, kindOf } from '../kinds';
import type { DetailProps } from '../kinds/types';
import { FormDetailPage } from './FormDetailPage';
import '@/forms/texts';

/** For a type without a view of its own: what its card shows, between header and record. */
export function PlainDetailView({ detail }: DetailProps) {
  const { title, lines, statusWord } = cardOf(detail.reply, 'mine');
  const own = kindOf(detail) ? lines.filter(({ label }) => label !== t('mobile.module.entry.applyname')) : [];
  return (
    <FormDetailPage detail={detail} statusWord={statusWord} title={title}>
      {own.length > 0 && (
        <Card>
          {own.map(({ label, value }) => (
            <DetailRow key={label} label={label} value={value} />
          ))}
        </Card>
      )}
    </FormDetailPage>
  );
}
