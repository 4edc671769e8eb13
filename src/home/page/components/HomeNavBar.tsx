import { useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { CompanyHelper } from '@/core/tenant';
import { checkPermissionOfModule } from '@/core/util/permissions';
import { HomeModulesService } from '@/home/services/modules';
import { textEnd } from '@/ui/platform';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
import '../texts';

/** The height of the greeting, which scrolls away under the bar. */
export const GREETING = 88;

const mayPunch = () => ['S010010', 'CanDushBHT', 'CanDushGPS'].some(checkPermissionOfModule);

const whenModulesCome = (look: () => void) =>
  HomeModulesService.addModulesDataListener({ modulesGained: look, modulesGainedNew: look });

/** Opens the tenant's punch page; leaving it comes back here. */
export function goClock(): void {
  NavigationService.goToRouterName(new CompanyHelper().getClockRouteName(), { shouldBackHome: false });
}

/** The bar above the home page. Its title comes in as the greeting scrolls away. */
export function HomeNavBar({ scrolled }: { scrolled?: Animated.Value }) {
  const hasPermission = useSyncExternalStore(whenModulesCome, mayPunch);
  const [still] = useState(() => new Animated.Value(0));
  const offset = scrolled ?? still;
  const opacity = offset.interpolate({
    inputRange: [0, GREETING],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const lineOpacity = offset.interpolate({
    inputRange: [GREETING - 1, GREETING],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.bar}>
      <View style={styles.side} />
      <Animated.View aria-hidden style={[styles.middle, { opacity }]}>
        <AppText allowFontScaling={false} numberOfLines={1} style={styles.title}>
          {t('mobile.module.home.tab.home')}
        </AppText>
      </Animated.View>
      <View style={styles.side}>
        {hasPermission && (
          <Touchable onPress={goClock} style={styles.punch}>
            <AppText numberOfLines={1} style={styles.punchText}>
              {t('mobile.module.home.punch')}
            </AppText>
          </Touchable>
        )}
      </View>
      <Animated.View style={[styles.line, { opacity: lineOpacity }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: vars.$G_navigationBar_height,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$G_color_home_white,
  },
  side: { width: 112, alignItems: 'flex-end' },
  middle: { flex: 1 },
  title: { fontSize: 18, fontWeight: 'bold', color: '#000', textAlign: 'center' },
  punch: { height: 44, minWidth: 44, paddingHorizontal: 16, justifyContent: 'center' },
  punchText: { fontSize: 16, fontWeight: '600', color: vars.$G_color_mainColorLight, textAlign: textEnd },
  line: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: vars.$G_color_line,
  },
});
