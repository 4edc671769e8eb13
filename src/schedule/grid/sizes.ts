export const NAME_WIDTH = 96;
export const ROW_HEIGHT = 62;
export const HEAD_HEIGHT = 36;

const [NARROWEST, USUAL, WIDEST] = [88, 104, 120];

/** Where more days follow than there is room for, half a column shows at the edge, so that people scroll on. */
export function cellWidthFor(screenWidth: number, days: number): number {
  const room = screenWidth - NAME_WIDTH;
  if (days * NARROWEST <= room) return Math.min(WIDEST, Math.floor(room / days));
  return Math.floor(room / (Math.max(1, Math.round(room / USUAL - 0.5)) + 0.5));
}

export interface Columns {
  first: number;
  /** The one behind the last. */
  end: number;
}

const [AHEAD, STEP] = [2, 2];

/** The columns to render: those in view and a few beside them. They only change every other column. */
export function columnsAt(offset: number, screenWidth: number, cellWidth: number): Columns {
  const start = Math.floor(offset / cellWidth / STEP) * STEP;
  const inView = Math.ceil((screenWidth - NAME_WIDTH) / cellWidth);
  return { first: Math.max(0, start - AHEAD), end: start + STEP + inView + AHEAD };
}
