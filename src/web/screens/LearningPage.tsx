/*
 * Shows the learning platform at an address that is loaded when the screen opens, and asks for it
 * without caching.
 */
import { useEffect } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { PageScreen } from '../PageScreen';
import { learningAddress } from '../services/outsidePages';

export default function LearningPage({ navigation }: ScreenProps<'GeneralWebview'>) {
  const address = useLatest(null, { load: (_, { tag }) => learningAddress(tag) });
  // With the swipe off, the screen can't be closed past the back button, which first goes back
  // within the page.
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  return (
    <PageScreen
      address={address}
      headers={{ 'Cache-Control': 'no-cache' }}
      isAlwaysClosable
      navigation={navigation}
      title={t('mobile.module.home.functions.s010370')}
    />
  );
}
