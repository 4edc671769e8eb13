/*
 * Shows which exception an appeal is about: its name and date, the planned time and, where there
 * was a punch, the actual one. The skin comes from the context that the surrounding form provides,
 * and it decides where the date goes. The card only displays the record and changes nothing.
 */
import { StyleSheet, View } from 'react-native';
import { getHHmmFormat } from '@/core/dates';
import { dayOfMonth } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { readDay } from '@/core/read';
import { getMonthText } from '@/schedule';
import { AppText } from '@/ui/controls/text';
import { useSkin } from '@/ui/forms/skin';
import { Card } from '@/ui/layout/Card';
import { textSize, vars } from '@/ui/theme';
import { type ExceptionRecord, hasActualTime } from './exceptionService';
import '../texts';

/** The exception that is being appealed. The older layout has its date as a calendar leaf. */
export function AbnormalInfoItem({ record, dateColor }: { record: ExceptionRecord; dateColor?: string }) {
  // The hook stands left of `&&` so that it runs on each render, as hooks must. `day` is falsy for
  // the newer skin and also when no day could be read; the heading then carries `calendarDate`
  // before the name. So the date is shown either in the leaf or in the heading, not in both.
  const day = useSkin() === 'older' && readDay(record.date);
  return (
    <Card style={styles.card}>
      {day ? (
        <View accessibilityLabel={day} accessible style={[styles.leaf, { borderTopColor: dateColor }]}>
          <AppText style={styles.time}>{getMonthText(day)}</AppText>
          <AppText style={styles.title}>{dayOfMonth(day)}</AppText>
        </View>
      ) : null}
      <View style={styles.texts}>
        <AppText accessibilityRole="header" style={styles.title}>
          {day ? record.name : `${record.calendarDate} ${record.name}`}
        </AppText>
        <AppText
          style={styles.time}
        >{`${t('mobile.module.home.shouldkick')} ${getHHmmFormat(record.planned)}`}</AppText>
        {hasActualTime(record) && (
          <AppText style={styles.time}>
            {`${t('mobile.module.exception.intime.actual')} ${getHHmmFormat(record.actual)}`}
          </AppText>
        )}
      </View>
    </Card>
  );
}

/**
 * `leaf` sets just the width of its top border; the colour is added at render from `dateColor`,
 * which may be undefined.
 */
const styles = StyleSheet.create({
  card: { gap: 14, flexDirection: 'row', alignItems: 'center' },
  leaf: {
    minWidth: 52,
    padding: 4,
    borderTopWidth: 4,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: vars.$page_ground_color,
  },
  texts: { flex: 1, gap: 2, alignItems: 'flex-start' },
  title: { fontSize: textSize.title, lineHeight: 23, fontWeight: 'bold', color: vars.$title_text_color },
  time: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
});
