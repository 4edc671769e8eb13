import { act, render } from '@testing-library/react-native';
import type { ComponentType, ReactElement } from 'react';
import { Text } from 'react-native';
import { Overlays } from '@/app/Overlays';
import { RootNavigator } from '@/app/RootNavigator';
import { RootRouteTable } from '@/app/RootRouteTable';
import { closeFrom, container, navigate, routes } from '@/app/stack';
import type { RouteName, RouteParams, Routes, ScreenProps, Way } from '@/core/routes';
import { phone } from '@/host/app/index.testing';
import { AppFrame } from '@/ui/layout/AppFrame';

export interface RenderOptions {
  /** The screens underneath, bottom first. Without it there is a blank one named `Opener`, to go back to. */
  below?: Way[];
  /**
   * Routes that only show "the NAME screen", so that a test can see where a press leads without running that
   * screen. They need not be registered. `'others'`: all but the screen under test.
   */
  stubs?: 'others' | string[];
}

export interface RenderedApp {
  /** The names on the stack, bottom first. */
  routes(): string[];
  /** Every route that has been on the stack, in the order of their opening. */
  visited: string[];
  /** The visible route. `top<'Login'>().params` is typed. */
  top<K extends RouteName = RouteName>(): { name: K; params: RouteParams[K] };
  open<K extends RouteName>(name: K, params?: RouteParams[K]): Promise<void>;
  /** Closes the visible screen, as a swipe would. */
  goBack(): Promise<void>;
  /** Android's back key. The navigator ignores a second press within a second. */
  pressBack(): Promise<void>;
}

const stub = (name: string) => ({ default: () => <Text>{`the ${name} screen`}</Text> });
const settled = (change: () => unknown) => act(async () => void change());

let unmountLast = () => {};

async function mount(first: { name: string; params?: object }, own: object, options: RenderOptions) {
  const { below = [{ name: 'Opener' }], stubs = [] } = options;
  const stubbed =
    stubs === 'others' ? Object.keys(RootRouteTable).filter((name) => name !== first.name) : stubs;
  const table: Routes = {
    ...RootRouteTable,
    ...Object.fromEntries(['Opener', ...stubbed].map((name) => [name, stub(name)])),
    ...own,
  };
  // There is one stack: an app that the test has opened before must let go of it.
  unmountLast();
  const { unmount } = render(
    <AppFrame>
      <RootNavigator initial={[...below, first]} table={table} />
      <Overlays />
    </AppFrame>,
  );
  unmountLast = unmount;
  await settled(() => {});
  const seen = new Map<string, string>();
  const note = () => {
    for (const { key, name } of routes()) seen.set(key, name);
  };
  note();
  container.current?.addListener('state', note);
  const app: RenderedApp = {
    get visited() {
      return [...seen.values()];
    },
    routes: () => routes().map(({ name }) => name),
    top() {
      const { name, params } = routes().at(-1)!;
      return { name, params } as never;
    },
    open: (name, params) => settled(() => navigate(name, params)),
    goBack: () => settled(() => closeFrom(routes().at(-1)!.key)),
    pressBack: () => settled(phone.pressBack),
  };
  return app;
}

/** Opens a route on the app's real stack, with dialogs and the message bar. Query it through `screen`. */
export async function renderScreen<K extends RouteName>(
  name: K,
  params?: RouteParams[K],
  options: RenderOptions = {},
): Promise<RenderedApp> {
  // A screen that can't be loaded fails the test with its own error, not with the app's "try again" page.
  const source = RootRouteTable[name];
  if (!source) throw new Error(`No feature declares the route ${name}`);
  return mount({ name, params }, { [name]: typeof source === 'function' ? await source() : source }, options);
}

/** The same for what is no route: a tab, a card, a hook's host. It stands on a screen named `Subject`. */
export function renderInApp(
  content: ReactElement | ComponentType<Pick<ScreenProps<RouteName>, 'navigation'>>,
  options: RenderOptions = {},
): Promise<RenderedApp> {
  const Subject = typeof content === 'function' ? content : () => content;
  return mount({ name: 'Subject' }, { Subject: { default: Subject } }, options);
}
