import type { ComponentType } from 'react';
import { useImperativeHandle, useRef } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import WebView, { type WebViewProps } from 'react-native-webview';
import { PageFailed, PageLoading } from './PageState';
import type { WebPageProps } from './WebPage.types';

/** Links of a text open outside the app: there is no way back to it in here. */
const keepText: WebViewProps['onShouldStartLoadWithRequest'] = ({ url }) => {
  if (/^(about|data):/.test(url)) return true;
  Linking.openURL(url).catch(() => {});
  return false;
};

/** Shows a web page inside the app. */
export const WebPage = (({ ref, source, title, style, onNavigate, onHistory, onError, ...events }) => {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }));
  const isText = 'html' in source;
  return (
    <View accessibilityLabel={title} style={[styles.page, style]}>
      <WebView
        {...events}
        automaticallyAdjustContentInsets={false}
        bounces={false}
        javaScriptEnabled={!isText}
        onError={onError}
        onNavigationStateChange={({ url, canGoBack }) => {
          onNavigate?.(url);
          onHistory?.(canGoBack);
        }}
        onShouldStartLoadWithRequest={isText ? keepText : undefined}
        originWhitelist={['*']}
        ref={view}
        renderError={() => (onError ? <View /> : <PageFailed onRetry={() => view.current?.reload()} />)}
        renderLoading={() => <PageLoading />}
        scalesPageToFit={isText}
        source={isText ? { html: source.html, baseUrl: '' } : source}
        startInLoadingState
      />
    </View>
  );
}) satisfies ComponentType<WebPageProps>;

const styles = StyleSheet.create({ page: { flex: 1 } });
