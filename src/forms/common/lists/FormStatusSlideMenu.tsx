/*
 * Shows the form statuses as tabs, with a count behind each title once counts are known. The keys
 * of one table serve as status codes, tab keys and names of the count fields, so they must match
 * what the back end sends.
 */
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { Tabs } from '@/ui/controls/Tabs';
import '@/forms/texts';

const titles = {
  All: 'mobile.module.common.all',
  ACTIVE: 'mobile.module.myform.state.verifying',
  REJECT: 'mobile.module.myform.state.rejected',
  COMPLETED: 'mobile.module.myform.state.completed',
  CANCEL: 'mobile.module.myform.state.canceled',
  REFUSE: 'mobile.module.myform.state.refused',
} as const;

export type FormStatus = keyof typeof titles;
export type StatusCounts = Record<FormStatus, number>;

/**
 * The order of the keys in `titles` is the order of the tabs.
 */
const statuses = Object.keys(titles) as FormStatus[];

/** Of `countList` or `coutlist`, whichever way they spell the statuses. */
export const readStatusCounts = (counts: Fields) =>
  Object.fromEntries(statuses.map((status) => [status, counts.number(status) ?? 0])) as StatusCounts;

interface Props {
  value: FormStatus;
  onChange(status: FormStatus): void;
  counts?: StatusCounts;
  showsRefused: boolean;
}

export function FormStatusSlideMenu({ value, onChange, counts, showsRefused }: Props) {
  // Without counts a title stands bare; with them a zero is still shown, as in "All(0)".
  const tabs = statuses
    .filter((status) => showsRefused || status !== 'REFUSE')
    .map((key) => ({ key, title: t(titles[key]) + (counts ? `(${counts[key]})` : '') }));
  return <Tabs onChange={onChange} tabs={tabs} value={value} />;
}
