/*
 * Draws one person's day in the grid and reports a press on it. The store's rule for that person
 * and day picks between two bodies: a shift with its name, times and small marks, or a single icon
 * for the other looks. The same rule feeds the accessibility label and the background. Rendering
 * is memoized by props, so whatever should change the picture has to arrive as a new prop value.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, tones, vars } from '@/ui/theme';
import { timesText } from '../common/shiftTimes';
import type { Cell, Person } from './cells';
import type { GridStore } from './GridStore';
import { ROW_HEIGHT } from './sizes';
import '../icons';
import '../texts';

/**
 * Has a key for each look except 'shift'. A new look in CellRule needs an entry here, since the
 * cell indexes this by `rule.look`.
 */
const icons = { otherUnit: 'ic_org', notEmployed: 'ic_lock', closed: 'ic_event_busy' };

interface Props {
  store: GridStore;
  person: Person;
  cell: Cell;
  width: number;
  /** Undefined outside edit mode. */
  isSelected?: boolean;
  /**
   * While true, the cell keeps its content but is dimmed and takes no press.
   */
  isStale: boolean;
  /** Keep it stable, and only the cells that change are rendered. */
  onPress(cell: Cell): unknown;
}

export const ScheduleCell = memo(function ScheduleCell(props: Props) {
  const { store, person, cell, width, isSelected, isStale, onPress } = props;
  const rule = store.ruleOf(person, cell);
  // The line break stacks the periods of a split day, such as 08:00-12:00 above 13:00-15:00.
  const times = timesText(cell, '\n');
  const isShift = rule.look === 'shift';
  const isUnable = cell.unableTimes.length > 0;
  // Stays undefined when not selected, so that each icon keeps its own colour; on the selected
  // background they all turn white.
  const tint = isSelected ? vars.$G_color_white : undefined;
  // Parts that don't apply are false or undefined and are filtered out before joining. Keep the
  // order: the grid tests find a cell by name and date, and read the shift from the third part.
  const label = [
    person.empName,
    cell.shiftDate,
    isShift && (cell.shiftName || t('mobile.module.home.schedule.noscheduling')),
    isShift && isUnable && t('mobile.module.available.submit.picker.unavailable'),
    rule.warningKey && t(rule.warningKey),
  ];
  return (
    <Touchable
      accessibilityLabel={label.filter(Boolean).join(', ')}
      accessibilityRole={isSelected === undefined ? 'button' : 'checkbox'}
      aria-checked={isSelected}
      disabled={isStale}
      onPress={() => onPress(cell)}
      style={[
        styles.cell,
        { width: width - 4 },
        isShift && rule.isOpen && (times ? styles.worked : styles.free),
        isSelected && styles.selected,
        isStale && styles.stale,
      ]}
    >
      {rule.look === 'shift' ? (
        <>
          <View style={styles.line}>
            {Boolean(cell.shiftName) && (
              <AppText
                allowFontScaling={false}
                numberOfLines={1}
                style={[styles.name, isSelected && styles.onGreen]}
              >
                {cell.shiftName}
              </AppText>
            )}
            {cell.isLocked && <Icon color={tint} name="ic_lock" size={12} />}
            {isUnable && <Icon color={tint ?? tones.danger.color} name="ic_clock" size={13} />}
          </View>
          {Boolean(times) && (
            <AppText allowFontScaling={false} style={[styles.times, isSelected && styles.onGreen]}>
              {times}
            </AppText>
          )}
        </>
      ) : (
        <Icon color={tint ?? vars.$G_color_mainAlertTextColor} name={icons[rule.look]} size={20} />
      )}
    </Touchable>
  );
});

/** Keeps the place of a day that has not come, or that the reply left out. */
export const MissingCell = ({ width }: { width: number }) => (
  <View style={[styles.cell, { width: width - 4 }, styles.stale]} />
);

/**
 * Later entries in the cell's style list win, so `selected` covers `worked` and `free`, while
 * `stale` only adds opacity. Height and width are 4 less than the slot, which makes up for the
 * margin of 2 on either side.
 */
const styles = StyleSheet.create({
  cell: {
    height: ROW_HEIGHT - 4,
    margin: 2,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  worked: { backgroundColor: vars.$page_tint_color },
  free: { borderWidth: 1, borderColor: vars.$hairline_color, backgroundColor: vars.$G_color_white },
  selected: { backgroundColor: vars.$link_text_color },
  stale: { opacity: 0.45 },
  line: { maxWidth: '100%', gap: 2, flexDirection: 'row', alignItems: 'center' },
  name: {
    flexShrink: 1,
    fontSize: textSize.small,
    lineHeight: 19,
    fontWeight: '600',
    color: vars.$title_text_color,
  },
  times: { fontSize: textSize.caption, lineHeight: 15, color: vars.$quiet_text_color, textAlign: 'center' },
  onGreen: { color: vars.$G_color_white },
});
