/*
 * Shows a notice in a web page whose measured height sets the height of the frame around it. A
 * long notice starts cut off and gets a button that opens and closes it; if the page fails, the
 * text appears without markup instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { withoutMarkup } from '@/web/cleanHtml';
import { useMeasuringPage } from '@/web/useMeasuringPage';
import { WebPage } from '@/web/WebPage';
import { noticePageAddress } from './confirmations';
import '../texts';

const COLLAPSED = 60;

/** A notice's text, laid out by the back end's page. Give it a key, so that no page keeps another notice's text. */
export function NoticeText({ text }: { text: string }) {
  const { height: measured, hasFailed, pageProps } = useMeasuringPage(text);
  // Before there is a measurement the height counts as 60, which keeps the button away. Measured
  // at 200, the frame is 60 when closed and 200 when open; at 40 it is 40, with no button.
  const height = measured || COLLAPSED;
  const [isOpen, setOpen] = useState(false);

  if (hasFailed) return <AppText>{withoutMarkup(text)}</AppText>;
  return (
    <>
      <View style={[styles.frame, { height: isOpen ? height : Math.min(height, COLLAPSED) }]}>
        <WebPage
          {...pageProps}
          source={{ uri: noticePageAddress() }}
          title={t('mobile.module.common.detailreason')}
        />
      </View>
      {height > COLLAPSED && (
        <Button
          onPress={() => setOpen(!isOpen)}
          size="small"
          title={t(isOpen ? 'mobile.module.notification.shift.collapse' : 'mobile.module.detail.expend')}
          variant="text"
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
