import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import type { PunchState, PunchType } from '@/punch/core';
import { Icon } from '@/ui/icon';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { ways } from '../services/ways';

interface Props {
  type: PunchType;
  state: PunchState;
  onRescan: () => void;
  onTurnOn: () => void;
}

/** One line under the older pages' button: where the person stands, and what can be done about it. */
export function CheckInStatus({ type, state, onRescan, onTurnOn }: Props) {
  const { gps, match } = state;
  const { title, subtitle, isWarning } = ways[type]!.status(state);
  // These companies want their people to see the button only.
  if (session.loginResponseData?.BackGroundVersion === 'N1') return <View style={styles.line} />;
  if (gps === false) {
    return (
      <View style={styles.line}>
        <Icon name="clock_warning" size={16} />
        <AppText onPress={onTurnOn} style={[styles.text, styles.action]}>
          {t('mobile.module.clock.update.permisson.gps')}
        </AppText>
      </View>
    );
  }
  const isInRange = type === 'APP_GPS' && state.search === 'found' && !isWarning;
  return (
    <View accessibilityLiveRegion="polite" style={styles.line}>
      <Icon name={isWarning ? 'clock_warning' : isInRange ? 'location_active' : ways[type]!.icon} size={16} />
      <AppText numberOfLines={1} style={styles.text}>
        {isInRange
          ? `${t('mobile.module.setup.join')} · ${match?.Address || title}`
          : isWarning
            ? title
            : subtitle}
      </AppText>
      {isWarning && (
        <AppText onPress={onRescan} style={[styles.text, styles.action]}>
          {t('mobile.module.clock.taptoreposition')}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flexShrink: 1, marginStart: 6, fontSize: 14, lineHeight: 20, color: vars.$quiet_text_color },
  action: { flexShrink: 0, fontWeight: '600', color: vars.$link_text_color },
});
