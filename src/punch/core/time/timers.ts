import { LocalStore } from '@/core/db';
import { session, whenUserLeaves } from '@/core/session';
import type { Schedule } from '../records/shift';
import { HOUR, phoneClock, phoneOffset, readWallTime, SECOND } from './clock';
import '../../texts';

const positive = (value: unknown, otherwise: number) => (Number(value) > 0 ? Number(value) : otherwise);

/** Seconds for which a found punch place can be punched at. */
export const matchValidity = () =>
  positive(session.companyResponseData?.verSix?.attendanceTermOfValidity, 60);

/** Seconds between two punches. */
export const punchWait = () => positive(session.companyResponseData?.punchTime, 10);

/** `matchTime` in seconds since 1970; without one there is nothing that could grow too old. */
export const isPreviousStepExpired = (matchTime = Number.POSITIVE_INFINITY, validity = matchValidity()) =>
  Math.floor(phoneClock.now() / SECOND) - matchTime > validity;

/** A punch screen while it is on show. */
export interface PunchListener {
  /** What was found has become too old. */
  pastDueAndReClock(): void;
  /** Today's punches are to be counted again. */
  notifyCount?(): void;
}

const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const;
/** As the app's other dates name them. */
const SHORT_WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thurday', 'friday', 'saturday'] as const;

type Timer = ReturnType<typeof setTimeout>;

let screen: PunchListener | undefined;
let badge: { notifyWithAnimationStop(): void } | undefined;
let wait: Timer | undefined;
let validity: Timer | undefined;
let schedule: Schedule | undefined;

/** Offline punching begins with a start of the app, and may press the button by itself: the last run's punch counts. */
function lastRunsPunch(): number {
  const user_id = session.loginResponseData?.UserID ?? '';
  const last = session.isOfflineMode && LocalStore.where('ClockLocalInfo', { user_id }).at(-1);
  return last ? readWallTime(`${last.clockDate} ${last.clockTime}`) - phoneOffset() * HOUR : 0;
}

/** The two timers of a punch, and what the punch screens tell each other. One for the whole app. */
export const PunchTimerService = {
  /** When the last punch of this run was taken, in milliseconds since 1970; 0 before it. */
  lastClockTime: 0,

  canClockNow(): boolean {
    const since = phoneClock.now() - (PunchTimerService.lastClockTime || lastRunsPunch());
    // Before it: the clock was set back.
    return since < 0 || since > punchWait() * SECOND;
  },

  /** The wait until the next punch; a running one goes on. */
  startTimer(): void {
    wait ??= setTimeout(() => {
      wait = undefined;
      badge?.notifyWithAnimationStop();
    }, punchWait() * SECOND);
  },
  cancelstartTimer(): void {
    clearTimeout(wait);
    wait = undefined;
  },
  addAnimatorListener(listener: { notifyWithAnimationStop(): void }): void {
    badge = listener;
  },
  removeAnimatorListener(): void {
    badge = undefined;
  },

  /** Watches over what was found just now, or at `since`. */
  clockEnableTimer(since = phoneClock.now()): void {
    clearTimeout(validity);
    const whole = matchValidity() * SECOND;
    // More than that is left where the clock was set back.
    const left = Math.min(whole, since + whole - phoneClock.now());
    validity = setTimeout(() => screen?.pastDueAndReClock(), left);
  },
  cacelClockEnableTimer(): void {
    clearTimeout(validity);
  },
  setNotifyCountListener(listener: PunchListener | undefined): void {
    screen = listener;
    if (!listener) clearTimeout(validity);
  },
  notifyCount(): void {
    screen?.notifyCount?.();
  },

  setScheduleData(today: Schedule | undefined): void {
    schedule = today;
  },
  getScheduleData: () => schedule,

  getWeek: () => `mobile.module.clock.update.${WEEKDAYS[new Date(phoneClock.now()).getDay()]}`,
  getWeekShort: (day: number) => `mobile.consts.week.${SHORT_WEEKDAYS[day]}`,
};

whenUserLeaves(() => {
  PunchTimerService.lastClockTime = 0;
  schedule = undefined;
});
