/*
 * Wraps a source's row in the swipe actions for pinning and deleting it. Both actions end in
 * updateStatus, run through useSubmit, and the unread count is refreshed once the change has gone
 * through. Deleting asks for confirmation first.
 */
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { useSubmit } from '@/ui/forms/useSubmit';
import { SwipeRow } from '@/ui/lists/SwipeRow';
import { confirm } from '@/ui/overlays/confirm';
import { openSource, titleOf } from '../services/categories';
import { type AgentEntry, type StatusKind, updateStatus } from '../services/messages';
import { refreshUnread } from '../services/unread';
import { MessageItemView } from './MessageItemView';
import '../texts';

/**
 * In a right-to-left session, or on a device whose name contains "samsung" in whatever case, the
 * row is shown without the swipe, and so without its two actions.
 */
const canSwipe = () => !session.isRTL && !/samsung/i.test(device.mobileName);

/** A source on the tab, which a swipe pins or takes off it. */
export function SourceRow({ entry }: { entry: AgentEntry }) {
  const { run } = useSubmit();
  const { agentId, top } = entry;
  // The refresh is chained to the update, so a failed update leaves the unread count as it was.
  const set = (kind: StatusKind, value: boolean) =>
    run(() => updateStatus(agentId, kind, value).then(refreshUnread));
  // The source trvmInfo has a warning of its own. If the person declines, nothing is sent.
  const remove = async () => {
    const message = t(
      agentId === 'trvmInfo'
        ? 'mobile.module.notification.delete.warning.wallet'
        : 'mobile.module.notification.delete.warning',
    );
    if (await confirm({ message, confirmText: t('mobile.module.common.ok'), danger: true }))
      await set('remove', true);
  };

  const row = <MessageItemView entry={entry} onPress={() => openSource(entry)} />;
  if (!canSwipe()) return row;
  const pin = t(top ? 'mobile.module.notification.top.cancel' : 'mobile.module.notification.notitop');
  return (
    <SwipeRow
      actions={[
        { title: pin, onPress: () => set('top', !top) },
        { title: t('mobile.module.common.delete'), danger: true, onPress: remove },
      ]}
      name={titleOf(entry)}
    >
      {row}
    </SwipeRow>
  );
}
