import { getCompanyCode } from '@/core/common';
import { getConfig, LocalStore, setConfig, writeCopy } from '@/core/db';
import { t } from '@/core/i18n';
import { session, whenUserLeaves } from '@/core/session';
import { placeReminders } from '@/host/reminders';
import { readChoices } from './choices';
import { getDutyReminder } from './dutyTimes';
import { type Duty, type DutyTimes, planReminders } from './planReminders';
import '../texts';

/** The last schedule stays on the phone, so that a start without a network loses no reminder. */
const KEPT = 'dutyTimes';
const FRESH_MS = 10 * 60_000;

let fetchedAt = 0;
let placing: Promise<void> = Promise.resolve();

whenUserLeaves(() => {
  fetchedAt = 0;
});

const owner = () => `${getCompanyCode()} ${session.loginResponseData?.UserID}`;

function keptTimes(): DutyTimes | undefined {
  const kept = JSON.parse(getConfig(KEPT)?.value || '{}');
  return kept.owner === owner() ? kept.times : undefined;
}

export const itemText = (duty: Duty, minutes: number): string =>
  t(
    duty === 'on'
      ? 'mobile.module.mine.tipsetting.gotoworksitem'
      : 'mobile.module.mine.tipsetting.goofworksitem',
  ).replace('{0}', String(minutes));

/** One after the other, each from the state of its own moment: the last one decides. */
function place(): Promise<void> {
  placing = placing
    .catch(() => {})
    .then(() => {
      const planned = planReminders(keptTimes() ?? { on: [], off: [] }, readChoices(), Date.now());
      const reminders = planned.map(({ name, at, duty, minutes }) => ({
        name,
        at,
        title: t(
          duty === 'on'
            ? 'mobile.module.mine.tipsetting.gototitle'
            : 'mobile.module.mine.tipsetting.gooftitle',
        ),
        text: itemText(duty, minutes),
      }));
      return placeReminders(reminders, t('mobile.module.mine.contact.tipsetting'));
    });
  return placing;
}

async function fetchSchedule(): Promise<boolean> {
  const login = session.loginResponseData;
  const { on, off } = readChoices();
  const isFresh = keptTimes() && Date.now() - fetchedAt < FRESH_MS;
  if (!login || login.PlatForm || isFresh || (!on.isOn && !off.isOn)) return true;
  const times = await getDutyReminder(login.PersonID).catch(() => undefined);
  if (!times || login !== session.loginResponseData) return false;
  fetchedAt = Date.now();
  return writeCopy(() => setConfig(KEPT, { value: JSON.stringify({ owner: owner(), times }) }));
}

/**
 * Brings the phone's reminders in line with the choices and the schedule. False: the schedule couldn't be had, and
 * they follow the last one known. Rejects when the phone doesn't take them.
 */
export async function renewReminders(): Promise<boolean> {
  const isCurrent = await fetchSchedule();
  await place();
  return isCurrent;
}

/** The next person must not be reminded of these shifts. The choices stay, under their owner's id. */
export function forgetReminders(): Promise<void> {
  writeCopy((tx) => tx.delete(LocalStore.where('Config', { name: KEPT })));
  return place();
}
