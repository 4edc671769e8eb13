import type { ScreenProps } from '@/core/routes';
import { BridgePage } from '../components/BridgePage';

/** A page that knows who is signed in and asks nothing of the app. */
export default function PlainBridgeWebPage({ navigation, route }: ScreenProps<'PlainBridgeWebPage'>) {
  return <BridgePage kind="plain" navigation={navigation} params={route.params} />;
}
