/*
 * Searches persons by a word, which `SearchPage` passes on to `PersonList`. A choice goes straight
 * to the route's callback, which also has to close the page.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { PersonList } from '../components/PersonList';
import { SearchPage } from '../components/SearchPage';
import '../texts';

export default function SearchSupportPersonView({
  navigation,
  route,
}: ScreenProps<'SearchSupportPersonView'>) {
  return (
    <SearchPage
      onClose={() => navigation.goBack()}
      placeholder={t('mobile.module.storesupport.searchemployee')}
      title={t('mobile.module.storesupport.employeelist')}
    >
      {(word) => <PersonList onChoose={route.params.searchPersonListCallBack} search={word} />}
    </SearchPage>
  );
}
