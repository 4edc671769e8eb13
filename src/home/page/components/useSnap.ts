import type { UseSnap } from './useSnap.types';

/** Phones do it themselves, by `snapToOffsets`. */
export const useSnap: UseSnap = () => () => {};
