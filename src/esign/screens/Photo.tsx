/*
 * Opens the album on mounting, then compresses and reads the chosen picture and hands the scan to
 * the opener. `choose` gives undefined when there is no picture, and `finish` then just closes the
 * page.
 */
import { useEffect, useEffectEvent } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { compressImage, pickImages } from '@/host/images';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { CARD_KILOBYTES, type CardScan, readCard, wantedFace } from '../services/cards';
import '../texts';

/** Stands behind the system's album while a card's picture is chosen and read. */
export default function Photo({ navigation, route }: ScreenProps<'Photo'>) {
  const choose = useEffectEvent(async (): Promise<CardScan | undefined> => {
    const picked = await pickImages('album');
    if (picked === 'refused') showMessage('warning', t('mobile.module.entry.scan.noalbum'));
    const image = picked !== 'refused' && picked[0];
    if (!image) return undefined;
    return withLoading(async () =>
      readCard((await compressImage(image.path, CARD_KILOBYTES)).data, wantedFace(route.params.passProps)),
    );
  });
  const finish = useEffectEvent((scan: CardScan | undefined) => {
    // If the person left during the reading, closing again would take away the page below.
    if (!navigation.isFocused()) return;
    navigation.goBack();
    if (scan) route.params.onResult?.(scan);
  });
  // Runs once, so the album doesn't reopen on a render. A failure reaches the opener as an empty
  // picture. As the second argument of `then`, that handler doesn't catch errors from `finish`
  // itself, which would otherwise run twice.
  useEffect(() => void choose().then(finish, () => finish({ picture: '' })), []);
  return <Screen ground="white" onBack={navigation.goBack} title={t('mobile.module.entry.scan.album')} />;
}
