import { emit } from '@/core/events';

/** A store's schedule has been decided, or may have been: lists and badges ask again. */
export function announceDecision(): void {
  emit('REFRESH_CORNER_EVENT', true);
  emit('scheduleverify');
}
