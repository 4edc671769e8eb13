/*
 * Defines the extra fields of the overtime form and carries their values both ways. offeredFields
 * describes the fields to the app, takeCustomValues checks what comes back and reduces it to texts
 * by key, and filledFields joins such values with the descriptions again. An option is kept as its
 * id, so its name can be shown in whichever language is asked for later.
 */
import type { Language, Text } from '../data/text';
import { type Fields, refuse } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

interface Field {
  key: string;
  type: string;
  name: Text;
  isRequired?: true;
  /**
   * The key of another field in this list. The parent of an option is instead the id of an option
   * in that field: "till" belongs to "floor", an option of "area".
   */
  parent?: string;
  options?: { id: string; name: Text; parent?: string }[];
  consent?: Text;
}

const definitions: Field[] = [
  {
    key: 'area',
    type: '6',
    name: { en: 'Work area', zh: '工作区域' },
    options: [
      { id: 'floor', name: { en: 'Shop floor', zh: '卖场' } },
      { id: 'store', name: { en: 'Warehouse', zh: '仓库' } },
    ],
  },
  {
    key: 'station',
    type: '6',
    name: { en: 'Station', zh: '岗位' },
    parent: 'area',
    options: [
      { id: 'till', name: { en: 'Tills', zh: '收银台' }, parent: 'floor' },
      { id: 'fresh', name: { en: 'Fresh produce', zh: '生鲜区' }, parent: 'floor' },
      { id: 'cold', name: { en: 'Cold store', zh: '冷库' }, parent: 'store' },
    ],
  },
  { key: 'ticket', type: '2', name: { en: 'Work order', zh: '工单号' } },
  { key: 'people', type: '0', name: { en: 'People on site', zh: '在场人数' } },
  { key: 'fare', type: '1', name: { en: 'Taxi fare', zh: '打车费' } },
  { key: 'agreed', type: '3', name: { en: 'Agreed on', zh: '商定日期' } },
  // Apps don't draw this type, so it must not keep a form from being sent.
  { key: 'audit', type: '5', name: { en: 'Audited', zh: '已稽核' }, isRequired: true },
  {
    key: 'rest',
    type: '8',
    name: { en: '11 hours of rest before the next shift', zh: '下一班次前须休息11小时的规定' },
    consent: { en: 'I have read it and agree', zh: '我已阅读并同意' },
    isRequired: true,
  },
];

/**
 * Whatever a definition leaves out is sent as false, an empty text or an empty list, so each field
 * has the same shape. Only "station" comes out as IsMultistage.
 */
const described = (field: Field, language: Language): Fields => ({
  Id: field.key,
  FieldKey: field.key,
  FieldType: field.type,
  FieldText: field.name[language],
  IsRequired: field.isRequired ?? false,
  IsMultistage: field.parent !== undefined,
  ParentLevel: field.parent ?? '',
  IsShowCheckBox: field.consent !== undefined,
  FieldValueRemark: field.consent?.[language] ?? '',
  FieldSelect: (field.options ?? []).map(({ id, name, parent = '' }) => ({
    SelectValue: id,
    SelectLabel: name[language],
    ParentValue: parent,
  })),
});

export const offeredFields = (language: Language) => definitions.map((field) => described(field, language));

/** By key; of an option, its id. */
export function takeCustomValues(sent: Fields): Record<string, string> {
  const values: Record<string, string> = {};
  for (const [key, value] of Object.entries(sent)) {
    // A value for "audit" is turned away like an unknown key, because its type is excluded here.
    const field = definitions.find((one) => one.key === key && one.type !== '5');
    if (!field || typeof value !== 'string') throw new Intruder(`"${key}" is no custom field with a text`);
    // For options only the part before "&&" counts, so "cold&&x" becomes "cold". Other fields keep
    // their text whole, even with "&&" in it.
    const own = field.options ? value.split('&&')[0]! : value;
    // An empty value is let through here and then not stored, so filledFields leaves that field
    // out.
    if (own && field.options && !field.options.some(({ id }) => id === own)) {
      throw new Intruder(`"${own}" is no option of "${key}"`);
    }
    if (own) values[key] = own;
  }
  // Tested after the loop so that a consent that was never sent is refused like one with another
  // value.
  if (values.rest !== 'true') refuse('Please agree to the rest rule.', '请同意休息规定。');
  return values;
}

export function filledFields(values: Record<string, string>, language: Language) {
  // Type "8" goes into a list of its own. In English, area "floor" and rest "true" give "Shop
  // floor" under CustomFields and "true" under CustomFieldsForExplain. A value that matches no
  // option is sent as stored.
  const filled = (isConsent: boolean) =>
    definitions
      .filter(({ key, type }) => key in values && (type === '8') === isConsent)
      .map((field) => ({
        ...described(field, language),
        FieldValue:
          field.options?.find(({ id }) => id === values[field.key])?.name[language] ?? values[field.key],
      }));
  return { CustomFields: filled(false), CustomFieldsForExplain: filled(true) };
}
