const MOST = 0.25;

/** The beauty filter lightens the picture, the camera's as well as the one that was taken. From 0 to 1. */
export const beautyFilter = (level = 0) =>
  level > 0 ? { filter: `brightness(${1 + level * MOST})` } : undefined;
