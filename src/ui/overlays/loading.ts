import { tenantColor, vars } from '@/ui/theme';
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
    if (isShow()) return;
    LoadingManager.setLoadingBg();
    view?.start();
  },

  // These two pass even under a notice, or a line begun before it would stand there for ever.
  stop(): void {
    view?.stop();
  },

  done(): void {
    view?.done();
  },

  setLoadingBg(): void {
    view?.setProBg(tenantColor('progressBarBg') || vars.$G_color_mainColorLight);
  },
};
