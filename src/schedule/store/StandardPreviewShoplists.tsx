/*
 * Lets the user find a store and open its schedule preview. The stores are loaded once as a single
 * page and filtered on the device, so typing sends no request. The loaded rows stay untouched in
 * the paged state; only a filtered copy reaches the list.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { SearchField } from '@/ui/controls/SearchField';
import { DividerLine } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { ListRow } from '@/ui/lists/ListRow';
import { PagedList } from '@/ui/lists/PagedList';
import { getStores, type Store } from './previews';
import '../icons';
import '../texts';

export default function StandardPreviewShoplists({ navigation }: ScreenProps<'StandardPreviewShoplists'>) {
  const stores = usePaged<null, Store>(null, {
    // Without a total or a further page in the answer, getStores has to deliver all the stores at
    // once.
    load: async (_, { tag }) => ({ rows: await getStores(tag) }),
    idOf: (store) => store.unitId,
  });
  useEvent('scheduleverify', stores.reload);
  const [search, setSearch] = useState('');
  // Both sides are compared in upper case: ' ab ' becomes 'AB' and finds 'Lab 3' by code or name.
  // A search of spaces alone keeps every store.
  const wanted = search.trim().toUpperCase();
  const rows = stores.rows.filter(({ unitCode, unitName }) =>
    [unitCode, unitName].some((text) => text.toUpperCase().includes(wanted)),
  );

  // The search field depends on the unfiltered rows. If it followed the filtered ones, a search
  // without a hit would remove the field needed to change it.
  return (
    <Screen
      ground="white"
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.home.functions.s010160')}
      top={
        stores.rows.length > 0 && (
          <SearchField
            onChangeText={setSearch}
            placeholder={t('mobile.consts.basicSchedule.search.organizationname')}
            value={search}
          />
        )
      }
    >
      <PagedList
        empty={{
          emptyTitle: t('mobile.module.myschedule.lisitem.noorg'),
          emptySubTitle: t('mobile.module.myschedule.lisitem.showorg'),
        }}
        ItemSeparatorComponent={DividerLine}
        paged={{ ...stores, rows }}
        renderRow={(store) => (
          <ListRow
            icon="ic_org"
            onPress={() => navigation.navigate('ShopItemDetailForSectionList', { data: store })}
            subtitle={store.unitName}
            title={store.unitCode}
          />
        )}
      />
    </Screen>
  );
}
