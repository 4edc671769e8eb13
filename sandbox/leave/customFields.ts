/*
 * Describes the extra fields that a company can add to a form, and moves them over the wire in
 * both directions. Definitions go out through customFieldRecord, and what comes back is checked
 * against the same definitions by customValuesFrom, which pairs each field with a bilingual value
 * ready to be stored. Cascades are flat lists: a lower field names its parent, and its options
 * name the parent's option.
 */
import type { Language, Text } from '../data/text';
import { type Fields, refuse } from '../wire/endpoint';

export interface CustomField {
  key: string;
  /** `FieldType`: "0" whole number, "1" decimal, "2" text, "3" date, "4" option, "6" cascade, "8" notice. */
  type: string;
  title: Text;
  isRequired?: true;
  /** The key of the level above. */
  parent?: string;
  /**
   * `under` is the id of an option in the parent field, as Suzhou is under JS.
   */
  options?: { id: string; label: Text; under?: string }[];
  remark?: Text;
}

export const weddingFields: CustomField[] = [
  { key: 'weddingDay', type: '3', title: { en: 'Wedding day', zh: '结婚日期' }, isRequired: true },
  { key: 'travelDays', type: '0', title: { en: 'Days of travel', zh: '路程天数' } },
  {
    key: 'truthful',
    type: '8',
    title: { en: 'Declaration', zh: '声明' },
    remark: { en: 'I have not taken this leave before.', zh: '本人此前未休过此假。' },
    isRequired: true,
  },
  {
    key: 'province',
    type: '6',
    title: { en: 'Province', zh: '省份' },
    options: [
      { id: 'JS', label: { en: 'Jiangsu', zh: '江苏' } },
      { id: 'ZJ', label: { en: 'Zhejiang', zh: '浙江' } },
    ],
  },
  {
    key: 'city',
    type: '6',
    title: { en: 'City', zh: '城市' },
    parent: 'province',
    options: [
      { id: 'SZ', label: { en: 'Suzhou', zh: '苏州' }, under: 'JS' },
      { id: 'NJ', label: { en: 'Nanjing', zh: '南京' }, under: 'JS' },
      { id: 'HZ', label: { en: 'Hangzhou', zh: '杭州' }, under: 'ZJ' },
    ],
  },
];

/**
 * The "field-" prefix is put on Id and ParentLevel alike, so that a client can match a child to
 * its parent; FieldKey stays bare.
 */
export const customFieldRecord = (field: CustomField, language: Language) => ({
  Id: `field-${field.key}`,
  FieldKey: field.key,
  FieldType: field.type,
  FieldText: field.title[language],
  IsRequired: field.isRequired ?? false,
  IsMultistage: field.parent !== undefined,
  ParentLevel: field.parent ? `field-${field.parent}` : '',
  IsShowCheckBox: field.type === '8',
  FieldValueRemark: field.remark?.[language] ?? '',
  FieldSelect: (field.options ?? []).map(({ id, label, under = '' }) => ({
    SelectValue: id,
    SelectLabel: label[language],
    ParentValue: under,
  })),
});

export interface CustomValue {
  field: CustomField;
  value: Text;
}

/**
 * Keyed by field type. A type that isn't listed here, such as text, has no format to fail.
 */
const formats: Record<string, RegExp | undefined> = {
  0: /^\d+$/,
  1: /^\d+(\.\d+)?$/,
  3: /^\d{4}-\d\d-\d\d$/,
};

export function customValuesFrom(list: CustomField[], sent: Fields): CustomValue[] {
  return list.map((field) => {
    const { key, type, title, options } = field;
    const value = String(sent[key] ?? '');
    // An option is sent as its id, "&&" and more: "JS&&Jiangsu" picks JS, while a bare "JS" picks
    // nothing and is refused below.
    const option = options?.find(({ id }) => value.startsWith(`${id}&&`));
    // A required notice has to be ticked, so "false" counts as missing although something was
    // sent.
    const isMissing = field.isRequired && (type === '8' ? value !== 'true' : !value);
    const isWrong = value !== '' && (options ? !option : formats[type]?.test(value) === false);
    if (isMissing || isWrong) refuse(`"${title.en}" is missing or wrong.`, `“${title.zh}”未填写或有误。`);
    // For an option the label is kept instead of the id, so the value can be shown in both
    // languages without the list.
    return { field, value: option?.label ?? { en: value, zh: value } };
  });
}
