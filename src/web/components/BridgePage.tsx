import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { appRecordLog } from '@/core/log';
import { NavigationService } from '@/core/navigation';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import type { SwitchUserData } from '@/core/session/records';
import { getUserVerifyInformation } from '@/esign';
import { onBackKey } from '@/host/app';
import { openInBrowser } from '@/host/links';
import { loadPlatformRecord } from '@/login';
import { markSourceRead } from '@/messages';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { showError } from '@/ui/overlays/showError';
import { vars } from '@/ui/theme';
import { USER_THERE } from '../hybridH5';
import { PageFailed, PageLoading } from '../PageState';
import type { BridgePageParams } from '../params';
import { loginCookies } from '../services/loginCookies';
import { encodeH5Url, fieldsOf, frameAfter, newFrame, type PageEvent, textOf } from '../services/pageEvents';
import { isTrustedPage } from '../services/trust';
import { turned } from '../services/turned';
import { getH5UserInfo, getH5UserInfoByProdLine, pageTenant } from '../services/userData';
import { ZarnWebView, type ZarnWebViewHandle } from './ZarnWebView';
import '../texts';

const IMPATIENT_MS = 1500;
/** So long a page waits for the company's watermark settings. */
const PLATFORM_MS = 2000;

function platformRecord(): Promise<unknown> {
  if (session.mobileplatInfo || !session.loginResponseData) return Promise.resolve();
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, PLATFORM_MS);
    loadPlatformRecord()
      .then(resolve, resolve)
      .finally(() => clearTimeout(timer));
  });
}

/** What a page may ask of the app, and how many of the login's cookies it gets. */
const kinds = {
  page: { hears: /./, cookies: Number.POSITIVE_INFINITY },
  window: { hears: /^(CLOSE_WEBVIEW|OPEN_NEW_WEBVIEW|WEBLOG|commonFuc|setWebViewTitle)$/, cookies: 0 },
  file: { hears: /^(CLOSE_WEBVIEW|commonFuc|(set|cancel)WebViewTitle(Right)?)$/, cookies: 2 },
  plain: { hears: /^$/, cookies: 0 },
};

interface LoadedPageProps
  extends Omit<ComponentProps<typeof ZarnWebView>, 'source' | 'trusts' | 'userInfo' | 'userInfoByProdLine'> {
  webUrl: string;
  tenant?: SwitchUserData;
  cookies: number;
}

/** Gets all its knowledge at the start: another set of cookies would load the page anew. */
function LoadedPage({ webUrl, tenant, cookies, ...props }: LoadedPageProps) {
  const [given] = useState(() => {
    const address = webUrl.replace(USER_THERE, () => tenant?.userID ?? '');
    const htmlString = encodeH5Url(address, AppConfig.debugH5);
    const trusts = (address: string) => isTrustedPage(address, tenant);
    const cookie = trusts(htmlString) ? loginCookies(htmlString, tenant).slice(0, cookies) : [];
    // Pages below this one go on, and share its cookies.
    const cookieAfter = () =>
      tenant && session.loginResponseData ? loginCookies(htmlString).slice(0, cookie.length) : [];
    return {
      source: { htmlString, cookie, cookieAfter },
      trusts,
      // Read when the page asks: the person's identity may have come since it was opened.
      userInfo: {
        get userinfo() {
          return JSON.stringify(getH5UserInfo(tenant));
        },
      },
      userInfoByProdLine: {
        get userInfoByProdLine() {
          return JSON.stringify(getH5UserInfoByProdLine(tenant));
        },
      },
    };
  });
  return <ZarnWebView {...given} {...props} />;
}

interface Props {
  navigation: Navigation;
  params: BridgePageParams & {
    closeOpener?: () => void;
    listCallBack?: (data?: unknown) => void;
  };
  kind?: keyof typeof kinds;
  /** Part of another screen, without a bar of its own. */
  dissNavBar?: boolean;
  /** The back key closes the page at once. */
  isClosedByBackKey?: boolean;
}

