/*
 * Turns icon numbers into the names of alternate icons and back, loading the icon library only
 * when asked.
 */
import type { AppIconHost } from './types';

// The names are those of plugins/withAlternateIcons.js.
export const getAPPicon: AppIconHost['getAPPicon'] = async () => {
  const { getAppIconName } = await import('expo-alternate-app-icons');
  // "switchicon3" gives 3; no name gives 0.
  return Number(getAppIconName()?.replace('switchicon', '') ?? 0);
};

export const changeIcon: AppIconHost['changeIcon'] = async (type) => {
  const { setAlternateAppIcon } = await import('expo-alternate-app-icons');
  await setAlternateAppIcon(type === 0 ? null : `switchicon${type}`);
};
