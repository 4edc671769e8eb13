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

/** The first column in view, or the one before it, so that it changes only every other column. */
export const columnAt = (offset: number, cellWidth: number): number =>
  Math.floor(offset / cellWidth / STEP) * STEP;

/** The columns to render: those in view and a few beside them. */
export function columnsFrom(column: number, screenWidth: number, cellWidth: number): Columns {
  const inView = Math.ceil((screenWidth - NAME_WIDTH) / cellWidth);
  return { first: Math.max(0, column - AHEAD), end: column + STEP + inView + AHEAD };
}
