/*
 * Tells a person that the password must change and leads on to the screen for it. The parent first
 * hands over the staff id and the reason through the handle, then opens the dialog. Confirming
 * looks up the way to a new password and either navigates there or shows an error.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { NoticeDialog, NoticeText } from '@/login';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { wayToNewPassword } from '../services/passwords';
import '../texts';

export interface PasswordPolicyHandle extends ModalHandle {
  /** `isPWDFirstChange` of the login reply: 1 at the first login, 0 when the password has run out. */
  getStaffId(staffId: string, isPWDFirstChange: number | undefined): void;
}

/** The password has to change before the person may go on. */
export function PasswordPolicyNotice({
  ref,
  navigation,
  loginPageFrom,
}: {
  ref?: Ref<PasswordPolicyHandle>;
  navigation: Navigation;
  loginPageFrom?: string;
}) {
  const dialog = useRef<ModalHandle>(null);
  // Never drawn, so a ref is enough; `go` reads it when the button is pressed.
  const staffId = useRef('');
  const [isFirst, setFirst] = useState(true);

  const close = () => dialog.current?.close();
  useImperativeHandle(ref, () => ({
    open: () => dialog.current?.open(),
    close,
    getStaffId(name, isPWDFirstChange) {
      staffId.current = name;
      // Just 1 selects the first-login text; 0 and a missing value both give the one for a
      // password that has run out.
      setFirst(isPWDFirstChange === 1);
    },
  }));
  const go = async () => {
    close();
    const way = await withLoading(() => wayToNewPassword(staffId.current, loginPageFrom));
    // Three results are possible: an error key to translate, a route to open, or nothing, which
    // ends quietly.
    if (way && 'error' in way) showMessage('error', t(way.error));
    else if (way) navigation.navigate(way.name, way.params);
  };
  return (
    <NoticeDialog
      confirm={{ title: t('mobile.module.login.go'), onPress: () => go().catch(showError) }}
      ref={dialog}
      title={t('mobile.module.login.updatepwd')}
    >
      <NoticeText>
        {t(isFirst ? 'mobile.module.login.firstchange_policy' : 'mobile.module.login.passwordchangespell')}
      </NoticeText>
    </NoticeDialog>
  );
}
