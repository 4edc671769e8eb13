/*
 * Passes the route's parameters to `BridgePage` unchanged and names no special `kind`.
 */
import type { ScreenProps } from '@/core/routes';
import { BridgePage } from '../components/BridgePage';

export default function BridgeWebView({ navigation, route }: ScreenProps<'BridgeWebView'>) {
  return <BridgePage navigation={navigation} params={route.params} />;
}
