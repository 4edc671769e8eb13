/*
 * Shows the points programme in a web page, either its home or its explanation, depending on the
 * route name. The loaded address is given to `Screen`, which hands it to `WebPage` as `uri`.
 * Events of the page write to `visit`, and `back` reads it; it lives in a ref because its changes
 * need no redraw.
 */
import { useRef } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { pageLoginRecord } from '@/web/pageLoginRecord';
import { WebPage } from '@/web/WebPage';
import type { WebPageHandle } from '@/web/WebPage.types';
import { HOME, pointsPageAddress } from './pointsPages';
import '../texts';

/** The points programme's own pages. `WebPage` calls none but those of the opened origin. */
export default function IntegralViewH5({
  navigation,
  route,
}: ScreenProps<'IntegralViewH5' | 'IntegralExplainViewH5'>) {
  const isHome = route.name === 'IntegralViewH5';
  const address = useLatest({}, { load: () => pointsPageAddress(isHome ? HOME : 'integral-explain') });
  const page = useRef<WebPageHandle>(null);
  const visit = useRef({ canGoBack: false, isHandedOver: false }).current;
  // Only the home route steps back within the web page; the explanation closes at once.
  const back = () => (isHome && visit.canGoBack ? page.current?.goBack() : navigation.goBack());
  useOwnWayBack(navigation, back);

  const handOver = async () => {
    // Without a mounted page the call gives undefined, which counts as false, so the next message
    // tries again.
    visit.isHandedOver = (await page.current?.call('appLoginInfo', pageLoginRecord())) ?? false;
  };
  const title = t('mobile.module.mine.zarn.integral');
  return (
    <Screen ground="white" onBack={back} scroll={false} state={address} title={title}>
      {(uri) => (
        <WebPage
          onLoadEnd={handOver}
          onMessage={(message) => {
            if (message === 'home') visit.canGoBack = false;
            // In a browser a page can only be called once it has spoken.
            if (!visit.isHandedOver) void handOver();
          }}
          onNavigate={(shown) => {
            // An address ending in `#/zarn-integral` gives false, so going back leaves the screen;
            // a page without that text gives true.
            visit.canGoBack = !shown.includes(HOME);
          }}
          ref={page}
          source={{ uri }}
          title={title}
        />
      )}
    </Screen>
  );
}
