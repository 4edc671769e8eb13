import { useLatest } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { useReturn } from '../components/hooks';
import { getZarnCoin } from './pointsService';

/** Fetched again whenever the screen is back on top. */
export function usePointsUser(navigation: Navigation) {
  const user = useLatest({}, { load: (_, { tag }) => getZarnCoin(tag) });
  useReturn(navigation, user.reload);
  return user;
}
