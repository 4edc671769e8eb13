import { useState } from 'react';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { BridgePage } from '../components/BridgePage';
import { getHybridH5, getTitle } from '../hybridH5';
import type { HostedRoute } from '../routes';
import '../texts';

function linkOf(component: HostedRoute) {
  if (component !== 'HealthPunchView')
    return getHybridH5({ component }) ?? { title: getTitle(component), webUrl: '' };
  return { title: t('mobile.module.webview.health'), webUrl: AppConfig.healthH5 };
}

/** A feature that only exists as a web page. */
export default function HostedPage({ navigation, route }: ScreenProps<HostedRoute>) {
  // Each link has a random part: another one would load the page anew.
  const [link] = useState(() => linkOf(route.name));
  if (link.webUrl) return <BridgePage navigation={navigation} params={link} />;
  return (
    <Screen onBack={navigation.goBack} title={link.title}>
      <EmptyState title={t('mobile.module.flexi.nocigured')} />
    </Screen>
  );
}
