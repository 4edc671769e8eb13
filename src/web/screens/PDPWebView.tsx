/*
 * Opens a performance page, either at a ready address or at one built from a module code, and
 * passes it the session by a call. The code comes from the route: `PDPWebView` brings its own, the
 * other routes have a fixed one. A ready address wins over the code, for the address as well as
 * for the title.
 */
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { isSessionOver } from '@/core/session/records';
import { AlertManager } from '@/ui/overlays/alert';
import { PageScreen } from '../PageScreen';
import { performanceAddress, startUpRecord } from '../services/performancePages';
import { isTrustedPage } from '../services/trust';
import '../texts';

/** Older routes, each fixed to one page. */
const fixedCodes = {
  SpmCommissionPage: 's010180',
  SpmDynamicListPage: 's010420',
  SpmIndividualPerformancePage: 's010200',
  SpmTeamPerformancePage: 's010190',
  SpmTargetSettingPage: 's010390',
};

/** A page of the tenant's performance systems, or any page by its address. */
export default function PDPWebView({
  navigation,
  route,
}: ScreenProps<'PDPWebView' | keyof typeof fixedCodes>) {
  const { webUrl, title = '', componentId = '' } = route.params ?? {};
  // The codes and text keys are in lower case, so `S010420` from a caller becomes `s010420`.
  const code = route.name === 'PDPWebView' ? componentId.toLowerCase() : fixedCodes[route.name];
  const address = webUrl || performanceAddress(code);
  const { language, ...withoutLanguage } = startUpRecord();
  // The dynamic list is the one page whose record goes without the language.
  const record = route.name === 'SpmDynamicListPage' ? withoutLanguage : startUpRecord();

  // On the routes that listen, the bare text `false` closes the screen. Then either the app is
  // relaunched, if the session is over, or an alert is shown.
  const hear = (message: string) => {
    const hearsExpiry = route.name !== 'PDPWebView' && route.name !== 'SpmCommissionPage';
    if (message !== 'false' || !hearsExpiry) return;
    navigation.goBack();
    if (isSessionOver()) emit('reLaunch');
    else AlertManager.show();
  };
  return (
    <PageScreen
      address={address}
      empty={{ title: t('mobile.module.spm.internet_err') }}
      navigation={navigation}
      onMessage={hear}
      // An address that only a message or a link brings gets no session.
      startUp={!webUrl || isTrustedPage(webUrl) ? { call: 'ZARN_SPM.onLoad', record } : undefined}
      title={webUrl || !code ? title : t(`mobile.module.home.functions.${code}`)}
    />
  );
}
