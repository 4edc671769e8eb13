import { NavigationService } from '@/core/navigation';
import type { RouteName } from '@/core/routes';
import { getHybridH5, type H5PageRequest } from '@/web';

export const hasPage = (request: H5PageRequest) => Boolean(getHybridH5(request)?.webUrl);

/** Opens the web page that the tenant has for something, else the app's own screen if there is one. */
export function openPage(request: H5PageRequest, ownRoute?: RouteName): void {
  const page = getHybridH5(request);
  if (page?.webUrl) NavigationService.goToRouterName('BridgeWebView', page);
  else if (ownRoute) NavigationService.goToRouterName(ownRoute);
}
