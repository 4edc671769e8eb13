/*
 * Adds two chevrons for stepping through months to the icons.
 */
import { addIcons } from '@/ui/media/icon';

addIcons({
  month_earlier: { d: 'M15 18l-6-6 6-6', turns: true },
  month_later: { d: 'M9 18l6-6-6-6', turns: true },
});
