import { on } from '@/core/events';
import { session } from '@/core/session';

/** For work that takes many requests: tells whether the session in which it began is over. */
export function watchSession(): { hasEnded(): boolean; stop(): void } {
  const sessionId = () => session.loginResponseData?.SessionId;
  const startedIn = sessionId();
  let isRefused = false;
  const end = () => {
    isRefused = true;
  };
  const stops = [on('SESSION_REFUSED', end), on('reLaunch', end)];
  return {
    hasEnded: () => isRefused || sessionId() !== startedIn,
    stop() {
      for (const stop of stops) stop();
    },
  };
}
