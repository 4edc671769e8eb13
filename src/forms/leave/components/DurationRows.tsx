/*
 * Shows how long the leave lasts, or why that can't be told. Both components read the same timing
 * object: DurationRows shows its amount and, where the layout lets hours be picked, sends the
 * choice back through timing.edit. DurationProblem fills the gap when a span problem or a failed
 * measurement is present, and offers measureAgain only for the failure.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import { OptionCard } from '@/ui/forms/OptionCard';
import { Notice } from '@/ui/layout/Notice';
import { pick } from '@/ui/pickers/pick';
import { textSize, vars } from '@/ui/theme';
import type { Timing } from '../hooks/useDraft';
import type { Layout } from '../variants/Variant';
import '../texts';

/** Half hours from 0.5 to 8. */
const leaveModalHourArr = Array.from({ length: 16 }, (_, at) => String((at + 1) / 2));

const convertedTitles = {
  days: 'mobile.module.leaveapply.leaveapplychangelasttitlebyd',
  hours: 'mobile.module.leaveapply.leaveapplychangelasttitlebyh',
};

export function DurationRows({ timing, layout }: { timing: Timing; layout: Layout }) {
  const { draft, duration, isMeasuring } = timing;
  const title = t(
    layout.isInDays
      ? 'mobile.module.leaveapply.leaveapplylasttitlebyd'
      : 'mobile.module.leaveapply.leaveapplylasttitlebyh',
  );
  const amount = duration?.amount ?? 0;
  // A zero with no hours picked yet means the user still has to choose, so the row stays blank
  // instead of showing "0", and the no-shift note is held back too.
  const asksForHours = layout.picksHours && amount === 0 && !draft.pickedHours;

  async function chooseHours() {
    // Options are texts and the amount is a number: "7.5" becomes 7.5 before comparing. An amount
    // of 0 marks no option, as the list starts at 0.5.
    const isSelected = (hours: string) => Number(hours) === amount;
    const value = await pick({ title, options: leaveModalHourArr, isSelected });
    if (value) timing.edit({ is: 'hours', value });
  }

  return (
    <>
      <OptionCard
        detailText={isMeasuring ? t('mobile.leave.measuring') : asksForHours ? '' : String(amount)}
        detailTextStyle={amount > 0 && styles.amount}
        isRequired={layout.picksHours}
        note={duration?.amount === 0 && !asksForHours ? t('mobile.leave.noshift') : undefined}
        onPress={layout.picksHours ? chooseHours : undefined}
        title={title}
      />
      {layout.converted && duration && (
        <OptionCard detailText={String(duration.hours)} title={t(convertedTitles[layout.converted])} />
      )}
    </>
  );
}

/** Why there is no duration, for as long as that lasts. */
export function DurationProblem({ timing: { spanProblem, failure, measureAgain } }: { timing: Timing }) {
  // A failure can be any value, even a falsy one, so it is compared with undefined and not tested
  // for truth.
  if (!spanProblem && failure === undefined) return null;
  // An empty text in the error also falls through to the general message below, because that
  // choice uses || and not ??.
  const told = failure instanceof RequestError ? failure.text : undefined;
  return (
    <View accessibilityRole="alert">
      <Notice
        action={spanProblem ? undefined : { title: t('mobile.ui.screen.retry'), onPress: measureAgain }}
        text={spanProblem ?? (told || t('mobile.leave.nomeasure'))}
        tone="danger"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { fontSize: textSize.heading, fontWeight: 'bold', color: vars.$link_text_color },
});
