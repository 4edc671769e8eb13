import { useEffect, useRef, useState } from 'react';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { claimPunches, disclaimPunches, unclaimedPunches } from '@/punch/core';
import { Dialog } from '@/ui/overlays/Dialog';
import '../../texts';

/** Asks whoever has signed in about punches that were made here while nobody was, one after the other. */
export default function UnclaimedPunches({ notice, close }: { notice: object; close: () => void }) {
  const [punches, setPunches] = useState(unclaimedPunches);
  const person = useRef(session.loginResponseData);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again at each login
  useEffect(() => {
    person.current = session.loginResponseData;
    setPunches(unclaimedPunches());
  }, [notice]);

  const [punch, ...others] = punches;
  if (!punch) return null;
  const answer = (act: typeof claimPunches) => () => {
    // Somebody else may hold the phone by now.
    if (person.current !== session.loginResponseData) return close();
    act([punch]);
    if (others.length > 0) setPunches(others);
    else close();
  };
  // The back key only puts the questions off: "not mine" gives the punch up.
  return (
    <Dialog
      cancel={{ title: t('mobile.module.clock.unclaimed.notmine'), onPress: answer(disclaimPunches) }}
      confirm={{ title: t('mobile.module.clock.unclaimed.mine'), onPress: answer(claimPunches) }}
      // A dialog of its own, or a double tap would answer the next question as well.
      key={punch.offlinedata}
      message={t('mobile.module.clock.unclaimed.message', { 0: formatToLocalDateTime(punch.servertime) })}
      onDismiss={close}
      title={t('mobile.module.clock.unclaimed.title')}
      visible
    />
  );
}
