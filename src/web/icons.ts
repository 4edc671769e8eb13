/*
 * Adds the `landscape` icon, which the report screen's turn button names.
 */
import { addIcons } from '@/ui/media/icon';

addIcons({
  landscape: {
    d: 'M5 10h14a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2M5 6a8 8 0 0 1 11-1l2 1.500M18 3v3.500h-3.500',
  },
});
