/*
 * Holds the events for which a subsidy is paid, in two levels, and lists them in the caller's
 * language. The upper level groups; the amounts, prompts and validity belong to the children.
 */
import type { Text } from '../data/text';
import type { Call } from '../wire/endpoint';

export interface SubType {
  id: string;
  /**
   * Number or text, and passed on as it stands: 'own-wedding' has the number 1, its siblings '2'
   * and '3'. Code that compares codes has to allow for both.
   */
  code: string | number;
  name: Text;
  company: number;
  employee: number;
  /**
   * May contain HTML.
   */
  prompt?: Text;
  isValid?: false;
}

/**
 * Order matters: the seeds of the congratulation form take the first type and its first child.
 */
export const subsidyTypes: { id: string; code: string; name: Text; children: SubType[] }[] = [
  {
    id: 'marriage',
    code: 'Marriage',
    name: { en: 'Wedding', zh: '结婚' },
    children: [
      {
        id: 'own-wedding',
        code: 1,
        name: { en: 'Own', zh: '本人' },
        company: 2000,
        employee: 500,
        prompt: {
          en: 'Attach the <b>marriage certificate</b>.<br>Flowers or a gift go to the address that you name.',
          zh: '请上传<b>结婚证</b>。<br>鲜花或礼品将寄往您填写的地址。',
        },
      },
      { id: 'child-wedding', code: '2', name: { en: 'A child', zh: '子女' }, company: 1000, employee: 200 },
      {
        id: 'sibling-wedding',
        code: '3',
        name: { en: 'A sibling', zh: '兄弟姐妹' },
        company: 500,
        employee: 0,
      },
    ],
  },
  {
    id: 'birth',
    code: 'Birth',
    name: { en: 'Birth', zh: '生育' },
    children: [
      {
        id: 'own-child',
        code: '1',
        name: { en: 'Own child', zh: '本人子女' },
        company: 1500,
        employee: 300,
        prompt: { en: 'Attach the birth certificate.', zh: '请上传出生证明。' },
      },
    ],
  },
  {
    id: 'jubilee',
    code: 'Jubilee',
    name: { en: 'Jubilee', zh: '周年' },
    children: [
      {
        id: 'ten-years',
        code: '1',
        name: { en: 'Ten years', zh: '十周年' },
        company: 800,
        employee: 0,
        isValid: false,
      },
    ],
  },
];

/**
 * Each child names its parent in `pid`. A type always goes out as valid, even 'jubilee', whose one
 * child is not; that child is listed with `isValid` false rather than left out. A missing prompt
 * becomes an empty string, and a fund of 0 stays 0.
 */
export const listSubsidyTypes = ({ language }: Call) =>
  subsidyTypes.map((type) => ({
    eventTypeName: type.name[language],
    eventTypeCode: type.code,
    isValid: true,
    children: type.children.map((child) => ({
      id: child.id,
      pid: type.id,
      eventTypeName: child.name[language],
      eventTypeCode: child.code,
      isValid: child.isValid ?? true,
      subsidyCompanyFund: child.company,
      subsidyEmployeeFund: child.employee,
      prompt: child.prompt?.[language] ?? '',
    })),
  }));
