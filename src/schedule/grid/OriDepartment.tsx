/*
 * Lets the user pick one unit from a tree or by search, hands it to `callBack` from the route's
 * params and goes back. The last unit in `path` is the parent of the level on view, and that
 * parent together with the submitted search decides what usePaged loads. Browsing takes two steps,
 * ticking a row and confirming, while a row found by search is chosen at the first press. Each
 * change of level or search goes through show(), which sets all four pieces of state together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { SearchField } from '@/ui/controls/SearchField';
import { DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Screen } from '@/ui/layout/Screen';
import { ListRow } from '@/ui/lists/ListRow';
import { PagedList } from '@/ui/lists/PagedList';
import { Icon } from '@/ui/media/icon';
import { getUnits, type Unit } from './units';
import '../texts';

export default function OriDepartment({ navigation, route }: ScreenProps<'OriDepartment'>) {
  const [path, setPath] = useState<Unit[]>([]);
  // What stands in the field. It becomes `search`, and so part of the load key, only on submit, so
  // typing alone asks for nothing.
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  const [ticked, setTicked] = useState<Unit>();
  const parent = path.at(-1);
  const units = usePaged<[string, string], Unit>([search, parent?.unitId ?? ''], {
    load: async (asked, { tag }) => ({ rows: await getUnits(...asked, tag) }),
    idOf: ({ unitId }) => unitId,
  });

  // Without `wanted` the search is dropped too, so clearing the field after a search lands at the
  // top of the tree. The tick has to go, or Confirm would still return a unit from the level just
  // left.
  function show(level: Unit[], wanted = '') {
    setPath(level);
    setSearch(wanted);
    setText(wanted);
    setTicked(undefined);
  }

  function choose(unit: Unit | undefined) {
    if (unit) route.params.callBack(unit);
    navigation.goBack();
  }

  // Two targets in one row: the name ticks the unit itself, the arrow opens the level below it.
  const treeRow = (unit: Unit) => (
    <View style={styles.row}>
      <ListRow
        checked={unit.unitId === ticked?.unitId}
        mark="checkbox"
        onPress={() => setTicked(unit)}
        style={styles.name}
        title={unit.unitName}
      />
      <Touchable
        accessibilityLabel={t('mobile.module.schedule.unitsbelow', { name: unit.unitName })}
        onPress={() => show([...path, unit])}
        style={styles.down}
      >
        <Icon name="forward" size={20} />
      </Touchable>
    </View>
  );

  return (
    <Screen
      actions={[
        { title: t('mobile.module.common.confirm'), disabled: !ticked, onPress: () => choose(ticked) },
      ]}
      ground="white"
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.schedule.select')}
      top={
        <>
          <SearchField
            onChangeText={(typed) => (typed === '' && search ? show([]) : setText(typed))}
            onSubmit={(wanted) => show([], wanted)}
            placeholder={t('mobile.module.storesupport.searchdepartment')}
            value={text}
          />
          {parent && (
            <ListRow
              arrow={false}
              icon="back"
              onPress={() => show(path.slice(0, -1))}
              title={parent.unitName}
            />
          )}
          <DividerLine />
        </>
      }
    >
      <PagedList
        empty={{
          emptyTitle: t(search ? 'mobile.module.trancsaction.noresult' : 'mobile.module.schedule.nounits'),
        }}
        ItemSeparatorComponent={DividerLine}
        paged={units}
        renderRow={(unit) =>
          search ? <ListRow onPress={() => choose(unit)} title={unit.unitName} /> : treeRow(unit)
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  name: { flex: 1 },
  down: { width: 72, alignItems: 'center', justifyContent: 'center' },
});
