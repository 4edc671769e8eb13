/*
 * Loads the offer, then runs the older travel form on it. The form holds the period as it was
 * asked for; each valid change of type or period asks the back end for a duration, whose settled
 * period is what the rows show and what is handed in. Sending goes through the checks that need no
 * duration, waits for the duration to settle, and then runs the checks that depend on it.
 */
import { getNowFormatDate } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { refused } from '@/core/outcome';
import { readDay } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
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
import { OptionCard } from '@/ui/forms/OptionCard';
import { Screen } from '@/ui/layout/Screen';
import { showError } from '@/ui/overlays/showError';
import { DurationRow } from '../DurationRow';
import { noTypes } from '../noTypes';
import { applicantBlocks, lowerBlocks, placeRows } from './legacyRows';
import { durationQueryOf, getDuration, getLegacyOffer, submitLegacyTrip } from './legacyTravelService';
import {
  checksBeforeDuration,
  checksWith,
  emptyLegacyTrip,
  isInDays,
  keepAdvances,
  type LegacyOffer,
  type LegacyTrip,
} from './legacyTrip';
import { PeriodRows } from './PeriodRows';
import { isHalfDay, type Period, periodProblem, withChange } from './period';
import { TypeRows } from './TypeRows';
import '../texts';

interface Props {
  header: { title: string; onBack(): void };
  offer: LegacyOffer;
  params: ScreenProps<'OnBusiness'>['route']['params'];
}

function TripForm({ header, offer, params }: Props) {
  // Needs at least one type in the offer, which LegacyTravelApplyForm makes sure of before it
  // renders this. The trip starts on the day given in the route's ExceptionDate, or else on the
  // current date.
  const form = useForm(
    () => emptyLegacyTrip(offer, offer.types[0]!, readDay(params?.ExceptionDate) || getNowFormatDate()),
    keepAdvances,
  );
  const { type, asked } = useValues(form, (trip) => ({ type: trip.type, asked: trip.period }));
  // The query is undefined while the period has a problem, so a wrong order of dates is never
  // asked about.
  const duration = useLatest(useValues(form, durationQueryOf), {
    load: (query, { tag }) => getDuration(query, tag),
    onError: (error) => showError(error),
  });
  // Without an answer the rows show the period as asked. Both figures are then 0, and since they
  // are equal the row for the adjusted figure stays away.
  const { period = asked, hour = 0, hours = 0 } = duration.data ?? {};
  // A change is laid over the period on show, so times settled by the back end carry on into the
  // next query. Type and period are set together, which keeps a type from being asked about with
  // the mode of the previous one.
  const change = (part: Partial<Period>, chosen = type) =>
    form.set({ type: chosen, period: withChange(period, part) });

  const submission: Submission<LegacyTrip> = {
    checks: checksBeforeDuration,
    async send(trip) {
      const settled = (await duration.settled()) ?? { period: trip.period, hour: 0, hours: 0 };
      const problem = firstProblem(checksWith(settled), trip);
      return problem ? refused(problem) : submitLegacyTrip(trip, settled);
    },
    success: 'mobile.module.onbusiness.applysuccessprompttext',
    // Tells the list that opened the form to load again, if it passed a callback.
    onTaken: () => params?.refreshListCallback?.(),
  };

  const unit = isInDays(type) ? 'D' : 'H';
  return (
    <Screen {...header} footer={<SubmitBar form={form} leave={header.onBack} submission={submission} />}>
      <FormRows blocks={applicantBlocks} form={form} />
      <FormSection>
        <TypeRows mode={period.mode} onChange={change} type={type} types={offer.types} />
        <BareRows form={form} rows={placeRows} />
      </FormSection>
      <FormSection>
        <PeriodRows isSettled={duration.data !== undefined} onChange={change} period={period} />
        <DurationRow
          problem={periodProblem(period)}
          state={duration}
          title={FormConsts.getLeaveUnit(unit, FormConsts.FORMTYPE_processTravelForm) ?? ''}
          value={String(hour)}
        />
        {hours !== hour && !isHalfDay(period) && (
          <OptionCard detailText={String(hours)} title={FormConsts.getLeaveChangeUnit(unit) ?? ''} />
        )}
      </FormSection>
      <FormRows blocks={lowerBlocks} form={form} />
    </Screen>
  );
}

export default function LegacyTravelApplyForm({ navigation, route }: ScreenProps<'OnBusiness'>) {
  const offer = useLatest('offer', { load: (_, { tag }) => getLegacyOffer(tag) });
  const header = {
    title: new CompanyHelper().isCompanyRinova()
      ? t('mobile.module.home.functions.s010050.rinova')
      : t('mobile.module.home.functions.s010050'),
    onBack: () => navigation.goBack(),
  };
  // Covers both an offer that hasn't arrived and one without types; the screen gets the load state
  // to tell them apart.
  if (!offer.data?.types.length) return <Screen {...header} {...noTypes()} state={offer} />;
  return <TripForm header={header} offer={offer.data} params={route.params} />;
}
