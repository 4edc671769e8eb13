/*
 * Builds the messages about forms in both languages, each with its type number and item. Outcomes
 * address the applicant's side, while the other messages begin with the applicant's name.
 */
import type { Text } from '../data/text';
import type { Item } from '../forms/form';

const outcomes = {
  approved: { type: 4, en: 'has been approved', zh: '已通过' },
  rejected: { type: 5, en: 'has been sent back', zh: '已被驳回' },
  refused: { type: 12, en: 'has been refused', zh: '已被拒绝' },
};

const named = ({ form }: Item): Text => ({
  en: `${form.kind.name.en} ${form.number}`,
  zh: `${form.kind.name.zh} ${form.number}`,
});

export function outcomeMessage(item: Item, outcome: keyof typeof outcomes) {
  const { type, en, zh } = outcomes[outcome];
  return { type, item, text: { en: `${named(item).en} ${en}.`, zh: `您的${named(item).zh} ${zh}。` } };
}

/**
 * Fixes the type and wording first and returns a function that only needs the item.
 */
const about = (type: number, en: string, zh: string) => (item: Item) => ({
  type,
  item,
  text: {
    en: `${item.applicant.name.en}: ${named(item).en} ${en}.`,
    zh: `${item.applicant.name.zh}的${named(item).zh} ${zh}。`,
  },
});

/**
 * `formNews` looks for type 3 to see who has been asked already, so the number must match there.
 */
export const waitingMessage = about(3, 'is waiting for you', '等待您审批');
export const withdrawnMessage = about(6, 'has been withdrawn', '已撤回');
export const copyMessage = about(21, 'was copied to you', '已抄送给您');
