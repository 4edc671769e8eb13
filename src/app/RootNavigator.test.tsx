import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Platform, StyleSheet, Text } from 'react-native';
import { NavigationService, NavigationState } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { phone } from '@/host/app/index.testing';
import { MessageBarManager } from '@/ui/overlays/message';
import { RootNavigator, stack } from './RootNavigator';
import { RootRouteTable } from './RootRouteTable';
import type { Swipe } from './swipeBack.types';

const mockSwipes: Swipe[] = [];
jest.mock('./swipeBack', () => ({
  swipeBack(swipe: Swipe) {
    mockSwipes.push(swipe);
    return {};
  },
}));

const named = (name: string) => ({ default: () => <Text>{`the ${name} screen`}</Text> });
let failingLoads = 0;

for (const name of ['Launch', 'Tab', 'MyForms', 'FormDetailUi', 'ApproveUi']) {
  Object.assign(RootRouteTable, { [name]: async () => named(name) });
}
Object.assign(RootRouteTable, {
  Shaky: async () => {
    failingLoads -= 1;
    if (failingLoads >= 0) throw new Error('no connection');
    return named('Shaky');
  },
});

/** Lets screens load and slide into place. */
const settled = (change: () => void) =>
  act(async () => {
    change();
    await jest.advanceTimersByTimeAsync(300);
  });
const open = (...names: string[]) => settled(() => stack.reset(names.map((name) => ({ name }))));
const names = () => NavigationState.getRoutes().map(({ routeName }) => routeName);

jest.useFakeTimers();

beforeEach(async () => {
  phone.exits = 0;
  render(<RootNavigator />);
  await open('Launch');
});

test('goes back to the lower of two screens of one name', async () => {
  await open('Tab', 'MyForms', 'FormDetailUi', 'MyForms', 'ApproveUi');
  const caller = { navigation: stack.handleOf(stack.routes[4]!.key) } as ScreenProps<'Launch'>;
  await settled(() => NavigationState.returnToIndex(caller, 'MyForms'));
  expect(names()).toEqual(['Tab', 'MyForms']);
});

describe('the back key', () => {
  const press = (after: number) => {
    jest.setSystemTime(Date.now() + after);
    return settled(() => phone.pressBack());
  };

  test('closes one screen a second', async () => {
    await open('Tab', 'MyForms', 'FormDetailUi', 'ApproveUi');
    await press(60_000);
    await press(700);
    expect(names()).toEqual(['Tab', 'MyForms', 'FormDetailUi']);
    await press(1);
    expect(names()).toEqual(['Tab', 'MyForms']);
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

test('a screen that a finger holds still goes on showing the one below', async () => {
  await open('Tab', 'MyForms');
  const phases = () => stack.cards.map(({ phase }) => phase);
  const swipe = mockSwipes.at(-1)!;
  await settled(() => swipe.start());
  expect(phases()).toEqual(['open', 'opening']);
  await settled(() => swipe.end(false));
  expect(phases()).toEqual(['open', 'open']);
  await settled(() => swipe.end(true));
  expect(names()).toEqual(['Tab']);
});

test('Android’s keyboard covers nothing of a screen', () => {
  const isShown: Record<string, (event: object) => void> = {};
  const heard = jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    isShown[name] = listener as (event: object) => void;
    return { remove() {} } as ReturnType<typeof Keyboard.addListener>;
  });
  const phone = jest.replaceProperty(Platform, 'OS', 'android');
  screen.unmount();
  const { root } = render(<RootNavigator />);
  const room = () => StyleSheet.flatten(root.props.style).marginBottom;
  act(() => isShown.keyboardDidShow!({ endCoordinates: { height: 280 } }));
  expect(room()).toBe(280);
  act(() => isShown.keyboardDidHide!({}));
  expect(room()).toBe(0);
  heard.mockRestore();
  phone.restore();
});

test('a page that this version lacks is named as such, and the user stays', async () => {
  await open('Tab');
  await settled(() => NavigationService.goToRouterName('NotBuilt'));
  expect(names()).toEqual(['Tab']);
  expect(MessageBarManager.isShowMessage()).toBe(true);
});

test('a screen that could not be loaded can be tried again', async () => {
  failingLoads = 1;
  await open('Tab', 'Shaky');
  await settled(() => fireEvent.press(screen.getByRole('button', { name: 'Try again' })));
  expect(screen.getByText('the Shaky screen')).toBeTruthy();
});
