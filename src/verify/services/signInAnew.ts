import { t } from '@/core/i18n';
import { RequestError } from '@/core/net/types';
import type { Navigation, RouteName } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { checkAfterLogin, setUserLoginRequest } from '@/login';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { finishLogin } from './finishLogin';
import '../texts';

/**
 * Signs in with a password that has just been set. What has to be settled before the tabs, and a login that fails,
 * leads to the login screen: the form that set the password is of no use any more.
 */
export async function signInAnew(
  navigation: Navigation,
  userName: string,
  password: string,
  loginPageFrom?: string,
): Promise<void> {
  const leave = (name: RouteName, params?: object) => {
    // Without an answer for long, the app has gone over to punching offline.
    if (navigation.isFocused()) navigation.reset({ index: 0, routes: [{ name, params }] });
  };
  const login = new CompanyHelper().getLoginRouteName();
  try {
    const next = await withLoading(async () => {
      await setUserLoginRequest(userName, password);
      const step = await checkAfterLogin();
      if (step === 'tab') await finishLogin(loginPageFrom);
      return step;
    });
    if (next === 'tab') leave('Tab');
    else leave(login, { userName, loginPageFrom, isRefused: true });
  } catch (error) {
    leave(login, { userName, loginPageFrom });
    // The new password holds all the same.
    if (error instanceof RequestError && error.refused && error.text) {
      return showMessage('warning', `${t('mobile.module.login.updatepwdsuccess')}\n${error.text}`);
    }
  }
  showMessage('success', t('mobile.module.login.updatepwdsuccess'));
}
