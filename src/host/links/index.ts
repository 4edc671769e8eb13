import { Linking } from 'react-native';
import type { LinkHost } from './types';

export const openInBrowser: LinkHost['openInBrowser'] = async (address) => {
  await Linking.openURL(address);
};

export const onAppOpened: LinkHost['onAppOpened'] = (listener) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
