import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { viewDocument } from '@/host/documents';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { type AttachedFile, extensionOf, typeList } from './files';
import './texts';

/** Downloads a file and shows it in the phone's viewer, or tells why not. */
export async function openDocument({ url, title, type }: AttachedFile): Promise<void> {
  const kind = type.toLowerCase() || extensionOf(title);
  // Viewers go by the extension.
  const name = !kind || extensionOf(title) === kind ? title : `${title || 'file'}.${kind}`;
  try {
    // Any other address could name a file of the app's own.
    if (!/^https?:\/\//i.test(url)) throw new Error('Not a web address');
    const isShown = await withLoading(() =>
      viewDocument({ url, name, mime: typeList.get(kind)?.type ?? '*/*' }),
    );
    if (!isShown) showMessage('error', t('mobile.attachments.noviewer'));
  } catch (error) {
    localActionLog(`download of a ${kind} file failed: ${error instanceof Error ? error.name : ''}`);
    showMessage('error', t('mobile.attachments.downloadfailed'));
  }
}
