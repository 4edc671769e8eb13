import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation, PunchPageParams } from '@/core/routes';
import { session } from '@/core/session';
import { Icon } from '@/ui/icon';
import { hideMessage } from '@/ui/message';
import { NavigationBar } from '@/ui/navigationBars';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
import { useShiftInfo } from '../services/checkIn';
import { useLeave } from '../services/useLeave';
import { usePunch } from '../services/usePunch';
import { usePunchTypes } from '../services/usePunchTypes';
import { ways } from '../services/ways';
import { CheckInStatus } from './CheckInStatus';
import { PositionSwitch } from './PositionSwitch';
import { PunchBody } from './PunchBody';
import { PunchQuestions, type QuestionsHandle } from './PunchQuestions';
import { PunchReasonModal } from './PunchReasonModal';
import { CLOCK_TYPE_LOCATION, PunchTimeoutModal, type TimeoutHandle } from './PunchTimeoutModal';
import { PunchTrouble } from './PunchTrouble';
import { TodayPunchSummary } from './TodayPunchSummary';
import { TodayShiftHeader } from './TodayShiftHeader';
import '../icons';

const hints = ['mobile.module.clock.update.wifi.hint', 'mobile.module.clock.update.history.servicetime'];

type Type = 'APP_GPS' | 'APP_QR';

const others = { APP_GPS: 'APP_QR', APP_QR: 'APP_GPS' } as const;
const titles = {
  APP_GPS: 'mobile.module.clock.new.title.gps',
  APP_QR: 'mobile.module.clock.new.title.qr',
} as const;

interface Props {
  navigation: Navigation;
  route: { params: PunchPageParams | undefined };
  /** How people punch here at first. */
  type: Type;
}

interface CheckInProps extends Props {
  /** Shows the other way; missing where the company doesn't allow it. */
  change?: () => void;
}

function CheckIn({ navigation, route, type, change }: CheckInProps) {
  useShiftInfo();
  const questions = useRef<QuestionsHandle>(null);
  const timeout = useRef<TimeoutHandle>(null);
  const cannotClock = () => questions.current?.cannotClock();
  const punching = usePunch(type, route.params?.isSubmitOffline, cannotClock);
  const { punch, state, trouble, press } = punching;
  const isSending = state.step.is === 'sending';
  const { leave, goBack } = useLeave(navigation, route.params, isSending, () => questions.current?.leaving());

  const isByCode = ways[type]?.isByCode;
  const isReady = state.offer !== 'none';
  const firstPress = useRef(isByCode ? press : undefined);
  useEffect(() => {
    // Nothing but the camera is of use here.
    if (!isReady) return;
    firstPress.current?.();
    firstPress.current = undefined;
  }, [isReady]);

  const isLost = state.search === 'lost';
  useEffect(() => {
    if (!isLost) return;
    hideMessage();
    timeout.current?.open(CLOCK_TYPE_LOCATION);
  }, [isLost]);

  return (
    <View style={styles.page}>
      <NavigationBar
        backgroundColor={vars.$G_color_mainColorLight}
        backImage="back_white"
        barStyle="light-content"
        lineColor={vars.$G_color_mainColorLight}
        onPressLeftButton={goBack}
        onPressRightContainerRightButton={change}
        rightContainerRightImage={change && ways[others[type]]?.menuIcon}
        rightContainerRightLabel={t(titles[others[type]])}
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
            onTurnOn={() => questions.current?.turnOn('gps')}
            state={state}
            type={type}
          />
        }
        cannotClock={cannotClock}
        isByCode={isByCode}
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
      <PunchTimeoutModal ref={timeout} rePlayCallback={punch.rescan} />
    </View>
  );
}

/** The punch page for companies with an older back end: another look for the same punches. */
export function CheckInPage(props: Props) {
  const [type, setType] = useState(props.type);
  // What the company asks for with a punch has to be known first.
  const { types } = usePunchTypes();
  if (!types) return <View style={styles.page} />;
  const other = others[type];
  return (
    <CheckIn
      {...props}
      change={types.includes(other) ? () => setType(other) : undefined}
      key={type}
      type={type}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  history: { minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  historyText: { fontSize: 15, color: vars.$link_text_color },
  notes: { height: 72, paddingHorizontal: 24, alignItems: 'center', justifyContent: 'center' },
  hint: { flexDirection: 'row', alignItems: 'center', marginVertical: 2 },
  hintText: { flexShrink: 1, marginStart: 6, fontSize: 12, lineHeight: 17, color: vars.$quiet_text_color },
});
