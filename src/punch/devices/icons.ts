/*
 * Importing this registers five icons by name, four drawn from the shared online paths.
 */
import { addIcons } from '@/ui/media/icon';
import { bluetooth, pin, scan, wifi } from '../online/icons';

addIcons({
  token_bluetooth: { d: bluetooth },
  token_wifi: { d: wifi },
  token_location: { d: pin },
  token_code: { d: scan },
  remaintime: { d: 'M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0M12 6v6l4 2' },
});
