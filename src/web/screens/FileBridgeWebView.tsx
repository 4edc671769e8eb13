import { AppConfig } from '@/core/config';
import type { ScreenProps } from '@/core/routes';
import { BridgePage } from '../components/BridgePage';

/** A page that hands all it has to say to its opener. */
export default function FileBridgeWebView({ navigation, route }: ScreenProps<'FileBridgeWebView'>) {
  const { webUrl, ...params } = route.params;
  const address = webUrl.replace('#/', () => `&language=${AppConfig.appLanguage}#/`);
  return <BridgePage kind="file" navigation={navigation} params={{ ...params, webUrl: address }} />;
}
