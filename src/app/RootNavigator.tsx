import { NavigationContainer, type ParamListBase, useIsFocused } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import {
  type ComponentType,
  createContext,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Keyboard, LogBox, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { useTexts } from '@/core/i18n';
import { NavigationService, NavigationState } from '@/core/navigation';
import type { RouteName, Routes, ScreenLoader, ScreenProps } from '@/core/routes';
import { exitApp, isRTL, onBackKey } from '@/host/app';
import { keepFocus } from '@/ui/controls/focus';
import { useCover } from '@/ui/controls/taps';
import { lazyScreen } from '@/ui/layout/LazyScreen';
import { Covered } from '@/ui/overlays/DialogHost';
import { vars } from '@/ui/theme';
import { RootRouteTable } from './RootRouteTable';
import { closeFrom, container, handleOf, navigate, reset, routes } from './stack';
import { onTabsShown } from './tabsShown';

// Routes are given callbacks on purpose: the stack is never stored or restored.
if (__DEV__) LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const Stack = createNativeStackNavigator();

/** The container drops actions until it is ready, so screens wait for that. */
const Ready = createContext(false);

interface CardProps extends NativeStackScreenProps<ParamListBase> {
  Screen: ComponentType<ScreenProps<RouteName>>;
}

function Card({ Screen, navigation, route }: CardProps) {
  const isTop = useIsFocused();
  const isReady = use(Ready);
  const view = useRef<View>(null);
  const [handle] = useState(() => handleOf(navigation, route.key));
  // Keyboard and screen reader go on in the visible screen, and find their place again on the way back.
  useLayoutEffect(() => (isTop ? keepFocus(view.current) : undefined), [isTop]);
  useCover(isTop);
  const texts = useTexts();
  // biome-ignore lint/correctness/useExhaustiveDependencies: an open screen follows a change of language
  const screen = useMemo(
    () => <Screen navigation={handle} route={route as ScreenProps<RouteName>['route']} />,
    [Screen, handle, route, texts],
  );
  return (
    <Covered value={!isTop}>
      <View ref={view} style={styles.fill}>
        {/* For screens that ask for nothing else. */}
        <StatusBar barStyle="dark-content" />
        {isReady && screen}
      </View>
    </Covered>
  );
}

function screensOf(table: Routes) {
  return Object.entries(table).map(([name, source]) => {
    let Screen: CardProps['Screen'] | undefined;
    return (
      <Stack.Screen key={name} name={name}>
        {(props) => {
          Screen ??= lazyScreen<ScreenProps<RouteName>>(name, source as ScreenLoader<RouteName>);
          return <Card {...props} Screen={Screen} />;
        }}
      </Stack.Screen>
    );
  });
}

function optionsOf({ route }: { route: { params?: { transition?: string } } }): NativeStackNavigationOptions {
  const animation = route.params?.transition === 'forVertical' ? 'slide_from_bottom' : 'default';
  return {
    headerShown: false,
    contentStyle: styles.card,
    animation,
    // From iOS 26 on the swipe back would start anywhere, and take the drags of sliders and calendars.
    fullScreenGestureEnabled: false,
  };
}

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
      const top = routes().at(-1);
      if (!top) return false;
      if (leaveFrom.includes(top.name)) exitApp();
      else if (routes().length > 1) closeFrom(top.key);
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

interface StackState {
  routes: readonly { name: string; key: string; params?: object }[];
}

/** What follows every change of the stack. */
function StackEffects({ state, children }: { state: StackState; children: ReactNode }) {
  // Before the screens' own effects, which may already send requests in the name of their route.
  useLayoutEffect(() => {
    const all = state.routes.map(({ name, key, params }) => ({ routeName: name, key, params }));
    NavigationState.setState({ index: all.length - 1, routes: all });
  }, [state]);

  const { name, key } = state.routes.at(-1)!;
  // biome-ignore lint/correctness/useExhaustiveDependencies: also for another screen of the same name
  useEffect(() => {
    if (name === 'Tab') onTabsShown();
    Keyboard.dismiss();
  }, [name, key]);

  return children;
}

const layout = ({ state, children }: { state: StackState; children: ReactNode }) => (
  <StackEffects state={state}>{children}</StackEffects>
);

interface Props {
  table?: Routes;
  /** The stack at the start, bottom first. */
  initial?: { name: string; params?: object }[];
}

/** All screens of the app lie on this one stack. */
export function RootNavigator({ table = RootRouteTable, initial = [{ name: 'Launch' }] }: Props) {
  const keyboardHeight = useKeyboardHeight();
  const screens = useMemo(() => screensOf(table), [table]);
  const [isReady, setReady] = useState(false);
  const early = useRef<(() => void)[]>([]);
  useBackKey();

  useLayoutEffect(() => {
    const whenReady = (action: () => void) => (container.isReady() ? action() : early.current.push(action));
    NavigationService.setNavigation({
      navigate: (name, params) => whenReady(() => navigate(name, params)),
      reset: (state) => whenReady(() => reset(state)),
      prepare(name) {
        const source = table[name];
        if (typeof source === 'function') source().catch(() => {});
      },
    });
    return () => NavigationService.setNavigation(undefined);
  }, [table]);

  const onReady = () => {
    setReady(true);
    for (const action of early.current.splice(0)) action();
  };

  return (
    <View style={[styles.fill, { marginBottom: keyboardHeight }]}>
      <Ready value={isReady}>
        <NavigationContainer
          direction={isRTL() ? 'rtl' : 'ltr'}
          documentTitle={{ enabled: false }}
          initialState={{ index: initial.length - 1, routes: initial }}
          onReady={onReady}
          ref={container}
        >
          <Stack.Navigator layout={layout} screenOptions={optionsOf}>
            {screens}
          </Stack.Navigator>
        </NavigationContainer>
      </Ready>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, card: { backgroundColor: vars.$main_page_bg_color } });
