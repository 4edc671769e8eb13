/*
 * Shows the head of the session's list of due agreements and moves on as each is accepted. `open`
 * picks the first, `agree` has it recorded and picks the next, and the box closes when none is
 * left or recording fails. The list lives in the session; the state here only holds the agreement
 * on show.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { t } from '@/core/i18n';
import { type ProtocolItem, session } from '@/core/session';
import { useScreenSize } from '@/ui/layout/insets';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { acceptAgreement } from '../services/queue';
import { AgreementPanel } from './AgreementPanel';
import { RefusalNotice } from './RefusalNotice';
import '../texts';

interface Props {
  ref?: Ref<ModalHandle>;
  onClosed?: () => void;
}

/** Goes through the tenant's agreements that have come up since the person signed in. */
export function PrivacyAgreementModal({ ref, onClosed }: Props) {
  const box = useRef<ModalHandle>(null);
  const refusal = useRef<ModalHandle>(null);
  const [protocol, setProtocol] = useState<ProtocolItem>();

  const close = () => box.current?.close();
  // Relies on `acceptAgreement` to take the accepted one off the list, or the same would come
  // again. With two due it returns true on opening and after the first acceptance, false after the
  // second.
  const showNext = (): boolean => {
    const next = session.companyProtocolConfig?.appStoredList[0];
    if (next) setProtocol(next);
    return next !== undefined;
  };
  useImperativeHandle(ref, () => ({
    open() {
      // The text is chosen before the box opens; an empty list opens nothing.
      if (showNext()) box.current?.open();
    },
    close,
  }));

  const agree = async () => {
    // After a failure it is asked for again the next time that the app comes back on screen.
    const isRecorded = protocol && (await withLoading(() => acceptAgreement(protocol)).catch(() => false));
    if (!isRecorded) showMessage('error', t('mobile.module.new.privacy.notrecorded'));
    // The order matters: `showNext` changes what is on show, so it runs only after a recorded
    // answer.
    if (!isRecorded || !showNext()) close();
  };
  return (
    <>
      <ModalBox
        animationDuration={0}
        backKeyToClose={false}
        label={t('mobile.module.mine.aboutus.privacy')}
        onClosed={onClosed}
        ref={box}
      >
        <View style={useScreenSize()}>
          <AgreementPanel
            onAgree={agree}
            onRefuse={() => refusal.current?.open()}
            text={protocol?.protocolContent ?? ''}
          />
        </View>
      </ModalBox>
      <PrivacyRefusedModal ref={refusal} />
    </>
  );
}

/** Tells what refusing means; the agreement beneath stays open. */
function PrivacyRefusedModal({ ref }: Pick<Props, 'ref'>) {
  const box = useRef<ModalHandle>(null);
  // React attaches the refs of children first, so the inner handle exists when it is passed on.
  useImperativeHandle(ref, () => box.current!);
  return (
    <ModalBox animationDuration={0} label={t('mobile.module.new.privacy.rejected.title.one')} ref={box}>
      <View style={useScreenSize()}>
        <RefusalNotice onConfirm={() => box.current?.close()} />
      </View>
    </ModalBox>
  );
}
