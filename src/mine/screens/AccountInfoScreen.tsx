/*
 * Shows the signed-in person's photo, name and personal data, and lets him change the photo where
 * that is allowed. The person comes from `usePerson`, while the company's settings decide which
 * rows appear at all. A tap on the first row picks a square picture and sends it through
 * `useSubmit`.
 */
import { formatToLocalDateTime, getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { pickAttachments } from '@/forms/common/attachments';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showMessage } from '@/ui/overlays/message';
import { PersonAvatar } from '../components/PersonAvatar';
import { company, isOn, isOptionOn } from '../services/company';
import { changePhoto, nameOf, usePerson } from '../services/person';
import '../texts';

export default function AccountInfoScreen({ navigation }: ScreenProps<'AccountUi'>) {
  const person = usePerson();
  const { run } = useSubmit();
  // Needs both the company's flag and a login without a `PlatForm` value. It governs the hint as
  // well as the tap, so the hint doesn't promise a change that the row doesn't offer.
  const mayChange = company().flag('showUploadHeadPhoto') && !session.loginResponseData?.PlatForm;
  const changeActor = async () => {
    // An empty selection leaves `image` undefined, and the method ends without sending or showing
    // anything.
    const [image] = await pickAttachments({ square: true });
    // The success message depends on a truthy result from `run`.
    if (image && (await run(() => changePhoto(image.data)))) {
      showMessage('success', t('mobile.module.mine.account.changesuccess'));
    }
  };
  // The stored birthday is first brought into the date format that the local formatting starts
  // from; `showTime: false` leaves out the time of day.
  const birthday = formatToLocalDateTime(getYYYYMMDDFormat(person.BirthDay), { showTime: false });
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.account.title')}>
      <Section note={mayChange ? t('mobile.module.mine.account.changehint') : undefined}>
        <ListRow
          end={isOptionOn('isEnableHeadPictureInfo') && <PersonAvatar person={person} size={56} />}
          onPress={mayChange ? changeActor : undefined}
          subtitle={company().flag('showJobInfo') ? person.Position : undefined}
          title={nameOf(person)}
        />
      </Section>
      <Section>
        {isOptionOn('isEnableShowGenderInfo') && (
          <ListRow title={t('mobile.module.mine.account.sex')} value={person.Gender} />
        )}
        {isOptionOn('isEnableShowBirthInfo') && (
          <ListRow title={t('mobile.module.mine.account.birthday')} value={birthday} />
        )}
      </Section>
      <Section>
        {isOn('showDepartmentInfo') && (
          <ListRow title={t('mobile.module.mine.account.depart')} value={person.DeptName} />
        )}
        {isOptionOn('isEnableShowEmpIdInfo') && (
          <ListRow title={t('mobile.module.mine.account.number')} value={person.EmpID} />
        )}
        {isOptionOn('isEnableShowCompanyInfo') && (
          <ListRow
            title={t('mobile.module.mine.account.companyname')}
            value={company().text('description')}
          />
        )}
      </Section>
    </Screen>
  );
}
