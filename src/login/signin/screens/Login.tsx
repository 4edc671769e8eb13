/*
 * Lets a person sign in to a known company by password, by a code for a phone number, or on a page
 * of the company's own. On mounting it asks again for the login modes, which decide what is
 * offered, and may go straight on to another page. The buttons wait for consent: `submit` and
 * `openPage` go ahead once `isAgreed` is set and otherwise open the modal, whose answer arrives in
 * `agree`. `useSignIn` does the login and calls back for a missing phone number or a wrong
 * password, while `ADFS_INFO` brings in a login made elsewhere.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { getSignWithParams } from '@/core/crypto';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { NavigationService } from '@/core/navigation';
import type { ScreenProps, Way } from '@/core/routes';
import { type LoginResponse, resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { cleanName } from '@/core/validation';
import { onForeground } from '@/host/app';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useInsets } from '@/ui/layout/insets';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { textSize, vars } from '@/ui/theme';
import { checkForForcedUpdate } from '@/update';
import {
  AfterLogin,
  type AfterLoginHandle,
  ConsentLine,
  type PrivacyConsentHandle,
  PrivacyConsentModal,
} from '@/verify';
import { BindPhonePrompt } from '../../BindPhonePrompt';
import type { SignOnPage } from '../../params';
import { getMultipleLoginType, setCompanyCodeMobileRequest } from '../../services/tenant';
import { CodeForm } from '../components/CodeForm';
import { hasIssueReport, IssueReportButton } from '../components/IssueReportButton';
import { LoginHeadImage } from '../components/LoginHeadImage';
import { PasswordForm } from '../components/PasswordForm';
import { PhoneFacts } from '../components/PhoneFacts';
import { PhoneSafetyCheck } from '../components/PhoneSafetyCheck';
import { OtherWays, SignOnButtons } from '../components/SignOnButtons';
import { TextLink } from '../components/TextLink';
import { useAgreementLinks } from '../components/useAgreementLinks';
import { useCodeEntry, usePasswordEntry } from '../components/useEntries';
import { useSignIn } from '../components/useSignIn';
import { firstForm, offeredForms } from '../services/forms';
import { findOwnSignIn } from '../services/ownSignIn';
import { pageOf, pageToLeave } from '../services/signOn';
import '../texts';
import '../../texts';
import '@/ui/texts';

/** What a login and the page after it need arrives while the person is typing. */
function loadAhead(): void {
  // The result is thrown away, and a failure is swallowed because nobody waits for this call;
  // without the catch it would surface as an unhandled rejection.
  getSignWithParams({}, '').catch(() => {});
  NavigationService.prepare('Tab');
}

