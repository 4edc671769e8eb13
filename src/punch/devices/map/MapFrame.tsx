/*
 * Hosts the map page in a native web view. When the phone ends the page's process, `end` is
 * called, and a changed `run` as the key mounts a fresh web view.
 */
import { useImperativeHandle, useRef } from 'react';
import WebView from 'react-native-webview';
import { usePageProcess } from '@/web/usePageProcess';
import type { MapFrameProps } from './MapFrame.types';

export function MapFrame({ ref, html, title, onMessage }: MapFrameProps) {
  const view = useRef<WebView>(null);
  const { run, end } = usePageProcess();
  useImperativeHandle(ref, () => ({
    // Stringified so that the text arrives as one script literal, whatever quotes it holds; the
    // closing `true` gives the script a plain result.
    send: (message) => view.current?.injectJavaScript(`take(${JSON.stringify(message)}); true;`),
  }));
  return (
    <WebView
      accessibilityLabel={title}
      key={run}
      onContentProcessDidTerminate={end}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onRenderProcessGone={end}
      originWhitelist={['about:*']}
      ref={view}
      scrollEnabled={false}
      source={{ html }}
    />
  );
}
