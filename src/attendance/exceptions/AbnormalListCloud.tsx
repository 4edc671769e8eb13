/*
 * Shows the exception list with actual punch times, and offers leave or travel applications beside
 * the appeal where the company and the user's permissions allow them. If at least one such
 * application is available, each row gets a button that opens a sheet of choices; otherwise a row
 * gets a plain appeal button, or none.
 */
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import type { Navigation, ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { leaveRoute } from '@/schedule';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { isOpenToAppeal } from './canAppeal';
import { ExceptionList } from './ExceptionList';
import type { ExceptionRecord } from './exceptionService';
import { openAppeal } from './openAppeal';
import '../texts';

const LEAVE = 'S010030';
const TRAVEL = 'S010050';

/** The applications that may settle an exception in place of an appeal, by their routes. */
function applications() {
  // Missing company data counts as switched off, and the list then falls back to the appeal alone.
  if (!session.companyResponseData?.verNine?.isShowLeaveAndBusiness) return [];
  // `as const` keeps the keys as literal route names, which `navigate` needs for its types.
  const all = [
    { module: LEAVE, key: leaveRoute('LeaveApplyCloud'), title: t('mobile.module.home.chart.tag.leave') },
    { module: TRAVEL, key: 'OnBusiness', title: t('mobile.module.home.chart.tag.onbusiness') },
  ] as const;
  return all.filter(({ module }) => checkPermissionOfModule(module));
}

async function handle(navigation: Navigation, record: ExceptionRecord) {
  // A record that is no longer open to appeal can still be settled by an application, so only this
  // entry is left out.
  const appeal = isOpenToAppeal(record)
    ? [{ key: 'ExceptionSubmit' as const, title: t('mobile.module.home.appeal') }]
    : [];
  // The sheet answers with the key of the chosen action, which is a route name. Without a choice
  // nothing happens.
  const route = await actionSheet({
    title: `${record.date} ${record.name}`,
    actions: [...appeal, ...applications()],
  });
  if (route === 'ExceptionSubmit') openAppeal(navigation, record);
  else if (route) {
    // `ExceptionList` listens for this event and reloads, so the list catches up once the
    // application calls back.
    const refreshListCallback = () => emit('UPDATE_EXCEPTION_DATA');
    navigation.navigate(route, { ExceptionDate: record.date, refreshListCallback });
  }
}

export default function AbnormalListCloud({ navigation, route }: ScreenProps<'MyAbnormalListCloud'>) {
  const offersMore = applications().length > 0;
  function actionFor(record: ExceptionRecord) {
    // This comes before the appeal check, so records that were already appealed get the button
    // too.
    if (offersMore)
      return { title: t('mobile.module.home.handle'), onPress: () => handle(navigation, record) };
    if (!isOpenToAppeal(record)) return undefined;
    return { title: t('mobile.module.home.appeal'), onPress: () => openAppeal(navigation, record) };
  }
  return <ExceptionList actionFor={actionFor} navigation={navigation} params={route.params} showsActual />;
}
