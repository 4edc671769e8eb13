/*
 * Hosts the map page in an iframe and exchanges texts with it through window messages.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { MapFrameProps } from './MapFrame.types';

export function MapFrame({ ref, html, title, onMessage }: MapFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    // The sandbox gives the page an opaque origin, which no target but `*` would match.
    send: (message) => frame.current?.contentWindow?.postMessage(message, '*'),
  }));
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    // Other windows can post here too, so only strings from this very frame are passed on.
    if (source && source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    addEventListener('message', hear);
    return () => removeEventListener('message', hear);
  }, []);
  return (
    <iframe
      ref={frame}
      sandbox="allow-scripts"
      srcDoc={html}
      style={{ border: 0, width: '100%', height: '100%' }}
      title={title}
    />
  );
}
