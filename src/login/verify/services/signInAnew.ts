import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { showMessage } from '@/ui/message';
import { showError } from '@/ui/showError';
import { withLoading } from '@/ui/waiting';
import { checkAfterLogin } from '../../services/afterLogin';
import { setUserLoginRequest } from '../../services/logins';
import '../texts';
import { finishLogin } from './finishLogin';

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
  const toLogin = (isRefused?: true) => {
    const name = new CompanyHelper().getLoginRouteName();
    navigation.reset({ index: 0, routes: [{ name, params: { userName, loginPageFrom, isRefused } }] });
  };
  try {
    const next = await withLoading(async () => {
      await setUserLoginRequest(userName, password);
      const step = await checkAfterLogin();
      if (step === 'tab') await finishLogin(loginPageFrom);
      return step;
    });
    if (next === 'tab') navigation.reset({ index: 0, routes: [{ name: 'Tab' }] });
    else toLogin(true);
    showMessage('success', t('mobile.module.login.updatepwdsuccess'));
  } catch (error) {
    toLogin();
    showError(error);
  }
}
