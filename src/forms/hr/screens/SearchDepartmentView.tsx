/*
 * Searches units by a word and reports the pressed one through the route's callback. `SearchPage`
 * supplies the word and `UnitList` the rows. Choosing does not close the page here: the callback
 * has to do that, and `onClose` only goes back without a choice.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ListRow } from '@/ui/lists/ListRow';
import { SearchPage } from '../components/SearchPage';
import { UnitList } from '../components/UnitList';
import { type SupportUnit, unitTitle } from '../services/StoreSupportService';
import '../texts';

export default function SearchDepartmentView({ navigation, route }: ScreenProps<'SearchDepartmentView'>) {
  const renderRow = (unit: SupportUnit) => (
    <ListRow
      arrow={false}
      onPress={() => route.params.searchDepartmentCallBack(unit)}
      title={unitTitle(unit)}
    />
  );
  return (
    <SearchPage
      onClose={() => navigation.goBack()}
      placeholder={t('mobile.module.storesupport.searchdepartment')}
      title={t('mobile.module.mine.account.depart')}
    >
      {(word) => <UnitList renderRow={renderRow} search={word} />}
    </SearchPage>
  );
}
