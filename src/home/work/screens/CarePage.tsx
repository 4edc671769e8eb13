/*
 * Fetches the address of a web page in the app's language and shows it in `PageScreen`, for two
 * routes that differ only in title and reported visit.
 */
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readText } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { usePageReport } from '@/ui/layout/usePageReport';
import { PageScreen } from '@/web/PageScreen';

const pages = {
  VaviZara: { title: 'mobile.module.home.functions.s010120', visit: 'VaviZara' },
  Purchase: { title: 'mobile.module.home.functions.s010220', visit: 'Love Purchase' },
};

/** The page on which the company looks after its people and offers its benefits. */
export default function CarePage({ navigation, route }: ScreenProps<'VaviZara' | 'Purchase'>) {
  const { title, visit } = pages[route.name];
  // Both routes load the same address, so the key is a constant null. `PageScreen` gets the whole
  // result, not just the text.
  const address = useLatest(null, {
    load: async (_, { tag }) => readText(await get(UrlCatalog.getVaviZaraURL(AppConfig.appLanguage), tag)),
  });
  usePageReport(visit);
  return <PageScreen address={address} navigation={navigation} title={t(title)} />;
}
