import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { OfflineManager } from '@/core/net/offline';
import type { Navigation, ScreenProps } from '@/core/routes';
import { exitApp } from '@/host/app';
import { hideSplash } from '@/host/splash';
import { PunchService, type PunchStep, type PunchTypeChoice } from '@/punch/core';
import { PunchQuestions, type QuestionsHandle } from '@/punch/online/components/PunchQuestions';
import { PunchView } from '@/punch/online/components/PunchView';
import { usePunch } from '@/punch/online/services/usePunch';
import { ways } from '@/punch/online/services/ways';
import { Header } from '@/ui/layout/Header';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { vars } from '@/ui/theme';
import { LowConfigOfflinePage } from '../components/LowConfigOfflinePage';
import { OfflineHeader } from '../components/OfflineHeader';
import { OfflineRemarkModal } from '../components/OfflineRemarkModal';
import { loadAhead } from '../services/loadAhead';
import { beginOffline, type OfflineSession } from '../services/offlineSession';
import { type Pause, useReturn } from '../services/useReturn';
import { useWayOut } from '../services/useWayOut';
import '@/punch/online/icons';
import '../../texts';

loadAhead();

const pauses: Partial<Record<PunchStep['is'], Pause>> = {
  question: 'punching',
  checking: 'punching',
  camera: 'punching',
  reason: 'punching',
  sending: 'punching',
  done: 'punched',
};

interface Props {
  navigation: Navigation;
  offline: OfflineSession;
  choice: PunchTypeChoice;
  openTypes: () => void;
}

function Punching({ navigation, offline, choice: { type, title }, openTypes }: Props) {
  const questions = useRef<QuestionsHandle>(null);
  const leaving = useRef<ModalHandle>(null);
  const cannotClock = () => questions.current?.cannotClock();
  const punching = usePunch(type, true, cannotClock);
  const { punch, state } = punching;
  const { isTrying, tryNow } = useReturn(navigation, pauses[state.step.is] ?? 'none');
  const askToLeave = () => leaving.current?.open();
  const goBack = useWayOut(navigation, askToLeave);

  const isReady = state.offer !== 'none';
  useEffect(() => {
    // The button presses itself now, if it does.
    if (isReady) new OfflineManager().setOfflineQuickClockSuccessed(true);
  }, [isReady]);

  const dark = vars.$G_navigationBar_homeColor333;
  const isNetworkGone = Number(new OfflineManager().getOfflineReason()) === 1;
  return (
    <View style={styles.page}>
      <Header
        actions={[
          { title: t('mobile.module.clock.new.clock.type'), icon: ways[type].menuIcon, onPress: openTypes },
        ]}
        backgroundColor={dark}
        onBack={goBack}
        title={title}
      />
      <OfflineHeader isTrying={isTrying} isUnknown={offline.isUnknown} onRetry={tryNow} />
      <PunchView
        cannotClock={cannotClock}
        navigation={navigation}
        onTurnOn={(lack) => questions.current?.turnOn(lack)}
        punching={punching}
        type={type}
      />
      <PunchQuestions
        leave={askToLeave}
        navigation={navigation}
        punch={punch}
        Reason={OfflineRemarkModal}
        ref={questions}
        step={state.step}
      />
      <Dialog
        cancel={{ title: t('mobile.module.common.no'), onPress: () => leaving.current?.close() }}
        confirm={{ title: t('mobile.module.common.yes'), onPress: exitApp }}
        message={t(`mobile.module.home.offline.backaction${isNetworkGone ? '' : '.alert'}`)}
        ref={leaving}
      />
    </View>
  );
}

/** Isn't drawn anew while it makes way for the next screen: the records are then no longer its own. */
const WayToPunch = memo(function WayToPunch({ navigation, offline }: Pick<Props, 'navigation' | 'offline'>) {
  const [choice, choose] = useState(() => PunchService.getDefaultPunchType(offline.types));
  if (!choice) return <LowConfigOfflinePage navigation={navigation} />;
  const openTypes = () =>
    navigation.navigate('ClockTypeLists', {
      punchTypes: offline.types,
      currentType: choice.type,
      callback: ({ type, title }) => choose({ type, title } as PunchTypeChoice),
    });
  return (
    <Punching
      choice={choice}
      key={choice.type}
      navigation={navigation}
      offline={offline}
      openTypes={openTypes}
    />
  );
});

/** Punches while there is no network or no back end. They are kept on the phone and sent after the next login. */
export default function OfflinePunchPage(props: ScreenProps<'OfflineModel'>) {
  // On its way out a screen gets another handle, which is no reason to begin again.
  const [navigation] = useState(props.navigation);
  const [offline, setOffline] = useState<OfflineSession>();
  // All below goes by the records of offline punching, so it is drawn when they are there.
  useLayoutEffect(() => {
    // The start screen stays below, with the start picture still over the app.
    hideSplash();
    const begun = beginOffline();
    setOffline(begun);
    // The next screen already asks the back end while this one is still on its way out.
    const stopListening = navigation.addListener('beforeRemove', begun.end);
    return () => {
      stopListening();
      begun.end();
    };
  }, [navigation]);
  return offline ? <WayToPunch navigation={navigation} offline={offline} /> : <View style={styles.page} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_navigationBar_homeColor333 },
});
