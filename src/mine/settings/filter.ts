import { LocalStore } from '@/core/db';

/** The camera filter is marked as new until its screen has been opened. */
export const isFilterUnseen = (): boolean => !LocalStore.first('FilterLevel');

/** In tenths, which add up exactly. */
export const filterSteps = (): number => Math.round((LocalStore.first('FilterLevel')?.level ?? 0) * 10);

export function saveFilter(steps: number): void {
  LocalStore.write((tx) => tx.upsert('FilterLevel', {}, { level: steps / 10 }));
}
