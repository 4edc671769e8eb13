/*
 * Connects the chat to the service that the sandbox plays, over HTTP. `visitor` goes into each
 * address, so `uploadQiyuKefuData` has to run before the count or the chat page can belong to a
 * person.
 */
import { openInBrowser } from '@/host/links';
import { canSimulate } from '@/host/shared/surroundings';
import type { ChatHost } from './types';

const POLL_MS = 15_000;

let visitor = '';

/** The sandbox plays the service. */
const at = (path: string) =>
  `${process.env.EXPO_PUBLIC_ZARN_GATEWAY || location.origin}/chat/${path}?id=${encodeURIComponent(visitor)}`;

export const canChat: ChatHost['canChat'] = canSimulate;

export const uploadQiyuKefuData: ChatHost['uploadQiyuKefuData'] = async (personId, data) => {
  // Set before the request, because `at` reads it when building the address; otherwise the facts
  // would go to the previous visitor.
  visitor = personId;
  const headers = { 'Content-Type': 'application/json' };
  await fetch(at('visitor'), { method: 'POST', headers, body: JSON.stringify({ data }) });
};

export const getAllUnreadCountOfQiyu: ChatHost['getAllUnreadCountOfQiyu'] = async () => {
  const { unread } = await (await fetch(at('unread'))).json();
  // A missing or unreadable count becomes NaN, and so 0.
  return Number(unread) || 0;
};

export const registerNotificationQiyuKefu: ChatHost['registerNotificationQiyuKefu'] = (listener) => {
  // The first count comes after 15 seconds. A failed request is skipped, and the next round tries
  // again.
  const timer = setInterval(() => getAllUnreadCountOfQiyu().then(listener, () => {}), POLL_MS);
  return () => clearInterval(timer);
};

export const openQiyuKefu: ChatHost['openQiyuKefu'] = () => openInBrowser(at(''));

export const leaveChat: ChatHost['leaveChat'] = () => {
  visitor = '';
};
