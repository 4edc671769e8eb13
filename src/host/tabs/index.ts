/*
 * Ending work does nothing here, and the set stays empty.
 */
import type { TabsHost } from './types';

export const startWork: TabsHost['startWork'] = () => () => {};

export const workElsewhere: TabsHost['workElsewhere'] = async () => new Set();
