import { useEffect, useRef } from 'react';
import type { Navigation } from '@/core/routes';
import { onBackKey } from '@/host/app';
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
  const latest = useRef(goBack);
  latest.current = goBack;

  useEffect(
    () =>
      onBackKey(() => {
        if (!navigation.isFocused()) return false;
        latest.current();
        return true;
      }),
    [navigation],
  );
  // A swipe would neither ask nor find the way home.
  const maySwipe = !isSending && !params?.shouldBackHome;
  useEffect(() => navigation.setOptions({ gestureEnabled: maySwipe }), [navigation, maySwipe]);

  return { leave, goBack };
}
