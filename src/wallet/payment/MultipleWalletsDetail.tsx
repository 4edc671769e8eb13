/*
 * Shows one record of the payment wallet: its amount with a sign and an icon, and below it the
 * rows that the service has chosen for its kind. The kind comes from the route and not from the
 * reply, and it decides which request is made as well as how the amount is drawn.
 */
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Card } from '@/ui/layout/Card';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { DetailRow } from '@/ui/lists/DetailRow';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { Balance } from '../components/Balance';
import { MultipleWalletService, PAYOUT, RETURNED } from './MultipleWalletService';
import '../icons';
import '../texts';

/**
 * Kinds not listed here are money paid in and fall back to the deposit icon.
 */
const icons: Record<number, string | undefined> = { [PAYOUT]: 'detail_withdraw', [RETURNED]: 'detail_back' };

export default function MultipleWalletsDetail({ navigation, route }: ScreenProps<'MultipleWalletsDetail'>) {
  const { itemId, typeValue = 0, itemTitle = '' } = route.params;
  const detail = useLatest(itemId, {
    // A returned payout is still read as a payout, though its amount is drawn with a plus.
    load: (id, { tag }) =>
      MultipleWalletService.getRecordDetail(id, [PAYOUT, RETURNED].includes(typeValue), tag),
  });
  return (
    <Screen onBack={navigation.goBack} state={detail} title={t('mobile.module.mine.wallet.record')}>
      {({ amount, reason, rows }) => (
        <>
          <Balance
            action={
              <Icon
                color={vars.$G_color_mainColorLight}
                name={icons[typeValue] ?? 'detail_deposit'}
                size={32}
              />
            }
            amount={amount ? `\u200e${typeValue === PAYOUT ? '-' : '+'}¥${amount}` : undefined}
            label={itemTitle}
          />
          {typeValue === RETURNED && reason !== '' && <Notice text={reason} tone="danger" />}
          <Card>
            {rows.map(({ name, value, isAmount }) => (
              <DetailRow
                key={name}
                label={t(`mobile.module.mine.wallet.record.${name}`)}
                tone={isAmount ? 'success' : undefined}
                value={value}
              />
            ))}
          </Card>
        </>
      )}
    </Screen>
  );
}
