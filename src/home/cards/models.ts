/*
 * Adds the models of the home cards to the store when it is imported, so it must be imported
 * before anything dispatches to them. Each holds one answer and a flag, set together by setData,
 * and goes back to its empty answer when the user leaves, so that the next one does not meet it.
 */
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
      // The answer is replaced as a whole, never merged: fields missing from the new one are gone.
      setData: (_: object, data: T, onLoadEnd: boolean) => ({ data, onLoadEnd }),
      resetState: () => initial,
    },
  };
}

const homeModels = {
  hoursChartModels: answer<HoursReply>({}),
  leaveLimitChartModel: answer<LeaveBalance[]>([]),
  todayModel: answer<DayAnswer>({}),
};

type HomeModels = typeof homeModels;

/**
 * Makes the models known to the store's types, so that dispatch.todayModel and its like are
 * checked.
 */
declare module '@/core/store/models' {
  interface Models extends HomeModels {}
}

RootStore.add(homeModels);

whenUserLeaves(() => {
  for (const name of Object.keys(homeModels) as (keyof typeof homeModels)[]) dispatch[name].resetState();
});
