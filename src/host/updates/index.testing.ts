import type { UpdatesHost } from './types';

/** The update server, and what the app has made of it. */
export const updates = {
  /** What a check answers; undefined: it fails. */
  offered: false as boolean | undefined,
  channel: '',
  /** Shares that a download reports before it ends. */
  steps: [] as number[],
  downloadFails: false,
  downloads: 0,
  installs: 0,
};

export const checkForUpdate: UpdatesHost['checkForUpdate'] = async (channel) => {
  updates.channel = channel;
  if (updates.offered === undefined) throw new Error('no answer');
  return updates.offered;
};

export const downloadUpdate: UpdatesHost['downloadUpdate'] = async (onProgress) => {
  updates.downloads += 1;
  for (const share of updates.steps) {
    onProgress(share);
    await Promise.resolve();
  }
  if (updates.downloadFails) throw new Error('the connection broke');
};

export const installNow: UpdatesHost['installNow'] = async () => {
  updates.installs += 1;
};
