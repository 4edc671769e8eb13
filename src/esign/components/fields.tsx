/*
 * Supplies inputs for the registration forms: a general text field, variants of it for mainland
 * phone numbers and ID numbers, and a question with a link. Values belong to the parent, which
 * gets them already cleaned or capitalized. Only the ID number field keeps a copy of its own, of
 * the text exactly as typed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { cleanPhone } from '@/core/validation';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Field, TextField } from '@/ui/forms/Field';
import { AppTextInput, type AppTextInputProps } from '@/ui/forms/inputs';
import { FieldLabel } from '@/ui/layout/FormPage';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { CheckIdCard } from '../services/CheckIdCard';

interface Props extends AppTextInputProps {
  label: string;
  value: string;
  /** The label stands above the field instead of in it. */
  isLabelled?: boolean;
  /** A fixed text before the input. */
  prefix?: string;
}

export function EntryField({ label, isLabelled, prefix, ...rest }: Props) {
  const placeholder = isLabelled ? t('mobile.module.common.pleaseenter') : label;
  // The label stays the accessible name even when it also stands above the field. As rest is
  // spread last, a caller can replace these defaults, the placeholder included.
  const input = { accessibilityLabel: label, autoCorrect: false, placeholder, ...rest };
  return (
    <>
      {isLabelled && <FieldLabel>{label}</FieldLabel>}
      {prefix ? (
        <View {...leftToRight()}>
          <Field>
            <AppText style={styles.prefix}>{prefix}</AppText>
            <AppTextInput {...input} style={styles.input} />
          </Field>
        </View>
      ) : (
        <TextField {...input} />
      )}
    </>
  );
}

/**
 * A pasted "+86 138-0000 0001" reaches the parent as "13800000001", so the code does not appear
 * twice beside the fixed prefix. onChangeText is taken out of props, so spreading them cannot
 * bypass the cleaning.
 */
export const MainlandPhoneField = ({ onChangeText, ...props }: Props) => (
  <EntryField
    keyboardType="number-pad"
    onChangeText={(text) => onChangeText?.(cleanPhone(text, '86'))}
    prefix="+86"
    {...props}
  />
);

/** Takes a small "x" for the capital, and tells of a slip once the number has its full length. */
export function IdNumberField({ value, onChangeText, ...props }: Props) {
  const { msg } = CheckIdCard(value);
  // Holds the raw text, such as one ending in "x", while the parent gets the capital. The raw text
  // is shown as long as the two differ only in case; once the parent sets something else, as after
  // a scan, value is shown instead.
  const [typed, setTyped] = useState(value);
  return (
    <>
      <EntryField
        autoCapitalize="characters"
        onChangeText={(text) => {
          setTyped(text);
          onChangeText?.(text.toUpperCase());
        }}
        onSubBlur={() => setTyped(value)}
        // Changed while a keyboard composes it, the letter would stand there twice.
        value={typed.toUpperCase() === value ? typed : value}
        {...props}
      />
      {msg && value.length >= 18 && (
        <AppText accessibilityLiveRegion="polite" style={styles.problem}>
          {msg}
        </AppText>
      )}
    </>
  );
}

/**
 * The whole text takes the press; the link part only looks different. The handler is called
 * without the press event.
 */
export function QuestionLink({
  question,
  link,
  onPress,
}: {
  question: string;
  link: string;
  onPress(): unknown;
}) {
  return (
    <Touchable onPress={useSinglePress(() => onPress())} style={styles.question}>
      <AppText style={styles.questionText}>
        {question}
        <AppText style={styles.link}>{link}</AppText>
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  prefix: { marginEnd: 6, fontSize: textSize.title },
  input: { flex: 1, minWidth: 0, fontSize: textSize.title, textAlign: 'left' },
  problem: { marginTop: -6, marginBottom: 12, fontSize: textSize.note, color: vars.$danger_text_color },
  question: { minHeight: 44, marginTop: 14, justifyContent: 'center' },
  questionText: {
    fontSize: textSize.small,
    lineHeight: 20,
    textAlign: 'center',
    color: vars.$quiet_text_color,
  },
  link: { fontSize: textSize.small, color: vars.$link_text_color },
});
