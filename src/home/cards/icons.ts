/*
 * Registers the icons of the cards by name as soon as it is imported, which is why views import it
 * for its effect alone.
 */
import { addIcons } from '@/ui/media/icon';

/**
 * A full circle of radius 10 about (12, 12), made of two half arcs.
 */
const disc = 'M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0';

addIcons({
  schedule_rest: {
    d: 'M10 2v2M14 2v2M16 8a1 1 0 0 1 1 1v8a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4V9a1 1 0 0 1 1-1h14a4 4 0 1 1 0 8h-1M6 2v2',
    color: '#14BE4B',
  },
  ic_sort: { d: 'M4 8h16M4 12h16M4 16h16', color: '#9AA0AA' },
  add_account: { d: disc, solid: true, color: '#14BE4B', over: 'M8 12h8M12 8v8' },
});
