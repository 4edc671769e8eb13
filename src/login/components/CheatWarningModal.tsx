import type { Ref } from 'react';
import { t } from '@/core/i18n';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { NoticeDialog, NoticeText } from './NoticeDialog';
import '../texts';

interface Props {
  ref?: Ref<ModalHandle>;
  /** The key of the text. */
  tip?: string;
  Callback: () => void;
}

/** This phone can't be trusted. The one button ends the app. */
export function CheatWarningModal({ ref, tip, Callback }: Props) {
  return (
    <NoticeDialog
      confirm={{ title: t('mobile.module.login.cheat.known'), onPress: Callback }}
      ref={ref}
      title={t('mobile.module.login.cheat.warning')}
    >
      <NoticeText>{t(tip || 'mobile.module.login.cheat.tips')}</NoticeText>
    </NoticeDialog>
  );
}
