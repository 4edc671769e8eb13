/*
 * Puts a text area card into a section, renaming `value` and `onChange` for it and passing the
 * other props on unchanged.
 */
import { TextAreaCard } from '@/ui/forms/textAreas';
import { Section } from '@/ui/layout/Section';

interface Props {
  title: string;
  placeholder: string;
  value: string;
  onChange(text: string): void;
  maxLength?: number;
}

export function ReasonField({ value, onChange, ...field }: Props) {
  return (
    <Section>
      <TextAreaCard {...field} onChangeText={onChange} textValue={value} topLine={false} />
    </Section>
  );
}
