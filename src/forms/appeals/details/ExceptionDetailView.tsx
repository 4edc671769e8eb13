/*
 * Shows an exception appeal in a layout chosen from the shape of the reply. The default export
 * decides: a reply that isn't a list goes to `ExceptionAppealDetail`, a list with several children
 * to the batch overview, and the remaining lists to `SingleExceptionDetail`. The two detail
 * components both build their rows with `exceptionLines`, but read them from different places: one
 * from the first child's fields, the other from the rows under `data`.
 */
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { AttachView } from '@/forms/common/detail/AttachView';
import { BatchOverview } from '@/forms/common/detail/batch/BatchOverview';
import { exceptionLines, variantOf } from '@/forms/common/detail/batch/childLines';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { mayAttachToOnlyChild } from '@/forms/common/detail/mayAttach';
import { hasSeveralChildren } from '@/forms/common/detail/readFormDetail';
import { line } from '@/forms/common/kinds/lines';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import '../texts';

const APPEAL = 'mobile.module.exception.appeal';

function SingleExceptionDetail({ detail, entrance, reload }: DetailProps) {
  // Needs a first child: the `!` only quiets the type checker, and the caller rules out several
  // children, not an empty list.
  const form = detail.children[0]!.fields;
  // The correction is left out as soon as `variantOf` gives something for the abnormal list's
  // module.
  const showsCorrection = !variantOf(AppConfig.moduleList.myAbnormalList);
  // Becomes false instead of a line when the form has no `ExceptionName` field.
  const type = form.has('ExceptionName') && line('mobile.module.detail.types', form.text('ExceptionName'));
  return (
    <FormDetailPage
      attachments={
        <AttachView
          detail={detail}
          form={form}
          mayAdd={mayAttachToOnlyChild(detail, entrance)}
          reload={reload}
        />
      }
      detail={detail}
      taskLevels
      title={t(APPEAL)}
    >
      <Card title={t('mobile.module.myform.detail')}>
        <DetailLines lines={[type, ...exceptionLines(form, showsCorrection)]} />
      </Card>
    </FormDetailPage>
  );
}

function ExceptionAppealDetail({ detail }: DetailProps) {
  // Numbers start at 1, so the first row is titled "Exception 1". The number also keeps the titles
  // distinct, which lets them serve as React keys below.
  const records = detail.fields.rows('data', (record, nth) => ({
    record,
    title: `${t('mobile.module.detail.abnormalrecord')}${nth + 1}`,
  }));
  // One record or none falls through to the single card further down.
  if (records.length > 1) {
    return (
      <FormDetailPage detail={detail} title={t(APPEAL)}>
        {records.map(({ record, title }) => (
          <Card key={title} title={title}>
            <DetailLines
              lines={[
                line('mobile.module.detail.types', record.text('ExceptionName')),
                ...exceptionLines(record),
              ]}
            />
          </Card>
        ))}
      </FormDetailPage>
    );
  }
  // Without a row under `data`, the form's own fields stand in for the record. An empty
  // `ExceptionName` falls back to the general title, hence `||` and not `??`.
  const only = records[0]?.record ?? detail.fields;
  return (
    <FormDetailPage
      attachmentParameter="ExceptionAttachmentAmount"
      detail={detail}
      title={only.text('ExceptionName') || t(APPEAL)}
    >
      <Card title={t('mobile.module.myform.detail')}>
        <DetailLines lines={exceptionLines(only)} />
      </Card>
    </FormDetailPage>
  );
}

export default function ExceptionDetailView(props: DetailProps) {
  const { detail } = props;
  // This test comes first because the children are looked at only for lists.
  if (detail.shape !== 'list') return <ExceptionAppealDetail {...props} />;
  if (!hasSeveralChildren(detail)) return <SingleExceptionDetail {...props} />;
  return <BatchOverview detail={detail} title={t(APPEAL)} />;
}
