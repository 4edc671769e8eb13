import type { StackRoute } from '@/core/navigation';
import type { Navigation } from '@/core/routes';

/**
 * A screen as it is drawn. Besides the routes of the stack there are those that are still on their way out:
 * `closing` ones slide away over the others, `replaced` ones wait for the new screen to cover them.
 */
export interface Card {
  route: StackRoute;
  phase: 'opening' | 'open' | 'closing' | 'replaced';
}

type Way = { name: string; params?: object };
type ScreenEvent = Parameters<Navigation['addListener']>[0];

let made = 0;
const newRoute = ({ name, params }: Way): StackRoute => ({
  routeName: name,
  key: `${name}-${made++}`,
  params,
});

function sameParams(a: object = {}, b: object = {}): boolean {
  const [own, other] = [Object.entries(a), new Map(Object.entries(b))];
  return own.length === other.size && own.every(([key, value]) => Object.is(value, other.get(key)));
}

/** What is drawn once the stack holds these routes. */
export function arrange(cards: readonly Card[], routes: readonly StackRoute[]): Card[] {
  const known = new Map(cards.map((card) => [card.route.key, card]));
  const next = routes.map((route, i): Card => {
    const phase = known.get(route.key)?.phase;
    if (phase === 'opening' || phase === 'open') return { route, phase };
    return { route, phase: i === routes.length - 1 && cards.length > 0 ? 'opening' : 'open' };
  });
  const top = next.at(-1);
  const gone = (card: Card) => !routes.some(({ key }) => key === card.route.key);
  const leaving = cards.filter((card) => card.phase === 'closing' && gone(card));
  const oldTop = cards.findLast((card) => card.phase === 'opening' || card.phase === 'open');
  if (!oldTop || !top || !gone(oldTop)) return [...next, ...leaving];
  if (known.has(top.route.key)) return [...next, ...leaving, { ...oldTop, phase: 'closing' }];
  return [...next.slice(0, -1), { ...oldTop, phase: 'replaced' }, top, ...leaving];
}

/** The root stack: what lies on it, and the handles by which its screens move on. */
export class RootStack {
  routes: readonly StackRoute[];
  cards: readonly Card[];
  private watchers = new Set<() => void>();
  private handles = new Map<string, Navigation>();
  private listeners = new Map<string, Set<{ event: ScreenEvent; listener: () => void }>>();
  private gestures = new Map<string, boolean>();

  constructor(
    first: string,
    /** Asked before a route is opened; false leaves everything as it is. */
    private canOpen: (routeName: string) => boolean,
  ) {
    this.routes = [newRoute({ name: first })];
    this.cards = arrange([], this.routes);
  }

  subscribe = (watcher: () => void): (() => void) => {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  };

  getCards = (): readonly Card[] => this.cards;
  getRoutes = (): readonly StackRoute[] => this.routes;

  private show(cards: readonly Card[]): void {
    this.cards = cards;
    // A screen on its way out is still drawn, with the handle that it had.
    const drawn = new Set(cards.map(({ route }) => route.key));
    for (const key of this.handles.keys()) if (!drawn.has(key)) this.handles.delete(key);
    for (const watcher of [...this.watchers]) watcher();
  }

  private tell(key: string, event: ScreenEvent): void {
    for (const one of [...(this.listeners.get(key) ?? [])]) if (one.event === event) one.listener();
  }

  private put(routes: readonly StackRoute[]): void {
    const before = this.routes;
    const [oldTop, top] = [before.at(-1)!, routes.at(-1)!];
    const gone = before.filter(({ key }) => !routes.some((route) => route.key === key));
    for (const { key } of gone) this.tell(key, 'beforeRemove');
    this.routes = routes;
    this.show(arrange(this.cards, routes));
    if (oldTop.key !== top.key) {
      this.tell(oldTop.key, 'blur');
      this.tell(top.key, 'focus');
    }
    for (const { key } of gone) {
      this.listeners.delete(key);
      this.gestures.delete(key);
    }
  }

  /** Opens a route over the others. Asked twice for the same, as by two failing requests, it opens one. */
  navigate(name: string, params?: object): void {
    const top = this.routes.at(-1)!;
    if (top.routeName !== name || !sameParams(top.params, params)) this.push(name, params);
  }

  push(name: string, params?: object): void {
    if (this.canOpen(name)) this.put([...this.routes, newRoute({ name, params })]);
  }

  reset(ways: readonly Way[]): void {
    if (ways.length > 0 && ways.every(({ name }) => this.canOpen(name))) this.put(ways.map(newRoute));
  }

  /** Closes a screen and all above it. The first one stays. */
  closeFrom(key: string): void {
    const index = this.routes.findIndex((route) => route.key === key);
    if (index > 0) this.put(this.routes.slice(0, index));
  }

  /** The finger has taken hold of the top screen, so the one below shows. */
  uncover(key: string): void {
    this.show(this.cards.map((card) => (card.route.key === key ? { ...card, phase: 'opening' } : card)));
  }

  /** A screen has come to rest: in its place, or out of sight. */
  settle(key: string): void {
    const card = this.cards.find(({ route }) => route.key === key);
    if (card?.phase === 'closing') this.show(this.cards.filter((other) => other !== card));
    if (card?.phase !== 'opening') return;
    const rest = this.cards.filter(({ phase }) => phase !== 'replaced');
    this.show(rest.map((other) => (other === card ? { ...card, phase: 'open' } : other)));
  }

  canSwipeBack = (key: string): boolean =>
    this.routes.length > 1 && this.routes.at(-1)?.key === key && this.gestures.get(key) !== false;

  handleOf(key: string): Navigation {
    const known = this.handles.get(key);
    if (known) return known;
    const isFocused = () => this.routes.at(-1)?.key === key;
    const change = (route: (old: StackRoute) => StackRoute) =>
      this.put(this.routes.map((old) => (old.key === key ? route(old) : old)));
    const handle: Navigation = {
      navigate: (name, params) => this.navigate(name, params),
      push: (name, params) => this.push(name, params),
      replace: (name, params) => {
        if (this.canOpen(name)) change(() => newRoute({ name, params }));
      },
      goBack: (other = key) => this.closeFrom(other),
      popToTop: () => this.put(this.routes.slice(0, 1)),
      canGoBack: () => this.routes.length > 1,
      isFocused,
      reset: ({ index, routes }) => this.reset(routes.slice(0, index + 1)),
      setParams: (params) => change((old) => ({ ...old, params: { ...old.params, ...params } })),
      setOptions: ({ gestureEnabled = true }) => void this.gestures.set(key, gestureEnabled),
      addListener: (event, listener) => {
        const own = this.listeners.get(key) ?? new Set();
        this.listeners.set(key, own);
        const entry = { event, listener };
        own.add(entry);
        // The screen's code may have come after the screen.
        if (event === 'focus' && isFocused()) listener();
        return () => own.delete(entry);
      },
    };
    this.handles.set(key, handle);
    return handle;
  }
}
