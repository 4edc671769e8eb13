import { useSyncExternalStore } from 'react';
import { type Found, Latest } from '@/core/latest';
import { whenUserLeaves } from '@/core/session';
import { getAllDataFromServer, type UnreadInfo, updateNotice } from './messages';

const watchers = new Set<() => void>();
const tell = () => {
  for (const watcher of [...watchers]) watcher();
};

/** One summary for the page of messages and for the number on its tab. */
const summary = new Latest<'all', UnreadInfo>(
  { load: (_, { tag, isFresh }) => getAllDataFromServer(!isFresh, tag), keepAs: 'messages' },
  tell,
);

whenUserLeaves(() => {
  summary.stop();
  tell();
});

/** Fetches it anew. What is known stays on show meanwhile, also when it fails. */
export const refreshUnread = (): Promise<void> => summary.ask('all', true);

/** The same for the number on the tab, which the back end tells from the page's request by `flag`. */
export const refreshUnreadTotal = (): Promise<void> => summary.ask('all');

/** For a screen that shows the source's messages. After a failure they merely stay unread. */
export const markSourceRead = (agentId: string): Promise<void> =>
  updateNotice(agentId).then(refreshUnread, () => {});

function subscribe(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

export const useUnread = (): Found<UnreadInfo> | undefined =>
  useSyncExternalStore(subscribe, () => summary.about('all'));

export const useUnreadTotal = (): number =>
  useSyncExternalStore(subscribe, () => summary.about('all')?.data?.totalCount ?? 0);
