/*
 * Shows a resignation on the common detail page: one card of labelled lines, with the attached
 * files handed over separately. The values are read from `detail.fields` by their wire names, and
 * the date goes through `dateOf` instead of being shown as raw text. The frame around them, with
 * title and task levels, is left to `FormDetailPage`.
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

export default function DimissionFormDetail({ detail }: DetailProps) {
  // `form` gives access by field name, while `readFiles` needs the raw object behind it,
  // `form.wire`.
  const form = detail.fields;
  return (
    <FormDetailPage
      attachmentParameter="DismissionAttachmentAmount"
      attachments={<FilesCard files={readFiles(form.wire)} />}
      detail={detail}
      taskLevels
      title={t('mobile.module.dimission.dimissionapply')}
    >
      <LinesCard
        lines={[
          line('mobile.module.dimission.dimissionemp', form.text('TrueName')),
          line('mobile.module.official.employeeid', form.text('EmployeeId')),
          line('mobile.module.common.effectivedate', dateOf(form, 'EffectDate')),
          line('mobile.module.dimission.dimissiontype', form.text('DimissionType')),
          line('mobile.module.dimission.dimissionreason', form.text('DimissionReason')),
          line('mobile.module.dimission.dimissioncomp', form.text('CompanyName')),
          line('mobile.module.dimission.persontype', form.text('EmpType')),
          line('mobile.module.dimission.dimissionunit', form.text('ApplicantUnitName')),
          line('mobile.module.common.detailreason', form.text('Remark')),
        ]}
      />
    </FormDetailPage>
  );
}
