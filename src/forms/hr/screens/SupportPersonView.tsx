/*
 * Lists people to choose from and hands the chosen one to the callback in the route's parameters.
 * A tap in the list and a choice on the search screen both end in `choose`.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { PersonList } from '../components/PersonList';
import { SearchLink } from '../components/SearchLink';
import type { SupportPerson } from '../services/StoreSupportService';
import '../texts';

export default function SupportPersonView({ navigation, route }: ScreenProps<'SupportPersonView'>) {
  const choose = (person: SupportPerson) => {
    route.params.personListCallBack(person);
    // The key ties the step back to this route, also when the search screen calls `choose`.
    navigation.goBack(route.key);
  };
  return (
    <Screen
      borderless
      ground="white"
      onBack={() => navigation.goBack()}
      scroll={false}
      title={t('mobile.module.storesupport.employeelist')}
      top={
        <SearchLink
          onPress={() => navigation.navigate('SearchSupportPersonView', { searchPersonListCallBack: choose })}
          text={t('mobile.module.storesupport.searchemployee')}
        />
      }
    >
      <PersonList onChoose={choose} search="" />
    </Screen>
  );
}
