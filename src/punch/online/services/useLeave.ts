import type { Navigation } from '@/core/routes';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import type { PunchPageParams } from '../../params';

/** The ways out of a punch page. While a punch is being sent, `ask` comes first. */
export function useLeave(
  navigation: Navigation,
  params: PunchPageParams | undefined,
  isSending: boolean,
  ask: () => void,
) {
  const leave = () => {
    if (params?.shouldBackHome) navigation.reset({ index: 0, routes: [{ name: 'Tab' }] });
    else navigation.goBack();
  };
  const goBack = () => (isSending ? ask() : leave());
  useOwnWayBack(navigation, goBack, isSending || Boolean(params?.shouldBackHome));

  return { leave, goBack };
}
