/*
 * Runs `startUp` while the start picture is shown, then goes to the page it answers with. `view`
 * decides what is drawn: nothing but the picture, a spinner after a while, the app's name behind a
 * question, or an offer to try again. `startUp` puts its questions through the `door`, whose
 * methods open a dialog and wait until the dialog's callback calls `answered`. A start can't be
 * cancelled, so `shown` tells it after the fact whether the page is still there to act on.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { parseIconData, readIconInfo } from '@/core/common';
import { t } from '@/core/i18n';
import { appRecordLog } from '@/core/log';
import type { ScreenProps, Way } from '@/core/routes';
import { session } from '@/core/session';
import { exitApp } from '@/host/app';
import { hideSplash } from '@/host/splash';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { useInsets, useScreenSize } from '@/ui/layout/insets';
import { PageNote } from '@/ui/layout/PageNote';
import { Picture } from '@/ui/media/picture';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { isShow, showMessage, showNull } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { CheatWarningModal } from '../components/CheatWarningModal';
import { FirstLaunchPrivacyModal } from '../components/FirstLaunchPrivacyModal';
import { PrivacyTipsModal } from '../components/PrivacyTipsModal';
import { StartImage } from '../components/StartImage';
import { type Door, isOver, startUp } from '../services/startUp';
import { Stopwatch } from '../services/timing';
import '../texts';

/**
 * A start that is done within this time never shows the logo and spinner.
 */
const PATIENCE_MS = 1500;
/** Whoever has waited that long wonders why. */
const LONG_MS = 4000;

/** The app's own logo, unless there is a festival. */
function logo(): string {
  // The tenant's icon goes first, then the one from `readIconInfo`. `||` passes over empty strings
  // as well, so the last name serves whenever neither gives a picture.
  const tenant = session.companyResponseData?.verNine?.iconCode;
  return parseIconData(tenant ?? '') || parseIconData(readIconInfo()) || 'icon_logo';
}

function Waiting() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    // Counted from when the spinner appears, which is 1500 ms into a start without questions, so
    // the explanation comes after about 5500 ms. A question in between removes the spinner, and
    // the count begins anew.
    const timer = setTimeout(() => setLong(true), LONG_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.waiting}>
      <ActivityIndicator
        accessibilityLabel={t('mobile.module.launch.waiting')}
        color={vars.$G_color_mainColorLight}
      />
      {isLong && (
        <AppText accessibilityLiveRegion="polite" style={styles.reason}>
          {t('mobile.module.launch.slow')}
        </AppText>
      )}
    </View>
  );
}

