import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UrlCatalog } from '@/core/net/catalogue';
import { AppText } from '@/ui/controls/text';
import { ROW_INSET } from '@/ui/forms/rowStyles';
import { textSize, vars } from '@/ui/theme';
import { withoutMarkup } from '@/web/cleanHtml';
import { useMeasuringPage } from '@/web/useMeasuringPage';
import { WebPage } from '@/web/WebPage';

const SECURE_LINKS = /^https:\/\//i;

interface Props {
  text: string;
  /** The links that may be opened; by default https only, and the page loads nothing else either. */
  links?: RegExp;
}

function Description({ text, links = SECURE_LINKS }: Props) {
  const [source] = useState(() => ({ uri: UrlCatalog.getWebViewHeightByContent() }));
  const { height, hasFailed, pageProps } = useMeasuringPage(text, links);
  const plain = withoutMarkup(text);
  return (
    <View style={styles.frame}>
      {(hasFailed || height === 0) && <AppText style={styles.text}>{plain}</AppText>}
      {!hasFailed && (
        <View aria-hidden={height === 0} style={[styles.page, { height }]}>
          <WebPage {...pageProps} blocksMixedContent={links === SECURE_LINKS} source={source} title={plain} />
        </View>
      )}
    </View>
  );
}

/**
 * The tenant's description of a type of leave, trip or subsidy, below its row. The back end's page lays it out; until
 * that has come, and if it never does, the bare words are shown.
 */
export const TypeDescription = (props: Props) =>
  props.text ? <Description key={props.text} {...props} /> : null;

const styles = StyleSheet.create({
  frame: { marginHorizontal: ROW_INSET, marginBottom: 12 },
  page: { overflow: 'hidden' },
  text: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
});
