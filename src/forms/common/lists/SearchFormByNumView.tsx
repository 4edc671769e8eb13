/*
 * Feeds a search page with the forms found for the typed word, within the query that came as route
 * params, and opens a tapped one as 'mine'.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { detailParamsFor } from '../cards/detailParamsFor';
import { FormSearchPage } from './FormSearchPage';
import { searchFormByFormNum } from './myFormsService';

export default function SearchFormByNumView({
  navigation,
  route,
}: ScreenProps<'SearchFormByNumView' | 'SearchFormByNumViewNew'>) {
  // Two routes share this component, so the route's name picks both the page variant and the
  // matching detail route.
  const isClient = route.name === 'SearchFormByNumViewNew';
  return (
    <FormSearchPage
      onBack={() => navigation.goBack()}
      onOpen={(item) =>
        navigation.navigate(isClient ? 'FormDetailTqvNewUi' : 'FormDetailUi', detailParamsFor(item, 'mine'))
      }
      placeholder={t('mobile.module.workhourreport.search')}
      search={(word, cursor, tag) => searchFormByFormNum(route.params, word, cursor, tag)}
      variant={isClient ? 'large' : 'regular'}
    />
  );
}
