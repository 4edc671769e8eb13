import { type Ref, useImperativeHandle, useRef } from 'react';
import { device } from '@/core/device';
import { localActionLog } from '@/core/log';
import type { Navigation } from '@/core/routes';
import { resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { checkAfterLogin, PrivacyTipsModal } from '@/login';
import { useSubmit } from '@/ui/forms/useSubmit';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { withLoading } from '@/ui/overlays/waiting';
import { finishLogin } from '../services/finishLogin';
import { type PasswordPolicyHandle, PasswordPolicyNotice } from './PasswordPolicyNotice';
import { type PhoneChangeRequestHandle, PhoneChangeRequestModal } from './PhoneChangeRequestModal';

export interface AfterLoginHandle {
  /** Takes the login that is now in the session as far as it may go: to a notice, to agreements or to the tabs. */
  goOn(): Promise<void>;
}

interface Props {
  ref?: Ref<AfterLoginHandle>;
  navigation: Navigation;
  loginPageFrom?: string;
  /** Nothing leads on for this person, so nobody stays signed in. */
  onTurnedAway?: () => void;
}

/** What a screen that signs people in puts between the answer and the tabs. */
export function AfterLogin({ ref, navigation, loginPageFrom, onTurnedAway = resetUser }: Props) {
  const { run } = useSubmit();
  const policy = useRef<PasswordPolicyHandle>(null);
  const phoneChange = useRef<PhoneChangeRequestHandle>(null);
  const tips = useRef<ModalHandle>(null);

  const enter = async () => {
    if (!(await run(() => finishLogin(loginPageFrom)))) return;
    if (navigation.isFocused()) navigation.reset({ index: 0, routes: [{ name: 'Tab' }] });
  };

  const goOn = async () => {
    const next = await withLoading(() => checkAfterLogin());
    const reply = session.loginResponseData;
    // Without an answer for long, the app has gone over to punching offline.
    if (!navigation.isFocused()) return;
    switch (next) {
      case 'changePassword':
        policy.current?.getStaffId(reply?.userInfo?.LoginName ?? '', reply?.IsPWDFirstChange);
        return policy.current?.open();
      case 'deviceChange':
        localActionLog(`${device.mobileName}-${device.mobileOS}-${device.deviceName},手机变更提示`);
        return phoneChange.current?.open();
      case 'privacyTips':
        return tips.current?.open();
      case 'agreements':
        return navigation.navigate(new CompanyHelper().getWebPrivacyActRouteName(), {
          showAgree: 'true',
          goActyBack: enter,
        });
      default:
        return enter();
    }
  };
  useImperativeHandle(ref, () => ({ goOn }));

  return (
    <>
      <PasswordPolicyNotice loginPageFrom={loginPageFrom} navigation={navigation} ref={policy} />
      <PhoneChangeRequestModal ref={phoneChange} />
      <PrivacyTipsModal onClosed={onTurnedAway} ref={tips} />
    </>
  );
}
