import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkHttp } from '@/core/common';
import { t } from '@/core/i18n';
import { fieldsOf, readJson } from '@/core/read';
import { openInBrowser } from '@/host/links';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { WebPage } from '@/web/WebPage';
import type { WebPageHandle } from '@/web/WebPage.types';
import { noticePageAddress } from './confirmations';
import '../texts';

const COLLAPSED = 60;
const HIGHEST = 3000;
const PATIENCE_MS = 4000;

/** What a message of the notice page may make the app do. */
export function readPageMessage(message: string): { link?: string; height?: number } {
  const told = fieldsOf(readJson(message));
  if (told.text('type') === 'url') return checkHttp(told.text('data')) ? { link: told.text('data') } : {};
  const height = told.number('data');
  return height !== undefined && height > 0 ? { height: Math.min(height, HIGHEST) } : {};
}

/** A notice's text, laid out by the back end's page. Give it a key, so that no page keeps another notice's text. */
export function NoticeText({ text }: { text: string }) {
  const page = useRef<WebPageHandle>(null);
  const isHandedOver = useRef(false);
  const [height, setHeight] = useState(COLLAPSED);
  const [isOpen, setOpen] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  // The text matters more than its layout.
  useEffect(() => {
    const timer = setTimeout(() => isHandedOver.current || setFailed(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  // In a browser a page can only be called once it has spoken, which may be after it has loaded.
  async function handOver() {
    if (isHandedOver.current) return;
    isHandedOver.current = true;
    isHandedOver.current = (await page.current?.call('setText', text)) ?? false;
  }

  function hear(message: string) {
    const told = readPageMessage(message);
    if (told.link) openInBrowser(told.link).catch(() => {});
    if (told.height) setHeight(told.height);
    void handOver();
  }

  if (hasFailed) return <AppText>{text}</AppText>;
  return (
    <>
      <View style={[styles.frame, { height: isOpen ? height : Math.min(height, COLLAPSED) }]}>
        <WebPage
          onError={() => setFailed(true)}
          onLoadEnd={handOver}
          onLoadStart={() => {
            isHandedOver.current = false;
          }}
          onMessage={hear}
          ref={page}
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
