import type { ComponentType } from 'react';
import { useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import WebView, { type WebViewProps } from 'react-native-webview';
import { PageFailed, PageLoading } from './PageState';
import { isSameOrigin, originOf } from './services/origin';
import { callScript, globalsScript, PageCalls, pauseScript } from './services/pageCalls';
import { cookieHeader, cookieScript } from './services/pageCookies';
import { textPage } from './textPage';
import type { WebPageProps } from './WebPage.types';

const pageSchemes = /^(https?|about|data|blob):/i;
const textSchemes = /^(about|data):/;
/** These only lead to a browser, a dialer or a draft. All links of a text open outside: there is no way back to it. */
const harmless = /^(https?|tel|mailto|sms):/i;
/** No page gets at files, or at Android's intents, which reach any part of any app. */
const forbidden = /^(intent|file|content|javascript):/i;

/** Shows a web page inside the app. */
export const WebPage = ((props) => {
  const { source, title, cookies = [], onMessage, receiver } = props;
  const view = useRef<WebView>(null);
  const [calls] = useState(() => new PageCalls());
  const html = 'html' in source ? source.html : undefined;
  const text = useMemo(() => (html === undefined ? undefined : textPage(html)), [html]);
  const isText = text !== undefined;
  const opened = 'uri' in source ? source.uri : '';
  const address = useRef(opened);
  const { trusts = (other: string) => isSameOrigin(other, opened) } = props;

  useImperativeHandle(props.ref, () => ({
    goBack: () => view.current?.goBack(),
    setPaused: (isPaused) => view.current?.injectJavaScript(pauseScript(isPaused)),
    async call(name, data) {
      const origin = originOf(address.current);
      if (!onMessage || !origin || !trusts(address.current)) return false;
      return calls.make((id) => view.current?.injectJavaScript(callScript(origin, id, name, data)));
    },
  }));

  const hear: WebViewProps['onMessage'] = ({ nativeEvent: { url, data } }) => {
    if (trusts(url) && !calls.hear(data)) onMessage?.(data);
  };
  const mayLoad: WebViewProps['onShouldStartLoadWithRequest'] = ({ url }) => {
    if ((isText ? textSchemes : pageSchemes).test(url)) return true;
    // The tenant's own pages hand over to other apps, for instance to pay.
    if (harmless.test(url) || (trusts(address.current) && !forbidden.test(url)))
      Linking.openURL(url).catch(() => {});
    return false;
  };
  const [isTrusted, setTrusted] = useState(() => trusts(opened));
  const startScripts = [
    cookies.length > 0 && cookieScript(cookies, opened),
    props.globals && globalsScript(originOf(opened) ?? '', props.globals),
  ];
  const page = {
    ...source,
    ...(cookies.length > 0 && { headers: cookieHeader(cookies) }),
  };
  return (
    <View accessibilityLabel={title} style={[styles.page, props.style]}>
      <WebView
        allowsInlineMediaPlayback
        applicationNameForUserAgent={props.userAgent}
        automaticallyAdjustContentInsets={false}
        bounces={false}
        geolocationEnabled={onMessage !== undefined && isTrusted}
        incognito={props.isPrivate}
        injectedJavaScript={
          receiver &&
          `window.${receiver} = (data) => window.ReactNativeWebView.postMessage(String(data)); true;`
        }
        injectedJavaScriptBeforeContentLoaded={startScripts.filter(Boolean).join('\n') || undefined}
        javaScriptEnabled={!isText}
        mediaCapturePermissionGrantType={isTrusted ? 'grantIfSameHostElsePrompt' : 'deny'}
        mixedContentMode={props.blocksMixedContent ? 'never' : 'compatibility'}
        onError={props.onError}
        onLoadEnd={props.onLoadEnd}
        onLoadStart={props.onLoadStart}
        onMessage={onMessage && hear}
        onNavigationStateChange={({ url, canGoBack }) => {
          address.current = url;
          setTrusted(trusts(url));
          props.onNavigate?.(url);
          props.onHistory?.(canGoBack);
        }}
        onShouldStartLoadWithRequest={mayLoad}
        originWhitelist={['*']}
        ref={view}
        renderError={() => (props.onError ? <View /> : <PageFailed onRetry={() => view.current?.reload()} />)}
        renderLoading={() => <PageLoading />}
        scalesPageToFit={isText}
        sharedCookiesEnabled={props.sharedCookiesEnabled}
        source={isText ? { html: text, baseUrl: '' } : (page as { uri: string })}
        startInLoadingState
      />
    </View>
  );
}) satisfies ComponentType<WebPageProps>;

const styles = StyleSheet.create({ page: { flex: 1 } });
