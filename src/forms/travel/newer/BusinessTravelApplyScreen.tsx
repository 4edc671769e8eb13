/*
 * Runs the newer travel form from loading to sending. The screen asks for the offer, the
 * configured fields and today's shift, but waits only for the offer; TripForm puts the other two
 * into the form when they arrive. The trip's type and period drive the query for the hours, which
 * are shown in the form and awaited again in send. The second list of checks and submitTrip follow
 * only once the hours are known to be above zero.
 */
import { useLayoutEffect } from 'react';
import { isDD } from '@/core/common';
import { t } from '@/core/i18n';
import { type Found, useLatest } from '@/core/latest';
import { refused } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import {
  BareRows,
  FormRows,
  firstProblem,
  type Submission,
  SubmitBar,
  useForm,
  useValues,
} from '@/forms/common/apply';
import { FormSection } from '@/ui/forms/FormSection';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { showError } from '@/ui/overlays/showError';
import { DurationRow } from '../DurationRow';
import { noTypes } from '../noTypes';
import type { ConfiguredField } from './configuredFields';
import {
  fetchShiftTime,
  getConfiguredFields,
  getTravelOffer,
  getValidHours,
  hoursQueryOf,
  submitTrip,
} from './travelService';
import {
  checksAfterHours,
  checksBeforeHours,
  closeEmptyAdvance,
  emptyTrip,
  orderProblem,
  type TravelOffer,
  type Trip,
} from './trip';
import { lowerBlocks, periodRows, upperBlocks } from './tripRows';
import '../texts';

interface Props {
  header: { title: string; onBack(): void };
  offer: TravelOffer;
  fields: Found<ConfiguredField[]> & { reload(): unknown };
  shiftStart?: string;
}

function TripForm({ header, offer, fields, shiftStart }: Props) {
  const form = useForm(() => emptyTrip(offer), closeEmptyAdvance);
  // The shift can arrive after the form has opened, so its start replaces the proposed midnight
  // only while none has been picked. As a layout effect it runs before painting, so a shift that
  // is already there doesn't first show as 00:00.
  useLayoutEffect(() => {
    if (shiftStart && !form.values.isStartPicked) form.set({ start: shiftStart });
  }, [form, shiftStart]);
  // With DD the trip's fields are undefined until this has run, and the checks before the hours
  // refuse the trip for as long.
  useLayoutEffect(() => {
    if (fields.data) form.set({ fields: fields.data });
  }, [form, fields.data]);

  // The query is undefined without a type or an end, or when the end lies before the start.
  const hours = useLatest(useValues(form, hoursQueryOf), {
    load: (query, { tag }) => getValidHours(query, tag),
    onError: (error) => showError(error),
  });

  const problem = useValues(form, orderProblem);

  // The checks listed here need no hours; those that come after the hours are run inside send.
  const submission: Submission<Trip> = {
    checks: checksBeforeHours,
    async send(trip) {
      // A late shift must not move the start away from the one that is being sent.
      form.set({ isStartPicked: true });
      // Waits for the hours that belong to the trip as it stands. Without an answer "0" stands in,
      // and the trip ends in a refusal.
      const totalHours = (await hours.settled()) ?? '0';
      // The hours are text, so they are compared as a number: "0.00" is refused for its duration,
      // while "8.00" goes on to the remaining checks.
      const refusal =
        Number(totalHours) > 0
          ? firstProblem(checksAfterHours, trip)
          : t('mobile.module.onbusiness.durationnil');
      return refusal ? refused(refusal) : submitTrip(trip, totalHours);
    },
    success: 'mobile.module.onbusiness.applysuccessprompttext',
  };

  return (
    <Screen {...header} footer={<SubmitBar form={form} leave={header.onBack} submission={submission} />}>
      {fields.error !== undefined && (
        <Notice
          action={{ title: t('mobile.travel.askagain'), onPress: fields.reload }}
          text={t('mobile.travel.field.unknown')}
        />
      )}
      <FormRows blocks={upperBlocks} form={form} />
      <FormSection>
        <BareRows form={form} rows={periodRows} />
        <DurationRow
          problem={problem}
          state={hours}
          title={t('mobile.module.myform.trave.hours')}
          value={hours.data ?? '0.00'}
        />
      </FormSection>
      <FormRows blocks={lowerBlocks} form={form} />
    </Screen>
  );
}

export default function BusinessTravelApplyScreen({ navigation }: ScreenProps<'OnBusinessCloud'>) {
  const offer = useLatest('offer', { load: (_, call) => getTravelOffer(call) });
  // Outside DD the query is undefined, which matches the empty list of fields that emptyTrip
  // starts with there.
  const fields = useLatest(isDD() || undefined, { load: (_, { tag }) => getConfiguredFields(tag) });
  const shift = useLatest('shift', { load: (_, { tag }) => fetchShiftTime(tag) });
  const header = { title: t('mobile.module.home.functions.s010050'), onBack: () => navigation.goBack() };
  // Loading, failure and an offer without types all end here. TripForm therefore starts with at
  // least one type, the first of which emptyTrip preselects.
  if (!offer.data?.types.length) return <Screen {...header} {...noTypes()} state={offer} />;
  return <TripForm fields={fields} header={header} offer={offer.data} shiftStart={shift.data} />;
}
