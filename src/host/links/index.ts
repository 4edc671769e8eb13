/*
 * Passes addresses between the app and the system through React Native's `Linking`.
 */
import { Linking } from 'react-native';
import type { LinkHost } from './types';

export const openInBrowser: LinkHost['openInBrowser'] = async (address) => {
  await Linking.openURL(address);
};

export const onAppOpened: LinkHost['onAppOpened'] = (listener) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};

let isStartTold = false;

export const takeStartAddress: LinkHost['takeStartAddress'] = async () => {
  if (isStartTold) return undefined;
  // Set before the wait, so that of two calls at the same time only the first gets the address.
  isStartTold = true;
  return (await Linking.getInitialURL()) ?? undefined;
};
