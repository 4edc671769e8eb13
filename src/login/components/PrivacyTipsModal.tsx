/*
 * Shows a text from the company's settings in the app's language, with one button that closes the
 * dialog; what follows is up to the caller's `onClosed`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { NoticeDialog, NoticeText } from './NoticeDialog';
import '../texts';

interface Props {
  ref?: Ref<ModalHandle>;
  onClosed?: () => void;
}

/** The tenant's own privacy text, which can only be acknowledged. */
export function PrivacyTipsModal({ ref, onClosed }: Props) {
  const dialog = useRef<ModalHandle>(null);
  // The button needs the handle as well, so the dialog gets an inner ref, and the caller's ref
  // receives the same handle. Child refs are set before this runs.
  useImperativeHandle(ref, () => dialog.current!);
  const { privacyChineseContent, privacyEnglishContent } = session.companyResponseData?.verNine ?? {};
  return (
    <NoticeDialog
      confirm={{ title: t('mobile.module.login.cheat.known'), onPress: () => dialog.current?.close() }}
      onClosed={onClosed}
      ref={dialog}
      title={t('mobile.module.login.privacy.tips')}
    >
      <NoticeText>
        {AppConfig.appLanguage === 'ZH-CN' ? privacyChineseContent : privacyEnglishContent}
      </NoticeText>
    </NoticeDialog>
  );
}
