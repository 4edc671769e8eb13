import type { ScreenProps } from '@/core/routes';
import { useLocationService } from '@/core/useLocationService';
import { BridgePage } from '../components/BridgePage';

/** The window of a page that another page has opened. */
export default function OpenNewWebView({ navigation, route }: ScreenProps<'OpenNewWebView'>) {
  // Such windows ask for the position, and shouldn't wait for the first one.
  useLocationService();
  return <BridgePage kind="window" navigation={navigation} params={route.params} />;
}
