/*
 * Describes the detail page of a language subsidy as data for `EFormDetail`. The amount on top is
 * worked out by `trainingSum`, while the courses from `personBenefitTrainingItemViewList` have
 * rows of their own.
 */
import { EFormDetail, type ValueRow } from '../../common/detail/EFormDetail';
import { trainingSum } from '../../common/kinds/client';
import type { DetailProps } from '../../common/kinds/types';
import '../texts';

const rows: ValueRow[] = [['mobile.module.education.apply.amount', trainingSum]];

/**
 * Tuition and subsidy are separate fields of a course: `totalAmount` is what it costs,
 * `subsidyAmount` what is shown as the subsidy.
 */
const entryRows: ValueRow[] = [
  ['mobile.module.languageSubsidy.language', 'courseLabel'],
  ['mobile.module.languageSubsidy.Institution', 'orgName'],
  ['mobile.module.languageSubsidy.courseStart', 'courseStartDate'],
  ['mobile.module.languageSubsidy.courseEnd', 'courseEndDate'],
  ['mobile.module.languageSubsidy.totalTuition', 'totalAmount'],
  ['mobile.module.languageSubsidy.settlementStart', 'settlementStartDate'],
  ['mobile.module.languageSubsidy.settlementEnd', 'settlementEndDate'],
  ['mobile.module.languageSubsidy.subsidyAmount', 'subsidyAmount'],
  ['mobile.module.common.remark', 'remark'],
];

const entries = {
  from: 'personBenefitTrainingItemViewList',
  name: 'mobile.module.languageSubsidy.formInfo',
  rows: entryRows,
};

export default function LanguageSubsidyFormDetail({ detail }: DetailProps) {
  return <EFormDetail detail={detail} entries={entries} rows={rows} />;
}
