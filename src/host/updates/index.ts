/*
 * Checks for, fetches and starts script packages through `expo-updates`, which each function loads
 * only when it is called.
 */
import type { UpdatesHost } from './types';

export const checkForUpdate: UpdatesHost['checkForUpdate'] = async (channel) => {
  const { checkForUpdateAsync, isEnabled, setExtraParamAsync } = await import('expo-updates');
  if (!isEnabled) return false;
  // Has to come before the check, because the parameter travels with its request.
  await setExtraParamAsync('channel', channel);
  const found = await checkForUpdateAsync();
  return found.isAvailable || found.isRollBackToEmbedded;
};

export const downloadUpdate: UpdatesHost['downloadUpdate'] = async (onProgress) => {
  const { addUpdatesStateChangeListener, fetchUpdateAsync } = await import('expo-updates');
  const progress = addUpdatesStateChangeListener(({ context }) => {
    if (context.isDownloading) onProgress(context.downloadProgress);
  });
  try {
    const { isNew, isRollBackToEmbedded } = await fetchUpdateAsync();
    // A rollback brings no new package either, yet counts as success.
    if (!isNew && !isRollBackToEmbedded) throw new Error('the package is no longer offered');
  } finally {
    // After a failure too, or the next download would still report to this caller.
    progress.remove();
  }
};

export const installNow: UpdatesHost['installNow'] = async () => {
  const { reloadAsync } = await import('expo-updates');
  await reloadAsync();
};
