/*
 * Shows the punch page in one of two forms: `NoWay` while there is no choice of how to punch, and
 * `Punching` once there is one. The choice comes from `usePunchTypes` and is changed through the
 * callback given to the `ClockTypeLists` page. Within `Punching`, the state of `usePunch` flows
 * down to the view and the questions, while calls in the other direction go through a ref to
 * `PunchQuestions`. Each type gets its own mount of `Punching`; what must outlive a change of type
 * is held in `PunchPage`.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { ScreenProps } from '@/core/routes';
import { PunchConfig, PunchTimerService, type PunchTypeChoice } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { EmptyDataView } from '@/ui/layout/EmptyDataView';
import { Header, type HeaderProps } from '@/ui/layout/Header';
import { vars } from '@/ui/theme';
import { useDiscSize } from '../components/PunchButton';
import { PunchDisc } from '../components/PunchDisc';
import { PunchQuestions, type QuestionsHandle } from '../components/PunchQuestions';
import { PunchShiftHeader } from '../components/PunchShiftHeader';
import { PunchView } from '../components/PunchView';
import { useLeave } from '../services/useLeave';
import { usePunch } from '../services/usePunch';
import { type PunchTypes, usePunchTypes } from '../services/usePunchTypes';
import { ways } from '../services/ways';
import '../icons';
import '../pictures';
import '../../texts';

function DarkBar(props: HeaderProps) {
  // The caller's props come last, so a `backgroundColor` of its own would win over the dark one.
  const dark = vars.$G_navigationBar_homeColor333;
  return <Header backgroundColor={dark} {...props} />;
}

type Props = ScreenProps<'ClockNew'>;

interface PunchingProps extends Props {
  choice: PunchTypeChoice;
  openTypes: () => void;
  punchBefore: number;
}

function Punching({ navigation, route: { params }, choice, openTypes, punchBefore }: PunchingProps) {
  const { type, title } = choice;
  // `PunchQuestions` needs `punch` and `leave`, whose hooks need its methods in turn. The ref
  // breaks that circle: it is read when a callback runs, and until the questions are mounted `?.`
  // turns the call into nothing.
  const questions = useRef<QuestionsHandle>(null);
  const cannotClock = () => questions.current?.cannotClock();
  const punching = usePunch(type, params?.isSubmitOffline, cannotClock, punchBefore);
  const { punch, state } = punching;
  // The step `checking` does not count here; `useLeave` is told of `sending` alone.
  const isSending = state.step.is === 'sending';
  const { leave, goBack } = useLeave(navigation, params, isSending, () => questions.current?.leaving());
  return (
    <View style={styles.page}>
      <DarkBar
        actions={[
          { title: t('mobile.module.clock.new.clock.type'), icon: ways[type].menuIcon, onPress: openTypes },
        ]}
        onBack={goBack}
        title={title}
      />
      <PunchShiftHeader />
      <PunchView
        cannotClock={cannotClock}
        navigation={navigation}
        onTurnOn={(lack) => questions.current?.turnOn(lack)}
        punching={punching}
        type={type}
      />
      <PunchQuestions leave={leave} navigation={navigation} punch={punch} ref={questions} step={state.step} />
    </View>
  );
}

/** Nothing to punch with, or nobody knows yet. */
function NoWay({ navigation, route, types, hasFailed, load }: Props & Omit<PunchTypes, 'choice' | 'choose'>) {
  // Nothing can be on its way from here, hence the fixed false and the empty function for leaving.
  const { goBack } = useLeave(navigation, route.params, false, () => {});
  const size = useDiscSize();
  // After a failure this gives `mobile.module.clock.unreachable.tips`, the title; the same key
  // with `.detail` gives the text below it.
  const tips = `mobile.module.clock.${hasFailed ? 'unreachable' : 'empty'}.tips`;
  // An answer or a failure brings the empty view, with the retry button only after a failure. With
  // neither, the first load is still under way and the searching disc stands in its place.
  return (
    <View style={styles.page}>
      <DarkBar onBack={goBack} title={t('mobile.module.home.functions.s010010')} />
      {types || hasFailed ? (
        <View style={styles.empty}>
          <EmptyDataView
            // The pauses between the page's own tries may be long.
            action={hasFailed ? { title: t('mobile.ui.screen.retry'), onPress: load } : undefined}
            emptyContent={t(`${tips}.detail`)}
            emptyimg="punch_empty"
            emptyTitle={t(tips)}
            onRefreshing={load}
          />
        </View>
      ) : (
        <>
          <PunchShiftHeader />
          <View style={[styles.empty, styles.waiting]}>
            <PunchDisc motion="searching" size={size} tone="rest">
              <AppText style={styles.wait}>{t('mobile.module.clock.punch.checking')}</AppText>
            </PunchDisc>
          </View>
        </>
      )}
    </View>
  );
}

/** The punch page: today's shift, and one way to punch at a time. */
export default function PunchPage(props: Props) {
  const { choice, choose, ...known } = usePunchTypes();
  // Taken at the first render and kept here, not in `Punching`, so that a change of type, which
  // mounts that anew, still hands over the same value.
  const [punchBefore] = useState(PunchTimerService.lastClockTime);
  // The empty list ties the log to the page as a whole: one entry on opening, one on closing, none
  // on a change of type.
  useEffect(() => {
    localActionLog('进入打卡页面');
    localActionLog(`打卡方式:${JSON.stringify(PunchConfig.getPunchTypes() ?? [])}`);
    localActionLog(`打卡配置:${JSON.stringify(PunchConfig.getPunchConfigs() ?? {})}`);
    return () => localActionLog('退出打卡页面');
  }, []);
  // This return has to stay below the hooks, since `choice` may arrive later and React needs the
  // same hooks in each render.
  if (!choice) return <NoWay {...props} {...known} />;
  const openTypes = () =>
    props.navigation.navigate('ClockTypeLists', {
      // The company may have changed them since this page was opened.
      punchTypes: PunchConfig.getPunchTypes() ?? [],
      currentType: choice.type,
      // The list hands over its whole row; only type and title are kept, so its icon and selected
      // mark don't end up in the choice.
      callback: ({ type, title }) => choose({ type, title } as PunchTypeChoice),
    });
  // The key makes React drop the old `Punching` when the type changes, so state, questions and
  // hooks start afresh. Choosing the same type again keeps them.
  return (
    <Punching {...props} choice={choice} key={choice.type} openTypes={openTypes} punchBefore={punchBefore} />
  );
}

/**
 * `waiting` is laid over `empty`: the dark of `page` shows behind its rounded top corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_navigationBar_homeColor333 },
  empty: { flex: 1, backgroundColor: vars.$G_color_white },
  waiting: {
    alignItems: 'center',
    justifyContent: 'center',
    borderTopStartRadius: 22,
    borderTopEndRadius: 22,
  },
  wait: { fontSize: 20, fontWeight: '600', color: vars.$quiet_text_color },
});
