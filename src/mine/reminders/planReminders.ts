/** Before work, or after it. */
export type Duty = 'on' | 'off';

/** When work begins and ends, in milliseconds. A time that can't be read is null and keeps its place. */
export type DutyTimes = Record<Duty, (number | null)[]>;

export type Choices = Record<Duty, { isOn: boolean; minutes: number[] }>;

export interface PlannedReminder {
  name: string;
  duty: Duty;
  minutes: number;
  at: number;
}

const kinds = { on: { prefix: 10000, direction: -1 }, off: { prefix: 20000, direction: 1 } };

/** The reminders that are still to come, soonest first. */
export function planReminders(times: DutyTimes, choices: Choices, now: number): PlannedReminder[] {
  const of = (duty: Duty): PlannedReminder[] => {
    const { prefix, direction } = kinds[duty];
    return times[duty].flatMap((time, index) =>
      time === null || !choices[duty].isOn
        ? []
        : choices[duty].minutes.map((minutes) => ({
            name: `${prefix}_${minutes}_${index}`,
            duty,
            minutes,
            at: time + direction * minutes * 60_000,
          })),
    );
  };
  return [...of('on'), ...of('off')].filter(({ at }) => at > now).sort((a, b) => a.at - b.at);
}
