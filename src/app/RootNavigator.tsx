import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationState as NavigatorState,
  type ParamListBase,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationProp } from '@react-navigation/stack';
import { type ComponentType, useEffect } from 'react';
import { t } from '@/core/i18n';
import { NavigationService, NavigationState } from '@/core/navigation';
import type { Navigation, RouteName, ScreenProps } from '@/core/routes';
import { exitApp, isRTL, onBackKey } from '@/host/app';
import { showMessage } from '@/ui/message';
import { lazyScreen } from './LazyScreen';
import { RootRouteTable } from './RootRouteTable';
import { styleStatusBar } from './statusBar';
import { cardOptions, transitions } from './transitions';

type Stack = StackNavigationProp<ParamListBase>;
type RawScreenProps = { navigation: Stack; route: ScreenProps<RouteName>['route'] };

const RootStack = createStackNavigator<ParamListBase>();
const container = createNavigationContainerRef<ParamListBase>();

/** The stack's own handle, with the way back to a route by its key that screens rely on. */
function screenHandle(navigation: Stack): Navigation {
  return {
    ...navigation,
    goBack(key) {
      if (key === undefined) return navigation.goBack();
      const state = navigation.getState();
      const index = state.routes.findIndex((route) => route.key === key) - 1;
      if (index < 0) return;
      navigation.dispatch(CommonActions.reset({ ...state, index, routes: state.routes.slice(0, index + 1) }));
    },
  } as Navigation;
}

function screenOf(name: RouteName): ComponentType<RawScreenProps> {
  const Screen = lazyScreen(name, RootRouteTable[name] as Parameters<typeof lazyScreen>[1]);
  const handles = new WeakMap<Stack, Navigation>();
  return ({ navigation, route }) => {
    const handle = handles.get(navigation) ?? screenHandle(navigation);
    handles.set(navigation, handle);
    return <Screen navigation={handle} route={route} />;
  };
}

const made = new Map<string, ComponentType<RawScreenProps>>();

const screens = (Object.keys(RootRouteTable) as RouteName[]).map((name) => (
  <RootStack.Screen
    getComponent={() => {
      const screen = made.get(name) ?? screenOf(name);
      made.set(name, screen);
      return screen as ComponentType<object>;
    }}
    key={name}
    name={name}
    options={({ route }) => transitions[(route.params as { transition?: string })?.transition ?? ''] ?? {}}
  />
));

function mirror(state: NavigatorState | undefined): void {
  if (!state) return;
  const routes = state.routes.map(({ name, key, params }) => ({ routeName: name, key, params }));
  NavigationState.setState({ index: state.index, routes });
  styleStatusBar(routes[state.index]?.routeName);
}

function onReady(): void {
  NavigationService.setNavigation({
    navigate: (name, params) => container.dispatch(CommonActions.navigate(name, params)),
    // Only the root stack is meant, also when a navigator inside a screen has the focus.
    reset: (state) =>
      container.dispatch({ ...CommonActions.reset(state), target: container.getRootState()?.key }),
  });
  mirror(container.getRootState());
}

/** A route whose screen is not in this version leaves the user where he is. */
function onUnhandledAction({ type }: { type: string }): void {
  if (type !== 'GO_BACK' && type !== 'POP' && type !== 'POP_TO_TOP') {
    showMessage('warning', t('mobile.app.route.missing'));
  }
}

const GUARD_MS = 1000;
const leaveFrom = ['StartupPage', 'Login', 'LoginNew', 'Tab', 'CompanyCode'];

/** Leaves the app from its first pages and closes the top screen elsewhere. Hasty second presses are dropped. */
function useBackKey(): void {
  useEffect(() => {
    let lastBackPressed = Number.NEGATIVE_INFINITY;
    return onBackKey(() => {
      const now = Date.now();
      if (lastBackPressed + GUARD_MS >= now) return true;
      lastBackPressed = now;
      const top = NavigationState.getCurrentRoute();
      if (!top) return false;
      if (leaveFrom.includes(top.routeName)) {
        exitApp();
        return true;
      }
      if (!container.canGoBack()) return false;
      container.goBack();
      return true;
    });
  }, []);
}

export function RootNavigator() {
  useBackKey();
  return (
    <NavigationContainer
      direction={isRTL() ? 'rtl' : 'ltr'}
      documentTitle={{ enabled: false }}
      onReady={onReady}
      onStateChange={mirror}
      onUnhandledAction={onUnhandledAction}
      ref={container}
    >
      <RootStack.Navigator initialRouteName="Launch" screenOptions={cardOptions}>
        {screens}
      </RootStack.Navigator>
    </NavigationContainer>
  );
}
