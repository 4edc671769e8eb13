/*
 * Runs when the offline page's module loads and has the navigation service prepare four screens.
 */
import { NavigationService } from '@/core/navigation';
import type { Ahead } from './loadAhead.types';

export const loadAhead: Ahead['loadAhead'] = () => {
  for (const page of ['ClockCamera', 'ClockPictureView', 'ClockRecord', 'ClockTypeLists'] as const)
    NavigationService.prepare(page);
};