/** A page of the tenant's web front end. It knows who is signed in, and may change the bar above it. */
export function BridgePage({ navigation, params, kind = 'page', dissNavBar, isClosedByBackKey }: Props) {
  const { webUrl, switchTenant, listCallBack, isFromNotice } = params;
  const page = useRef<ZarnWebViewHandle>(null);
  const lastBackKey = useRef(0);
  const [frame, setFrame] = useState(() => newFrame(params.title));
  const [place, setPlace] = useState<LayoutRectangle>();
  const [known, setKnown] = useState<{ tenant?: SwitchUserData }>();
  const [hasFailed, setFailed] = useState(false);
  // A page may take every back step and never close itself.
  const [hasCloseButton, setHasCloseButton] = useState(false);
  const { hears, cookies } = kinds[kind];

  const close = () => {
    params.closeOpener?.();
    navigation.goBack();
  };
  const stepBack = () => {
    setHasCloseButton(true);
    if (!page.current || kind === 'plain') navigation.goBack();
    else if (frame.hasLeftButton) page.current.leftButtonAction();
    else page.current.backAction();
  };

  const open = useEffectEvent(() => {
    const source = params.notiData?.AgentID;
    if (isFromNotice && source) void markSourceRead(source);
    if (kind === 'page' && !session.bestSignInfoData) getUserVerifyInformation('').catch(() => {});
  });
  const leave = useEffectEvent(() => {
    if (params.isRefreshBack) listCallBack?.();
    if (params.noIdentify) params.identifyCallback?.();
  });
  const leaveForBrowser = useEffectEvent((tenant?: SwitchUserData) => {
    // Any other link could start an app, or run as a script of this one.
    if (!params.isMessageLink || !/^https?:/i.test(webUrl) || isTrustedPage(webUrl, tenant)) return false;
    navigation.goBack();
    openInBrowser(webUrl).catch(showError);
    return true;
  });
  const pressBackKey = useEffectEvent(() => {
    if (dissNavBar || !navigation.isFocused()) return false;
    // Who presses again at once is not getting out: the bar returns, with its close button.
    if (Date.now() - lastBackKey.current < IMPATIENT_MS) setFrame((now) => ({ ...now, isBarShown: true }));
    lastBackKey.current = Date.now();
    setHasCloseButton(true);
    if (isClosedByBackKey || !page.current) navigation.goBack();
    else page.current.backAction();
    return true;
  });
  useEffect(() => {
    open();
    const stop = onBackKey(() => pressBackKey());
    return () => {
      stop();
      leave();
    };
  }, []);
  useEffect(() => {
    // The page may hold a half-filled form. Without the bar, though, a swipe is an iPhone's only way out.
    if (!dissNavBar) navigation.setOptions({ gestureEnabled: !frame.isBarShown });
  }, [navigation, dissNavBar, frame.isBarShown]);
  useEffect(() => {
    if (dissNavBar) return;
    return navigation.addListener('beforeRemove', () => page.current?.destroy());
  }, [navigation, dissNavBar]);
  useEffect(() => {
    if (hasFailed) return;
    let isOpen = true;
    const platform = platformRecord();
    pageTenant(switchTenant).then(
      async (tenant) => {
        if (!isOpen || leaveForBrowser(tenant)) return;
        await platform;
        if (isOpen) setKnown({ tenant });
      },
      () => isOpen && setFailed(true),
    );
    return () => {
      isOpen = false;
    };
  }, [switchTenant, hasFailed]);

  const hear = (event: PageEvent) => {
    if (!hears.test(event.name)) return;
    const data = fieldsOf(event.data);
    setFrame((now) => frameAfter(now, event));
    switch (event.name) {
      case 'CLOSE_WEBVIEW':
        return close();
      case 'OPEN_NEW_WEBVIEW':
        if (!textOf(data.url)) return;
        // A window may open its own like. What a covered page asks for is only a repeated tap.
        return (navigation.isFocused() ? navigation.push : navigation.navigate)('OpenNewWebView', {
          title: textOf(data.title),
          webUrl: textOf(data.url),
          listCallBack,
          switchTenant,
          closeOpener: close,
        });
      case 'WEBLOG':
        return appRecordLog('WebLog', textOf(event.data));
      case 'commonFuc':
        if (kind === 'file') listCallBack?.(event.data);
        else if (data.type === 'refreshBadge') listCallBack?.();
        if (data.type === 'closeNewWindow' && kind === 'window') navigation.goBack();
    }
  };

  const { bottom } = useInsets();
  const isUpright = frame.isUpright || dissNavBar || !place;
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      {!dissNavBar && frame.isBarShown && (
        <Header
          actions={
            isFromNotice
              ? [
                  {
                    title: t('mobile.module.webview.noticesettings'),
                    icon: 'token_more',
                    onPress: () =>
                      NavigationService.goToRouterName('NoticeNewSetting', {
                        // A notice's source is marked read when its page opens. Announcements come without one, to stay unread.
                        agentID: params.notiData?.AgentID ?? 'announcement',
                      }),
                  },
                ]
              : [
                  frame.rightTitle
                    ? { title: frame.rightTitle, onPress: () => page.current?.rightButtonAction() }
                    : undefined,
                  frame.rightIcon
                    ? {
                        title: t('mobile.module.webview.pagebutton'),
                        icon: { uri: frame.rightIcon },
                        onPress: () => page.current?.rightButtonAction(),
                      }
                    : undefined,
                ]
          }
          longTitle
          onBack={stepBack}
          onClose={hasCloseButton ? () => navigation.goBack() : undefined}
          title={frame.title}
        />
      )}
      <View onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout)} style={styles.place}>
        {known ? (
          <LoadedPage
            cookies={cookies}
            key={webUrl}
            onClose={() => navigation.goBack()}
            onEnded={() => setFrame(newFrame(params.title))}
            onPageEvent={hear}
            ref={page}
            style={isUpright ? styles.place : turned(place)}
            tenant={known.tenant}
            title={frame.title}
            webUrl={webUrl}
          />
        ) : hasFailed ? (
          <PageFailed onRetry={() => setFailed(false)} />
        ) : (
          <PageLoading />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  place: { flex: 1 },
});
