/*
 * Shows the availability entries of one day, chosen on a strip of dates, and lets the user add or
 * delete them. The strip and the entries load separately, so a failed strip puts a notice with a
 * retry above the list without replacing it. The selected date drives the entries, the section
 * title, the delete question and whether adding is offered. After an add or a delete the entries
 * are read again from the server; the list is not patched locally.
 */
import { useState } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { Tag } from '@/ui/controls/Tag';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { confirm } from '@/ui/overlays/confirm';
import type { Tone } from '@/ui/theme';
import { DateStrip, dayItem } from '../common/DateStrip';
import { dateWithWeekday } from '../common/dayTexts';
import { rangeText } from '../common/shiftTimes';
import {
  type AvailableTime,
  deleteAvailableTime,
  getAvailableTimes,
  getStripDates,
  kindText,
} from './availableTimes';
import '../icons';
import '../texts';

/**
 * Indexed by the kind's number, so the order matters: 0 unavailable is red-flagged as danger, 1
 * available is success, 2 preferred is info.
 */
const kindTones: Tone[] = ['danger', 'success', 'info'];

export default function AvailableTimeView({ navigation }: ScreenProps<'EnableTime'>) {
  const today = getNowFormatDate();
  const [date, setDate] = useState(today);
  // Loaded from today and not from the selected date, so tapping another day leaves the strip's
  // range unchanged.
  const strip = useLatest(today, { load: (day, { tag }) => getStripDates(day, tag) });
  const entries = useLatest(date, { load: (day, { tag }) => getAvailableTimes(day, tag) });
  const { submit } = useSubmit();

  // False for today and earlier days, which drops the action from the header and the empty state
  // and shows the "from tomorrow" hint there. The dates are compared as text, which works because
  // they sort in calendar order.
  const add = date > today && {
    title: t('mobile.module.available.add'),
    icon: 'alert_icon_add',
    // The form screen calls this after a submission, while this screen is still beneath it in the
    // stack. The void discards the promise, so the form does not wait for the reload.
    onPress: () => navigation.navigate('EnableSubmit', { data: date, callback: () => void entries.reload() }),
  };
  const deleteText = t('mobile.module.schedule.delete');

  // Asks first, then deletes by id, then reloads. The question repeats the day and the time range
  // so that the user can tell similar entries apart.
  async function remove({ id, startTime, endTime }: AvailableTime) {
    const isSure = await confirm({
      title: t('mobile.module.available.delete.question'),
      message: `${dateWithWeekday(date)} ${rangeText(startTime, endTime)}`,
      confirmText: deleteText,
      danger: true,
    });
    if (!isSure) return;
    await submit(() => deleteAvailableTime(id), {
      success: t('mobile.module.available.deleted'),
      unknown: t('mobile.module.schedule.seelist'),
    });
    // Runs whatever outcome the submit reported, not just on success. When the outcome is unknown,
    // the message points the user to the list, so the list must be fresh.
    await entries.reload();
  }

  return (
    <Screen
      actions={[add]}
      borderless
      empty={{
        title: t('mobile.module.available.empty'),
        text: add ? undefined : t('mobile.module.available.fromtomorrow'),
        action: add || undefined,
      }}
      onBack={navigation.goBack}
      onRefresh={entries.reload}
      state={entries}
      title={t('mobile.module.selfDevelopment.enableTime')}
      top={
        strip.error === undefined ? (
          <DateStrip
            items={(strip.data ?? []).map((day) => dayItem(day, today))}
            onSelect={setDate}
            perScreen={7}
            selected={date}
          />
        ) : (
          <Notice
            action={{ title: t('mobile.ui.screen.retry'), onPress: strip.reload }}
            text={t('mobile.module.schedule.datesfailed')}
          />
        )
      }
    >
      {(times) => (
        <Section title={dateWithWeekday(date)}>
          {times.map((entry) => {
            const range = rangeText(entry.startTime, entry.endTime);
            // Empty for an entry without a kind or with one that has no name, and the tag is then
            // left out. The fallback to 0 in the tone lookup therefore satisfies the index type
            // and never colours an untyped entry.
            const kind = kindText(entry.kind);
            return (
              <ListRow
                end={
                  <>
                    {Boolean(kind) && <Tag text={kind} tone={kindTones[entry.kind ?? 0]} />}
                    <Button
                      label={`${deleteText}, ${range}`}
                      onPress={() => remove(entry)}
                      size="small"
                      title={deleteText}
                      variant="secondary"
                    />
                  </>
                }
                key={entry.id}
                subtitle={entry.remark}
                title={range}
              />
            );
          })}
        </Section>
      )}
    </Screen>
  );
}
