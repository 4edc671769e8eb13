import { useEffect, useRef, useState } from 'react';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { claimPunches, disclaimPunches, unclaimedPunches } from '@/punch/core';
import { ConfirmActionModal } from '@/ui/overlays/dialogs';
import type { ModalHandle } from '@/ui/overlays/ModalBox';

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
  return (
    <ConfirmActionModal
      bottomButtonPress={answer(disclaimPunches)}
      bottomButtonTitle={t('mobile.module.clock.unclaimed.notmine')}
      ref={box}
      subTitle={t('mobile.module.clock.unclaimed.message', { 0: times })}
      title={t('mobile.module.clock.unclaimed.title')}
      topButtonPress={answer(claimPunches)}
      topButtonTitle={t('mobile.module.clock.unclaimed.mine')}
    />
  );
}
