/*
 * Previews the schedule of one unit by month, week or day. The view goes to usePreviewRange, which
 * gives the date strip and the range; range, unit and view together form the query of a paged list
 * grouped by section. Until there is a range, the load state of the weeks is shown instead. A row
 * with leave has a button that opens the details, for which leave type names are requested once
 * when the screen opens.
 */
import { useEffect, useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { getYYYYMMDDFormat } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { Button } from '@/ui/controls/Button';
import { Tabs } from '@/ui/controls/Tabs';
import { AppText } from '@/ui/controls/text';
import { LoadState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { textSize, vars } from '@/ui/theme';
import { DateStrip } from '../common/DateStrip';
import { dateWithWeekday } from '../common/dayTexts';
import { rangeText } from '../common/shiftTimes';
import { showDayDetail } from '../common/showDayDetail';
import { getPreview, type PreviewQuery, type PreviewRow, type PreviewView } from './previews';
import { usePreviewRange } from './usePreviewRange';
import '../texts';

/**
 * True where leave entries carry an id in place of a name. It is a function, so the flags are read
 * at each use and not when the module loads.
 */
const namesLeaveById = () => FormConsts.HasNewWorkflow && !new CompanyHelper().isCompanyIn40();

/**
 * Opens the details of a row's leave, together with the shift if there is one. It runs on a tap,
 * so it finds whatever type names have arrived by then and no redraw is needed for them.
 */
function showLeave({ empName, shiftDate, shift, leave = [] }: PreviewRow) {
  // The leaveName field is looked up as an id where the tenant works that way. A lookup that finds
  // nothing falls back to the field as it came.
  const entries = leave.map(({ leaveName, startTime, endTime }) => ({
    name: (namesLeaveById() && FormTypeService.getLeaveTypeByLeaveId(leaveName)) || leaveName,
    times: `${startTime}-${endTime}`,
  }));
  // A person on leave may have no shift; name and times are then empty strings.
  const times = shift ? rangeText(shift.from, shift.to) : '';
  return showDayDetail(
    `${empName} ${shiftDate && dateWithWeekday(shiftDate)}`,
    { name: shift?.name ?? '', times },
    entries,
  );
}

/** What a shift's name needs beside the times. With less room they stand below it. */
const NAME_WIDTH = 60;

/**
 * The caller decides what `first` is: the date in the month view, the person in the others. It is
 * also part of the button's label, since the buttons' visible titles are all alike.
 */
function Row({ row, first }: { row: PreviewRow; first: string }) {
  const leave = t('mobile.module.myschedule.lisitem.leaved');
  // The first and last columns have fixed widths, and the last is kept even without leave, so
  // shifts line up from row to row. On a screen 360 wide the middle gets 360 - 16 - 92 - 76 - 12 =
  // 164. The name's 60 and the gap of 6 leave 98 for the times. At a font scale of 1.5 the name
  // claims 90 and 68 remain, so times wider than that wrap below the name.
  return (
    <View style={styles.row}>
      <AppText numberOfLines={1} style={styles.first}>
        {first}
      </AppText>
      <View style={styles.shift}>
        <AppText
          numberOfLines={1}
          style={[styles.quiet, styles.name, { flexBasis: NAME_WIDTH * PixelRatio.getFontScale() }]}
        >
          {row.shift?.name}
        </AppText>
        <AppText numberOfLines={1} style={[styles.quiet, styles.times]}>
          {row.shift && rangeText(row.shift.from, row.shift.to)}
        </AppText>
      </View>
      <View style={styles.leave}>
        {row.leave && (
          <Button
            label={`${leave}, ${first}`}
            onPress={() => showLeave(row)}
            size="small"
            title={leave}
            variant="text"
          />
        )}
      </View>
    </View>
  );
}

export default function ShopItemDetailForSectionList({
  navigation,
  route,
}: ScreenProps<'ShopItemDetailForSectionList'>) {
  const { unitId } = route.params.data;
  // Part of the query below, so a change of tab loads other rows.
  const [view, setView] = useState<PreviewView>('month');
  // The range may be missing at first; `weeks` then tells whether it is still loading or has
  // failed.
  const { strip, range, weeks } = usePreviewRange(view);
  // Without a range the query is falsy too, as there are no dates to ask for yet.
  const rows = usePaged<PreviewQuery, PreviewRow>(range && { ...range, unitId, view }, {
    load: (query, { page, tag }) => getPreview(query, page, tag),
    idOf: (row) => row.id,
  });
  // Runs once, on mount. Where leave arrives under its name, the check comes first and saves the
  // request.
  useEffect(() => {
    // Without the names, leave is shown as it comes.
    if (namesLeaveById()) FormTypeService.requestOverTimeTypeAndLeaveApplyType().catch(() => {});
  }, []);

  // The strip is keyed by the view, so a change of tab mounts a new one that keeps no state from
  // the old. The list likewise mounts anew when rows.key changes.
  return (
    <Screen
      borderless
      center={
        <Tabs
          onChange={setView}
          style={styles.views}
          tabs={[
            { key: 'month', title: t('mobile.module.common.month') },
            { key: 'week', title: t('mobile.module.common.week') },
            { key: 'day', title: t('mobile.module.common.cnday') },
          ]}
          value={view}
          variant="segments"
        />
      }
      onBack={navigation.goBack}
      scroll={false}
      top={<DateStrip {...strip} key={view} />}
    >
      {range ? (
        <PagedList
          empty={{
            emptyTitle: t('mobile.module.myschedule.empty.title'),
            emptySubTitle: t('mobile.module.myschedule.empty.more.subtitle'),
          }}
          groupOf={(row) => row.sectionId}
          key={rows.key}
          paged={rows}
          renderGroup={(_, { heading }) => (
            <AppText accessibilityRole="header" style={styles.heading}>
              {heading}
            </AppText>
          )}
          renderRow={(row) => (
            <Row first={view === 'month' ? getYYYYMMDDFormat(row.shiftDate) : row.empName} row={row} />
          )}
        />
      ) : (
        <LoadState state={weeks} />
      )}
    </Screen>
  );
}

/**
 * The name grows into the free space and pushes the times to the end of the line; digits of equal
 * width keep the times of different rows aligned.
 */
const styles = StyleSheet.create({
  views: { width: 220 },
  heading: {
    padding: 16,
    paddingBottom: 8,
    fontSize: textSize.body,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  row: {
    minHeight: 44,
    paddingStart: 16,
    gap: 6,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: vars.$hairline_color,
    backgroundColor: vars.$G_color_white,
  },
  first: { width: 92, fontSize: textSize.small, color: vars.$title_text_color },
  quiet: { fontSize: textSize.small, color: vars.$quiet_text_color },
  shift: { flex: 1, columnGap: 6, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  name: { flexGrow: 1 },
  times: { fontVariant: ['tabular-nums'] },
  leave: { width: 76 },
});
