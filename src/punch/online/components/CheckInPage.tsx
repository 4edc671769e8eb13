/*
 * Runs one punch page for three ways to punch: by beacon, by position and by code. CheckInPage
 * waits until the allowed types are known or have failed to load, settles on one type and mounts
 * CheckIn with that type as its key, so a switch starts the punch afresh. In CheckIn the state
 * from usePunch decides what is drawn, while the questions and the timeout dialog are opened
 * through refs. What has to outlive a switch is therefore held in CheckInPage and handed down.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { PunchTimerService } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Header, type HeaderProps } from '@/ui/layout/Header';
import { Icon } from '@/ui/media/icon';
import { hideMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import type { PunchPageParams } from '../../params';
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
import {
  CLOCK_TYPE_BTH,
  CLOCK_TYPE_LOCATION,
  PunchTimeoutModal,
  type TimeoutHandle,
} from './PunchTimeoutModal';
import { PunchTrouble } from './PunchTrouble';
import { TodayClockTimes } from './TodayClockTimes';
import { TodayPunchSummary } from './TodayPunchSummary';
import { TodayShiftHeader } from './TodayShiftHeader';
import { useWifiQuestion } from './useWifiQuestion';
import '../icons';
import '../../texts';

/**
 * Put before the other hints for beacons only. All hints give way to a trouble, and go once the
 * punch is done.
 */
const beaconHint = 'mobile.module.clock.update.bht.hint';
const hints = ['mobile.module.clock.update.wifi.hint', 'mobile.module.clock.update.history.servicetime'];

type Type = 'APP_BHT' | 'APP_GPS' | 'APP_QR';

/**
 * Names a type as the target of the switch in the bar; the page's own title stays the same for all
 * three.
 */
const titles = {
  APP_BHT: 'mobile.module.home.functions.candushbht',
  APP_GPS: 'mobile.module.clock.new.title.gps',
  APP_QR: 'mobile.module.clock.new.title.qr',
} as const;

interface Props {
  navigation: Navigation;
  route: { params: PunchPageParams | undefined };
  /** How people punch here at first; where the company doesn't allow beacons, by position. */
  type: Type;
}

interface CheckInProps extends Props {
  /**
   * The last clock time from when the page was opened, not from when this type was chosen.
   */
  punchBefore: number;
  /** The other way, by code or not; missing where the company doesn't allow it. */
  other: Type | undefined;
  /**
   * Mounts CheckIn anew, since the type is its key: refs and punch state start over.
   */
  change: (type: Type) => void;
  /** Position may stand in for a beacon that can't be found. */
  mayUseAddressOnly: boolean;
}

/**
 * The props are spread last, so a caller can replace the colour and the title.
 */
function GreenBar(props: HeaderProps) {
  return (
    <Header
      backgroundColor={vars.$G_color_mainColorLight}
      title={t('mobile.module.clock.navigationbartitlemobilecheckin')}
      {...props}
    />
  );
}

