import { useRef, useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readJson } from '@/core/read';
import { AppText } from '@/ui/controls/text';
import { ROW_INSET } from '@/ui/forms/rowStyles';
import { vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import type { WebPageHandle } from '@/web/WebPage.types';

const MAX_HEIGHT = 4000;

/** iPhones may deliver it percent-encoded twice. */
function decoded(message: string): string {
  try {
    return message.startsWith('%') ? decodeURIComponent(decodeURIComponent(message)) : message;
  } catch {
    return '';
  }
}

/** What the page asks for. It may open secure links only, and can't push the form off the screen for good. */
export function readPageMessage(message: string): { link?: string; height?: number } {
  const told = fieldsOf(readJson(decoded(message)));
  if (told.text('type') === 'url') return /^https:\/\//i.test(told.text('data')) ? { link: told.text('data') } : {};
  const height = told.number('data');
  return height === undefined || height < 0 ? {} : { height: Math.min(Math.ceil(height), MAX_HEIGHT) };
}

const withoutMarkup = (html: string) =>
  html.replace(/<(br|\/p|\/div|\/li)\b[^>]*>/gi, '\n').replace(/<[^>]*>/g, '').replaceAll('&nbsp;', ' ').trim();

function Description({ text }: { text: string }) {
  const [source] = useState(() => ({ uri: UrlCatalog.getWebViewHeightByContent() }));
  const [height, setHeight] = useState(0);
  const page = useRef<WebPageHandle>(null);
  const isTaken = useRef(false);
  const plain = withoutMarkup(text);

  const handOver = async () => {
    if (isTaken.current) return;
    if (await page.current?.call('setText', text.replace(/[\r\n']/g, ''))) isTaken.current = true;
  };
  const hear = (message: string) => {
    const asked = readPageMessage(message);
    if (asked.link) Linking.openURL(asked.link).catch(() => {});
    if (asked.height !== undefined) setHeight(asked.height);
    // In a browser a page can only be called once it has spoken.
    if (asked.height === 0) void handOver();
  };

  return (
    <View style={styles.frame}>
      {height === 0 && <AppText style={styles.text}>{plain}</AppText>}
      <View aria-hidden={height === 0} style={[styles.page, { height }]}>
        <WebPage onError={() => setHeight(0)} onLoadEnd={handOver} onMessage={hear} ref={page} source={source} title={plain} />
      </View>
    </View>
  );
}

/**
 * The tenant's description of a type of leave, trip or subsidy, below its row. The back end's page lays it out; until
 * that has come, and if it never does, the bare words are shown.
 */
export const TypeDescription = ({ text }: { text: string }) => (text ? <Description key={text} text={text} /> : null);

const styles = StyleSheet.create({
  frame: { marginHorizontal: ROW_INSET, marginBottom: 12 },
  page: { overflow: 'hidden' },
  text: { fontSize: 13, lineHeight: 18, color: vars.$quiet_text_color },
});
