/*
 * Draws one person's row: the name column and the cells of the columns in view. The row's state
 * comes from the GridStore by subscription, and being mounted is what puts the person on the
 * store's list for loading. A press on a cell asks the store's rule first, and then toggles the
 * selection or opens the day's details.
 */
import { memo, useCallback, useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize, vars } from '@/ui/theme';
import { dateWithWeekday } from '../common/dayTexts';
import { timesText } from '../common/shiftTimes';
import { showDayDetail } from '../common/showDayDetail';
import type { Cell, Person } from './cells';
import { Frozen } from './frozenColumn';
import type { GridStore } from './GridStore';
import { getDayDetail } from './gridReads';
import { MissingCell, ScheduleCell } from './ScheduleCell';
import { type Columns, NAME_WIDTH, ROW_HEIGHT } from './sizes';
import '../texts';

/**
 * Waits for the day's details before the dialog opens. A failure of the request is left to the
 * caller, which shows it.
 */
async function showScheduleInfo(person: Person, cell: Cell) {
  const day = await withLoading(() => getDayDetail(cell));
  await showDayDetail(
    `${person.empName} ${dateWithWeekday(cell.shiftDate)}`,
    { name: day.shiftName, times: timesText(day) },
    day.list.map((entry) => ({ name: entry.className, times: timesText(entry) })),
  );
}

/**
 * `first` and `end` limit the columns that are drawn. As in `slice`, `end` is the first one left
 * out.
 */
interface Props extends Columns {
  store: GridStore;
  person: Person;
  isEditing: boolean;
  cellWidth: number;
}

export const GridRow = memo(function GridRow({ store, person, isEditing, cellWidth, first, end }: Props) {
  const { personId, empName } = person;
  // `useSyncExternalStore` needs the same object back as long as nothing has changed, or it would
  // render without end. `rowOf` keeps to that: it returns the stored state, or one shared constant
  // for a row not asked yet.
  const { status, cells, selected } = useSyncExternalStore(store.subscribe, () => store.rowOf(personId));
  // The cleanup from `watch` takes the person off the list again, so a row that goes away before
  // its turn isn't loaded for its own sake. A request already running goes on.
  useEffect(() => store.watch(personId), [store, personId]);

  const press = useCallback(
    (cell: Cell) => {
      // A closed cell answers with its warning in either mode. The mode is read from the store and
      // not from the `isEditing` prop, which is deferred and may be out of date at the time of the
      // press. In view mode, a cell without a shift name does nothing.
      const { isOpen, warningKey } = store.ruleOf(person, cell);
      if (!isOpen) showMessage('warning', warningKey && t(warningKey));
      else if (store.isEditing) store.toggle(cell);
      else if (cell.shiftName) showScheduleInfo(person, cell).catch(showError);
    },
    [store, person],
  );

  function renderCell(date: string) {
    const cell = cells.get(date);
    // Covers both a row that isn't loaded yet and a date without a cell in the answer. The same
    // width keeps the later columns in line.
    if (!cell) return <MissingCell key={date} width={cellWidth} />;
    return (
      <ScheduleCell
        cell={cell}
        isSelected={isEditing ? selected.has(date) : undefined}
        isStale={status === 'stale'}
        key={date}
        onPress={press}
        person={person}
        store={store}
        width={cellWidth}
      />
    );
  }

  // The empty view takes the place of the columns before `first`: with `first` 3 and cells 60 wide
  // it is 180 wide, so the fourth column lands where it belongs. A failed row shows a button to
  // load it again, and no cells.
  return (
    <View style={styles.row}>
      <Frozen style={styles.frozen}>
        <View style={styles.person}>
          <AppText allowFontScaling={false} numberOfLines={1} style={styles.name}>
            {empName}
          </AppText>
          <AppText allowFontScaling={false} numberOfLines={1} style={styles.number}>
            {person.empId}
          </AppText>
        </View>
        {status === 'failed' && (
          <Button
            label={`${empName}, ${t('mobile.module.schedule.rowfailed')}`}
            onPress={() => store.reload(personId)}
            size="small"
            title={t('mobile.module.schedule.rowfailed')}
            variant="danger"
          />
        )}
      </Frozen>
      <View style={{ width: first * cellWidth }} />
      {status !== 'failed' && store.frame.dates.slice(first, end).map(renderCell)}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, flexDirection: 'row' },
  frozen: { flexDirection: 'row', alignItems: 'center', backgroundColor: vars.$G_color_white },
  person: { width: NAME_WIDTH, paddingStart: 12, paddingEnd: 4 },
  name: { fontSize: textSize.small, lineHeight: 19, fontWeight: '600', color: vars.$title_text_color },
  number: { fontSize: textSize.caption, lineHeight: 16, color: vars.$quiet_text_color },
});
