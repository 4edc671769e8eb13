import { on } from '@/core/events';
import { session } from '@/core/session';

/** For work that takes many requests: tells whether the session in which it began is over. */
export function watchSession(): { hasEnded(): boolean; stop(): void } {
  const sessionId = () => session.loginResponseData?.SessionId;
  const startedIn = sessionId();
  let isRefused = false;
  const stop = on('SESSION_REFUSED', () => {
    isRefused = true;
  });
  return { hasEnded: () => isRefused || sessionId() !== startedIn, stop: () => void stop() };
}
