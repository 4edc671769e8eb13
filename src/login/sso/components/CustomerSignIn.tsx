import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { ABORT } from '@/core/net';
import type { Navigation } from '@/core/routes';
import { resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { vars } from '@/ui/theme';
import { AfterLogin, type AfterLoginHandle } from '@/verify';
import { isOwnAddress, isSameOrigin } from '@/web';
import { WebPage } from '@/web/WebPage';
import type { WebPageHandle } from '@/web/WebPage.types';
import { type Customer, redirectUri, SSO_LOGIN, SSOLogin, signInAddress } from '../services/customers';
import '../texts';

/** The customer's page tells by itself that a login has failed, in the two languages that it knows. */
const failure = () =>
  AppConfig.appLanguage === 'ZH-CN'
    ? { image: './error.png', message: '登录失败', prompt: '正在返回...' }
    : { image: './error.png', message: 'Logon Failure', prompt: 'Automatic return' };

const READING_MS = 1000;

interface Props {
  navigation: Navigation;
  customer: Customer;
  hint?: string;
  /** Called when the person comes back to the login screen. */
  callback?: () => void;
}

export function CustomerSignIn({ navigation, customer, hint, callback }: Props) {
  const [address] = useState(() => signInAddress(customer, hint));
  const page = useRef<WebPageHandle>(null);
  const afterLogin = useRef<AfterLoginHandle>(null);
  const isBusy = useRef(false);
  const isShown = useRef(true);
  const title = t('mobile.module.login.adfssinglelogin');

  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
      ABORT(SSO_LOGIN);
    };
  }, []);

  const { bottom } = useInsets();
  const gotoLogin = () => {
    callback?.();
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.reset({ index: 0, routes: [{ name: new CompanyHelper().getLoginRouteName() }] });
  };
  useOwnWayBack(navigation, gotoLogin);

  const signIn = async (code: string) => {
    if (isBusy.current) return;
    isBusy.current = true;
    const reply = await withLoading(() => SSOLogin(customer, code)).catch(() => undefined);
    if (!isShown.current) {
      // Somebody else may have signed in by now.
      if (reply && reply === session.loginResponseData) resetUser();
      return;
    }
    if (reply?.IsValid) {
      await afterLogin.current?.goOn();
      isBusy.current = false;
      return;
    }
    const isTold = await page.current?.call('loginError', failure());
    if (!isTold) showMessage('error', failure().message);
    setTimeout(() => isShown.current && gotoLogin(), READING_MS);
  };

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <Header onBack={gotoLogin} title={title} />
      <WebPage
        onLoadEnd={() => void page.current?.call('checkCode')}
        onMessage={signIn}
        receiver="deliverCode"
        ref={page}
        source={{ uri: address }}
        title={title}
        trusts={(other) =>
          [address, redirectUri()].some((one) => isSameOrigin(other, one)) || isOwnAddress(other)
        }
      />
      <AfterLogin navigation={navigation} ref={afterLogin} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: vars.$main_page_bg_color } });
