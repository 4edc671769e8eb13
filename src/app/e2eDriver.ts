import { NavigationService, NavigationState } from '@/core/navigation';
import type { RouteName } from '@/core/routes';
import { recordFirstConsent, recordGuideSeen } from '@/login/services/consent';
import { setUserLoginRequest } from '@/login/services/logins';
import { enterAfterLogin } from '@/login/services/openTenant';
import { getMultipleLoginType, loadTenant } from '@/login/services/tenant';

/** Short cuts for the browser flows. Only their own build contains this file: see `index.ts`. */
const driver = {
  /** The same requests as the first screens send, without the typing. */
  async signIn(company: string, name: string, password: string): Promise<void> {
    recordFirstConsent('');
    recordGuideSeen();
    await loadTenant(company);
    await getMultipleLoginType();
    await setUserLoginRequest(name, password);
    const way = await enterAfterLogin({ showPrivacyTips: async () => {} });
    NavigationService.resetTo(way.name, way.params);
  },
  open: (name: RouteName, params?: never) => NavigationService.goToRouterName(name, params),
  routes: () => NavigationState.getRoutes().map(({ routeName }) => routeName),
};

Object.assign(globalThis, { zarnDriver: driver });
