/*
 * Hands a Base64 PNG to the system's share sheet or to the photo album. Both functions catch
 * failures and show them as a message, so callers needn't handle a rejection.
 */
import { t } from '@/core/i18n';
import { shareFile } from '@/host/documents';
import { saveToAlbum } from '@/host/images';
import { showMessage } from '@/ui/overlays/message';
import '../texts';

const uriOf = (png: string) => `data:image/png;base64,${png}`;

/** Through the system's share sheet, where the person picks the app and the chat. */
export async function sharePicture(png: string): Promise<void> {
  try {
    // The time in the name keeps files shared at different moments apart.
    await shareFile({ url: uriOf(png), name: `${Date.now()}zarn.png`, mime: 'image/png' });
  } catch {
    showMessage('error', t('mobile.messages.share.failed'));
  }
}

export async function savePicture(png: string): Promise<void> {
  try {
    // A falsy answer shows the refusal, while a thrown error ends in the general failure below.
    if (await saveToAlbum(uriOf(png)))
      showMessage('success', t('mobile.module.notification.savephoto.success'));
    else showMessage('error', t('mobile.messages.album.refused'));
  } catch {
    showMessage('error', t('mobile.module.notification.savephoto.failed'));
  }
}
