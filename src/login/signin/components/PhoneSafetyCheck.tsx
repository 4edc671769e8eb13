/*
 * Looks at the phone once, when mounted, and opens a warning that leads out of the app if
 * something is found.
 */
import { useEffect, useRef, useState } from 'react';
import { session } from '@/core/session';
import { exitApp } from '@/host/app';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { CheatWarningModal } from '../../components/CheatWarningModal';
import { cheatTip } from '../../services/phoneSafety';

/** Turns away phones that the tenant doesn't trust. */
export function PhoneSafetyCheck() {
  const warning = useRef<ModalHandle>(null);
  const [tip, setTip] = useState<string>();
  useEffect(() => {
    // Read at mount alone, so the tenant's data has to be there before this is drawn.
    if (!session.companyResponseData?.verNine?.rootCheck) return;
    cheatTip().then(
      (found) => {
        setTip(found);
        if (found) warning.current?.open();
      },
      () => {},
    );
  }, []);
  return <CheatWarningModal Callback={exitApp} ref={warning} tip={tip} />;
}
