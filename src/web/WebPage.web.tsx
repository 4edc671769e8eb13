import {
  type ComponentType,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFailed, PageLoading } from './PageState';
import { setCookies } from './services/browserCookies';
import { isSameOrigin, originOf } from './services/origin';
import { PageCalls, voiceCall } from './services/pageCalls';
import { textPage } from './textPage';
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

/** A page may tell its own address, and no other. */
function toldAddress(message: string, origin: string): string | undefined {
  const [, address = ''] = /^\{"zarnAddress":"([^"\\]+)"\}$/.exec(message) ?? [];
  return isSameOrigin(address, origin) ? address : undefined;
}

/**
 * Shows a web page inside the app. A browser lets no script reach into pages of other origins: where a phone calls a
 * function of the page, the page gets a message here, and has to listen to it. Headers can't be sent.
 */
export const WebPage = ((props) => {
  const { source, title, onMessage, cookies = [] } = props;
  const opened = 'uri' in source ? source.uri : '';
  const html = 'html' in source ? source.html : undefined;
  const text = useMemo(() => (html === undefined ? undefined : textPage(html)), [html]);
  const frame = useRef<HTMLIFrameElement>(null);
  const [calls] = useState(() => new PageCalls());
  /** The page that spoke last; undefined before one has. */
  const speaker = useRef<string>(undefined);
  const [state, setState] = useState<'new' | 'loading' | 'loaded' | 'failed'>('new');
  const [attempt, setAttempt] = useState(0);
  /** Pages seen since the first one. A browser doesn't tell a frame's history, so its loads are counted. */
  const depth = useRef(-1);
  const { trusts = (other: string) => isSameOrigin(other, opened) } = props;

  useImperativeHandle(props.ref, () => ({
    // A frame's history is mixed with the app's own and hidden from it: the one sure step back is to the first page.
    goBack: () => setAttempt((count) => count + 1),
    setPaused(isPaused) {
      frame.current?.contentWindow?.postMessage({ zarnCall: voiceCall(isPaused), id: 0 }, '*');
    },
    async call(name, data) {
      const page = speaker.current;
      if (!page) return false;
      return calls.make((id) =>
        frame.current?.contentWindow?.postMessage({ zarnCall: name, id, data }, page),
      );
    },
  }));

  const begin = useEffectEvent(() => {
    depth.current = -1;
    speaker.current = undefined;
    setCookies(cookies);
    setState('loading');
    props.onLoadStart?.();
  });
  const fail = useEffectEvent(() => {
    // Whoever speaks is there, even if the question wasn't answered.
    if (speaker.current) return;
    setState('failed');
    props.onLoadEnd?.();
    props.onError?.();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page, and again when it is tried again
  useEffect(() => {
    begin();
    if (!opened) return;
    // Anything but a web address, such as a script, would run as a part of the app.
    if (!originOf(opened)) return fail();
    // A frame looks the same to the app whether its page has come or not.
    const question = new AbortController();
    fetch(opened, {
      method: 'HEAD',
      mode: 'no-cors',
      credentials: 'omit',
      referrerPolicy: 'no-referrer',
      signal: question.signal,
    }).catch(() => question.signal.aborted || fail());
    return () => question.abort();
  }, [opened, text, attempt]);

  const leave = useEffectEvent(() => setCookies(props.cookiesAfter?.() ?? []));
  useEffect(() => () => leave(), []);

  const hear = useEffectEvent(({ source: from, origin, data }: MessageEvent) => {
    if (!from || from !== frame.current?.contentWindow || typeof data !== 'string') return;
    const address = toldAddress(data, origin);
    if (address) return props.onNavigate?.(address);
    if (!onMessage || !trusts(origin)) return;
    speaker.current = originOf(origin);
    if (!calls.hear(data)) onMessage(data);
  });
  useEffect(() => {
    addEventListener('message', hear);
    return () => removeEventListener('message', hear);
  }, []);

  const load = () => {
    setState('loaded');
    depth.current++;
    const origin = originOf(opened);
    if (props.globals && origin)
      frame.current?.contentWindow?.postMessage({ zarnGlobals: props.globals }, origin);
    props.onHistory?.(depth.current > 0);
    props.onLoadEnd?.();
    const address = addressOf(frame.current);
    if (address) props.onNavigate?.(address);
  };

  return (
    <View style={[styles.page, props.style]}>
      {(state === 'loading' || state === 'loaded') && (
        <iframe
          allow={onMessage && trusts(opened) ? 'camera; geolocation; microphone' : undefined}
          key={attempt}
          onLoad={load}
          ref={frame}
          referrerPolicy="no-referrer"
          sandbox={opened ? pageRights : textRights}
          style={{ border: 0, width: '100%', height: '100%' }}
          title={title}
          {...(opened ? { src: opened } : { srcDoc: `<base target="_blank">${text}` })}
        />
      )}
      {(state === 'new' || state === 'loading') && <PageLoading />}
      {state === 'failed' && !props.onError && <PageFailed onRetry={() => setAttempt(attempt + 1)} />}
    </View>
  );
}) satisfies ComponentType<WebPageProps>;

const styles = StyleSheet.create({ page: { flex: 1 } });
