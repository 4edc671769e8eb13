import type { LinkHost } from './types';

let tab: Window | null = null;
let origin = '';

export const openInBrowser: LinkHost['openInBrowser'] = async (address) => {
  tab = open(address, '_blank');
  if (!tab) throw new Error('the browser opened no tab');
  ({ origin } = new URL(address));
};

/** No address can open an app that is a page itself. The tab that it has opened sends that address as a message. */
export const onAppOpened: LinkHost['onAppOpened'] = (listener) => {
  const hear = (event: MessageEvent) => {
    const isFromTab = event.source !== null && event.source === tab && event.origin === origin;
    if (isFromTab && typeof event.data === 'string') listener(event.data);
  };
  addEventListener('message', hear);
  return () => removeEventListener('message', hear);
};

/** A page is started with such an address in its own: `?link=zarn://…`. */
let startAddress = new URLSearchParams(globalThis.location?.search).get('link') ?? undefined;

export const takeStartAddress: LinkHost['takeStartAddress'] = async () => {
  const address = startAddress;
  startAddress = undefined;
  return address;
};
