import type { ComponentType } from 'react';
import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Linking, Platform, StyleSheet, View } from 'react-native';
import WebView, { type WebViewProps } from 'react-native-webview';
import { PageFailed, PageLoading } from './PageState';
import { isSameOrigin, originOf } from './services/origin';
import { callScript, globalsScript, PageCalls, pauseScript, scriptSafe } from './services/pageCalls';
import { textPage } from './textPage';
import { useCookies } from './useCookies';
import { usePageProcess } from './usePageProcess';
import type { WebPageProps } from './WebPage.types';

const pageSchemes = /^(https?|about|data|blob):/i;
const textSchemes = /^(about|data):/;
/** These only lead to a browser, a dialer or a draft. All links of a text open outside: there is no way back to it. */
const harmless = /^(https?|tel|mailto|sms):/i;
/** No page gets at files, or at Android's intents, which reach any part of any app. */
const forbidden = /^(intent|file|content|javascript):/i;

/** Shows a web page inside the app. */
export const WebPage = ((props) => {
  const { source, title, onMessage, receiver } = props;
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
  const [isTrusted, setTrusted] = useState(() => trusts(opened));
  const { run, hasFailed, begin, end } = usePageProcess(() => {
    address.current = opened;
    setTrusted(trusts(opened));
    props.onEnded?.();
  });
  const { isReady, visited } = useCookies(props, opened, run);
  const mayLoad = ({ url, isTopFrame = true }: { url: string; isTopFrame?: boolean }) => {
    if ((isText ? textSchemes : pageSchemes).test(url)) {
      // Without an origin it is a part of the page, such as a frame with a document that Android tells of as well.
      if (!originOf(url)) return true;
      visited.add(url);
      // At once: the next page may ask for the camera before it is known to be on show.
      if (isTopFrame && !trusts(url)) setTrusted(false);
      return true;
    }
    // The tenant's own pages hand over to other apps, for instance to pay.
    if (harmless.test(url) || (trusts(address.current) && !forbidden.test(url)))
      Linking.openURL(url).catch(() => {});
    return false;
  };
  /** The web view leaves links to new windows to the app: Android would let them start any other app. */
  const openWindow: WebViewProps['onOpenWindow'] = ({ nativeEvent: { targetUrl } }) => {
    // A page that opens an empty window to fill it later would itself be emptied.
    if (/^about:/i.test(targetUrl)) return;
    if (mayLoad({ url: targetUrl }) && !isText)
      view.current?.injectJavaScript(`location.href = ${scriptSafe(targetUrl)}; true;`);
  };

  // An iPhone takes an address without a host for a file, and crashes.
  const isRefused = hasFailed || (!isText && !originOf(opened));
  const refuse = useEffectEvent(() => {
    props.onLoadEnd?.();
    props.onError?.();
  });
  useEffect(() => {
    if (isRefused) refuse();
  }, [isRefused]);
  if (isRefused) {
    return (
      <View accessibilityLabel={title} style={[styles.page, props.style]}>
        {!props.onError && <PageFailed onRetry={begin} />}
      </View>
    );
  }
  return (
    <View accessibilityLabel={title} style={[styles.page, props.style]}>
      {isReady ? (
        <WebView
          allowsInlineMediaPlayback
          applicationNameForUserAgent={props.userAgent}
          automaticallyAdjustContentInsets={false}
          bounces={false}
          cacheEnabled={!props.isPrivate}
          geolocationEnabled={onMessage !== undefined && isTrusted}
          incognito={props.isPrivate && Platform.OS === 'ios'}
          injectedJavaScript={
            receiver &&
            `window.${receiver} = (data) => window.ReactNativeWebView.postMessage(String(data)); true;`
          }
          injectedJavaScriptBeforeContentLoaded={
            props.globals && globalsScript(originOf(opened) ?? '', props.globals)
          }
          javaScriptEnabled={!isText}
          key={run}
          mediaCapturePermissionGrantType={isTrusted ? 'grantIfSameHostElsePrompt' : 'deny'}
          mixedContentMode={props.blocksMixedContent ? 'never' : 'compatibility'}
          onContentProcessDidTerminate={end}
          onError={props.onError}
          onLoadEnd={props.onLoadEnd}
          onLoadStart={props.onLoadStart}
          onMessage={onMessage && hear}
          onNavigationStateChange={({ url, canGoBack }) => {
            address.current = url;
            // Android asks about no page that a form was sent to.
            if (originOf(url)) visited.add(url);
            setTrusted(trusts(url));
            props.onNavigate?.(url);
            props.onHistory?.(canGoBack);
          }}
          onOpenWindow={openWindow}
          onRenderProcessGone={end}
          onShouldStartLoadWithRequest={mayLoad}
          originWhitelist={['*']}
          ref={view}
          renderError={() =>
            props.onError ? <View /> : <PageFailed onRetry={() => view.current?.reload()} />
          }
          renderLoading={() => <PageLoading />}
          saveFormDataDisabled={props.isPrivate}
          scalesPageToFit={isText}
          sharedCookiesEnabled={props.sharedCookiesEnabled}
          source={isText ? { html: text, baseUrl: '' } : source}
          startInLoadingState
        />
      ) : (
        <PageLoading />
      )}
    </View>
  );
}) satisfies ComponentType<WebPageProps>;

const styles = StyleSheet.create({ page: { flex: 1 } });
