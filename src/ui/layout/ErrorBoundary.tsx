import { Component, type ReactNode } from 'react';
import { appRecordLog } from '@/core/log';

interface Props {
  /** For the log. */
  name: string;
  /** In place of the children once they have thrown. */
  fallback(retry: () => void): ReactNode;
  /** The children get another try when this changes, as with new data. */
  resetKey?: unknown;
  children?: ReactNode;
}

interface State {
  failed: boolean;
  resetKey?: unknown;
}

/** Keeps a fault in one card from taking the screen with it. Screens and tabs have a boundary of their own. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { failed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  static getDerivedStateFromProps({ resetKey }: Props, state: State) {
    return Object.is(resetKey, state.resetKey) ? null : { failed: false, resetKey };
  }

  override componentDidCatch(error: unknown) {
    appRecordLog('crash', `${this.props.name}: ${(error instanceof Error && error.stack) || error}`);
  }

  override render() {
    return this.state.failed
      ? this.props.fallback(() => this.setState({ failed: false }))
      : this.props.children;
  }
}
