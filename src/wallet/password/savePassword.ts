import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { isNotDone, orUnclear } from '@/core/outcome';
import type { Navigation } from '@/core/routes';
import { returnTo } from '@/esign/steps';
import '../events';
import '../texts';

/**
 * Waits for a new pay password to be taken. After a lost answer it may hold, and what proved the person no longer
 * does: the pages that would send that again close, since every wrong password counts towards a lock.
 */
export async function savePassword<T>(
  request: Promise<T>,
  { navigation, fromAct }: { navigation: Navigation; fromAct: string },
): Promise<T> {
  try {
    return await orUnclear(request, t('mobile.module.mine.wallet.pwd.unclear'));
  } catch (error) {
    if (!isNotDone(error)) {
      emit('savePassword');
      if (navigation.isFocused()) returnTo(navigation, fromAct);
    }
    throw error;
  }
}
