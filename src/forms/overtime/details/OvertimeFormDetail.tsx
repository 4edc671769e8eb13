/*
 * Shows an overtime form whose reply is a list. Several children go to the batch overview; a
 * single child is laid out here, with its lines, its attachments and, for some companies, the
 * applied hours.
 */
import { AppConfig } from '@/core/config';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import { AttachView } from '@/forms/common/detail/AttachView';
import { BatchOverview } from '@/forms/common/detail/batch/BatchOverview';
import { variantOf } from '@/forms/common/detail/batch/childLines';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { mayAttachToOnlyChild } from '@/forms/common/detail/mayAttach';
import { hasSeveralChildren } from '@/forms/common/detail/readFormDetail';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { usePageReport } from '@/ui/layout/usePageReport';
import { AppliedHours } from './AppliedHours';
import { onlyChildLines } from './overtimeLines';
import '../texts';

/** For a reply of the shape `list`. */
export function OvertimeFormDetail({ detail, entrance, reload }: DetailProps) {
  // Must stay above the early return, because hooks have to run in the same order on every render.
  usePageReport('FormDetail');
  if (hasSeveralChildren(detail)) {
    return <BatchOverview detail={detail} title={t('mobile.module.overtime.overtimenavigationbartitle')} />;
  }
  // Relies on the list holding at least one child; several have been dealt with above.
  const child = detail.children[0]!.fields;
  // Without a variant the applied hours are added at the end. For `vornel` and `tarvo` the last
  // argument of `onlyChildLines` is false, for all else true.
  const variant = variantOf(AppConfig.moduleList.overtime);
  // The name found by id comes first, then the one in the reply. If both are empty, no title is
  // passed on.
  const type = FormTypeService.getOverTimeTypeById(child.text('OverTimeType')) || child.text('OverTimeName');
  return (
    <FormDetailPage attachments={null} detail={detail} title={type || undefined}>
      <Card title={t('mobile.module.myform.detail')}>
        <DetailLines
          lines={onlyChildLines(detail.fields, child, variant !== 'vornel' && variant !== 'tarvo')}
        />
      </Card>
      <AttachView
        detail={detail}
        form={child}
        mayAdd={mayAttachToOnlyChild(detail, entrance)}
        reload={reload}
      />
      {!variant && <AppliedHours entrance={entrance} form={detail.fields} />}
    </FormDetailPage>
  );
}
