/*
 * Stores the reminder choices as rows of the local table 'Tip', marked with the user's id and a
 * `tiptype`. A duty has one row for its switch and a row for each time, with the minutes as text,
 * so switching off leaves the times in place.
 */
import { LocalStore } from '@/core/db';
import { session } from '@/core/session';
import type { Choices, Duty } from './planReminders';

export const MOST_TIMES = 3;

const switchType = { on: 0, off: 1 };
const timeType = { on: 2, off: 3 };

/**
 * Reads the session at each call, so after another sign-in the rows of the next person are used.
 */
const own = (tiptype: number) => ({ user_id: session.loginResponseData?.UserID ?? '', tiptype });

export function readChoices(): Choices {
  const of = (duty: Duty) => ({
    isOn: LocalStore.first('Tip', own(switchType[duty]))?.enable ?? false,
    minutes: LocalStore.where('Tip', own(timeType[duty])).map(({ toggletime }) => Number(toggletime)),
  });
  return { on: of('on'), off: of('off') };
}

export function switchDuty(duty: Duty, enable: boolean): void {
  LocalStore.write((tx) => tx.upsert('Tip', own(switchType[duty]), { enable }));
}

export function addTime(duty: Duty, minutes: number): void {
  LocalStore.write((tx) => tx.upsert('Tip', { ...own(timeType[duty]), toggletime: String(minutes) }, {}));
}

export function removeTime(duty: Duty, minutes: number): void {
  const rows = LocalStore.where('Tip', { ...own(timeType[duty]), toggletime: String(minutes) });
  LocalStore.write((tx) => tx.delete(rows));
}
