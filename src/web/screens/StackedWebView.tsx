import { useEffect } from 'react';
import { emit } from '@/core/events';
import type { ScreenProps } from '@/core/routes';
import { BridgePage } from '../components/BridgePage';

/** A page of the app's own services, over whatever is open. */
export default function StackedWebView({ navigation, route }: ScreenProps<'StackedWebView'>) {
  useEffect(() => () => emit('webviewClosed'), []);
  return <BridgePage isClosedByBackKey navigation={navigation} params={route.params} />;
}
