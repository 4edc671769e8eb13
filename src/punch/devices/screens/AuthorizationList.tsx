/*
 * Lists the person's authorizations and opens the one pressed. Its remaining time is fetched
 * first: with none left, the list closes with an error; otherwise the authorization goes into
 * `TempAuthSession` and the time to the next screen.
 */
import { useEffect } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { ABORT } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { showMessage } from '@/ui/overlays/message';
import { NotificationCard } from '../components/NotificationCard';
import { type Authorization, getAuthorizations, getTimeLeft } from '../services/authorizations';
import { TempAuthSession } from '../services/TempAuthSession';
import '../texts';

export default function AuthorizationList({ navigation, route }: ScreenProps<'AuthorizationType'>) {
  const { onLoadNotificationMessage } = route.params ?? {};
  const list = useLatest(null, { load: (_, { tag }) => getAuthorizations(tag) });
  const { run } = useSubmit();
  useEffect(() => () => ABORT('setTokenTime'), []);

  const open = async (authorization: Authorization) => {
    // The callback runs whether the request succeeds or fails, and `finally` accepts it being
    // absent. After a failure the error goes on to `run`, and none of the steps below happen.
    const left = await getTimeLeft(authorization).finally(onLoadNotificationMessage);
    if (!left) {
      navigation.goBack();
      return showMessage('error', t('mobile.module.notification.notitokentime'));
    }
    // Has to come before the navigation, because `TemporaryAuth` shows the devices of the
    // authorization held in the session.
    TempAuthSession.setTokenInfo(authorization);
    navigation.navigate('TemporaryAuth', left);
  };
  const settings = {
    title: t('mobile.module.webview.noticesettings'),
    icon: 'token_more',
    // Opens the notice settings for this one kind of notice, picked by its `agentID`.
    onPress: () => navigation.navigate('NoticeNewSetting', { agentID: 'tempAuthor' }),
  };
  return (
    <Screen
      actions={[settings]}
      empty={{ title: t('mobile.module.temporaryauth.none') }}
      onBack={navigation.goBack}
      onRefresh={list.reload}
      state={list}
      title={t('mobile.module.temporaryauth.entry.title')}
      top={<WatermarkOverlay />}
    >
      {(authorizations) =>
        authorizations.map((one) => (
          <NotificationCard
            authorization={one}
            key={one.token}
            onPress={() => one.token && run(() => open(one))}
          />
        ))
      }
    </Screen>
  );
}
