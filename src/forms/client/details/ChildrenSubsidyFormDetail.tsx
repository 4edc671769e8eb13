/*
 * Describes the detail page of a child's education subsidy as data for `EFormDetail`: a row with
 * the form's amount, then the rows for the entries under `personBenefitChildEdu`.
 */
import { EFormDetail, type ValueRow } from '../../common/detail/EFormDetail';
import type { DetailProps } from '../../common/kinds/types';
import '../texts';

const rows: ValueRow[] = [['mobile.module.education.apply.amount', 'subsidyAmount']];

const entryRows: ValueRow[] = [
  ['mobile.module.common.name', 'name'],
  ['mobile.module.education.apply.item', 'subsidyProject'],
  ['mobile.module.education.apply.school', 'school'],
  ['mobile.module.education.apply.grade', 'grade'],
  ['mobile.module.education.apply.semester', 'term'],
  ['mobile.module.education.apply.amount', 'subsidyAmount'],
  ['mobile.module.common.remark', 'remark'],
];

/**
 * `namesFiles` sits on the entries because the files belong to a child's entry; its caption
 * appears even when the entry's files are null.
 */
const entries = {
  from: 'personBenefitChildEdu',
  name: 'mobile.module.languageSubsidy.formInfo',
  rows: entryRows,
  namesFiles: true,
};

export default function ChildrenSubsidyFormDetail({ detail }: DetailProps) {
  return <EFormDetail detail={detail} entries={entries} rows={rows} />;
}
