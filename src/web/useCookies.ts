import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { forgetCookies, setCookies } from '@/host/cookies';
import type { WebPageProps } from './WebPage.types';

/** A page is shown without its login rather than not at all. */
const PATIENCE_MS = 3000;

/**
 * Its first answer may depend on the cookies, so a page waits for them, also when it begins anew: the phone may have
 * lost them, or one that was open over it still be giving them back. Addresses that it visits go to `visited`.
 */
export function useCookies(
  { cookies = [], cookiesAfter, isPrivate }: WebPageProps,
  opened: string,
  run: number,
) {
  // An iPhone's private page has a store of its own. Android's would remove the cookies of the pages below.
  const forgets = isPrivate && Platform.OS === 'android';
  const visited = useRef(new Set([opened])).current;
  const [prepared, setPrepared] = useState<number>();
  const isReady = prepared === run || (cookies.length === 0 && (!forgets || run > 0));

  const prepare = useEffectEvent(() => (forgets ? forgetCookies([opened]) : setCookies(opened, cookies)));
  useEffect(() => {
    if (isReady) return;
    // The store may answer an earlier run after this one.
    const load = () => setPrepared((last = run) => Math.max(last, run));
    const timer = setTimeout(load, PATIENCE_MS);
    prepare().then(load, load);
    return () => clearTimeout(timer);
  }, [isReady, run]);

  const leave = useEffectEvent(() => {
    if (forgets) forgetCookies([...visited]).catch(() => {});
    const after = cookiesAfter?.() ?? [];
    if (after.length > 0) setCookies(opened, after).catch(() => {});
  });
  useEffect(() => () => leave(), []);
  return { isReady, visited };
}
