import type { Routes } from '@/core/routes';
import type { BridgePageParams } from './params';

declare module '@/core/routes' {
  interface RouteParams {
    BridgeWebView: BridgePageParams;
    /** The same over whatever is open; tells with `webviewClosed` when it is gone. */
    StackedWebView: BridgePageParams;
    /** A page that another page has opened; `closeOpener` closes that one. */
    OpenNewWebView: Pick<BridgePageParams, 'title' | 'webUrl' | 'listCallBack' | 'switchTenant'> & {
      closeOpener?: () => void;
    };
    /** Plainer pages: one that hands all it has to say to `listCallBack`, and one that only shows. */
    FileBridgeWebView: Omit<BridgePageParams, 'listCallBack'> & { listCallBack?: (data?: unknown) => void };
    PlainBridgeWebPage: Pick<BridgePageParams, 'title' | 'webUrl'>;
    /** Opened once the login has been handed over to the customer's system that the page belongs to. */
    AttendanceTimeCard: object | undefined;
  }
}

export const routes: Routes = {
  AttendanceTimeCard: () => import('./screens/AttendanceTimeCard'),
  BridgeWebView: () => import('./screens/BridgeWebView'),
  FileBridgeWebView: () => import('./screens/FileBridgeWebView'),
  OpenNewWebView: () => import('./screens/OpenNewWebView'),
  PlainBridgeWebPage: () => import('./screens/PlainBridgeWebPage'),
  StackedWebView: () => import('./screens/StackedWebView'),
};
