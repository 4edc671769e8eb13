/*
 * Offers an advance on the expense lines and, once asked for, shows an amount row for each line
 * with the totals below. Which of the two is shown hangs on asksAdvance in the form. The rows
 * write into the advance of their own line, and the totals are summed from those same lines, so no
 * second copy of the figures is kept.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { type Form, useValues } from '@/forms/common/apply';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { FormSection } from '@/ui/forms/FormSection';
import { textSize, vars } from '@/ui/theme';
import { ADVANCE_LENGTH, AmountRow } from '../expenses/AmountRow';
import { totalsOf } from '../expenses/lines';
import { TotalsRow } from '../expenses/TotalsRow';
import type { Trip } from './trip';
import '../texts';

interface RowProps {
  form: Form<Trip>;
  /**
   * A separate prop because React keeps key to itself and doesn't hand it to the component.
   */
  lineKey: number;
  number: number;
  advance: string;
  currency?: string;
}

/**
 * Takes plain values instead of the line object, so that typing in one row needn't render the
 * others while form stays the same object.
 */
const AdvanceRow = memo(function AdvanceRow({ form, lineKey, number, advance, currency }: RowProps) {
  // Reads the lines from form.values at the moment of typing. A memoised row isn't rendered when
  // another line changes, so lines captured at its last render could be out of date and undo that
  // change.
  const change = (typed: string) =>
    form.set({
      lines: form.values.lines.map((line) => (line.key === lineKey ? { ...line, advance: typed } : line)),
    });
  return (
    <AmountRow
      maxLength={ADVANCE_LENGTH}
      onChange={change}
      placeholder={t('mobile.module.onbusiness.pleaseInputMoneyDetail')}
      title={t('mobile.travel.numbered', { title: t('mobile.module.onbusiness.advanceMoneyDetail'), number })}
      unitText={currency}
      value={advance}
    />
  );
});

/** An advance for each expense line, asked for in one sum for each currency. */
export function AdvanceMoneyPanel({ form }: { form: Form<Trip> }) {
  const { lines, asksAdvance } = useValues(form, ({ lines, asksAdvance }) => ({ lines, asksAdvance }));
  const title = t('mobile.module.onbusiness.advanceMoneyDetail');
  // Blanks the advances together with the flag. submitTrip adds up the advances without looking at
  // asksAdvance, so a figure left in a closed section would still be sent.
  const toggle = () =>
    form.set({
      asksAdvance: !asksAdvance,
      lines: form.values.lines.map((line) => ({ ...line, advance: '' })),
    });
  if (!asksAdvance)
    return (
      <View style={styles.offer}>
        <AppText style={styles.question}>{t('mobile.module.onbusiness.moneyNotEnough')}</AppText>
        <Button
          onPress={toggle}
          size="small"
          title={t('mobile.module.onbusiness.goToAdvance')}
          variant="text"
        />
      </View>
    );
  const remove = (
    <Button
      label={t('mobile.apply.deleteitem', { title })}
      onPress={toggle}
      size="small"
      style={styles.remove}
      textStyle={styles.danger}
      title={t('mobile.module.common.delete')}
      variant="text"
    />
  );
  // Rows are numbered by position, as the problem messages number the lines, while the key keeps a
  // row with its line when an earlier line is removed.
  return (
    <FormSection end={remove} title={title}>
      {lines.map(({ key, advance, currency }, at) => (
        <AdvanceRow
          advance={advance}
          currency={currency?.label}
          form={form}
          key={key}
          lineKey={key}
          number={at + 1}
        />
      ))}
      <TotalsRow
        title={t('mobile.module.onbusiness.advanceMoneyTotal')}
        totals={totalsOf(lines, 'advance')}
      />
    </FormSection>
  );
}

const styles = StyleSheet.create({
  offer: {
    marginTop: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  question: { fontSize: textSize.small, color: vars.$quiet_text_color },
  remove: { marginVertical: -7, paddingHorizontal: 4 },
  danger: { color: vars.$danger_text_color },
});
