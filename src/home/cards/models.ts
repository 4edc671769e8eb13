import { whenUserLeaves } from '@/core/session';
import { dispatch, RootStore } from '@/core/store';
import type { HoursReply } from './services/hours';
import type { LeaveBalance } from './services/leaveBalances';
import type { DayAnswer } from './services/schedule';

/** An answer that the card which loads it shares with the views that draw it. */
function answer<T extends object>(empty: T) {
  const initial = { data: empty, onLoadEnd: false };
  return {
    state: initial,
    reducers: {
      setData: (_: object, data: T, onLoadEnd: boolean) => ({ data, onLoadEnd }),
      resetState: () => initial,
    },
  };
}

const noItems: { itemsData: Record<string, unknown> } = { itemsData: {} };

export const homeModels = {
  /** The calendar of the schedule screen, by date. */
  myScheduleModels: {
    state: noItems,
    reducers: {
      setItemData: (_: object, itemsData: Record<string, unknown>) => ({ itemsData }),
      resetState: () => noItems,
    },
  },
  hoursChartModels: answer<HoursReply>({}),
  leaveLimitChartModel: answer<LeaveBalance[]>([]),
  todayModel: answer<DayAnswer>({}),
};

RootStore.add(homeModels);

whenUserLeaves(() => {
  for (const name of Object.keys(homeModels) as (keyof typeof homeModels)[]) dispatch[name].resetState();
});
