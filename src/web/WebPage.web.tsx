import { type ComponentType, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageLoading } from './PageState';
import type { WebPageProps } from './WebPage.types';

// A text gets no scripts and no origin; its links open in a tab of their own.
const textRights = 'allow-popups allow-popups-to-escape-sandbox';
const pageRights = 'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox';

/** Undefined for a page of another origin, which keeps its address to itself. */
function addressOf(frame: HTMLIFrameElement | null): string | undefined {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

/** Shows a web page inside the app. Headers can't be sent from here, and failures are the browser's to show. */
export const WebPage = (({ ref, source, title, style, onNavigate, onHistory, onLoadStart, onLoadEnd }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  /** Pages seen since the first one. A browser doesn't tell a frame's history, so its loads are counted. */
  const depth = useRef(-1);
  const step = useRef(1);
  useImperativeHandle(ref, () => ({
    goBack() {
      step.current = -1;
      // What happens in a frame is part of the whole page's history.
      history.back();
    },
  }));
  const [loaded, setLoaded] = useState(false);
  const content = 'html' in source ? source.html : source.uri;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    depth.current = -1;
    setLoaded(false);
    onLoadStart?.();
  }, [content]);

  const load = () => {
    setLoaded(true);
    depth.current += step.current;
    step.current = 1;
    onHistory?.(depth.current > 0);
    onLoadEnd?.();
    const address = addressOf(frame.current);
    if (address) onNavigate?.(address);
  };
  return (
    <View style={[styles.page, style]}>
      <iframe
        onLoad={load}
        ref={frame}
        referrerPolicy="no-referrer"
        sandbox={'html' in source ? textRights : pageRights}
        style={{ border: 0, width: '100%', height: '100%' }}
        title={title}
        {...('html' in source ? { srcDoc: `<base target="_blank">${source.html}` } : { src: source.uri })}
      />
      {!loaded && <PageLoading />}
    </View>
  );
}) satisfies ComponentType<WebPageProps>;

const styles = StyleSheet.create({ page: { flex: 1 } });
