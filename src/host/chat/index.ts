/*
 * Passes chat calls on to the native kit where the build has one. Without it, calls that return
 * nothing do nothing, the unread count is 0 and listeners are never called.
 */
import { requireOptionalNativeModule } from 'expo';
import type { ChatHost } from './types';

/**
 * The two omitted members are made here: `canChat` from the kit's presence, and the registration
 * from its `onUnread` event.
 */
interface ChatKit extends Omit<ChatHost, 'canChat' | 'registerNotificationQiyuKefu'> {
  addListener(event: 'onUnread', listener: (event: { count: number }) => void): { remove(): void };
}

/** Only builds with the service's licence carry its kit, as a native module of this name. */
const kit = requireOptionalNativeModule<ChatKit>('ZarnChat');

export const canChat: ChatHost['canChat'] = kit !== null;
export const uploadQiyuKefuData: ChatHost['uploadQiyuKefuData'] = async (personId, data) =>
  kit?.uploadQiyuKefuData(personId, data);
/**
 * The 0 stands for a missing kit only; a failure inside the kit still reaches the caller.
 */
export const getAllUnreadCountOfQiyu: ChatHost['getAllUnreadCountOfQiyu'] = async () =>
  kit?.getAllUnreadCountOfQiyu() ?? 0;
export const registerNotificationQiyuKefu: ChatHost['registerNotificationQiyuKefu'] = (listener) => {
  const subscription = kit?.addListener('onUnread', ({ count }) => listener(count));
  return () => subscription?.remove();
};
export const openQiyuKefu: ChatHost['openQiyuKefu'] = async () => kit?.openQiyuKefu();
export const leaveChat: ChatHost['leaveChat'] = () => kit?.leaveChat();
