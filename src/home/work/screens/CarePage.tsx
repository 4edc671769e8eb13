import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsFacade } from '@/core/analytics';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { ABORT, get, type RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import type { ScreenProps } from '@/core/routes';
import { dispatch, useRootState } from '@/core/store';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { PageNote } from '@/ui/layout/PageNote';
import { LoadingManager } from '@/ui/overlays/loading';
import '@/ui/media/pictures';
import { vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import type { WebPageHandle } from '@/web/WebPage.types';
import '../../texts';

const TAG = 'getVaviZaraURL';
const getVaviZaraURL = () => get<string>(UrlCatalog.getVaviZaraURL(AppConfig.appLanguage), TAG);

const loadFailed = (value: boolean) => dispatch({ type: 'LOAD_FAILED', value });
const setLoaded = (value: boolean) => dispatch({ type: 'LOADED', value });
const canGoBackNow = (value: boolean) => dispatch({ type: 'CAN_GO_BACK', value });

/** A web page that begins to load would hold up the screen on its way in. */
const OPENING_MS = 200;

/** The page on which the company looks after its people. */
export default function CarePage({ navigation }: ScreenProps<'VaviZara'>) {
  const { isLoadFailed, loaded, canGoBack } = useRootState((state) => state.rootReducer.vaviZaraReducer);
  const [vaviZaraUrl, setUrl] = useState('');
  const page = useRef<WebPageHandle>(null);
  const title = t('mobile.module.home.functions.s010120');

  const load = useCallback(() => {
    loadFailed(false);
    getVaviZaraURL().then(
      (address) => (address ? setUrl(address) : loadFailed(true)),
      (error: RequestError) => error.aborted || loadFailed(true),
    );
  }, []);

  useLayoutEffect(() => {
    AnalyticsFacade.onPageBegin('VaviZara');
    // What the last visit left there.
    setLoaded(false);
    canGoBackNow(false);
    load();
    const opened = setTimeout(() => setLoaded(true), OPENING_MS);
    return () => {
      clearTimeout(opened);
      // A late failure would show on the next visit.
      ABORT(TAG);
      AnalyticsFacade.onPageEnd('VaviZara');
      LoadingManager.stop();
    };
  }, [load]);

  const { bottom } = useInsets();
  const close = () => navigation.goBack();
  const goBack = () => (canGoBack && !isLoadFailed ? page.current?.goBack() : close());
  const fail = () => {
    loadFailed(true);
    LoadingManager.done();
  };

  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <Header onBack={goBack} onClose={canGoBack ? close : undefined} title={title} />
      {isLoadFailed ? (
        <PageNote
          button={t('mobile.module.vavizara.errorbuttontitle')}
          onPress={() => (vaviZaraUrl ? loadFailed(false) : load())}
          picture="network_error"
          text={t('mobile.module.vavizara.errortitle')}
        />
      ) : (
        loaded &&
        vaviZaraUrl !== '' && (
          <WebPage
            onError={fail}
            onHistory={canGoBackNow}
            onLoadEnd={() => LoadingManager.done()}
            onLoadStart={() => LoadingManager.start()}
            ref={page}
            source={{ uri: vaviZaraUrl }}
            title={title}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: vars.$main_page_bg_color } });
