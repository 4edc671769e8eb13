import type { Fields } from '@/core/read';
import type { Choice } from '@/forms/common/apply';

export type RowKey =
  | 'job'
  | 'cellphone'
  | 'costBelong'
  | 'department'
  | 'officeLocation'
  | 'projectCodeId'
  | 'specificMatters'
  | 'customerRelevant'
  | 'expensesDetail'
  | 'advanceAllCost';

export interface RowSetting {
  key: string;
  isShown: boolean;
  title: string;
  value: string;
  choices: Choice[];
}

/** The rows that the company has switched on. */
export type ShownRows = Partial<Record<RowKey, RowSetting>>;

/** Which optional rows the older form and its detail have, and what they are called. */
export const readRowSettings = (reply: Fields): RowSetting[] =>
  reply.rows('TravelDetailData', (row) => ({
    key: row.text('Key'),
    isShown: row.flag('IsShow'),
    title: row.text('Field'),
    value: row.text('Value'),
    choices: row.rows('Belongs', (choice) => ({ id: choice.text('id'), label: choice.text('label') })),
  }));

/** Of a key that comes twice, the later entry holds. */
export const shownRows = (settings: readonly RowSetting[]): ShownRows =>
  Object.fromEntries(settings.map((setting) => [setting.key, setting.isShown ? setting : undefined]));
