/*
 * Lists the work messages and opens what each one leads to. `routeWorkMessage` decides the way for
 * each row, and `open` follows it. Most routes can be entered with the parameters they come with,
 * but a rich notice has to be fetched first.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { PagedList } from '@/ui/lists/PagedList';
import { settingsAction } from '../components/settingsAction';
import { textStyles } from '../components/textStyles';
import { WorkMessageCard } from '../components/WorkMessageCard';
import { getRichNotice } from '../services/notices';
import { type MessageRoute, routeWorkMessage } from '../services/routing';
import { workMessages } from '../services/workLists';
import type { WorkMessage } from '../services/workMessage';
import '../texts';

export default function WorkList({ navigation }: ScreenProps<'WorkList'>) {
  const paged = usePaged(null, workMessages);
  const { run } = useSubmit();

  const open = ({ route, params }: MessageRoute, { messageId }: WorkMessage) => {
    // The other routes are known only by name at run time, so they go through the unchecked
    // navigation.
    if (route !== 'RichNoticeDetail') return NavigationService.goToUncheckedName(route, params);
    return run(async () => {
      // RichNoticeDetail draws straight from its parameters, so the notice must be complete before
      // the screen opens. If the fetch throws, there is no navigation.
      const notice = await getRichNotice(messageId);
      // Whoever has gone elsewhere during the fetch isn't pulled into the notice.
      if (navigation.isFocused()) navigation.navigate(route, notice);
    });
  };

  return (
    <View style={styles.page}>
      <Screen
        actions={[settingsAction(navigation, 'notice')]}
        onBack={navigation.goBack}
        scroll={false}
        title={t('mobile.module.notification.notinotification')}
      >
        <PagedList
          contentContainerStyle={textStyles.list}
          empty={{ title: t('mobile.module.notification.notinonotification') }}
          paged={paged}
          renderRow={(message) => {
            // Worked out while rendering, because a message that leads nowhere must get no
            // `onPress` at all.
            const way = routeWorkMessage(message);
            return <WorkMessageCard message={message} onPress={way && (() => open(way, message))} />;
          }}
        />
      </Screen>
      <WatermarkOverlay scope="5" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
