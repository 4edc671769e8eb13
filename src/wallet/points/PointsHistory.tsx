/*
 * Lists the records of the points wallet, loaded page by page through getCoinlist. Each record's
 * id serves as the identity of its row, and withdrawals bear an extra note.
 */
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { RecordRow } from '../components/RecordRow';
import { getCoinlist, type PointsRecord } from './pointsService';
import '../texts';

/**
 * The sign in the text decides the tone: "+5" counts as incoming, while "-5" and a bare "5" both
 * count as outgoing.
 */
const renderRow = ({ text, time, coin, isWithdrawal }: PointsRecord) => (
  <RecordRow
    amount={coin}
    note={isWithdrawal ? t('mobile.module.mine.wallet.detail.withdraw') : undefined}
    time={time}
    title={text}
    tone={coin.startsWith('+') ? 'in' : 'out'}
  />
);

export default function PointsHistory({ navigation }: ScreenProps<'Detail'>) {
  const paged = usePaged(
    {},
    { load: (_, { page, tag }) => getCoinlist(page, tag), idOf: ({ id }: PointsRecord) => id },
  );
  return (
    <Screen onBack={navigation.goBack} scroll={false} title={t('mobile.module.mine.wallet.detail')}>
      <PagedList
        empty={{ emptyTitle: t('mobile.module.mine.wallet.nodetail') }}
        paged={paged}
        renderRow={renderRow}
      />
    </Screen>
  );
}
