/*
 * Draws a tab for each decision status, with its count in brackets once counts are known.
 */
import { t } from '@/core/i18n';
import { Tabs } from '@/ui/controls/Tabs';
import '../texts';

/**
 * The keys are the status values handed to `onChange`, and their order is the order of the tabs.
 */
const titles = {
  All: 'mobile.module.common.all',
  COMPLETED: 'mobile.module.verify.handleresult.agreed',
  REJECT: 'mobile.module.myform.state.rejected',
  REFUSE: 'mobile.module.myform.state.refused',
};

export type DecisionStatus = keyof typeof titles;
export type DecisionCounts = Record<DecisionStatus, number>;

interface Props {
  value: DecisionStatus;
  onChange(status: DecisionStatus): void;
  /**
   * While absent, the titles stand without brackets; a count of zero still shows as (0).
   */
  counts?: DecisionCounts;
  showsRefused: boolean;
}

/** Splits the decided forms by what the approver decided. */
export function DecisionMenu({ value, onChange, counts, showsRefused }: Props) {
  const tabs = (Object.keys(titles) as DecisionStatus[])
    .filter((status) => showsRefused || status !== 'REFUSE')
    .map((key) => ({ key, title: t(titles[key]) + (counts ? `(${counts[key]})` : '') }));
  return <Tabs onChange={onChange} tabs={tabs} value={value} />;
}
