import { useImperativeHandle, useRef } from 'react';
import WebView from 'react-native-webview';
import type { MapFrameProps } from './MapFrame.types';

export function MapFrame({ ref, html, title, onMessage }: MapFrameProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    send: (message) => view.current?.injectJavaScript(`take(${JSON.stringify(message)}); true;`),
  }));
  return (
    <WebView
      accessibilityLabel={title}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      originWhitelist={['about:*']}
      ref={view}
      scrollEnabled={false}
      source={{ html }}
    />
  );
}
