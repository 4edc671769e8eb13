/*
 * Turns the punch state into one centred line with an icon, a text and, at times, a link.
 * `ways[type].status` supplies the words and the warning, and the cases are tried in a fixed
 * order. Something lacking takes the whole line, then one group of companies gets an empty line
 * unless the search is lost, and the rest see the normal line. Presses go straight back through
 * the callbacks, and nothing is kept here between renders.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import type { PunchState, PunchType } from '@/punch/core';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { ways } from '../services/ways';
import type { Lack } from './PunchStatusView';
import '../../texts';

interface Props {
  type: PunchType;
  state: PunchState;
  onRescan: () => void;
  onTurnOn: (lack: Lack) => void;
  /** Changes to punches by position; missing where those aren't allowed. */
  useAddressOnly?: () => void;
}

/** One line under the older pages' button: where the person stands, and what can be done about it. */
export function CheckInStatus({ type, state, onRescan, onTurnOn, useAddressOnly }: Props) {
  const { match } = state;
  const { title, subtitle, isWarning, lacks } = ways[type].status(state);
  // Tested before the empty line for 'N1', so that people there can still turn on what is lacking.
  if (lacks) {
    return (
      <View style={styles.line}>
        <Icon name="clock_warning" size={16} />
        <AppText onPress={() => onTurnOn(lacks)} style={[styles.text, styles.action]}>
          {t(`mobile.module.clock.update.permisson.${lacks}`)}
        </AppText>
      </View>
    );
  }
  // These companies want their people to see the button only, as long as it can be used.
  if (session.loginResponseData?.BackGroundVersion === 'N1' && state.search !== 'lost')
    return <View style={styles.line} />;
  // A search can be 'found' and carry a warning at once; then the warning icon, the title and the
  // link to try again win over the place.
  const isFound = state.search === 'found' && !isWarning;
  const isInRange = type === 'APP_GPS' && isFound;
  const isAtDevice = type === 'APP_BHT' && isFound;
  const { icon } = ways[type];
  // An icon `abc` becomes `abc_green` at a found device, so both names have to exist for that way.
  const ownIcon = isInRange ? 'location_active' : isAtDevice ? `${icon}_green` : icon;
  return (
    <View accessibilityLiveRegion="polite" style={styles.line}>
      <Icon name={isWarning ? 'clock_warning' : ownIcon} size={16} />
      <AppText numberOfLines={1} style={styles.text}>
        {isInRange
          ? `${t('mobile.module.setup.join')} · ${match?.Address || title}`
          : isWarning || isAtDevice
            ? title
            : subtitle}
      </AppText>
      {isWarning && (
        <TapTarget value={anotherTry}>
          <AppText onPress={onRescan} style={[styles.text, styles.action]}>
            {t('mobile.module.clock.taptoreposition')}
          </AppText>
        </TapTarget>
      )}
      {state.search === 'lost' && useAddressOnly && (
        <AppText onPress={useAddressOnly} style={[styles.text, styles.action]}>
          {t('mobile.module.home.functions.candushgps')}
        </AppText>
      )}
    </View>
  );
}

/**
 * The empty line uses `line` too, and its minimum height keeps the neighbours from moving.
 */
const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: {
    flexShrink: 1,
    marginStart: 6,
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$quiet_text_color,
  },
  action: { flexShrink: 0, fontWeight: '600', color: vars.$link_text_color },
});
