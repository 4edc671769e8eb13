/*
 * Shows the shared exception list with an appeal button on those records that `canAppeal` admits
 * under the client's own rules; for the others `actionFor` returns undefined, which leaves the row
 * without a button.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { canAppeal } from './canAppeal';
import { ExceptionList } from './ExceptionList';
import type { ExceptionRecord } from './exceptionService';
import { openAppeal } from './openAppeal';
import '../texts';

/** The older list, to which reminders and shortcuts lead. */
export default function AbnormalList({ navigation, route }: ScreenProps<'MyAbnormalList'>) {
  const actionFor = (record: ExceptionRecord) =>
    canAppeal(record)
      ? { title: t('mobile.module.home.appeal'), onPress: () => openAppeal(navigation, record) }
      : undefined;
  return <ExceptionList actionFor={actionFor} navigation={navigation} params={route.params} />;
}
