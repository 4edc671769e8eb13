import { emit } from '@/core/events';
import { NavigationService, NavigationState } from '@/core/navigation';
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
/** While that page is on show, whatever the phone brings must neither cover it nor take it away. */
export const isUpdateOnShow = (): boolean =>
  NavigationState.getRoutes().some(({ routeName }) => routeName === 'ForcedUpdate');

export { releaseNotes } from './releaseNotes';
