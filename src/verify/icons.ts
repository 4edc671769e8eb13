/*
 * Registers two icons by name, as an effect of the import.
 */
import { addIcons } from '@/ui/media/icon';

addIcons({
  ic_sc: { d: 'm6 17 5-5-5-5M13 17l5-5-5-5', color: '#8b919c', turns: true },
  ic_sc_success: { d: 'M20 6 9 17l-5-5', color: '#14BE4B' },
});
