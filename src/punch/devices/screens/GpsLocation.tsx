/*
 * Finds a position through a chain of loads: findFix locates the phone, describeFix adds an
 * address to that fix, and placesAt lists places around the centre. The centre is the spot the
 * user moved to or, failing that, the fix. The ticked row decides which place is chosen, and
 * confirming hands that place to the caller.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { useLocationService } from '@/core/useLocationService';
import type { Place, Position } from '@/host/places/types';
import { Button } from '@/ui/controls/Button';
import { LoadingState } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { vars } from '@/ui/theme';
import { LocationMapView } from '../map/LocationMapView';
import { describeFix, findFix, placesAt } from '../services/whereabouts';
import '../texts';

/**
 * Only gives the map something to show. It is not part of centre or chosen, so it can't be
 * confirmed as a position.
 */
const nowhere = { lng: AppConfig.defaultAddress.longitude, lat: AppConfig.defaultAddress.latitude };

/** Picks a position: where the phone is, a place nearby, a search result, or any spot on the map. */
export default function GpsLocation({ navigation, route }: ScreenProps<'GpsLocation'>) {
  const { title, editCallback } = route.params;
  useLocationService();
  const { data: fix, isLoading: isLocating } = useLatest(null, { load: findFix });
  const { data: described } = useLatest(fix, { load: (found, { tag }) => describeFix(found, tag) });
  const [movedTo, setMovedTo] = useState<Position>();
  // Either an index into places or 'here' for the phone's own row. It starts at the first place in
  // the list.
  const [ticked, setTicked] = useState<number | 'here'>(0);

  // The fix's own address comes first. If that is empty, the described one is used, and until it
  // has arrived the address is ''.
  const here: Place | undefined = fix && {
    lng: fix.lng,
    lat: fix.lat,
    name: t('mobile.module.temporaryauth.gps.here'),
    address: fix.address || (described?.address ?? ''),
  };
  const centre = movedTo ?? (here && { lng: here.lng, lat: here.lat });
  const { data: places } = useLatest(centre, {
    load: (pin, { tag }) => placesAt(pin, t('mobile.module.temporaryauth.gps.pin'), tag, fix),
  });
  const chosen = ticked === 'here' ? here : places?.[ticked];

  // Without a position the centre falls back to the fix. The row returns to 0 because an old index
  // would point into a different list. Only the coordinates are kept, so after a search the ticked
  // row is the first place that placesAt gives for that spot.
  const moveTo = (position: Position | undefined, row: typeof ticked = 0) => {
    setMovedTo(position && { lng: position.lng, lat: position.lat });
    setTicked(row);
  };
  // The province narrows the search, or '' while it is unknown.
  const search = () =>
    navigation.navigate('GpsLocationSearch', {
      city: described?.province ?? '',
      callBack: (place) => moveTo(place),
    });
  // Mind the order: editCallback takes latitude before longitude.
  const take = () => {
    if (!chosen) return;
    editCallback?.(chosen.address, chosen.lat, chosen.lng);
    navigation.goBack();
  };
  // The key is both React's key and the value compared with ticked; 'here' can't clash with an
  // index.
  const row = (place: Place, key: typeof ticked, onPress: () => void) => (
    <ListRow
      checked={ticked === key}
      key={key}
      mark="radio"
      onPress={onPress}
      subtitle={place.address}
      title={place.name}
    />
  );

  // The spinner gives way as soon as a spot is picked, even if locating still runs. Ticking a
  // nearby place moves the map's position but not the centre, so the list stays as it is.
  return (
    <Screen
      actions={[{ title: t('mobile.module.common.ok'), onPress: take, disabled: !chosen }]}
      onBack={navigation.goBack}
      scroll={false}
      title={title}
    >
      <Button
        icon="search"
        onPress={search}
        size="small"
        style={styles.search}
        title={t('mobile.module.workhourreport.search')}
        variant="secondary"
      />
      {isLocating && !movedTo ? (
        <LoadingState />
      ) : (
        <>
          <LocationMapView onMove={moveTo} position={chosen ?? centre ?? nowhere} style={styles.map} />
          <ScrollView contentContainerStyle={styles.rows}>
            {!centre && <Notice text={t('mobile.module.temporaryauth.gps.nofix')} />}
            <Section>
              {here && row(here, 'here', () => moveTo(undefined, 'here'))}
              {places?.map((place, index) => row(place, index, () => setTicked(index)))}
            </Section>
          </ScrollView>
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: {
    marginVertical: 8,
    marginHorizontal: vars.$page_horizontal_space,
    backgroundColor: vars.$G_color_white,
  },
  map: { height: 270 },
  rows: { paddingBottom: 48 },
});
