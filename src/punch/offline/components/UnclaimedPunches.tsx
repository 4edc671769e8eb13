import { useEffect, useRef, useState } from 'react';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { claimPunches, disclaimPunches, unclaimedPunches } from '@/punch/core';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import '../../texts';

/** Asks whoever has signed in about punches that were made here while nobody was. */
export default function UnclaimedPunches({ notice, close }: { notice: object; close: () => void }) {
  const box = useRef<ModalHandle>(null);
  const [punches, setPunches] = useState(unclaimedPunches);
  const person = useRef(session.loginResponseData);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again at each login
  useEffect(() => {
    person.current = session.loginResponseData;
    setPunches(unclaimedPunches());
    box.current?.open();
  }, [notice]);

  const answer = (act: typeof claimPunches) => () => {
    // Somebody else may hold the phone by now.
    if (person.current === session.loginResponseData) act(punches);
    close();
  };
  const times = punches.map(({ servertime }) => formatToLocalDateTime(servertime)).join('\n');
  // The back key only puts the question off: "not mine" gives the punches up.
  return (
    <Dialog
      cancel={{ title: t('mobile.module.clock.unclaimed.notmine'), onPress: answer(disclaimPunches) }}
      confirm={{ title: t('mobile.module.clock.unclaimed.mine'), onPress: answer(claimPunches) }}
      message={t('mobile.module.clock.unclaimed.message', { 0: times })}
      onDismiss={close}
      ref={box}
      title={t('mobile.module.clock.unclaimed.title')}
    />
  );
}
