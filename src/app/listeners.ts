import { AppConfig } from '@/core/config';
import { onStoreTrouble } from '@/core/db';
import { device } from '@/core/device';
import { Disposer } from '@/core/disposer';
import { emit, on } from '@/core/events';
import { t } from '@/core/i18n';
import { appRecordLog } from '@/core/log';
import { NavigationService, NavigationState } from '@/core/navigation';
import { session } from '@/core/session';
import { isSessionOver } from '@/core/session/records';
import {
  getAPPBundleID,
  getNetworkState,
  isForGooglePlay,
  onForeground,
  onNetworkChange,
  onUncaughtError,
  reloadJS,
  setRTL,
} from '@/host/app';
import { getTimeZone } from '@/host/locale';
import { checkNetChangeTimeout, switchToOffline } from '@/login/services/offline';
import { AlertManager } from '@/ui/overlays/alert';
import { showMessage, showNull } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';

/** What the phone tells once. Nothing waits for it. */
export async function readPhone(): Promise<void> {
  session.appBundleID = (await getAPPBundleID()) || session.appBundleID;
  if (device.isAndroid) AppConfig.isForGooglePlay = await isForGooglePlay();
}

function listenToNetwork(): () => void {
  const keep = (isConnected: boolean) => {
    session.netinfo = { isConnected };
    if (!isConnected) checkNetChangeTimeout();
  };
  getNetworkState().then(
    (isConnected) => {
      if (!session.netinfo) keep(isConnected);
    },
    () => {},
  );
  return onNetworkChange(keep);
}

/** Of the scripts. Android may make the window anew later on, after a journey. */
const timeZone = getTimeZone();

/** What is told from now on, such as that nothing was sent, stays over the start. */
function startAnew(): void {
  showNull();
  NavigationService.resetTo('Launch');
}

/** By then the person is where he wanted to go. */
const AFTER_START_MS = 5000;

/** Everything that no single screen owns. Returns the remover of it all. */
export function listen(): () => void {
  const all = new Disposer();

  all.add(
    onUncaughtError((error) =>
      appRecordLog('crash', String((error instanceof Error && error.stack) || error)),
    ),
  );
  all.add(listenToNetwork(), onForeground(checkNetChangeTimeout));
  all.add(on('SESSION_REFUSED', () => AlertManager.show()));
  all.add(
    on('SessionExpired', () => {
      import('@/login/services/endSession')
        .then(({ leaveExpiredSession }) => leaveExpiredSession())
        .catch(() => AlertManager.show());
    }),
  );
  all.add(on('SERVER_PROCESSING', () => showMessage('warning', t('mobile.module.network.serverprocess'))));
  all.add(on('SERVER_WARNING', (text) => showMessage('warning', text)));
  all.add(onStoreTrouble((text) => showMessage('error', t(text))));

  all.add(
    on('LOGIN_ACCEPTED', () => {
      import('@/punch/core').then(({ PunchService }) => PunchService.askForConfigAhead()).catch(() => {});
    }),
  );

  all.add(on('SWITCH_OFFLINE_MODULE', switchToOffline));
  all.add(
    on('reLaunch', () => {
      // The button of the alert leads to a new login as well, and would end the one that a start brings.
      if (AlertManager.getAlertView()?.isShow) return;
      // Whatever else finds the session over has nothing more to start.
      AppConfig.sessionId = '';
      startAnew();
    }),
  );
  all.add(
    on('reloadapp', () => {
      // The launch screen on top is starting the app already.
      if (NavigationState.getCurrentRoute()?.routeName !== 'Launch') startAnew();
    }),
  );

  let isReloadingJS = false;
  all.add(
    on('rtlChange', (flag) => {
      setRTL(flag);
      if (isReloadingJS) return;
      isReloadingJS = true;
      void reloadJS();
    }),
  );

  all.add(
    onForeground((secondsAway) =>
      device.isAndroid ? emit('ISSCREENOPEN', true) : emit('ENTER_FOREGROUND', secondsAway),
    ),
  );
  const wake = () => {
    // At once: other pages are about to ask the back end, which would take the old token for the end of the login.
    if (isSessionOver()) emit('reLaunch');
    // The rest is needed long after the start, so its code is loaded then.
    import('./foreground').then(({ checkAfterWaking }) => checkAfterWaking()).catch(() => {});
    import('./timeZone').then(({ followTimeZone }) => followTimeZone(timeZone)).catch(() => {});
  };
  all.add(device.isAndroid ? on('ISSCREENOPEN', wake) : on('ENTER_FOREGROUND', wake));
  all.add(
    on('DownLoad_From_Remote', (channel) =>
      all.timeout(() => {
        import('@/update/hotUpdate').then(({ updatePackage }) => updatePackage(channel)).catch(() => {});
      }, AFTER_START_MS),
    ),
  );
  const service = (page: 'customer' | 'assistant') =>
    void import('./servicePages').then(({ openServicePage }) => openServicePage(page)).catch(showError);
  all.add(on('NAVIGATE_TO_CUSTOMER_SERVICE', () => service('customer')));
  all.add(on('NAVIGATE_TO_BRIDGEWEBVIEW', () => service('assistant')));

  return () => all.dispose();
}
