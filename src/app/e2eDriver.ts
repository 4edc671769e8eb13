import { StackActions } from '@react-navigation/native';
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import { NavigationService, NavigationState } from '@/core/navigation';
import { recordFirstConsent, recordGuideSeen } from '@/login/services/consent';
import { setUserLoginRequest } from '@/login/services/logins';
import { enterAfterLogin } from '@/login/services/openTenant';
import { getMultipleLoginType, loadTenant } from '@/login/services/tenant';
import { MessageBarManager } from '@/ui/overlays/message';
import { RootRouteTable } from './RootRouteTable';
import { closeFrom, container, routes } from './stack';

/** Callbacks and held secrets can't cross into the page, so the harness sends marks in their place. */
function revive(_: string, value: unknown): unknown {
  if (!value || typeof value !== 'object') return value;
  if ('$callback' in value) return () => {};
  return '$held' in value ? hold(value.$held) : value;
}

/** Short cuts for the browser flows. Only their own build contains this file: see `index.ts`. */
const driver = {
  /** The same requests as the first screens send, without the typing. */
  async chooseCompany(company: string): Promise<void> {
    recordFirstConsent('');
    recordGuideSeen();
    await loadTenant(company);
    await getMultipleLoginType();
  },
  async signIn(company: string, name: string, password: string): Promise<void> {
    await driver.chooseCompany(company);
    await setUserLoginRequest(name, password);
    const way = await enterAfterLogin({ showPrivacyTips: async () => {} });
    NavigationService.resetTo(way.name, way.params);
  },
  open: (name: string, params: object) =>
    NavigationService.goToUncheckedName(name, JSON.parse(JSON.stringify(params), revive)),
  /** With the parameters of the visible screen. */
  openTwin: (name: string) => NavigationService.goToUncheckedName(name, routes().at(-1)?.params),
  /** Closes the visible screen and opens it anew. */
  reopen() {
    const { name, params } = routes().at(-1)!;
    container.dispatch(StackActions.replace(name, params));
  },
  /** Leaves the first screen only. */
  closeAll() {
    closeFrom(routes()[1]?.key ?? '');
    MessageBarManager.showNull();
  },
  routes: () => NavigationState.getRoutes().map(({ routeName }) => routeName),
  registered: () => Object.keys(RootRouteTable),
  text: (key: string) => t(key),
};

Object.assign(globalThis, { zarnDriver: driver });
