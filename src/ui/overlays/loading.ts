import { tenantColor } from '@/ui/theme';
import { isShow } from './message';

interface LoadingView {
  start(): void;
  stop(): void;
  done(): void;
  setProBg(color: string): void;
}

let view: LoadingView | undefined;

/** The line under the header that grows while a page loads. */
export const LoadingManager = {
  register(loading: LoadingView): void {
    view = loading;
  },

  unregister(): void {
    view = undefined;
  },

  start(): void {
    if (!isShow()) view?.start();
  },

  // These two pass even under a notice, or a line begun before it would stand there for ever.
  stop(): void {
    view?.stop();
  },

  done(): void {
    view?.done();
  },

  setLoadingBg(): void {
    const color = tenantColor('progressBarBg');
    if (color) view?.setProBg(color);
  },
};
