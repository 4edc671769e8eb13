import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { CompanyHelper } from '@/core/tenant';
import { HomeModulesService } from '@/home/services/modules';
import { AppText } from '@/ui/controls/text';
import { useInsets } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import '../texts';
import { PunchShortcut } from './PunchShortcut';
import '../../texts';

/** The height of the greeting, which scrolls away under the bar. */
export const GREETING = 88;

const mayPunch = () => ['S010010', 'CanDushBHT', 'CanDushGPS'].some(checkPermissionOfModule);

const whenModulesCome = (look: () => void) =>
  HomeModulesService.addModulesDataListener({ modulesGained: look, modulesGainedNew: look });

/** Opens the tenant's punch page; leaving it comes back here. */
function goClock(): void {
  NavigationService.goToRouterName(new CompanyHelper().getClockRouteName(), { shouldBackHome: false });
}

/** React Native's own for a button. */
const REACH = 30;

/**
 * React Native takes the held bar to have scrolled away with its page, and would drop a press when the finger stirs.
 * Sliding off must still cancel: a page too short to scroll doesn't take the finger over.
 */
function useReach(scrolled?: Animated.Value) {
  const [reach] = useState(() => ({ bottom: REACH }));
  useEffect(() => {
    const id = scrolled?.addListener(({ value }) => {
      reach.bottom = REACH + Math.max(0, value);
    });
    return () => {
      if (id) scrolled?.removeListener(id);
    };
  }, [reach, scrolled]);
  return reach;
}

/** The bar above the home page. Its title comes in as the greeting scrolls away; a page without one has no title. */
export function HomeNavBar({ scrolled }: { scrolled?: Animated.Value }) {
  const hasPermission = useSyncExternalStore(whenModulesCome, mayPunch);
  const reach = useReach(scrolled);
  const { top } = useInsets();
  const [away] = useState(() => new Animated.Value(GREETING));
  const gone = (scrolled ?? away).interpolate({
    inputRange: [0, GREETING],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const backgroundColor = gone.interpolate({
    inputRange: [0, 1],
    outputRange: [vars.$page_tint_color, vars.$G_color_white],
  });
  const lineOpacity = gone.interpolate({ inputRange: [0, 0.99, 1], outputRange: [0, 0, 1] });
  return (
    <Animated.View style={[styles.bar, { height: top + BAR, paddingTop: top, backgroundColor }]}>
      {scrolled && (
        <Animated.View aria-hidden style={[styles.middle, { opacity: gone }]}>
          <AppText allowFontScaling={false} numberOfLines={1} style={styles.title}>
            {t('mobile.module.home.tab.home')}
          </AppText>
        </Animated.View>
      )}
      <Animated.View style={[styles.line, { opacity: lineOpacity }]} />
      {hasPermission && (
        <View pointerEvents="box-none" style={[styles.punch, { top }]}>
          <PunchShortcut folded={gone} onPress={goClock} reach={reach} />
        </View>
      )}
    </Animated.View>
  );
}

const BAR = vars.$G_navigationBar_height;

const styles = StyleSheet.create({
  bar: { justifyContent: 'center' },
  middle: { paddingHorizontal: 112 },
  title: {
    fontSize: textSize.heading,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  punch: { position: 'absolute', start: 0, end: 0, height: BAR },
  line: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: vars.$hairline_color,
  },
});
