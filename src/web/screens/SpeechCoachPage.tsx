import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { t } from '@/core/i18n';
import { readJson, readRecord } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { PageScreen } from '../PageScreen';
import { coachAddress } from '../services/outsidePages';
import type { WebPageHandle } from '../WebPage.types';
import '../texts';

/** An outside service that talks with the person. It is silent while the app is in the background. */
export default function SpeechCoachPage({ navigation, route }: ScreenProps<'VavOzoAIWebView'>) {
  const { title = '', webUrl } = route.params ?? {};
  const page = useRef<WebPageHandle>(null);
  useEffect(() => {
    const changes = AppState.addEventListener('change', (state) => {
      if (state === 'background' || state === 'active') page.current?.setPaused(state === 'background');
    });
    return () => changes.remove();
  }, []);
  // The page lives on while the screen slides out.
  useEffect(() => navigation.addListener('beforeRemove', () => page.current?.setPaused(true)), [navigation]);
  return (
    <PageScreen
      address={coachAddress(webUrl)}
      empty={{ title: t('mobile.module.flexi.nocigured') }}
      isAlwaysClosable
      isPrivate
      navigation={navigation}
      onMessage={(message) => readRecord(readJson(message)).zarn === 'CLOSE_WEBVIEW' && navigation.goBack()}
      pageRef={page}
      title={title}
    />
  );
}
