/*
 * Lists the messages of a single source, whose id and title come with the route. The id is also
 * the query of the paged list, so the loader receives it as `source`. Loading the messages is what
 * marks the source as read; the rows themselves lead nowhere.
 */
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { MessageCard } from '../components/MessageCard';
import { settingsAction } from '../components/settingsAction';
import { textStyles } from '../components/textStyles';
import { type AgentMessage, getAgentMessage } from '../services/messages';
import { markSourceRead } from '../services/unread';
import '../texts';

export default function NoticeNewList({ navigation, route }: ScreenProps<'NoticeNewList'>) {
  const { agentID, title } = route.params;
  const paged = usePaged<string, AgentMessage>(agentID, {
    async load(source, { tag }) {
      const rows = await getAgentMessage(source, tag);
      // Comes after the load, so a source whose messages couldn't be fetched stays unread. It
      // isn't awaited, because the rows needn't wait for it.
      void markSourceRead(source);
      return { rows };
    },
    idOf: ({ id }) => id,
  });

  // The settings action gets the same id, so it concerns the source that is on screen.
  return (
    <Screen
      actions={[settingsAction(navigation, agentID)]}
      onBack={navigation.goBack}
      scroll={false}
      title={title}
    >
      <PagedList
        contentContainerStyle={textStyles.list}
        empty={{ title: t('mobile.module.notification.notinonotification') }}
        paged={paged}
        renderRow={(message) => (
          <MessageCard time={message.createTime} title={message.title}>
            <AppText style={textStyles.body}>{message.msgContent}</AppText>
          </MessageCard>
        )}
      />
    </Screen>
  );
}
