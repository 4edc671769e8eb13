/*
 * Shows a submitted leave revocation in one of two layouts. The default export picks the layout
 * with a list of records or the one whose single period is in the form's own fields. Both turn
 * fields into lines and hand them to `FormDetailPage`, with the reason as the last line.
 */
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { AttachView } from '@/forms/common/detail/AttachView';
import { type Lines, yesOrNo } from '@/forms/common/detail/batch/childLines';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { detailReason, line, period } from '@/forms/common/kinds/lines';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { withUnit } from '../services/records';
import '../texts';

/**
 * A `leaveUnit` of "0" means the hours field counts days. Other values, or none, make it hours.
 */
const recordLines = (record: Fields): Lines => [
  line('mobile.module.revoke.leavetype', record.text('className')),
  ...period(record, 'beginDate', 'endDate', 'beginTime'),
  line('mobile.module.revoke.leavenum', withUnit(record.text('hours'), record.text('leaveUnit') === '0')),
];

function WorkflowLeaveRevokeDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // `nth` starts at 0, so the first title ends in 1. The number also keeps the titles unique,
  // which their use as keys below relies on.
  const records = form.rows('LeaveDeclineList', (record, nth) => ({
    title: `${t('mobile.module.revoke.leaverecord')}${nth + 1}`,
    lines: recordLines(record),
  }));
  // A single record shares one titled card with the reason. With three records there are three
  // numbered cards and then an untitled card for the reason. With none, only that last card
  // remains.
  const only = records.length === 1 ? records[0] : undefined;
  return (
    <FormDetailPage
      attachments={<AttachView detail={detail} form={form} />}
      detail={detail}
      title={t('mobile.module.home.functions.s010170')}
    >
      {!only &&
        records.map(({ title, lines }) => (
          <Card key={title} title={title}>
            <DetailLines lines={lines} />
          </Card>
        ))}
      <Card title={only && t('mobile.module.myform.detail')}>
        <DetailLines lines={[...(only?.lines ?? []), detailReason(form, 'Remark')]} />
      </Card>
    </FormDetailPage>
  );
}

/** The older form, with one period in its own fields. */
function LeaveRevokeDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // The type may not be in the list. Then, or when its description is empty, the page gets no
  // title from here.
  const type = FormTypeService.getTypes().find(({ Type }) => Type === detail.formType);
  // The flexible time line appears only when the flag is set; otherwise false stands in its place.
  // The amount is shown here without a unit.
  const lines = [
    line('mobile.module.revoke.leavenum', form.text('Hours')),
    ...period(form, 'BeginDate', 'EndDate', 'BeginTime'),
    form.flag('IsFixed') && line('mobile.module.leaveapply.leaveapplyflextime', yesOrNo(true)),
    detailReason(form, 'Remark'),
  ];
  return (
    <FormDetailPage attachments={null} detail={detail} title={type?.Description || undefined}>
      <Card title={t('mobile.module.myform.detail')}>
        <DetailLines lines={lines} />
      </Card>
    </FormDetailPage>
  );
}

export default function LeaveRevokeDetailView(props: DetailProps) {
  const { shape, fields } = props.detail;
  // The history shape takes the record layout even without the list field. Other shapes need that
  // field to be there.
  const hasRecords = shape === 'history' || fields.has('LeaveDeclineList');
  return hasRecords ? <WorkflowLeaveRevokeDetail {...props} /> : <LeaveRevokeDetail {...props} />;
}
