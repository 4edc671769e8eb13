/*
 * Offers up to two links below the punch button, one to the punch history and one to the actual
 * punch times. Each needs a tenant setting and a second check: a permission for the first, an
 * existing page for the second. The first goes through the navigation passed in, the second
 * through openPage.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { PunchConfig } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import '../../texts';
import { hasPage, openPage } from '../services/openPage';

interface LinkProps {
  title: string;
  /**
   * Set when the links lie on the coloured success background. White then replaces the usual link
   * colour, because the later entry in the style array wins.
   */
  isOnColor?: boolean;
  onPress: () => void;
}

function Link({ title, isOnColor, onPress }: LinkProps) {
  return (
    <Touchable accessibilityRole="link" onPress={onPress} style={styles.link}>
      <AppText numberOfLines={1} style={[styles.text, isOnColor && styles.onColor]}>
        {title}
      </AppText>
    </Touchable>
  );
}

/** Where the person's punches can be looked at, as far as the tenant shows them. */
export function PunchLinks({ navigation, isOnColor }: { navigation: Navigation; isOnColor?: boolean }) {
  // Without company data both settings are undefined, so neither link is shown.
  const { verSeven, verNine } = session.companyResponseData ?? {};
  return (
    <View style={styles.links}>
      {verSeven?.showPunchLogEntry && PunchConfig.getClockHistoryPermission() && (
        <Link
          isOnColor={isOnColor}
          onPress={() => navigation.navigate('ClockRecord', { transition: 'forVertical' })}
          title={t('mobile.module.clock.update.history.title')}
        />
      )}
      {verNine?.showActualPunchTime && hasPage({ component: 'ActualClockTime' }) && (
        <Link
          isOnColor={isOnColor}
          onPress={() => openPage({ component: 'ActualClockTime' })}
          title={t('mobile.module.login.punchtime')}
        />
      )}
    </View>
  );
}

/**
 * The row keeps its minimum height of 48 even when both links are hidden, so the layout around it
 * stays steady.
 */
const styles = StyleSheet.create({
  links: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  text: { fontSize: textSize.large, fontWeight: '600', color: vars.$link_text_color },
  onColor: { color: vars.$G_color_white },
});
