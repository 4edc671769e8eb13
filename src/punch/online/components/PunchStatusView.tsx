/*
 * Draws one row from a PlaceStatus: a badge, two texts and the actions that suit the situation. It
 * keeps no state and decides nothing about the search itself; taps go back to the parent through
 * callbacks. A warning brings the button for another search, and something that is switched off
 * brings the button to turn it on. These conditions are independent, so a status with both shows
 * both buttons.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import type { PlaceStatus } from '@/punch/online/services/faces';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '@/punch/online/icons';
import '../../texts';

/**
 * The kinds of thing that can be off, without the empty case, so that whoever handles a press on
 * the button needn't check for it.
 */
export type Lack = NonNullable<PlaceStatus['lacks']>;

interface Props {
  status: PlaceStatus;
  /** The grey icon's name. The green one, for a place that was found, is called the same with `_green`. */
  icon: string;
  /**
   * Offered only with a warning. A search that is running or has succeeded gives no button here.
   */
  onRescan: () => void;
  /** Opens the page that finds out why nobody can punch here. */
  gotoClockHealth?: () => void;
  /**
   * Gets the very kind that the status reports as lacking, so the parent can word its question to
   * match.
   */
  onTurnOn: (lack: Lack) => void;
}

/** Whether what the punch goes by is on, and what the last search for a punch place has found. */
export function PunchStatusView({ status, icon, onRescan, gotoClockHealth, onTurnOn }: Props) {
  // A warning outranks `isOn` in the badge: it gets the warning icon and colour even when
  // everything is on. Without a warning, an `icon` of "abc" becomes "abc_green" on the tinted
  // badge while `isOn` holds, and stays "abc" on the quiet one otherwise. Both names must
  // therefore exist among the icons.
  const { isOn, lacks, title, subtitle, isWarning, canDiagnose } = status;
  // Only an explicit false forbids the diagnosis. Missing company data or a missing setting leaves
  // it allowed. The link still needs `canDiagnose` from the status and a handler from the parent.
  const mayDiagnose = session.companyResponseData?.verNine?.enablePunchCardDiagnose !== false;
  return (
    <View accessibilityLiveRegion="polite" style={styles.row}>
      <View style={[styles.badge, isOn && !isWarning && styles.good, isWarning && styles.bad]}>
        {isWarning ? (
          <Icon name="clock_warning" size={22} />
        ) : (
          <Icon name={isOn ? `${icon}_green` : icon} size={24} />
        )}
      </View>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </AppText>
        {canDiagnose && mayDiagnose && gotoClockHealth && (
          <Touchable accessibilityRole="link" hitSlop={8} onPress={gotoClockHealth} style={styles.link}>
            <AppText style={styles.linkText}>{t('mobile.module.device.checkotherdevice')}</AppText>
          </Touchable>
        )}
      </View>
      {isWarning && (
        <TapTarget value={anotherTry}>
          <Touchable
            accessibilityLabel={t('mobile.module.clock.locateagain')}
            onPress={onRescan}
            style={styles.rescan}
          >
            <Icon name="clock_rescan" size={24} />
          </Touchable>
        </TapTarget>
      )}
      {lacks && (
        <Touchable onPress={() => onTurnOn(lacks)} style={styles.turnOn}>
          <AppText style={styles.turnOnText}>{t('mobile.module.clock.punch.turnon')}</AppText>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The texts take the width that badge and buttons leave over, so a long subtitle wraps to its
 * second line instead of pushing a button off the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 96,
    paddingHorizontal: 18,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
  },
  badge: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  good: { backgroundColor: vars.$page_tint_color },
  bad: { backgroundColor: '#FDF0E5' },
  texts: { flex: 1, marginHorizontal: 12 },
  title: { fontSize: textSize.title, lineHeight: 23, fontWeight: '600', color: vars.$title_text_color },
  subtitle: { marginTop: 2, fontSize: textSize.small, lineHeight: 19, color: vars.$quiet_text_color },
  link: { alignSelf: 'flex-start', marginTop: 2 },
  linkText: { fontSize: textSize.small, lineHeight: 19, color: vars.$link_text_color },
  rescan: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$page_tint_color,
  },
  turnOn: {
    minHeight: 40,
    paddingHorizontal: 16,
    borderRadius: 20,
    justifyContent: 'center',
    backgroundColor: vars.$G_color_mainColorLight,
  },
  turnOnText: { fontSize: textSize.body, fontWeight: '600', color: vars.$G_color_white },
});
