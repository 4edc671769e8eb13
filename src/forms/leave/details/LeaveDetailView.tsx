/*
 * Chooses among four layouts for a leave by the shape of the reply. A batch gets pages of child
 * forms, a shape that is neither batch nor list goes to the workflow view, and a list becomes an
 * overview or, without several children, a single form. Batch pages share LeaveRows with the
 * workflow view, so their leaves read alike, while the single child of a list takes its lines from
 * `singleLeaveLines`.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { AttachView } from '@/forms/common/detail/AttachView';
import { BatchOverview } from '@/forms/common/detail/batch/BatchOverview';
import { BatchPages } from '@/forms/common/detail/batch/BatchPages';
import { leaveNameOf } from '@/forms/common/detail/batch/childLines';
import { pageOfChildren } from '@/forms/common/detail/batch/getBatchDetailForServer';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { mayAttachToOnlyChild } from '@/forms/common/detail/mayAttach';
import { hasSeveralChildren } from '@/forms/common/detail/readFormDetail';
import { nameOf, statusOf } from '@/forms/common/kinds/formFields';
import { line } from '@/forms/common/kinds/lines';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { SectionTitle } from '@/ui/layout/Section';
import { LeaveRows } from './LeaveRows';
import { singleLeaveLines } from './leaveLines';
import WorkflowLeaveDetail from './WorkflowLeaveDetail';
import '@/forms/texts';

function SingleLeaveDetail({ detail, entrance, reload }: DetailProps) {
  const { fields: form, status } = detail.children[0]!;
  // The child's own status goes before that of the head. An empty leave name is turned into
  // undefined, so the page is given no title rather than a blank one.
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
      head={{ status: status || detail.head.status }}
      title={leaveNameOf(form) || undefined}
    >
      <Card title={t('mobile.module.myform.detail')}>
        <DetailLines lines={singleLeaveLines(form)} />
      </Card>
    </FormDetailPage>
  );
}

/**
 * The constant passed as `formType` is only a fallback for the amount line: a type carried by the
 * child itself goes first there.
 */
function ChildRows({ child }: { child: Fields }) {
  const lines = [
    line('mobile.module.leaveapply.leaveapplytype', child.text('LeaveName')),
    line('mobile.module.storesupport.employeeid', child.text('EmployeeId')),
  ];
  return (
    <>
      <DetailLines lines={lines} />
      <LeaveRows form={child} formType={FormConsts.FORMTYPE_PROCESSLEAVEFORM} />
    </>
  );
}

const childTitle = (child: Fields) => `${nameOf(child)} ${t('mobile.module.verify.detail.leave.title')}`;

function WorkflowBatchLeaveDetail({ detail }: DetailProps) {
  const { head } = detail;
  const first = pageOfChildren(detail.reply)[0]!;
  // The first child speaks for the whole batch. Its name and number win over those of the head,
  // but for the status the order is the other way round and the child only fills a gap.
  return (
    <FormDetailPage
      attachments={<AttachView detail={detail} form={first} />}
      detail={detail}
      head={{
        name: nameOf(first, 'ApplyName', 'ApplyEngName') || head.name,
        number: first.text('FormNumber') || head.number,
        status: head.status || statusOf(first),
      }}
    >
      <SectionTitle title={t('mobile.module.myform.detail')} />
      <BatchPages Body={ChildRows} detail={detail} titleOf={childTitle} />
    </FormDetailPage>
  );
}

export default function LeaveDetailView(props: DetailProps) {
  const { detail } = props;
  if (detail.shape === 'batch') return <WorkflowBatchLeaveDetail {...props} />;
  if (detail.shape !== 'list') return <WorkflowLeaveDetail {...props} />;
  // Only a list gets this far, so the number of children plays no part in the choice for the other
  // shapes.
  if (!hasSeveralChildren(detail)) return <SingleLeaveDetail {...props} />;
  return <BatchOverview detail={detail} title={t('mobile.module.home.functions.s010030')} />;
}
