/*
 * Asks for consent in a dialog with two answers and a link to the full text. Agreeing is left to
 * the caller through `confirmPress`, while refusing is settled here by ending the app. The link
 * fetches the agreement and passes it along as a route parameter, so the dialog itself keeps no
 * state.
 */
import type { Ref } from 'react';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { exitApp } from '@/host/app';
import { AppText } from '@/ui/controls/text';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { isFirstLaunch } from '../services/consent';
import { NoticeDialog, NoticeText } from './NoticeDialog';
import '../texts';

interface Props {
  ref?: Ref<ModalHandle>;
  navigation: Navigation;
  confirmPress: () => void;
}

/** Nobody uses the app before accepting its privacy agreement. */
export function FirstLaunchPrivacyModal({ ref, navigation, confirmPress }: Props) {
  const read = async () => {
    // The service module is loaded on the first tap. The `catch` covers both that load and the
    // request, so when either fails `answer` is undefined and the tap opens nothing.
    const answer = await import('../services/agreements')
      .then(({ getCommonPrivacy, getCommonStartPrivacy }) =>
        isFirstLaunch() ? getCommonStartPrivacy() : getCommonPrivacy(),
      )
      .catch(() => undefined);
    const CommonData = answer?.appZarnList?.[0];
    const route = new CompanyHelper().getWebPrivacyActRouteName();
    // The answer may come after the person has gone to another screen; the focus check keeps the
    // agreement from opening on top of that one.
    if (CommonData && navigation.isFocused()) navigation.navigate(route, { agreementTag: '0', CommonData });
  };
  const refuse = () => {
    exitApp();
    // Not every phone lets an app end itself.
    showMessage('warning', t('mobile.module.firstlaunch.privacy.warningmsg'));
  };
  return (
    <NoticeDialog
      cancel={{ title: t('mobile.module.firstlaunch.privacy.refuse'), onPress: refuse }}
      confirm={{ title: t('mobile.module.login.consent.agree'), onPress: confirmPress }}
      ref={ref}
      title={t('mobile.module.firstlaunch.privacy.title')}
    >
      <NoticeText>{t('mobile.module.firstlaunch.privacy.one')}</NoticeText>
      <NoticeText>
        {t('mobile.module.firstlaunch.privacy.two')}
        <AppText onPress={read} style={{ color: vars.$link_text_color, textDecorationLine: 'underline' }}>
          {t('mobile.module.loginpage.privacy')}
        </AppText>
        {t('mobile.module.firstlaunch.privacy.three')}
      </NoticeText>
    </NoticeDialog>
  );
}
