/*
 * Searches a list of codes, ignoring case and outer spaces, and answers with the code and its
 * place among the matches.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { SearchPage } from '../SearchPage';

export default function CodeSearchListView({
  navigation,
  route: { params },
}: ScreenProps<'CodeSearchListView'>) {
  // With A1, B1, B2 and the query "b", B2 is reported with index 1.
  return (
    <SearchPage
      emptyTitle={t('mobile.module.common.empty')}
      entries={params?.data ?? []}
      matches={(code, query) => code.toLowerCase().includes(query.trim().toLowerCase())}
      onChoose={(code, _, index) => params.callback?.(code, index)}
      onClose={() => navigation.goBack()}
      title={params?.title}
    />
  );
}
