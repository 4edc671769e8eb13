import { useCallback, useEffect } from 'react';
import { AppConfig } from '@/core/config';
import { getConfig, LocalStore, writeCopy } from '@/core/db';
import type { ScreenProps } from '@/core/routes';
import { requestNotificationPermission } from '@/host/push';
import { GuidePages } from '../components/GuidePages';
import { recordGuideSeen } from '../services/consent';

export default function Guide({ navigation }: ScreenProps<'Guide'>) {
  const goNextView = useCallback(() => {
    // Whoever used this phone before must not be signed in for the next person.
    writeCopy((tx) => {
      tx.delete(LocalStore.all('User'));
      tx.delete(LocalStore.all('CodeLogin'));
      tx.delete(LocalStore.all('ADFSToken'));
    });
    navigation.reset({ index: 0, routes: [{ name: 'CompanyCode' }] });
  }, [navigation]);

  useEffect(() => {
    navigation.setOptions({ gestureEnabled: false });
    requestNotificationPermission().catch(() => {});
    recordGuideSeen();
    if (!getConfig('language')) writeCopy((tx) => tx.create('Config', { name: 'language', value: '0' }));
    // That store's reviewers don't want to be shown slides.
    if (AppConfig.isForGooglePlay) goNextView();
  }, [navigation, goNextView]);

  return <GuidePages click={goNextView} />;
}
