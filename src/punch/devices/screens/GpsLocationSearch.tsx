/*
 * Searches for places by keyword and hands the chosen one back to the screen that opened it. The
 * text being typed and the submitted keyword are separate states, so only a submit starts a new
 * search.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { searchLocationByAmap } from '@/host/places';
import type { Place } from '@/host/places/types';
import { SearchField } from '@/ui/controls/SearchField';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import '../texts';

export default function GpsLocationSearch({ navigation, route }: ScreenProps<'GpsLocationSearch'>) {
  const { city, callBack } = route.params;
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');
  // An empty keyword gives an empty list without a request. The empty state then shows the hint,
  // whereas a keyword without results shows that nothing was found.
  const found = useLatest(keyword, {
    load: async () => (keyword ? searchLocationByAmap(keyword, city) : []),
  });
  // The caller gets the place and the keyword that found it before the screen goes back.
  const choose = (place: Place) => {
    callBack(place, keyword);
    navigation.goBack();
  };
  // Each row's key joins coordinates and name, so two places at one spot but with different names
  // remain distinct.
  return (
    <Screen
      borderless
      empty={{
        picture: 'location',
        title: t(
          keyword ? 'mobile.module.forgetpwd.nosearchresult' : 'mobile.module.temporaryauth.gps.searchhint',
        ),
      }}
      onBack={navigation.goBack}
      state={found}
      title={t('mobile.module.workhourreport.search')}
      top={<SearchField autoFocus onChangeText={setText} onSubmit={setKeyword} value={text} />}
    >
      {(places) => (
        <Section>
          {places.map((place) => (
            <ListRow
              key={`${place.lng} ${place.lat} ${place.name}`}
              onPress={() => choose(place)}
              subtitle={place.address}
              title={place.name}
            />
          ))}
        </Section>
      )}
    </Screen>
  );
}
