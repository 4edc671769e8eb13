/*
 * Renders the required reason field that the revocation forms share. The caller owns the text, and
 * may choose the placeholder by its key.
 */
import { t } from '@/core/i18n';
import { TextAreaCard } from '@/ui/forms/textAreas';
import '../texts';

interface Props {
  value: string;
  onChange(text: string): void;
  /** Its key. */
  placeholder?: string;
}

/**
 * The default also applies when a caller passes undefined explicitly, as the batch sheet does.
 */
export function ReasonArea({ value, onChange, placeholder = 'mobile.module.exception.inputreason' }: Props) {
  return (
    <TextAreaCard
      isRequired
      onChangeText={onChange}
      placeholder={t(placeholder)}
      textValue={value}
      title={t('mobile.module.common.detailreason')}
    />
  );
}
