/*
 * Shows a personnel change together with its files. The person and the effective date come first,
 * then two lines for each changed item, then the type and the reason. `changeLines` gives a pair
 * per row, and flattening the pairs keeps the items in the order of the form's list.
 */
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { readFiles } from '../../common/attachments';
import { FormDetailPage } from '../../common/detail/FormDetailPage';
import { dateOf } from '../../common/kinds/formFields';
import { line } from '../../common/kinds/lines';
import type { DetailProps } from '../../common/kinds/types';
import { FilesCard } from './Files';
import { LinesCard } from './LinesCard';
import '../texts';

/**
 * Turns one changed item into its new value and its old one, in that order. An empty value reads
 * as none: `FieldsName` 'Post' with `ResultName` 'Baker' and no `PreResultName` gives 'After:
 * Post' with 'Baker', then 'Before: Post' with 'None'.
 */
function changeLines(change: Fields) {
  const side = (key: string, field: string) => ({
    label: t(key) + change.text('FieldsName'),
    value: change.text(field) || t('mobile.module.trancsaction.none'),
  });
  return [
    side('mobile.module.trancsaction.after', 'ResultName'),
    side('mobile.module.trancsaction.front', 'PreResultName'),
  ];
}

export default function TransactionFormDetail({ detail }: DetailProps) {
  const form = detail.fields;
  return (
    <FormDetailPage
      attachmentParameter="AdjustAttachmentAmount"
      attachments={<FilesCard files={readFiles(form.wire)} />}
      detail={detail}
      title={t('mobile.module.home.functions.s010240')}
    >
      <LinesCard
        lines={[
          line('mobile.module.trancsaction.empname', form.text('TrueName')),
          line('mobile.module.official.employeeid', form.text('EmployeeId')),
          line('mobile.module.common.effectivedate', dateOf(form, 'EffectDate')),
          ...form.rows('transactionItemsInfos', changeLines).flat(),
          line('mobile.module.trancsaction.type', form.text('AdjustType')),
          line('mobile.module.common.detailreason', form.text('Description')),
        ]}
      />
    </FormDetailPage>
  );
}
