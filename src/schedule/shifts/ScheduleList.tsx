/*
 * Lists the shift notices that await or have had attention, each as a card that opens
 * ScheduleDetail. The detail screen gets this list's reload as its callback, so an answer given
 * there shows up here. The route may supply a language for the cards and a function to call after
 * each load.
 */
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { getShiftNews, type ShiftNews } from './confirmations';
import { ShiftNewsCard } from './ShiftNewsCard';
import '../icons';
import '../texts';

export default function ScheduleList({ navigation, route }: ScreenProps<'ScheduleList'>) {
  // The route may have no params at all; the language then falls back to the app's.
  const { language = AppConfig.appLanguage, onLoadNotificationMessage } = route.params ?? {};
  const notices = usePaged<null, ShiftNews>(null, {
    // getShiftNews takes no page number, so the rows are returned without a total. The caller's
    // function runs after the fetch has succeeded; a failed one throws before reaching it.
    async load(_, { tag }) {
      const rows = await getShiftNews(tag);
      onLoadNotificationMessage?.();
      return { rows };
    },
    idOf: ({ id }) => id,
  });

  return (
    <Screen
      actions={[
        {
          title: t('mobile.module.schedule.noticesettings'),
          icon: 'token_more',
          onPress: () => navigation.navigate('NoticeNewSetting', { agentID: 'scheduleConfirm' }),
        },
      ]}
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.notification.shift.shiftconfirmation')}
    >
      <PagedList
        empty={{ emptyTitle: t('mobile.module.common.empty') }}
        paged={notices}
        renderRow={(data) => (
          <ShiftNewsCard
            language={language}
            news={data}
            onOpen={() => navigation.navigate('ScheduleDetail', { data, callback: notices.reload })}
          />
        )}
      />
    </Screen>
  );
}
