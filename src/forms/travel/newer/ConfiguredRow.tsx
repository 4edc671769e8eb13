/*
 * Draws a configured field as a date card, an option card or a text box, depending on its type and
 * options. Each of them reports through onChange, and the field itself stays with the caller. An
 * entry carries a choice only when it was picked from the options.
 */
import type { KeyboardTypeOptions } from 'react-native';
import { getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { InputCard } from '@/ui/forms/InputCard';
import { OptionCard } from '@/ui/forms/OptionCard';
import { pick } from '@/ui/pickers/pick';
import { pickDate } from '@/ui/pickers/pickDate';
import { type ConfiguredField, FieldType } from './configuredFields';
import '../texts';

interface Props {
  field: ConfiguredField;
  onChange(entry: Pick<ConfiguredField, 'text' | 'choice'>): void;
}

/**
 * Types not listed here give undefined and leave the keyboard to InputCard.
 */
const keyboards: Record<string, KeyboardTypeOptions | undefined> = {
  [FieldType.integer]: 'number-pad',
  [FieldType.decimal]: 'decimal-pad',
};

export function ConfiguredRow({ field, onChange }: Props) {
  const { name: title, isRequired, type, text, options } = field;
  const isDate = type === FieldType.date;
  const choose = async () => {
    if (isDate) {
      const date = await pickDate({ title: t('mobile.travel.field.date'), value: text });
      if (date) onChange({ text: date });
    } else {
      const choice = await pick({
        title,
        options,
        label: ({ label }) => label,
        isSelected: (one) => one === field.choice,
      });
      // The label is stored as text too, because the card and the check for a missing entry read
      // the text, while the key to send comes from the choice.
      if (choice) onChange({ text: choice.label, choice });
    }
  };
  // A date is told by its type, since readConfiguredFields gives it no options.
  if (isDate || options.length > 0)
    return (
      <OptionCard
        detailText={isDate ? getYYYYMMDDFormat(text) : text}
        isRequired={isRequired}
        onPress={choose}
        title={title}
      />
    );
  return (
    <InputCard
      isRequired={isRequired}
      keyboardType={keyboards[type]}
      maxLength={field.maxLength}
      onChangeText={(typed) => onChange({ text: typed })}
      title={title}
      value={text}
    />
  );
}
