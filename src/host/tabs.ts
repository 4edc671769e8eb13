/*
 * Announces no work and finds none elsewhere, as if alone.
 */
import type { TabsHost } from './tabs.types';

export const startWork: TabsHost['startWork'] = () => () => {};

export const workElsewhere: TabsHost['workElsewhere'] = async () => new Set();
