import { useEffect, useState } from 'react';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { getHybridH5 } from '@/web';
import { WebPage } from '@/web/WebPage';
import '../texts';
import { HomeNavBar } from './HomeNavBar';

/** Several changes in a row load the page once. */
const SETTLE_MS = 500;

export const homeAddress = (): string | undefined => {
  const page = getHybridH5({ component: 'HomePage' });
  return page?.title ? page.webUrl || undefined : undefined;
};

/** The tenant's own home page. */
export function H5HomePage({ address }: { address: string }) {
  const [uri, setUri] = useState(address);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = on('changeLanguage', () => {
      clearTimeout(timer);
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
      <WebPage source={{ uri }} title={t('mobile.module.home.tab.home')} />
    </>
  );
}
