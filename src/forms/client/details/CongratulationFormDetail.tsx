/*
 * Describes the detail page of a congratulation as rows for `EFormDetail`. Most rows name a field,
 * while two compute their text from the form. `namesFiles` keeps the attachment caption when there
 * are no files.
 */
import { EFormDetail, type ValueRow } from '../../common/detail/EFormDetail';
import type { DetailProps } from '../../common/kinds/types';
import '../texts';

/**
 * The type joins two labels with a semicolon, as the form for applying does: "A" and "B" give
 * "A;B". An empty gift address is turned into undefined, so it counts as missing and not as an
 * empty text.
 */
const rows: ValueRow[] = [
  [
    'mobile.module.congratulation.apply.fundtype',
    (own) => `${own.text('eventTypeLabel')};${own.text('eventTypeDetailLabel')}`,
  ],
  ['mobile.module.congratulation.apply.funddate', 'dateEvent'],
  ['mobile.module.congratulation.apply.fundcompany', 'subsidyCompanyFund'],
  ['mobile.module.congratulation.apply.fundemployee', 'subsidyEmployeeFund'],
  ['mobile.module.congratulation.apply.fundgift', 'gift'],
  ['mobile.module.congratulation.apply.fundgiftaddress', (own) => own.text('giftLocation') || undefined],
  ['mobile.module.congratulation.apply.name', 'appliedPersonName'],
  ['mobile.module.congratulation.apply.relation', 'relationshipLabel'],
  ['mobile.module.congratulation.apply.birthdate', 'requestBirthDate'],
];

export default function CongratulationFormDetail({ detail }: DetailProps) {
  return <EFormDetail detail={detail} namesFiles rows={rows} />;
}
