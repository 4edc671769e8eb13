import { emit } from '@/core/events';
import { NavigationService } from '@/core/navigation';
import { type ReleaseRule, session } from '@/core/session';

export const isOn = (rule: ReleaseRule | undefined) => Number(rule?.openForceUpdate) === 1;

async function isDue(): Promise<boolean> {
  const { iOSConfig, androidConfig } = session.companyResponseData?.verNine?.forceUpdateConfig ?? {};
  if (!isOn(iOSConfig) && !isOn(androidConfig)) return false;
  try {
    return (await import('./pages')).isNeedAlert();
  } catch {
    // Nobody is kept out because nobody knows.
    return false;
  }
}

/** Leads to the store's page where the company wants a newer release, and away from it where it no longer does. */
export async function checkForForcedUpdate(): Promise<boolean> {
  const mustShow = await isDue();
  if (mustShow) NavigationService.goToRouterName('ForcedUpdate');
  else emit('UPDATE_NOT_DUE');
  return mustShow;
}
export { releaseNotes } from './releaseNotes';
