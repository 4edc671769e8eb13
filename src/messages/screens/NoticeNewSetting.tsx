/*
 * Offers two switches for one source, `top` and `blacklist`, which work independently of each
 * other. Each shows the value from the unread store until the person changes it, then sends the
 * change and refreshes the store.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { SwitchCard } from '@/ui/forms/SwitchCard';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { showError } from '@/ui/overlays/showError';
import { updateStatus } from '../services/messages';
import { refreshUnread, useUnread } from '../services/unread';
import '../texts';

function StatusSwitch({
  agentID,
  kind,
  title,
}: {
  agentID: string;
  kind: 'top' | 'blacklist';
  title: string;
}) {
  // Undefined while the store has no data or doesn't list this source, so the switch then has no
  // known state.
  const known = useUnread()?.data?.list.find(({ agentId }) => agentId === agentID)?.[kind];
  // Takes precedence over the store's value once set, so the switch moves at once and doesn't jump
  // back while the store is still old.
  const [wanted, setWanted] = useState<boolean>();
  const [isSending, setSending] = useState(false);

  // One request at a time: two could reach the back end in either order.
  const change = async (value: boolean) => {
    setWanted(value);
    setSending(true);
    try {
      await updateStatus(agentID, kind, value);
    } catch (error) {
      // This is still the value from before the press, as the closure keeps it. If the first
      // change fails it is undefined, and the switch shows the store's value again.
      setWanted(wanted);
      showError(error);
    }
    setSending(false);
    await refreshUnread();
  };
  return (
    <SwitchCard
      disabled={isSending}
      onPress={change}
      switchState={wanted ?? known}
      title={title}
      topLine={false}
    />
  );
}

export default function NoticeNewSetting({ navigation, route }: ScreenProps<'NoticeNewSetting'>) {
  const { agentID } = route.params;
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.notification.noticenew.setting')}>
      <Section>
        <StatusSwitch agentID={agentID} kind="top" title={t('mobile.module.notification.todo.setting.top')} />
        <StatusSwitch
          agentID={agentID}
          kind="blacklist"
          title={t('mobile.module.notification.todo.setting.notdisturb')}
        />
      </Section>
    </Screen>
  );
}
