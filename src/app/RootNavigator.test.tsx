/*
 * Drives the navigator with a small route table whose screens are all the same Probe, and compares
 * the names left in the stack. Probe files its navigation object under its route key and writes
 * the events it hears into a shared list, so a test can act as any screen, even one covered or
 * closed. Changes go through settled(), which lets lazy screens load before anything is checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Keyboard, Platform, StyleSheet } from 'react-native';
import { NavigationService, NavigationState } from '@/core/navigation';
import type { Navigation, RouteName, Routes, ScreenProps } from '@/core/routes';
import { phone } from '@/host/app/index.testing';
import { AppText } from '@/ui/controls/text';
import { MessageBarManager } from '@/ui/overlays/message';
import { RootNavigator } from './RootNavigator';
import { joinRoutes } from './RootRouteTable';

/**
 * Closed screens stay in here, so a test can still use the handle of one that is gone.
 */
const handles = new Map<string, Navigation>();
let heard: string[] = [];
let failingLoads = 0;

function Probe({ navigation, route }: ScreenProps<RouteName>) {
  handles.set(route.key, navigation);
  useEffect(() => {
    const stops = (['focus', 'blur', 'beforeRemove'] as const).map((event) =>
      navigation.addListener(event, () => heard.push(`${route.name} ${event}`)),
    );
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation, route.name]);
  return <AppText onPress={() => navigation.goBack()}>{`the ${route.name} screen`}</AppText>;
}

/**
 * Tab is there at once, the others come through a promise: the navigator has to take both forms.
 */
const table = {
  Tab: { default: Probe },
  ...Object.fromEntries(
    ['Login', 'List', 'Detail', 'Decide'].map((name) => [name, async () => ({ default: Probe })]),
  ),
  // With failingLoads at 1, the first load lowers it to 0 and fails; the next lowers it to -1 and
  // succeeds.
  Shaky: async () => {
    failingLoads -= 1;
    if (failingLoads >= 0) throw new Error('no connection');
    return { default: Probe };
  },
} as Routes;

/**
 * The async act() also flushes promises that are ready. The result of the change is dropped, so
 * nothing waits for it.
 */
const settled = (change: () => unknown) => act(async () => void change());
async function open(...stack: string[]) {
  render(<RootNavigator initial={stack.map((name) => ({ name }))} table={table} />);
  await settled(() => {});
}
const names = () => NavigationState.getRoutes().map(({ routeName }) => routeName);
const keyAt = (index: number) => NavigationState.getRoutes().at(index)!.key;
const top = () => handles.get(keyAt(-1))!;
const go = (name: string, params?: object) =>
  NavigationService.goToRouterName(name as never, params as never);

// Date and performance.now() are faked too, so time moves only as the tests move it.
jest.useFakeTimers();

beforeEach(() => {
  phone.exits = 0;
  heard = [];
});

// List is at index 1 and index 3. The nearer one would leave four screens; the lower one leaves
// two.
test('goes back to the lower of two screens of one name', async () => {
  await open('Tab', 'List', 'Detail', 'List', 'Decide');
  await settled(() => NavigationState.returnToIndex({ navigation: top() }, 'List'));
  expect(names()).toEqual(['Tab', 'List']);
});

test('going back to a key closes that screen and all above it; the first screen stays', async () => {
  await open('Tab', 'List', 'Detail', 'Decide');
  // Index 2 is Detail, so Detail itself goes along with Decide above it.
  await settled(() => top().goBack(keyAt(2)));
  expect(names()).toEqual(['Tab', 'List']);
  await settled(() => top().goBack());
  await settled(() => top().goBack());
  expect(names()).toEqual(['Tab']);
});

// The first goBack() closes Detail. The two calls after it come from a screen no longer in the
// stack and must not fall on List, now on top.
test('a screen that is closed already cannot close or replace another one', async () => {
  await open('Tab', 'List', 'Detail');
  const late = top();
  await settled(() => {
    late.goBack();
    late.goBack();
    late.replace('Login');
  });
  expect(names()).toEqual(['Tab', 'List']);
  expect(late.isFocused()).toBe(false);
});

test('a covered screen replaces itself, not the visible one', async () => {
  await open('Tab', 'List', 'Detail');
  await settled(() => handles.get(keyAt(1))!.replace('Login'));
  expect(names()).toEqual(['Tab', 'Login', 'Detail']);
});

