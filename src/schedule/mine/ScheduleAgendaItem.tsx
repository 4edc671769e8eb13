/*
 * Draws one day of the agenda as a card: a heading with the date, a button where the day has a
 * remark, and the day's entries through `ScheduleDayItem`. It keeps no state and loads nothing;
 * the caller hands over the answer for the date. The remark itself stays off the card until the
 * button opens it in a dialog.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { ScheduleDayItem } from '@/home/cards';
import type { DayAnswer } from '@/home/cards/services/schedule';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { inform } from '@/ui/overlays/confirm';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { dateWithWeekday } from '../common/dayTexts';
import '../texts';

interface Props {
  date: string;
  isToday: boolean;
  day?: DayAnswer;
}

/**
 * A date without an answer comes in as undefined. The empty object keeps `day.remark` readable, so
 * such a day still gets its card, without the button.
 */
export function ScheduleAgendaItem({ date, isToday, day = {} }: Props) {
  const remark = t('mobile.module.common.remark');
  const showRemark = () =>
    inform({ title: remark, message: day.remark, confirmText: t('mobile.module.setup.ok') });
  return (
    <View style={styles.card} testID={`day ${date}`}>
      <View style={styles.head}>
        <AppText accessibilityRole="header" style={[styles.date, isToday && styles.today]}>
          {isToday
            ? `${t('mobile.module.home.today.schedule')} ${dateWithWeekday(date)}`
            : dateWithWeekday(date)}
        </AppText>
        {Boolean(day.remark) && <Button onPress={showRemark} size="small" title={remark} variant="text" />}
      </View>
      <ScheduleDayItem data={day} isShowOnleft />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle, marginTop: 12, paddingBottom: 6 },
  head: {
    minHeight: 40,
    paddingTop: 4,
    paddingStart: 16,
    paddingEnd: 4,
    flexDirection: 'row',
    alignItems: 'center',
  },
  date: { flex: 1, fontSize: textSize.body, fontWeight: '600', color: vars.$quiet_text_color },
  today: { color: vars.$link_text_color },
});
