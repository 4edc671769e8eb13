import type { ScreenProps } from '@/core/routes';
import { BridgePage } from '../components/BridgePage';

/** The window of a page that another page has opened. */
export default function OpenNewWebView({ navigation, route }: ScreenProps<'OpenNewWebView'>) {
  return <BridgePage kind="window" navigation={navigation} params={route.params} />;
}
