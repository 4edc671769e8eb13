import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { getNetworkState } from '@/host/app';
import { onAppOpened, openInBrowser } from '@/host/links';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { PageNote } from '@/ui/layout/PageNote';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { LoadingManager } from '@/ui/overlays/loading';
import { showMessage } from '@/ui/overlays/message';
import '@/ui/media/pictures';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import { ADFSTOLogin } from '../../services/logins';
import { ADFSTokenStore } from '../../services/ssoStore';
import { setCompanyCodeMobileRequest } from '../../services/tenant';
import {
  isAccessDenied,
  isResultPage,
  isUsedExternalBrowser,
  readResult,
  type SignOnResult,
} from '../services/signOn';
import '../texts';
import '../../texts';
import '@/ui/texts';

const company = new CompanyHelper();

/** Signs in on the page of the company's own identity provider, here or in the phone's browser. */
export default function ADFSLoginScreen({ navigation, route }: ScreenProps<'ADFSLogin'>) {
  const { weburl, displayName, viewForm, isADFSLogout, appExternalBrowser } = route.params;
  const [isOutside] = useState(() => isUsedExternalBrowser(appExternalBrowser));
  const [problem, setProblem] = useState<string>();
  /** Kept for later failures as well. */
  const isDenied = useRef(false);
  /** The provider's last page may be reported several times. */
  const hasArrived = useRef(false);
  const title = displayName || t('mobile.module.login.adfssinglelogin');

  const navigateToLogin = (isRefused?: true) => {
    // Without an answer for long, the app has gone over to punching offline.
    if (!navigation.isFocused()) return;
    const login = viewForm ? company.getMultipleLoginRouteName() : company.getLoginRouteName();
    // Somebody refused is told why on the page that he comes from.
    const way = isRefused
      ? { name: login, params: { isRefused } }
      : { name: isADFSLogout ? ('CompanyCode' as const) : login };
    navigation.reset({ index: 0, routes: [way] });
  };
  useOwnWayBack(navigation, navigateToLogin);

  const adfsLogin = async ({ loginName, uuid }: SignOnResult) => {
    try {
      const reply = await withLoading(() => ADFSTOLogin(loginName, uuid, ''));
      ADFSTokenStore.setADFSLoginURL(company.getCompanyCode(), weburl);
      if (!reply.IsValid) return navigateToLogin(true);
      // The page for offline punching may lie over this one.
      if (!navigation.isFocused()) return;
      // The login screen below takes it from here, and may have something to ask.
      navigation.goBack();
      emit('ADFS_INFO', reply);
    } catch (error) {
      navigateToLogin();
      showError(error);
    }
  };

  const fail = () => {
    LoadingManager.done();
    const reason = isDenied.current ? 'login.error.accessdenied' : 'keldorlogin.failed';
    setProblem(t(`mobile.module.${reason}`));
  };

  const follow = (address: string) => {
    if (isAccessDenied(address)) {
      isDenied.current = true;
      fail();
    }
    if (hasArrived.current || !isResultPage(address)) return;
    hasArrived.current = true;
    const result = readResult(address);
    if (result) adfsLogin(result);
  };

  const refresh = async () => {
    getNetworkState().then(
      (isConnected) => isConnected || showMessage('error', t('mobile.module.network.10000error')),
    );
    try {
      await withLoading(setCompanyCodeMobileRequest);
      setProblem(undefined);
    } catch (error) {
      showError(error);
    }
  };

  const contactURL = () => openInBrowser(weburl).catch(() => {});
  /** Whoever else opens the app with such an address signs nobody in: it counts once, and only while it is awaited. */
  const comeBack = useEffectEvent((address: string) => {
    const result = hasArrived.current ? undefined : readResult(address);
    if (!result) return;
    hasArrived.current = true;
    adfsLogin(result);
  });
  const leaveApp = useEffectEvent(contactURL);
  useEffect(() => () => LoadingManager.stop(), []);
  useEffect(() => {
    if (!isOutside) return;
    leaveApp();
    return onAppOpened((address) => comeBack(address));
  }, [isOutside]);

  const { bottom } = useInsets();
  const page = () => {
    if (isOutside) {
      return (
        <PageNote
          button={t('mobile.module.login.external.btn')}
          onPress={contactURL}
          picture="icon_logo"
          text={t('mobile.module.login.external.detail')}
          title={t('mobile.module.login.external.warning')}
        />
      );
    }
    if (problem) {
      return (
        <PageNote
          button={t('mobile.module.login.oktarefresh')}
          onPress={refresh}
          picture="empty"
          text={problem}
        />
      );
    }
    return (
      <WebPage
        isPrivate
        onError={fail}
        onLoadEnd={() => LoadingManager.done()}
        onLoadStart={() => LoadingManager.start()}
        onNavigate={follow}
        source={{ uri: weburl, headers: { 'Cache-Control': 'no-cache' } }}
        title={title}
        userAgent={`${AppConfig.deviceInfoUserAgent} Version/11.0 Safari/604.`}
      />
    );
  };

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <Header onBack={() => navigateToLogin()} title={title} />
      {page()}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: vars.$main_page_bg_color } });
