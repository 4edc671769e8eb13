/*
 * Shows one page at an address that can be changed on the configuration screen, which reports back
 * through callbacks. The address is also the page's key, so a changed one mounts a fresh page.
 */
import { useState } from 'react';
import { settings } from '@/core/config';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { WebPage } from '@/web/WebPage';

const TITLE = 'WebView调试';

/** Any page, without the bridge and without the login. */
export default function WebViewDebug({ navigation }: ScreenProps<'view'>) {
  const [webUrl, setAddress] = useState(settings.testPageUrl);
  const configure = () =>
    navigation.navigate('DebugConfig', {
      webUrl,
      doneCallback: setAddress,
      // Sets the configured address again, whatever was chosen before.
      resetCallback: () => setAddress(settings.testPageUrl),
    });
  return (
    <Screen
      actions={[{ title: '配置', onPress: configure }]}
      onBack={navigation.goBack}
      scroll={false}
      title={TITLE}
    >
      <WebPage isPrivate key={webUrl} source={{ uri: webUrl }} title={TITLE} />
    </Screen>
  );
}
