/*
 * Lays out persons as rows and dates as columns, in a vertical list that also moves sideways. The
 * sideways offset is turned into a column, and from that come the bounds `first` and `end` handed
 * to the rows. State holds the column and not the offset, so scroll events within one column leave
 * the rows as they are. Heads and rows share one cell width, which keeps the days lined up.
 */
import { memo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { useScreenSize } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import { getWeekText } from '../common/dayTexts';
import { Frozen, listProps, Sideways } from './frozenColumn';
import { GridRow } from './GridRow';
import type { GridStore } from './GridStore';
import { cellWidthFor, columnAt, columnsFrom, HEAD_HEIGHT, NAME_WIDTH, ROW_HEIGHT } from './sizes';
import '../texts';

/**
 * A date such as 2024-05-04 becomes 5-04 and its weekday: Number drops the month's leading zero,
 * and the day keeps its own. The slices rely on that ten-character form. The corner needs its
 * background, as the days slide along beneath it.
 */
function DayHeads({ dates, cellWidth }: { dates: readonly string[]; cellWidth: number }) {
  // Must have the same form as `dates`, because the two are compared as text.
  const today = getNowFormatDate();
  return (
    <View style={styles.heads}>
      <Frozen style={styles.corner}>
        <AppText allowFontScaling={false} numberOfLines={1} style={styles.head}>
          {t('mobile.module.schedule.person')}
        </AppText>
      </Frozen>
      {dates.map((date) => (
        <AppText
          allowFontScaling={false}
          key={date}
          style={[styles.head, styles.day, { width: cellWidth }, date === today && styles.today]}
        >
          {`${Number(date.slice(5, 7))}-${date.slice(8)} ${getWeekText(date)}`}
        </AppText>
      ))}
    </View>
  );
}

interface Props {
  store: GridStore;
  isEditing: boolean;
}

/** One list for names and cells, so that nothing has to be kept in step. */
export const ScheduleGrid = memo(function ScheduleGrid({ store, isEditing }: Props) {
  // Read at render time; this component does not subscribe to the store itself.
  const { dates, persons } = store.frame;
  const screenWidth = useScreenSize().width;
  const cellWidth = cellWidthFor(screenWidth, dates.length);
  const width = NAME_WIDTH + dates.length * cellWidth;
  const [column, setColumn] = useState(0);
  const { first, end } = columnsFrom(column, screenWidth, cellWidth);
  // Goes to both Sideways and listProps, since the platform decides which of them scrolls: the
  // wrapper in an app, the list itself in a browser.
  const onSideways = (offset: number) => setColumn(columnAt(offset, cellWidth));
  return (
    <Sideways onSideways={onSideways} width={width}>
      <FlatList
        {...listProps(onSideways)}
        bounces={false}
        contentContainerStyle={{ width }}
        data={persons}
        getItemLayout={(_, index) => ({
          index,
          length: ROW_HEIGHT,
          offset: HEAD_HEIGHT + index * ROW_HEIGHT,
        })}
        initialNumToRender={8}
        keyExtractor={({ personId }) => personId}
        ListHeaderComponent={<DayHeads cellWidth={cellWidth} dates={dates} />}
        // On Android, clipping and sticky headers don't get along.
        removeClippedSubviews={false}
        renderItem={({ item }) => (
          <GridRow
            cellWidth={cellWidth}
            end={end}
            first={first}
            isEditing={isEditing}
            person={item}
            store={store}
          />
        )}
        stickyHeaderIndices={[0]}
        testID="schedule grid"
        windowSize={2.5}
      />
    </Sideways>
  );
});

/**
 * The heads must be exactly HEAD_HEIGHT high and each row ROW_HEIGHT, because getItemLayout
 * computes positions instead of measuring them: the row with index 3 starts at HEAD_HEIGHT + 3 *
 * ROW_HEIGHT.
 */
const styles = StyleSheet.create({
  heads: { height: HEAD_HEIGHT, flexDirection: 'row', backgroundColor: vars.$G_color_white },
  corner: { width: NAME_WIDTH, paddingStart: 12, backgroundColor: vars.$G_color_white },
  head: { fontSize: textSize.note, lineHeight: HEAD_HEIGHT, color: vars.$quiet_text_color },
  day: { textAlign: 'center' },
  today: { fontWeight: 'bold', color: vars.$link_text_color },
});
