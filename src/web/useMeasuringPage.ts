import { useEffect, useRef, useState } from 'react';
import { fieldsOf, readJson } from '@/core/read';
import { openInBrowser } from '@/host/links';
import { cleanHtml } from './cleanHtml';
import type { WebPageHandle } from './WebPage.types';

/** Where the links of a text may lead. */
export const LINKS = /^(https?:\/\/|mailto:|tel:)/i;
const HIGHEST = 3000;
const PATIENCE_MS = 4000;

/** iPhones may deliver it percent-encoded twice. */
function decoded(message: string): string {
  try {
    return message.startsWith('%') ? decodeURIComponent(decodeURIComponent(message)) : message;
  } catch {
    return '';
  }
}

/** What a message of the page may make the app do. */
export function readPageMessage(
  message: string,
  links = LINKS,
  highest = HIGHEST,
): { link?: string; height?: number } {
  const told = fieldsOf(readJson(decoded(message)));
  if (told.text('type') === 'url') return links.test(told.text('data')) ? { link: told.text('data') } : {};
  const height = told.number('data');
  return height !== undefined && height > 0 ? { height: Math.min(height, highest) } : {};
}

/** Talks with the back end's page that lays out a text and reports its height. `pageProps` go to its `WebPage`. */
export function useMeasuringPage(text: string, links?: RegExp, highest?: number) {
  const ref = useRef<WebPageHandle>(null);
  const isHandedOver = useRef(false);
  const [height, setHeight] = useState(0);
  const [hasFailed, setFailed] = useState(false);

  // The text matters more than its layout.
  useEffect(() => {
    const timer = setTimeout(() => isHandedOver.current || setFailed(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  // In a browser a page can only be called once it has spoken, which may be after it has loaded.
  async function handOver() {
    if (isHandedOver.current) return;
    if (await ref.current?.call('setText', cleanHtml(text))) isHandedOver.current = true;
  }

  const pageProps = {
    ref,
    onError: () => setFailed(true),
    onLoadStart() {
      isHandedOver.current = false;
    },
    onLoadEnd: handOver,
    onMessage(message: string) {
      const told = readPageMessage(message, links, highest);
      if (told.link) openInBrowser(told.link).catch(() => {});
      else if (told.height) setHeight(told.height);
      else void handOver();
    },
  };
  return { height, hasFailed, pageProps };
}
