/*
 * Turns the rows of a reply into fields that can be filled in, checks the entries and makes the
 * values to send. A field holds its text and, where it has options, the chosen one; the checks
 * look at the text, while wireValueOf picks between key and text. fieldsBody reports no problems,
 * so fieldsProblem has to come first.
 */
import { getNowFormatDate } from '@/core/dates';
import { readTypedAmount } from '@/core/decimal';
import { t } from '@/core/i18n';
import { readRows, readText } from '@/core/read';
import type { Choice } from '@/forms/common/apply';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import '../texts';

export const FieldType = { integer: '0', decimal: '1', date: '3' };
/**
 * For these types a choice is sent as its id, for others as its text: with "Train" chosen under
 * key 10, type "4" sends "10" and type "2" sends "Train".
 */
const SENT_AS_KEY = ['4', '5', '6'];

/** A row that the company has added to the form, with what has been entered in it. */
export interface ConfiguredField {
  id: string;
  name: string;
  type: string;
  /**
   * Falls back to 200 when the reply's length reads as 0.
   */
  maxLength: number;
  isRequired: boolean;
  options: readonly Choice[];
  text: string;
  choice?: Choice;
}

export const readConfiguredFields = (reply: unknown): ConfiguredField[] =>
  readRows(reply, (row) => {
    const type = row.text('FieldType');
    // Object.entries lists whole-number keys first, in rising order, whatever the order of the
    // reply. This matters because the first option is preselected.
    const listed = type === FieldType.date ? [] : Object.entries(row.record('QASValuelist').wire);
    const options = listed.map(([id, label]) => ({ id, label: readText(label) }));
    return {
      id: row.text('FieldId'),
      name: row.text('FieldName'),
      type,
      maxLength: row.number('FieldLength') || 200,
      isRequired: row.flag('QaIsMustin'),
      options,
      text: type === FieldType.date ? getNowFormatDate() : (options[0]?.label ?? ''),
      choice: options[0],
    };
  });

const readDecimal = (text: string) => readTypedAmount(text, { min: Number.MIN_SAFE_INTEGER });

function problemOf({ name, type, isRequired, text }: ConfiguredField): string | false {
  const value = text.trim();
  if (!value) return isRequired && t('mobile.travel.field.missing', { name });
  // Leading zeros pass but zero itself doesn't: "007" is accepted, while "0", "-3" and "1.5" are
  // refused.
  if (type === FieldType.integer)
    return !/^0*[1-9]\d*$/.test(value) && t('mobile.travel.field.integer', { name });
  // Types other than decimal get no problem here, so their text only has to be there when it is
  // required.
  const { problem } = type === FieldType.decimal ? readDecimal(value) : {};
  if (problem === 'ambiguous') return `${name}: ${amountProblemText(problem)}`;
  return problem !== undefined && t('mobile.travel.field.decimal', { name });
}

export const fieldsProblem = (fields: readonly ConfiguredField[]) => fields.map(problemOf).find(Boolean);

function wireValueOf({ type, text, choice }: ConfiguredField): string {
  if (choice) return SENT_AS_KEY.includes(type) ? choice.id : text;
  return (type === FieldType.decimal && readDecimal(text).amount) || text.trim();
}

export const fieldsBody = (fields: readonly ConfiguredField[]) =>
  fields.map((field) => ({ fieldId: field.id, fieldValue: wireValueOf(field) }));