/** Where the people of a known company sign in: by password, by a code, or on the company's own page. */
export default function Login({ navigation, route }: ScreenProps<'Login' | 'LoginNew'>) {
  const { params } = route;
  // Starts with what the session knows, which may be nothing yet; `open` replaces it with the
  // server's answer.
  const [modes, setModes] = useState(session.multipleLoginType);
  // Worked out once, from the modes known at mounting. Later modes don't choose again, so a form
  // that the person has picked isn't taken away while it is still offered.
  const [chosen, setChosen] = useState(() => firstForm(modes, params));
  const [isAgreed, setAgreed] = useState(false);
  // Both entries live here and not in the forms, so switching between the forms keeps what was
  // typed in each.
  const byPassword = usePasswordEntry(params);
  const byCode = useCodeEntry();
  const afterLogin = useRef<AfterLoginHandle>(null);
  const [isPhoneMissing, setPhoneMissing] = useState(false);
  const consent = useRef<PrivacyConsentHandle<SignOnPage | object>>(null);
  const { bottom, top } = useInsets();

  const { name, password } = byPassword.account;
  const agreements = useAgreementLinks(navigation, name !== '');
  const signIn = useSignIn({
    navigation,
    afterLogin,
    // Puts up the prompt at the end of the page: confirming goes to `signIn.addPhone`, cancelling
    // signs the person out through `resetUser`.
    askForPhone: () => setPhoneMissing(true),
    onWrongPassword: byPassword.picture.countMistake,
    onAccepted: agreements.accept,
  });

  const offered = offeredForms(modes);
  // Falls back when fresh modes no longer offer the chosen form. With unknown modes people start
  // with 'password'; if the answer then has just `mobileMode` 'Y', `offered` is ['code'] and the
  // code form takes over. With neither form offered this is undefined, and the picture, the fields
  // and the OK button all disappear.
  const form = offered.includes(chosen) ? chosen : offered[0];
  const pages = modes?.thirdMode === 'Y' ? (modes.thirdUrls ?? []).map(pageOf) : [];

  // The text key of the first thing that is still missing, or undefined when the form can be sent.
  // The name is judged as `cleanName` leaves it and the phone number without outer spaces, just as
  // `start` sends them; the password and the code are taken as typed.
  const missing = (): string | undefined => {
    if (form === 'password') {
      if (!cleanName(name)) return 'mobile.module.login.idisempty';
      return password ? undefined : 'mobile.module.login.pwidempty';
    }
    if (!byCode.phone.trim()) return 'mobile.module.bestsign.phoneplacehodler';
    return byCode.sent.code ? undefined : 'mobile.module.quickexperience.authnumber';
  };
  // Doesn't look at the consent itself, so whoever calls it must have made sure of that: `submit`
  // checks `isAgreed`, and `agree` runs because consent was just given.
  const start = async () => {
    const problem = missing();
    if (problem) return showMessage('error', t(problem));
    if (form === 'password') return signIn.withPassword({ name: cleanName(name), password });
    const { phone, sent, owner, area } = byCode;
    return signIn.withCode(phone.trim(), sent.code, owner.current, area);
  };
  // The forms call this too, not just the button, so the disabled button alone wouldn't hold back
  // a password login while `isHeldBack` is set.
  const submit = () => {
    if (form === 'password' && byPassword.picture.isHeldBack) return;
    return isAgreed ? start() : consent.current?.open('firstLogin');
  };
  // Without consent the page travels through the modal and is handed to `agree`, so no state has
  // to remember which button was pressed.
  const openPage = (page: SignOnPage) => {
    if (isAgreed) navigation.navigate('ADFSLogin', page);
    else consent.current?.open('otherLogin', page);
  };
  const agree = (type: string, page: SignOnPage | object) => {
    // The new value shows only at the next render. That is why `agree` calls `start` and not
    // `submit`, which would still see `isAgreed` as false here and open the modal again.
    setAgreed(true);
    if (type === 'firstLogin') start();
    else if ('weburl' in page) navigation.navigate('ADFSLogin', page);
  };

  /** For answers that nobody waits for: the person may be on the way elsewhere by now. */
  const lead = (way: Way | undefined) => {
    // An answer is dropped when it names no page, when another screen is in front, or when a login
    // is running. If somebody leaves the name field by pressing OK, a late answer about that name
    // must not pull them off to another page.
    if (way && navigation.isFocused() && !signIn.isBusy()) navigation.navigate(way.name, way.params);
  };
  // `showError` is the second argument of `then`, so it gets failures of the lookup but not errors
  // thrown by `lead`.
  const leaveName = () => findOwnSignIn(cleanName(name)).then(lead, showError);

  // Runs once, from the effect below. As an effect event it can read params and state without
  // becoming a dependency that would start it again.
  const open = useEffectEvent(() => {
    localActionLog('app进入登录页面');
    loadAhead();
    void checkForForcedUpdate();
    // A refused login goes on with the session it has, so this must come before the branch that
    // resets the user.
    if (params?.isRefused) signIn.goOn();
    // Whoever forgot the gesture password is still signed in.
    else if (!params?.loginPageFrom) resetUser();
    // The name was typed on another page, and nobody leaves its field here.
    if (params?.typed) void leaveName();
    // MultipleLogin sends its page through here. Passing it on leaves this screen underneath,
    // where it hears `ADFS_INFO` and finishes the login. After a logout the page is chosen from
    // the fresh modes further down instead.
    if (params?.weburl && !params.isADFSLogout) {
      const { weburl, displayName, appExternalBrowser, viewForm } = params;
      navigation.navigate('ADFSLogin', {
        isComing: 'adfsLogin',
        weburl,
        displayName,
        appExternalBrowser,
        viewForm,
      });
    }
    // Uses `now` and not `modes`, which keeps its old value in this closure even after `setModes`.
    // If the request fails, the error is shown and the earlier modes stay in use.
    getMultipleLoginType().then((now) => {
      setModes(now);
      const page = params?.isADFSLogout ? pageToLeave(now) : undefined;
      lead(page && { name: 'ADFSLogin', params: page });
    }, showError);
  });
  // The login was made on the other page, so the name is filled in, the password emptied, and
  // `goOn` carries on from there. The listener is added once, yet as an effect event this sees the
  // latest `signIn`.
  const takeOver = useEffectEvent((reply: LoginResponse) => {
    byPassword.setTyped({ name: reply.LoginName, password: '' });
    signIn.goOn();
  });
  useEffect(() => {
    open();
    const all = new Disposer();
    // Back in the foreground, the update check follows the company request and is skipped when
    // that fails; the next return to the app tries again.
    all.add(
      on('ADFS_INFO', takeOver),
      onForeground(() => setCompanyCodeMobileRequest().then(checkForForcedUpdate, () => {})),
    );
    // Without this, a screen that is gone would still react to `ADFS_INFO`, and each new mounting
    // would add another pair of listeners.
    return () => all.dispose();
  }, []);

  // One link with two possible places: under the password field when both forms are offered,
  // otherwise in the row of links, where the switch between the forms would stand.
  const forgotten = session.companyResponseData?.config?.showPwd && (
    <TextLink
      onPress={() => navigation.navigate('ForgetPwd', { forgetPwdName: cleanName(name) })}
      title={t('mobile.module.login.forgetpw')}
    />
  );
  const hasBoth = offered.length === 2;

  // The consent modal and `AfterLogin` are worked through refs, so they have to stay mounted even
  // while they have nothing to show. The phone prompt comes and goes with `isPhoneMissing`.
  return (
    <View style={styles.page}>
      {/* The keyboard may cover what stands below, not the form. */}
      <KeyboardAvoidingView behavior="padding" style={styles.form}>
        <ScrollView
          bounces={false}
          contentContainerStyle={[styles.content, { paddingTop: top + 28 }]}
          keyboardShouldPersistTaps="handled"
        >
          <View style={styles.column}>
            {form && (
              <LoginHeadImage
                form={form}
                style={styles.head}
                who={form === 'password' ? name : byCode.phone}
              />
            )}
            <AppText accessibilityRole="header" style={styles.title}>
              {t('mobile.module.login.signinto', {
                company: new CompanyHelper().getCompanyCode().toUpperCase(),
              })}
            </AppText>
            {form === 'password' && (
              <PasswordForm
                isKept={byPassword.isKept}
                onChange={byPassword.setTyped}
                onLeaveName={leaveName}
                onSubmit={submit}
                picture={byPassword.picture}
                typed={byPassword.typed}
              />
            )}
            {form === 'code' && (
              <CodeForm {...byCode.field} navigation={navigation} onSubmit={submit} sent={byCode.sent} />
            )}
            {form && (
              <>
                <View style={styles.below}>
                  {form === 'password' && hasBoth && forgotten}
                  {form === 'code' && byCode.isSent && (
                    <AppText accessibilityLiveRegion="polite" style={styles.notice}>
                      {t('mobile.consts.changepwd.sent')}
                    </AppText>
                  )}
                </View>
                <Button
                  disabled={form === 'password' && byPassword.picture.isHeldBack}
                  onPress={submit}
                  style={styles.button}
                  title={t('mobile.module.common.ok')}
                />
              </>
            )}
            <View style={styles.links}>
              {hasBoth ? (
                <TextLink
                  onPress={() => setChosen(form === 'password' ? 'code' : 'password')}
                  title={t(`mobile.module.login.${form === 'password' ? 'loginviaphone' : 'loginvianame'}`)}
                />
              ) : (
                <View>{form === 'password' && forgotten}</View>
              )}
              <TextLink
                onPress={() => navigation.reset({ index: 0, routes: [{ name: 'CompanyCode' }] })}
                title={t('mobile.module.login.changecode')}
              />
            </View>
            {hasIssueReport() && <IssueReportButton />}
            {pages.length > 0 && (
              <>
                <OtherWays />
                <SignOnButtons onPress={openPage} pages={pages} />
              </>
            )}
          </View>
        </ScrollView>
      </KeyboardAvoidingView>
      <View style={[styles.foot, { paddingBottom: bottom + 16 }]}>
        <ConsentLine {...agreements.links} checked={isAgreed} onToggle={() => setAgreed(!isAgreed)} />
        <PhoneFacts />
      </View>
      <PrivacyConsentModal {...agreements.links} onPressAgree={agree} ref={consent} />
      {isPhoneMissing && (
        <BindPhonePrompt
          confirm={t('mobile.module.forgetpsd.bindnow')}
          onCancel={resetUser}
          onConfirm={signIn.addPhone}
          onDone={() => setPhoneMissing(false)}
          text={t('mobile.module.forgetpsd.alert')}
        />
      )}
      <AfterLogin loginPageFrom={params?.loginPageFrom} navigation={navigation} ref={afterLogin} />
      <PhoneSafetyCheck />
    </View>
  );
}

/**
 * `below` keeps its height when it is empty, so the button doesn't jump when the notice about the
 * sent code appears. `column` stops growing at 420, which keeps the fields readable on tablets.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  form: { flex: 1 },
  content: { alignItems: 'center', paddingHorizontal: 28, paddingBottom: 24 },
  column: { width: '100%', maxWidth: 420 },
  head: { marginBottom: 16 },
  title: {
    marginBottom: 24,
    fontSize: 24,
    lineHeight: 32,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  below: { minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  notice: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  button: { marginTop: 14, marginBottom: 8, alignSelf: 'stretch' },
  links: { flexDirection: 'row', justifyContent: 'space-between', gap: 24 },
  foot: { alignItems: 'center', paddingTop: 12, paddingHorizontal: 28 },
});
