/*
 * Lists a request for shorter working hours on one card inside the common form page. The values
 * come straight from the form's fields, and only the two dates go through `dateOf`. No title is
 * passed at either level, so the card takes the default of `LinesCard` and the page is left to its
 * own.
 */
import { FormDetailPage } from '../../common/detail/FormDetailPage';
import { dateOf } from '../../common/kinds/formFields';
import { line } from '../../common/kinds/lines';
import type { DetailProps } from '../../common/kinds/types';
import { LinesCard } from './LinesCard';
import '../texts';

export default function ShorterHoursFormDetail({ detail }: DetailProps) {
  const form = detail.fields;
  return (
    <FormDetailPage detail={detail}>
      <LinesCard
        lines={[
          line('mobile.module.shorterworkhour.reason', form.text('Reason')),
          line('mobile.module.common.startdate', dateOf(form, 'StartDate')),
          line('mobile.module.common.enddate', dateOf(form, 'EndDate')),
          line('mobile.module.shorterworkhour.hours', form.text('SingleHours')),
          line('mobile.module.clock.details', form.text('Description')),
          line('mobile.module.shorterworkhour.emergencycontact', form.text('EmergencyContactPerson')),
          line('mobile.module.employeeResign.contactNumber.title', form.text('EmergencyContactNumber')),
        ]}
      />
    </FormDetailPage>
  );
}
