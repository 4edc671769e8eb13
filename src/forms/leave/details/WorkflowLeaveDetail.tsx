import { t } from '@/core/i18n';
import { AttachView } from '@/forms/common/detail/AttachView';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { mayAttachTo } from '@/forms/common/detail/mayAttach';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { LeaveRows } from './LeaveRows';
import { balanceLines, isTrip } from './leaveLines';
import '@/forms/texts';
import '../texts';

/** One leave form with a workflow history; the older trip form has the same fields. */
export default function WorkflowLeaveDetail({ detail, entrance, reload }: DetailProps) {
  const { fields: form, formType } = detail;
  const balance = balanceLines(form);
  return (
    <FormDetailPage
      attachmentParameter="LeaveAttachmentAmount"
      // A trip has no limit of its own, which would hide its files.
      attachments={
        isTrip(formType) ? undefined : (
          <AttachView detail={detail} form={form} mayAdd={mayAttachTo(form, entrance)} reload={reload} />
        )
      }
      detail={detail}
      title={form.text('LeaveName') || undefined}
    >
      <Card title={t('mobile.module.myform.detail')}>
        <LeaveRows form={form} formType={formType} />
      </Card>
      {balance.length > 0 && (
        <Card title={t('mobile.module.home.leavebalance')}>
          <DetailLines lines={balance} />
        </Card>
      )}
    </FormDetailPage>
  );
}
