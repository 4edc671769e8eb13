/*
 * Chooses between two layouts for an older travel form. A reply that is not a list and has no
 * TravelDetailData is shown by the leave detail; the others go to ConfiguredTripDetail. There the
 * settings read from the form decide which optional rows appear and under which titles, and the
 * same settings switch the cost section and its advances on.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { type Fields, readFlag } from '@/core/read';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { dateTimeOf } from '@/forms/common/kinds/formFields';
import type { DetailProps } from '@/forms/common/kinds/types';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { moneyText } from '../expenses/MoneySummaryRow';
import { type RowSetting, readRowSettings, shownRows } from '../rowSettings';
import { CostSection, entryRows } from './CostSection';
import { TripFiles } from './TripFiles';
import '../texts';
import WorkflowLeaveDetail from '@/forms/leave/details/WorkflowLeaveDetail';

const applicantKeys = ['job', 'cellphone', 'department', 'costBelong'];

/**
 * For costBelong the setting holds an id, so the label is looked up among the choices: "2" gives
 * "owner 2" where that choice is offered. Without a match the value is undefined.
 */
const applicantValue = ({ key, value, choices }: RowSetting) =>
  key === 'costBelong' ? choices.find(({ id }) => id === value)?.label : value;

/**
 * A form without the time field gets a blank, even if it has the date.
 */
const momentOf = (form: Fields, side: 'Start' | 'End') =>
  form.has(`${side}Time`) ? dateTimeOf(form, `${side}Date`, `${side}Time`) : '';

const readTotal = (row: Fields) => ({
  amount: row.text('AdvanceTotalAmount'),
  currency: row.text('Currency'),
});

/** A trip that was filed with the older form, whose optional rows the company switches on and names. */
function ConfiguredTripDetail({ detail }: DetailProps) {
  // With exactly one child, that child's fields are used; with none or several, the detail's own.
  const form = detail.children.length === 1 ? detail.children[0]!.fields : detail.fields;
  const settings = readRowSettings(form);
  const rows = shownRows(settings);
  // A row that is switched off is undefined here, so nothing is rendered; otherwise the company's
  // title becomes the label.
  const configured = (row: RowSetting | undefined, field: string, stacked = false) =>
    row && <DetailRow label={row.title} stacked={stacked} value={form.text(field)} />;
  // Applicant rows follow the order of the settings, not that of applicantKeys. The costs depend
  // on two things: expensesDetail must be on and TravelSumList must have rows. The single entries
  // come from TravelDetailList, and the advances are left empty unless advanceAllCost is on as
  // well.
  return (
    <FormDetailPage attachments={null} detail={detail} title={form.text('LeaveName') || undefined}>
      <Card title={t('mobile.module.myform.detail')}>
        {settings
          .filter(({ key, isShown }) => isShown && applicantKeys.includes(key))
          .map((row) => (
            <DetailRow key={`${row.key} ${row.title}`} label={row.title} value={applicantValue(row)} />
          ))}
        {readFlag(form.raw('IsShowLeaveMode'), true) && (
          <DetailRow
            label={t('mobile.module.onbusiness.modal')}
            value={FormConsts.getLeaveMode(form.text('LeaveMode'))}
          />
        )}
        {configured(rows.officeLocation, 'Destination')}
        {configured(rows.projectCodeId, 'CustName')}
        <DetailRow label={t('mobile.module.common.startTime')} value={momentOf(form, 'Start')} />
        <DetailRow label={t('mobile.module.common.endTime')} value={momentOf(form, 'End')} />
        <DetailRow
          label={FormConsts.getLeaveUnit(form.text('LeaveUnit'), FormConsts.FORMTYPE_processTravelForm) ?? ''}
          value={form.text('LeaveHours')}
        />
        {configured(rows.specificMatters, 'TripDescription', true)}
        {configured(rows.customerRelevant, 'ReasonDetail', true)}
      </Card>
      <TripFiles form={form} parameter="LeaveAttachmentAmount" />
      {rows.expensesDetail && (
        <CostSection
          advances={rows.advanceAllCost ? form.rows('TravelAdvanceList', readTotal) : []}
          advanceTitle={rows.advanceAllCost?.title ?? ''}
          costs={form.rows('TravelSumList', readTotal)}
          entries={form.rows('TravelDetailList', (row) => [
            ...entryRows(row, 'CostCategory', 'Agenda'),
            ['mobile.module.onbusiness.flightno', row.text('FlightNumber')] as const,
            [
              'mobile.module.onbusiness.applicationamounttitletext',
              moneyText({ amount: row.text('CostAmount'), currency: row.text('Currency') }),
            ] as const,
          ])}
        />
      )}
    </FormDetailPage>
  );
}

/** A back end without row settings sends a trip with the fields of a leave, whose details would all be hidden here. */
export default function TravelApplicationFormDetail(props: DetailProps) {
  const { shape, fields } = props.detail;
  // A list skips the check of its fields, as ConfiguredTripDetail may read them from a child
  // instead.
  const isLikeLeave = shape !== 'list' && !fields.has('TravelDetailData');
  return isLikeLeave ? <WorkflowLeaveDetail {...props} /> : <ConfiguredTripDetail {...props} />;
}
