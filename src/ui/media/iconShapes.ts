/**
 * Outlines on a 24 x 24 grid, drawn with a line 2 wide. Most are Lucide's (lucide.dev, ISC licence,
 * Copyright (c) Lucide Contributors); further ones can be taken from there as they are.
 */
export interface IconShape {
  d: string;
  /** Where the icon has a colour of its own. */
  color?: string;
  /** Points forwards or backwards, so it turns round when the layout runs right to left. */
  turns?: true;
  /** Filled instead of outlined. */
  solid?: true;
  /** White lines on top of a filled shape. */
  over?: string;
}

const green = '#14BE4B';
const disc = 'M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0';
const back: IconShape = { d: 'M15 18l-6-6 6-6', turns: true };
const forward: IconShape = { d: 'M9 18l6-6-6-6', turns: true };
const down: IconShape = { d: 'M6 9l6 6 6-6' };
const close: IconShape = { d: 'M18 6 6 18M6 6l12 12' };
const clear: IconShape = { d: disc, solid: true, color: '#c4c8cf', over: 'M15 9l-6 6M9 9l6 6' };
const check: IconShape = { d: 'M20 6 9 17l-5-5', color: green };
const checked: IconShape = { d: disc, solid: true, color: green, over: 'M16.5 9l-6 6L7.5 12' };

/** By the names that the screens use. Here stand those that many of them share. */
export const shapes: Record<string, IconShape | undefined> = {
  // Moving between and within screens
  ic_arrow_back: back,
  ic_arrow_left_dark: back,
  ic_arrow_left_light: { ...back, color: '#a3a8b3' },
  back,
  back_white: { ...back, color: '#fff' },
  forward: { ...forward, color: '#b4b9c2' },
  right_arrow: { ...forward, color: '#b4b9c2' },
  ic_arrow_right_light: { ...forward, color: '#b4b9c2' },
  ic_arrow_right_dark: forward,
  ic_arrow_down: down,
  travel_down: down,
  ic_arrow_up: { d: 'M18 15l-6-6-6 6' },
  close,
  ic_close: close,
  ic_close_col: { d: `${disc}M15 9l-6 6M9 9l6 6`, color: '#fff' },

  // Choosing and typing
  pitch_on: check,
  ic_check: check,
  clock_confirm: checked,
  checkbox_selected: checked,
  checkbox_common: { d: disc, color: '#c4c8cf' },
  delete_history: clear,
  clear,
  eye_on: {
    d: 'M2.062 12.348a1 1 0 0 1 0-.696 10.75 10.75 0 0 1 19.876 0 1 1 0 0 1 0 .696 10.75 10.75 0 0 1-19.876 0M9 12a3 3 0 1 0 6 0a3 3 0 1 0-6 0',
    color: '#8b919c',
  },
  eye_off: {
    d: 'M10.733 5.076a10.744 10.744 0 0 1 11.205 6.575 1 1 0 0 1 0 .696 10.8 10.8 0 0 1-1.444 2.49M14.084 14.158a3 3 0 0 1-4.242-4.242M17.479 17.499a10.75 10.75 0 0 1-15.417-5.151 1 1 0 0 1 0-.696 10.75 10.75 0 0 1 4.446-5.143M2 2l20 20',
    color: '#8b919c',
  },
  delete: {
    d: 'M10 11v6M14 11v6M19 6v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V6M3 6h18M8 6V4a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2',
  },
  search: { d: 'M21 21l-4.34-4.34M3 11a8 8 0 1 0 16 0a8 8 0 1 0-16 0' },

  token_more: {
    d: 'M11 12a1 1 0 1 0 2 0a1 1 0 1 0-2 0M18 12a1 1 0 1 0 2 0a1 1 0 1 0-2 0M4 12a1 1 0 1 0 2 0a1 1 0 1 0-2 0',
  },
  refresh: {
    d: 'M3 12a9 9 0 0 1 9-9 9.75 9.75 0 0 1 6.74 2.74L21 8M21 3v5h-5M21 12a9 9 0 0 1-9 9 9.75 9.75 0 0 1-6.74-2.74L3 16M8 16H3v5',
  },

  // Saying something
  success: { d: `${disc}M16 9l-5.5 5.5L8 12` },
  warning: {
    d: 'M21.73 18l-8-14a2 2 0 0 0-3.46 0l-8 14A2 2 0 0 0 4 21h16a2 2 0 0 0 1.73-3M12 9v4M12 17h.01',
  },
  error: { d: `${disc}M12 8v4M12 16h.01` },
  info: { d: `${disc}M12 16v-4M12 8h.01` },
  message: {
    d: 'M22 17a2 2 0 0 1-2 2H6.828a2 2 0 0 0-1.414.586l-2.202 2.202A.71.71 0 0 1 2 21.286V5a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2zM7 11h10M7 15h6M7 7h8',
  },
};
