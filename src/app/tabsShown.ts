import { emit } from '@/core/events';
import { NavigationState } from '@/core/navigation';
import { session } from '@/core/session';
import { punchOfflineIfCutOff } from '@/login/services/offline';
import { isHomeStatusBarStyleLight, setStatusBarDark, setStatusBarLight } from '@/ui/theme/statusbar';

/** The assistant may have news by now. Every other screen brings the style of its status bar along. */
export function onTabsShown(): void {
  if (session.hasZarnAssistantPermission) emit('LUMO_NOTICE_CHANGE', { isHomeLogin: false });
  const isLight =
    session.companyResponseData?.verSeven?.showAppNewHomePage &&
    NavigationState.getCurrentTabIndex() === 0 &&
    isHomeStatusBarStyleLight();
  if (isLight) setStatusBarLight();
  else setStatusBarDark();
  punchOfflineIfCutOff();
}
