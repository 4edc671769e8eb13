/*
 * Shows a single overtime form with its own rows, custom fields, attachments and hours applied
 * for. The rows above and below the custom fields come from two separate lists, so the custom
 * fields can stand between them. While an approver has an unfinished form open that exceeds the
 * limit, a warning message is shown as well.
 */
import { useEffect } from 'react';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { AttachView } from '@/forms/common/detail/AttachView';
import { CustomFieldRows } from '@/forms/common/detail/CustomFieldRows';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { showsOvertimeType } from '@/forms/common/kinds/attendance';
import { vornelKey } from '@/forms/common/kinds/formFields';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { showMessage, withdrawMessage } from '@/ui/overlays/message';
import { useShowsReason } from '../hooks/useShowsReason';
import { AppliedHours } from './AppliedHours';
import { closingLines, formLines } from './overtimeLines';
import '../texts';

const WARNING_MS = 60_000;

export function WorkflowOvertimeDetail({ detail, entrance }: DetailProps) {
  const form = detail.fields;
  const showsReason = useShowsReason();
  const warns =
    form.flag('OTConvertedHourShow') &&
    entrance === FormConsts.RequestSource.MYAPPROVE &&
    ['ACTIVE', 'COMPLETING'].includes(detail.head.status);

  // Depends on the boolean alone, so a render with new fields but the same outcome doesn't show
  // the warning twice.
  useEffect(() => {
    if (!warns) return;
    const text = t(vornelKey('mobile.module.verify.overtime.beyondamount'));
    showMessage('warning', text, WARNING_MS);
    // Withdraws by text, so a message that has replaced the warning in the meantime stays on
    // screen.
    return () => withdrawMessage(text);
  }, [warns]);

  // A hidden type or an empty name becomes undefined, so neither false nor '' is passed as the
  // title.
  return (
    <FormDetailPage
      attachments={null}
      detail={detail}
      title={(showsOvertimeType(true) && form.text('OverTimeName')) || undefined}
    >
      <Card title={t('mobile.module.myform.detail')}>
        <DetailLines lines={formLines(form, showsReason)} />
        <CustomFieldRows form={form} />
        <DetailLines lines={closingLines(form)} />
      </Card>
      <AttachView detail={detail} form={form} />
      <AppliedHours entrance={entrance} form={form} />
    </FormDetailPage>
  );
}
