/*
 * Draws one exception with its date, weekday and times, a tag if it has been appealed, and the
 * action that the list supplies. Exceptions about a whole day show no times. Whether a button
 * appears is decided by the caller, independently of the tag.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { weekdayName } from '@/schedule';
import { Button } from '@/ui/controls/Button';
import { Tag } from '@/ui/controls/Tag';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { type ExceptionRecord, hasActualTime } from './exceptionService';
import '../texts';

export interface RowAction {
  title: string;
  /**
   * `unknown` admits asynchronous handlers as well; the row does not wait for them.
   */
  onPress(): unknown;
}

/**
 * The order matters: the position is the weekday number, beginning with Sunday as 0. These are
 * values to match against the data, so they must not be translated.
 */
const WEEK_NAMES = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

interface Props {
  record: ExceptionRecord;
  showsActual: boolean;
  action?: RowAction;
}

export function ExceptionRow({ record, showsActual, action }: Props) {
  const { date, weekName, planned, actual, isWholeDay, appealFlag } = record;
  // '周三' is at index 3, and that number gives the name in the user's language. If this yields
  // nothing, the text is shown as it came; if that is empty too, the date stands alone.
  const weekday = weekdayName(WEEK_NAMES.indexOf(weekName)) || weekName;
  // The button's label adds date and planned time, such as "Appeal, <date>, 08:30", because the
  // same title repeats in many rows. For a whole day the time is filtered out. The tag needs a
  // flag of exactly 1, so an undefined flag shows none.
  return (
    <View style={styles.row} testID={`exception ${date}`}>
      <View style={styles.texts}>
        <AppText style={styles.date}>{weekday ? `${date} | ${weekday}` : date}</AppText>
        {!isWholeDay && (
          <AppText style={styles.time}>{`${t('mobile.module.home.shouldkick')} ${planned}`}</AppText>
        )}
        {!isWholeDay && showsActual && hasActualTime(record) && (
          <AppText style={styles.time}>{`${t('mobile.module.exception.intime.actual')} ${actual}`}</AppText>
        )}
      </View>
      {appealFlag === 1 && (
        <View>
          <Tag text={t('mobile.attendance.appealed')} tone="info" />
        </View>
      )}
      {action && (
        <Button
          label={[action.title, date, !isWholeDay && planned].filter(Boolean).join(', ')}
          onPress={action.onPress}
          size="small"
          title={action.title}
          variant="tinted"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 10,
    gap: 8,
    flexDirection: 'row',
    alignItems: 'center',
  },
  texts: { flex: 1, gap: 2, alignItems: 'flex-start' },
  date: { fontSize: textSize.body, lineHeight: 21, color: vars.$title_text_color },
  time: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
});
