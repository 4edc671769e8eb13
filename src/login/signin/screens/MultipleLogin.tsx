/*
 * Offers the company's sign-on pages first, with the phone code and the password login as other
 * ways where the modes allow them. Pressing a sign-on button needs the consent box ticked and then
 * goes to the login screen with the page in its params. The two other ways replace the whole stack
 * with the login screen instead. On mounting, a refused login may open the phone change request,
 * and a logout may lead back to the page that was used.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useInsets } from '@/ui/layout/insets';
import { Picture } from '@/ui/media/picture';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { ConsentLine, type PhoneChangeRequestHandle, PhoneChangeRequestModal } from '@/verify';
import { openPrivacyPolicy } from '../../agreements';
import type { SignOnPage } from '../../params';
import { OtherWays, SignOnButtons } from '../components/SignOnButtons';
import { TextLink } from '../components/TextLink';
import { pageOf, pageToLeave } from '../services/signOn';
import '../texts';

/** The first page for people who usually sign in on their company's own page. */
export default function MultipleLogin({
  navigation,
  route,
}: ScreenProps<'MultipleLogin' | 'MultipleLoginNew'>) {
  // Has no setter: the page shows the modes that the session held at mounting and doesn't ask for
  // them itself.
  const [modes] = useState(session.multipleLoginType);
  const [isAgreed, setAgreed] = useState(false);
  const phoneChange = useRef<PhoneChangeRequestHandle>(null);
  const { top, bottom } = useInsets();
  const login = new CompanyHelper().getLoginRouteName();

  /** The login screen lies under the company's page and finishes the login. */
  const openPage = (page: SignOnPage) => navigation.navigate(login, { ...page, viewForm: 'company' });
  // Resets the stack, so there is no way back to this page, whereas `openPage` leaves it
  // underneath. `smsLogin: true` makes `firstForm` begin with the code; without params it goes by
  // the last login and the tenant's preference.
  const toLogin = (params?: { smsLogin: true }) =>
    navigation.reset({ index: 0, routes: [{ name: login, params }] });

  const open = useEffectEvent(() => {
    const { isRefused, isADFSLogout } = route.params ?? {};
    if (isRefused && !session.loginResponseData?.IsValid) phoneChange.current?.open();
    const page = isADFSLogout ? pageToLeave(modes) : undefined;
    // `pageToLeave` may find nothing, and then people simply stay here.
    if (page) openPage(page);
  });
  // Refs are attached before effects run, so `phoneChange` is ready for `open` as long as its
  // modal is rendered unconditionally.
  useEffect(() => open(), []);

  // Without consent a press just shows a warning and the page isn't remembered, so it takes a
  // second press after ticking the box. The View around the phone link stays even when the link is
  // missing, which keeps the link for another company code on the right.
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={[styles.content, { paddingTop: top + 72, paddingBottom: bottom + 24 }]}
      style={styles.page}
    >
      <View style={styles.column}>
        <Picture name="icon_logo" size={72} style={styles.logo} />
        <AppText accessibilityRole="header" style={styles.title}>
          {t('mobile.module.multiplelogin.title')}
        </AppText>
        <SignOnButtons
          isMain
          onPress={(page) =>
            isAgreed
              ? openPage(page)
              : showMessage('warning', t('mobile.module.firstlaunch.privacy.agreefirst'))
          }
          pages={(modes?.thirdUrls ?? []).map(pageOf)}
        />
        <View style={styles.links}>
          <View style={styles.link}>
            {modes?.mobileMode === 'Y' && (
              <TextLink
                onPress={() => toLogin({ smsLogin: true })}
                title={t('mobile.module.login.loginviaphone')}
              />
            )}
          </View>
          <TextLink
            onPress={() => navigation.reset({ index: 0, routes: [{ name: 'CompanyCode' }] })}
            title={t('mobile.module.login.changecode')}
          />
        </View>
        <ConsentLine
          checked={isAgreed}
          onPressServiceAgreement={() => navigation.navigate('ServiceAgreement')}
          onPressWebPrivacyAct={() => openPrivacyPolicy(navigation)}
          onToggle={() => setAgreed(!isAgreed)}
        />
      </View>
      {modes?.commonMode === 'Y' && (
        <View style={[styles.column, styles.own]}>
          <OtherWays />
          <Button
            onPress={() => toLogin()}
            title={t('mobile.module.multiplelogin.zarnbutton')}
            variant="secondary"
          />
        </View>
      )}
      <PhoneChangeRequestModal ref={phoneChange} />
    </ScrollView>
  );
}

/**
 * `flexGrow` with 'space-between' pushes the password login to the bottom of a tall screen, while
 * on a short one the content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 28 },
  column: { width: '100%', maxWidth: 420 },
  logo: { alignSelf: 'center' },
  title: {
    marginTop: 20,
    marginBottom: 40,
    fontSize: 24,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  links: { flexDirection: 'row', justifyContent: 'space-between', gap: 24, marginTop: 8, marginBottom: 20 },
  link: { flexShrink: 1 },
  own: { marginTop: 40 },
});
