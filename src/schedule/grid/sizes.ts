export const NAME_WIDTH = 96;
export const CELL_WIDTH = 98;
export const ROW_HEIGHT = 62;
export const HEAD_HEIGHT = 36;
