/*
 * Shows a transfer as one card of lines, the new post before the former one, with the files in a
 * card of their own. Two things govern the files: the form's `AttachmentUrl` decides whether the
 * list is read at all, and the parameter named in `attachmentParameter` whether the section
 * appears.
 */
import { t } from '@/core/i18n';
import { readFiles } from '../../common/attachments';
import { FormDetailPage } from '../../common/detail/FormDetailPage';
import { dateOf } from '../../common/kinds/formFields';
import { line } from '../../common/kinds/lines';
import type { DetailProps } from '../../common/kinds/types';
import { FilesCard } from './Files';
import { LinesCard } from './LinesCard';
import '../texts';

export default function TransferFormDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // Without an `AttachmentUrl` the list stays empty even if the reply still carries files, and the
  // card then shows its bare label.
  return (
    <FormDetailPage
      attachmentParameter="TransferAttachmentAmount"
      attachments={<FilesCard files={form.has('AttachmentUrl') ? readFiles(form.wire) : []} />}
      detail={detail}
      title={t('mobile.module.home.functions.s010515')}
    >
      <LinesCard
        lines={[
          line('mobile.module.official.empname', form.text('TrueName')),
          line('mobile.module.official.employeeid', form.text('EmployeeId')),
          line('mobile.module.official.applydate', dateOf(form, 'ProBationDate')),
          line('mobile.module.official.after.station', form.text('JobName')),
          line('mobile.module.official.before.station', form.text('PreJobName')),
          line('mobile.module.official.after.persontype', form.text('EmpType')),
          line('mobile.module.official.after.department', form.text('ApplicantUnitName')),
          line('mobile.module.common.detailreason', form.text('Remark')),
        ]}
      />
    </FormDetailPage>
  );
}