// The first tap is handled 450 ms after the finger. The second comes 150 ms after that handling
// but 600 ms after the first touch, and must still be ignored. Another 500 ms later a tap counts
// again.
test('a tap that a phone handles late closes one page, though it is repeated meanwhile', async () => {
  await open('Tab', 'List', 'Detail');
  const tap = (name: string, late: number) => {
    const nativeEvent = { pageX: 100, pageY: 100, timestamp: performance.now() - late };
    return settled(() => fireEvent.press(screen.getByText(`the ${name} screen`), { nativeEvent }));
  };
  jest.advanceTimersByTime(1000);
  await tap('Detail', 450);
  jest.advanceTimersByTime(150);
  await tap('List', 0);
  expect(names()).toEqual(['Tab', 'List']);
  jest.advanceTimersByTime(500);
  await tap('List', 0);
  expect(names()).toEqual(['Tab']);
});

test('the same page asked for twice opens once, with other parameters again', async () => {
  await open('Tab');
  await settled(() => {
    go('List');
    go('List');
    // Each call makes a new callback, so functions must not count as a difference in parameters.
    // Ids 1, 1 and 2 therefore open two pages.
    for (const id of [1, 1, 2]) go('Detail', { id, callback: () => {} });
  });
  expect(names()).toEqual(['Tab', 'List', 'Detail', 'Detail']);
});

// List adds its listeners when its code has arrived, by which time it is visible already, yet it
// must hear focus, and hear it once. A screen closed from the top hears beforeRemove and no blur;
// Tab, merely covered, hears blur.
test('screens hear once that they are visible, whether their code came before them or after', async () => {
  await open('Tab');
  await settled(() => go('List'));
  await settled(() => top().goBack());
  await settled(() => NavigationService.resetTo('Login'));
  const of = (name: string) =>
    heard.filter((line) => line.startsWith(name)).map((line) => line.split(' ')[1]);
  expect(of('Tab')).toEqual(['focus', 'blur', 'focus', 'beforeRemove']);
  expect(of('List')).toEqual(['focus', 'beforeRemove']);
});

describe('the back key', () => {
  // Moves the clock without running timers. The first press in each test comes a minute on, clear
  // of any press before it.
  const press = (after: number) => {
    jest.setSystemTime(Date.now() + after);
    return settled(() => phone.pressBack());
  };

  test('closes one screen a second', async () => {
    await open('Tab', 'List', 'Detail', 'Decide');
    await press(60_000);
    await press(1000);
    expect(names()).toEqual(['Tab', 'List', 'Detail']);
    // The press at exactly 1000 ms was ignored; this one is 1001 ms after the first and counts. So
    // an ignored press does not start the second anew.
    await press(1);
    expect(names()).toEqual(['Tab', 'List']);
    // The clock was set back.
    await press(-60_000);
    expect(names()).toEqual(['Tab']);
  });

  test('leaves the app from the tabs', async () => {
    await open('Tab');
    await press(60_000);
    expect(phone.exits).toBe(1);
  });
});

test('Android’s keyboard covers nothing of a screen', async () => {
  // Keeps the listeners by event name, so that the test can play the keyboard itself. Both this
  // and the platform have to be set before the navigator is mounted.
  const isShown: Record<string, (event: object) => void> = {};
  const listening = jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    isShown[name] = listener as (event: object) => void;
    return { remove() {} } as ReturnType<typeof Keyboard.addListener>;
  });
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  await open('Tab');
  const room = () => StyleSheet.flatten(screen.root.props.style).marginBottom;
  act(() => isShown.keyboardDidShow!({ endCoordinates: { height: 280 } }));
  expect(room()).toBe(280);
  act(() => isShown.keyboardDidHide!({}));
  expect(room()).toBe(0);
  listening.mockRestore();
  system.restore();
});

// Tries all three ways in. The reset is refused as a whole: had it kept the routes it knows, List
// would be gone.
test('a page that this version lacks is named as such, and the user stays', async () => {
  await open('Tab', 'List');
  await settled(() => {
    go('NotBuilt');
    top().reset({ index: 1, routes: [{ name: 'Tab' }, { name: 'NotBuilt' as never }] });
    top().replace('NotBuilt' as never);
  });
  expect(names()).toEqual(['Tab', 'List']);
  expect(MessageBarManager.isShowMessage()).toBe(true);
});

test('a screen that could not be loaded can be tried again', async () => {
  const told = jest.spyOn(console, 'error').mockImplementation(() => {});
  failingLoads = 1;
  await open('Tab', 'Shaky');
  // One report with one argument, which names the route, so that a log tells which page failed.
  expect(told.mock.calls).toEqual([[expect.stringMatching(/^Shaky: Error: no connection/)]]);
  told.mockRestore();
  await settled(() => fireEvent.press(screen.getByRole('button', { name: 'Try again' })));
  expect(screen.getByText('the Shaky screen')).toBeTruthy();
});

// The error has to name the route and both features; otherwise one would silently replace the
// other's screen when the tables are merged.
test('two features cannot declare one route', () => {
  expect(() => joinRoutes({ home: { Tab: table.Tab }, mine: { Tab: table.Tab } })).toThrow(
    /Tab.*home and mine/,
  );
});
