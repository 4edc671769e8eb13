/*
 * Shows a performance page and serves its requests for photos. Messages from the page arrive in
 * `hear`, which closes the screen or starts `attach`; the chosen photo goes back through a call on
 * the same page handle, so `pageRef` has to stay connected.
 */
import { useRef } from 'react';
import { t } from '@/core/i18n';
import { readJson, readRecord } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { pickAttachments } from '@/forms/common/attachments';
import { showMessage } from '@/ui/overlays/message';
import { PageScreen } from '../PageScreen';
import { attachmentPageAddress, startUpRecord } from '../services/performancePages';
import type { WebPageHandle } from '../WebPage.types';
import '../texts';

/** A performance page that asks the app for photos. */
export default function SpmAttachmentPage({ navigation, route }: ScreenProps<'SpmAttachmentPage'>) {
  const page = useRef<WebPageHandle>(null);
  // Sends only the first picked image, and ends quietly when none was picked.
  const attach = async () => {
    const [image] = await pickAttachments();
    if (!image) return;
    const file = { name: `${Date.now()}.jpg`, type: image.mime, base64: image.data };
    // The error also appears when the page is already gone, since the missing handle gives
    // undefined.
    if (!(await page.current?.call('ZARN_SPM.onAttachment', file)))
      showMessage('error', t('mobile.module.spm.nottaken'));
  };
  // The request is in the message's `data` field; other values are ignored.
  const hear = (message: string) => {
    const { data } = readRecord(readJson(message));
    if (data === 'closeWebview') navigation.goBack();
    else if (data === 'sendMessage') void attach();
  };
  return (
    <PageScreen
      address={attachmentPageAddress()}
      empty={{ title: t('mobile.module.spm.internet_err') }}
      navigation={navigation}
      onMessage={hear}
      pageRef={page}
      startUp={{ call: 'ZARN_SPM.onLoad', record: startUpRecord() }}
      title={route.params?.title ?? t('mobile.module.home.functions.s010509')}
    />
  );
}
