import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { Icon } from '@/ui/icon';
import { NavigationBar } from '@/ui/navigationBars';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
import { CheckInStatus } from '../components/CheckInStatus';
import { PositionSwitch } from '../components/PositionSwitch';
import { PunchBody } from '../components/PunchBody';
import { PunchQuestions, type QuestionsHandle } from '../components/PunchQuestions';
import { PunchReasonModal } from '../components/PunchReasonModal';
import { PunchTrouble } from '../components/PunchTrouble';
import { TodayPunchSummary } from '../components/TodayPunchSummary';
import { TodayShiftHeader } from '../components/TodayShiftHeader';
import { useShiftInfo } from '../services/checkIn';
import { useLeave } from '../services/useLeave';
import { usePunch } from '../services/usePunch';
import { usePunchTypes } from '../services/usePunchTypes';
import '../icons';

const hints = ['mobile.module.clock.update.wifi.hint', 'mobile.module.clock.update.history.servicetime'];

type Props = ScreenProps<'MobileCheckIn' | 'LocationClock'>;

function CheckIn({ navigation, route }: Props) {
  useShiftInfo();
  const questions = useRef<QuestionsHandle>(null);
  const cannotClock = () => questions.current?.cannotClock();
  const punching = usePunch('APP_GPS', route.params?.isSubmitOffline, cannotClock);
  const { punch, state, trouble } = punching;
  const isSending = state.step.is === 'sending';
  const { leave, goBack } = useLeave(navigation, route.params, isSending, () => questions.current?.leaving());
  return (
    <View style={styles.page}>
      <NavigationBar
        backgroundColor={vars.$G_color_mainColorLight}
        backImage="back_white"
        barStyle="light-content"
        lineColor={vars.$G_color_mainColorLight}
        onPressLeftButton={goBack}
        title={t('mobile.module.clock.navigationbartitlemobilecheckin')}
        titleColor={vars.$G_color_white}
      />
      <TodayShiftHeader />
      <PunchBody
        above={
          <>
            <TodayPunchSummary />
            {session.companyResponseData?.verSeven?.showPunchLogEntry && (
              <Touchable
                accessibilityRole="link"
                onPress={() => navigation.navigate('HistoryRecordUi')}
                style={styles.history}
              >
                <AppText style={styles.historyText}>
                  {t('mobile.module.clock.update.history.preview')}
                </AppText>
                <Icon name="clock_record_arrow" size={16} />
              </Touchable>
            )}
          </>
        }
        below={
          <CheckInStatus
            onRescan={punch.rescan}
            onTurnOn={() => questions.current?.locationOff()}
            state={state}
          />
        }
        cannotClock={cannotClock}
        punching={punching}
      >
        <View style={styles.notes}>
          {trouble ? (
            <PunchTrouble text={trouble} />
          ) : (
            state.step.is !== 'done' &&
            hints.map((hint) => (
              <View key={hint} style={styles.hint}>
                <Icon name="clockbottom" size={14} />
                <AppText numberOfLines={1} style={styles.hintText}>
                  {t(hint)}
                </AppText>
              </View>
            ))
          )}
        </View>
        <PositionSwitch isHidden={state.step.is === 'done'} />
      </PunchBody>
      <PunchQuestions
        leave={leave}
        navigation={navigation}
        punch={punch}
        Reason={PunchReasonModal}
        ref={questions}
        step={state.step}
      />
    </View>
  );
}

/** The punch page for companies with an older back end: another look for the same punch by position. */
export default function MobileCheckIn(props: Props) {
  // What the company asks for with a punch has to be known first.
  const { types } = usePunchTypes();
  return types ? <CheckIn {...props} /> : <View style={styles.page} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  history: { minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  historyText: { fontSize: 15, color: vars.$link_text_color },
  notes: { height: 72, paddingHorizontal: 24, alignItems: 'center', justifyContent: 'center' },
  hint: { flexDirection: 'row', alignItems: 'center', marginVertical: 2 },
  hintText: { flexShrink: 1, marginStart: 6, fontSize: 12, lineHeight: 17, color: vars.$quiet_text_color },
});
