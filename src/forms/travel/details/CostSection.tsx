/*
 * Sums up the costs and advances of a filed trip and lists the single entries on request. The
 * detail views of both travel forms hand in amounts for the summary and caption-value pairs for
 * the cards, with entryRows supplying the pairs they share. Captions stay translation keys until
 * the cards are rendered.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { dateOf } from '@/forms/common/kinds/formFields';
import { Card } from '@/ui/layout/Card';
import { Section } from '@/ui/layout/Section';
import { DetailRow } from '@/ui/lists/DetailRow';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import { type MoneyAmount, MoneySummaryRow } from '../expenses/MoneySummaryRow';
import '../texts';

/** Captions' keys with their values. */
export type CostEntry = readonly (readonly [caption: string, value: string])[];

interface Props {
  costs: readonly MoneyAmount[];
  advances: readonly MoneyAmount[];
  advanceTitle: string;
  /**
   * One list of caption-value pairs for each card. Captions serve as React keys, so they must not
   * repeat within an entry.
   */
  entries: readonly CostEntry[];
}

export const entryRows = (entry: Fields, category: string, description: string): CostEntry => [
  ['mobile.module.detail.cost.type', entry.text(category)],
  ['mobile.module.common.startdate', dateOf(entry, 'StartDate')],
  ['mobile.module.common.enddate', dateOf(entry, 'EndDate')],
  ['mobile.module.onbusiness.costdescriptiontitle', entry.text(description)],
];

/** The money of a filed trip, its entries folded away at first. Without costs it shows nothing. */
export function CostSection({ costs, advances, advanceTitle, entries }: Props) {
  // The hook has to run before the early return, since React needs the same hooks on every render,
  // with costs or without.
  const [isExpanded, setExpanded] = useState(false);
  if (costs.length === 0) return null;
  const name = t('mobile.module.detail.reservefund');
  // Numbering starts at 1 and also makes the titles distinct, which lets them serve as keys.
  const cards = entries.map((rows, at) => ({
    rows,
    title: t('mobile.travel.numbered', { title: name, number: at + 1 }),
  }));
  return (
    <>
      <Section title={t('mobile.module.onbusiness.travelmoney')}>
        <MoneySummaryRow amounts={costs} title={t('mobile.module.onbusiness.summarytitletext')} />
        {advances.length > 0 && <MoneySummaryRow amounts={advances} title={advanceTitle} />}
        <ListRow
          arrow={false}
          end={<Icon name={isExpanded ? 'ic_arrow_up' : 'ic_arrow_down'} size={18} />}
          onPress={() => setExpanded(!isExpanded)}
          title={name}
          value={t(isExpanded ? 'mobile.module.notification.shift.collapse' : 'mobile.module.detail.expend')}
        />
      </Section>
      {isExpanded &&
        cards.map(({ rows, title }) => (
          <Card key={title} title={title}>
            {rows.map(([caption, value]) => (
              <DetailRow key={caption} label={t(caption)} value={value} />
            ))}
          </Card>
        ))}
    </>
  );
}
