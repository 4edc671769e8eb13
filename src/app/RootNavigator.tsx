import {
  type ComponentType,
  memo,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Animated, Easing, Keyboard, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService, NavigationState } from '@/core/navigation';
import type { RouteName, ScreenLoader, ScreenModule, ScreenProps } from '@/core/routes';
import { exitApp, isRTL, onBackKey } from '@/host/app';
import { keepFocus, setInert } from '@/ui/controls/focus';
import { useScreenSize } from '@/ui/layout/insets';
import { lazyScreen } from '@/ui/layout/LazyScreen';
import { Covered } from '@/ui/overlays/DialogHost';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import { RootRouteTable } from './RootRouteTable';
import { type Card, RootStack } from './stack';
import { swipeBack } from './swipeBack';
import { onTabsShown } from './tabsShown';
import './texts';

/** A route whose screen is not in this version leaves the user where he is. */
function canOpen(routeName: string): boolean {
  if (routeName in RootRouteTable) return true;
  showMessage('warning', t('mobile.app.route.missing'));
  return false;
}

export const stack = new RootStack('Launch', canOpen);

type Screen = ComponentType<ScreenProps<RouteName>>;
const screens = new Map<string, Screen>();

function screenOf(routeName: string): Screen {
  const known = screens.get(routeName);
  if (known) return known;
  const source = RootRouteTable[routeName as RouteName] as ScreenLoader<RouteName> | ScreenModule<RouteName>;
  const screen = lazyScreen(routeName, source);
  screens.set(routeName, screen);
  return screen;
}

const TRANSITION_MS = 150;

/** One screen with its way in and out: from the side where reading ends, or from below where its opener wants it. */
const CardView = memo(function CardView({
  card,
  isTop,
  hidden,
}: {
  card: Card;
  isTop: boolean;
  hidden: boolean;
}) {
  const { route, phase } = card;
  const view = useRef<View>(null);
  const { width, height } = useScreenSize();
  const [progress] = useState(() => new Animated.Value(phase === 'open' ? 1 : 0));
  const isHeld = useRef(false);
  const [pan] = useState(() =>
    swipeBack({
      canStart: () => stack.canSwipeBack(route.key),
      start() {
        isHeld.current = true;
        stack.uncover(route.key);
      },
      move: (rest) => progress.setValue(rest),
      end(isBack) {
        isHeld.current = false;
        if (isBack) stack.closeFrom(route.key);
        else slide(1);
      },
    }),
  );

  const slide = (to: number) =>
    glide(progress, to, TRANSITION_MS, false, Easing.out(Easing.poly(4))).start(
      ({ finished }) => finished && stack.settle(route.key),
    );

  // biome-ignore lint/correctness/useExhaustiveDependencies: the way begins where the phase changes
  useLayoutEffect(() => {
    if (phase === 'closing') slide(0);
    // Under a finger it stays where it is held.
    else if (phase === 'opening' && !isHeld.current) slide(1);
  }, [phase]);

  // A screen on its way out takes no more presses.
  useLayoutEffect(() => setInert(view.current, !isTop), [isTop]);
  // Keys and screen readers go on in the screen on show, and find their place again on the way back.
  useLayoutEffect(() => (isTop ? keepFocus(view.current) : undefined), [isTop]);

  const isFromBelow = (route.params as { transition?: string } | undefined)?.transition === 'forVertical';
  const from = isFromBelow ? height : isRTL() ? -width : width;
  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  const opacity = progress.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] });
  const Screen = screenOf(route.routeName);
  return (
    <Animated.View
      {...pan}
      accessibilityElementsHidden={!isTop}
      importantForAccessibility={isTop ? 'auto' : 'no-hide-descendants'}
      pointerEvents={isTop ? 'auto' : 'none'}
      ref={view}
      style={[
        StyleSheet.absoluteFill,
        styles.card,
        { opacity, transform: [isFromBelow ? { translateY: offset } : { translateX: offset }] },
        hidden && styles.hidden,
      ]}
    >
      {/* For screens that ask for nothing else. */}
      <StatusBar barStyle="dark-content" />
      <Screen
        navigation={stack.handleOf(route.key)}
        route={{ key: route.key, name: route.routeName as RouteName, params: route.params as never }}
      />
    </Animated.View>
  );
});

const GUARD_MS = 1000;
const leaveFrom = ['StartupPage', 'Login', 'LoginNew', 'Tab', 'CompanyCode', 'ForcedUpdate'];

/** Leaves the app from its first pages and closes the top screen elsewhere. Hasty second presses are dropped. */
function useBackKey(): void {
  useEffect(() => {
    let lastBackPressed = Number.NEGATIVE_INFINITY;
    return onBackKey(() => {
      const now = Date.now();
      if (Math.abs(now - lastBackPressed) <= GUARD_MS) return true;
      lastBackPressed = now;
      const top = stack.routes.at(-1)!;
      if (leaveFrom.includes(top.routeName)) exitApp();
      else if (stack.routes.length > 1) stack.closeFrom(top.key);
      else return false;
      return true;
    });
  }, []);
}

/** What the keyboard covers. Only Android leaves it to the app to make room for all that stands at a screen's bottom. */
function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return height;
}

/** All screens of the app lie on this one stack. */
export function RootNavigator() {
  const cards = useSyncExternalStore(stack.subscribe, stack.getCards);
  const routes = useSyncExternalStore(stack.subscribe, stack.getRoutes);
  const keyboardHeight = useKeyboardHeight();
  useBackKey();

  // Before the screens' own effects, which may already send requests in the name of their route.
  useLayoutEffect(() => {
    NavigationState.setState({ index: routes.length - 1, routes: [...routes] });
  }, [routes]);

  const top = routes.at(-1)!;
  useEffect(() => {
    if (top.routeName === 'Tab') onTabsShown();
    Keyboard.dismiss();
  }, [top]);

  useLayoutEffect(() => {
    NavigationService.setNavigation({
      navigate: (name, params) => stack.navigate(name, params),
      reset: ({ index, routes: ways }) => stack.reset(ways.slice(0, index + 1)),
      prepare(name) {
        const source = RootRouteTable[name];
        if (typeof source === 'function') source().catch(() => {});
      },
    });
    return () => NavigationService.setNavigation(undefined);
  }, []);

  const covering = cards.findLastIndex(({ phase }) => phase === 'open');
  return (
    <View style={[styles.stack, { marginBottom: keyboardHeight }]}>
      {cards.map((card, i) => (
        <Covered key={card.route.key} value={card.route.key !== top.key}>
          <CardView card={card} hidden={i < covering} isTop={card.route.key === top.key} />
        </Covered>
      ))}
      {/* The second press of a double tap is not meant for the screen below. */}
      {cards.some(({ phase }) => phase === 'closing') && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { flex: 1, overflow: 'hidden' },
  card: { backgroundColor: vars.$main_page_bg_color },
  hidden: { display: 'none' },
});
