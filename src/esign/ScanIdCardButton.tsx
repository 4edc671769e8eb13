import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { canReadCards } from '@/host/cards';
import { Button } from '@/ui/controls/Button';
import { showMessage } from '@/ui/overlays/message';
import type { CardScan } from './services/cards';
import './icons';
import './texts';

interface Props {
  /** What the card doesn't tell is left out. */
  onRead(card: Pick<CardScan, 'name' | 'id_number'>): void;
  /** Also told of the back, which says nothing about its holder. */
  onRecognized?(scan: CardScan): void;
}

/** Reads name and number from the front of an ID card, where this phone can. */
export function ScanIdCardButton({ onRead, onRecognized }: Props) {
  if (!canReadCards) return null;
  const onResult = (scan: CardScan) => {
    if (!scan.face) return;
    onRecognized?.(scan);
    if (scan.face === 'front') onRead(scan);
    else showMessage('error', t('mobile.module.entry.scan.idcarderror'));
  };
  return (
    <Button
      icon="scan_card"
      onPress={() =>
        NavigationService.goToRouterName('Cream', { passProps: { type: 'Scan_IDCard' }, onResult })
      }
      title={t('mobile.module.entry.scan.idcard')}
      variant="tinted"
    />
  );
}
