import { t } from '@/core/i18n';
import { showAPPStoreReview } from '@/host/rating';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { showMessage } from '@/ui/overlays/message';
import { openStore, storePage } from '@/update/store';
import '../texts';

/** Stars are given in the system's prompt where there is one, words on the app's page in the store. */
export async function goAppStore(): Promise<void> {
  const choice = await actionSheet({
    title: t('mobile.module.mine.aboutus.setRank.title'),
    actions: [
      { key: 'rate', title: t('mobile.module.mine.aboutus.goRate') },
      { key: 'comment', title: t('mobile.module.mine.aboutus.goComment') },
    ],
  });
  if (!choice || (choice === 'rate' && (await showAPPStoreReview().catch(() => false)))) return;
  if (!(await openStore(storePage()))) showMessage('error', t('mobile.module.mine.aboutus.nostore'));
}
