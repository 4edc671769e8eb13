/*
 * Shows an offered shift as a schedule row, with a row below it for the name, the date of
 * application and the state of the offer. The shift and the name are read from the form, while the
 * avatar comes from the signed-in user's session data.
 */
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { dateOf, nameOf } from '@/forms/common/kinds/formFields';
import type { DetailProps } from '@/forms/common/kinds/types';
import { ShiftRow } from '@/schedule';
import { Tag } from '@/ui/controls/Tag';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { EmployeeAvatar } from '@/ui/media/avatar';
import '../texts';

export default function ShiftOfferDetail({ detail: { fields: form } }: DetailProps) {
  const name = nameOf(form, 'MyName', 'MyEnglishName');
  // Every ApproveState other than "0", a blank one included, gets the neutral tag.
  const isOpen = form.text('ApproveState') === '0';
  // The empty object keeps the destructuring from throwing when there is no login data; the four
  // values are then undefined.
  const { HeadImgUrl, EmpID, EmpName, EnglishName } = session.loginResponseData?.userInfo ?? {};
  const shift = {
    date: form.day('MyShiftDate'),
    from: form.time('MyShiftFrom'),
    to: form.time('MyShiftTo'),
    hours: form.text('MyShiftHours'),
    dayKind: form.text('MyShiftType'),
    name: form.text('MyShiftName'),
  };
  return (
    <Section title={`${name} ${t('mobile.module.changeshift.offer')}`}>
      <ShiftRow shift={shift} />
      <ListRow
        end={
          <Tag
            text={t(isOpen ? 'mobile.module.changeshift.pendding' : 'mobile.module.changeshift.statusstop')}
            tone={isOpen ? 'warning' : 'neutral'}
          />
        }
        start={
          <EmployeeAvatar actor={HeadImgUrl} EmpID={EmpID} EmpName={EmpName} EnglishName={EnglishName} />
        }
        subtitle={dateOf(form, 'ApplyDate')}
        title={name}
      />
    </Section>
  );
}
