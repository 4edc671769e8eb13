/*
 * Asks for the fingerprint as soon as it opens, and signs the remembered person in once the finger
 * is accepted. `ask` is the one way in, for the opening, for a tap and for the repeat after a
 * lock; it calls `signIn`, or `askForPassword` when the finger is refused. Both end in `go`, the
 * only place that navigates. Two refs guard this: `isBusy` allows one question at a time, and
 * `isOpen` stops work that outlives the page.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { rememberedUser } from '@/core/accounts';
import { t } from '@/core/i18n';
import type { ScreenProps, Way } from '@/core/routes';
import { evaluatePolicy } from '@/host/safety';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { addIcons, Icon } from '@/ui/media/icon';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { forgetPasswords } from '@/verify';
import { PrivacyTipsModal } from '../components/PrivacyTipsModal';
import { loginPage, signInRemembered } from '../services/openTenant';
import { isOver, orOffline } from '../services/startUp';
import { Stopwatch } from '../services/timing';
import '../texts';

addIcons({
  touch_id_login: {
    d: 'M12 10a2 2 0 0 0-2 2c0 1.02-.1 2.51-.26 4M14 13.12c0 2.38 0 6.38-1 8.88M17.29 21.02c.12-.6.43-2.3.5-3.02M2 12a10 10 0 0 1 18-6M2 16h.01M21.8 16c.2-2 .131-5.354 0-6M5 19.5C5.5 18 6 15 6 12a6 6 0 0 1 .34-2M8.65 22c.21-.66.45-1.32.57-2M9 6.8a6 6 0 0 1 9 5.2v2',
  },
});

/** So long a phone takes no finger after too many wrong ones. */
const WAIT_MS = 30_000;

/** The start of somebody who wants to prove each time that it is them. */
export default function TouchIDLogin({ navigation, route }: ScreenProps<'TouchIDLogin'>) {
  const { run } = useSubmit();
  // Handed over as a function, so it is read once when the page is made and not on each render.
  const [person] = useState(rememberedUser);
  const [isLocked, setLocked] = useState(false);
  const tips = useRef<ModalHandle>(null);
  const tipsRead = useRef(() => {});
  // Refs and not state, because a repeat by the timer runs a function from an earlier render,
  // which would see old state.
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { bottom } = useInsets();

  const go = (way: Way) => {
    // The app may have started anew meanwhile.
    if (!isOpen.current) return;
    // A page that goes over this one leaves it mounted below, so one can come back to it. Any
    // other page replaces the whole stack.
    if (isOver(way)) navigation.navigate(way.name, way.params);
    else navigation.reset({ index: 0, routes: [way] });
  };

  /** Whoever doesn't prove to be the remembered person has to sign in with the password. */
  const askForPassword = () => go(loginPage({ userName: forgetPasswords() }));

  const signIn = async () => {
    const watch = new Stopwatch('login');
    const door = {
      showError: (text: string | undefined) => showMessage('error', text),
      showPrivacyTips: () =>
        new Promise<void>((resolve) => {
          // Kept before the dialog opens. The login goes on when the dialog has closed, not when
          // it is opened.
          tipsRead.current = resolve;
          tips.current?.open();
        }),
    };
    // `go` gets whatever page comes out, including the offline one that `orOffline` may choose,
    // and drops it if this page has closed in the meantime.
    await run(async () => go(await orOffline(watch, () => signInRemembered(door, watch))));
    watch.stop();
  };

  const ask = async () => {
    // A tap while the system's dialog is open, or while the login it led to is still running, does
    // nothing.
    if (isBusy.current) return;
    isBusy.current = true;
    // Somebody who taps before the 30 seconds are over asks now, and the planned repeat would be
    // one question too many.
    clearTimeout(retry.current);
    try {
      const answer = await evaluatePolicy(
        t('mobile.module.login.usetouchid'),
        t('mobile.module.common.cancel'),
      );
      // The page may have gone while the system's dialog was up, and a late refusal must not cost
      // the remembered password then.
      if (!isOpen.current) return;
      // Set by each answer, so the notice goes away with the first one that isn't 'locked'.
      setLocked(answer === 'locked');
      if (answer === 'refused') askForPassword();
      // The flag is cleared as soon as this call ends, long before the 30 seconds are over, so the
      // repeat isn't turned away by it.
      if (answer === 'locked') retry.current = setTimeout(ask, WAIT_MS);
      // After any other answer, such as 'none', the page simply stays, and a tap on the finger
      // asks again.
      if (answer !== 'accepted') return;
      // `startUp` passes a `keepTime` of 1, so this is a pause of one millisecond. The page can
      // close during it, which is why `isOpen` is read again afterwards.
      await new Promise((soon) => setTimeout(soon, route.params.keepTime));
      if (isOpen.current) await signIn();
    } finally {
      isBusy.current = false;
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks by itself once
  useEffect(() => {
    isOpen.current = true;
    ask();
    return () => {
      // From here on `go` does nothing, and clearing the timer keeps the system's dialog from
      // coming up over another page.
      isOpen.current = false;
      clearTimeout(retry.current);
    };
  }, []);

  // Serves as the visible text and as the label of the touchable around it, so a screen reader
  // says what is shown.
  const title = t('mobile.module.login.touchid');
  return (
    <View style={styles.page}>
      <Header title={t('mobile.module.login.login')} />
      <View style={styles.middle}>
        {person && (
          <>
            <EmployeeAvatar
              actor={person.head_url}
              EmpID={person.emp_id}
              EmpName={person.emp_name}
              EnglishName={person.english_name}
              style={styles.avatar}
              textStyle={styles.letter}
            />
            <AppText style={styles.name}>{person.name}</AppText>
          </>
        )}
        <Touchable accessibilityLabel={title} onPress={ask} style={styles.finger}>
          <Icon color={vars.$G_color_mainColorLight} name="touch_id_login" size={60} strokeWidth={1.5} />
          <AppText style={styles.link}>{title}</AppText>
        </Touchable>
        {isLocked && (
          <AppText accessibilityLiveRegion="polite" style={styles.notice}>
            {t('mobile.module.login.touchwait')}
          </AppText>
        )}
      </View>
      <Button
        onPress={askForPassword}
        style={{ marginBottom: bottom + 24 }}
        title={t('mobile.module.login.touchchangelogin')}
        variant="text"
      />
      <PrivacyTipsModal onClosed={() => tipsRead.current()} ref={tips} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  middle: { flex: 1, alignItems: 'center', paddingTop: 48, paddingHorizontal: 28 },
  avatar: { width: 65, height: 65, borderRadius: 33 },
  letter: { fontSize: 30 },
  name: {
    marginTop: 12,
    fontSize: textSize.heading,
    lineHeight: 24,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  finger: { marginTop: 64, padding: 16, alignItems: 'center', gap: 16 },
  link: { fontSize: textSize.large, lineHeight: 22, color: vars.$link_text_color, textAlign: 'center' },
  notice: {
    marginTop: 16,
    maxWidth: 320,
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
});
