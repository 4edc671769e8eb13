/*
 * Keeps the icon's number in memory; while `refuses` is set, a change rejects and the number
 * stays.
 */
import type { AppIconHost } from './types';

export const homeScreen = { icon: 0, refuses: false };

export const getAPPicon: AppIconHost['getAPPicon'] = async () => homeScreen.icon;

export const changeIcon: AppIconHost['changeIcon'] = async (type) => {
  if (homeScreen.refuses) throw new Error('Refused');
  homeScreen.icon = type;
};
