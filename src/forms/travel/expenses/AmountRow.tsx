/*
 * Keeps one amount in two forms: the text as typed while the row is being edited, and the
 * formatted amount once editing has ended. The parent owns the text, so an accepted keystroke goes
 * out through onChange and comes back as value, while the row itself holds just the editing flag.
 * A problem is shown only outside editing.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { AppText } from '@/ui/controls/text';
import { InputCard, type InputCardProps } from '@/ui/forms/InputCard';
import { ROW_INSET } from '@/ui/forms/rowStyles';
import { tellTooLong } from '@/ui/forms/textLimit';
import { textSize, vars } from '@/ui/theme';
import { amountOf, amountProblem } from './amounts';

interface Props extends Pick<InputCardProps, 'title' | 'placeholder' | 'tag' | 'unitText'> {
  value: string;
  /** What stands between the thousands doesn't count. */
  maxLength?: number;
  onChange(typed: string): void;
}

export const ADVANCE_LENGTH = 10;

/**
 * "1,234.50" counts as 7: the comma drops out, while the point and a minus sign count.
 */
const lengthOf = (text: string) => text.replace(/[,\s'’٬]/g, '').length;

/** Reports every keystroke. A text that is no amount stays as it was typed, with the reason below it. */
export function AmountRow({ value, maxLength = 16, onChange, placeholder = '0.00', ...row }: Props) {
  const [isEditing, setEditing] = useState(false);
  const amount = amountOf(value);
  const problem = !isEditing && amountProblem(value);
  // A text already over the limit can still be edited as long as it doesn't grow: with a maxLength
  // of 10 and a value that counts 12, up to 12 are passed on.
  const change = (typed: string) => {
    setEditing(true);
    // Cut short, it would be another amount.
    if (lengthOf(typed) > Math.max(maxLength, lengthOf(value))) tellTooLong();
    else onChange(typed);
  };
  // Writes a readable text back with two decimals, so "1,234.5" reaches the parent as "1234.50".
  // An empty or unreadable text is left alone.
  const end = () => {
    setEditing(false);
    if (amount && amount !== value) onChange(amount);
  };
  return (
    <>
      <InputCard
        {...row}
        keyboardType="decimal-pad"
        maxLength={Number.POSITIVE_INFINITY}
        onChangeText={change}
        onEndEditing={end}
        onFocus={() => setEditing(true)}
        placeholder={placeholder}
        value={amount && !isEditing ? formatAmount(amount) : value}
      />
      {problem ? (
        <AppText accessibilityRole="alert" style={styles.problem}>
          {problem}
        </AppText>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  problem: {
    marginHorizontal: ROW_INSET,
    marginBottom: 12,
    fontSize: textSize.note,
    lineHeight: 18,
    color: vars.$danger_text_color,
  },
});
