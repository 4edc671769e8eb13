/*
 * Puts together the page for punching by position around the shared `PunchBody`. The status goes
 * in as `above`, which the body covers on success; the note, links and switch go in as children
 * and stay in sight. Everything is read from the one `punching` object, so button, status and note
 * agree on the same state.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { Icon } from '@/ui/icon';
import { AppText, DividerLine } from '@/ui/text';
import { vars } from '@/ui/theme';
import { openPage } from '../services/openPage';
import type { Punching } from '../services/usePunch';
import { GpsPunchStatusView } from './GpsPunchStatusView';
import { PositionSwitch } from './PositionSwitch';
import { PunchBody } from './PunchBody';
import { PunchLinks } from './PunchLinks';
import { PunchTrouble } from './PunchTrouble';

interface Props {
  punching: Punching;
  navigation: Navigation;
  onTurnOn: () => void;
  cannotClock: () => void;
}

/** Where the phone is, or why there was no punch. */
function Note({ punching: { state, trouble } }: Pick<Props, 'punching'>) {
  // A failure comes first, and is shown even where companies don't display addresses.
  if (trouble) return <PunchTrouble text={trouble} />;
  const isShown = session.companyResponseData?.originConfig?.isDisplayActualAddress?.configEnable;
  // Once the punch is done the address no longer matters, but trouble would still be shown by the
  // line above.
  if (!isShown || state.step.is === 'done') return null;
  return (
    <>
      <Icon name={state.address ? 'location_active' : 'location_failure'} size={16} />
      <AppText numberOfLines={2} style={styles.address}>
        {state.address || t('mobile.module.clock.address.empty')}
      </AppText>
    </>
  );
}

/** The punch by position: where the person stands, and the button. */
export function GpsPunchView({ punching, navigation, onTurnOn, cannotClock }: Props) {
  const { punch, state } = punching;
  // After a success the children lie on the coloured ground, so the links change their look and
  // the position switch is hidden.
  const isDone = state.step.is === 'done';
  return (
    <View style={styles.card}>
      <PunchBody
        above={
          <>
            <GpsPunchStatusView
              gotoClockHealth={() => openPage({ component: 'clockHealth', punchType: 'gps' })}
              onRescan={punch.rescan}
              onTurnOn={onTurnOn}
              state={state}
            />
            <DividerLine />
          </>
        }
        cannotClock={cannotClock}
        punching={punching}
      >
        <View style={styles.note}>
          <Note punching={punching} />
        </View>
        <PunchLinks isOnColor={isDone} navigation={navigation} />
        <PositionSwitch isHidden={isDone} />
      </PunchBody>
    </View>
  );
}

/**
 * `note` has a fixed height because its content may be nothing at all; the button above would
 * otherwise move when an address or trouble appears. Two address lines of 20 fit in the 64. `card`
 * needs its `overflow` to cut the body's white ground at the round corners.
 */
const styles = StyleSheet.create({
  card: { flex: 1, overflow: 'hidden', borderTopStartRadius: 22, borderTopEndRadius: 22 },
  note: {
    height: 64,
    paddingHorizontal: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  address: { flexShrink: 1, marginStart: 6, fontSize: 14, lineHeight: 20, color: vars.$quiet_text_color },
});
