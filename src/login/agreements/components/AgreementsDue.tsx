import { useEffect, useRef } from 'react';
import { checkIsShowPrivacyEnabled } from '@/core/db/localCaches';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { PrivacyTipsModal } from '../../components/PrivacyTipsModal';
import { PrivacyAgreementModal } from './PrivacyAgreementModal';

/** Over whatever screen is on show: agreements that are due, or the tenant's own text in their place. */
export default function AgreementsDue({ notice, close }: { notice: object; close: () => void }) {
  const agreements = useRef<ModalHandle>(null);
  const tips = useRef<ModalHandle>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each notice opens it again
  useEffect(() => {
    (checkIsShowPrivacyEnabled() ? tips : agreements).current?.open();
  }, [notice]);
  return (
    <>
      <PrivacyAgreementModal onClosed={close} ref={agreements} />
      <PrivacyTipsModal onClosed={close} ref={tips} />
    </>
  );
}
