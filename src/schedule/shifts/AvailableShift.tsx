/*
 * Shows the pool of offered shifts page by page, narrowed by a row of chips. The chosen filter is
 * the query of the paged list, so a tap on a chip asks for another list. A tap on a row opens
 * ChangeShiftSubmit with that entry, and the footer button opens ApplyShift. Both screens use
 * OwnShiftForm, whose refreshShiftList event makes this list reload.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Chip, Chips } from '@/ui/controls/Chip';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { usePageReport } from '@/ui/layout/usePageReport';
import { PagedList } from '@/ui/lists/PagedList';
import { getPoolPage, type ShiftRecord } from './pool';
import { ShiftRow } from './ShiftRow';
import '../texts';

/**
 * The type goes into the request as it stands, and -1 is the one selected at the start.
 */
const filters = [
  { type: -1, titleKey: 'mobile.module.common.all' },
  { type: 0, titleKey: 'mobile.module.changeshift.samedept' },
  { type: 1, titleKey: 'mobile.module.changeshift.diffposition' },
  { type: 2, titleKey: 'mobile.module.changeshift.diffdeptsame' },
];

export default function AvailableShift({ navigation }: ScreenProps<'AvailableShift'>) {
  usePageReport('AvailableShift');
  const [filter, setFilter] = useState(-1);
  const pool = usePaged<number, ShiftRecord>(filter, {
    // With no earlier rows the anchor is an empty string. Later pages send the offeredAt of the
    // first row in `before`, so pages 2 and 3 are counted from the same entry.
    load: (type, { page, before, tag }) => getPoolPage(type, page, before[0]?.offeredAt ?? '', tag),
    // The id is optional in ShiftRecord because own shifts lack it. The default satisfies the
    // type; getPoolPage fills the field for its entries.
    idOf: ({ id = '' }) => id,
  });
  useEvent('refreshShiftList', pool.reload);

  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            onPress={() => navigation.navigate('ApplyShift', { toPage: 0 })}
            title={t('mobile.module.changeshift.provide')}
          />
        </ActionBar>
      }
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.changeshift.pool')}
      top={
        <Chips scroll>
          {filters.map(({ type, titleKey }) => (
            <Chip key={type} onPress={() => setFilter(type)} selected={type === filter} title={t(titleKey)} />
          ))}
        </Chips>
      }
    >
      <PagedList
        empty={{
          emptyTitle: t('mobile.module.changeshift.empty'),
          emptySubTitle: t('mobile.module.changeshift.emptysub'),
        }}
        paged={pool}
        renderRow={(data) => (
          <Section>
            <ShiftRow onPress={() => navigation.navigate('ChangeShiftSubmit', { data })} shift={data} />
          </Section>
        )}
      />
    </Screen>
  );
}
