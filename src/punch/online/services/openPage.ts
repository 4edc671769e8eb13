import { NavigationService } from '@/core/navigation';
import { getHybridH5, type H5PageRequest } from '@/web';

/** Opens the web page that the tenant has for something, else the app's own screen. */
export function openPage(request: H5PageRequest & { component: string }): void {
  const page = getHybridH5(request);
  if (page?.webUrl) NavigationService.goToUncheckedName('BridgeWebView', page);
  else NavigationService.goToUncheckedName(request.component);
}
