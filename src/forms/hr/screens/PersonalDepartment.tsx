/*
 * Lets the user walk down a tree of units and pick one. `path` holds the units entered so far, and
 * its last one decides whose children `UnitList` shows. Pressing a row only ticks it, the arrow
 * beside it goes one level down, and confirming reports the ticked unit. The search page reports
 * through the same `choose`, so both ways end alike.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Screen } from '@/ui/layout/Screen';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { SearchLink } from '../components/SearchLink';
import { UnitList } from '../components/UnitList';
import { type SupportUnit, unitTitle } from '../services/StoreSupportService';
import '../texts';

export default function PersonalDepartment({ navigation, route }: ScreenProps<'PersonalDepartment'>) {
  const [path, setPath] = useState<SupportUnit[]>([]);
  const [ticked, setTicked] = useState<SupportUnit>();
  // Undefined at the top level, where the path is empty: the list then gets no `parentId` and the
  // row that leads back up is left out.
  const parent = path.at(-1);

  // Each move between levels clears the tick; otherwise confirming could report a unit that is no
  // longer in view.
  function showLevel(next: SupportUnit[]) {
    setPath(next);
    setTicked(undefined);
  }

  // Confirming without a tick shows a message and leaves the page open.
  function choose(unit: SupportUnit | undefined) {
    if (!unit) return showMessage('error', t('mobile.module.storesupport.chosedepartment'));
    route.params.departmentCallBack(unit);
    // The key names this page, so a choice made on the search page above it closes both. A plain
    // `goBack()` is kept for leaving this page without a choice.
    navigation.goBack(route.key);
  }

  // Ticks are matched by `unitId` and not by object, so a tick survives if the list delivers its
  // units as new objects.
  const renderRow = (unit: SupportUnit) => (
    <View style={styles.row}>
      <ListRow
        checked={unit.unitId === ticked?.unitId}
        mark="checkbox"
        onPress={() => setTicked(unit)}
        style={styles.name}
        title={unitTitle(unit)}
      />
      <Touchable
        accessibilityLabel={t('mobile.hr.unitsbelow', { name: unit.unitName })}
        onPress={() => showLevel([...path, unit])}
        style={styles.down}
      >
        <Icon name="forward" size={20} />
      </Touchable>
    </View>
  );

  // The parent's row leads one level up: with the path [A, B] it shows B, and pressing it leaves
  // [A].
  return (
    <Screen
      actions={[{ title: t('mobile.module.common.confirm'), onPress: () => choose(ticked) }]}
      borderless
      ground="white"
      onBack={() => navigation.goBack()}
      scroll={false}
      title={t('mobile.module.mine.account.depart')}
      top={
        <>
          <SearchLink
            onPress={() => navigation.navigate('SearchDepartmentView', { searchDepartmentCallBack: choose })}
            text={t('mobile.module.storesupport.searchdepartment')}
          />
          {parent && (
            <ListRow
              arrow={false}
              icon="back"
              key={parent.unitId}
              onPress={() => showLevel(path.slice(0, -1))}
              style={styles.parent}
              title={unitTitle(parent)}
            />
          )}
          <DividerLine />
        </>
      }
    >
      <UnitList parentId={parent?.unitId} renderRow={renderRow} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  parent: { backgroundColor: vars.$page_tint_color },
  row: { flexDirection: 'row' },
  name: { flex: 1 },
  down: { width: 72, alignItems: 'center', justifyContent: 'center' },
});
