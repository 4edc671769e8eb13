/*
 * Searches plain entries, with case and spaces counting, and reports both a choice and the closing
 * of the page.
 */
import { useEffect } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { SearchPage } from '../SearchPage';

export default function SearchDataView({ navigation, route: { params } }: ScreenProps<'SearchDataView'>) {
  const onClosed = params?.onClosed;
  // Returned as the effect's cleanup, so it runs on unmount however the page is left. After a
  // choice, `pickOrSearch` has already resolved and ignores it.
  useEffect(() => onClosed, [onClosed]);
  return (
    <SearchPage
      emptyTitle={t('mobile.module.forgetpwd.nosearchresult')}
      entries={params?.searchData ?? []}
      matches={(entry, query) => entry.includes(query)}
      onChoose={(entry, position) =>
        params.searchPersonListCallBack?.(entry, params.rowID, params.fieldSelect, position)
      }
      onClose={() => navigation.goBack()}
      title={params?.title}
    />
  );
}
