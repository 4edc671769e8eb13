/*
 * Form for entering one span of availability on a given day, with a kind, a start and end time, an
 * optional repetition and a remark. The offered kinds load first, and the first of them serves as
 * the choice until the user picks another. Pickers and the repetition sheet write back into local
 * state, and nothing is sent until the submit button runs the length check and then the request.
 * The caller passes the day and a callback through the route, and that callback lets the list
 * behind this screen refresh itself.
 */
import { useState } from 'react';
import { getHHmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { refused } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { present } from '@/ui/overlays/present';
import { pick } from '@/ui/pickers/pick';
import { pickTime } from '@/ui/pickers/pickDate';
import { dayTitle, weekdayName } from '../common/dayTexts';
import { ReasonField } from '../common/ReasonField';
import { minutesBetween } from '../common/shiftTimes';
import { getKinds, kindText, type Repetition, submitAvailableTime } from './availableTimes';
import { RepeatChooser } from './RepeatChooser';
import '../texts';

/**
 * Compared with a strict less-than, so a span of exactly this length passes: 12:00 to 12:30 is
 * accepted, 12:00 to 12:20 is refused.
 */
const SHORTEST_MINUTES = 30;

/**
 * Weekdays are named one by one, but any number of dates collapses into a single label. With
 * weekdays [1, 3] and four dates the row shows Monday, Wednesday and that label. With neither, the
 * join gives an empty string and the "never" text takes over.
 */
const repeatText = ({ weekdays, dates }: Repetition) =>
  [
    ...weekdays.map(weekdayName),
    ...(dates.length > 0 ? [t('mobile.module.schedule.specificdate')] : []),
  ].join(t('mobile.module.schedule.separator')) || t('mobile.module.available.submit.never');

export default function AvailableTimeSubmit({ navigation, route }: ScreenProps<'EnableSubmit'>) {
  const { data: date, callback } = route.params;
  const kinds = useLatest(null, { load: (_, { tag }) => getKinds(tag) });
  const [pickedKind, setKind] = useState<number>();
  // The starting span is four hours, so an untouched form already meets the minimum length.
  const [times, setTimes] = useState({ startTime: '12:00', endTime: '16:00' });
  const [repetition, setRepetition] = useState<Repetition>({ weekdays: [], dates: [] });
  const [remark, setRemark] = useState('');
  const { submit, isSubmitting } = useSubmit();
  // Undefined until the kinds arrive, and still undefined if none are offered; the footer then
  // hides the submit button. Kind 0 is a valid choice, so this and the footer test for a missing
  // value and not for a falsy one.
  const kind = pickedKind ?? kinds.data?.[0];
  const kindTitle = t('mobile.module.available.submit.timetype');

  async function chooseKind(options: number[]) {
    // Closing the picker without an answer falls back to the kind shown before, so the row never
    // goes blank.
    setKind(
      (await pick({ title: kindTitle, options, label: kindText, isSelected: (one) => one === kind })) ?? kind,
    );
  }

  async function chooseRepetition() {
    const chosen = await present<Repetition>((answer, cancel) => (
      <RepeatChooser date={date} onCancel={cancel} onDone={answer} value={repetition} />
    ));
    // A cancelled sheet gives nothing and leaves the repetition alone. Confirming with everything
    // unticked still gives an object with two empty lists, which is truthy, so a repetition can be
    // cleared this way.
    if (chosen) setRepetition(chosen);
  }

  // One builder serves both ends of the span; the field name selects which time is read and
  // replaced. Dismissing the picker writes the old time back.
  const timeRow = (field: keyof typeof times, title: string) => (
    <ListRow
      onPress={async () =>
        setTimes({ ...times, [field]: (await pickTime({ title, value: times[field] })) ?? times[field] })
      }
      title={title}
      value={getHHmmFormat(times[field])}
    />
  );

  // The length check sits inside the submitted function, so a span that is too short comes back as
  // a refusal through the same path as the request's own outcome, and no request is made. The kind
  // comes in as an argument because the button exists only once it is known.
  const send = (chosen: number) =>
    submit(
      async () =>
        minutesBetween(times.startTime, times.endTime) < SHORTEST_MINUTES
          ? refused(t('mobile.module.available.error.msg'))
          : submitAvailableTime(date, { ...times, kind: chosen, remark }, repetition),
      {
        success: t('mobile.module.available.saved'),
        onTaken: callback,
        onUnknown: callback,
        // The callback above is given for both a taken and an unknown outcome: in the second case
        // the entry may have been stored, so the list has to be read again as well.
        leave: () => navigation.goBack(),
      },
    );

  return (
    <Screen
      empty={{ title: t('mobile.module.available.nokinds') }}
      footer={
        kind !== undefined && (
          <ActionBar>
            <Button busy={isSubmitting} onPress={() => send(kind)} title={t('mobile.module.common.submit')} />
          </ActionBar>
        )
      }
      onBack={navigation.goBack}
      state={kinds}
      title={dayTitle(date)}
    >
      {(offered) => (
        <>
          <Section>
            <ListRow onPress={() => chooseKind(offered)} title={kindTitle} value={kindText(kind)} />
            {timeRow('startTime', t('mobile.module.common.startTime'))}
            {timeRow('endTime', t('mobile.module.common.endTime'))}
            <ListRow
              onPress={chooseRepetition}
              title={t('mobile.module.available.submit.repeat')}
              value={repeatText(repetition)}
            />
          </Section>
          <ReasonField
            maxLength={50}
            onChange={setRemark}
            placeholder={t('mobile.module.notification.shift.description')}
            title={t('mobile.module.available.submit.description')}
            value={remark}
          />
        </>
      )}
    </Screen>
  );
}
