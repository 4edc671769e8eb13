/*
 * Puts together the card for one way to punch: the status row, the button's body, a note, the
 * links and the position switch. What differs between the ways comes from the `ways` table by
 * type, while the running punch comes from `punching`. The card holds no state of its own. It
 * passes presses on to the punch flow or to the parent, which owns the dialogs.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import type { PunchType } from '@/punch/core';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { hasPage, openPage } from '../services/openPage';
import type { Punching } from '../services/usePunch';
import { ways } from '../services/ways';
import { PositionSwitch } from './PositionSwitch';
import { PunchBody } from './PunchBody';
import { PunchLinks } from './PunchLinks';
import { type Lack, PunchStatusView } from './PunchStatusView';
import { PunchTrouble } from './PunchTrouble';
import '../../texts';

interface Props {
  type: PunchType;
  punching: Punching;
  navigation: Navigation;
  onTurnOn: (lack: Lack) => void;
  cannotClock: () => void;
}

/** Where the phone is, or why there was no punch. */
function Note({ type, punching: { state, trouble } }: Pick<Props, 'type' | 'punching'>) {
  // Trouble takes the place of the address, whatever the tenant has set, because the reason for a
  // missing punch matters more than the location.
  if (trouble) return <PunchTrouble {...trouble} />;
  // Both the way to punch and the tenant must want the address. Missing company data counts as no.
  const isShown =
    ways[type].hasAddress && session.companyResponseData?.originConfig?.isDisplayActualAddress?.configEnable;
  // After a punch the success badge names the place, so the address isn't repeated here.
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

/** One way to punch: what it has found, and the button. */
export function PunchView({ type, punching, navigation, onTurnOn, cannotClock }: Props) {
  const { punch, state } = punching;
  const { status, icon, health, isByCode } = ways[type];
  // Turns the links white for the coloured background and hides the position switch while the
  // success is shown.
  const isDone = state.step.is === 'done';
  // Stays empty for a way without a `health` type. The status row then gets no handler and shows
  // no link, just as when the page doesn't exist.
  const diagnosis = health && { component: 'clockHealth', punchType: health };
  return (
    <View style={styles.card}>
      <PunchBody
        above={
          <>
            <PunchStatusView
              gotoClockHealth={diagnosis && hasPage(diagnosis) ? () => openPage(diagnosis) : undefined}
              icon={icon}
              onRescan={punch.rescan}
              onTurnOn={onTurnOn}
              status={status(state)}
            />
            <DividerLine />
          </>
        }
        cannotClock={cannotClock}
        isByCode={isByCode}
        punching={punching}
      >
        <View style={styles.note}>
          <Note punching={punching} type={type} />
        </View>
        <PunchLinks isOnColor={isDone} navigation={navigation} />
        <PositionSwitch isHidden={isDone} />
      </PunchBody>
    </View>
  );
}

/**
 * The card clips its content, so the spreading success colour keeps to the rounded top corners.
 * The note's minimum height of 64 holds its space even when it is empty, which keeps the links
 * from jumping.
 */
const styles = StyleSheet.create({
  card: { flex: 1, overflow: 'hidden', borderTopStartRadius: 22, borderTopEndRadius: 22 },
  note: {
    minHeight: 64,
    paddingHorizontal: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  address: {
    flexShrink: 1,
    marginStart: 6,
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$quiet_text_color,
  },
});
