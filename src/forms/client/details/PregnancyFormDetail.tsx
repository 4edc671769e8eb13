/*
 * Describes the detail page of a pregnancy notice as rows for `EFormDetail`.
 */
import { EFormDetail, type ValueRow } from '../../common/detail/EFormDetail';
import { weeksIn } from '../../common/kinds/client';
import type { DetailProps } from '../../common/kinds/types';
import '../texts';

/**
 * The weeks come from the function `weeksIn`, not from a field named here. Expected and actual
 * delivery and a miscarriage are three separate dates with a row each.
 */
const rows: ValueRow[] = [
  ['mobile.module.pregnancy.apply.deliverydate', 'expectedDeliverDate'],
  ['mobile.module.pregnancy.apply.expectpregnancyweek', weeksIn],
  ['mobile.module.pregnancy.apply.pregnant', 'pregnancyStatusLabel'],
  ['mobile.module.pregnancy.apply.actualdeliverydate', 'actualDeliverDate'],
  ['mobile.module.pregnancy.apply.miscarriagedate', 'gestationEndDate'],
  ['mobile.module.shorterworkhour.emergencycontact', 'linkName'],
];

export default function PregnancyFormDetail({ detail }: DetailProps) {
  return <EFormDetail detail={detail} rows={rows} />;
}
