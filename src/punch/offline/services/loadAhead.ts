import type { Ahead } from './loadAhead.types';

/** Phones have all code. */
export const loadAhead: Ahead['loadAhead'] = () => {};
