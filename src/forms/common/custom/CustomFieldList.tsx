/*
 * Draws a row for each shown custom field that a person can fill in, with the control its kind
 * calls for. The rows keep no values themselves: each reads its entry and reports a change as an
 * update function built on `withText` or `withChoice`. Those two replace just the entries they
 * touch, so the memoised rows of other fields are left alone. A choice in a cascade can also
 * remove and add rows, because it changes `fields.shown`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getYYYYMMDDFormat } from '@/core/dates';
import { emojiFilter } from '@/core/validation';
import { Checkbox } from '@/ui/controls/Checkbox';
import { AppText } from '@/ui/controls/text';
import { InputCard } from '@/ui/forms/InputCard';
import { OptionCard } from '@/ui/forms/OptionCard';
import { RowFrame } from '@/ui/forms/RowFrame';
import { ROW_INSET } from '@/ui/forms/rowStyles';
import { pickDate } from '@/ui/pickers/pickDate';
import { textSize, vars } from '@/ui/theme';
import { pickOrSearch } from '../pickers/pickOrSearch';
import {
  type CustomEntry,
  type CustomFields,
  decimalRules,
  hasRow,
  withChoice,
  withText,
} from './customFields';

interface Props {
  fields: CustomFields;
  /** The setter of a `useState` will do. While it stays the same, typing renders one row only. */
  onChange(update: (fields: CustomFields) => CustomFields): void;
}

const TEXT_LENGTH = 20;
/**
 * Applies to whole numbers and decimals whose field brings no length of its own; text then gets
 * the 20 above.
 */
const NUMBER_LENGTH = 800;

const CustomFieldRow = memo(function CustomFieldRow({
  entry,
  onChange,
}: { entry: CustomEntry } & Pick<Props, 'onChange'>) {
  const { field, options, text, choice } = entry;
  const { title, maxLength } = field;
  // Passes a function and not finished fields, so a change made from an older render, such as
  // after a picker was open for a while, doesn't undo what came in between.
  const take = (next: string) => onChange((fields) => withText(fields, field, next));
  const input = { title, value: text, onChangeText: take, maxLength: maxLength ?? NUMBER_LENGTH };

  switch (field.kind) {
    case 'integer':
      // The keyboard is no check: a pasted "12a" is stored as it is, and `customFieldsProblem`
      // reports it.
      return <InputCard {...input} keyboardType="number-pad" />;
    case 'decimal':
      // `input` has to come second. `decimalRules` brings a `maxLength` too, `undefined` for a
      // field without one, which would otherwise wipe out the 800.
      return <InputCard {...decimalRules(field)} {...input} />;
    case 'text':
      return (
        <InputCard
          {...input}
          maxLength={maxLength ?? TEXT_LENGTH}
          onChangeText={(typed) => take(emojiFilter(typed))}
        />
      );
    case 'date': {
      const choose = async () => {
        const date = await pickDate({ title, value: text || undefined });
        // When no date comes back, the earlier one stays.
        if (date) take(date);
      };
      // Only the row shows the date formatted; the entry keeps the text as it was picked, and that
      // is what gets sent.
      return <OptionCard detailText={text && getYYYYMMDDFormat(text)} onPress={choose} title={title} />;
    }
    case 'instruction':
      return (
        <RowFrame>
          <View style={styles.instruction}>
            <AppText style={styles.title}>{title}</AppText>
            {field.hasCheckBox && (
              <Checkbox
                checked={text === 'true'}
                label={field.remark || title}
                onChange={(isTicked) => take(String(isTicked))}
              />
            )}
          </View>
        </RowFrame>
      );
    // Options and cascades end up here. A field of unknown kind doesn't, because `hasRow` has
    // filtered it out of the list.
    default: {
      const choose = async () => {
        const next = await pickOrSearch({
          title,
          options,
          label: ({ label }) => label,
          // Compared by identity, since two options may share a label. `withChoice` likewise
          // accepts only an object from the entry's own options.
          isSelected: (one) => one === choice,
        });
        if (next) onChange((fields) => withChoice(fields, field, next));
      };
      return <OptionCard detailText={text} onPress={choose} title={title} />;
    }
  }
});

/** The rows of a tenant's own fields, for a `FormSection`. */
export const CustomFieldList = ({ fields, onChange }: Props) =>
  fields.shown
    .filter(hasRow)
    .map((entry) => (
      <CustomFieldRow entry={entry} key={`${entry.field.id} ${entry.field.key}`} onChange={onChange} />
    ));

const styles = StyleSheet.create({
  instruction: { paddingHorizontal: ROW_INSET, paddingVertical: 12 },
  title: { fontSize: textSize.body, lineHeight: 22, color: vars.$title_text_color },
});
