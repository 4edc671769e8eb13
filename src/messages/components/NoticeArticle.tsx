/*
 * Lays out a notice in full: title, byline, summary, the HTML text and whatever the caller puts
 * below. The text is shown by a page of the back end, and useMeasuringPage supplies the height
 * that its frame takes, so that it can stand in line with the native parts. Should that page fail,
 * the HTML is loaded directly into a frame of fixed height.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnvConfig } from '@/core/config';
import { AppText } from '@/ui/controls/text';
import { useScreenSize } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import { useMeasuringPage } from '@/web/useMeasuringPage';
import { WebPage } from '@/web/WebPage';
import type { RichNotice } from '../services/notices';

const HIGHEST = 30_000;
/**
 * Stands in as the frame's height for as long as the hook has none to give, a height of 0
 * included; otherwise the page would have no room at all.
 */
const WHILE_LOADING = 120;

/** The page is fetched anew once in each run of the app. */
const startedAt = Date.now();

/**
 * The two branches differ in their key, so a failure mounts a new WebPage instead of handing the
 * HTML to the one that failed.
 */
function Content({ html, title }: { html: string; title: string }) {
  const { height, hasFailed, pageProps } = useMeasuringPage(html, undefined, HIGHEST);
  // Only the fallback uses this: on a screen 800 high its frame is 480, which leaves room for the
  // parts around it.
  const screen = useScreenSize();
  // Without the back end's page nothing measures the text, so it scrolls in a frame of its own.
  return hasFailed ? (
    <View key="own" style={{ height: screen.height * 0.6 }}>
      <WebPage source={{ html }} title={title} />
    </View>
  ) : (
    <View style={{ height: height || WHILE_LOADING }}>
      <WebPage
        {...pageProps}
        source={{ uri: `${EnvConfig.baseUrlMobile}schduleInfo/schdule.html?t=${startedAt}` }}
        title={title}
      />
    </View>
  );
}

interface Props {
  notice: RichNotice & { department?: string };
  /** Below the text. */
  children?: ReactNode;
}

export function NoticeArticle({ notice, children }: Props) {
  // Summary and text are left out when empty, and the byline does without its dot when department
  // or date is missing.
  const { title, department, date, abstracts, content } = notice;
  return (
    <View style={styles.article}>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.byline}>{[department, date].filter(Boolean).join(' · ')}</AppText>
      {abstracts ? <AppText style={styles.abstract}>{abstracts}</AppText> : null}
      {content ? <Content html={content} title={title} /> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  article: { padding: 20, gap: 12 },
  title: { fontSize: 24, lineHeight: 31, fontWeight: '700', color: vars.$title_text_color },
  byline: { fontSize: textSize.note, color: vars.$quiet_text_color },
  abstract: {
    paddingStart: 10,
    borderStartWidth: 3,
    borderColor: vars.$hairline_color,
    fontSize: textSize.body,
    lineHeight: 21,
    color: vars.$quiet_text_color,
  },
});
