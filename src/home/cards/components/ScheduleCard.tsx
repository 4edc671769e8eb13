/*
 * Shows the schedule of three days on pages that can be swiped, with a link to the remark of the
 * page in view and a button to the full schedule. Three calls of useDay load the days; CardPages
 * reports a turn, which sets the page and asks for that day again. Today's answer also goes into
 * todayModel, where other views can read it. The parent reloads the three days through the card's
 * handle. ScheduleDayItem draws a day, and also stands in while one loads.
 */
import dayjs from 'dayjs';
import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DATE } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { dispatch } from '@/core/store';
import { useToday } from '@/core/useToday';
import { AppText } from '@/ui/controls/text';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { showError } from '@/ui/overlays/showError';
import { textSize, vars } from '@/ui/theme';
import '../models';
import { AvailableTimeTypes } from '../services/availableTimes';
import { type DayAnswer, getScheduleInfo } from '../services/schedule';
import '../texts';
import { CardPages } from './CardPages';
import { CardButton, type CardProps, HomeCard, Loaded } from './HomeCard';
import { ScheduleDayItem } from './ScheduleDayItem';

const dayAfter = (date: string, days: number) => dayjs(date).add(days, 'day');

/** The days lie ready side by side: a swipe finds tomorrow at once, and so does tomorrow morning. */
function useDay(today: string, ahead: 0 | 1 | 2, isShown: () => boolean) {
  const day = dayAfter(today, ahead);
  // The slot is the day's number modulo 3, so three days in a row never share one, and a day keeps
  // its slot as it comes nearer. Days 9000, 9001 and 9002 take slots 0, 1 and 2; the next morning
  // day 9001 is today and still finds its answer in slot 1, while day 9003 takes over slot 0.
  return useLatest(day.format(DATE), {
    keepAs: `home.schedule${day.diff('2000-01-01', 'day') % 3}`,
    load: (_, { tag }) => getScheduleInfo(ahead, tag),
    onData: (data) => {
      if (ahead === 0) dispatch.todayModel.setData(data, true);
    },
    // All three days load at once, so an error is shown only for a fresh load, and only for the
    // page in view; otherwise one failure could bring three messages.
    onError: (error, isFresh) => isFresh && isShown() && showError(error),
  });
}

/** Today's schedule and that of the next two days. */
export function ScheduleCard({ ref, navigation }: CardProps) {
  const today = useToday();
  const [page, setPage] = useState(0);
  // An error may come long after the render that started the load. The ref tells the callbacks
  // which page is in view then, not which one was in view at the start.
  const shown = useRef(page);
  shown.current = page;
  // The three hooks are written out because React needs the same hooks in the same order on every
  // render. The index in this list is both the page and the number of days ahead.
  const days = [
    useDay(today, 0, () => shown.current === 0),
    useDay(today, 1, () => shown.current === 1),
    useDay(today, 2, () => shown.current === 2),
  ];
  useImperativeHandle(ref, () => ({
    pullDownRefresh: async (isFresh) => {
      await Promise.all(days.map(({ reload }) => reload(isFresh)));
    },
  }));

  const turnTo = (next: number) => {
    setPage(next);
    // Shifts are changed and leave is approved at any time.
    if (!days[next]?.isLoading) void days[next]?.reload(false);
  };

  // The date in today's answer goes before the phone's, so the titles count from the day the data
  // belong to. The phone's date serves until there is an answer, or if it names no date.
  const first = days[0]?.data?.shiftDate || today;
  const titles = days.map((_, ahead) => {
    const day = dayAfter(first, ahead);
    return `${day.format(DATE)} ${AvailableTimeTypes.getWeeText(day.day())}`;
  });
  const remark = days[page]?.data?.remark;
  const remarkModal = useRef<ModalHandle>(null);
  const openSchedule = () =>
    navigation.navigate('MySchedule', {
      hasSchedule: hasRecord(days[page]?.data),
      isShowStatusBar: false,
      todayTime: first,
    });

  return (
    <HomeCard
      link={
        Boolean(remark) && (
          <AppText
            accessibilityRole="button"
            onPress={() => remarkModal.current?.open()}
            style={styles.remark}
          >
            {t('mobile.module.common.remark')}
          </AppText>
        )
      }
      title={t('mobile.module.home.functions.s010020')}
    >
      <CardPages onPage={turnTo} titles={titles}>
        {days.map((day, ahead) => (
          <Loaded content={day} key={titles[ahead]} loading={<ScheduleDayItem />}>
            {(data) => <ScheduleDayItem data={data} />}
          </Loaded>
        ))}
      </CardPages>
      <CardButton onPress={openSchedule} title={t('mobile.module.home.noModule.viewMore')} />
      <Dialog
        backdropPressToClose
        confirm={{ title: t('mobile.module.common.ok'), onPress: () => remarkModal.current?.close() }}
        message={remark}
        ref={remarkModal}
        title={t('mobile.module.common.remark')}
      />
    </HomeCard>
  );
}

/**
 * An empty answer counts as no record, just as one that has not come yet: both undefined and {}
 * give false.
 */
const hasRecord = (day: DayAnswer | undefined) => Object.keys(day ?? {}).length > 0;

const styles = StyleSheet.create({
  remark: {
    paddingVertical: 12,
    paddingStart: 16,
    fontSize: textSize.small,
    fontWeight: '600',
    color: vars.$link_text_color,
  },
});
