import { File, Paths } from 'expo-file-system';
import type { Notification, NotificationResponse } from 'expo-notifications';
import { Platform } from 'react-native';
import { requestPermission } from '@/host/shared/permission';
import type { PushHost } from './types';

let token = '';

export const registJPushToken: PushHost['registJPushToken'] = async () => {
  if (token) return token;
  const { getDevicePushTokenAsync } = await import('expo-notifications');
  token = String((await getDevicePushTokenAsync()).data);
  return token;
};

/** Without a handler the system drops what arrives while the app is in front. The app sets its badge itself. */
async function showNoticesWhileOpen(): Promise<void> {
  const { setNotificationHandler } = await import('expo-notifications');
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      // Android shows no banner for a silent notice.
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
}

export const initialSDK: PushHost['initialSDK'] = () => {
  // A phone without a push service works all the same.
  registJPushToken().catch(() => {});
  showNoticesWhileOpen().catch(() => {});
};

export const stopJPushService: PushHost['stopJPushService'] = async () => {
  token = '';
  const { unregisterForNotificationsAsync } = await import('expo-notifications');
  await unregisterForNotificationsAsync();
};

type Notifications = typeof import('expo-notifications');

/** Listens as soon as the module is loaded. Returns the remover, which may be called before that. */
function listen(start: (notifications: Notifications) => { remove(): void }): () => void {
  let stop = () => {};
  let isOver = false;
  import('expo-notifications').then((notifications) => {
    if (isOver) return;
    const subscription = start(notifications);
    stop = () => subscription.remove();
  });
  return () => {
    isOver = true;
    stop();
  };
}

const REMEMBERED = 50;

/** Android hands a restarted app the notice that first started it, as if it had been tapped again. */
function isOpenedAgain({ date, request }: Notification): boolean {
  if (Platform.OS !== 'android') return false;
  const memory = new File(Paths.document, 'opened-notices.txt');
  // One that replaces another has its name, but not its time.
  const notice = `${date} ${request.identifier}`;
  let isKnown = false;
  try {
    const opened = memory.exists ? memory.textSync().split('\n') : [];
    isKnown = opened.includes(notice);
    // It may come again after many others: so it counts as the latest.
    memory.write([...opened.filter((one) => one !== notice), notice].slice(-REMEMBERED).join('\n'));
  } catch {
    // Better twice than never.
  }
  return isKnown;
}

export const onNotificationOpened: PushHost['onNotificationOpened'] = (listener) =>
  listen((notifications) => {
    const open = (response: NotificationResponse) => {
      notifications.clearLastNotificationResponse();
      if (isOpenedAgain(response.notification)) return;
      const { content, trigger } = response.notification.request;
      // On iOS the library fills in `data` only for Expo's own push service.
      listener(content.data ?? (trigger && 'payload' in trigger ? trigger.payload : undefined));
    };
    const first = notifications.getLastNotificationResponse();
    if (first) open(first);
    return notifications.addNotificationResponseReceivedListener(open);
  });

export const onNotificationReceived: PushHost['onNotificationReceived'] = (listener) =>
  listen((notifications) => notifications.addNotificationReceivedListener(() => listener()));

export const setBadgeForIcon: PushHost['setBadgeForIcon'] = (count) => {
  import('expo-notifications').then(({ setBadgeCountAsync }) => setBadgeCountAsync(count)).catch(() => {});
};

export const RegistrationId: PushHost['RegistrationId'] = async () => token;

export const requestNotificationPermission: PushHost['requestNotificationPermission'] = async () => {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-notifications');
  await requestPermission(getPermissionsAsync, requestPermissionsAsync);
};
