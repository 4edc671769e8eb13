/*
 * Shows a sheet that asks for one reason, and photos where they are taken, and submits the chosen
 * records together. The reason and the photos live in the sheet's own state, so they are gone once
 * the parent unmounts it. `useRevoke` runs the submission and calls `onRevoked` when it is time to
 * leave.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { AttachmentList, useAttachments } from '@/forms/common/attachments';
import { Button } from '@/ui/controls/Button';
import { Sheet } from '@/ui/overlays/Sheet';
import { SheetHeader } from '@/ui/overlays/SheetHeader';
import { useRevoke } from '../hooks/useRevoke';
import type { RevokeLeaveRecord } from '../services/records';
import { batchPhotos, revokeBatch } from '../services/submit';
import { ReasonArea } from './ReasonArea';
import '../texts';

interface Props {
  records: readonly RevokeLeaveRecord[];
  takesPhotos: boolean;
  onCancel(): void;
  onRevoked(): void;
}

/** One reason for all chosen records. It stays open with what was entered when the submission fails. */
export function BatchReasonSheet({ records, takesPhotos, onCancel, onRevoked }: Props) {
  const [reason, setReason] = useState('');
  // Called even when no photos are taken, because hooks must run in the same order on each render.
  // `takesPhotos` decides below whether they are shown and sent.
  const photos = useAttachments(batchPhotos());
  const { revoke, isSubmitting } = useRevoke(onRevoked);
  const title = t('mobile.revocation.batchtitle', { count: records.length });
  // While a submission runs, neither the backdrop nor the header can close the sheet.
  const cancel = () => isSubmitting || onCancel();
  // A reason of spaces alone keeps the button disabled, but the text is sent as typed, without
  // trimming. With photos the placeholder is left undefined, which makes `ReasonArea` use its
  // default.
  return (
    <Sheet backdropPressToClose label={title} onDismiss={cancel} visible>
      <SheetHeader onCancel={cancel} title={title} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <ReasonArea
          onChange={setReason}
          placeholder={takesPhotos ? undefined : 'mobile.module.leaveapply.leaveapplyreasondefaultmust'}
          value={reason}
        />
        {takesPhotos && <AttachmentList attachments={photos} />}
      </ScrollView>
      <Button
        busy={isSubmitting}
        disabled={!reason.trim()}
        onPress={() => revoke(() => revokeBatch(records, reason, takesPhotos ? photos : undefined))}
        style={styles.submit}
        title={t('mobile.module.common.submit')}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ submit: { marginTop: 8, marginHorizontal: 16 } });
