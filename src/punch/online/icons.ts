/*
 * Keeps outlines as SVG path strings and hands them to addIcons, each under a name and with a
 * colour. The call runs when the module is first loaded, so something has to import it before the
 * names are of use. Each of the four exported paths serves several entries, so a change to one
 * shows in all of them.
 */
import { addIcons } from '@/ui/media/icon';

/**
 * The second M starts a circle of radius 3 around 12,10: one half arc goes from 9 to 15, the other
 * back.
 */
export const pin =
  'M20 10c0 4.993-5.539 10.193-7.399 11.799a1 1 0 0 1-1.202 0C9.539 20.193 4 14.993 4 10a8 8 0 0 1 16 0M9 10a3 3 0 1 0 6 0a3 3 0 1 0-6 0';
export const scan =
  'M17 12v4a1 1 0 0 1-1 1h-4M17 3h2a2 2 0 0 1 2 2v2M17 8V7M21 17v2a2 2 0 0 1-2 2h-2M3 7V5a2 2 0 0 1 2-2h2M7 17h.01M7 21H5a2 2 0 0 1-2-2v-2M8 7h3a1 1 0 0 1 1 1v3a1 1 0 0 1 -1 1h-3a1 1 0 0 1 -1 -1v-3a1 1 0 0 1 1 -1z';
export const wifi = 'M12 20h.01M2 8.82a15 15 0 0 1 20 0M5 12.859a10 10 0 0 1 14 0M8.5 16.429a5 5 0 0 1 7 0';
export const bluetooth = 'M7 7l10 10-5 5V2l5 5L7 17';
const white = '#fff';
const grey = '#8b919c';
const green = '#14BE4B';

// Names can't be built by swapping the prefix: the bar has menu_icon_bluetooth where the list has
// clock_type_bht.
addIcons({
  // The ways to punch: in the bar, in the list, and switched on
  menu_icon_gps: { d: pin, color: white },
  menu_icon_scan: { d: scan, color: white },
  menu_icon_wifi: { d: wifi, color: white },
  menu_icon_bluetooth: { d: bluetooth, color: white },
  clock_type_gps: { d: pin, color: grey },
  clock_type_scan: { d: scan, color: grey },
  clock_type_wifi: { d: wifi, color: grey },
  clock_type_bht: { d: bluetooth, color: grey },
  clock_type_gps_green: { d: pin, color: green },
  clock_type_scan_green: { d: scan, color: green },
  clock_type_wifi_green: { d: wifi, color: green },
  clock_type_bht_green: { d: bluetooth, color: green },
  scan_white: { d: scan, color: white },

  location_active: { d: pin, color: green },
  location_failure: {
    d: 'M12.75 7.09a3 3 0 0 1 2.16 2.16M17.072 17.072c-1.634 2.17-3.527 3.912-4.471 4.727a1 1 0 0 1-1.202 0C9.539 20.193 4 14.993 4 10a8 8 0 0 1 1.432-4.568M2 2l20 20M8.475 2.818A8 8 0 0 1 20 10c0 1.183-.31 2.377-.81 3.533M9.13 9.13a3 3 0 0 0 3.74 3.74',
    color: grey,
  },
  clock_warning: {
    d: 'M21.73 18l-8-14a2 2 0 0 0-3.46 0l-8 14A2 2 0 0 0 4 21h16a2 2 0 0 0 1.73-3M12 9v4M12 17h.01',
    color: '#E8761A',
  },
  clock_rescan: { d: 'M21 12a9 9 0 1 1-9-9c2.52 0 4.93 1 6.74 2.74L21 8M21 3v5h-5', color: green },
  clock_record_arrow: { d: 'M9 18l6-6-6-6', color: green, turns: true },
  clockbottom: { d: 'M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0M12 16v-4M12 8h.01', color: grey },
  cardsuccessicon: { d: 'M20 6 9 17l-5-5', color: green },
});