function CheckIn(props: CheckInProps) {
  const { navigation, route, type, other, change, mayUseAddressOnly, punchBefore } = props;
  useShiftInfo();
  const questions = useRef<QuestionsHandle>(null);
  const timeout = useRef<TimeoutHandle>(null);
  // Looks at the ref only when called, because usePunch needs this function before PunchQuestions
  // is mounted.
  const cannotClock = () => questions.current?.cannotClock();
  const punching = usePunch(type, route.params?.isSubmitOffline, cannotClock, punchBefore);
  const { punch, state, trouble } = punching;
  const isSending = state.step.is === 'sending';
  const { leave, goBack } = useLeave(navigation, route.params, isSending, () => questions.current?.leaving());

  const isByCode = ways[type].isByCode;
  // Called whatever the type is, as hooks must run in the same order on each render. Only a punch
  // by code goes through its press; the others use the press of usePunch directly.
  const wifi = useWifiQuestion(punching.press);
  const press = isByCode ? wifi.press : punching.press;
  const isReady = state.offer !== 'none';
  const isUnclear = trouble?.isUnclear === true;
  // Filled for punches by code alone, where the page presses once by itself. For the other types
  // it is undefined, and the call in the effect does nothing.
  const firstPress = useRef(isByCode ? press : undefined);
  useEffect(() => {
    // Nothing but the camera is of use here, unless there is a warning to read.
    if (!isReady) return;
    if (!isUnclear) firstPress.current?.();
    // Cleared even if a warning held the press back. Otherwise the camera would open by itself as
    // soon as the warning went away, or again whenever the offer came back.
    firstPress.current = undefined;
  }, [isReady, isUnclear]);

  const isLost = state.search === 'lost';
  // Goes by the change to lost, so a new scan that leaves this state and ends in it again is
  // handled again. The message is hidden in both cases, with or without the dialog.
  useEffect(() => {
    if (!isLost) return;
    hideMessage();
    // The status line offers another scan and the punch by position; the dialog would cover both.
    if (mayUseAddressOnly) return;
    // Punches by code get the location dialog too, as only beacons have one of their own.
    timeout.current?.open(type === 'APP_BHT' ? CLOCK_TYPE_BTH : CLOCK_TYPE_LOCATION);
  }, [isLost, type, mayUseAddressOnly]);

  return (
    <View style={styles.page}>
      <GreenBar
        actions={[
          other && { title: t(titles[other]), icon: ways[other].menuIcon, onPress: () => change(other) },
        ]}
        onBack={goBack}
      />
      <TodayShiftHeader />
      <PunchBody
        above={
          <>
            <TodayPunchSummary />
            <TodayClockTimes />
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
            onTurnOn={(lack) => questions.current?.turnOn(lack)}
            useAddressOnly={mayUseAddressOnly ? () => change('APP_GPS') : undefined}
            state={state}
            type={type}
          />
        }
        cannotClock={cannotClock}
        isByCode={isByCode}
        punching={{ ...punching, press }}
      >
        <View style={styles.notes}>
          {trouble ? (
            <PunchTrouble {...trouble} />
          ) : (
            state.step.is !== 'done' &&
            (type === 'APP_BHT' ? [beaconHint, ...hints] : hints).map((hint) => (
              <View key={hint} style={styles.hint}>
                <Icon name="clockbottom" size={14} />
                <AppText style={styles.hintText}>{t(hint)}</AppText>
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
      {wifi.question}
    </View>
  );
}

/**
 * Keeps the way back working while the types load. No punch can be under way yet, so useLeave is
 * told that nothing is being sent and gets an empty handler for its question.
 */
function Waiting({ navigation, route }: Props) {
  const { goBack } = useLeave(navigation, route.params, false, () => {});
  return (
    <View style={styles.page}>
      <GreenBar onBack={goBack} />
      <ActivityIndicator color={vars.$G_color_mainColorLight} size="large" style={styles.waiting} />
    </View>
  );
}

/** The punch page for companies with an older back end: another look for the same punches. */
export function CheckInPage(props: Props) {
  const [chosen, choose] = useState(props.type);
  // State rather than a plain read, so that a punch made on this page doesn't move the value that
  // it is compared from.
  const [punchBefore] = useState(PunchTimerService.lastClockTime);
  // What the company asks for with a punch has to be known first.
  const { types, hasFailed } = usePunchTypes();
  // After a failure without types the page goes on instead of waiting for good. Then `may` is
  // false for all: APP_BHT becomes APP_GPS, and the bar offers no other type.
  if (!types && !hasFailed) return <Waiting {...props} />;
  const may = (one: Type) => types?.includes(one) ?? false;
  // Worked out on each render, with the choice itself left as it was. Only a beacon is checked
  // against the allowed types; APP_GPS and APP_QR stand as chosen.
  const type = chosen === 'APP_BHT' && !may(chosen) ? 'APP_GPS' : chosen;
  // Where a switch from code leads: with APP_BHT and APP_GPS both allowed it is the beacon, even
  // if the person came from APP_GPS. Position is then reached from the status line.
  const byPlace = may('APP_BHT') ? 'APP_BHT' : 'APP_GPS';
  const other = type === 'APP_QR' ? byPlace : 'APP_QR';
  return (
    <CheckIn
      {...props}
      change={choose}
      key={type}
      mayUseAddressOnly={type === 'APP_BHT' && may('APP_GPS')}
      other={may(other) ? other : undefined}
      punchBefore={punchBefore}
      type={type}
    />
  );
}

/**
 * The notes keep a height of at least 72 even when empty, so the page shifts less when the hints
 * go after a punch.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  waiting: { flex: 1 },
  history: { minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  historyText: { fontSize: textSize.body, color: vars.$link_text_color },
  notes: {
    minHeight: 72,
    paddingHorizontal: vars.$page_horizontal_space,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hint: { flexDirection: 'row', alignItems: 'center', marginVertical: 2 },
  hintText: {
    flexShrink: 1,
    marginStart: 6,
    fontSize: textSize.caption,
    lineHeight: 17,
    color: vars.$quiet_text_color,
  },
});
