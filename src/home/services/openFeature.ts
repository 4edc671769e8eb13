import { Linking } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { appRecordLog } from '@/core/log';
import { getAuthentication } from '@/core/modules';
import { NavigationService } from '@/core/navigation';
import type { PlatformModule } from '@/core/session';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { needsPassAccount } from '@/wallet';
import { getHybridH5 } from '@/web';
import { getBadge } from './badges';
import { type Feature, findFeature, labelOf, routeOf } from './features';
import { handOffLogin } from './timeCard';

/** Where a feature leads: to a route of this app, or to another app on the phone. */
type FeatureWay = { route: string; params: object } | { app: string };

/** Screens that have a newer version. */
const cloudRoutes: Readonly<Record<string, string | undefined>> = {
  DirectorApprove: 'VerifyCloud',
  LeaveApply: 'LeaveApplyCloud',
  MyAbnormalList: 'MyAbnormalListCloud',
  MyForms: 'MyFormsCloud',
  OnBusiness: 'OnBusinessCloud',
  OvertimeApply: 'OvertimeApplyCloud',
};

/** Pages on which things are settled that have a badge. */
const settling = ['VerifyCloud', 'PersonnelVerifyH5', 'Shoplists'];

/** One customer's HR system has an app of its own. */
const successFactors = 'bizx://?urlType=deeplink&deeplinkType=launchApp';

/** Something was settled there: fewer things wait, and there may be a message about it. */
const listCallBack = () => emit('REFRESH_CORNER_EVENT', true);

const bridge = (page: { title: string; webUrl: string }, isRefreshBack?: boolean): FeatureWay => ({
  route: 'BridgeWebView',
  params: { ...page, listCallBack, ...(isRefreshBack && { isRefreshBack }) },
});

function standardWay(feature: Feature): FeatureWay | undefined {
  const { Id: componentId, Name, component } = feature;
  const route = component && (cloudRoutes[component] ?? component);
  if (route === 'S010501') return { app: successFactors };
  const { title, webUrl } = getHybridH5({ ...feature, component: route }) ?? {};
  if (webUrl)
    return bridge({ title: title || Name, webUrl }, route !== undefined && settling.includes(route));
  const needToSignQty = getBadge('S010070');
  return route ? { route, params: { componentId, itemData: feature, needToSignQty } } : undefined;
}

export function platformWay({
  code,
  name,
  homeUrl,
  authorizationType,
}: PlatformModule): FeatureWay | undefined {
  if (!homeUrl) return undefined;
  const page = { title: labelOf(name), webUrl: homeUrl };
  const { app, h5_inner, h5_spm, h5_magicschool, h5_submitattendance, app_external } = getAuthentication();
  switch (authorizationType) {
    case app:
      return { route: homeUrl, params: {} };
    case h5_inner:
      // The speech coach wants its address as it stands.
      if (code === 'S010593') return { route: 'VavOzoAIWebView', params: page };
      return bridge({ ...page, webUrl: getHybridH5({ homeUrl })?.webUrl ?? homeUrl }, true);
    case h5_spm:
      return { route: 'PDPWebView', params: page };
    case h5_magicschool:
      return { route: 'GeneralWebview', params: {} };
    case h5_submitattendance:
      return bridge(page);
    case app_external:
      return { app: homeUrl };
    default:
      return undefined;
  }
}

const notHere = () => showMessage('warning', t('mobile.app.route.missing'));

/**
 * Opens a feature, also by its module code: a screen of the app, a web page or another app, as the tenant has it.
 * `modalWithMessage` says that the other app isn't on this phone.
 */
export function openFeature(which: Feature | string, modalWithMessage = notHere): void {
  const code = typeof which === 'string' ? which : which.Id;
  const feature =
    typeof which === 'string'
      ? (findFeature(code) ?? { Id: code, Name: '', component: routeOf(code) })
      : which;
  appRecordLog('modules', `点击的九宫格模块: ${code}`);

  const way = feature.module ? platformWay(feature.module) : standardWay(feature);
  if (!way) notHere();
  else if ('app' in way) Linking.openURL(way.app).catch(modalWithMessage);
  else {
    const open = () => NavigationService.goToUncheckedName(way.route, way.params);
    if (way.route === 'BridgeWebView' && needsPassAccount(code)) {
      NavigationService.goToRouterName('FlexiBindPhone', { callback: open });
    } else if (way.route === 'AttendanceTimeCard') {
      // Without its login that page shows nothing, or somebody else's card.
      withLoading(handOffLogin).then(open, () => showMessage('error', t('mobile.module.network.10000error')));
    } else open();
  }
}
