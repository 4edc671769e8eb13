/*
 * Plays the chat service in tests: `chat` records the visitor, the openings and the unread count,
 * while `answer` acts as support writing a message and tells the registered listeners.
 */
import type { ChatHost } from './types';

const listeners = new Set<(count: number) => void>();

/** The chat service of the running test. */
export const chat = {
  visitor: '',
  unread: 0,
  opened: 0,
  answer(): void {
    // Counted before telling, so listeners get the new number: from 0, the first answer tells 1.
    chat.unread++;
    for (const listener of listeners) listener(chat.unread);
  },
};

export const canChat: ChatHost['canChat'] = true;
export const uploadQiyuKefuData: ChatHost['uploadQiyuKefuData'] = async (personId) => {
  chat.visitor = personId;
};
export const getAllUnreadCountOfQiyu: ChatHost['getAllUnreadCountOfQiyu'] = async () => chat.unread;
export const registerNotificationQiyuKefu: ChatHost['registerNotificationQiyuKefu'] = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
export const openQiyuKefu: ChatHost['openQiyuKefu'] = async () => {
  chat.opened++;
  // Resets the count without telling the listeners.
  chat.unread = 0;
};
export const leaveChat: ChatHost['leaveChat'] = () => {
  chat.visitor = '';
};
