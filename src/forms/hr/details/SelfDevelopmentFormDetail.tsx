/*
 * Describes the form as tables that pair a text key with a source, and leaves the display to
 * `EFormDetail`. A source is either a field name or a function that works the value out from the
 * form.
 */
import { EFormDetail, type ValueRow } from '../../common/detail/EFormDetail';
import type { DetailProps } from '../../common/kinds/types';
import { getEnableTime } from '../services/quarters';
import '../texts';

/**
 * The last row has no field of its own: it is worked out from the quarter's code and the year,
 * while the row above it shows the quarter's label.
 */
const rows: ValueRow[] = [
  ['mobile.module.selfDevelopment.year', 'applyYear'],
  ['mobile.module.selfDevelopment.quarter', 'applyQuarterLabel'],
  [
    'mobile.module.selfDevelopment.enableTime',
    (form) => getEnableTime(form.text('applyQuarterCode'), form.text('applyYear')),
  ],
];

const entryRows: ValueRow[] = [
  ['mobile.module.selfDevelopment.contents', 'developmentContent'],
  ['mobile.module.exception.date', 'developmentDate'],
  ['mobile.module.selfDevelopment.usedamount', 'usedAmount'],
  ['mobile.module.common.remark', 'remark'],
];

const entries = { from: 'selfDevelopment', name: 'mobile.module.languageSubsidy.formInfo', rows: entryRows };

export default function SelfDevelopmentFormDetail({ detail }: DetailProps) {
  return <EFormDetail detail={detail} entries={entries} rows={rows} />;
}
