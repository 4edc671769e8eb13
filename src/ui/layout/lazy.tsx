import { Component, type ComponentType, type ReactNode } from 'react';
import { appRecordLog } from '@/core/log';

interface Module<P> {
  default: ComponentType<P>;
}

interface Frame<P> {
  waiting?: () => ReactNode;
  /** `isLoaded`: the code is there, so the fault is the app's own and not the connection's. */
  failed?: (props: P, retry: () => void, isLoaded: boolean) => ReactNode;
}

/**
 * A component whose code is loaded when it is first drawn. When that or the component itself fails, the rest of
 * the app stays usable and `retry` starts it again. React's own `lazy` is no help at start: it holds each result
 * back for up to 300 ms after the one before.
 */
export function lazyComponent<P extends object>(
  name: string,
  source: Module<P> | (() => Promise<Module<P>>),
  { waiting, failed }: Frame<P> = {},
): ComponentType<P> {
  const load = typeof source === 'function' ? source : async () => source;
  let Content = typeof source === 'function' ? undefined : source.default;

  return class Lazy extends Component<P, { failed: boolean }> {
    static displayName = `Lazy(${name})`;
    private isClosed = false;
    override state = { failed: false };

    static getDerivedStateFromError() {
      return { failed: true };
    }

    override componentDidMount() {
      this.isClosed = false;
      if (!Content) void this.start();
    }

    override componentWillUnmount() {
      this.isClosed = true;
    }

    override componentDidCatch(error: unknown) {
      appRecordLog('crash', `${name}: ${(error instanceof Error && error.stack) || error}`);
    }

    private start = async () => {
      let next = false;
      try {
        Content = (await load()).default;
      } catch (error) {
        this.componentDidCatch(error);
        next = true;
      }
      if (!this.isClosed) this.setState({ failed: next });
    };

    override render() {
      if (this.state.failed) return failed?.(this.props, this.start, Content !== undefined) ?? null;
      return Content ? <Content {...this.props} /> : waiting?.();
    }
  };
}
