/*
 * Keeps the chosen day and the shown month as state and derives the rest from them: `useDay`
 * brings the day's entries, `useShiftDays` the month's shifts, and `markOf` turns shifts and known
 * punches into colours and dots for the calendar. Changing the month moves the day along, so the
 * list below fits the grid above. Photos of all entries open in one viewer, reached through a ref.
 */
import { useMemo, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { getPhonePunches, phoneDate } from '@/punch/core';
import { MonthCalendar } from '@/ui/calendar/MonthCalendar';
import { weeksOf } from '@/ui/calendar/weeks';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { type PictureViewHandle, PictureViewModal } from '@/ui/media/PictureViewModal';
import { Picture } from '@/ui/media/picture';
import '@/ui/media/pictures';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import { useDay } from '../services/day';
import { monthRange, useShiftDays } from '../services/month';
import { PunchRecordItem } from './PunchRecordItem';
import '../../texts';

/**
 * In the order of `getUTCDay`, where Sunday is 0; the words are the endings of text keys.
 */
const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];
/**
 * A string with only a date is read as midnight UTC, so the weekday has to be taken in UTC too.
 * West of Greenwich, `getDay` would name the day before. A result of 3 picks `wed`.
 */
const weekdayOf = (date: string) => t(`mobile.module.clock.update.${WEEKDAYS[new Date(date).getUTCDay()]}`);

/** The person's punches, day by day. */
export function PunchHistoryCalendar({ goBack }: { goBack: () => void }) {
  // Passed as an initializer, `phoneDate` is called for the first render only. The range, the
  // outline and the heading thus share one today for as long as the screen is mounted.
  const [today] = useState(phoneDate);
  const [date, setDate] = useState(today);
  const [month, setMonth] = useState(today.slice(0, 7));
  const { entries, isLoading, isPhoneOnly, reload } = useDay(date);
  const shifts = useShiftDays(month);
  const viewer = useRef<PictureViewHandle>(null);
  const { bottom } = useInsets();

  /** Days that were opened are known as well. */
  const seen = useRef(new Set<string>());
  // Changing the ref while rendering asks for no further render, and none is needed: `punched`
  // reads it a few lines below. A day without entries isn't added, and repeats don't matter to the
  // set.
  if (entries.length > 0) seen.current.add(date);
  // Looks up each day of the month on the phone, hence the memo: it runs again when the month
  // changes, not when a day is chosen. `day &&` drops the blanks that fill up the weeks.
  const onPhone = useMemo(
    () => weeksOf(month).flatMap((week) => week.filter((day) => day && getPhonePunches(day).length > 0)),
    [month],
  );
  // `onPhone` covers the shown month only, while `seen` grows across months. A day opened earlier
  // therefore still has its dot when the person pages back to it.
  const punched = new Set([...onPhone, ...seen.current]);
  const { first, last } = monthRange(today);
  // A shift day with a punch gets number and dot in the link colour. A punch without a shift
  // leaves the number's colour undefined and gets a dot in the main text colour. While `shifts` is
  // undefined, days are marked as if they had no shift.
  const markOf = (day: string) => {
    const color = shifts?.has(day) ? vars.$link_text_color : undefined;
    return { color, dots: punched.has(day) ? [color ?? vars.$main_text_color] : [] };
  };

  // Selects today on coming back to the current month and the first day in any other, so `2030-02`
  // gives `2030-02-01`. Without the second setter the list would go on showing a day of the month
  // just left.
  const showMonth = (next: string) => {
    setMonth(next);
    setDate(next === today.slice(0, 7) ? today : `${next}-01`);
  };
  // The hint that there is nothing waits for loading to end, so it doesn't flash up before the
  // entries arrive. `reload` is wrapped so that it doesn't get the press event as an argument.
  // Entries are keyed by server time and type together.
  return (
    <View style={styles.page}>
      <Header onBack={goBack} title={t('mobile.module.clock.update.history.title')} />
      <ScrollView contentContainerStyle={{ paddingBottom: 20 + bottom }}>
        <MonthCalendar
          markOf={markOf}
          maxMonth={last}
          minMonth={first}
          month={month}
          onMonth={showMonth}
          onSelect={setDate}
          selected={date}
          today={today}
        >
          {shifts && shifts.size > 0 && (
            <AppText style={styles.legend}>{t('mobile.module.clock.history.shifts')}</AppText>
          )}
        </MonthCalendar>
        <View style={styles.heading}>
          <AppText accessibilityRole="header" style={styles.weekday}>
            {date === today ? t('mobile.module.clock.history.today') : weekdayOf(date)}
          </AppText>
          <AppText style={styles.date}>{formatToLocalDateTime(date, { showTime: false })}</AppText>
          {isLoading && <ActivityIndicator color={vars.$G_color_mainColorLight} size="small" />}
        </View>
        {isPhoneOnly && (
          <View style={styles.notice}>
            <AppText style={styles.noticeText}>{t('mobile.module.clock.history.phoneonly')}</AppText>
            <TapTarget value={anotherTry}>
              <Touchable onPress={() => reload()} style={styles.again}>
                <AppText style={styles.againText}>{t('mobile.module.clock.facedetect.tryagain')}</AppText>
              </Touchable>
            </TapTarget>
          </View>
        )}
        {entries.map((entry, i) => (
          <PunchRecordItem
            entry={entry}
            isFirst={i === 0}
            isLast={i === entries.length - 1}
            key={`${entry.servertime} ${entry.cardtype}`}
            onPicture={(source) => viewer.current?.open(source)}
          />
        ))}
        {entries.length === 0 && !isLoading && (
          <View style={styles.empty}>
            <Picture name="empty" size={110} />
            <AppText style={styles.emptyText}>{t('mobile.module.clock.update.history.empty')}</AppText>
            <AppText style={styles.emptyHint}>
              {`(${t('mobile.module.clock.update.history.app.reinstall')})`}
            </AppText>
          </View>
        )}
      </ScrollView>
      <PictureViewModal ref={viewer} />
    </View>
  );
}

/**
 * `date` takes the free width of the heading, so the spinner sits at the far end and the weekday
 * stays put when it comes and goes.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f4f6f8' },
  legend: {
    paddingTop: 4,
    paddingHorizontal: 10,
    fontSize: textSize.note,
    lineHeight: 18,
    color: vars.$quiet_text_color,
  },
  heading: {
    minHeight: 52,
    paddingHorizontal: 16,
    paddingTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  weekday: { fontSize: 20, fontWeight: 'bold', color: vars.$main_text_color },
  date: { flex: 1, fontSize: textSize.small, color: vars.$quiet_text_color },
  notice: {
    marginHorizontal: 14,
    marginBottom: 12,
    paddingStart: 14,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#fff4e5',
  },
  noticeText: { flex: 1, paddingVertical: 12, fontSize: textSize.small, lineHeight: 20, color: '#7a4a12' },
  again: { minHeight: 44, paddingHorizontal: 14, justifyContent: 'center' },
  againText: { fontSize: textSize.body, fontWeight: 'bold', color: '#b35309' },
  empty: { paddingTop: 12, paddingHorizontal: 24, alignItems: 'center' },
  emptyText: { marginTop: 12, fontSize: textSize.large, color: '#666a73', textAlign: 'center' },
  emptyHint: {
    marginTop: 6,
    fontSize: textSize.note,
    lineHeight: 19,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
});
