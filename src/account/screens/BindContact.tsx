/*
 * Lets a signed-in person bind or replace a phone number or e-mail address by means of a code. The
 * route name picks phone or e-mail, and the from parameter picks the wording for a first contact
 * or a replacement. AccountCodeInput takes the entry and then calls finish, which reports success
 * and leads back to the settings if they are in the stack.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationState } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { FormPage, Heading } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { AccountCodeInput } from '@/verify';
import '../texts';

const texts = {
  phone: {
    bind: { title: 'mobile.module.forgetpsd.bindphone', success: 'mobile.module.forgetpsd.bindsuccess' },
    change: { title: 'mobile.module.forgetpsd.change', success: 'mobile.module.forgetpsd.changesuccess' },
    heading: 'mobile.module.forgetpsd.inputbindphone',
  },
  email: {
    bind: { title: 'mobile.module.forgetpsd.email', success: 'mobile.module.forgetpsd.email.bindsuccess' },
    change: {
      title: 'mobile.module.forgetpsd.changeemail',
      success: 'mobile.module.forgetpsd.email.changesuccess',
    },
    heading: 'mobile.module.forgetpsd.inputbindemail',
  },
};

/** Gives the signed-in account a phone number or e-mail address, in place of the one that it may have. */
export default function BindContact({
  navigation,
  route,
}: ScreenProps<'BindPhone' | 'BindPhoneNewUI' | 'BindEmail'>) {
  const type = route.name === 'BindEmail' ? 'email' : 'phone';
  // A route opened without params counts as a first binding: BindEmail with nothing given takes
  // its texts from email.bind.
  const { title, success } = texts[type][route.params?.from ?? 'bind'];
  const { LoginName = '', userInfo } = session.loginResponseData ?? {};
  const finish = () => {
    showMessage('success', t(success));
    // The person may have left while the contact was being added. The message still appears, but
    // going back from a screen that has lost focus could move whatever is now on top.
    if (!navigation.isFocused()) return;
    // Returning to the settings skips the screens in between, such as the one that showed the old
    // contact. Without a settings route in the stack, a single step back has to do.
    const settings = NavigationState.getRoutes().find(({ routeName }) =>
      ['Setting', 'SettingNewUI'].includes(routeName),
    );
    if (settings) NavigationState.returnToIndex({ navigation }, settings.routeName);
    else navigation.goBack();
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t(title)}>
      <Heading>{t(texts[type].heading)}</Heading>
      <AccountCodeInput
        digits={route.name === 'BindPhoneNewUI' ? 6 : 4}
        loginName={userInfo?.LoginName ?? LoginName}
        navigation={navigation}
        onAdded={finish}
        title={t('mobile.module.common.finish')}
        type={type}
      />
      {type === 'phone' && <AppText style={styles.tips}>{t('mobile.module.mine.bindphone.tips')}</AppText>}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  tips: {
    marginTop: 24,
    fontSize: textSize.note,
    lineHeight: 18,
    textAlign: 'center',
    color: vars.$quiet_text_color,
  },
});
