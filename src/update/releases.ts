import { useSyncExternalStore } from 'react';
import { AppConfig } from '@/core/config';
import { getConfig, setConfig, writeCopy } from '@/core/db';
import { Latest } from '@/core/latest';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asFlag, asRecord, texts } from '@/core/read/shapes';
import { isNewerVersion } from '@/core/versions';
import { lazyComponent } from '@/ui/layout/lazy';
import { releaseNotes } from './releaseNotes';

/** A release in the stores, as the back end announces it. */
export interface Release {
  appVersionNum?: string;
  /** Whether people are to hear of it unasked. */
  appVersionEnable?: boolean;
  introduction?: string | null;
}

export const NewVersionModal = lazyComponent('NewVersionModal', () =>
  import('./pages').then((pages) => ({ default: pages.NewVersionModal })),
);
export const WhatsNewModal = lazyComponent('WhatsNewModal', () =>
  import('./pages').then((pages) => ({ default: pages.WhatsNewModal })),
);

const watchers = new Set<() => void>();

const asRelease = asRecord({ ...texts('appVersionNum', 'introduction'), appVersionEnable: asFlag });

const newest = new Latest<'newest', Release | null>(
  {
    load: async (_, { tag }) =>
      asRelease(await get(UrlCatalog.checkNewestVersion(AppConfig.appLanguage), tag)) ?? null,
  },
  () => {
    for (const watcher of [...watchers]) watcher();
  },
);

function subscribe(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

function newer(): Release | undefined {
  const release = newest.about('newest')?.data;
  return release && isNewerVersion(release.appVersionNum, AppConfig.appVersion) ? release : undefined;
}

/** The newest release, when it comes after this one. */
export const useNewRelease = (): Release | undefined => useSyncExternalStore(subscribe, newer);

/** Asks for it; what was known stays when that fails. Resolves with one that is to be offered. */
export async function checkForUpdates(): Promise<Release | undefined> {
  await newest.ask('newest');
  const release = newer();
  return release?.appVersionEnable ? release : undefined;
}

/** True once after an update that brought other notes; with a new installation nothing is new. */
export function hasNews(): boolean {
  const notes = releaseNotes('en').join('\n');
  const seen = getConfig('uptodate')?.value;
  if (seen === notes) return false;
  writeCopy(() => setConfig('uptodate', { value: notes }));
  return Boolean(seen);
}
