/*
 * Shows a store support: a header with the applicant, then a card with the person lent, both
 * units, the dates and the lines that the settings allow. The custom fields belong between those
 * lines and the remark, which is why the card holds two separate `DetailLines`.
 */
import { t } from '@/core/i18n';
import { Card } from '@/ui/layout/Card';
import { CustomFieldRows } from '../../common/detail/CustomFieldRows';
import { DetailLines } from '../../common/detail/DetailLines';
import { FormDetailHeader } from '../../common/detail/FormDetailHeader';
import { dateOf } from '../../common/kinds/formFields';
import { line } from '../../common/kinds/lines';
import type { DetailProps } from '../../common/kinds/types';
import { showsHours, showsType } from '../services/storeSupport';
import '../texts';

export default function StoreSupportFormDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // The applicant and the supporting person are read from different fields, so the header and the
  // card may name two people.
  const head = {
    number: '',
    name: form.text('applicant'),
    position: form.text('applicantPosition'),
    unit: form.text('applicantUnitName'),
  };
  // A condition that gives `false` drops its line. The corrected hours need both the setting and
  // the form's own `canShowNewValue`: with hours 8 and a correction of 7.50, the setting 'Y' shows
  // both if the flag is true and only 8 if it is false, while 'N' shows neither.
  return (
    <>
      <FormDetailHeader detail={detail} head={head} title={t('mobile.module.home.functions.s010340')} />
      <Card title={t('mobile.module.myform.detail')}>
        <DetailLines
          lines={[
            line('mobile.consts.myforms.name', form.text('supportName')),
            line('mobile.module.storesupport.employeeid', form.text('supportEmployeeId')),
            line('mobile.module.storesupport.belongorganization', form.text('supportOriginUnitName')),
            line('mobile.module.storesupport.supportorganization', form.text('supportUnitName')),
            line('mobile.module.common.startdate', dateOf(form, 'supportStartDate')),
            line('mobile.module.common.enddate', dateOf(form, 'supportEndDate')),
            showsType() && line('mobile.module.storesupport.supporttype', form.text('supportType')),
            showsHours() && line('mobile.module.storesupport.hours', form.text('supportHours')),
            showsHours() &&
              form.flag('canShowNewValue') &&
              line('mobile.module.storesupport.updatehours', form.text('changeSupportHours')),
          ]}
        />
        <CustomFieldRows form={form} />
        <DetailLines lines={[line('mobile.module.common.remark', form.text('remark'))]} />
      </Card>
    </>
  );
}