export default function Launch({ navigation }: ScreenProps<'Launch'>) {
  const [view, setView] = useState<'blank' | 'waiting' | 'name' | 'again'>('blank');
  const [tip, setTip] = useState<string>();
  const consent = useRef<ModalHandle>(null);
  const warning = useRef<ModalHandle>(null);
  const privacyTips = useRef<ModalHandle>(null);
  // Resolves the question that is open. Until there is one it does nothing, so a dialog's callback
  // can call it at any time.
  const answered = useRef(() => {});
  const shown = useRef(true);

  const start = async () => {
    const wait = () => setTimeout(() => setView('waiting'), PATIENCE_MS);
    let patience = wait();
    let isRunning = true;
    const ask = async (dialog: typeof consent) => {
      // Without this the timer could fire during the question and bring the spinner up behind the
      // dialog.
      clearTimeout(patience);
      setView('name');
      await new Promise<void>((resolve) => {
        // Stored before the dialog opens, so that no answer can come too early to be heard.
        answered.current = resolve;
        dialog.current?.open();
      });
      // The app may have gone over to punching offline meanwhile.
      if (isRunning) patience = wait();
    };
    const door: Door = {
      async askConsent() {
        await ask(consent);
        // The consent dialog only reports the press and has to be closed here. The privacy tips
        // answer through `onClosed`, so nothing is left to close for them.
        consent.current?.close();
      },
      showPrivacyTips: () => ask(privacyTips),
      turnAway(text) {
        setTip(text);
        // The warning's callback leaves the app and never calls `answered`, so this promise stays
        // open and the start goes no further. That is why it may pass for `never`.
        return ask(warning) as Promise<never>;
      },
      showError: (text) => showMessage('error', text),
    };
    setView('blank');
    const watch = new Stopwatch('start');
    // Taken before the start, because a login on the way replaces the object, and the two are
    // compared by identity below.
    const earlier = session.loginResponseData;
    let way: Way | undefined;
    try {
      way = await startUp(door, watch);
    } catch (error) {
      // A failed start is logged and leaves `way` undefined, which ends in the offer to try again.
      appRecordLog('crash', `start: ${error instanceof Error ? error.stack : error}`);
    }
    isRunning = false;
    // A timer still running would replace the offer to try again with a spinner that nothing ends.
    clearTimeout(patience);
    watch.stop();
    if (!shown.current) return;
    if (!way) return setView('again');
    if (!isOver(way)) {
      // Whoever was signed in a moment ago wonders why he has to do it again; a fingerprint is asked for at each start.
      const hasEnded =
        earlier !== undefined && earlier === session.loginResponseData && way.name !== 'TouchIDLogin';
      // The same response object as before means that this start signed nobody in. At a company
      // with two-factor login, for example, it leads to the login page with this message. A
      // message already on screen has its own reason and is not replaced.
      if (hasEnded && !isShow()) showMessage('warning', t('mobile.module.login.sessionexpired'));
      return navigation.reset({ index: 0, routes: [way] });
    }
    // This page stays mounted below the new one and may still be blank, so neither effect below
    // would take the splash away.
    navigation.navigate(way.name, way.params);
    hideSplash();
    const stop = navigation.addListener('focus', () => {
      // Serves one return only. Each further start adds its own listener, and old ones would pile
      // up.
      stop();
      // Some pages close just before they lead on.
      setTimeout(() => navigation.isFocused() && setView('again'));
    });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: one start for each time the screen comes up
  useLayoutEffect(() => {
    // The cleanup sets this to false, so an effect that runs again on the same component has to
    // set it back.
    shown.current = true;
    start();
    return () => {
      shown.current = false;
      hideSplash();
    };
  }, []);

  // The start picture gives way to whatever there is to see.
  useLayoutEffect(() => {
    if (view !== 'blank') hideSplash();
  }, [view]);

  const { top } = useInsets();
  const { height } = useScreenSize();
  return (
    <View style={[styles.page, { paddingTop: top + 32 }]}>
      {(view === 'blank' || view === 'waiting') && (
        <StartImage>
          {view === 'waiting' && (
            <View style={[StyleSheet.absoluteFill, styles.start, { paddingBottom: height / 10 }]}>
              <Picture name={logo()} size={72} />
              <AppText style={styles.appName}>{t('mobile.module.home.functions.s010330')}</AppText>
            </View>
          )}
        </StartImage>
      )}
      {view === 'waiting' && <Waiting />}
      {view === 'name' && (
        <>
          <View style={styles.name}>
            <Picture name={logo()} size={48} />
            <AppText style={styles.appName}>{t('mobile.module.home.functions.s010330')}</AppText>
          </View>
          <AppText style={styles.notice}>{t('mobile.module.launch.verify')}</AppText>
        </>
      )}
      {view === 'again' && (
        <TapTarget value={anotherTry}>
          <PageNote
            button={t('mobile.module.launch.retry')}
            onPress={() => {
              showNull();
              void start();
            }}
            picture="icon_logo"
            pictureSize={64}
            text={t('mobile.module.launch.failed')}
          />
        </TapTarget>
      )}
      <CheatWarningModal Callback={exitApp} ref={warning} tip={tip} />
      <FirstLaunchPrivacyModal
        confirmPress={() => answered.current()}
        navigation={navigation}
        ref={consent}
      />
      <PrivacyTipsModal onClosed={() => answered.current()} ref={privacyTips} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: vars.$main_page_bg_color },
  /** Where the start picture had it. */
  start: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  waiting: { position: 'absolute', top: '70%', alignItems: 'center' },
  reason: { marginTop: 16, fontSize: textSize.small, color: vars.$quiet_text_color, textAlign: 'center' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  appName: { fontSize: 24, fontWeight: '800' },
  notice: { marginTop: 12, fontSize: textSize.caption, color: vars.$quiet_text_color, textAlign: 'center' },
});
