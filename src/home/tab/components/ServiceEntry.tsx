/*
 * Decides whether the floating help button is shown, and feeds it the chat and the assistant's
 * news. Each new payload sets the visibility and, unless it is marked `tempHide`, the offer of
 * permissions and icon. The permissions in turn start or stop the requests for news, while events
 * about web pages bring the button back or clear the news.
 */
import { useEffect, useState } from 'react';
import type { OverlayProps } from '@/core/events';
import { on } from '@/core/events';
import { type AssistantNews, getLumoAiMessage, noNews } from '../services/assistantNews';
import { ASSISTANT, CHAT } from '../services/serviceEntry';
import { useChat } from '../services/useChat';
import { FloatingServiceButton } from './FloatingServiceButton';

/** Shows the button while the person may use any help, save for the time that a page of it is open. */
export default function ServiceEntry({ notice: { payload } }: OverlayProps<'serviceControlDisplay'>) {
  const [isHidden, setHidden] = useState(false);
  const [offer, setOffer] = useState(payload);
  const [seen, setSeen] = useState<typeof payload>();
  // Compared by identity while rendering, so that a new payload takes effect before the old one is
  // drawn again. `seen` starts undefined, so the first payload passes through here too.
  if (seen !== payload) {
    setSeen(payload);
    setHidden(!payload.data);
    // A temporary hide keeps the last offer: the chat and the news run on, and `webviewClosed` can
    // bring the same button back.
    if (!payload.tempHide) setOffer(payload);
  }
  const { permissions = [], assistantIconUrl } = offer;
  const hasAssistant = permissions.includes(ASSISTANT);
  const chat = useChat(permissions.includes(CHAT));

  const [news, setNews] = useState<AssistantNews>(noNews);
  useEffect(() => {
    if (!hasAssistant) return;
    // Drops an answer that arrives after the cleanup, which would otherwise put an old count back
    // after the reset.
    let isOver = false;
    // The latest answer replaces `isNew`, while counts add up: 2 waiting and an answer of 3 give
    // 5.
    const ask = async (isHomeLogin: boolean) => {
      const { isNew, count } = await getLumoAiMessage(isHomeLogin);
      // What nobody has read yet stays.
      if (!isOver) setNews((now) => ({ isNew, count: now.count + count }));
    };
    void ask(true);
    const stop = on('LUMO_NOTICE_CHANGE', ({ isHomeLogin }) => void ask(isHomeLogin));
    return () => {
      isOver = true;
      stop();
      setNews(noNews);
    };
  }, [hasAssistant]);
  useEffect(() => on('webviewClosed', () => setHidden(false)), []);
  useEffect(() => on('NAVIGATE_TO_BRIDGEWEBVIEW', () => setNews(noNews)), []);

  if (isHidden || permissions.length === 0) return null;
  return (
    <FloatingServiceButton
      assistantIconUrl={assistantIconUrl}
      chat={chat}
      news={news}
      onBubbleClosed={() => setNews((now) => ({ ...now, isNew: false }))}
      permissions={permissions}
    />
  );
}
