/*
 * Shows a web page below the app's own bar, which gets no scroll position and so stays folded and
 * without a title. The address is state, because a change of language may bring another one.
 */
import { useEffect, useState } from 'react';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { lazyComponent } from '@/ui/layout/lazy';
import { getHybridH5 } from '@/web';
import '../texts';
import { HomeNavBar } from './HomeNavBar';
import '../../texts';

const BridgePage = lazyComponent('BridgePage', async () => {
  const web = await import('@/web/components/BridgePage');
  return { default: web.BridgePage };
});

/** Several changes in a row load the page once. */
const SETTLE_MS = 500;

/**
 * A page without a title counts as none, and an empty address becomes undefined, so callers have
 * one case to check.
 */
export const homeAddress = (): string | undefined => {
  const page = getHybridH5({ component: 'HomePage' });
  return page?.title ? page.webUrl || undefined : undefined;
};

/** The tenant's own home page. */
export function H5HomePage({ address, navigation }: { address: string; navigation: Navigation }) {
  const [uri, setUri] = useState(address);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = on('changeLanguage', () => {
      clearTimeout(timer);
      // Changes at 0 and 300 ms lead to one look, at 800 ms. Where that finds no page, the present
      // address stays.
      timer = setTimeout(() => setUri((now) => homeAddress() ?? now), SETTLE_MS);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);
  return (
    <>
      <HomeNavBar />
      <BridgePage
        dissNavBar
        navigation={navigation}
        params={{ title: t('mobile.module.home.tab.home'), webUrl: uri }}
      />
    </>
  );
}
