import { useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import type { PunchFlow, PunchState } from '@/punch/core';
import { setInert } from '@/ui/focus';
import { Icon } from '@/ui/icon';
import { useInsets } from '@/ui/insets';
import { AppText, DividerLine } from '@/ui/text';
import { vars } from '@/ui/theme';
import { openPage } from '../services/openPage';
import { GpsPunchStatusView } from './GpsPunchStatusView';
import { PositionSwitch } from './PositionSwitch';
import { PunchButton } from './PunchButton';
import { PunchLinks } from './PunchLinks';
import { PunchSuccessBadge } from './PunchSuccessBadge';

interface Props {
  punch: PunchFlow;
  state: PunchState;
  navigation: Navigation;
  onPress: () => void;
  onTurnOn: () => void;
  /** The last punch was only just made. */
  cannotClock: () => void;
}

/** The body of the punch page: where the person stands, and the button. */
export function GpsPunchView({ punch, state, navigation, cannotClock, ...actions }: Props) {
  const { bottom } = useInsets();
  const [middle, setMiddle] = useState(300);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setMiddle(layout.y + layout.height / 2);
  const showAddress = session.companyResponseData?.originConfig?.isDisplayActualAddress?.configEnable;

  // What the success covers can't be reached either.
  const isDone = state.step.is === 'done';
  const covered = useRef<View>(null);
  useLayoutEffect(() => setInert(covered.current, isDone), [isDone]);
  return (
    <View style={[styles.body, { paddingBottom: bottom + 12 }]}>
      <View ref={covered} style={styles.covered}>
        <GpsPunchStatusView
          gotoClockHealth={() => openPage({ component: 'clockHealth', punchType: 'gps' })}
          onRescan={punch.rescan}
          onTurnOn={actions.onTurnOn}
          state={state}
        />
        <DividerLine />
        <View onLayout={measure} style={styles.stage}>
          <PunchButton onPress={actions.onPress} punch={punch} state={state} />
        </View>
      </View>
      <PunchSuccessBadge clickCallback={cannotClock} from={middle} state={state} />
      <View style={styles.address}>
        {showAddress && !isDone && (
          <>
            <Icon name={state.address ? 'location_active' : 'location_failure'} size={16} />
            <AppText numberOfLines={2} style={styles.addressText}>
              {state.address || t('mobile.module.clock.address.empty')}
            </AppText>
          </>
        )}
      </View>
      <PunchLinks isOnColor={isDone} navigation={navigation} />
      <PositionSwitch isHidden={isDone} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    flex: 1,
    overflow: 'hidden',
    borderTopStartRadius: 22,
    borderTopEndRadius: 22,
    backgroundColor: vars.$G_color_white,
  },
  covered: { flex: 1 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  address: {
    height: 48,
    paddingHorizontal: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  addressText: { flexShrink: 1, marginStart: 6, fontSize: 14, lineHeight: 20, color: '#6B7280' },
});
