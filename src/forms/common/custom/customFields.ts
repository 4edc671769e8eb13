import { readTypedAmount } from '@/core/decimal';
import { t } from '@/core/i18n';
import { readRows } from '@/core/read';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import { joinWords } from '@/ui/forms/joinWords';
import { missingText } from '@/ui/forms/missingText';
import { settleNumber } from '@/ui/forms/settleNumber';
import '../texts';

const kinds = {
  0: 'integer',
  1: 'decimal',
  2: 'text',
  3: 'date',
  4: 'option',
  6: 'cascade',
  8: 'instruction',
} as const;
/** Has no row, and isn't sent. */
const SWITCH = '5';

export interface CustomOption {
  id: string;
  label: string;
  parentId: string;
}

/** A field that the tenant has added to a form. */
export interface CustomField {
  id: string;
  key: string;
  kind: (typeof kinds)[keyof typeof kinds] | 'unknown';
  title: string;
  maxLength?: number;
  isRequired: boolean;
  options: CustomOption[];
  parentId: string;
  isLowerLevel: boolean;
  hasCheckBox: boolean;
  remark: string;
}

export interface CustomEntry {
  field: CustomField;
  /** Those that apply under the parent's choice. */
  options: CustomOption[];
  /** The fields above it in its cascade. */
  under: string[];
  /** A check box holds "true" or "false" once it was tapped. */
  text: string;
  choice?: CustomOption;
}

export interface CustomFields {
  all: readonly CustomField[];
  shown: readonly CustomEntry[];
}

export const noCustomFields: CustomFields = { all: [], shown: [] };

/** From the back end's `CustomFields`. Of a cascade only the top level is shown at first. */
export function readCustomFields(list: unknown): CustomFields {
  const all = readRows(list, (row): CustomField | undefined => {
    const type = row.text('FieldType');
    if (type === SWITCH) return undefined;
    const kind = kinds[Number.parseInt(type, 10) as keyof typeof kinds] ?? 'unknown';
    return {
      id: row.text('Id', 'FieldKey'),
      key: row.text('FieldKey'),
      kind,
      title: row.text('FieldText'),
      maxLength: row.number('FieldLength') || undefined,
      isRequired: row.flag('IsRequired'),
      options: row.rows('FieldSelect', (option) => ({
        id: option.text('SelectValue'),
        label: option.text('SelectLabel'),
        parentId: option.text('ParentValue'),
      })),
      parentId: row.text('ParentLevel'),
      isLowerLevel: kind === 'cascade' && (row.flag('IsMultistage') || row.has('ParentLevel')),
      hasCheckBox: row.flag('IsShowCheckBox'),
      remark: row.text('FieldValueRemark'),
    };
  });
  const top = all.filter(({ isLowerLevel }) => !isLowerLevel);
  return { all, shown: top.map((field) => ({ field, options: field.options, under: [], text: '' })) };
}

const changed = (fields: CustomFields, field: CustomField, part: Partial<CustomEntry>) =>
  fields.shown.map((entry) => (entry.field === field ? { ...entry, ...part } : entry));

export const withText = (fields: CustomFields, field: CustomField, text: string): CustomFields => ({
  ...fields,
  shown: changed(fields, field, { text }),
});

const childOf = ({ all }: CustomFields, field: CustomField) =>
  all.find((other) => other !== field && other.parentId === field.id);

/** A choice takes away all levels below it, and adds the next one, empty, at the end. */
export function withChoice(fields: CustomFields, field: CustomField, choice: CustomOption): CustomFields {
  const entry = fields.shown.find((one) => one.field === field);
  if (!entry?.options.includes(choice)) return fields;
  const shown = changed(fields, field, { choice, text: choice.label });
  const child = childOf(fields, field);
  if (!child) return { ...fields, shown };
  const options = child.options.filter(({ parentId }) => parentId === choice.id);
  const kept = shown.filter((one) => one.field !== child && !one.under.includes(field.id));
  return {
    ...fields,
    shown: [...kept, { field: child, options, under: [field.id, ...entry.under], text: '' }],
  };
}

/** For a form that comes back to these fields: its values stay, and what lies below a choice is asked afresh. */
export const withLevelsAfresh = (fields: CustomFields): CustomFields =>
  fields.shown.reduce(
    (now, { field, choice }) => (choice && !field.isLowerLevel ? withChoice(now, field, choice) : now),
    fields,
  );

const isChosen = ({ kind }: CustomField) => kind === 'option' || kind === 'cascade';

/** Whether a person can give it a value at all. */
export const hasRow = ({ field, options }: CustomEntry) =>
  field.kind !== 'unknown' && (!isChosen(field) || options.length > 0);

function entryProblem(entry: CustomEntry): string | undefined {
  const { kind, title, isRequired, hasCheckBox } = entry.field;
  const text = entry.text.trim();
  if (kind === 'instruction')
    return hasCheckBox && isRequired && text !== 'true'
      ? joinWords(t('mobile.module.overtime.agree'), title)
      : undefined;
  if (!text)
    return isRequired && hasRow(entry)
      ? missingText(t('mobile.module.common.pleaseenter'), title)
      : undefined;
  if (kind === 'integer' && !/^\d+$/.test(text))
    return joinWords(title, t('mobile.module.overtime.pleaseenterinteger'));
  const problem = kind === 'decimal' && readTypedAmount(text).problem;
  if (problem === 'ambiguous') return `${title}: ${amountProblemText(problem)}`;
  if (problem) return joinWords(title, t('mobile.module.overtime.pleaseenterdecimal'));
  // Still being typed in, so not rounded yet: nobody has seen the number that would be sent.
  const correction = kind === 'decimal' && settleNumber(text, decimalRules(entry.field)).correction;
  return correction ? `${title}: ${correction}` : undefined;
}

function levelProblem(fields: CustomFields): string | undefined {
  const open = new Set<CustomField>();
  for (const entry of fields.shown.filter((one) => hasRow(one) && isChosen(one.field) && !one.choice))
    for (let at: CustomField | undefined = entry.field; at && !open.has(at); at = childOf(fields, at))
      open.add(at);
  const missing = fields.all.find((field) => field.kind === 'cascade' && field.isRequired && open.has(field));
  return missing && missingText(t('mobile.module.onbusiness.expensetypevalue'), missing.title);
}

/** The first thing that keeps the form from being sent. Overtime asks for the cascades' levels last. */
export function customFieldsProblem(fields: CustomFields, { levelsLast = false } = {}): string | undefined {
  const levels = levelProblem(fields);
  for (const entry of fields.shown) {
    const problem =
      entryProblem(entry) ?? (levelsLast || entry.field.kind === 'instruction' ? undefined : levels);
    if (problem) return problem;
  }
  return levels;
}

export const decimalRules = ({ maxLength }: CustomField) => ({ keepPoint: 2, maxLength });

/** The request's `customFields`. Overtime sends "&&" for a lower level that was left empty. */
export function customFieldsBody(fields: CustomFields, { emptyLevel = '' } = {}): Record<string, string> {
  const sentFor = ({ field, text, choice, under }: CustomEntry) => {
    if (choice) return `${choice.id}&&${choice.label}`;
    if (isChosen(field)) return under.length > 0 ? emptyLevel : '';
    if (field.kind === 'decimal') return settleNumber(text, decimalRules(field)).settled;
    return text.trim();
  };
  return Object.fromEntries(fields.shown.map((entry) => [entry.field.key, sentFor(entry)]));
}
