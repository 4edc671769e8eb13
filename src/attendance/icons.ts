/*
 * Registers the attendance icons by name, simply by being imported.
 */
import { addIcons } from '@/ui/media/icon';

addIcons({
  attendance_calendar: {
    d: 'M8 2v3M16 2v3M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM3 9h18',
  },
  attendance_list: { d: 'M3 5h.01M3 12h.01M3 19h.01M8 5h13M8 12h13M8 19h13' },
});
