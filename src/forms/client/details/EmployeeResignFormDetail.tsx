/*
 * Describes the detail page of a resignation as rows for `EFormDetail`, in the order listed.
 * Reason and the other values are read by field name. `namesFiles` is not set, so a resignation
 * without files shows no attachment caption.
 */
import { EFormDetail, type ValueRow } from '../../common/detail/EFormDetail';
import type { DetailProps } from '../../common/kinds/types';
import '../texts';

const rows: ValueRow[] = [
  ['mobile.module.employeeResign.resignDate', 'resignationDate'],
  ['mobile.module.employeeResign.account', 'accountName'],
  ['mobile.module.employeeResign.bank', 'bankName'],
  ['mobile.module.dimission.dimissionreason', 'reasonLabel'],
  ['mobile.module.shorterworkhour.emergencycontact', 'linkName'],
  ['mobile.module.employeeResign.contactNumber.title', 'telePhone'],
  ['mobile.module.mine.newfeedback.suggest_four', 'remark'],
];

export default function EmployeeResignFormDetail({ detail }: DetailProps) {
  return <EFormDetail detail={detail} rows={rows} />;
}
