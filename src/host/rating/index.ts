/*
 * Asks for the store's rating prompt where there is one. True means that it was requested, not
 * that anyone has rated.
 */
import type { RatingHost } from './types';

export const showAPPStoreReview: RatingHost['showAPPStoreReview'] = async () => {
  const { isAvailableAsync, requestReview } = await import('expo-store-review');
  if (!(await isAvailableAsync())) return false;
  await requestReview();
  return true;
};
